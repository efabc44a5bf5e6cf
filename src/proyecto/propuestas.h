#pragma once
// What the program proposed for the systems of a building fits it, also once it has become another one.
class Edificio;

// `antes`: the building for which they were proposed. Every figure that is still as proposed then becomes the
// one that is proposed now; what somebody typed or chose stays.
void SeguirPropuestas(Edificio& edificio, const Edificio& antes);
