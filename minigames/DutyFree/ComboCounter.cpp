/*
 * Shows how many hits a drag has made. GameController reports articles and stars to UpdateInfo, a
 * finished stage to ShowGreat and a lifted finger to HideAnimation. The animations share one
 * _sequence, so a new one first stops whatever is still running.
 */
#include "minigames/DutyFree/ComboCounter.h"

#include "base/TextLocalizationCore/Texts.h"
#include "engine/objects/Values.h"
#include "engine/platform/Text.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

namespace
{

constexpr float ScaleCoefficient = 0.8f;
constexpr float Duration = 0.1f;
constexpr Color FailColor{0.96f, 0.26f, 0.21f, 1};

} // namespace

void ComboCounter::Describe(Fields<ComboCounter>& fields)
{
    fields.Add<&ComboCounter::_textParent, &ComboCounter::_comboText, &ComboCounter::_counterText>();
}

void ComboCounter::Init(const Option& option)
{
    for (const DutyFreeData& target : option.Targets())
        _targetThingType.push_back(target.ThingType);
    // Scale 0 keeps the counter out of sight until the first hit or praise.
    _textParent->SetLocalScale(0);
    _startColor = _counterText->Color();
}

void ComboCounter::UpdateInfo(std::optional<ThingType> thingType, bool isStar)
{
    _currentTarget = thingType;
    // The kind that ended the last stage is off the target list but may still be knocked, so it
    // must not count as a miss. After one miss, _isFallThing holds back further ones until a hit
    // clears it.
    if (isStar || !thingType || std::ranges::count(_targetThingType, *thingType) > 0)
        Hit();
    else if (thingType != _previousTarget && !_isFallThing)
        Miss();
}

void ComboCounter::Hit()
{
    _isFallThing = false;
    if (_basketType == BasketType::Magnet)
        return;
    _comboText->Object().SetActive(true);
    _counterText->SetValue(Format("<size=10>x</size><size=12>{0}</size>", ++_counter));
    StopAnimation();
    // The first hit grows the counter from 0 to 0.8 and then snaps it to 1; a later one shrinks it
    // from 1 to 0.8 before the snap.
    _sequence = ScaleTo(_textParent, ScaleCoefficient, Duration).Ease(Ease::OutExpo).OnCompleted(*this, [this] {
        _textParent->SetLocalScale(1);
    });
}

void ComboCounter::Miss()
{
    _isFallThing = true;
    StopAnimation();
    // OnEnded also runs when the sequence is killed halfway, so the red doesn't stay on.
    _sequence = Sequence()
                    .Append(ColorTo(_counterText, FailColor, 0.2f).Ease(Ease::OutExpo))
                    .Append(ScaleTo(_textParent, 0, Duration).Ease(Ease::OutExpo))
                    .OnEnded(*this, &ComboCounter::ResetData);
}

void ComboCounter::ShowGreat()
{
    if (_basketType == BasketType::Magnet)
        return;
    if (_currentTarget)
        std::erase(_targetThingType, *_currentTarget);
    _previousTarget = _currentTarget;
    StopAnimation();
    // This has to follow StopAnimation, which clears the flag. While it is set, lifting the finger
    // leaves the praise standing.
    _isShowGreat = true;
    _sequence = Sequence()
                    .Append(ScaleTo(_textParent, 0, 0.25f).Ease(Ease::OutExpo))
                    .AppendCallback(*this, &ComboCounter::WriteGreat)
                    .Append(ScaleTo(_textParent, ScaleCoefficient, Duration).Ease(Ease::OutExpo))
                    .OnCompleted(*this, &ComboCounter::Pulse);
}

void ComboCounter::WriteGreat()
{
    _comboText->Object().SetActive(false);
    _counterText->SetValue(Ambrell::Localization::Texts::DutyFreeScene::Great);
    _counter = 0;
}

void ComboCounter::Pulse()
{
    _textParent->SetLocalScale(1);
    // One beat takes 0.3 + 0.1 + 0.1 = 0.5 seconds. It repeats until StopAnimation kills it.
    _sequence = Sequence()
                    .AppendInterval(0.3f)
                    .Append(ScaleTo(_textParent, ScaleCoefficient, Duration).Ease(Ease::OutSine))
                    .Append(ScaleTo(_textParent, 1, Duration).Ease(Ease::InSine))
                    .Loops(Endless)
                    .OnEnded(*this, [this] { _textParent->SetLocalScale(1); });
}

void ComboCounter::HideAnimation()
{
    StopAnimation();
    _sequence = ScaleTo(_textParent, 0, Duration).OnEnded(*this, &ComboCounter::ResetData);
}

// An animation that hides the counter resets the count inside this call.
void ComboCounter::StopAnimation()
{
    _sequence.Kill();
    _isShowGreat = false;
}

void ComboCounter::ResetData()
{
    _counterText->SetColor(_startColor);
    _counter = 0;
}

} // namespace Tarmora::DutyFree
