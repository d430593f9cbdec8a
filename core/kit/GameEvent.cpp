#include "core/kit/GameEvent.h"

#include "core/kit/GameEventObserver.h"

#include <algorithm>

namespace Tarmora::Dialog
{

void GameEvent::Raise()
{
    // A response may switch observers off, and so make the list shorter.
    for (std::size_t i = _observers.size(); i-- > 0;)
        if (i < _observers.size())
            _observers[i]->OnRaised();
}

void GameEvent::AddListener(GameEventObserver& observer) { _observers.emplace_back(observer); }

void GameEvent::RemoveListener(GameEventObserver& observer)
{
    const auto found = std::ranges::find(_observers, Engine::Ref<GameEventObserver>(observer));
    if (found != _observers.end())
        _observers.erase(found);
}

} // namespace Tarmora::Dialog
