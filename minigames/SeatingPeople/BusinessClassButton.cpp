/*
 * Stores a seat number and writes its name to the label in one call, so that the two agree.
 */
#include "minigames/SeatingPeople/BusinessClassButton.h"

#include "engine/objects/Values.h"

namespace Tarmora::SeatingPeople
{

using namespace Engine;

void BusinessClassButton::Describe(Fields<BusinessClassButton>& fields) { fields.Add<&BusinessClassButton::_text>(); }

void BusinessClassButton::SetInfo(SeatingPeople::PlaceNumber number)
{
    _placeNumber = number;
    _text->SetValue(NameOf(number));
}

} // namespace Tarmora::SeatingPeople
