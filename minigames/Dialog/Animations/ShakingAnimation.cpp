/*
 * Starts two tweens on a bubble. The colour changes once within 0.3 seconds and then stays, while
 * the shaking repeats in rounds of the same length and isn't ended here.
 */
#include "minigames/Dialog/Animations/ShakingAnimation.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::Dialog
{

using namespace Engine;

void ShakingAnimation::Describe(Fields<ShakingAnimation>& fields)
{
    fields.Add<&ShakingAnimation::_background, &ShakingAnimation::_targetColor>();
}

void ShakingAnimation::Animate()
{
    constexpr float Duration = 0.3f;
    ShakePosition(Object(), -0.2f, Duration).Loops(Endless);
    ColorTo(_background, _targetColor, Duration).Ease(Ease::Linear);
}

} // namespace Tarmora::Dialog
