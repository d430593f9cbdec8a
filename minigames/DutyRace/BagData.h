#pragma once

#include "core/kit/Side.h"
#include "engine/objects/Fields.h"
#include "engine/objects/Vectors.h"

namespace Tarmora::DutyRace
{

// A bag that the runner starts with.
struct BagData
{
    Tarmora::Side Side = Tarmora::Side::Left;
    // So many items fill it.
    int MaxWeight = 0;
    Engine::Color Color;
    // From the hand that holds it.
    Engine::Vector3 ConstraintOffset{0, 0, 0};

    static void Describe(Engine::Fields<BagData>& fields);
};

} // namespace Tarmora::DutyRace
