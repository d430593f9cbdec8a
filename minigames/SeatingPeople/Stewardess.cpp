/*
 * Shows and hides a speech bubble by scaling it; it starts at full size.
 */
#include "minigames/SeatingPeople/Stewardess.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::SeatingPeople
{

using namespace Engine;

void Stewardess::Describe(Fields<Stewardess>& fields) { fields.Add<&Stewardess::_bubble, &Stewardess::_bubbleText>(); }

void Stewardess::OnCreated() { _bubble->SetLocalScale(1); }

Tween Stewardess::ShowAnimated()
{
    // Back to nothing first, so the growth is seen even if the bubble is already full.
    _bubble->SetLocalScale(0);
    return ScaleTo(_bubble, 1, 0.3f).Ease(Ease::OutCubic);
}

void Stewardess::Hide() { ScaleTo(_bubble, 0, 0.2f).Ease(Ease::InCubic); }

} // namespace Tarmora::SeatingPeople
