// The letters of the active variant, each on its scale.
#include "calculo/resultados/resumen.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/escala.h"
#include "calculo/impedimentos.h"
#include "calculo/mejoras/analisis.h"
#include "calculo/resultados/colores.h"
#include "calculo/validacion.h"
#include "calculo/variantes.h"
#include "certificado/oficial.h"
#include "Edificio/GestorEdifActivo.h"
#include "Uform1/Uform1.h"
#include "Uresultadost/Uresultadost.h"

namespace {
using V = TResultadosT;

// One scale of the page, as pointers to its controls and to the result it shows, so that
// MostrarCalificacion can lay out all seven in one loop.
struct Escala {
  TGroup V::*grupo;
  TLabel V::*limites[7];
  TLabel V::*letra;
  EscalaLetra ResumenResultados::*datos;
};
// Builds the control names from one stem: LabefCOTotal gives GBLabefCOTotal, LabefCOTotalAB to
// LabefCOTotalG and LabefCOTotalLetra. The controls of a scale must keep to that pattern.
#define ESCALA(nombre, datos)                                                                                \
  {                                                                                                          \
    &V::GB##nombre, {&V::nombre##AB, &V::nombre##BC, &V::nombre##CD, &V::nombre##DE,                         \
                     &V::nombre##EF, &V::nombre##FG, &V::nombre##G},                                         \
        &V::nombre##Letra, &ResumenResultados::datos                                                         \
  }
constexpr Escala ESCALAS[] = {ESCALA(LabelDemCalef, demandaCalefaccion),
                              ESCALA(LabelDemRefrig, demandaRefrigeracion),
                              ESCALA(LabefCOTotal, total),
                              ESCALA(LabefCOCalef, calefaccion),
                              ESCALA(LabefCORefrig, refrigeracion),
                              ESCALA(LabefCOACS, acs),
                              ESCALA(LabefCOILU, iluminacion)};
#undef ESCALA

// Pixels: as many scales side by side as there are fill the page, and five classes its height as seven do.
constexpr int ENTRE_ESCALAS = 24, ALTO_ESCALA = 154, ENTRE_CLASES = 4, ANCHO_LETRA = 96, ALTO_LETRA = 30,
              MARGENES = 78;

// From 1366 x 690 on the page grows with the window, and below it shrinks by a tenth: what counts are its
// sizes before that.
int AnchoEscala(const TForm& form, int escalas) {
  // A window 1080 wide counts as 1200, and less the margins as 1122. One gap is added before
  // dividing because n scales have n - 1 gaps between them: three get (1122 + 24) / 3 - 24 = 358
  // each, five get 205. A width of 0 counts as the full 1366.
  const int hoja = (form.Width() > 0 ? std::min(form.Width() * 10 / 9, 1366) : 1366) - MARGENES;
  return (hoja + ENTRE_ESCALAS) / escalas - ENTRE_ESCALAS;
}
int AltoEscala(const TForm& form) { // two rows share what a high window has left
  // A window of 1920 x 1080 is brought to 768 high at 1366 wide: (768 - 610) / 2 = 79 more, so
  // 233. Up to 610 the scale stays at 154, and it never passes 308.
  const int alto = form.Height() * 1366 / std::max(form.Width(), 1366);
  return ALTO_ESCALA + std::clamp((alto - 610) / 2, 0, ALTO_ESCALA);
}
} // namespace

void TResultadosT::FormResize(TObject*) {
  // The sizes of the scales come from those of the window, so a resize matters while they are in
  // view.
  if (EnVista(TabSheet3)) RefrescarPagina();
}

void TResultadosT::MostrarCalificacion() {
  const bool porEnergia = RGCalificacion.ItemIndex() == 1;
  const ResumenResultados r = ResumirResultados(*EdificioActivo(), porEnergia);
  Label98.Caption(porEnergia ? "Energia primaria no renovable (kWh/m2 año)" : "Emisiones CO2 (kg/m2 año)");
  GBLabefCOTotal.Caption(porEnergia ? "Energía primaria no renov.(kWh/m2 año)"
                                    : "Emisiones Totales CO2 (kg/m2 año)");
  const bool estimada = EdificioActivo()->ObtenerCalculo()->EscalaEstimada;

  // The scales start from one common width, set by the fullest row: three are counted in any case,
  // refrigeracion and iluminacion when visible.
  const int comun = AnchoEscala(*this, 3 + r.refrigeracion.visible + r.iluminacion.visible);
  const bool justo = comun < 215; // five in a small window: the longest title and two decimals take more
  const int anchoLetra = (justo ? std::max(comun - 118, 74) : ANCHO_LETRA) + (estimada ? 32 : 0);
  for (const Escala& e : ESCALAS) {
    const EscalaLetra& datos = r.*e.datos;
    (this->*e.grupo).Visible(datos.visible);
    if (!datos.visible) continue;
    // In a tight page iluminacion takes 10 more and the rest 8 less: 205 gives 215 and 197. An
    // empty sixth limit means five classes. The step also allows for clase + 1, so that a letter
    // beyond the fifth class still fits: 154 / 5 = 30, but 154 / 7 = 22 for clase 6.
    const int ancho = !justo                                       ? comun
                      : e.datos == &ResumenResultados::iluminacion ? comun + 10
                                                                   : comun - 8,
              clases = datos.limites[5].empty() ? 5 : 7,
              paso = AltoEscala(*this) / std::max(clases, datos.clase + 1);
    for (int i = 0; i < 7; ++i) {
      TLabel& clase = this->*e.limites[i];
      clase.Visible(!datos.limites[i].empty());
      clase.Caption(datos.limites[i]);
      clase.Color(COLOR_LETRA[i]);
      clase.FontColor(i == 6 ? clWhite : clAutomatico);
      clase.FontSize(clases == 5 && ancho > 210 ? 11 : 9);
      clase.Width(ancho - anchoLetra - 6);
      clase.Height(paso - ENTRE_CLASES);
    }
    TLabel& letra = this->*e.letra;
    letra.Caption(" " + datos.texto + " ");
    letra.Color(datos.color);
    letra.FontSize(justo ? 11 : 13);
    letra.Bold(true);
    // The letter is centred on its class: with a step of 30, clase 2 gives 60 + (30 - 4 - 30) / 2
    // = 58. For clase 0 the same sum is -2, and max keeps it inside the box.
    letra.SetBounds(ancho - anchoLetra,
                    std::max(datos.clase * paso + (paso - ENTRE_CLASES - ALTO_LETRA) / 2, 0), anchoLetra,
                    ALTO_LETRA);
  }
  LabelDemACS.Text(r.demandaACS);
  LabelDemVENT.Text(r.demandaVentilacion);
  LabelDemILU.Text(r.demandaIluminacion);
  LabelDemILU.Visible(!r.demandaIluminacion.empty());
  LabelEmiVENT.Text(r.ventilacion);
  // The warning about an estimated scale takes the place of sinRefrigeracion when both apply; with
  // neither the label hides.
  Label61.Caption(estimada ? "est.: escala estimada en esta zona. El certificado no se puede firmar"
                           : r.sinRefrigeracion);
  Label61.Visible(!Label61.Caption().empty());

  const ValidezCalculo validez = ComprobarValidez(*EdificioActivo());
  Label36.Caption(validez.texto);
  Label36.FontColor(validez.valida ? clAutomatico : clRed);
  Panel22.Visible(validez.valida);
  const int variante = RGEdificio.ItemIndex();
  Label28.Caption(RGEdificio.Visible() && variante >= 0
                      ? "!ATENCION!   Se genera el certificado del edificio " + RGEdificio.Items()[variante]
                      : "");
  // The flag lives in Form1, so a reminder dismissed by Button3Click stays away when the page is
  // filled again.
  LRecordatorio.Visible(Form1->MostrarRecordatorioCertificado);
  Button3.Visible(LRecordatorio.Visible());
}

void TResultadosT::BitBtn6Click(TObject*) {
  ConfirmarTodo();
  Edificio& edificio = *EdificioActivo();
  // Missing general data stop the method before the calculation, which they would make useless
  // here; impediments are asked for after it, once it has succeeded.
  if (const std::string faltan = DatosGeneralesQueFaltan(edificio.ObtenerDatosGenerales()); !faltan.empty())
    return void(servicios().Mensaje(
        "No se genera el fichero. Faltan datos generales obligatorios del edificio y(o del certificador: " +
            faltan + ". Escríbalos en «Titulo»",
        "AVISO"));
  if (!CalcularVariante(edificio) || !CompletarMejoras(edificio)) return; // told
  if (const std::string impedimento = ImpedimentoCalificacion(edificio); !impedimento.empty())
    return void(servicios().Mensaje("No se genera el fichero. " + impedimento, "AVISO"));
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    constexpr int MUCHOS = 10000; // the file describes each unit: a million of them don't fit in memory
    const SistemaResidencial& sistema = *edificio.ObtenerSistema(i);
    // Only the first installation of a system is looked at, and exactly 10000 units still pass.
    if (sistema.NumeroInstalaciones() && sistema.ObtenerInstalacion(0)->NEquipos > MUCHOS)
      return void(servicios().Mensaje("No se genera el fichero. \"" + sistema.Rotulo() +
                                          "\" tiene demasiados equipos para describir cada uno. Corrija «Nº "
                                          "equipos» en «Instalaciones»",
                                      "AVISO"));
  }
  // With an estimated scale, any answer but Aceptar leaves without a file.
  if (edificio.ObtenerCalculo()->EscalaEstimada &&
      servicios().Mensaje(
          std::string(AVISO_ESCALA_ESTIMADA) +
              ".\nEl registro comprueba las letras con su propia escala: puede rechazar el fichero "
              "o dar otra letra.\n¿Quiere generarlo?",
          "AVISO", Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  // The lambda fills the root that GuardarCertificado hands it, and the message appears only if
  // that call returns true.
  if (Form1->GuardarCertificado(
          [&](XMLNode raiz) { EscribirCertificadoOficialXML(raiz, edificio, Form1->Proyecto); }))
    servicios().Mensaje("Escrito en el subdirectorio y con el nombre indicado acabado en '_certi.xml'"
                        "               ! ATENCION !  SE GENERA EL CERTIFICADO DEL EDIFICIO SELECCIONADO",
                        "AVISO");
}

void TResultadosT::Button3Click(TObject*) {
  LRecordatorio.Hide();
  Button3.Hide();
  Form1->MostrarRecordatorioCertificado = false;
}
