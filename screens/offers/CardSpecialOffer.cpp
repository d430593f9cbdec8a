#include "screens/offers/CardSpecialOffer.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora
{

void CardSpecialOffer::BounceAnimation()
{
    _bounceSequence = ScaleTo(_model, Scale() * ScaleCoefficient, LowerDuration)
                          .Ease(Engine::Ease::InOutSine)
                          .Loops(Engine::Endless, Engine::Loop::BackAndForth);
}

void CardSpecialOffer::OnReleased()
{
    _bounceSequence.Kill();
    _model->SetLocalScale(1);
}

void CardSpecialOffer::Describe(Engine::Fields<CardSpecialOffer>& fields) { fields.Add<&CardSpecialOffer::_model>(); }

} // namespace Tarmora
