#pragma once

#include "core/StateMachine.h"
#include "core/kit/TutorialHand.h"
#include "core/modes/BaseGameMode.h"
#include "minigames/SuitcasePacking/suitcase/Suitcase.h"
#include "minigames/SuitcasePacking/things/Table.h"

namespace Tarmora::SuitcasePacking
{

class StateMachine final : public Ambrell::DesignPatterns::StateMachine
{};

// A heap of things lies before an open suitcase, and the player drags them in until no gap is left. A larger load
// gets a cloth strapped over it, and a second layer. It can't be lost.
class GameMode final : public BaseGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override;
    void PauseGamePlay() override;
    void ResumeGamePlay() override;

    void InitGame();
    // The ends of the states, in the order of the play.
    void SuitcasePackLevel1OnPacked();
    void CloseCoverMiddleOnComplete();
    void LockingDiaphragmOnComplete();
    void SuitcasePackLevel2OnPacked();
    void CloseCoverTopOnComplete() { CompleteGame().Forget(); }
    Engine::Task<> CompleteGame();

    Engine::Ref<Suitcase> _suitcase;
    Engine::Ref<Table> _table;
    Engine::Ref<WeightSuitcases::TutorialHand> _tutorialHand;
    Engine::Ref<Engine::SceneObject> _camerasTransform;
    // Leaves room for the banner below the heap.
    Engine::Vector3 _cameraPositionWithBanner{-0.2f, 0, 0};
    StateMachine _gameStates;
    bool _showTwoLevels = false;
};

} // namespace Tarmora::SuitcasePacking
