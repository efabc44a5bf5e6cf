// Walls, roofs and floors: one routine over the tables of cerramientos.h. It acts on the page in sight.
#include "Uedificio/cerramientos.h"
#include "Edificio/textos.h"
#include "plataforma/controles/tabla.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/alcance.h"
#include "Ufunbas/entrada.h"
#include "Ufunbas/u_cerramiento.h"
#include <utility>

namespace {

using V = TDefEdificio;

// Edge insulation of the floors on the ground.
constexpr struct {
  // Each row ties the insulation controls of one kind of floor to its members in the model.
  // GuardarCerramientos and MostrarAislamientos both walk this table, so a row that mixes controls
  // and members of two floors would go wrong in both directions.
  TGroup V::*caja;
  // Position k of this array stands for the text TIPOS[k], so the two must keep the same order.
  TRadio V::*tipo[3]; // as TIPOS
  TEdit V::*ancho;
  TEdit V::*resistencia;
  std::string Construccion::*valor;
  // MostrarAislamientos compares this depth with SIN_BORDE to decide whether the box is shown.
  float Construccion::*profundidad;
} AISLAMIENTOS[] = {
    {&V::GBAislamiento,
     {&V::RBPeriferico, &V::RBContinuo, &V::RBSinAislamiento},
     &V::D1,
     &V::Ra1,
     &Construccion::Tipo_aislamiento_suelo1,
     &Construccion::Profundidad_suelo_enterrado_m1},
    {&V::GBAislamiento2,
     {&V::RBPeriferico2, &V::RBContinuo2, &V::RBSinAislamiento2},
     &V::D12,
     &V::Ra12,
     &Construccion::Tipo_aislamiento_suelo2,
     &Construccion::Profundidad_suelo_enterrado_m2},
    {&V::GBAislamiento3,
     {&V::RBPeriferico3, &V::RBContinuo3, &V::RBSinAislamiento3},
     &V::D13,
     &V::Ra13,
     &Construccion::Tipo_aislamiento_suelo3,
     &Construccion::Profundidad_suelo_enterrado_m3},
};
constexpr const char* TIPOS[] = {AISL_PERIFERICO, AISL_CONTINUO, AISL_SIN};
constexpr float SIN_BORDE = 0.5f; // m; a deeper floor doesn't feel the insulation of its edge

// The reference points into `f`, so writing to it changes the sheet. The measure's accessor must
// yield a float here: std::get throws on any other alternative.
float& Cifra(FichaEdificio& f, const Medida& m, int tipo) { return *std::get<float*>(m.valor(f, tipo)); }

// Storing

void GuardarMedidas(V& v, const PaginaCerramientos& p, const Cerramiento& c, int tipo, FichaEdificio& f) {
  // Points at the figure handled just before. A measure marked `parte` dereferences it, so the
  // whole has to stand ahead of its part in the table, and an element can't begin with a part.
  const float* total = nullptr;
  for (const Medida& m : c.medidas) {
    // A measure without a field for this type is passed over and leaves `total` where it was.
    if (!m.campo[tipo - 1]) continue;
    TEdit& campo = v.*m.campo[tipo - 1];
    float& cifra = Cifra(f, m, tipo);
    // The old figure is kept because the depth check below only speaks up when a value other than
    // zero turns into zero.
    const float antes = cifra;
    cifra = ValidarCampo(campo, m.clave, m.decimales, cifra);
    // Comparing the first control picks out the measure, so the rule holds for each type of it. A
    // depth that was 0 already may stay 0 without a message.
    if (m.campo[0] == &V::ProfundidadMuro1 && cifra == 0 && antes != 0) {
      servicios().Mensaje("El muro enterrado debe tener una profundidad > 0. Se asigna 1 m",
                          "Valor incorrecto");
      MostrarCampo(campo, cifra = 1, m.decimales);
    }
    // A part is cut down to its whole: with 40 stored as the whole and 55 typed as the part, the
    // part becomes 40 and the field shows it.
    if (m.parte && cifra > *total) {
      const auto visto = [&](float area) { return FormatearCincoCifras(area, m.decimales); };
      // The two are compared as the user sees them. An excess too small to show in the decimals of
      // the field is cut without a message, since it would seem to complain about two equal
      // figures.
      if (visto(cifra) != visto(*total))
        servicios().Mensaje(NombreCampo(campo) + ": " + p.excede, p.tituloExcede);
      MostrarCampo(campo, cifra = *total, m.decimales);
    }
    // This moves on after each figure, so a second part in a row would be measured against the
    // first part and not against the whole.
    total = &cifra;
  }
}

// As in a new building; says whether it was another.
bool Reponer(ValorTipo valor, int tipo, FichaEdificio& f) {
  // Built once, on the first call, and then only read as the source of initial values. Writing to
  // it would change what later resets put back.
  static FichaEdificio nuevo;
  // Families without such a value have a null accessor; there is nothing to put back and nothing
  // is lost.
  if (!valor) return false;
  return std::visit(
      [&](auto* v) {
        // The same accessor is applied to the new building and to `f`, so both give the same
        // alternative and decltype(v) fits. The value is copied because it is used twice.
        const auto inicial = *std::get<decltype(v)>(valor(nuevo, tipo));
        // Puts the initial value in and compares what was there with it. If a new building has 0
        // and the sheet held 25, the sheet ends with 0 and the answer is true.
        return std::exchange(*v, inicial) != inicial;
      },
      valor(f, tipo));
}

// Showing

void MostrarCerramiento(V& v, const Cerramiento& c, int tipo, FichaEdificio& f,
                        std::optional<double> limite) {
  const Edificio& e = *EdificioActivo();
  // Types count from 1, the tables of controls and slots from 0: type 3 uses position 2.
  const int t = tipo - 1, ranura = c.fila.ranuras[t];
  const composicion& solucion = *e.ObtenerComposicion(ranura);
  // A solution with layers locks its U field and greys it; without layers the figure can be typed.
  const bool porCapas = solucion.NumeroCapas() > 0;
  TEdit &nombre = v.*c.nombre[t], &u = v.*c.u[t];
  nombre.Text(solucion.Nombre);
  nombre.Hint(solucion.Nombre);
  MostrarCampo(u, solucion.U_W_m2K, 2);
  u.ReadOnly(porCapas);
  u.Color(porCapas ? clBtnFace : clWhite);
  for (const Medida& m : c.medidas)
    if (m.campo[t]) MostrarCampo(v.*m.campo[t], Cifra(f, m, tipo), m.decimales);

  const float comprobada = UCerramiento(e, ranura);
  // The field that is coloured is the separate one for the checked U if the element has it for
  // this type, otherwise the U field itself.
  TEdit& juzgada = c.uComprobada[t] ? v.*c.uComprobada[t] : u;
  if (c.uComprobada[t]) {
    MostrarCampo(juzgada, comprobada, 2);
    juzgada.Color(clSilver);
  }
  // This must come after the colours set above, because red or white replaces them. Without a
  // limit, or where the work doesn't judge an element with this renovation mark, they stay as they
  // are.
  if (limite && ObraDe(e.ObtenerDatosGenerales()).Juzga(e.ObtenerRecinto(0)->Reh[ranura]))
    juzgada.Color(Supera(comprobada, float(*limite)) ? clRed : clWhite);
}

void MostrarAislamientos(V& v, const FichaEdificio& f) {
  for (const auto& a : AISLAMIENTOS) {
    // A stored text that matches none of TIPOS leaves the three choices unmarked, and
    // GuardarCerramientos then keeps that text as it is.
    const std::string& valor = f.*a.valor;
    for (int k = 0; k < 3; ++k) (v.*a.tipo[k]).Checked(valor == TIPOS[k]);
    (v.*a.caja).Visible(f.*a.profundidad <= SIN_BORDE);
    (v.*a.ancho).Visible(valor == AISL_PERIFERICO);
    (v.*a.resistencia).Visible(valor != AISL_SIN);
  }
}

} // namespace

const PaginaCerramientos& TDefEdificio::PaginaEnVista() const {
  // Pages are told apart by the address of their tab. If the active one is none of the table, the
  // first entry serves, so callers get a valid page in any case.
  for (const PaginaCerramientos& p : PAGINAS_CERRAMIENTOS)
    if (PageControl4.ActivePage() == &(this->*p.hoja)) return p;
  return PAGINAS_CERRAMIENTOS[0];
}

void TDefEdificio::GuardarCerramientos() {
  const PaginaCerramientos& p = PaginaEnVista();
  // Changes are gathered in this sheet and reach the building in the one call to Guardar at the
  // end, after the checks of the fields.
  FichaEdificio f(*EdificioActivo());
  for (const Familia& familia : p.familias) {
    for (const Cerramiento& c : familia.cerramientos)
      for (int t = 0; t < 5 && c.reh[t]; ++t) f.Reh[c.fila.ranuras[t]] = (this->*c.reh[t]).Checked();
    // `ultimo` counts from 0, so 2 means types 1 to 3. It is read from the sheet and not from the
    // list on screen; a new choice there is handled by CerramientoTiposChange.
    for (int tipo = 1; tipo <= f.*familia.ultimo + 1; ++tipo) {
      for (const Cerramiento& c : familia.cerramientos) {
        f.U[c.fila.ranuras[tipo - 1]] =
            ValidarCampo(this->*c.u[tipo - 1], "CoefU", 2, f.U[c.fila.ranuras[tipo - 1]]);
        GuardarMedidas(*this, p, c, tipo, f);
      }
      if (familia.valorNivel)
        *std::get<int*>(familia.valorNivel(f, tipo)) = (this->*familia.nivel[tipo - 1]).ItemIndex();
    }
  }
  // The insulation controls are on the floors page, so they are read only when that page is in
  // sight.
  if (p.hoja == &V::TSSuelos)
    for (const auto& a : AISLAMIENTOS)
      for (int k = 0; k < 3; ++k)
        if ((this->*a.tipo[k]).Checked()) f.*a.valor = TIPOS[k];
  f.Guardar(*EdificioActivo());
}

void TDefEdificio::RefrescarCerramientos() {
  // Fills the page from the building. Text not yet stored in its fields is overwritten, which is
  // why the handlers call GuardarCerramientos first.
  const PaginaCerramientos& p = PaginaEnVista();
  const Silencio silencio(this);
  FichaEdificio f(*EdificioActivo());
  const bool nuevo = f.Modo_trabajo == TRABAJO_NUEVO;
  const bool comprueba = SeComprueba(f);
  (this->*p.existentes).Visible(!nuevo);
  MostrarRehabilitacion(this->*p.hoja);
  if (p.color) (this->*p.color).ItemIndex(f.*p.valorColor);

  const XMLNode limites = LimitesActivos();
  for (const Familia& familia : p.familias) {
    const int ultimo = f.*familia.ultimo;
    (this->*familia.numero).ItemIndex(ultimo);
    for (const Cerramiento& c : familia.cerramientos) {
      // Stays empty when the element has no field for a limit or SeComprueba said no.
      // MostrarCerramiento then compares nothing.
      std::optional<double> limite;
      if (c.limite) {
        const std::string texto = limites.Atributo(c.fila.limite);
        MostrarLimite(this->*c.limite, texto);
        if (comprueba) limite = LeerRealEstricto(texto);
      }
      for (int t = 0; t < 5 && c.reh[t]; ++t) (this->*c.reh[t]).Checked(f.Reh[c.fila.ranuras[t]] == 1);
      for (int tipo = 1; tipo <= ultimo + 1; ++tipo) MostrarCerramiento(*this, c, tipo, f, limite);
    }
    // The boxes stop at the first null control. With `ultimo` at 1, the first two are visible and
    // the rest hidden.
    for (int t = 0; t < 5 && familia.caja[t]; ++t) {
      (this->*familia.caja[t]).Visible(t <= ultimo);
      if (familia.valorNivel)
        (this->*familia.nivel[t]).ItemIndex(*std::get<int*>(familia.valorNivel(f, t + 1)));
    }
  }
  if (p.hoja == &V::TSSuelos) MostrarAislamientos(*this, f);
  ReservarSeccion();
}

XMLNode TDefEdificio::LimitesActivos() {
  // If reading the tables fails, LeerTablas catches the ErrorXML and this node is returned as it
  // was constructed.
  XMLNode limites;
  LeerTablas([&] { limites = LimitesZona(EdificioActivo()->ObtenerLocalizacion().zona_temperatura); });
  return limites;
}

void TDefEdificio::CerramientoExit(TObject* Sender) {
  // Storing comes first, because the refresh writes the building's figures back over the fields.
  GuardarCerramientos();
  RefrescarCerramientos();
  if (Sender->Focused()) MostrarFila(Sender); // it was entered
}

void TDefEdificio::CerramientoOpcionClick(TObject* Sender) {
  CBUsoClick(Sender);
  GuardarCerramientos();
  RefrescarCerramientos();
}

// What a type holds is lost when it is given up.
void TDefEdificio::CerramientoTiposChange(TObject* Sender) {
  const PaginaCerramientos& p = PaginaEnVista();
  FichaEdificio f(*EdificioActivo());
  // Slots of the types given up. They are emptied only after the question below, since
  // compositions live in the building and not in the sheet.
  std::vector<int> sobran;
  bool pierde = false;
  if (p.color) f.*p.valorColor = (this->*p.color).ItemIndex();
  for (const Familia& familia : p.familias) {
    const int antes = std::exchange(f.*familia.ultimo, (this->*familia.numero).ItemIndex());
    // Going from four types to two, `antes` is 3 and the new value 1, so types 3 and 4 are reset.
    // When types are added, the loop doesn't run.
    for (int tipo = f.*familia.ultimo + 2; tipo <= antes + 1; ++tipo) {
      // The operator |= evaluates its right side even when `pierde` is already true. With || the
      // remaining figures would not be reset.
      pierde |= Reponer(familia.otro, tipo, f);
      pierde |= Reponer(familia.valorNivel, tipo, f);
      for (const Cerramiento& c : familia.cerramientos) {
        for (const Medida& m : c.medidas)
          if (m.campo[tipo - 1]) pierde |= Reponer(m.valor, tipo, f);
        sobran.push_back(c.fila.ranuras[tipo - 1]);
        f.Reh[sobran.back()] = 0;
        // A U other than 0 counts as a solution that would be lost, even if the type has no
        // figures.
        pierde |= EdificioActivo()->ObtenerComposicion(sobran.back())->U_W_m2K != 0;
      }
    }
  }
  // So far only the sheet has changed. On refusal it is dropped, and the refresh sets the lists
  // back to what the building holds.
  if (pierde && servicios().Mensaje("¿Borrar las superficies y las soluciones de los tipos que se quitan?",
                                    "AVISO", Botones::AceptarCancelar) != Respuesta::Aceptar)
    return RefrescarCerramientos();
  f.Guardar(*EdificioActivo());
  for (int ranura : sobran) EdificioActivo()->VaciarComposicion(ranura);
  CBUsoClick(Sender);
  if (p.color && Sender == &(this->*p.color)) return RefrescarCerramientos();
  MostrarCerramientos(); // the row in hand has another room now, or none
}
