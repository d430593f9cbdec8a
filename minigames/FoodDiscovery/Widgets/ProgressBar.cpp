/*
 * Turns a count into the bar's filled share, and builds the motions that bring the bar in and take
 * it away. Init has to come before ShowProgressBar, which animates from the pose, clearness and
 * switched-off state that Init sets. Both motions are returned, so that a caller can wait for them
 * or chain them.
 */
#include "minigames/FoodDiscovery/Widgets/ProgressBar.h"

#include "core/kit/SpriteExtensions.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void ProgressBar::Describe(Fields<ProgressBar>& fields)
{
    fields.Base<Tarmora::ProgressBar>().Add<&ProgressBar::_background, &ProgressBar::_progressBg>();
}

void ProgressBar::Init()
{
    SetValue(0);
    Object().SetLocalScale({0.05f, 0.66f, 0.8f}).SetLocalPositionY(-2).SetActive(false);
    SpriteExtensions::SetAlpha(*_background, 0);
    SpriteExtensions::SetAlpha(*_progressBg, 0);
}

void ProgressBar::UpdateValue(float maxCount, int currentCount)
{
    // A count of 0 skips the division, so 0 of 0 gives an empty bar and not NaN; 3 of 4 gives
    // 0.75.
    SetAnimationValue(currentCount == 0 ? 0 : static_cast<float>(currentCount) / maxCount, 0.1f);
}

Tween ProgressBar::ShowProgressBar()
{
    constexpr float Rising = 0.23f, Settling = 0.18f;
    Object().SetActive(true);
    // The width overshoots: from 0.05 to 0.9, back to 0.75, then to 0.8, in 0.23 + 0.18 + 0.18 =
    // 0.59 seconds.
    return Sequence()
        .Append(ScaleX(Object(), 0.9f, Rising).Ease(Ease::OutSine))
        .Join(MoveLocalY(Object(), 0, Rising).Ease(Ease::OutSine))
        .Join(Fade(_background, 1, Rising).Ease(Ease::OutSine))
        .Join(Fade(_progressBg, 1, Rising).Ease(Ease::OutSine))
        .Append(ScaleX(Object(), 0.75f, Settling).Ease(Ease::InOutSine))
        .Join(ScaleY(Object(), 0.8f, Settling).Ease(Ease::InOutSine))
        .Append(ScaleX(Object(), 0.8f, Settling).Ease(Ease::InSine));
}

Tween ProgressBar::HideProgressBar()
{
    constexpr float Leaving = 0.4f;
    // All parts run together, and the object is switched off only once they are through.
    return Sequence()
        .Append(ScaleTo(Object(), 0.3f, Leaving).Ease(Ease::OutSine))
        .Join(Fade(_background, 0, Leaving).Ease(Ease::OutSine))
        .Join(Fade(_progressBg, 0, Leaving).Ease(Ease::OutSine))
        .Join(Fade(ProgressSprite, 0, Leaving).Ease(Ease::OutSine))
        .Join(MoveLocalY(Object(), 2, Leaving).Ease(Ease::OutSine))
        .OnCompleted(*this, [this] { Object().SetActive(false); });
}

} // namespace Tarmora::FoodDiscovery
