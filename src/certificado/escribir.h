#pragma once
// The document in HTML. Texts of the model come ready for it: what somebody typed went through Html().
#include "certificado/modelo.h"
#include <string_view>

std::string Html(std::string_view texto); // with its signs escaped

// A template with each _NAME_ that there is replaced by its value, and each <!--TAG:BLOCK--> by the rows of
// its list. `paginaMejora` is the template of a package of improvements.
std::string GenerarCertificadoHTML(const std::string& plantilla, const std::string& paginaMejora,
                                   const DASNO_TO_MODELOCERTIFICADO& modelo);
