/*
 * Shows how far one target has come, as a picture that fills and a percentage below a hundred or
 * at it. Fall counts at once, while the shown value follows in a tween that calls
 * SetCurrentPercentage for each step; that method alone decides when the target is full. Init must
 * come first and puts back count, picture and shine, because indicators come from the recycler and
 * may have been used before.
 */
#include "minigames/DutyFree/ProgressIndicator.h"

#include "engine/objects/Values.h"
#include "engine/platform/Text.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "engine/tweens/TweenValue.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

namespace
{

constexpr float RestScale = 1.3f;

} // namespace

void ProgressIndicator::Describe(Fields<ProgressIndicator>& fields)
{
    fields.Add<&ProgressIndicator::_shine, &ProgressIndicator::_backgroundSprite, &ProgressIndicator::_spriteProgress,
               &ProgressIndicator::_progressText>();
}

void ProgressIndicator::Init(DutyFree::ThingType thingType, const std::shared_ptr<Sprite>& sprite, int maxCount)
{
    _thingType = thingType;
    _maxCount = maxCount;
    _currentCount = 0;
    Object().SetLocalScale(RestScale);
    _backgroundSprite->SetSprite(sprite);
    _spriteProgress->SetSprite(sprite);
    _shine->Object().SetActive(false);
    SetCurrentPercentage(0);
}

void ProgressIndicator::Fall()
{
    // The goal comes from the count and not from what is shown, so quick knocks lose nothing: the
    // third of four articles aims at 75 even if the picture is still at 40.
    const float percentage = static_cast<float>(++_currentCount) * MaxPercentage / static_cast<float>(_maxCount);
    // Two tweens at a time would both write the percentage. The new one starts from the value that
    // is shown now, so the picture doesn't jump.
    _runningTween.Kill();
    _runningTween = TweenValue(*this, &ProgressIndicator::CurrentPercentage, &ProgressIndicator::SetCurrentPercentage,
                               percentage, 0.25f);
}

void ProgressIndicator::SetCurrentPercentage(float percentage)
{
    // Articles beyond the target aim higher than the top, five of four at 125, and are cut to 100
    // here.
    _goalBalancePercentage = std::clamp(percentage, 0.0f, MaxPercentage);
    _spriteProgress->SetFillAmount(_goalBalancePercentage / MaxPercentage);
    _progressText->SetValue(Format("{0:f0}%", _goalBalancePercentage));
    // From just above 99.9 the target counts as full, so rounding in the tween can't keep it from
    // completing.
    if (MaxPercentage - _goalBalancePercentage < 0.1f) {
        OnCompleted(_thingType);
        _shine->Object().SetActive(true);
    }
}

Tween ProgressIndicator::ShowIndicator(float duration)
{
    return Sequence()
        .Append(MoveLocalY(Object(), 0, duration))
        .Append(ScaleTo(Object(), {1.4f, 1.2f, 1.4f}, 0.1f).Ease(Ease::OutSine))
        .Append(ScaleTo(Object(), {1.25f, 1.35f, 1.25f}, 0.1f).Ease(Ease::InOutSine))
        .Append(ScaleTo(Object(), RestScale, 0.17f).Ease(Ease::InOutSine));
}

Tween ProgressIndicator::HideIndicator(float targetMove, float duration)
{
    return Sequence()
        .Append(ScaleTo(Object(), {1.6f, 1, 1.6f}, 0.1f).Ease(Ease::OutSine))
        .Append(ScaleTo(Object(), RestScale, 0.1f).Ease(Ease::InOutSine))
        .Append(MoveLocalY(Object(), targetMove, duration).Ease(Ease::InQuad));
}

} // namespace Tarmora::DutyFree
