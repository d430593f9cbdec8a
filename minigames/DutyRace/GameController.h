#pragma once

#include "core/kit/TapArea.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Static.h"
#include "minigames/DutyRace/CameraController.h"
#include "minigames/DutyRace/CharacterController.h"
#include "minigames/DutyRace/GameModeConfig.h"
#include "minigames/DutyRace/LevelInstance.h"

#include <vector>

namespace Tarmora::DutyRace
{

// Runs a level: the start at the first press, the shopping, and the camera's flight along the checkout.
class GameController final : public Engine::Component
{
public:
    // For recordings: from the next level on the run is seen level, from close behind.
    static inline bool& LowCamera = Engine::Static(false);

    Engine::Event<> Completed;

    void Init(const GameModeConfig& config, const Option& option);
    // From now on a press starts the runner.
    void RunGame() { _canMove = true; }
    void Pause();
    void Resume();
    // Ends what the level still awaits.
    void SkipLevel() { OwnScene()->EndTasks(); }
    void Complete() { Completed(); }

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void CreateCharacter(const GameModeConfig& config, const Option& option);

    void TapAreaOnDown();
    void CharacterOnItemFound(Thing& thing);
    void CharacterOnStorageFound(BaseStorageItems& storage);
    Engine::Task<> CharacterOnComplete();

    Engine::Task<> RunConveyorStage();
    // Every second one of that share of the level's goods, collected or not.
    std::vector<Engine::Ref<Thing>> GetThingsByPercentage(float percentage) const;
    Engine::Tween SwingToBelt();
    Engine::Tween PanAlongBelt();
    void FirePassedSegment();

    Engine::Ref<CameraController> _cameraController;
    Engine::Ref<TapArea> _tapArea;
    Engine::Ref<Engine::ParticleSystem> _moveFx;

    Engine::Ref<LevelInstance> _levelInstance;
    Engine::Ref<CharacterController> _characterController;
    Engine::Ref<ConveyorBelt> _conveyorBelt;
    std::vector<Engine::Ref<Thing>> _things;
    int _countThingCollected = 0;
    bool _canMove = false;
    Engine::Tween _cameraSequence;
    // The segment that fires next, and the share of the pan at which the last one did.
    int _nextSegment = 0;
    float _firedShare = 0;
};

} // namespace Tarmora::DutyRace
