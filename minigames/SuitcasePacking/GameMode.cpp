/*
 * Runs the packing game as a chain of states, each of which raises an event at its end that moves
 * the machine on. With one layer the chain is PackingLevel1, CloseCover; with two it is
 * PackingLevel1, UnrollDiaphragm, LockDiaphragm, PackingLevel2, CloseCover. Load prepares the
 * scene and the states, OnLoaded enters the first, and CompleteGame follows the last.
 */
#include "minigames/SuitcasePacking/GameMode.h"

#include "core/kit/WaitOutPause.h"
#include "engine/objects/Values.h"
#include "minigames/SuitcasePacking/GameModeConfig.h"
#include "minigames/SuitcasePacking/states/CloseCover.h"
#include "minigames/SuitcasePacking/states/LockDiaphragm.h"
#include "minigames/SuitcasePacking/states/PackingLevel.h"
#include "minigames/SuitcasePacking/states/UnrollDiaphragm.h"

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

namespace
{

constexpr float TargetShadowDistance = 7;

} // namespace

void GameMode::Describe(Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>()
        .Add<&GameMode::_suitcase, &GameMode::_table, &GameMode::_tutorialHand, &GameMode::_camerasTransform>();
}

void GameMode::Load(int optionIndex)
{
    // First, since the table puts its walls where the screen ends.
    _camerasTransform->SetPosition(_cameraPositionWithBanner);
    SetShadowDistance(TargetShadowDistance);

    const Option& option = RequireOption<GameModeConfig>(optionIndex);
    _showTwoLevels = option.ShowTwoLevels;
    _table->Init(option.Things, TableInfo::GetData(option.TableColor));
    _suitcase->Init(option);
    // The states come last, since their constructors already reach into the suitcase for its
    // layers and locks.
    InitGame();
}

void GameMode::InitGame()
{
    const Stage stage{_suitcase, _table, _tutorialHand};
    // All five are made whatever the option says, so the suitcase is asked for its second layer
    // even when only one is packed.
    const auto level1 = std::make_shared<PackingLevel1>(stage);
    const auto level2 = std::make_shared<PackingLevel2>(stage);
    const auto unroll = std::make_shared<UnrollDiaphragm>(stage);
    const auto lock = std::make_shared<LockDiaphragm>(stage);
    const auto close = std::make_shared<CloseCover>(stage);

    level1->Packed.Add<&GameMode::SuitcasePackLevel1OnPacked>(*this);
    level2->Packed.Add<&GameMode::SuitcasePackLevel2OnPacked>(*this);
    unroll->Complete.Add<&GameMode::CloseCoverMiddleOnComplete>(*this);
    lock->Complete.Add<&GameMode::LockingDiaphragmOnComplete>(*this);
    close->Complete.Add<&GameMode::CloseCoverTopOnComplete>(*this);

    _gameStates.AddState(level1);
    if (_showTwoLevels) {
        _gameStates.AddState(level2);
        _gameStates.AddState(unroll);
    }
    // A game with one layer never enters this state, as only the end of UnrollDiaphragm leads to
    // it.
    _gameStates.AddState(lock);
    _gameStates.AddState(close);
}

void GameMode::OnLoaded()
{
    // The table starts first, because PackingLevel1 reads its hint point as soon as it is entered.
    _table->StartGame();
    _gameStates.ChangeState<PackingLevel1>();
}

void GameMode::SuitcasePackLevel1OnPacked()
{
    if (_showTwoLevels)
        _gameStates.ChangeState<UnrollDiaphragm>();
    else
        _gameStates.ChangeState<CloseCover>();
}

// The cloth has been unrolled; the cover itself is still open.
void GameMode::CloseCoverMiddleOnComplete() { _gameStates.ChangeState<LockDiaphragm>(); }

void GameMode::LockingDiaphragmOnComplete() { _gameStates.ChangeState<PackingLevel2>(); }

void GameMode::SuitcasePackLevel2OnPacked() { _gameStates.ChangeState<CloseCover>(); }

Task<> GameMode::CompleteGame()
{
    co_await _suitcase->PlayFinalAnimation();
    co_await WaitOutPause();
    Complete();
}

void GameMode::PauseGamePlay()
{
    BaseGameMode::PauseGamePlay();
    // The hand is paused separately from the base mode, and only if it is in the middle of a
    // gesture.
    if (_tutorialHand->IsPlaying())
        _tutorialHand->PauseAnimation();
}

void GameMode::ResumeGamePlay()
{
    BaseGameMode::ResumeGamePlay();
    if (_tutorialHand->IsPlaying())
        _tutorialHand->ResumeAnimation();
}

} // namespace Tarmora::SuitcasePacking
