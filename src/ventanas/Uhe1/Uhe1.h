#pragma once
// What the building code asks of the active variant, section by section. The checks themselves stand in
// calculo/cumplimiento; a tab with something that fails is highlighted.
#include "calculo/cumplimiento/cumplimiento.h"
#include "Uresultadost/pagina_resultados.h"

struct GraficaServicios;

class THE1 : public TPaginaResultados {
public:
  THE1(); // out of line: it makes hundreds of controls
  ~THE1() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uhe1/Uhe1.tabla"
#undef CONTROL

  // Frame (Uhe1.cpp)
  void FormCreate(TObject*) override;
  bool EsMia(const std::string& clave) const override;
  void MostrarHojas() override;                                                   // checks everything
  void CumplimientoDraw(TObject* Sender, int col, int fila, EstiloCelda& estilo); // rows that fail are red

  // Energy, lighting, hot water (he0.cpp)
  void MostrarHE0();
  void LlenarHE3();
  void LlenarHE4();

  // Envelope (he1.cpp)
  void ComprobarHE1();
  void MostrarDemanda();
  void MostrarValoresMaximos();
  void MostrarCondensaciones();
  void MostrarLimites();

  // Installations (he2.cpp)
  void MostrarResultadosHE2();
  void RGTipoResultadoClick(TObject*) { MostrarResultadosHE2(); }

  // Photovoltaics (he5.cpp)
  void ComprobarHE5();
  void MostrarDatosHE5();
  void EditSChange(TObject*);
  void CBRehabIntegralClick(TObject*);

private:
  // One way to show a figure against its limit, wherever it stands.
  static void MostrarExigencia(const Exigencia& e, TEdit& valor, TEdit& limite, int decimales,
                               TLabel& veredicto);
  static void MostrarVeredicto(TLabel& rotulo, bool falla, const std::string& texto);
  static void MostrarGrafica(TChart& chart, const GraficaServicios& datos, bool marcas);

  ComprobacionHE0 he0; // of the variant in sight
  ComprobacionHE1 he1;
  ComprobacionHE3 he3;
  ComprobacionHE4 he4;
  std::string fallo; // of the tables, as last told
};

extern THE1* HE1;
