// The desktop's services through Qt.
#pragma once
#include "plataforma/servicios.h"

// Carries out Servicios with Qt's dialogs, clipboard and cursor. It has no fields: what lasts
// between calls is Qt's stack of cursors and the one note on show.
class ServiciosQt : public Servicios {
public:
  Respuesta Mensaje(const std::string& texto, const std::string& titulo, Botones botones) override;
  void Nota(const std::string& texto) override;
  // Empty when the user cancels. Otherwise dialogo.filtro comes back as the filter chosen, ready
  // for the next time.
  std::optional<std::string> AbrirFichero(DialogoFichero& dialogo) override;
  std::optional<std::string> GuardarFichero(DialogoFichero& dialogo) override;
  void CopiarGrafica(const Grafica& grafica) override;
  void VistaPrevia(const Grafica& grafica) override;
  void VistaPrevia(const std::string& html, const std::string& titulo) override;
  std::error_code GuardarPDF(const std::string& html, const std::string& pieIzquierdo,
                             const std::string& pieCentro, const std::string& ruta) override; // pdf.cpp
  void AbrirConVisor(const std::string& ruta) override;
  std::string CarpetaDocumentos() override;
  void CursorEspera(bool si) override;
  [[noreturn]] void Terminar(int codigo) override;
};
