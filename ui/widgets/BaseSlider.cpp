/*
 * Turns a finger's position into a slider's value. OnHold expresses the touch as a share of the
 * track and passes it to SetValue, where the subclass decides which value is kept and announced.
 */
#include "ui/widgets/BaseSlider.h"

#include "engine/objects/Values.h"
#include "ui/input/InputPoint.h"

#include <algorithm>
#include <glm/ext/quaternion_common.hpp>

namespace Ambrell::UI
{

using Engine::Vector2, Engine::Vector3;

void BaseSlider::Describe(Engine::Fields<BaseSlider>& fields) { fields.Add<&BaseSlider::Type, &BaseSlider::Handle>(); }

void BaseSlider::SetValue(float value)
{
    _value = ValueOnChange(value);
    Changed(_value);
}

void BaseSlider::OnHold(const InputPoint& point)
{
    const Vector2 touched = ScreenToWorld(point.Position);
    const Vector2 grip = Handle ? Handle->TouchOffset() : Vector2(0);
    // Undoing the rotation lets a turned slider be measured along its own axis.
    const Vector3 way = glm::inverse(Object().Rotation()) * Vector3(touched - grip - Position2D(), 0);
    const float length = ActiveSize()[Axis()] * Object().WorldScale()[Axis()];
    // The middle counts as 0.5: on a track 4 long, a touch 1 beyond it gives 1 / 4 + 0.5 = 0.75.
    SetValue(length > 0 ? std::clamp(way[Axis()] / length + 0.5f, 0.0f, 1.0f) : 0);
}

void BaseSlider::PlaceHandle(float value)
{
    if (!Handle)
        return;
    Vector3 position = Handle->LocalPosition();
    position[Axis()] = (value - 0.5f) * ActiveSize()[Axis()];
    Handle->SetLocalPosition(position);
}

} // namespace Ambrell::UI
