#include "plataforma/ruta.h"

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <map>
#include <utility>

#include "plataforma/texto.h"

#ifdef _WIN32
#include <io.h>
#include <process.h>
#include <windows.h>
#else
#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>
#endif

namespace fs = std::filesystem;

namespace {

fs::path Camino(std::string_view ruta) { return fs::path(std::u8string(ruta.begin(), ruta.end())); }

std::string Texto(const fs::path& camino) {
  std::u8string s = camino.generic_u8string();
  return std::string(s.begin(), s.end());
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
  for (fs::directory_iterator i(carpeta.empty() ? fs::path(".") : carpeta, error), fin; !error && i != fin;
       i.increment(error))
    if (Minusculas(Texto(i->path().filename())) == buscado) return carpeta / i->path().filename();
  return carpeta / nombre;
}

fs::path Resolver(std::string_view ruta) {
  if (fs::path tal = Camino(ruta); Existe(tal)) return tal;
  std::string limpia;
  for (char c : ruta) {
    if (c == '\\') c = '/';
    if (c != '/' || limpia.empty() || limpia.back() != '/') limpia += c;
#ifdef _WIN32
    else if (limpia.size() == 1)
      limpia += c; // a machine's name follows
#endif
  }
  fs::path camino = Camino(limpia);
  if (Existe(camino)) return camino;
  fs::path hallado = camino.root_path();
  for (const fs::path& parte : camino.relative_path()) hallado = BuscarSinCaja(hallado, parte);
  return hallado;
}

fs::path Destino(std::string_view ruta) {
  fs::path camino = Resolver(ruta);
  if (ruta.find('\\') == ruta.npos) camino.replace_filename(Camino(ruta).filename());
  std::error_code error;
  if (fs::is_symlink(camino, error)) {
    fs::path real = fs::weakly_canonical(camino, error);
    if (!error) return real;
  }
  return camino;
}

std::size_t UltimoSeparador(std::string_view ruta) { return ruta.find_last_of("/\\"); }

std::error_code ErrorDelSistema() { return {errno ? errno : EIO, std::generic_category()}; }

// A file on its way: written beside its place and moved there when it is whole. It is locked meanwhile, so
// that what a killed program left can be told from it and removed.
class Provisional {
public:
  explicit Provisional(const fs::path& carpeta) {
    do {
      static std::atomic<int> cuantos = 0;
      camino = carpeta / (PREFIJO + Proceso() + "-" + std::to_string(cuantos++) + ".tmp");
      errno = 0;
#ifdef _WIN32
      f = _wfopen(camino.c_str(), L"wbx");
#else
      f = std::fopen(camino.c_str(), "wbxe");
      if (f && !Reservado()) std::fclose(std::exchange(f, nullptr)), errno = EEXIST;
#endif
    } while (!f && errno == EEXIST);
    if (!f) fallo = ErrorDelSistema();
  }
  ~Provisional() {
    if (!f) return;
    std::fclose(f);
    std::error_code error;
    fs::remove(camino, error);
  }
  Provisional(const Provisional&) = delete;

  fs::path camino;
  std::error_code fallo; // nothing can be written there

  std::error_code Escribir(std::string_view bytes) {
    errno = 0;
    bool bien = std::fwrite(bytes.data(), 1, bytes.size(), f) == bytes.size() && std::fflush(f) == 0;
#ifdef _WIN32
    bien = bien && _commit(_fileno(f)) == 0;
#else
    bien = bien && (fsync(fileno(f)) == 0 || errno == EINVAL);
#endif
    return bien ? std::error_code() : ErrorDelSistema();
  }

  std::error_code Colocar(const fs::path& destino) {
#ifdef _WIN32 // which moves no open file
    std::fclose(std::exchange(f, nullptr));
#endif
    std::error_code error;
    fs::rename(camino, destino, error);
    if (!error && f) std::fclose(std::exchange(f, nullptr));
    return error;
  }

  static void QuitarRestos(const fs::path& carpeta) {
    std::error_code error;
    for (fs::directory_iterator i(carpeta, error), fin; !error && i != fin; i.increment(error)) {
      const std::string nombre = Texto(i->path().filename());
      if (!nombre.starts_with(PREFIJO) || !nombre.ends_with(".tmp")) continue;
      std::error_code sinImportancia;
#ifdef _WIN32 // which removes no open file
      fs::remove(i->path(), sinImportancia);
#else
      const int resto = open(i->path().c_str(), O_RDWR | O_CLOEXEC);
      if (resto >= 0 && flock(resto, LOCK_EX | LOCK_NB) == 0) fs::remove(i->path(), sinImportancia);
      if (resto >= 0) close(resto);
#endif
    }
  }

private:
  static constexpr const char* PREFIJO = ".dasno-";

#ifdef _WIN32
  static std::string Proceso() { return std::to_string(_getpid()); }
#else
  static std::string Proceso() { return std::to_string(getpid()); }
  bool Reservado() { // false: just taken for something left behind
    struct stat estado;
    if (flock(fileno(f), LOCK_EX | LOCK_NB) != 0) return errno != EWOULDBLOCK; // not every disk knows locks
    return fstat(fileno(f), &estado) == 0 && estado.st_nlink > 0;
  }
#endif

  std::FILE* f = nullptr;
};

// A new name is safe once its folder is on the disk as well.
void AsegurarCarpeta(const fs::path& carpeta) {
#ifndef _WIN32
  const int f = open(carpeta.empty() ? "." : carpeta.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (f < 0) return;
  fsync(f);
  close(f);
#endif
}

// In a build folder nothing of the user's may lie: the next build or a clean-up empties it.
bool EsDelUsuario(const fs::path& programa) {
  return !Existe(programa.parent_path() / "CMakeCache.txt") && !Provisional(programa / "database").fallo;
}

std::string CarpetaDatosUsuario() {
#ifdef _WIN32
  const char* base = std::getenv("LOCALAPPDATA");
  return std::string(base ? base : ".") + "/Dasno";
#else
  if (const char* base = std::getenv("XDG_DATA_HOME"); base && *base == '/')
    return std::string(base) + "/dasno";
  const char* casa = std::getenv("HOME");
  return std::string(casa ? casa : "/tmp") + "/.local/share/dasno";
#endif
}

// Time of the last change, "" when there is no such file.
std::string Momento(const fs::path& camino) {
  std::error_code error;
  auto momento = fs::last_write_time(camino, error);
  return error ? "" : std::to_string(momento.time_since_epoch().count());
}

} // namespace

std::string ResolverRuta(std::string_view ruta) { return Texto(Resolver(ruta)); }

std::string RutaCompleta(std::string_view ruta) {
  std::error_code error;
  return Texto(fs::absolute(Resolver(ruta), error).lexically_normal());
}

std::string CarpetaDe(std::string_view ruta) { return std::string(ruta.substr(0, UltimoSeparador(ruta))); }

std::string NombreDe(std::string_view ruta) { return std::string(ruta.substr(UltimoSeparador(ruta) + 1)); }

std::string BaseDe(std::string_view ruta) {
  std::string nombre = NombreDe(ruta);
  return nombre.substr(0, nombre.rfind('.'));
}

std::string ExtensionDe(std::string_view ruta) {
  std::string nombre = NombreDe(ruta);
  std::size_t punto = nombre.rfind('.');
  return punto == nombre.npos ? "" : nombre.substr(punto);
}

std::string FicheroPrograma() {
#ifdef _WIN32
  wchar_t ruta[32768];
  return Texto(fs::path(std::wstring(ruta, GetModuleFileNameW(nullptr, ruta, 32768))));
#else
  std::error_code error;
  return Texto(fs::read_symlink("/proc/self/exe", error));
#endif
}

std::string PrepararCarpetaPrograma() {
  return PrepararCarpetaPrograma(CarpetaDe(FicheroPrograma()), CarpetaDatosUsuario());
}

// A file of the copy that the user changed is kept; the others follow the program's when that is renewed.
// "copiado.txt" remembers the time of each as it was copied, to tell them apart.
std::string PrepararCarpetaPrograma(const std::string& original, const std::string& copia) {
  fs::path origen = Camino(original), destino = Camino(copia);
  if (!Existe(origen / "database") || EsDelUsuario(origen)) return original;

  std::map<std::string, std::string> copiados;
  std::string lista = LeerFichero(copia + "/copiado.txt").value_or("");
  for (const std::string& linea : Partir(lista, '\n'))
    if (std::size_t t = linea.find('\t'); t != linea.npos) copiados[linea.substr(t + 1)] = linea.substr(0, t);

  Provisional::QuitarRestos(destino);
  std::error_code error;
  for (fs::recursive_directory_iterator i(origen, error), fin; !error && i != fin; i.increment(error)) {
    const std::string nombre = Texto(i->path()).substr(Texto(origen).size() + 1);
    const fs::path nuevo = destino / Camino(nombre);
    if (i->is_directory(error)) {
      if (!Existe(nuevo) && CrearCarpeta(Texto(nuevo))) return original;
      continue;
    }
    if (i.depth() == 0) continue; // the program itself
    std::string momento = Momento(i->path()), suyo = Momento(nuevo);
    if (suyo != momento) {
      if (!suyo.empty() && suyo != copiados[nombre]) continue;
      Provisional provisional(destino);
      std::error_code fallo = provisional.fallo;
      if (!fallo) fs::copy_file(i->path(), provisional.camino, fs::copy_options::overwrite_existing, fallo);
      if (!fallo) fs::permissions(provisional.camino, fs::perms::owner_write, fs::perm_options::add, fallo);
      if (!fallo) fs::last_write_time(provisional.camino, fs::last_write_time(i->path(), fallo), fallo);
      if (!fallo) fallo = provisional.Colocar(nuevo);
      if (fallo) return original; // reading works there, at least
      momento = Momento(nuevo);   // a disk may keep it less exactly
    }
    copiados[nombre] = momento;
  }
  std::string nueva;
  for (const auto& [nombre, momento] : copiados) nueva += momento + "\t" + nombre + "\n";
  if (nueva != lista && EscribirFichero(copia + "/copiado.txt", nueva)) return original;
  return copia;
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
#ifdef _WIN32
  std::FILE* f = _wfopen(camino.c_str(), L"rb");
#else
  std::FILE* f = std::fopen(camino.c_str(), "rb");
#endif
  if (!f) return std::nullopt;
  std::string bytes;
  auto tamano = fs::file_size(camino, error);
  std::size_t leidos = 0;
  bytes.resize(error ? 0 : std::size_t(tamano) + 1); // one more: the first read then meets the end
  for (;;) {
    if (leidos == bytes.size()) bytes.resize(bytes.size() + 65536);
    std::size_t n = std::fread(bytes.data() + leidos, 1, bytes.size() - leidos, f);
    leidos += n;
    if (n == 0 || std::feof(f)) break;
  }
  bool bien = !std::ferror(f);
  std::fclose(f);
  bytes.resize(leidos);
  if (!bien) return std::nullopt;
  return bytes;
}

std::error_code EscribirFichero(std::string_view ruta, std::string_view bytes) {
  fs::path destino = Destino(ruta);
  std::error_code error;
  fs::file_status estado = fs::status(destino, error);
  bool existe = fs::exists(estado);
  // A device or a pipe would be replaced by a plain file.
  if (existe && !fs::is_regular_file(estado)) return std::make_error_code(std::errc::is_a_directory);
    // The new file takes the old one's place without asking its permission: ask here.
#ifdef _WIN32
  if (existe && _waccess(destino.c_str(), 2) != 0) return ErrorDelSistema();
#else
  if (existe && faccessat(AT_FDCWD, destino.c_str(), W_OK, AT_EACCESS) != 0) return ErrorDelSistema();
#endif
  const fs::path carpeta = destino.parent_path();
  Provisional::QuitarRestos(carpeta);
  Provisional nuevo(carpeta);
  error = nuevo.fallo ? nuevo.fallo : nuevo.Escribir(bytes);
  if (!error && existe) {
    std::error_code sinImportancia;
    fs::permissions(nuevo.camino, estado.permissions(), sinImportancia);
  }
  if (!error) error = nuevo.Colocar(destino);
  if (!error) AsegurarCarpeta(carpeta);
  return error;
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

std::error_code BorrarFichero(std::string_view ruta) {
  std::error_code error;
  fs::path camino = Destino(ruta);
  if (fs::is_directory(camino, error)) return std::make_error_code(std::errc::is_a_directory);
  fs::remove(camino, error);
  return error;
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
      {std::errc::no_space_on_device, "el disco está lleno"},
      {std::errc::no_such_file_or_directory, "el fichero o su carpeta no existen"},
      {std::errc::not_a_directory, "la carpeta no existe"},
      {std::errc::is_a_directory, "ya hay una carpeta con ese nombre"},
      {std::errc::filename_too_long, "el nombre es demasiado largo"},
  };
  for (const Motivo& m : MOTIVOS)
    if (error == m.codigo) return m.texto;
  return error.message();
}
