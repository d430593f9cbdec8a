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
    _tween.Kill();
    _bubble->SetLocalScale(0);
    _tween = ScaleTo(_bubble, 1, 0.3f).Ease(Ease::OutCubic);
    return _tween;
}

void Stewardess::Hide()
{
    _tween.Kill();
    _tween = ScaleTo(_bubble, 0, 0.2f).Ease(Ease::InCubic);
}

} // namespace Tarmora::SeatingPeople
