/*
 * Runs a recycled bar whose markers stand at even shares of its length. HangOn fetches an empty
 * bar and leaves a Hook on the parent, which gives the bar back when the parent is destroyed; Init
 * then sets the limits, places the markers and hides the bar until Show. A new value, whether set
 * directly or by the tween of SetAnimationValue, goes through SetValue, which clamps it, stretches
 * one of the two fills and completes the marker at _currentIndex once that is reached. Clear
 * releases the markers and resets limits and progress, also when the bar is released.
 */
#include "core/kit/SmilesProgressBar.h"

#include "core/kit/PremiumIndicator.h"
#include "core/kit/SmileIndicator.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenValue.h"
#include "ui/recycler/Recycler.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

namespace Tarmora
{

using namespace Engine;
using Ambrell::UI::Axes;
using Ambrell::UI::Recycler;

namespace
{

std::span<const EmojiType> SmilesFor(int count)
{
    static constexpr EmojiType One[] = {EmojiType::Positive};
    static constexpr EmojiType Two[] = {EmojiType::Negative, EmojiType::Positive};
    static constexpr EmojiType Three[] = {EmojiType::Negative, EmojiType::Positive, EmojiType::Premium};
    switch (count) {
    case 1:
        return One;
    case 2:
        return Two;
    case 3:
        return Three;
    // Any other count yields no looks, so Init adds no faces for it.
    default:
        return {};
    }
}

// A marker and the end of the bar are compared: both are reckoned here.
float Share(std::size_t place, std::size_t places) { return static_cast<float>(place) / static_cast<float>(places); }

// On whatever a bar hangs on.
struct Hook final : Component
{
    void OnDestroyed() override { Recycler::Release(Bar); }

    Ref<SmilesProgressBar> Bar;
};

} // namespace

Ref<SmilesProgressBar> SmilesProgressBar::HangOn(SceneObject& parent, const Vector3& position)
{
    const Ref<SmilesProgressBar> bar = Recycler::Get<SmilesProgressBar>();
    bar->Object().PutInto(parent, position);
    bar->Clear();
    parent.Add<Hook>().Bar = bar;
    return bar;
}

// Expects a cleared bar, as AddIndicators appends to the markers that are already there.
void SmilesProgressBar::Init(int count, bool isPremium)
{
    SetValue(0);
    const auto smiles = static_cast<std::size_t>(std::max(count, 0));
    // isPremium counts as one more place: three faces with it end at 3/4 = 0.75, without it at 3/3
    // = 1.
    _minValue = _maxValue = smiles > 0 ? Share(smiles, smiles + isPremium) : 0;
    if (const auto looks = SmilesFor(count); looks.size() <= _defaultIndicatorData.size())
        AddIndicators(looks, isPremium);
    _premiumProgressSprite->SetSize({0, _premiumProgressSprite->Size().y});
    Hide(false);
    _currentIndex = 0;
}

void SmilesProgressBar::AddIndicators(std::span<const EmojiType> smiles, bool isPremium)
{
    const std::size_t places = smiles.size() + isPremium;
    for (std::size_t i = 0; i < smiles.size(); ++i)
        AddIndicator<SmileIndicator>(LookOf(smiles[i]), i + 1, places);
    if (isPremium)
        AddIndicator<PremiumIndicator>(_premiumIndicatorData, places, places);
    _hasPremiumIndicator = isPremium;
}

template<class Indicator>
void SmilesProgressBar::AddIndicator(const IndicatorData& look, std::size_t place, std::size_t places)
{
    const Ref<Indicator> indicator = Recycler::Get<Indicator>();
    const float percent = Share(place, places);
    indicator->Object().SetLayer(Object().Layer()).PutInto(_indicatorsTransform, {percent * _maxSize, 0, 0});
    // True for each marker except the one at the bar's end, which is the premium one if there is
    // one.
    indicator->Init(look.Indicator, look.Fade, percent, place < places);
    _indicators.push_back(indicator);
}

const SmilesProgressBar::IndicatorData& SmilesProgressBar::LookOf(EmojiType type) const
{
    const auto look = std::ranges::find(_defaultIndicatorData, type, &IndicatorData::EmojiType);
    if (look == _defaultIndicatorData.end())
        throw std::out_of_range("The bar has no look for " + NameOf(type));
    return *look;
}

void SmilesProgressBar::SetValue(float value)
{
    value = std::clamp(value, 0.0f, _maxValue);
    // All faces were reached.
    const bool isPremiumPart = _hasPremiumIndicator && _currentIndex > 0 && _currentIndex + 1 >= _indicators.size();
    // Once the next marker is the premium one, or that is reached too, _value stays put and the
    // other fill grows. With three faces and a premium marker that is from index 3 on. The call
    // that reaches the last face still counts as ordinary, since the index moves further down.
    if (!isPremiumPart)
        _value = value;
    SpriteRenderer& fill = isPremiumPart ? *_premiumProgressSprite : *_progressSprite;
    const float length = std::clamp(value * _maxSize, 0.0f, _maxSize);
    const Vector2 size = _progressSprite->Size();
    fill.SetSize(_axes == Axes::Horizontal ? Vector2(length, size.y) : Vector2(size.x, length));

    if (_currentIndex < _indicators.size() && value >= _indicators[_currentIndex]->Percent())
        _indicators[_currentIndex++]->CompleteAnimation();
    // Listeners get the clamped value in the premium part, too, where Value() no longer follows.
    Changed(value);
}

Tween SmilesProgressBar::SetAnimationValue(float value, float duration, Ease ease,
                                           const std::function<void()>& onComplete)
{
    _changeValueTweener.Kill();
    // The target is clamped to the limit of this moment, so ChangeMaxValue must come first if the
    // tween is to go beyond the last face.
    _changeValueTweener = TweenValue(*this, &SmilesProgressBar::Value, &SmilesProgressBar::SetValue,
                                     std::clamp(value, 0.0f, _maxValue), duration)
                              .Ease(ease);
    if (onComplete)
        _changeValueTweener.OnCompleted(*this, onComplete);
    return _changeValueTweener;
}

void SmilesProgressBar::StopTweens()
{
    _sequence.Kill();
    _changeValueTweener.Kill();
}

void SmilesProgressBar::Show(bool isAnimated)
{
    StopTweens();
    if (!isAnimated) {
        SetScale({1, 1, 1});
        for (const auto& indicator : _indicators)
            indicator->Show(false, 0);
        return;
    }
    // The markers wait until the bar has its full size, then follow at 0, 0.15, 0.3 s and so on.
    _sequence = ScaleTo(Object(), 1, 0.3f).Ease(Ease::OutQuint).OnCompleted(*this, [this] {
        for (float delay = 0; const auto& indicator : _indicators) {
            indicator->Show(true, delay);
            delay += 0.15f;
        }
    });
}

Tween SmilesProgressBar::Hide(bool isAnimated, Ease ease, const std::function<void()>& completed)
{
    StopTweens();
    for (const auto& indicator : _indicators)
        indicator->Hide(isAnimated);
    if (!isAnimated) {
        SetScale({0, 0, 0});
        if (completed)
            completed();
        return _sequence = {};
    }
    _sequence = ScaleTo(Object(), 0, 0.3f).Ease(ease);
    if (completed)
        _sequence.OnCompleted(*this, completed);
    return _sequence;
}

void SmilesProgressBar::Clear()
{
    _changeValueTweener.Kill();
    _minValue = _maxValue = 0;
    _currentIndex = 0;
    _hasPremiumIndicator = false;
    for (const auto& indicator : std::exchange(_indicators, {}))
        Recycler::Release(indicator);
    SetValue(0);
    // SetValue touches one fill only, the main one after this reset, so the premium fill is
    // emptied here.
    _premiumProgressSprite->SetSize({0, _premiumProgressSprite->Size().y});
}

void SmilesProgressBar::IndicatorData::Describe(Fields<IndicatorData>& fields)
{
    fields.Add<&IndicatorData::EmojiType, &IndicatorData::Indicator, &IndicatorData::Fade>();
}

void SmilesProgressBar::Describe(Fields<SmilesProgressBar>& fields)
{
    fields
        .Add<&SmilesProgressBar::_axes, &SmilesProgressBar::_progressSprite, &SmilesProgressBar::_premiumProgressSprite,
             &SmilesProgressBar::_maxSize, &SmilesProgressBar::_indicatorsTransform,
             &SmilesProgressBar::_defaultIndicatorData, &SmilesProgressBar::_premiumIndicatorData>();
}

} // namespace Tarmora
