#pragma once
// HOW A WINDOW IS MADE. Folder src/ventanas/Uventana, three things:
//
// 1. Uventana.tabla, one line a control, in the order of the tab key:
//      CONTROL(Group, GBDatos, form, "Datos generales")
//      CONTROL(Edit, EArea, GBDatos, "Superficie", .Text = "85,0", .Unidad = "m²", .Exit = EV(EAreaExit))
//      CONTROL(List, CBUso, GBDatos, "Uso", .Items = "Vivienda|Terciario", .Lugar = Derecha)
//    kind, name, parent, caption; then what is needed of tabla.h's columns, in the order they have there.
//    The caption of a field stands left of it, its unit behind: neither is a control of its own. Captions may
//    be reworded: which button Escape or Enter presses says its Estado.
//    Each control goes under the one before; Derecha: same row; Columna: starts the next column; Encima:
//    covers its parent; Fijo(x, y, width, height): pixels below its title, over a drawing. A container's
//    Items are the heads of its columns: that makes it a table.
// 2. Uventana.h:
//      class TVentana : public TForm {
//      public:
//        void Construir() override;
//      #define CONTROL(clase, nombre, ...) T##clase nombre;
//      #include "Uventana/Uventana.tabla"
//      #undef CONTROL
//        void FormCreate(TObject*) override;
//        void EAreaExit(TObject* Sender);      // handlers, in a .cpp a page
//      };
//      extern TVentana* Ventana;
// 3. Uventana.cpp:
//      #define VENTANA TVentana
//      #define TABLA "Uventana/Uventana.tabla"
//      #include "plataforma/controles/montar.inc"
//    Give it its line in herramientas/capturas/ventanas.h, so that the picture tool shows its pages and the
//    layout test finds what is cut or covered; add it to pruebas/ventanas/tablas.cpp, which finds controls
//    that share a cell.
//
// Properties are pairs:  EArea.Text("90,0");  if (CBUso.ItemIndex() == 1) ...
// Open it:   auto v = CrearVentana(Ventana); v->ShowModal();
// Test it:   usuario::Escribir(v->EArea, "90"); usuario::Pulsar(v->BAceptar);   (usuario.h)
// Which handlers code sets off: edits OnChange, radio buttons and groups and check boxes OnClick, both on a
// real change; lists, grids, trees, dates none. Silencio s(this) keeps all of them quiet.
#include "plataforma/controles/formulario.h"
#include "plataforma/controles/listas.h"
#include "plataforma/controles/opciones.h"
#include "plataforma/controles/paginas.h"
#include "plataforma/controles/sencillos.h"
#include "plataforma/controles/textos.h"
