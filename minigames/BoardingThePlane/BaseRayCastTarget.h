#pragma once

#include "core/kit/RayCastTarget.h"

#include <cstdint>

namespace Tarmora::BoardingThePlane
{

enum class TargetType : std::int32_t
{
    None = 0,
    Ground = 1,
    Plane = 2
};

// What lies under the pencil: the apron, a plane or an obstacle.
class BaseRayCastTarget : public RayCastTarget
{
public:
    BoardingThePlane::TargetType TargetType = BoardingThePlane::TargetType::None;

    static void Describe(Engine::Fields<BaseRayCastTarget>& fields);
};

} // namespace Tarmora::BoardingThePlane
