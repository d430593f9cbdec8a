/*
 * Plays a marker's change from an empty slot to a disc, with a cross and a shake when the task has
 * failed. Init sets the scales and alphas from which Setup's tweens start, so it comes before
 * Setup. The sequence is kept so that it can be paused.
 */
#include "core/kit/Indicator.h"

#include "core/kit/SpriteExtensions.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::BaggageSorting
{

using namespace Engine;

void Indicator::Describe(Fields<Indicator>& fields)
{
    fields.Add<&Indicator::_back, &Indicator::_background, &Indicator::_errorIcon, &Indicator::_correctSprite,
               &Indicator::_incorrectSprite>();
}

void Indicator::Init()
{
    // It may have come back in the middle of a shake.
    SetRotation({0, 0, 0});
    _background->Object().SetLocalScale(0);
    _errorIcon->Object().SetLocalScale(0);
    // TweenFade may have left these two transparent. The cross needs no reset here, since Setup
    // sets its alpha itself.
    SpriteExtensions::SetAlpha(*_back, 1);
    SpriteExtensions::SetAlpha(*_background, 1);
}

void Indicator::Setup(bool correct)
{
    _background->SetSprite(correct ? _correctSprite : _incorrectSprite);
    const TweenSequence marking = Sequence()
                                      .Append(ScaleTo(Object(), 1.2f, 0.3f).Ease(Ease::OutCubic))
                                      .Join(ScaleTo(_background->Object(), 1, 0.3f).Ease(Ease::InQuart))
                                      .Append(ScaleTo(Object(), 1, 0.15f).Ease(Ease::OutSine));
    if (!correct) {
        SceneObject& cross = _errorIcon->Object().SetLocalScale(2);
        SpriteExtensions::SetAlpha(*_errorIcon, 0);
        // Inserted at 0, so the cross shrinks into place in the same 0.3 s in which the disc
        // grows. The punch then runs from 0.3 to 0.45 s, while the marker returns to its usual
        // size.
        marking.Insert(0, Sequence()
                              .Append(ScaleTo(cross, 1, 0.3f).Ease(Ease::InCubic))
                              .Join(Fade(_errorIcon, 1, 0.3f).Ease(Ease::InCubic))
                              .Append(PunchRotation(Object(), {0, 0, 10}, 0.15f)));
    }
    _sequence = marking;
}

Tween Indicator::TweenFade(float value, float time)
{
    return Sequence()
        .Append(Fade(_back, value, time))
        .Join(Fade(_background, value, time))
        .Join(Fade(_errorIcon, value, time));
}

} // namespace Tarmora::BaggageSorting
