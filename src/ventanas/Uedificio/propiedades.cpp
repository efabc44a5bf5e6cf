// Over the window: properties of a window group copied to others.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "plataforma/servicios.h"
#include "Uedificio/Uedificio.h"
#include "Ufunbas/propiedades_hueco.h"

namespace {

using V = TDefEdificio;
using H = DatosHuecos;

// The fold assigns the listed members one after another, and a member left out of the list keeps
// the destination's value. The members may differ in type, as each is its own template argument.
template <auto... Campos> void Copiar(const H& origen, H& destino) {
  ((destino.*Campos = origen.*Campos), ...);
}

// Each row ties a check box to the members that travel together when it is ticked.
// BitBtnAplicarPropGruposClick walks the whole table, so a new property needs a row here and no
// further branch.
constexpr struct {
  TCheck V::*marca;
  void (*copiar)(const H& origen, H& destino);
} PROPIEDADES[] = {
    {&V::CBCristalCopia, Copiar<&H::Indice_tipo_cristal, &H::Indice_cristal_concreto, &H::U_cristal_W_m2K,
                                &H::FS_cristal_tanto_por_uno>},
    {&V::CBMarcoCopia, Copiar<&H::Indice_marco, &H::U_marco_W_m2K, &H::Fraccion_marco_tanto_por_cien>},
    {&V::CBTipoModificadoresCopia,
     Copiar<&H::Valor_multiplicativo_U_verano, &H::Valor_multiplicativo_U_invierno,
            &H::Valor_multiplicativo_FS_verano, &H::Valor_multiplicativo_FS_invierno>},
    {&V::CBSombrasCopia, Copiar<&H::Indice_tipo_sombra_fija>},
    {&V::CBSombraMovilesCopia, Copiar<&H::Indice_tipo_sombra_movil>},
    {&V::CBTipoControlCopia, Copiar<&H::Indice_tipo_control_Verano, &H::Indice_tipo_control_Invierno>},
    {&V::CBPermeabilidadCopia, Copiar<&H::Indice_tipo_junta, &H::Permeabilidad_Ventanas>},
    {&V::CBCajaPersianasCopia,
     Copiar<&H::Existe_Caja_persiana, &H::Tipo_de_U_Caja_persiana, &H::Tipo_de_Vinf_Caja_persiana,
            &H::U_Caja_de_persiana_W_m2K, &H::Vinf_Caja_de_persiana_m3_h, &H::Altura_Caja_de_persiana_m>}};

} // namespace

void TDefEdificio::BitBtn3Click(TObject*) {
  const Edificio& e = *EdificioActivo();
  if (e.NumeroHuecos() < 2) {
    servicios().Mensaje("Sólo existe 1 grupo, por lo tanto no se puede copiar propiedades a otros",
                        "Atención");
    return;
  }
  const Silencio silencio(this);
  // The selected group is counted from 1 and the groups are indexed from 0: group 3 is index 2.
  const int origen = GrupoHuecoSeleccionado() - 1;
  CBGTodos.Checked(false);
  ListCopia.Clear();
  // The source group gets a row too, with a blank name, so that row i of the list stays group i of
  // the building. Applying relies on that match.
  for (int i = 0; i < e.NumeroHuecos(); ++i)
    ListCopia.Add(i == origen ? "" : e.ObtenerHuecos(i)->Nombre_hueco, i == origen);
  Label218.Caption("Copiar las propiedades térmicas de los huecos grupo " +
                   e.ObtenerHuecos(origen)->Nombre_hueco + " a los grupos: ");
  AsignarPropiedades.Show();
  ListCopia.SetFocus();
}

// A click ticks the rows whatever state the box itself is in, and it never unticks them. The
// source's blank row is ticked as well, which does no harm because applying skips the source.
void TDefEdificio::CBGTodosClick(TObject*) {
  for (int i = 0; i < ListCopia.Count(); ++i) ListCopia.Checked(i, true);
}

void TDefEdificio::BitBtnAplicarPropGruposClick(TObject*) {
  Edificio& e = *EdificioActivo();
  const H& origen = *GrupoEnMano();
  // The type of the source is part of the loop condition: a source that is not a VENTANA copies
  // nothing, yet the results are still invalidated and the panel is still closed.
  for (int i = 0; i < e.NumeroHuecos() && origen.Tipo_de_hueco == VENTANA; ++i) {
    H& destino = *e.ObtenerHuecos(i);
    // The source is recognised by its address, not by its name, so a group with the same name can
    // still receive the properties.
    if (!ListCopia.Checked(i) || &destino == &origen || destino.Tipo_de_hueco != VENTANA) continue;
    for (const auto& p : PROPIEDADES)
      if ((this->*p.marca).Checked()) p.copiar(origen, destino);
  }
  TFunBas::InvalidarResultados(EdificioActivo());
  RefrescarHuecos();
  BitBtnOcultarPropGruposClick(nullptr);
}

void TDefEdificio::BitBtnOcultarPropGruposClick(TObject*) {
  AsignarPropiedades.Hide();
  BitBtn3.SetFocus();
}
