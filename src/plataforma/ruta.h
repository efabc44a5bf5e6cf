#pragma once
// Paths and whole files. Every operation takes paths as the program writes them: backslashes, doubled
// separators and any letter case find the existing file.
#include <optional>
#include <string>
#include <string_view>
#include <system_error>
#include <vector>

// The path as the system has it; parts that don't exist stay as written.
std::string ResolverRuta(std::string_view ruta);
std::string RutaCompleta(std::string_view ruta); // the same from the root on
std::string RutaVisible(std::string ruta);       // as people on this system write it, for titles and messages

// Cuts at the last separator of either kind: folder (the whole text when there is none), name, name without
// extension, extension with its point ("" when there is none).
std::string CarpetaDe(std::string_view ruta);
std::string NombreDe(std::string_view ruta);
std::string BaseDe(std::string_view ruta);
std::string ExtensionDe(std::string_view ruta);

// Where the program lies, which is only read, and where what the user or the program changes of it lies.
// Without final separator.
std::string CarpetaPrograma();
std::string CarpetaUsuario();

bool ExisteFichero(std::string_view ruta);
bool ExisteCarpeta(std::string_view ruta);
bool MismoFichero(std::string_view a,
                  std::string_view b); // however the paths are written; false: one is missing
// Names (not paths) of what a folder holds, sorted.
std::vector<std::string> ListarCarpeta(std::string_view ruta);

// Whole content, nothing when it can't be read.
std::optional<std::string> LeerFichero(std::string_view ruta);

// These return the error, which is false when all went well; MotivoFichero puts it in the user's words.
// Writing goes beside the file, then takes its place: a failure leaves the old file as it was.
// A path with backslashes is the program's own and finds its file in any letter case; one without comes from
// the user, who may mean a new file whose name differs from another's in case only.
[[nodiscard]] std::error_code EscribirFichero(std::string_view ruta, std::string_view bytes);
// Doesn't wait until it is safe on the disk, which can take half a minute: for what the program can make
// again.
[[nodiscard]] std::error_code EscribirRehacible(std::string_view ruta, std::string_view bytes);
[[nodiscard]] std::error_code CopiarFichero(std::string_view origen, std::string_view destino);
[[nodiscard]] std::error_code CrearCarpeta(std::string_view ruta);
std::error_code BorrarFichero(std::string_view ruta);
// A damaged file makes room for another: it goes on beside it, as "NAME (dañado 1).xml". Where; "": it stays,
// since another program holds it or the disk is full.
std::string ApartarFichero(const std::string& ruta);
std::string MotivoFichero(const std::error_code& error);
