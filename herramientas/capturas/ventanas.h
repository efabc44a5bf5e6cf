#pragma once
// Every window of the program, as the picture tool and the layout test open it. A new window needs one line.
#include "calculo/instalaciones/curvas.h"
#include "Dbequipos/Dbequipos.h"
#include "Edificio/textos.h"
#include "plataforma/qt/ventana_prueba.h"
#include "plataforma/ruta.h"
#include "Ucrearmuro/Ucrearmuro.h"
#include "Uedificio/Uedificio.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"
#include "Uhe1/Uhe1.h"
#include "Uimpresor/Uimpresor.h"
#include "Umuros/Umuros.h"
#include "Uresultadost/Uresultadost.h"
#include <utility>

namespace muestra {

inline std::string proyecto; // that fills them

template <class F> void Abrir(F*& puntero) { CrearVentana(puntero)->ShowModal(); }

// The main window behind its title page, with the project; the other windows need it while they are open.
inline auto Principal() {
  auto v = CrearVentana(Form1);
  v->AbrirFicheroProyecto(proyecto, Apertura::Nuevo);
  v->Panel44.Hide();
  return v;
}

template <auto& Puntero> void AbrirPagina(const char* clave) {
  auto principal = Principal();
  Form1->PaginaSiguiente = clave;
  Abrir(Puntero);
}

// What a window needs before it opens goes into its function.
inline const struct {
  const char* nombre;
  void (*abrir)();
} ventanas[] = {
    {"prueba", [] { Abrir(VentanaPrueba); }},
    {"inicio", [] { Abrir(Form1); }},
    {"Uform1", [] { Principal()->ShowModal(); }},
    {"Uedificio", [] { AbrirPagina<DefEdificio>(PAG_GLOBAL); }},
    {"oficina", // pages that dwellings don't have
     [] {
       const std::string antes = std::exchange(proyecto, CarpetaDe(proyecto) + "/oficina.xml");
       AbrirPagina<DefEdificio>(PAG_GLOBAL);
       proyecto = antes;
     }},
    {"tipos", // as many of each element as there can be
     [] {
       auto principal = Principal();
       Edificio& e = *EdificioActivo();
       DatosGenerales d = e.ObtenerDatosGenerales();
       d.Tipologia_edificio = 1;
       e.AsignarDatosGenerales(d);
       Ventilacion v = e.ObtenerVentilacion();
       v.UltimaTipologia = 5;
       e.AsignarVentilacion(v);
       Construccion c = e.ObtenerConstruccion();
       c.UltimoMuroExt = 4;
       c.UltimaCubiertaHz = c.UltimaCubiertaIncl = c.UltimoSueloTerreno = 2;
       c.UltimoMuroOtro = c.UltimaCubiertaOtra = c.UltimoSueloOtro = 1;
       e.AsignarConstruccion(c);
       Form1->PaginaSiguiente = PAG_MUROS;
       Abrir(DefEdificio);
     }},
    {"ayuda", // on each page
     [] {
       auto principal = Principal();
       Form1->PaginaSiguiente = PAG_MUROS;
       auto v = CrearVentana(DefEdificio);
       v->TSLocalidad.TabVisible(false); // a chart that nobody sees doesn't place its buttons
       for (TTab* hoja : v->PageControl4.Paginas())
         hoja->OnShow = [&v, antes = hoja->OnShow](TObject* Sender) {
           if (antes) antes(Sender);
           v->SBAcercaClick(nullptr);
         };
       v->ShowModal();
     }},
    {"cerramientos", // walls, roofs and floors with a row in hand
     [] {
       auto principal = Principal();
       Form1->PaginaSiguiente = PAG_MUROS;
       auto v = CrearVentana(DefEdificio);
       for (auto [hoja, campo] : {std::pair(&v->TSMuros, &v->UMURO1),
                                  {&v->TSCubiertas, &v->UCUBIERTAN},
                                  {&v->TSSuelos, &v->USUELOTE1}})
         hoja->OnShow = [&v, campo, antes = hoja->OnShow](TObject* Sender) {
           antes(Sender);
           v->MostrarFila(campo);
         };
       v->ShowModal();
     }},
    {"obstaculos", // before the south windows of the sample
     [] {
       auto principal = Principal();
       Form1->PaginaSiguiente = PAG_MUROS;
       auto v = CrearVentana(DefEdificio);
       v->PageControl4.ActivePage(&v->TSHuecos);
       v->ObstaculosClick(&v->BB_S);
       v->PageControl1.Hide();
       v->ShowModal();
     }},
    {"Uimpresor",
     [] {
       auto principal = Principal();
       Abrir(Impresor);
     }},
    {"Uequipos", [] { AbrirPagina<TEquipos>(PAG_EQUIPOS); }},
    {"catalogo", // models for each equipment
     [] {
       auto principal = Principal();
       Form1->PaginaSiguiente = PAG_EQUIPOS;
       auto v = CrearVentana(TEquipos);
       v->LVSistemas.OnClick = [&v](TObject*) {
         v->MostrarNodoSeleccionado();
         if (!v->EquipoEnEditor()) return;
         const std::string servicio = EdificioActivo()->ObtenerSistema(v->SistemaEnEditor - 1)->Tipo_sistema;
         auto& marcas = v->Control<TCombo>(NombreControl("CBElecMarca*", PanelDe(servicio)));
         marcas.ItemIndex(1);
         v->CBElecMarcaChange(&marcas);
       };
       v->ShowModal();
     }},
    {"Uresultadost", [] { AbrirPagina<ResultadosT>(PAG_RESULTADOS); }},
    {"Uhe1", [] { AbrirPagina<HE1>(PAG_HE); }},
    {"comparacion", // of a project with an improved variant
     [] {
       auto principal = Principal();
       Form1->DuplicarEdificio();
       Form1->PaginaSiguiente = PAG_COMPARACION;
       Abrir(ResultadosT);
     }},
    {"Dbequipos",
     [] {
       auto principal = Principal();
       Instalaciones equipo;
       equipo.Seleccion = GEN_SPLIT;
       equipo.QFrioTot1 = 3.5f, equipo.QFrioSen1 = 2.6f;
       AsignarCurvasDefecto(equipo);
       MostrarCurvasEquipo(equipo, 1, SERV_CALREF);
     }},
    {"Umuros", // the first wall's construction
     [] {
       auto principal = Principal();
       Form1->AsignarGrupoComposicion(Form1->CodigoCerramiento = "MuroExt1");
       Abrir(FMuros);
     }},
    {"Ucrearmuro",
     [] {
       auto principal = Principal();
       Form1->AsignarGrupoComposicion(Form1->CodigoCerramiento = "MuroExt1");
       auto elector = CrearVentana(FMuros);
       elector->CBSubtipo.ItemIndex(1);
       elector->CargarComposicionesSubtipo(0);
       Abrir(FCrearMuro);
     }},
    {"acerca",
     [] {
       auto v = CrearVentana(Form1);
       v->SBAcercaClick(nullptr);
       v->ShowModal();
     }},
    {"proyecto", // with an improved variant
     [] {
       auto v = Principal();
       v->DuplicarEdificio();
       for (int i = 0; i < EdificioActivo()->NumeroHuecos(); ++i) {
         EdificioActivo()->ObtenerHuecos(i)->U_cristal_W_m2K = 1;
         EdificioActivo()->ObtenerHuecos(i)->Indice_tipo_control_Verano = 6;
       }
       v->ShowModal();
     }},
    {"express",
     [] {
       auto v = Principal();
       v->TSTituloAutor.OnShow = [&v, antes = v->TSTituloAutor.OnShow](TObject* Sender) {
         antes(Sender);
         v->SpeedButton16Click(nullptr);
       };
       v->ShowModal();
     }},
};

} // namespace muestra
