/*
 * Tilts the lid with the finger. StartOpen lets it sway and enables the pull; it ends in
 * OpenComplete, either by reaching the full tilt or by being let go far enough.
 */
#include "minigames/FoodDiscovery/Packs/Cap.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

#include <cmath>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float InverseCoefficient = -90;
// Let go beyond this share of the pull, it swings open.
constexpr float BoldPull = 0.3f;

} // namespace

void Cap::Describe(Fields<Cap>& fields) { fields.Base<Handle>().Add<&Cap::_capTransform>(); }

void Cap::StartOpen()
{
    SetStateCollider(true);
    OwnMotion = RotateLocal(_capTransform, {-10, 0, 0}, 0.5f).Loops(Endless, Loop::BackAndForth).OnEnded(*this, [this] {
        _capTransform->SetLocalRotationX(0);
    });
}

void Cap::OnPulled(float share)
{
    // Brings the angle to between -180 and 180, so that a tilt read as 270 counts as -90. It is
    // read before the new tilt is set, so opening completes on the hold after the one that reached
    // the end.
    const float tiltBefore = std::remainder(_capTransform->LocalEulerAngles().x, 360.0f);
    _capTransform->SetLocalRotationX(share * InverseCoefficient);
    if (tiltBefore <= InverseCoefficient + 1)
        OpenComplete();
}

void Cap::OnLetGo(float share)
{
    if (share > BoldPull) {
        OpenComplete();
        RotateLocal(_capTransform, {InverseCoefficient, 0, 0}, 0.5f);
    } else {
        // Kept as OwnMotion, so that a new press can stop it on its way back.
        OwnMotion = RotateLocal(_capTransform, {0, 0, 0}, 0.25f);
    }
}

void Cap::OpenComplete()
{
    // This also ends readiness, so the release that follows can't reach OnLetGo and open it twice.
    SetStateCollider(false);
    VibrationManager::Vibrate(Ambrell::HapticType::HeavyImpact);
    DragEnded();
}

} // namespace Tarmora::FoodDiscovery
