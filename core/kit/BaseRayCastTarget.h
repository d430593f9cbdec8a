#pragma once

#include "core/kit/RayCastTarget.h"

#include <cstdint>

namespace Tarmora::SeatingPeople
{

enum class TargetType : std::int32_t
{
    None = 0,
    Ground = 1,
    Seat = 2
};

// The floor of a cabin, or one of its seats.
class BaseRayCastTarget : public RayCastTarget
{
public:
    SeatingPeople::TargetType TargetType = SeatingPeople::TargetType::None;

    static void Describe(Engine::Fields<BaseRayCastTarget>& fields);
};

} // namespace Tarmora::SeatingPeople
