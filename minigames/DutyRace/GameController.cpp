/*
 * Runs one race from building the level to the end of the checkout. Init copies the level and the
 * runner and connects the events; the first accepted tap sets him off. Things he touches are
 * counted and stored, and a basket or bag changes where they go. The finish starts a chain of
 * waits: the runner stops, goods are hung above the belt, the camera swings over and pans along
 * it, and then Complete is raised. The camera's tween is kept in one member, so Pause and Resume
 * reach whichever part is running.
 */
#include "minigames/DutyRace/GameController.h"

#include "core/VibrationManager.h"
#include "core/kit/WaitOutPause.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::DutyRace
{

using namespace Engine;
using Ambrell::HapticType;

namespace
{

// Where the camera begins its pan. Every level's checkout is built to be seen from here.
constexpr Vector3 CheckoutPosition{-6.6f, 6.1f, 74.2f};
constexpr Vector3 CheckoutAngles{20, -63.66f, 0};

constexpr float OutOfSightY = 219;

} // namespace

void GameController::Describe(Fields<GameController>& fields)
{
    fields.Add<&GameController::_cameraController, &GameController::_tapArea, &GameController::_moveFx>();
}

void GameController::Init(const GameModeConfig& config, const Option& option)
{
    _cameraController->Init();
    _tapArea->Down.Add<&GameController::TapAreaOnDown>(*this);

    _levelInstance = Copy(*option.LevelTemplate.Get(), Object()).Get<LevelInstance>();
    // Taken once, without inactive things. Its size is what the hands' weight is measured against,
    // and the belt's goods come from it too.
    _things = _levelInstance->ThingTransform->FindAll<Thing>(Search::ActiveOnly);
    _conveyorBelt = _levelInstance->ConveyorBelt;
    _conveyorBelt->Init();
    CreateCharacter(config, option);

    // Comes after the camera's Init, which has saved the normal framing by then. The wall is
    // lifted far away, out of the low camera's view.
    if (LowCamera) {
        _cameraController->SetValuesForCreative();
        _levelInstance->WallTransform->SetLocalPositionY(OutOfSightY);
    }
}

void GameController::CreateCharacter(const GameModeConfig& config, const Option& option)
{
    const LevelInstance& level = *_levelInstance;
    _characterController = Copy(*option.CharacterTemplate.Get(), level.CharacterTransform).Get<CharacterController>();
    _characterController->Init(option.BagData, *config.BagTemplate.Get(), VertexPath::Smooth(level.RoadPath),
                               level.WidthRoad, *_moveFx);
    _characterController->Complete.Add<&GameController::CharacterOnComplete>(*this);
    _characterController->ItemFound.Add<&GameController::CharacterOnItemFound>(*this);
    _characterController->StorageFound.Add<&GameController::CharacterOnStorageFound>(*this);
    _cameraController->SetTarget(_characterController->CharacterTransform());
}

void GameController::Pause()
{
    _characterController->Pause();
    _cameraSequence.Pause();
    _conveyorBelt->Pause();
}

void GameController::Resume()
{
    _characterController->Resume();
    _cameraSequence.Play();
    _conveyorBelt->Resume();
}

void GameController::TapAreaOnDown()
{
    // A tap that comes too early leaves the handler in place, so a later one can still start him.
    if (!_canMove)
        return;
    _characterController->StartMove();
    // Only the start needs this event; steering reads the pointer itself.
    _tapArea->Down.Remove<&GameController::TapAreaOnDown>(*this);
}

void GameController::CharacterOnItemFound(Thing& thing)
{
    // Touching a thing again must not count or store it twice.
    if (thing.IsFound())
        return;
    ++_countThingCollected;
    thing.OnFound();
    if (_characterController->CurrentStorage() == TypeStorageLocation::Bag) {
        // The hands sink as the bags fill: with 5 of 20 things the share is 0.25, and the weight
        // goes from 0.95 to 0.7. With a basket the weight is left alone, since the carrying pose
        // has set it to 0.
        const float share = static_cast<float>(_countThingCollected) / static_cast<float>(_things.size());
        _characterController->SetWeightForHands(DutyRaceCharacter::MaxWeightForHands - share, true);
    }
    _characterController->CollectorGoods->AddThing(thing);
    VibrationManager::Vibrate(HapticType::LightImpact);
}

void GameController::CharacterOnStorageFound(BaseStorageItems& storage)
{
    VibrationManager::Vibrate(HapticType::LightImpact);
    _characterController->ChangeStorage(storage).Forget();
}

Task<> GameController::CharacterOnComplete()
{
    // Removed before the first wait, so that a second touch of the finish can't start the checkout
    // again.
    _characterController->Complete.Remove<&GameController::CharacterOnComplete>(*this);
    // A touch is told one frame after the step that led to it, and a pause may have begun in between.
    co_await WaitOutPause();
    // Not awaited, so his hands come down while the checkout is already starting.
    _characterController->CompleteMove().Forget();
    VibrationManager::Vibrate(HapticType::Success);
    co_await RunConveyorStage();
}

Task<> GameController::RunConveyorStage()
{
    _canMove = false;
    _levelInstance->Cashier->ShowHappyAnimation();
    _cameraController->RemoveTarget();
    // Before the sweeper starts, so that the goods hang in place when it comes.
    _conveyorBelt->GenerateItems(GetThingsByPercentage(1));
    _conveyorBelt->StartAnimationMovementObjects(3.8f, Ease::InOutQuad, 0.5f);

    _cameraSequence = SwingToBelt();
    co_await _cameraSequence;
    // Built only after the swing has ended, because the pan's target is reckoned from where the
    // camera is then.
    _cameraSequence = PanAlongBelt();
    co_await _cameraSequence;
    Complete();
}

std::vector<Ref<Thing>> GameController::GetThingsByPercentage(float percentage) const
{
    const auto end = static_cast<std::size_t>(static_cast<float>(_things.size()) * percentage);
    std::vector<Ref<Thing>> things;
    // Takes every second thing from the front part of the list, collected or not: 20 things at 1
    // give the 10 with even indices. A percentage above 1 would read past the end.
    for (std::size_t i = 0; i < end; i += 2)
        things.push_back(_things[i]);
    return things;
}

Tween GameController::SwingToBelt()
{
    SceneObject& camera = _cameraController->MainCamera();
    return Sequence().Append(MoveTo(camera, CheckoutPosition, 1.5f)).Join(RotateTo(camera, CheckoutAngles, 1.5f));
}

Tween GameController::PanAlongBelt()
{
    SceneObject& camera = _cameraController->MainCamera();
    return MoveZ(camera, camera.Position().z + _conveyorBelt->TargetDistance(), 4)
        .Ease(Ease::InOutQuad)
        .OnUpdated(*this, &GameController::FirePassedSegment);
}

// One for each unit of the pan, the first at its very start.
void GameController::FirePassedSegment()
{
    const float length = _conveyorBelt->TargetDistance();
    // Starting one unit early makes the share 1 / length when the pan begins. With 10 segments the
    // length is 11, and the share at 74.2 is 1/11.
    const float start = CheckoutPosition.z - 1;
    const float share = InverseLerp(start, start + length, _cameraController->MainCamera().Position().z);
    if (share - _firedShare < 1 / length)
        return;
    // Keeps the share actually reached, so the next segment waits for a full unit from here. One
    // update fires one segment at most, however far the camera has moved.
    _firedShare = share;
    _conveyorBelt->RunSegmentFx(_nextSegment++);
}

} // namespace Tarmora::DutyRace
