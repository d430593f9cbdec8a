/*
 * Stores the state before raising Changed, so a listener that asks Value gets the new one.
 */
#include "ui/widgets/CheckBox.h"

#include "engine/objects/Values.h"

namespace Ambrell::UI
{

void CheckBox::Describe(Engine::Fields<CheckBox>& fields) { fields.Add<&CheckBox::_value>(); }

void CheckBox::SetValue(bool value)
{
    _value = value;
    Changed(value);
}

} // namespace Ambrell::UI
