#pragma once

#include "core/debug/DebugContainer.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Event.h"

#include <functional>

namespace Tarmora
{

// What every level has on the debug panel. A mini-game may derive its own, with more entries.
class BaseGameModeDebugButtons : public DebugContainer
{
public:
    // For the panel to pass on to the gameplay page.
    static inline Engine::Event<> NextLevelRequested, LoadLevelRequested;
    // The panel's say in when a level may be finished or loaded again; without it, always.
    static inline auto& LevelChangeCondition = Engine::Static<std::function<bool()>>();

    virtual void NextLevel() { NextLevelRequested(); }
    virtual void LoadLevel() { LoadLevelRequested(); }

protected:
    // Under "This level", which holds for the entries that follow, too.
    void Describe(DebugTable& table) override;

    // For OnlyWhile.
    static bool CanChangeLevel() { return !LevelChangeCondition || LevelChangeCondition(); }
};

} // namespace Tarmora
