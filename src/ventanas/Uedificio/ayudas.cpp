// What the small help buttons of this window show.
#include "Uedificio/ayudas.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/ayudas.h"
#include "Uform1/Uform1.h"

namespace {

// Gives the help buttons of the building window their behaviour from a constant table, AYUDAS,
// with one row per button. PrepararAyudas walks the table and installs a click handler on every
// button in it. When clicked, the handler chooses by which fields its row fills: a message first,
// then a page of paragraphs, and otherwise a picture, whose name may depend on a radio group.
// SBAcercaClick stands apart from the table and picks its page by the tab in view. Rows hold
// pointers to members, not buttons, so the table needs no window to exist and the handler joins it
// to its own window.
struct Ayuda {
  TButton TDefEdificio::*boton;
  // Read only together with texto, so the rows for pictures and pages leave it null.
  const char* titulo = nullptr; // of the message `texto`
  // Tested first by the click handler: a row that fills this shows the message, and its pagina and
  // imagen would be ignored.
  const char* texto = nullptr;
  // Must be filled when texto and pagina are both null, because the handler then builds a
  // std::string from it, which a null pointer does not allow. In rows with a clase it is just the
  // start of the name, such as MURO_, with the underscore included.
  const char* imagen = nullptr;           // file in the folder bmp, without its ending
  // The group is read at the moment of the click, so the picture follows the current choice. Null
  // means that imagen is already the whole name.
  TRadios TDefEdificio::*clase = nullptr; // whose choice ends the picture's name
  // Just the address of the page is stored. That address is valid even while the vector, which
  // lives in another source file, has not been filled yet during program start.
  const Parrafos* pagina = nullptr;
};
using V = TDefEdificio;
// Indexed by the position chosen in RadioGroup5, RadioGroup3 or RadioGroup6, so the order here has
// to match the order of the items in those three groups, and none of them may offer more than
// three. The words are also part of the picture file names: position 2 with MURO_ asks for
// MURO_TERRENO.bmp.
constexpr const char* CLASES[] = {"EXTERIOR", "INTERIOR", "TERRENO"};

// The pieces are joined by the compiler as adjacent string literals, so every argument must itself
// be a literal and not a variable. The result is one constant text that lives as long as the
// program, as the pointer in texto needs. The argument separacion may be empty, and then the note
// follows step C directly; if it carries a step D, it must bring its own blank line at the end, as
// the row for the openings does.
#define PROCEDIMIENTO(centro, sombreados, distancia, altura, separacion)                                       \
  "A Trazar " centro " según figura 3.1 del CTE HE1 \n\n"                                                     \
  "B Para cada orientación señalada en el esquema, localizar el obstáculo remoto susceptible de ocasionar " \
  "sombra en " sombreados " según este orden de prioridad:\n"                                                 \
  "1-\tel objeto más alto\n"                                                                                  \
  "2-\ta igualdad de alturas el más cercano a la bisectriz\n\n"                                               \
  "C Para cada obstáculo hay que definir dos parámetros:\n" distancia "\n" altura "\n\n" separacion            \
  "nota: El dibujo es orientativo en cuanto a los obstáculos remotos representados, el usuario debe "         \
  "modelizar para cada orientación los obstáculos remotos/propio edificio susceptibles de generar sombras "  \
  "sobre " sombreados " objeto de estudio en su caso concreto"

// The handlers keep references to these rows, so the table must last as long as the windows do.
// Designated initialisers have to follow the order of the fields in Ayuda, and a field left out
// stays null, which is what the handler tests. Several buttons may share a picture, but a button
// belongs in one row: a second row for it would replace the handler set by the first.
const Ayuda AYUDAS[] = {
    // Use, air, hot water
    {.boton = &V::BitBtn48,
     .titulo = "Aclaración",
     .texto = "Se puede certificar: 1 vivienda unifamiliar; 1 edificio en bloque; 1 piso dentro de un bloque "
              "(hay que introducir datos de lo que corresponda). Y las instalaciones pueden ser:  "
              "individuales  ó  centralizada (hay que introducir datos de lo que corrresponda)"},
    {.boton = &V::BitBtn59, .titulo = "Aclaración", .texto = AYUDA_VOLUMEN},
    {.boton = &V::BitBtn1,
     .titulo = "Aclaración",
     .texto = "Superficie habitable: Recinto interior destinado al uso de personas cuya densidad de "
              "ocupación y tiempo de estancia exigen unas condiciones acústicas, térmicas y de salubridad "
              "adecuadas. En general : viviendas y zonas comunes de circulación en el interior de los "
              "edificios"},
    {.boton = &V::BitBtn7,
     .titulo = "Clase de higrometría",
     .texto = "Clasificación según norma EN ISO 13788:2016\n\n"
              "a) Clase 5. espacios en los que se prevea una gran producción de humedad, tales como "
              "lavanderías y piscinas\n\n"
              "b) Clase 4. espacios en los que se prevea una alta producción de humedad, tales como cocinas "
              "industriales, restaurantes, pabellones deportivos, duchas colectivas u otros de uso "
              "similar\n\n"
              "c) Clase 3. espacios en los que no se prevea una alta producción de humedad. Se incluyen en "
              "esta categoría todos los espacios de edificios residenciales y el resto de los espacios no "
              "indicados anteriormente"},
    {.boton = &V::BitBtn5,
     .titulo = "Aclaración",
     .texto = "El nº de renovaciones a introducir es directamente el caudal de aire en una hora (m3/h) "
              "dividido por el volumen total (m3)"},
    {.boton = &V::BitBtn67,
     .titulo = "Aclaración",
     .texto = "IDA1: Hospitales, Clínicas, Laboratorios y Guarderías\n\n"
              "IDA2: Oficinas, Residencias, Salas de lectura, Museos, Aulas y asimilables\n\n"
              "IDA3: Edificios comerciales, Cines, Teatros, Salones de Actos, Habitaciones de Hoteles, "
              "Restaurantes, Cafeterías, Gimnasios, Locales para deportes"},
    {.boton = &V::BitBtn60, .imagen = "Renovaciones_hora"},

    // Surroundings
    {.boton = &V::BitBtn34,
     .titulo = "Procedimiento",
     .texto = PROCEDIMIENTO("el centro hipotético del edificio objeto de estudio y situar las orientaciones",
                            "los muros",
                            "D- distancia horizontal entre el edificio y el obstáculo/propio edificio",
                            "H- altura del obstáculo respecto al edificio (ver figura)", "")},
    {.boton = &V::BitBtn33,
     .titulo = "Procedimiento",
     .texto = PROCEDIMIENTO(
         "desde el centro del hueco más bajo las orientaciones correspondientes", "los huecos",
         "d- distancia horizontal entre la vertical de huecos y el obstáculo/propio edificio",
         "h- altura del obstáculo/propio edificio respecto al centro del hueco más bajo",
         "D Para cada grupo hay que definir la distancia s, que es la distancia entre centro de ventanas "
         "(generalmente coincide con la altura entre forjados)\n\n")},

    // Walls, roofs, floors
    {.boton = &V::BitBtn10, .imagen = "1Planofachada"},
    {.boton = &V::BitBtn21, .imagen = "MuroTerreno"},
    {.boton = &V::BitBtn23, .imagen = "CubiertaHz"},
    {.boton = &V::BitBtn58, .imagen = "Techo_Inclinado"},
    {.boton = &V::BitBtn22, .imagen = "CubiertaOtro"},
    {.boton = &V::BitBtn19, .imagen = "SueloTerreno"},
    {.boton = &V::BitBtn27, .imagen = "SueloOtro"},
    {.boton = &V::BitBtn40, .imagen = "Vacio sanitario"},
    {.boton = &V::BitBtn18, .imagen = "suelo_al_exterior"},
    {.boton = &V::BitBtn41, .imagen = "Nivel_estanqueidad"},
    {.boton = &V::BitBtn42, .imagen = "Nivel_estanqueidad"},
    {.boton = &V::BitBtn43, .imagen = "Nivel_estanqueidad"},
    {.boton = &V::BitBtn49, .imagen = "envolvente termica"},
    {.boton = &V::BitBtn69, .imagen = "envolvente termica"},
    {.boton = &V::BitBtn70, .imagen = "envolvente termica"},
    {.boton = &V::BitBtn8,
     .titulo = "Muros adiabáticos",
     .texto = "Los muros adiabáticos son aquellos que separan espacios entre los que no hay intercambio de "
              "calor. En la simulación, los muros que lindan con otros edificios, es decir, las medianeras, "
              "se consideran adiabáticas"},
    {.boton = &V::BitBtn16,
     .titulo = "Cubiertas adiabáticas",
     .texto = "Las cubiertas adiabáticas son aquellas que separan espacios entre los que no hay intercambio "
              "de calor."},
    {.boton = &V::BitBtn17,
     .titulo = "Suelos adiabáticos",
     .texto = "Los suelos adiabáticos son aquellas que separan espacios entre los que no hay intercambio de "
              "calor. Por ejemplo suelo que da a un local comercial"},

    // U values of walls, roofs, floors and openings: limits of each period, advice, usual values
    {.boton = &V::BitBtn15, .imagen = "UCTE"},
    {.boton = &V::BitBtn52, .imagen = "UCTE"},
    {.boton = &V::BitBtn12, .imagen = "UCTE"},
    {.boton = &V::BitBtn14, .imagen = "UCTE"},
    {.boton = &V::BitBtn50, .imagen = "Construccion_2013"},
    {.boton = &V::BitBtn9, .imagen = "Construccion_2013"},
    {.boton = &V::BitBtn53, .imagen = "Construccion_2013"},
    {.boton = &V::BitBtn56, .imagen = "Construccion_2013"},
    {.boton = &V::BitBtn57, .imagen = "NBECT79"},
    {.boton = &V::BitBtn61, .imagen = "NBECT79"},
    {.boton = &V::BitBtn62, .imagen = "NBECT79"},
    {.boton = &V::BitBtn55, .imagen = "Construccion_Antigua"},
    {.boton = &V::BitBtn54, .imagen = "Construccion_Antigua"},
    {.boton = &V::BitBtn51, .imagen = "Construccion_Antigua"},
    {.boton = &V::BitBtn45, .imagen = "UCTEAconsejado"},
    {.boton = &V::BitBtn46, .imagen = "UCTEAconsejado"},
    {.boton = &V::BitBtn47, .imagen = "UCTEAconsejado"},
    {.boton = &V::BitBtn44, .imagen = "Kqlim"},
    {.boton = &V::BitBtn25, .imagen = "MURO_", .clase = &V::RadioGroup5},
    {.boton = &V::BitBtn26, .imagen = "CUBIERTA_", .clase = &V::RadioGroup3},
    {.boton = &V::BitBtn30, .imagen = "SUELO_", .clase = &V::RadioGroup6},

    // Thermal bridges
    {.boton = &V::BitBtn20, .imagen = "JuntaMarco"},
    {.boton = &V::BitBtn36, .pagina = &AYUDA_PUENTES},
    {.boton = &V::BitBtn6,
     .titulo = "Longitud de pilares",
     .texto =
         "Se introduce la longitud de pilares en las fachadas exteriores (no contabilizar esquinas, está "
         "en otro item)."},

    // Openings
    {.boton = &V::BitBtn4, .imagen = "Concepto de grupo"},
    {.boton = &V::BitBtn2, .imagen = "Toldos"},
    {.boton = &V::BitBtn38, .imagen = "Persianas"},
    {.boton = &V::BitBtn68,
     .titulo = "El valor de U hueco se estima mediante UNE EN ISO 10077",
     .texto =
         "El valor de FIp =0 (contemplado en puentes térmicos) y el valor de Fiv se toma el especificado "
         "en la norma, no obstante si el cristal es 'otro' o el marco es 'otro' se asume un valor medio "
         "de 0.06"},
};

} // namespace

// Until this has run, the buttons of the table do not have these handlers. Running it again just
// assigns equal ones. Each handler captures this, so it must not be called once the window is
// gone.
void TDefEdificio::PrepararAyudas() {
  // The loop variable has to stay a reference: the handler captures it by reference and so ends up
  // bound to the row inside AYUDAS. With a copy per turn, it would be left pointing at a variable
  // that no longer exists when the click arrives.
  for (const Ayuda& a : AYUDAS)
    (this->*a.boton).OnClick = [this, &a](TObject*) {
      // The choice is made at click time from the fields that are not null, so a new row needs no
      // new code here.
      if (a.texto) {
        // The text goes first and the title second, the reverse of their order in Ayuda.
        Explicar(a.texto, a.titulo);
      } else if (a.pagina) {
        // Passes the paragraphs themselves; the last branch calls the same name with a file name
        // instead.
        MostrarAyuda(*a.pagina);
      } else {
        // Comes before the radio group is read, so that the name is built from the state this call
        // leaves behind. The message and page branches do not need the choice and skip it.
        ConfirmarEdicionPendiente();
        // Without a clase the 0 is a mere filler, since the next line then adds no word.
        const int clase = a.clase ? (this->*a.clase).ItemIndex() : 0;
        // A group with nothing chosen reports -1, which the maximum turns into 0, so MURO_ gives
        // MURO_EXTERIOR.bmp. With position 1 it gives MURO_INTERIOR.bmp, and a row without clase,
        // such as UCTE, gives UCTE.bmp. The first piece must be a std::string, because two plain
        // character pointers cannot be added.
        MostrarAyuda(std::string(a.imagen) + (a.clase ? CLASES[std::max(clase, 0)] : "") + ".bmp");
      }
    };
}

// Shows the long page that belongs to the tab in view, or the general one if none of the listed
// tabs is in view.
void TDefEdificio::SBAcercaClick(TObject*) {
  // A tab that gets its own page needs a pair here; otherwise its help falls back to AYUDA_GLOBAL.
  constexpr std::pair<TTab V::*, const Parrafos*> paginas[] = {
      {&V::TSLocalidad, &AYUDA_ENTORNO}, {&V::TSMuros, &AYUDA_MUROS}, {&V::TSCubiertas, &AYUDA_CUBIERTAS},
      {&V::TSSuelos, &AYUDA_SUELOS},     {&V::TSPT, &AYUDA_PUENTES},  {&V::TSHuecos, &AYUDA_HUECOS}};
  // Starting from the general page keeps the pointer valid when no tab matches.
  const Parrafos* texto = &AYUDA_GLOBAL;
  // The loop does not stop at a match, so if two listed tabs were reported in view, the later pair
  // would win.
  for (const auto& [hoja, suyo] : paginas)
    if (EnVista(this->*hoja)) texto = suyo;
  MostrarAyuda(*texto);
}
