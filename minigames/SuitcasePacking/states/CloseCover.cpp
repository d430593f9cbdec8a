/*
 * Bars the table, waits until the suitcase is shut, then clears the table and reports.
 */
#include "minigames/SuitcasePacking/states/CloseCover.h"

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

Task<> CloseCover::Close()
{
    _table->SetInteract(false);
    co_await _suitcase->CloseCover();
    _table->HideObjects();
    Complete();
}

} // namespace Tarmora::SuitcasePacking
