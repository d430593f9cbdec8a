/*
 * Looks up its sprite on first use and keeps it, fades it out in 0.1 s, and makes it opaque again
 * on release for the next borrower.
 */
#include "minigames/SeatingPeople/CharacterCircle.h"

#include "core/kit/SpriteExtensions.h"
#include "engine/tweens/ColorTweens.h"

namespace Tarmora::SeatingPeople
{

using namespace Engine;

SpriteRenderer& CharacterCircle::Sprite() const
{
    if (!_sprite)
        _sprite = Object().Find<SpriteRenderer>();
    return *_sprite;
}

void CharacterCircle::Hide() { Fade(Sprite(), 0, 0.1f).Ease(Ease::InQuad); }

void CharacterCircle::OnReleased() { SpriteExtensions::SetAlpha(Sprite(), 1); }

} // namespace Tarmora::SeatingPeople
