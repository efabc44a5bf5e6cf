/*
 * Turns an enum value or a slot number into a reference to the matching member of a calculation
 * record. Constant arrays of member pointers hold the mapping, and the accessors below index them
 * and apply the pointer to their own object. Callers can so loop over services, carriers or slots,
 * and what they write through the reference lands in the record itself. No accessor checks its
 * index, so the caller must keep it in range.
 */
#include "calculo/BaseCalculo.h"

// Members by service, carrier or slot. The order follows the enums and the composition slots.
namespace {
using Tabla = TablaMensual BaseCalculo::*;

// The enum value is the column, so these five must stay in the order of ServicioEnergia: swapping
// two would compile and hand out the wrong table.
#define POR_SERVICIO(grupo)                                                                                  \
  {                                                                                                          \
    &BaseCalculo::grupo##Refrigeracion, &BaseCalculo::grupo##Calefaccion, &BaseCalculo::grupo##ACS,          \
        &BaseCalculo::grupo##Iluminacion, &BaseCalculo::grupo##Ventilacion                                   \
  }
// Three columns only: cooling, heating and hot water. Lighting (3) and ventilation (4) would read
// past the row.
#define POR_CONSUMO(vector)                                                                                  \
  {                                                                                                          \
    &BaseCalculo::Consumo##vector##Refrigeracion, &BaseCalculo::Consumo##vector##Calefaccion,                \
        &BaseCalculo::Consumo##vector##ACS                                                                   \
  }

// The accessors below give the row as a literal number. It isn't the value of Magnitud, where
// EnergiaFinal comes first and Emisiones fifth.
constexpr Tabla tablasServicio[5][5] = {POR_SERVICIO(Emisiones), POR_SERVICIO(EPTotal),
                                        POR_SERVICIO(EnergiaFinal), POR_SERVICIO(EPriNoR),
                                        POR_SERVICIO(EPriR)};
// The row is the value of VectorEnergetico and the column that of ServicioEnergia: [1][2] is
// ConsumoGasNaturalACS.
constexpr Tabla tablasConsumo[7][3] = {
    POR_CONSUMO(ElectricoEquipos), POR_CONSUMO(GasNatural),    POR_CONSUMO(GasoleoC),    POR_CONSUMO(GLP),
    POR_CONSUMO(Carbon),           POR_CONSUMO(BiomasaPellet), POR_CONSUMO(BiomasaOtros)};

// The position is the slot number and doesn't follow the names: slot 7 is UMuroOtro1, slot 8
// UMuroOtro5, and slot 37 a wall among floors. Taking an entry out would shift all later slots and
// leave the last pointer null.
constexpr float BaseCalculo::*uRanura[52] = {
    &BaseCalculo::UMuroExt1,   &BaseCalculo::UMuroExt2,   &BaseCalculo::UMuroExt3,
    &BaseCalculo::UMuroExt4,   &BaseCalculo::UMuroExt5,   &BaseCalculo::UMuroTerr1,
    &BaseCalculo::UMuroTerr2,  &BaseCalculo::UMuroOtro1,  &BaseCalculo::UMuroOtro5,
    &BaseCalculo::UMuroOtro2,  &BaseCalculo::UMuroOtro6,  &BaseCalculo::UMuroOtro3,
    &BaseCalculo::UMuroExt6,   &BaseCalculo::UMuroOtro7,  &BaseCalculo::UMuroExt7,
    &BaseCalculo::UTechoExt1,  &BaseCalculo::UTechoExt2,  &BaseCalculo::UTechoExt3,
    &BaseCalculo::UTechoInc1,  &BaseCalculo::UTechoInc2,  &BaseCalculo::UTechoInc3,
    &BaseCalculo::UTechoTerr1, &BaseCalculo::UTechoTerr2, &BaseCalculo::UTechoOtro1,
    &BaseCalculo::UTechoOtro2, &BaseCalculo::UTechoInt1,  &BaseCalculo::UTechoInt2,
    &BaseCalculo::UTechoVent1, &BaseCalculo::UTechoVent2, &BaseCalculo::UTechoVent3,
    &BaseCalculo::UTechoVent4, &BaseCalculo::USueloTerr1, &BaseCalculo::USueloTerr2,
    &BaseCalculo::USueloTerr3, &BaseCalculo::USueloExt1,  &BaseCalculo::USueloExt2,
    &BaseCalculo::USueloVent1, &BaseCalculo::UMuroExt8,   &BaseCalculo::USueloVent3,
    &BaseCalculo::UMuroExt9,   &BaseCalculo::USueloOtro1, &BaseCalculo::USueloOtro3,
    &BaseCalculo::USueloOtro2, &BaseCalculo::USueloOtro4, &BaseCalculo::USueloInt1,
    &BaseCalculo::USueloInt2,  &BaseCalculo::UMuroOtro8,  &BaseCalculo::UMuroOtro9,
    &BaseCalculo::UTechoInt3,  &BaseCalculo::UTechoInt4,  &BaseCalculo::USueloInt3,
    &BaseCalculo::USueloInt4};
} // namespace

// Slots run from 0 to 51.
float& BaseCalculo::UElementos(int ranura) { return this->*uRanura[ranura]; }

TablaMensual& BaseCalculo::Emisiones(ServicioEnergia s) { return this->*tablasServicio[0][int(s)]; }
TablaMensual& BaseCalculo::EPTotal(ServicioEnergia s) { return this->*tablasServicio[1][int(s)]; }
TablaMensual& BaseCalculo::EnergiaFinal(ServicioEnergia s) { return this->*tablasServicio[2][int(s)]; }
TablaMensual& BaseCalculo::EPriNoR(ServicioEnergia s) { return this->*tablasServicio[3][int(s)]; }
TablaMensual& BaseCalculo::EPriR(ServicioEnergia s) { return this->*tablasServicio[4][int(s)]; }

// Valid for cooling, heating and hot water alone.
TablaMensual& BaseCalculo::ConsumoServicioMes(VectorEnergetico v, ServicioEnergia s) {
  return this->*tablasConsumo[int(v)][int(s)];
}
