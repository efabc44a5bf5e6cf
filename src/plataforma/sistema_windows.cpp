#include "plataforma/sistema.h"
#include <algorithm>
#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <vector>
#include <windows.h>

namespace fs = std::filesystem;

extern "C" int __cxa_thread_atexit(void (*)(void*), void*, void*);

namespace {

// There GCC frees a thread's variables before it destroys them (its bug 80816), unless this comes first.
[[gnu::constructor(101)]] void OrdenarFinDeHilos() {
  __cxa_thread_atexit([](void*) {}, nullptr, nullptr);
}

constexpr const wchar_t* PREFIJO = L".dasno-";

std::error_code Fallo() { return {int(GetLastError()), std::system_category()}; }

class Fichero {
public:
  Fichero(const fs::path& camino, DWORD acceso, DWORD losDemas, DWORD modo)
      : f(CreateFileW(camino.c_str(), acceso, losDemas, nullptr, modo, FILE_ATTRIBUTE_NORMAL, nullptr)) {}
  ~Fichero() {
    if (*this) CloseHandle(f);
  }
  Fichero(const Fichero&) = delete;
  explicit operator bool() const { return f != INVALID_HANDLE_VALUE; }

  bool Leer(std::string& bytes) {
    DWORD leidos = 0;
    do {
      const std::size_t antes = bytes.size();
      bytes.resize(antes + (1 << 20));
      if (!ReadFile(f, bytes.data() + antes, 1 << 20, &leidos, nullptr)) return false;
      bytes.resize(antes + leidos);
    } while (leidos);
    return true;
  }

  bool Escribir(std::string_view bytes, bool asegurar) {
    while (!bytes.empty()) {
      DWORD escritos = 0;
      if (!WriteFile(f, bytes.data(), DWORD(std::min<std::size_t>(bytes.size(), 1 << 20)), &escritos,
                     nullptr))
        return false;
      bytes.remove_prefix(escritos);
    }
    return !asegurar || FlushFileBuffers(f);
  }

  bool Mover(const fs::path& destino) {
    const std::wstring nombre = CaminoCompleto(destino);
    std::vector<char> orden(sizeof(FILE_RENAME_INFO) + nombre.size() * sizeof(wchar_t));
    auto* datos = reinterpret_cast<FILE_RENAME_INFO*>(orden.data());
    datos->ReplaceIfExists = TRUE;
    datos->FileNameLength = DWORD(nombre.size() * sizeof(wchar_t));
    std::copy(nombre.begin(), nombre.end(), datos->FileName);
    return SetFileInformationByHandle(f, FileRenameInfo, datos, DWORD(orden.size()));
  }

  void Borrar() {
    FILE_DISPOSITION_INFO orden{TRUE};
    SetFileInformationByHandle(f, FileDispositionInfo, &orden, sizeof orden);
  }

private:
  HANDLE f;
};

// What another program has open stays, since that one doesn't share it.
void QuitarRestos(const fs::path& carpeta) {
  std::error_code error, sinImportancia;
  for (fs::directory_iterator i(carpeta, error), fin; !error && i != fin; i.increment(error)) {
    const std::wstring nombre = i->path().filename();
    if (nombre.starts_with(PREFIJO) && nombre.ends_with(L".tmp")) fs::remove(i->path(), sinImportancia);
  }
}

} // namespace

std::optional<std::string> LeerTodo(const fs::path& camino) {
  Fichero f(camino, GENERIC_READ, FILE_SHARE_READ | FILE_SHARE_WRITE | FILE_SHARE_DELETE, OPEN_EXISTING);
  std::string bytes;
  if (!f || !f.Leer(bytes)) return std::nullopt;
  return bytes;
}

// The new file stays open until it has its name: nobody else can take it for something left behind.
std::error_code Reemplazar(const fs::path& destino, std::string_view bytes, bool asegurar) {
  // Behind a colon it would be written into a hidden part of another file.
  if (destino.filename().native().find_first_of(L":*?\"<>|") != std::wstring::npos)
    return std::make_error_code(std::errc::invalid_argument);
  const DWORD atributos = GetFileAttributesW(destino.c_str());
  if (atributos != INVALID_FILE_ATTRIBUTES && atributos & FILE_ATTRIBUTE_READONLY)
    return std::make_error_code(std::errc::permission_denied);

  const fs::path carpeta = destino.has_parent_path() ? destino.parent_path() : ".";
  QuitarRestos(carpeta);
  static std::atomic<int> cuantos = 0;
  const std::wstring nombre =
      PREFIJO + std::to_wstring(GetCurrentProcessId()) + L"-" + std::to_wstring(cuantos++) + L".tmp";
  Fichero escrito(carpeta / nombre, GENERIC_WRITE | DELETE, FILE_SHARE_READ, CREATE_NEW);
  if (!escrito) return Fallo();
  std::error_code error;
  if (!escrito.Escribir(bytes, asegurar)) error = Fallo();
  // A reader or a virus scanner may have the old file open, mostly for a moment.
  for (int intento = 0; !error && !escrito.Mover(destino); ++intento) {
    const DWORD motivo = GetLastError();
    if (motivo != ERROR_ACCESS_DENIED && motivo != ERROR_SHARING_VIOLATION)
      error = {int(motivo), std::system_category()};
    else if (intento == 20)
      error = std::make_error_code(std::errc::text_file_busy);
    else
      Sleep(50);
  }
  if (error) escrito.Borrar();
  return error;
}

// The standard library takes a folder of another machine for one of this disk.
fs::path CaminoCompleto(const fs::path& camino) {
  std::wstring completo(32768, L'\0');
  completo.resize(GetFullPathNameW(camino.c_str(), DWORD(completo.size()), completo.data(), nullptr));
  return completo;
}

fs::path CaminoPrograma() {
  wchar_t ruta[32768];
  return std::wstring(ruta, GetModuleFileNameW(nullptr, ruta, 32768));
}

fs::path CaminoDatosUsuario() {
  const wchar_t* base = _wgetenv(L"LOCALAPPDATA");
  return fs::path(base ? base : L".") / L"Dasno";
}

// A program with windows has no output there, unless it was sent somewhere.
void PrepararSalida() {
  if (GetFileType(GetStdHandle(STD_OUTPUT_HANDLE)) != FILE_TYPE_UNKNOWN ||
      !AttachConsole(ATTACH_PARENT_PROCESS))
    return;
  SetConsoleOutputCP(CP_UTF8);
  std::freopen("CONOUT$", "w", stdout);
}
