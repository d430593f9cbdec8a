#include "minigames/FoodDiscovery/Drinks/Ring.h"

#include "engine/graphics/Camera.h"
#include "engine/objects/Values.h"
#include "engine/platform/Screen.h"
#include "engine/tweens/Motions.h"

#include <algorithm>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// Degrees. It lies flat at the first, and a whole pull takes it just beyond 360.
constexpr float StartRotationX = 282;
constexpr float OffsetRotationX = 25;
constexpr float InverseCoefficient = 80;
constexpr float TargetRotationX = 12;

// From the hinge to the tip of the arrow while the ring lies flat, in the can's space.
constexpr Vector3 ArrowTip{0, 0, 0.0045f};
// A whole pull of a finger that takes the ring near the tip, in the views' units.
constexpr float LeastPull = 1.5f;

} // namespace

void Ring::Describe(Fields<Ring>& fields) { fields.Base<Handle>().Add<&Ring::_coverTransform>(); }

void Ring::IdleAnimation()
{
    OwnMotion = RotateLocal(Object(), {StartRotationX + OffsetRotationX, 0, 0}, 0.5f)
                    .Loops(Endless, Loop::BackAndForth)
                    .OnEnded(*this, [this] { Object().SetLocalRotationX(StartRotationX); });
}

// It ends at the arrow's tip, wherever the finger has taken the ring, and a second pull goes on where the first
// stopped.
void Ring::BeginPull(DragMeasure& drag, Vector2 finger) const
{
    const SceneObject& can = *Object().Parent();
    const Vector3 tip = can.ToWorld(Object().LocalPosition() + ArrowTip);
    const float rest = Camera::Main()->ToScreen(tip).x / Screen::PixelsInUnit() - finger.x;
    const float whole = std::max(rest / std::max(1 - _share, 0.01f), LeastPull);
    drag.Begin({finger.x - whole * _share, finger.y}, {whole, 0});
}

void Ring::OnPulled(float share)
{
    _share = share;
    Object().SetLocalRotationX(StartRotationX + InverseCoefficient * share);
    if (Object().LocalEulerAngles().x >= TargetRotationX)
        return;
    _coverTransform->SetActive(false);
    SetStateCollider(false);
    DragEnded();
}

} // namespace Tarmora::FoodDiscovery
