/*
 * Keeps weak references to the containers on the panel and tells listeners when the panel appears
 * or goes.
 */
#include "core/debug/DebugService.h"

namespace Tarmora
{

void DebugService::AddContainer(const std::shared_ptr<DebugContainer>& container)
{
    if (!_isPresent)
        return;
    // Removing it first prevents duplicates and moves a container that is added again to the end.
    // It also clears out those that have expired.
    RemoveContainer(container);
    _containers.push_back(container);
}

void DebugService::RemoveContainer(const std::shared_ptr<DebugContainer>& container)
{
    std::erase_if(_containers, [&](const auto& known) { return known.expired() || known.lock() == container; });
}

std::vector<std::shared_ptr<DebugContainer>> DebugService::Containers()
{
    std::vector<std::shared_ptr<DebugContainer>> containers;
    for (const std::weak_ptr<DebugContainer>& known : _containers)
        if (!known.expired())
            containers.push_back(known.lock());
    return containers;
}

void DebugService::SetPanelVisible(bool isVisible)
{
    if (!_isPresent || isVisible == _isPanelVisible)
        return;
    // Changed before the event, so listeners that ask see the new state, and one that requests the
    // same state again causes no second event.
    _isPanelVisible = isVisible;
    PanelVisibilityChanged(isVisible);
}

} // namespace Tarmora
