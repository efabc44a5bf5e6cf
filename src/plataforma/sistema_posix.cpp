/*
 * Reads files whole and replaces them in one step, and finds the program's own paths, by means of
 * POSIX calls. Reemplazar clears leftovers, writes a locked temporary file in the target's folder,
 * and renames it over the target, so a reader sees the old content or the new, not a half. The
 * lock is what ties Provisional and QuitarRestos together: a temporary file that can be locked has
 * no writer any more.
 */
#include "plataforma/sistema.h"
#include <atomic>
#include <cerrno>
#include <cstdio>
#include <cstdlib>
#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>
#include <utility>

namespace fs = std::filesystem;

namespace {

constexpr const char* PREFIJO = ".dasno-";

// Some failures leave errno at 0, and an error code of 0 would read as success, so EIO stands in.
// Callers set errno to 0 first where an older value could mislead.
std::error_code Fallo() { return {errno ? errno : EIO, std::generic_category()}; }

// A file on its way. It is locked meanwhile, so that what a killed program left can be told from it and
// removed.
class Provisional {
public:
  explicit Provisional(const fs::path& carpeta) {
    do {
      static std::atomic<int> cuantos = 0;
      // The process number keeps programs apart and the shared counter keeps threads apart. If a
      // killed program with the same number left that name behind, "x" makes fopen fail with
      // EEXIST and the loop tries the next number.
      camino = carpeta / (PREFIJO + std::to_string(getpid()) + "-" + std::to_string(cuantos++) + ".tmp");
      errno = 0;
      f = std::fopen(camino.c_str(), "wbxe");
      // errno is set after fclose, which may change it; EEXIST sends the loop round for another
      // name.
      if (f && !Reservado()) std::fclose(std::exchange(f, nullptr)), errno = EEXIST;
    } while (!f && errno == EEXIST);
    if (!f) fallo = Fallo();
  }
  ~Provisional() {
    // After Colocar f is null and the file has its final name, so there is nothing to remove.
    if (!f) return;
    std::fclose(f);
    std::error_code error;
    fs::remove(camino, error);
  }
  Provisional(const Provisional&) = delete;

  std::error_code Escribir(std::string_view bytes, bool asegurar) {
    errno = 0;
    // fflush comes before fsync, which only covers what has left the program's buffer. EINVAL
    // means that this kind of file can't be synchronised, and counts as done.
    const bool bien = std::fwrite(bytes.data(), 1, bytes.size(), f) == bytes.size() && std::fflush(f) == 0 &&
                      (!asegurar || fsync(fileno(f)) == 0 || errno == EINVAL);
    return bien ? std::error_code() : Fallo();
  }

  std::error_code Colocar(const fs::path& destino) {
    // Renamed while still open and locked, so no other program can take it for a leftover before
    // it has its name. If this fails, f stays set and the destructor deletes the file.
    if (std::rename(camino.c_str(), destino.c_str()) != 0) return Fallo();
    std::fclose(std::exchange(f, nullptr));
    return {};
  }

  fs::path camino;
  std::error_code fallo; // nothing can be written there

private:
  bool Reservado() { // false: just taken for something left behind
    struct stat estado;
    if (flock(fileno(f), LOCK_EX | LOCK_NB) != 0) return errno != EWOULDBLOCK; // not every disk knows locks
    // Between fopen and flock another program may have locked the file, deleted it and let go. The
    // lock then succeeds on a file without a name, which shows as zero links.
    return fstat(fileno(f), &estado) == 0 && estado.st_nlink > 0;
  }

  std::FILE* f = nullptr;
};

void QuitarRestos(const fs::path& carpeta) {
  std::error_code error;
  for (fs::directory_iterator i(carpeta, error), fin; !error && i != fin; i.increment(error)) {
    const std::string nombre = i->path().filename();
    if (!nombre.starts_with(PREFIJO) || !nombre.ends_with(".tmp")) continue;
    std::error_code sinImportancia;
    const int resto = open(i->path().c_str(), O_RDWR | O_CLOEXEC);
    // The lock belongs to the opened file, not to the process, so files that other threads of this
    // program are writing are spared too. Where locks don't work, nothing is removed.
    if (resto >= 0 && flock(resto, LOCK_EX | LOCK_NB) == 0) fs::remove(i->path(), sinImportancia);
    if (resto >= 0) close(resto);
  }
}

// A new name is safe once its folder is on the disk as well.
void AsegurarCarpeta(const fs::path& carpeta) {
  const int f = open(carpeta.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (f < 0) return;
  fsync(f);
  close(f);
}

} // namespace

std::optional<std::string> LeerTodo(const fs::path& camino) {
  std::FILE* f = std::fopen(camino.c_str(), "rb");
  if (!f) return std::nullopt;
  std::error_code error;
  // The size is only a first guess: the loop reads on until the end, in steps of 65536 bytes when
  // the room runs out. A file of 10 bytes gets 11 and is done in one read.
  auto tamano = fs::file_size(camino, error);
  std::string bytes(error ? 0 : std::size_t(tamano) + 1, '\0'); // one more: the first read then meets the end
  std::size_t leidos = 0;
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

std::error_code Reemplazar(const fs::path& destino, std::string_view bytes, bool asegurar) {
  // The new file takes the old one's place without asking its permission: ask here.
  std::error_code error;
  const fs::file_status estado = fs::status(destino, error);
  const bool existe = fs::exists(estado);
  if (existe && faccessat(AT_FDCWD, destino.c_str(), W_OK, AT_EACCESS) != 0) return Fallo();

  const fs::path carpeta = destino.has_parent_path() ? destino.parent_path() : ".";
  QuitarRestos(carpeta);
  Provisional escrito(carpeta);
  error = escrito.fallo ? escrito.fallo : escrito.Escribir(bytes, asegurar);
  if (!error && existe) {
    std::error_code sinImportancia;
    // Done before the rename, so that the file has the old one's permissions from the moment it
    // takes its name. A failure here doesn't stop the saving.
    fs::permissions(escrito.camino, estado.permissions(), sinImportancia);
  }
  if (!error) error = escrito.Colocar(destino);
  if (!error && asegurar) AsegurarCarpeta(carpeta);
  return error;
}

fs::path CaminoCompleto(const fs::path& camino) {
  std::error_code error;
  // Works on the text of the path alone: the file need not exist, and ".." is resolved without
  // following links.
  return fs::absolute(camino, error).lexically_normal();
}

fs::path CaminoPrograma() {
  std::error_code error;
  return fs::read_symlink("/proc/self/exe", error);
}

fs::path CaminoDatosUsuario() {
  // A relative path in the variable is ignored, and the folder under HOME is used.
  if (const char* base = std::getenv("XDG_DATA_HOME"); base && *base == '/') return fs::path(base) / "dasno";
  const char* casa = std::getenv("HOME");
  return fs::path(casa ? casa : "/tmp") / ".local/share/dasno";
}

void PrepararSalida() {}
