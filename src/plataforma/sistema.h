#pragma once
// What each operating system does in its own way; for ruta and servicios alone.
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <system_error>

std::optional<std::string> LeerTodo(const std::filesystem::path& camino);
// Writes beside the file, which may not exist yet, then moves the new one to its place. What a killed program
// left there goes, but nothing that another one is writing. asegurar: returns once it is safe on the disk.
std::error_code Reemplazar(const std::filesystem::path& destino, std::string_view bytes, bool asegurar);

std::filesystem::path CaminoCompleto(const std::filesystem::path& camino); // from the root on
std::filesystem::path CaminoPrograma();                                    // the running program's file
std::filesystem::path CaminoDatosUsuario(); // the program's folder among the user's data
void PrepararSalida();                      // makes standard output reach who started the program
