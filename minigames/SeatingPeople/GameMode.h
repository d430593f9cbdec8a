#pragma once

#include "core/modes/ControlledGameMode.h"
#include "engine/objects/Static.h"
#include "minigames/SeatingPeople/DebugLevelType.h"
#include "minigames/SeatingPeople/GameController.h"

namespace Tarmora::SeatingPeople
{

// A cabin, and a queue in its aisle: the player draws each passenger's way to his seat. It can't be lost.
class GameMode final : public ControlledGameMode
{
public:
    // The next level is this cabin instead of its option, seen from straight above.
    static inline auto& DebugLevelType = Engine::Static(SeatingPeople::DebugLevelType::None);

    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->OnLoaded(); }
    Engine::Task<> SkipLevel() override;
    void OnDestroyed() override;

    Engine::Ref<GameController> _gameController;
    Engine::Ref<Engine::SceneObject> _camerasTransform;
};

} // namespace Tarmora::SeatingPeople
