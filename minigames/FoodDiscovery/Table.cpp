/*
 * Turns the pull on the tray into its angle about x, from -90 degrees folded up to 0 open. After
 * Init and OnLoaded it sways until it is pulled, and then follows the share of the way that has
 * been pulled. A full pull, or letting go far enough along, ends the pulls and raises
 * DraggingComplete.
 */
#include "minigames/FoodDiscovery/Table.h"

#include "core/VibrationManager.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float InitialAngleRotationX = -90;
constexpr float InverseCoefficient = 90;
constexpr float OffsetRotationX = 10;
// Let go beyond this share of its way, it swings down.
constexpr float BoldPull = 0.3f;

} // namespace

Engine::Collider& Table::Collider() const { return *Object().Get<Engine::Collider>(); }

void Table::Init()
{
    Handle::Init();
    Object().SetLocalRotationX(InitialAngleRotationX);
}

void Table::OnLoaded()
{
    IdleAnimation();
    SetStateCollider(true);
}

void Table::IdleAnimation()
{
    // Sways between -90 and -80 degrees. An endless motion can be stopped at any angle, so its end
    // folds the tray up again.
    OwnMotion = RotateLocal(Object(), {InitialAngleRotationX + OffsetRotationX, 0, 0}, 0.5f)
                    .Loops(Endless, Loop::BackAndForth)
                    .OnEnded(*this, [this] { Object().SetLocalRotationX(InitialAngleRotationX); });
}

void Table::OnPulled(float share)
{
    // A share of 0.5 gives -90 + 45 = -45 degrees.
    Object().SetLocalRotationX(InitialAngleRotationX + share * InverseCoefficient);
    if (share >= 1)
        OpenComplete();
}

void Table::OnLetGo(float share)
{
    if (share > BoldPull) {
        OpenComplete();
        // Listeners have already heard DraggingComplete when this swing starts.
        RotateLocal(Object(), {0, 0, 0}, 0.5f);
    } else {
        OwnMotion = RotateLocal(Object(), {InitialAngleRotationX, 0, 0}, 0.25f);
    }
}

void Table::OpenComplete()
{
    EndPulls();
    DraggingComplete();
    VibrationManager::Vibrate(Ambrell::HapticType::HeavyImpact);
}

} // namespace Tarmora::FoodDiscovery
