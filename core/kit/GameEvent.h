#pragma once

#include "engine/objects/Asset.h"

#include <vector>

namespace Tarmora::Dialog
{

class GameEventObserver;

// Something that happens in a level: code raises it, and what comes of it is wired in data.
class GameEvent final : public Engine::Asset
{
public:
    // The last listener comes first. One that is switched off before its turn hears nothing.
    void Raise();

    // One that is added twice hears it twice.
    void AddListener(GameEventObserver& observer);
    void RemoveListener(GameEventObserver& observer);

private:
    std::vector<Engine::Ref<GameEventObserver>> _observers;
};

} // namespace Tarmora::Dialog
