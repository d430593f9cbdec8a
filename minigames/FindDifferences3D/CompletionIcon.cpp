/*
 * Fades a stamp in while its scale swells and settles. Showing and releasing share one reset, so a
 * reused icon starts unseen wherever its last animation stopped.
 */
#include "minigames/FindDifferences3D/CompletionIcon.h"

#include "core/kit/SpriteExtensions.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FindDifferences3D
{

using namespace Engine;

void CompletionIcon::Describe(Fields<CompletionIcon>& fields) { fields.Add<&CompletionIcon::_sprite>(); }

void CompletionIcon::Show()
{
    OnReleased();
    // The scale overshoots to 1.1 during the fade and then returns to 1, 0.55 s in all.
    _sequence = Sequence()
                    .Append(Fade(_sprite, 1, 0.35f).Ease(Ease::OutCubic))
                    .Join(ScaleTo(Object(), 1.1f, 0.35f).Ease(Ease::OutCubic))
                    .Append(ScaleTo(Object(), 1, 0.2f).Ease(Ease::InOutCubic));
}

void CompletionIcon::OnReleased()
{
    _sequence.Kill();
    SpriteExtensions::SetAlpha(*_sprite, 0);
}

} // namespace Tarmora::FindDifferences3D
