/*
 * Keeps a list of observers and calls them from last to first when the event is raised.
 */
#include "core/kit/GameEvent.h"

#include "core/kit/GameEventObserver.h"

#include <algorithm>

namespace Tarmora::Dialog
{

void GameEvent::Raise()
{
    // A response may switch observers off and on.
    const std::vector<Engine::Ref<GameEventObserver>> observers = _observers;
    // The copy gives the order, and the live list decides who still hears it: of A, B and C, if C
    // switches A off, only B follows.
    for (auto observer = observers.rbegin(); observer != observers.rend(); ++observer)
        if (std::ranges::find(_observers, *observer) != _observers.end())
            (*observer)->OnRaised();
}

void GameEvent::AddListener(GameEventObserver& observer) { _observers.emplace_back(observer); }

void GameEvent::RemoveListener(GameEventObserver& observer)
{
    // An observer that isn't listed changes nothing.
    const auto found = std::ranges::find(_observers, Engine::Ref<GameEventObserver>(observer));
    if (found != _observers.end())
        _observers.erase(found);
}

} // namespace Tarmora::Dialog
