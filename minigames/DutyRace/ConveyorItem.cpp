/*
 * Shows a segment's value with an x in front; Init sets it again whenever the label is lent out.
 */
#include "minigames/DutyRace/ConveyorItem.h"

#include "engine/objects/Values.h"
#include "engine/platform/Text.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void ConveyorItem::Describe(Fields<ConveyorItem>& fields)
{
    fields.Add<&ConveyorItem::_text, &ConveyorItem::_fx, &ConveyorItem::_size>();
}

void ConveyorItem::Init(float value) { _text->SetValue(Format("x{0}", value)); }

} // namespace Tarmora::DutyRace
