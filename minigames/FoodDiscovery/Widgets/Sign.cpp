/*
 * Places the arrow by a thing, and decides in each unpaused frame whether it shows. It switches
 * the renderer and not the object, so the count of seconds goes on while the arrow is unseen.
 */
#include "minigames/FoodDiscovery/Widgets/Sign.h"

#include "core/modes/BaseGameMode.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"

#include <glm/geometric.hpp>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// Of its middle, above the thing that it points at and before it.
constexpr float Height = 0.016f;

} // namespace

void Sign::PointAt(const SceneObject& thing)
{
    const SceneObject& eye = Camera::Main()->Object();
    // Normalized, so the arrow's offset doesn't grow with the camera's distance.
    const Vector3 towardsEye = glm::normalize(eye.Position() - thing.Position());
    Object().SetPosition(thing.Position() + (eye.Up() + towardsEye) * Height);
}

void Sign::OnLateUpdate()
{
    // A pause freezes both the count and what is seen.
    if (BaseGameMode::Pause)
        return;
    _secondsAtRest = Pointer::IsHeld() ? 0 : _secondsAtRest + Clock::FrameTime();
    Object().Find<MeshRenderer>()->SetEnabled(_secondsAtRest >= LongRest);
}

} // namespace Tarmora::FoodDiscovery
