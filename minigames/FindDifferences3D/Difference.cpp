/*
 * Turns the first accepted tap on a difference into one event that carries its number.
 */
#include "minigames/FindDifferences3D/Difference.h"

#include "engine/objects/Values.h"

namespace Tarmora::FindDifferences3D
{

void Difference::Describe(Engine::Fields<Difference>& fields)
{
    fields.Add<&Difference::_id, &Difference::_stampParent>();
}

void Difference::OnPointerPressed()
{
    if (Locked || _isPause || _isCompleted)
        return;
    // Set before the event goes out, so a further tap reports nothing.
    _isCompleted = true;
    Click(_id);
}

} // namespace Tarmora::FindDifferences3D
