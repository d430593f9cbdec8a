#pragma once

#include "engine/objects/Static.h"
#include "engine/tasks/Event.h"

#include <memory>
#include <vector>

namespace Tarmora
{

class DebugContainer;

// What the game knows of the debug panel. Players have none: the service is absent then, and every call does nothing.
class DebugService
{
public:
    // Told whether the panel can be seen now.
    static inline Engine::Event<bool> PanelVisibilityChanged;

    // Makes it present, before the first scene is loaded.
    static void Init() { _isPresent = true; }
    static bool IsPresent() { return _isPresent; }

    // The container stays its owner's, and leaves the panel at the latest when that one drops it.
    static void AddContainer(const std::shared_ptr<DebugContainer>& container);
    static void RemoveContainer(const std::shared_ptr<DebugContainer>& container);
    // In the order in which they came. The list keeps them alive, whatever their entries do: don't store it.
    static std::vector<std::shared_ptr<DebugContainer>> Containers();

    static void ShowPanel() { SetPanelVisible(true); }
    static void HidePanel() { SetPanelVisible(false); }
    static bool IsPanelVisible() { return _isPanelVisible; }

private:
    static void SetPanelVisible(bool isVisible);

    static inline bool& _isPresent = Engine::Static(false);
    static inline bool& _isPanelVisible = Engine::Static(false);
    static inline auto& _containers = Engine::Static<std::vector<std::weak_ptr<DebugContainer>>>();
};

} // namespace Tarmora
