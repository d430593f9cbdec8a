#pragma once

#include "base/Text/Text.h"
#include "minigames/SeatingPeople/PlaceNumber.h"
#include "ui/widgets/BaseButton.h"

namespace Tarmora::SeatingPeople
{

// A button that stands for one seat, and shows its number.
class BusinessClassButton final : public Ambrell::UI::BaseButton
{
public:
    SeatingPeople::PlaceNumber PlaceNumber() const { return _placeNumber; }
    void SetInfo(SeatingPeople::PlaceNumber number);

    static void Describe(Engine::Fields<BusinessClassButton>& fields);

private:
    Engine::Ref<Ambrell::UI::Text> _text;

    SeatingPeople::PlaceNumber _placeNumber{};
};

} // namespace Tarmora::SeatingPeople
