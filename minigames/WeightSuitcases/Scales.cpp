/*
 * Counts the display from one weight to the next and colours its window by the limit. ChangeWeight
 * starts a tween that passes each step through SetCurrentWeight, waits until the blinking ends,
 * and then raises the events. A newer change kills the tween of the older one, as both share one
 * handle.
 */
#include "minigames/WeightSuitcases/Scales.h"

#include "base/TextLocalizationCore/Texts.h"
#include "core/kit/TextExtensions.h"
#include "core/kit/TweenHelpers.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/platform/Text.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;
using Ambrell::Localization::Texts;

void Scales::Describe(Fields<Scales>& fields)
{
    fields.Add<&Scales::_windowWeightMeshRenderer, &Scales::_weightText, &Scales::_limitText,
               &Scales::_colorWrongSuitcase, &Scales::_colorSuitableSuitcase>();
}

bool Scales::IsWithinLimit(float weight) { return weight <= MaxWeight() || Approximately(weight, MaxWeight()); }

void Scales::SetCurrentWeight(float weight)
{
    // Weights that are added and subtracted as floats can end just below 0, which would show a
    // minus sign.
    _currentWeight = std::abs(weight);
    _windowWeightMeshRenderer->SetColor(Property::Color,
                                        IsWithinLimit(_currentWeight) ? _colorSuitableSuitcase : _colorWrongSuitcase);
    _weightText->SetValue(Format("{0:f2} {1}", _currentWeight, Texts::WeightSuitcasesScene::Kg.Value()));
    _limitText->SetValue(ToText(MaxWeight()));
}

Task<> Scales::ChangeWeight(float weight, bool isAnimated)
{
    // From or to 0 takes 0.75 s, 11 to 9.5 takes 0.25 s. Without animation just the counting is
    // skipped: three blinks of 0.24 s still run.
    const float duration = weight == 0 || _currentWeight == 0 ? 0.75f : 0.25f;
    co_await AnimationChangeWeight(weight, isAnimated ? duration : 0);

    WeightChange();
    if (weight != 0 && !IsNewSuitcase) {
        NewSuitcaseSet();
        IsNewSuitcase = true;
    }
}

Tween Scales::AnimationChangeWeight(float weight, float duration)
{
    _switchNumberSequence.Kill();
    // A blink that was killed halfway leaves the text partly transparent.
    Ambrell::UI::TextExtensions::SetAlpha(*_weightText, 1);
    _switchNumberSequence =
        Sequence()
            .Append(TweenValue(*this, &Scales::CurrentWeight, &Scales::SetCurrentWeight, weight, duration))
            .Append(Blink())
            .Append(Blink())
            .Append(Blink());
    return _switchNumberSequence;
}

Tween Scales::Blink()
{
    return Sequence()
        .Append(TweenHelpers::TweenFade(*_weightText, 0, FlashingDuration))
        .Append(TweenHelpers::TweenFade(*_weightText, 1, FlashingDuration))
        .Ease(Ease::OutSine);
}

} // namespace Tarmora::WeightSuitcases
