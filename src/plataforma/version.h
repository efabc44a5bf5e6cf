#pragma once
// What the program calls itself, in one place.
constexpr const char* VERSION_PROGRAMA = "6.1";
