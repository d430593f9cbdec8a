/*
 * Moves an object at a steady speed and wraps its position around.
 */
#include "screens/menu/Drift.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"

#include <cmath>

namespace Tarmora
{

void Drift::Describe(Engine::Fields<Drift>& fields) { fields.Add<&Drift::_speed, &Drift::_reach>(); }

void Drift::OnUpdate()
{
    const float x = Object().LocalPosition().x + _speed * static_cast<float>(Engine::Clock::FrameTime());
    // The remainder lies between -_reach and _reach and keeps the overshoot: with a reach of 10,
    // 10.5 becomes -9.5. A reach of 0 would give no valid position.
    Object().SetLocalPositionX(std::remainder(x, 2 * _reach));
}

} // namespace Tarmora
