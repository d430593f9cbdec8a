#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/WiredCall.h"

#include <vector>

namespace Tarmora::Dialog
{

class GameEvent;

// While it is switched on, answers an event with the calls that data has wired to it.
class GameEventObserver final : public Engine::Component
{
public:
    void OnRaised();

    static void Describe(Engine::Fields<GameEventObserver>& fields);

private:
    void OnEnabled() override;
    void OnDisabled() override;

    Engine::Ref<Dialog::GameEvent> GameEvent;
    std::vector<Engine::WiredCall> Response;
};

} // namespace Tarmora::Dialog
