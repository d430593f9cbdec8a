/*
 * Pulses the model between its current scale and 1.05 times the element's own Scale(), which is
 * read once, when the pulse starts.
 */
#include "screens/offers/CardSpecialOffer.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora
{

void CardSpecialOffer::BounceAnimation()
{
    ScaleTo(_model, Scale() * ScaleCoefficient, LowerDuration)
        .Ease(Engine::Ease::InOutSine)
        .Loops(Engine::Endless, Engine::Loop::BackAndForth);
}

void CardSpecialOffer::Describe(Engine::Fields<CardSpecialOffer>& fields) { fields.Add<&CardSpecialOffer::_model>(); }

} // namespace Tarmora
