/*
 * Maps short names to functions that put the program into a given state and then show one window
 * modally. Preparar sets the folders and the default project. Except for prueba, inicio and
 * acerca, each entry then opens Form1 with that project through Principal, changes the active
 * building or the controls where needed, and opens its window. Form1, EdificioActivo and proyecto
 * are shared by all of this, so the local variable that holds the main window has to outlive the
 * window opened after it. What must happen once a sheet is visible is hung on its OnShow before
 * ShowModal, which returns only when the window closes.
 */
#pragma once
// Every window of the program, as the picture tool and the layout test open it. A new window needs one line.
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/equipo_nuevo.h"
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

// Path that Principal loads. Preparar overwrites it, so a caller with a project of its own assigns
// it after that call.
inline std::string proyecto; // that fills them

// Resets the whole of entorno first, so nothing set earlier survives. With "/p" as the folder, the
// project becomes "/p/proyectos/casa-nueva.xml".
inline void Preparar(const char* carpetaPrograma) { // comes first
  entorno = {};
  entorno.CarpetaPrograma = carpetaPrograma;
  entorno.CarpetaProyectos = entorno.CarpetaPrograma + "/proyectos";
  proyecto = entorno.CarpetaProyectos + "/casa-nueva.xml";
}

// The object that CrearVentana returns is a temporary that lives to the end of the full
// expression, hence until ShowModal comes back.
template <class F> void Abrir(F*& puntero) { CrearVentana(puntero)->ShowModal(); }

// The main window behind its title page, with the project; the other windows need it while they are open.
inline auto Principal() {
  auto v = CrearVentana(Form1);
  v->AbrirFicheroProyecto(proyecto, Apertura::Nuevo);
  v->Panel44.Hide();
  return v;
}

// Takes the window's global pointer as a template argument, so a single function serves every
// window that only needs a page key. The key is stored in Form1 before the window is created.
template <auto& Puntero> void AbrirPagina(const char* clave) {
  // Not read again, but it holds the main window until Abrir returns.
  auto principal = Principal();
  Form1->PaginaSiguiente = clave;
  Abrir(Puntero);
}

// Every kind of equipment of such a building (Tipologia_edificio), with all that can hang on it.
inline void AbrirTodosLosEquipos(int uso, const char* tipologia) {
  auto principal = Principal();
  Edificio& e = *EdificioActivo();
  // A copy: the changes below reach the building only through AsignarDatosGenerales.
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.Tipologia_edificio = uso;
  d.Modo_Vision = VISION_COMPLETO;
  d.TipoVentilacion2 = VENT_MECANICA;
  d.ManejoVentilacion = AIRE_UTA;
  // Uses from 3 up get the enthalpy type, lower ones the sensible type: the entry equipos passes
  // 1, equiposTerciario passes 3. The same limit is handed to TiposGenerador below.
  d.Recuperador = uso >= 3 ? REC_ENTALPICO_BP : REC_SENSIBLE_BP;
  d.UTAHumectacion = HUM_AGUA;
  d.TipoCO2 = CO2_SONDA_FREE;
  e.AsignarDatosGenerales(d);
  while (e.NumeroSistemas()) e.EliminarSistema(0);
  // The building has no systems left at this point, so it ends up with exactly one for each pair
  // of service and generator.
  for (const PanelEquipo& p : PANELES)
    for (const std::string& generador : TiposGenerador(p.servicio, tipologia, uso >= 3)) {
      auto sistema = CrearSistema(e, p.servicio, tipologia, generador);
      Instalaciones& equipo = *sistema->ObtenerInstalacion(0);
      // Copied by value before the fields change, because RellenarValoresDefecto is given both the
      // earlier and the new state.
      const DatosInstalacion antes = equipo;
      equipo.TipoBC1 = BC_PARTIDA;
      equipo.Retorno = RET_CON;
      equipo.Alimentacion = equipo.Alimentacion4 = ALI_DIR_INTERACUMULADOR;
      equipo.Alimentacion2 = ALI_REC_INTERACUMULADOR_S;
      equipo.Alimentacion3 = ALI_REC_INTERACUMULADOR;
      equipo.ConsumoEmisor = VENT_ANADIR;
      RellenarValoresDefecto(equipo, antes, p.servicio, e);
      // Ownership leaves the smart pointer here; the building gets the raw pointer. The reference
      // equipo isn't used after this.
      e.AnadirSistema(sistema.release());
    }
  Form1->PaginaSiguiente = PAG_EQUIPOS;
  Abrir(TEquipos);
}

// Names as long as people write them, two dozen window groups, all variants.
inline void Llenar() {
  // Works on the active building, so a project has to be open before Llenar is called.
  const std::string largo =
      "Ventana corredera de aluminio del dormitorio principal, planta segunda izquierda ";
  Edificio& e = *EdificioActivo();
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.Edificio_Titulo =
      "Rehabilitación energética del edificio plurifamiliar de la cooperativa San José Obrero";
  d.Edificio_Direccion =
      "Avenida de la Constitución Española, 128, escalera izquierda, planta quinta, puerta B";
  d.Certificador_Nombre = "María de los Ángeles Fernández de Córdoba y Rodríguez-Villanueva";
  e.AsignarDatosGenerales(d);
  // Existing groups are renamed and those up to 24 are added as copies of group 0. With 5 groups
  // in the project, indices 0 to 4 only get a new name and 5 to 23 are created; index 0 ends in
  // "1", index 23 in "24".
  for (int i = 0; i < 24; ++i) {
    if (i >= e.NumeroHuecos()) e.AnadirHuecos(new Huecos(*e.ObtenerHuecos(0)));
    e.ObtenerHuecos(i)->Nombre_hueco = largo + std::to_string(i + 1);
  }
  for (const auto& r : RANURAS)
    e.ObtenerComposicion(IndiceRanura(r.codigo))->Nombre =
        "Fachada ventilada de aplacado cerámico con lana mineral de 12 cm y trasdosado autoportante";
  // Duplicating comes last: the lines above write to one building only, so variants made earlier
  // would keep their short names.
  for (int i = 1; i < 6; ++i) Form1->DuplicarEdificio();
}

// Of the official catalogue (0) only the thickness is free, of one's own (1) all is.
inline void AbrirMaterialNuevo(int catalogo) {
  auto principal = Principal();
  // The inner assignment runs first, so Form1 holds the code by the time the group is set from it.
  Form1->AsignarGrupoComposicion(Form1->CodigoCerramiento = "MuroExt1");
  // Never shown, but kept open with a subtype loaded while the second window is in use.
  auto elector = CrearVentana(FMuros);
  elector->CBSubtipo.ItemIndex(1);
  elector->CargarComposicionesSubtipo(0);
  auto v = CrearVentana(FCrearMuro);
  v->DGCTE.ItemIndex(catalogo);
  v->ComboBoxMaterial.ItemIndex(1);
  // The handlers are called by hand, in the order a user would trigger them: the material is
  // chosen first, then the layer is created from it.
  v->ComboBoxMaterialChange(nullptr);
  v->BBCrearCapaClick(nullptr);
  v->ShowModal();
}

// Walls, roofs and floors with a row in hand.
inline void AbrirConFila() {
  // The caller must already hold the main window open, as Form1 is used at once.
  Form1->PaginaSiguiente = PAG_MUROS;
  auto v = CrearVentana(DefEdificio);
  for (auto [hoja, campo] :
       {std::pair(&v->TSMuros, &v->UMURO1), {&v->TSCubiertas, &v->UCUBIERTAN}, {&v->TSSuelos, &v->USUELOTE1}})
    hoja->OnShow = [&v, campo, antes = hoja->OnShow](TObject* Sender) {
      // The sheet's own handler runs first and the row is shown on top of its result. It is called
      // without a check, so these three sheets must have one. Capturing v by reference is sound
      // because ShowModal ends before v does.
      antes(Sender);
      v->MostrarFila(campo);
    };
  v->ShowModal();
}

// What a window needs before it opens goes into its function.
inline const struct {
  // Compared with the first argument of the picture tool, which also prints these names in its
  // usage text.
  const char* nombre;
  // A plain function pointer, so the lambdas below can't capture anything; what they need reaches
  // them through proyecto and the program's globals.
  void (*abrir)();
} ventanas[] = {
    {"prueba", [] { Abrir(VentanaPrueba); }},
    {"inicio", [] { Abrir(Form1); }},
    {"Uform1", [] { Principal()->ShowModal(); }},
    {"Uedificio", [] { AbrirPagina<DefEdificio>(PAG_GLOBAL); }},
    {"oficina", // pages that dwellings don't have
     [] {
       // The new path is worked out from the old one before the exchange, so oficina.xml is looked
       // for in the folder of whichever project is set. The old path is put back afterwards for
       // later entries.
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
       // Ventilation and construction are also edited as copies and assigned back, all before
       // AbrirConFila creates the window.
       Ventilacion v = e.ObtenerVentilacion();
       v.UltimaTipologia = 5;
       e.AsignarVentilacion(v);
       Construccion c = e.ObtenerConstruccion();
       c.UltimoMuroExt = 4;
       c.UltimaCubiertaHz = c.UltimaCubiertaIncl = c.UltimoSueloTerreno = 2;
       c.UltimoMuroOtro = c.UltimaCubiertaOtra = c.UltimoSueloOtro = 1;
       e.AsignarConstruccion(c);
       AbrirConFila();
     }},
    {"ayuda", // on each page
     [] {
       auto principal = Principal();
       Form1->PaginaSiguiente = PAG_MUROS;
       auto v = CrearVentana(DefEdificio);
       v->TSLocalidad.TabVisible(false); // a chart that nobody sees doesn't place its buttons
       for (TTab* hoja : v->PageControl4.Paginas())
         hoja->OnShow = [&v, antes = hoja->OnShow](TObject* Sender) {
           // This loop covers every sheet of PageControl4, including those without a handler,
           // hence the check. Each closure keeps the handler of its own sheet.
           if (antes) antes(Sender);
           v->SBAcercaClick(nullptr);
         };
       v->ShowModal();
     }},
    {"cerramientos",
     [] {
       auto principal = Principal();
       AbrirConFila();
     }},
    {"obstaculos", // before the south windows of the sample
     [] {
       auto principal = Principal();
       Form1->PaginaSiguiente = PAG_MUROS;
       auto v = CrearVentana(DefEdificio);
       v->PageControl4.ActivePage(&v->TSHuecos);
       // The button is passed as the sender, as in a real click.
       v->ObstaculosClick(&v->BB_S);
       // Buscar skips what isn't visible, so with this hidden the picture tool doesn't walk
       // through the pages inside it.
       v->PageControl1.Hide();
       v->ShowModal();
     }},
    {"copia", // of a window group's properties
     [] {
       auto principal = Principal();
       Form1->PaginaSiguiente = PAG_MUROS;
       auto v = CrearVentana(DefEdificio);
       v->PageControl4.ActivePage(&v->TSHuecos);
       v->BitBtn3Click(nullptr);
       v->PageControl1.Hide();
       v->ShowModal();
     }},
    {"sombra", // of overhang and setback, hour by hour
     [] {
       auto principal = Principal();
       Form1->PaginaSiguiente = PAG_MUROS;
       auto v = CrearVentana(DefEdificio);
       // Wrapped instead of called once, so the calculation follows the sheet's own handler each
       // time the sheet is shown.
       v->TSHuecos.OnShow = [&v, antes = v->TSHuecos.OnShow](TObject* Sender) {
         antes(Sender);
         v->BBCalcularPorcSombraClick(nullptr);
       };
       v->ShowModal();
     }},
    {"espesor", [] { AbrirMaterialNuevo(0); }},
    {"material", [] { AbrirMaterialNuevo(1); }},
    {"Uimpresor",
     [] {
       auto principal = Principal();
       Abrir(Impresor);
     }},
    {"Uequipos", [] { AbrirPagina<TEquipos>(PAG_EQUIPOS); }},
    {"lleno",
     [] {
       auto principal = Principal();
       Llenar();
       Form1->PaginaSiguiente = PAG_MUROS;
       Abrir(DefEdificio);
     }},
    {"titulo",
     [] {
       auto principal = Principal();
       Llenar();
       // Called after Llenar because the project was opened before the long texts were written.
       principal->CargarPestanaTitulo();
       principal->ShowModal();
     }},
    {"equipos", [] { AbrirTodosLosEquipos(1, TIPOL_INDIVIDUAL); }},
    {"equiposTerciario", [] { AbrirTodosLosEquipos(3, TIPOL_CENTRALIZADA); }},
    {"catalogo", // models for each equipment
     [] {
       auto principal = Principal();
       Form1->ElegirMarcaEquipos = true;
       Form1->PaginaSiguiente = PAG_EQUIPOS;
       auto v = CrearVentana(TEquipos);
       // Replaces the click handler instead of wrapping it, so it has to show the selected node
       // itself before it can ask which equipment is in the editor.
       v->LVSistemas.OnClick = [&v](TObject*) {
         v->MostrarNodoSeleccionado();
         // Nodes without equipment have no brand list to choose from.
         if (!v->EquipoEnEditor()) return;
         // SistemaEnEditor counts from 1 and ObtenerSistema from 0: the first system is 1 here and
         // 0 there.
         const std::string servicio = EdificioActivo()->ObtenerSistema(v->SistemaEnEditor - 1)->Tipo_sistema;
         auto& marcas = v->Control<TList>(NombreControl("CBElecMarca*", PanelDe(servicio)));
         marcas.ItemIndex(1);
         v->CBElecMarcaChange(&marcas);
       };
       v->ShowModal();
     }},
    {"Uresultadost", [] { AbrirPagina<ResultadosT>(PAG_RESULTADOS); }},
    {"Uhe1", [] { AbrirPagina<HE1>(PAG_HE); }},
    {"comparacion", // of as many variants as there can be, each with its name; measures for the last
     [] {
       auto principal = Principal();
       // The button's visibility ends the loop, so the limit on variants isn't repeated here.
       for (int i = 1; Form1->SBDuplicar.Visible(); ++i) {
         Form1->DuplicarEdificio();
         // The glass improves by 0.4 with each variant: 2.6 for the first, 2.2 for the second, 1.8
         // for the third. The active building is fetched again after each duplication.
         for (int h = 0; h < EdificioActivo()->NumeroHuecos(); ++h)
           EdificioActivo()->ObtenerHuecos(h)->U_cristal_W_m2K = 3.0f - 0.4f * float(i);
         DatosGenerales d = EdificioActivo()->ObtenerDatosGenerales();
         d.Edificio_Titulo = "Ventanas mejores y aislamiento " + std::to_string(i);
         EdificioActivo()->AsignarDatosGenerales(d);
       }
       Form1->GestorEdificios->Rehab_3->ObtenerRecinto(0)->Volumen_total_m3 = 0; // no letter
       EstudioModificaciones estudio = EdificioActivo()->ObtenerEstudioModificaciones();
       // The comma makes both assignments the loop body: each of the three measures is selected
       // and priced at 12500.
       for (int medida : {6, 9, 12}) estudio.MedidaSeleccionada[medida] = 1, estudio.precio[medida] = 12500;
       EdificioActivo()->AsignarEstudioModificaciones(estudio);
       Form1->PaginaSiguiente = PAG_COMPARACION;
       auto v = CrearVentana(ResultadosT);
       v->RadioGroup7.ItemIndex(1); // heating and cooling, by element
       v->RBTipoAnalisis.ItemIndex(1);
       v->ShowModal();
     }},
    {"Dbequipos",
     [] {
       auto principal = Principal();
       // Built here and not taken from the project; selection and capacities are set before the
       // default curves are assigned.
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
       // Same preparation as in AbrirMaterialNuevo, but FCrearMuro is shown as it opens, with
       // nothing chosen.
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
       // The changes go to the building that is active after duplicating.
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
