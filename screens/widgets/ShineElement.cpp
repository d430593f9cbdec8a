/*
 * Keeps one endless turn of the rays in a handle and starts or pauses it, while their size is
 * animated apart from it. Init has to come first, as it makes that turn.
 */
#include "screens/widgets/ShineElement.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "screens/widgets/Reveal.h"
#include "ui/images/Image.h"

namespace Tarmora
{

void ShineElement::Init() { _shineTweener = Reveal::Turn(_shineSprite->Object()).Pause(); }

Engine::Tween ShineElement::Show(float duration)
{
    _shineSprite->Object().SetLocalScale(0);
    return ScaleTo(_shineSprite->Object(), 1, duration * 0.85f).Ease(Engine::Ease::OutBack);
}

Engine::Tween ShineElement::Flare(float duration)
{
    // Grows from whatever scale the rays have, so after Show it goes from 1 to 1.55.
    return ScaleTo(_shineSprite->Object(), 1.55f, duration).Ease(Engine::Ease::OutBack);
}

void ShineElement::Hide()
{
    _shineTweener.Pause();
    _shineSprite->Object().SetLocalScale(0);
}

void ShineElement::Describe(Engine::Fields<ShineElement>& fields) { fields.Add<&ShineElement::_shineSprite>(); }

} // namespace Tarmora
