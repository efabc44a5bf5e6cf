// The letters of the active variant, each on its scale.
#include "calculo/resultados/resumen.h"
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

struct Escala {
  TGroup V::*grupo;
  TLabel V::*limites[7];
  TLabel V::*letra;
  EscalaLetra ResumenResultados::*datos;
};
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

constexpr int ANCHO_CLASE = 122, ALTO_CLASE = 18, PASO = 22, ALTO_LETRA = 30, ANCHO_LETRA = 104; // pixels

// Letter and value of a total, as large as what decides deserves.
void Titular(TLabel& letra, const EscalaLetra& escala) {
  letra.Visible(escala.visible);
  letra.Caption(" " + escala.texto + " ");
  letra.Color(escala.color);
  letra.FontSize(20);
  letra.Bold(true);
}
} // namespace

void TResultadosT::MostrarCalificacion() {
  const ResumenResultados co2 = ResumirResultados(*EdificioActivo(), false),
                          energia = ResumirResultados(*EdificioActivo(), true);
  const bool porEnergia = RGCalificacion.ItemIndex() == 1;
  const ResumenResultados& r = porEnergia ? energia : co2;
  Label98.Caption(porEnergia ? "Energia primaria no renovable (kWh/m2 año)" : "Emisiones CO2 (kg/m2 año)");
  Titular(LTitularCO2, co2.total);
  Titular(LTitularEnergia, energia.total);
  LTextoCO2.Visible(co2.total.visible);
  LTextoEnergia.Visible(energia.total.visible);

  for (const Escala& e : ESCALAS) {
    const EscalaLetra& datos = r.*e.datos;
    (this->*e.grupo).Visible(datos.visible);
    if (!datos.visible) continue;
    for (int i = 0; i < 7; ++i) {
      TLabel& clase = this->*e.limites[i];
      clase.Visible(!datos.limites[i].empty());
      clase.Caption(datos.limites[i]);
      clase.Color(COLOR_LETRA[i]);
      clase.FontColor(i == 6 ? clWhite : clAutomatico);
      clase.Width(ANCHO_CLASE);
      clase.Height(ALTO_CLASE);
    }
    TLabel& letra = this->*e.letra;
    letra.Caption(" " + datos.texto + " ");
    letra.Color(datos.color);
    letra.FontSize(13);
    letra.Bold(true);
    letra.SetBounds(ANCHO_CLASE + 8, std::max(datos.clase * PASO + (ALTO_CLASE - ALTO_LETRA) / 2, 0),
                    ANCHO_LETRA, ALTO_LETRA);
  }
  LabelDemACS.Text(r.demandaACS);
  LabelDemVENT.Text(r.demandaVentilacion);
  LabelDemILU.Text(r.demandaIluminacion);
  LabelDemILU.Visible(!r.demandaIluminacion.empty());
  LabelEmiVENT.Text(r.ventilacion);
  Label61.Caption(r.sinRefrigeracion);
  Label61.Visible(!r.sinRefrigeracion.empty());

  const ValidezCalculo validez = ComprobarValidez(*EdificioActivo());
  Label36.Caption(validez.texto);
  Label36.FontColor(validez.valida ? clAutomatico : clRed);
  BitBtn6.Visible(validez.valida);
  const int variante = RGEdificio.ItemIndex();
  Label28.Caption(RGEdificio.Visible() && variante >= 0
                      ? "!ATENCION!   Se genera el certificado del edificio " + RGEdificio.Items()[variante]
                      : "");
  LRecordatorio.Visible(Form1->MostrarRecordatorioCertificado);
  Button3.Visible(Form1->MostrarRecordatorioCertificado);
}

void TResultadosT::BitBtn6Click(TObject*) {
  ConfirmarEdicion();
  ConfirmarEdicionPendiente();
  Edificio& edificio = *EdificioActivo();
  if (!DatosGeneralesCompletos(edificio.ObtenerDatosGenerales()))
    return void(servicios().Mensaje(
        "No se genera el fichero. Faltan datos generales obligatorios del edificio y(o del certificador",
        "AVISO"));
  if (!CalcularVariante(edificio) || !CompletarMejoras(edificio)) return; // told
  if (const std::string impedimento = ImpedimentoCalificacion(edificio); !impedimento.empty())
    return void(servicios().Mensaje("No se genera el fichero. " + impedimento, "AVISO"));
  if (EscalaEstimada(edificio)) servicios().Mensaje(AVISO_ESCALA_ESTIMADA, "AVISO");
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
