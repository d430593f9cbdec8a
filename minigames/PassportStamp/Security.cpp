#include "minigames/PassportStamp/Security.h"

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
    // He may still be seeing the last passenger out, and turns back.
    if (Object().Position().x < movePosition.x)
        Object().SetLocalRotationY(FacingRight);
    Approach(movePosition).OnCompleted(*this, [this] {
        RotateLocal(Object(), {0, FacingLeft, 0}, 0.2f);
        PlayAttack();
    });
}

} // namespace Tarmora::PassportStamp
