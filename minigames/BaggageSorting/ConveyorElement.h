#pragma once

#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

namespace Tarmora::BaggageSorting
{

// One tile of the belt's tread, lent by the recycler.
class ConveyorElement final : public Ambrell::UI::Element, public Ambrell::UI::IRecyclable
{
public:
    // Along the belt. Ask only once it lies there: the first answer is kept.
    float Length() const { return Bounds().Size().z; }
};

} // namespace Tarmora::BaggageSorting
