/*
 * Fades a mark in and out once, 0.65 s in all. It ends transparent but still exists, so its owner
 * has to remove it.
 */
#include "minigames/FindDifferences3D/ErrorIcon.h"

#include "core/kit/SpriteExtensions.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FindDifferences3D
{

using namespace Engine;

void ErrorIcon::Describe(Fields<ErrorIcon>& fields) { fields.Add<&ErrorIcon::_sprite>(); }

void ErrorIcon::Show()
{
    // Drops an older fade first, since two at once would both write the same alpha.
    OnReleased();
    _sequence = Sequence()
                    .Append(Fade(_sprite, 1, 0.35f).Ease(Ease::InOutCubic))
                    .Append(Fade(_sprite, 0, 0.3f).Ease(Ease::InCubic));
}

void ErrorIcon::OnReleased()
{
    _sequence.Kill();
    SpriteExtensions::SetAlpha(*_sprite, 0);
}

} // namespace Tarmora::FindDifferences3D
