#pragma once

#include "engine/tasks/Routine.h"
#include "engine/tweens/Tween.h"
#include "minigames/Runner/OfficerFigure.h"

namespace Tarmora::Runner
{

// The officer's chase. He keeps about three units behind the rider, and catches up only after a crash.
class Security final : public Engine::Component
{
public:
    // The pack has the obstacles that he runs around.
    void Init(Engine::SceneObject& characterTransform, const Engine::SceneObject& pack,
              const std::vector<Engine::Ref<Star>>& stars);
    // Starts the chase.
    void OnLoaded();
    void StopFollowToTarget();
    // Ends it with a dash to that point behind the fallen rider.
    void Move(const Engine::Vector3& characterPosition);

    void PauseGamePlay();
    void ResumeGamePLay();

    static void Describe(Engine::Fields<Security>& fields);

private:
    void OnUpdate() override;
    Engine::Task<> GetRandomSpeed();

    Engine::Ref<OfficerFigure> _figure;

    Engine::Ref<Engine::SceneObject> _characterTransform;
    Engine::Routine _speedRoutine;
    Engine::Tween _policeMoveSequence;
    float _speed = 7;
    bool _isFollowCharacter = false;
};

} // namespace Tarmora::Runner
