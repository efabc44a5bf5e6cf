/*
 * Turns path text in UTF-8 into the file it means, and reads, writes, lists, copies and deletes
 * through that. Resolver finds what exists despite separators and letter case; Destino builds on
 * it for writing and deleting, where the name as typed and symbolic links matter too. Paths go
 * back out as text with forward slashes on Windows. File system failures come back as an error
 * code, false, an empty result or a shorter list, since the calls made here use the forms that
 * don't throw.
 */
#include "plataforma/ruta.h"

#include <algorithm>

#include "plataforma/sistema.h"
#include "plataforma/texto.h"

namespace fs = std::filesystem;

namespace {

// As char8_t the bytes are read as UTF-8 on any system; from plain char, Windows would take them
// in its own code page and spoil accents.
fs::path Camino(std::string_view ruta) { return fs::path(std::u8string(ruta.begin(), ruta.end())); }

constexpr bool WINDOWS = fs::path::preferred_separator == '\\';

std::string Texto(const fs::path& camino) {
  const std::u8string s = camino.u8string();
  std::string texto(s.begin(), s.end());
  // Only there: elsewhere a backslash is an ordinary character of a name.
  if (WINDOWS) std::ranges::replace(texto, '\\', '/');
  return texto;
}

bool Existe(const fs::path& camino) {
  std::error_code error;
  return fs::exists(camino, error);
}

// A child of the folder whose name differs in letter case only; the given name when there is none.
fs::path BuscarSinCaja(const fs::path& carpeta, const fs::path& nombre) {
  if (Existe(carpeta / nombre)) return carpeta / nombre;
  std::string buscado = Minusculas(Texto(nombre));
  std::error_code error;
  // An empty folder can't be iterated, so "." stands in for it, but the result is still built on
  // carpeta and gets no "./". If several names differ only in case, the first one the system lists
  // wins.
  for (fs::directory_iterator i(carpeta.empty() ? fs::path(".") : carpeta, error), fin; !error && i != fin;
       i.increment(error))
    if (Minusculas(Texto(i->path().filename())) == buscado) return carpeta / i->path().filename();
  return carpeta / nombre;
}

fs::path Resolver(std::string_view ruta) {
  if (fs::path tal = Camino(ruta); WINDOWS || Existe(tal)) return tal; // that system finds them by itself
  std::string limpia;
  for (char c : ruta) {
    if (c == '\\') c = '/';
    // Drops a separator that follows another, so two backslashes between folder and name leave one
    // slash.
    if (c != '/' || limpia.empty() || limpia.back() != '/') limpia += c;
  }
  fs::path camino = Camino(limpia);
  if (Existe(camino)) return camino;
  // Starts from the root, or from nothing for a relative path, and corrects part by part: with
  // Datos/Casa.xml on disk, datos/casa.xml becomes Datos, then Datos/Casa.xml. A part that isn't
  // found is added as written.
  fs::path hallado = camino.root_path();
  for (const fs::path& parte : camino.relative_path()) hallado = BuscarSinCaja(hallado, parte);
  return hallado;
}

fs::path Destino(std::string_view ruta) {
  fs::path camino = Resolver(ruta);
  // With Casa.xml on disk, Datos/casa.xml comes back from Resolver as Datos/Casa.xml; this
  // restores casa.xml, while the folder keeps the case found.
  if (ruta.find('\\') == ruta.npos) camino.replace_filename(Camino(ruta).filename());
  std::error_code error;
  if (fs::is_symlink(camino, error)) {
    // Replacing the link itself would leave a plain file in its place and the real one unchanged.
    // The weak form also accepts a target that doesn't exist yet.
    fs::path real = fs::weakly_canonical(camino, error);
    if (!error) return real;
  }
  return camino;
}

std::size_t UltimoSeparador(std::string_view ruta) { return ruta.find_last_of("/\\"); }

} // namespace

std::string ResolverRuta(std::string_view ruta) { return Texto(Resolver(ruta)); }

std::string RutaCompleta(std::string_view ruta) { return Texto(CaminoCompleto(Resolver(ruta))); }

std::string RutaVisible(std::string ruta) {
  if (WINDOWS) std::ranges::replace(ruta, '/', '\\');
  return ruta;
}

std::string CarpetaDe(std::string_view ruta) { return std::string(ruta.substr(0, UltimoSeparador(ruta))); }

// Without a separator npos + 1 wraps to 0, and the whole text is the name.
std::string NombreDe(std::string_view ruta) { return std::string(ruta.substr(UltimoSeparador(ruta) + 1)); }

std::string BaseDe(std::string_view ruta) {
  std::string nombre = NombreDe(ruta);
  return nombre.substr(0, nombre.rfind('.'));
}

// Only the last point of the name counts: copia.tar.gz gives .gz, and BaseDe gives copia.tar. A
// point in a folder's name isn't taken for one.
std::string ExtensionDe(std::string_view ruta) {
  std::string nombre = NombreDe(ruta);
  std::size_t punto = nombre.rfind('.');
  return punto == nombre.npos ? "" : nombre.substr(punto);
}

std::string CarpetaPrograma() { return Texto(CaminoPrograma().parent_path()); }

// Creates the folder and its database subfolder if they are missing; the path is returned even
// when that fails.
std::string CarpetaUsuario() {
  const fs::path carpeta = CaminoDatosUsuario();
  std::error_code error;
  fs::create_directories(carpeta / "database", error);
  return Texto(carpeta);
}

bool ExisteFichero(std::string_view ruta) {
  std::error_code error;
  return fs::is_regular_file(Resolver(ruta), error);
}

bool ExisteCarpeta(std::string_view ruta) {
  std::error_code error;
  return fs::is_directory(Resolver(ruta), error);
}

bool MismoFichero(std::string_view a, std::string_view b) {
  std::error_code error;
  return !a.empty() && !b.empty() && fs::equivalent(Resolver(a), Resolver(b), error);
}

// A folder that can't be opened gives an empty list, and an error midway ends it early. Sorting
// goes by bytes, so Zeta comes before alfa.
std::vector<std::string> ListarCarpeta(std::string_view ruta) {
  std::vector<std::string> nombres;
  std::error_code error;
  for (fs::directory_iterator i(Resolver(ruta), error), fin; !error && i != fin; i.increment(error))
    nombres.push_back(Texto(i->path().filename()));
  std::sort(nombres.begin(), nombres.end());
  return nombres;
}

std::optional<std::string> LeerFichero(std::string_view ruta) {
  fs::path camino = Resolver(ruta);
  std::error_code error;
  if (!fs::is_regular_file(camino, error)) return std::nullopt;
  return LeerTodo(camino);
}

static std::error_code Escribir(std::string_view ruta, std::string_view bytes, bool asegurar) {
  fs::path destino = Destino(ruta);
  std::error_code error;
  // A device or a pipe would be replaced by a plain file.
  if (fs::exists(destino, error) && !fs::is_regular_file(destino, error))
    return std::make_error_code(std::errc::is_a_directory);
  return Reemplazar(destino, bytes, asegurar);
}

std::error_code EscribirFichero(std::string_view ruta, std::string_view bytes) {
  return Escribir(ruta, bytes, true);
}

std::error_code EscribirRehacible(std::string_view ruta, std::string_view bytes) {
  return Escribir(ruta, bytes, false);
}

std::error_code CopiarFichero(std::string_view origen, std::string_view destino) {
  std::optional<std::string> bytes = LeerFichero(origen);
  if (!bytes) return std::make_error_code(std::errc::no_such_file_or_directory);
  return EscribirFichero(destino, *bytes);
}

std::error_code CrearCarpeta(std::string_view ruta) {
  std::error_code error;
  fs::create_directories(Resolver(ruta), error);
  return error;
}

// fs::remove would also delete an empty folder, hence the check before it. A file that is already
// gone is no error.
std::error_code BorrarFichero(std::string_view ruta) {
  std::error_code error;
  fs::path camino = Destino(ruta);
  if (fs::is_directory(camino, error)) return std::make_error_code(std::errc::is_a_directory);
  fs::remove(camino, error);
  return error;
}

// The loop takes the first free number. The original is deleted only once the copy is written; if
// it can't be deleted, the copy is withdrawn, so that the file doesn't stay in both places.
std::string ApartarFichero(const std::string& ruta) {
  const std::string extension = ExtensionDe(ruta), base = ruta.substr(0, ruta.size() - extension.size());
  std::string aparte;
  for (int i = 1; aparte.empty() || ExisteFichero(aparte); ++i)
    aparte = base + " (dañado " + std::to_string(i) + ")" + extension;
  if (CopiarFichero(ruta, aparte)) return "";
  if (!BorrarFichero(ruta)) return aparte;
  BorrarFichero(aparte);
  return "";
}

std::string MotivoFichero(const std::error_code& error) {
  struct Motivo {
    std::errc codigo;
    const char* texto;
  };
  static constexpr Motivo MOTIVOS[] = {
      {std::errc::permission_denied, "no hay permiso para escribir ahí"},
      {std::errc::operation_not_permitted, "no hay permiso para escribir ahí"},
      {std::errc::read_only_file_system, "el disco es de solo lectura"},
      {std::errc::text_file_busy, "otro programa lo tiene abierto"},
      {std::errc::no_space_on_device, "el disco está lleno"},
      {std::errc::no_such_file_or_directory, "el fichero o su carpeta no existen"},
      {std::errc::not_a_directory, "la carpeta no existe"},
      {std::errc::is_a_directory, "ya hay una carpeta con ese nombre"},
      {std::errc::invalid_argument, "el nombre no puede llevar : * ? \" < > |"},
      {std::errc::filename_too_long, "el nombre es demasiado largo"},
      {std::errc::file_too_large, "no cabe en el disco"},
      {std::errc::io_error, "el disco no responde"},
      {std::errc::no_such_device, "el disco no responde"},
      {std::errc::resource_unavailable_try_again, "el disco no responde"},
  };
  // Comparing with std::errc goes by meaning, so the system's own codes match as well; what isn't
  // listed gets the system's message.
  for (const Motivo& m : MOTIVOS)
    if (error == m.codigo) return m.texto;
  return error.message();
}
