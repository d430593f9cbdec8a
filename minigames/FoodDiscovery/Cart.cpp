/*
 * Rolls the cart along x to goals that Init works out, so Init must come before either move.
 */
#include "minigames/FoodDiscovery/Cart.h"

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Cart::Init(const SceneObject& targetMove)
{
    // Read before the cart has moved: from x = -6 it will leave to x = 6, mirrored about the
    // world's zero.
    _finalPosX = -Object().Position().x;
    _targetPosX = targetMove.Position().x;
}

Tween Cart::MoveToTable(float duration) { return MoveX(Object(), _targetPosX, duration); }

Tween Cart::MoveAwayFromTable(float duration) { return MoveX(Object(), _finalPosX, duration); }

} // namespace Tarmora::FoodDiscovery
