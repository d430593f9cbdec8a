/*
 * Builds a level from its template, passes touches to the buses' lines and decides how the level
 * ends. Once every bus has a line to a plane, all crowds set off together; the level is won when
 * every bus has completed, and lost when passengers meet. Init comes before StartGame, which opens
 * the level to touches by setting _isCanPlay.
 */
#include "minigames/BoardingThePlane/GameController.h"

#include "core/VibrationManager.h"
#include "core/kit/WaitOutPause.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "minigames/BoardingThePlane/Plane.h"

#include <algorithm>
#include <utility>

namespace Tarmora::BoardingThePlane
{

using namespace Engine;
using namespace std::chrono_literals;

void GameController::Describe(Fields<GameController>& fields) { fields.Add<&GameController::_boomFx>(); }

// --- Building the level ---

void GameController::Init(const SceneObject& optionTemplate, const GameModeConfig& gameConfig)
{
    _levelInstance = Copy(optionTemplate, Object()).SetLocalPosition(Vector3(0)).Get<LevelInstance>();
    CreatePlanes(gameConfig);
    CreateBuses(gameConfig);
}

void GameController::CreatePlanes(const GameModeConfig& gameConfig)
{
    int number = 0;
    for (const PlaneData& data : _levelInstance->PlaneData)
        Copy(*gameConfig.PlaneTemplate.Get()).PutInto(data.Parent).Get<Plane>()->Init(data, number++);
}

void GameController::CreateBuses(const GameModeConfig& gameConfig)
{
    int number = 0;
    for (const BusData& data : _levelInstance->BusData) {
        // The number is also the index by which BusOnSelected finds this entry. A deque leaves its
        // elements in place as it grows at the end, and the handlers that each BusLogic has bound
        // to itself depend on that.
        BusLogic& logic = _busControllers.emplace_back(gameConfig, *_levelInstance, data, number++, Camera::Main());
        logic.Bus().Selected.Add<&GameController::BusOnSelected>(*this);
        logic.Bus().FacedCharacters.Add<&GameController::BusOnFacedCharacters>(*this);
        logic.Completed.Add<&GameController::BusControllerOnCompleted>(*this);
        logic.TargetFound.Add<&GameController::BusControllerOnTargetFound>(*this);
    }
}

void GameController::OnDestroyed()
{
    for (BusLogic& logic : _busControllers)
        logic.DrawController().GiveBack();
}

// --- Play ---

void GameController::OnUpdate()
{
    if (!_isCanPlay || _isGameCompleted)
        return;
    for (BusLogic& logic : _busControllers)
        if (logic.IsDrawingLine())
            logic.Update();
}

void GameController::PauseGamePlay()
{
    _isCanPlay = false;
    for (const BusLogic& logic : _busControllers)
        logic.Bus().StopAllCharacters();
}

void GameController::ResumeGamePlay()
{
    // If a pause ends in the half second between the collision and the defeat, the crowds must
    // stay where they are.
    if (_hasCollided)
        return;
    _isCanPlay = true;
    for (const BusLogic& logic : _busControllers)
        logic.Bus().ResumeAllCharacters();
}

void GameController::BusOnSelected(int number)
{
    BusLogic& logic = BusController(static_cast<std::size_t>(number));
    // Once the crowd is on its way, its line can no longer be removed by a touch.
    if (_isCanPlay && !logic.IsMoving())
        logic.Selected();
}

void GameController::BusControllerOnTargetFound()
{
    // With three buses, the first two finished lines return here, and the third sends off all
    // three crowds.
    if (!std::ranges::all_of(_busControllers, &BusLogic::IsTargetFound))
        return;
    for (BusLogic& logic : _busControllers)
        logic.MovePassengers();
}

// --- The two ends ---

void GameController::BusControllerOnCompleted()
{
    if (std::ranges::all_of(_busControllers, &BusLogic::IsComplete))
        Complete();
}

void GameController::Complete()
{
    // The last bus and an outside call can both lead here; the exchange lets Completed go out only
    // once.
    if (std::exchange(_isGameCompleted, true))
        return;
    _isCanPlay = false;
    Completed();
}

Task<> GameController::BusOnFacedCharacters(Ref<Passenger> passenger)
{
    // After a win, a defeat or a pause, meetings no longer count. _isCanPlay stays true during the
    // delay below, so the second passenger's report passes this check too and ends in OnDefeat.
    if (!_isCanPlay)
        co_return;
    _hasCollided = true;
    _boomFx->Play();
    _boomFx->Object().SetPosition(passenger->TopPoint->Position());
    VibrationManager::Vibrate(Ambrell::HapticType::Failure);
    for (BusLogic& logic : _busControllers) {
        logic.Bus().StopAllCharacters();
        // Clearing the line also frees the plane, because CanceledLine reaches BusLogic.
        logic.Clear();
    }
    co_await Delay(500ms);
    co_await OnDefeat();
}

Task<> GameController::OnDefeat()
{
    // Both passengers report their meeting.
    if (std::exchange(_isDefeat, true))
        co_return;
    // Play is closed before the wait, so nothing can be drawn while a pause holds back the Defeat
    // event.
    _isCanPlay = false;
    co_await WaitOutPause();
    Defeat();
}

} // namespace Tarmora::BoardingThePlane
