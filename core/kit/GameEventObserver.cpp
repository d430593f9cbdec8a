/*
 * Listens to a GameEvent while it is enabled and runs the calls wired in Response, in their order,
 * when that is raised.
 */
#include "core/kit/GameEventObserver.h"

#include "core/kit/GameEvent.h"
#include "engine/objects/Guard.h"
#include "engine/objects/Values.h"

namespace Tarmora::Dialog
{

// GameEvent must be set before this runs.
void GameEventObserver::OnEnabled() { GameEvent->AddListener(*this); }
void GameEventObserver::OnDisabled() { GameEvent->RemoveListener(*this); }

void GameEventObserver::OnRaised()
{
    for (const Engine::WiredCall& call : Response)
        Engine::Guard(this, [&] { call.Run(); });
}

void GameEventObserver::Describe(Engine::Fields<GameEventObserver>& fields)
{
    fields.Add<&GameEventObserver::GameEvent, &GameEventObserver::Response>();
}

} // namespace Tarmora::Dialog
