/*
 * Lets a blob be wiped just once: Loaded opens it to the sponge, and the first Clear after that
 * reports it and throws it aside.
 */
#include "minigames/FoodDiscovery/Cleaning/Mud.h"

#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Mud::Describe(Fields<Mud>& fields) { fields.Add<&Mud::_materialColor, &Mud::_meshRenderer, &Mud::_collider>(); }

void Mud::Loaded(int layer)
{
    Object().SetLayer(layer);
    // Not before: it reaches through the folded tray, and would take the presses on that.
    _collider->SetEnabled(true);
    _isReady = true;
}

void Mud::Clear(float spongePosX)
{
    if (!_isReady || _isComplete)
        return;
    Object().SetLayer(0);
    // Set before the event, so listeners find IsComplete true, and further touches during the
    // flight do nothing.
    _isComplete = true;
    Complete(*this);
    // A place in the world, not a distance: a blob at x = 0.1 with the sponge at 0.2 lands at
    // -0.5. At equal x it goes to 0.5.
    const float side = Object().Position().x < spongePosX ? -0.5f : 0.5f;
    Sequence()
        .Append(JumpTo(Object(), {side, 0, 0}, 0.15f, 1, 1.0f))
        .Join(TurnInWorldBy(Object(), {0, 0, 360}, 0.25f))
        .OnCompleted(*this, [this] {
            _collider->SetEnabled(false);
            _meshRenderer->SetEnabled(false);
        });
}

} // namespace Tarmora::FoodDiscovery
