/*
 * Gives the parts of a certificate one way to write values: the functions take data of the
 * building and add named text through an EscritorValores, or work on the model itself. The writer
 * holds no values of its own; it appends to the list it was given, in the order of the calls.
 */
#pragma once
// How values of a certificate are written, and the groups of them.
#include "certificado/modelo.h"
#include "plataforma/imagen.h"

struct ComprobacionHE1;
struct DatosProyecto;
class Edificio;

inline constexpr const char* SIN_VALOR = "-";
inline constexpr const char* SIN_CALIFICAR = "( - )";

std::string General(double valor, int cifras = 5);     // significant digits, no zeros at the end
std::string ImagenPNG(const Bitmap& imagen);           // as a data URI
std::string ImagenPrograma(const std::string& nombre); // bmp/<nombre>.bmp, the same way
std::string ImagenFlecha(const std::string& letra);    // blank when it isn't rated

class EscritorValores {
public:
  // Keeps a reference, so the list must outlive the writer; several writers may append to the same
  // list in turn.
  explicit EscritorValores(std::vector<VBLE>& lista) : lista(lista) {}

  void Texto(const std::string& nombre, const std::string& texto); // escaped
  void Fijo(const std::string& nombre, double valor, int decimales = 2);
  // Takes finished HTML and doesn't escape it, so plain text has to go through Texto. A name given
  // twice makes two entries, as none is looked up or replaced.
  void Tal(const std::string& nombre, std::string html) { lista.push_back({nombre, std::move(html)}); }

private:
  std::vector<VBLE>& lista;
};

// In the order of the document.
void ValoresIdentificacion(EscritorValores& v, const Edificio& e, const DatosProyecto& proyecto);
void ValoresVisitas(EscritorValores& v, const Edificio& e);
void ValoresCasillas(EscritorValores& v, const Edificio& e);
void ValoresIndicadores(EscritorValores& v, const Edificio& e);
void ValoresEscalas(EscritorValores& v, const Edificio& e);
void ValoresEscalasMejora(EscritorValores& v, const Edificio& e);
// Takes the check from the caller, which also hands it to ValoresTablasHE1, so that it runs once.
void ValoresExigencias(EscritorValores& v, const Edificio& e, const ComprobacionHE1& he1);
void ValoresTablasHE1(DASNO_TO_MODELOCERTIFICADO& modelo, const ComprobacionHE1& he1);
void ValoresRenovables(EscritorValores& v, const Edificio& e);
void RellenarEspaciosSistemasCertificado(EscritorValores& v, const Edificio& e);

void RellenarProduccionesCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e);
void RellenarMejorasCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e);
void RellenarCerramientosCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e,
                                     Documento documento);
void RellenarHuecosCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e, Documento documento);
void RellenarPuentesTermicosCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e);
void RellenarEquiposCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e, Documento documento);
void RellenarConsumosCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e);
