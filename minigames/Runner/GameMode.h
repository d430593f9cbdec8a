#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/Runner/RunnerController.h"

namespace Tarmora::Runner
{

// The traveller surfs on a suitcase down a pier to the plane, through stars and past obstacles. It can't be lost: a
// crash completes the level, too.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _runnerController->StartGame(); }

    Engine::Ref<RunnerController> _runnerController;
};

} // namespace Tarmora::Runner
