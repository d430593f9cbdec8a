/*
 * Draws a gift with a fill level and keeps picture and label in step. The level isn't stored in a
 * field: it lives in the clipped sprite's _Fill property, which Percentage reads back, so a
 * filling tween starts from what is drawn.
 */
#include "screens/gift/GiftView.h"

#include "core/kit/TweenHelpers.h"
#include "engine/objects/Values.h"
#include "engine/tweens/TweenSequence.h"
#include "screens/widgets/Reveal.h"

#include <string>

namespace Tarmora
{

namespace
{

Engine::Property Fill()
{
    static const Engine::Property fill("_Fill");
    return fill;
}

} // namespace

void GiftView::Init(float percentage)
{
    SetPercentage(percentage);
    Hide();
}

float GiftView::Percentage() const { return _clippedSprite->FloatOf(Fill()); }

void GiftView::SetPercentage(float value)
{
    _clippedSprite->SetFloat(Fill(), value);
    // In single precision: as a double, 7 of 10 would read 69.
    _percentage->SetValue(std::to_string(static_cast<int>(value * 100.f)) + "%");
}

void GiftView::Hide()
{
    SetTappable(false);
    Object().SetLocalScale(0);
}

// Hide comes first, so the gift grows from nothing and takes no taps until the caller allows them.
// Without a sprite the pictures stay as they are. The filling begins where SetPercentage last left
// it; for a duration of 1 it runs from 1 to 1.8.
Engine::Tween GiftView::Show(const std::shared_ptr<Engine::Sprite>& sprite, float value, float duration)
{
    Hide();
    if (sprite) {
        _sprite->SetSprite(sprite);
        _clippedSprite->SetSprite(sprite);
    }
    return Engine::Sequence()
        .Append(Reveal::Item(Object(), Engine::Vector3(1), duration))
        .Join(Reveal::Heading(*_percentage, duration))
        .Append(SetAnimationProgress(value, duration * 0.8f));
}

Engine::Tween GiftView::SetAnimationProgress(float value, float duration)
{
    return Engine::TweenValue(*this, &GiftView::Percentage, &GiftView::SetPercentage, value, duration)
        .Ease(Engine::Ease::Linear);
}

Engine::Tween GiftView::HidePercentageLevel(float time)
{
    return TweenHelpers::TweenFade(*_percentage, 0, time).Ease(Engine::Ease::OutCubic);
}

void GiftView::Describe(Engine::Fields<GiftView>& fields)
{
    fields.Add<&GiftView::_sprite, &GiftView::_clippedSprite, &GiftView::_percentage>();
}

} // namespace Tarmora
