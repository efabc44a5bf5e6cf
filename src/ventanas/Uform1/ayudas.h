#pragma once
// Help texts that several windows show.

inline constexpr const char* AYUDA_VOLUMEN =
    "Volumen total de los espacios habitables (contabilizado desde el exterior). De forma exacta, y para "
    "realizarlo igual que en el programa LIDER, será la superficie por la altura, contabilizando: las "
    "longitudes en planta se deberán tomar desde el interior, y la altura considerada será la "
    "correspondiente 'entre suelos', es decir, contabilizando el espesor de los forjados";

inline constexpr const char* SUELO_ACONDICIONADO =
    "El que calientan los equipos declarados. No se introduce. En viviendas, un split, un equipo de ventana, "
    "un radiador eléctrico o una estufa sirve a su habitación, y a toda la vivienda los que el programa "
    "propone para ella; un equipo individual, a su vivienda; uno centralizado, a todas. El resto queda para "
    "los equipos por defecto. En otros usos se reparte según la potencia.";
