#include "minigames/PassportStamp/Security.h"

#include "engine/objects/Numbers.h"
#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::PassportStamp
{

using namespace Engine;

namespace
{

constexpr float FacingRight = 90, FacingLeft = -90;

} // namespace

void Security::ApproachToCharacter(const Vector3& movePosition)
{
    const Tween walk = Approach(movePosition).OnCompleted(*this, &Security::PlayAttack);
    const float from = Object().Position().x, to = movePosition.x;
    if (from >= to)
        return;
    // He is still seeing the last passenger out. He turns back, and passes behind the one at the desk in a bow.
    const Ref<SceneObject> figure = Object().At("Figure");
    Object().SetLocalRotationY(FacingRight);
    walk.OnUpdated(*this, [this, from, to, figure] {
        const float share = InverseLerp(from, to, Object().Position().x);
        figure->SetLocalPosition({-2 * share * (1 - share), 0, 0});
    });
    // Pauses can make him follow this one out before he has arrived.
    walk.OnEnded(*this, [this, figure] {
        RotateLocal(Object(), {0, FacingLeft, 0}, 0.2f);
        MoveLocal(figure, {0, 0, 0}, 0.2f);
    });
}

} // namespace Tarmora::PassportStamp
