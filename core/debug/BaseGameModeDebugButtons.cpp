/*
 * Offers two actions for the current level; they call virtual methods, so a mini-game's override
 * takes effect.
 */
#include "core/debug/BaseGameModeDebugButtons.h"

#include "core/debug/DebugTable.h"

namespace Tarmora
{

void BaseGameModeDebugButtons::Describe(DebugTable& table)
{
    table.Category("This level");
    table.Action("NextLevel", [this] { NextLevel(); }).OnlyWhile(&CanChangeLevel);
    table.Action("LoadLevel", [this] { LoadLevel(); }).OnlyWhile(&CanChangeLevel);
}

} // namespace Tarmora
