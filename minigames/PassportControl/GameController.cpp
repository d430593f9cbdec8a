/*
 * Lets the player judge passengers by turning them: to the right if their profession is the
 * level's goal, otherwise to the left. StartGame begins a chain in which ShowNext brings one to
 * the desk, OnUpdate turns him with the finger, LetGo reads the decision, and Swipe sends him off
 * and calls ShowNext again, until the queue is empty and GiveVerdict ends the game. ShowNext sets
 * _isCanSwipe once the card is up and Swipe clears it, so nobody is judged twice.
 */
#include "minigames/PassportControl/GameController.h"

#include "core/VibrationManager.h"
#include "core/config/GameData.h"
#include "core/kit/WaitOutPause.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Log.h"
#include "engine/platform/Text.h"
#include "engine/tasks/After.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::PassportControl
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

constexpr float RotationSensitivity = 8.75f; // degrees for each unit of the finger's way
constexpr float DeadZone = 5;                // degrees of turn that choose no side

constexpr Color ArrowColor{0, 0.73f, 0.4f, 1};
constexpr Color Untinted{1, 1, 1, 1};
constexpr float ArrowOffsetX = 10; // how far outside its place a hidden arrow waits
constexpr float ArrowSlideTime = 0.35f;

// The arrows make room for the level's task, if that is shown in the middle of the screen.
bool ArrowsStartHidden() { return BaseGameMode::TaskViewType() != TaskViewType::Top; }

// Takes the turn away from the heading at the desk. Below 5 degrees either way it is None, but
// exactly 5 counts; 30 is Left, -30 is Right.
Direction DirectionOfTurn(float degrees)
{
    if (std::abs(degrees) < DeadZone)
        return Direction::None;
    return degrees > 0 ? Direction::Left : Direction::Right;
}

} // namespace

void GameController::Describe(Fields<GameController>& fields)
{
    using Self = GameController;
    fields.Add<&Self::_monitor, &Self::_charactersTransform, &Self::_curtain, &Self::_levelGoal, &Self::_uiPanel,
               &Self::_arrowTransform, &Self::_leftArrowTransform, &Self::_rightArrowTransform, &Self::_leftArrow,
               &Self::_rightArrow>();
}

void GameController::Init(const Option& option, const std::vector<GameModeConfig::GoalData>& goalInfo)
{
    for (const GameModeConfig::GoalData& data : goalInfo)
        _goalInfo.emplace(data.Type, data);
    _goal = option.GoalType();
    _levelGoal->SetValue(UpperCase(Monitor::GetGoal(_goal)));
    _characterController.Init(*_charactersTransform, option.Characters);
    _monitor->Init();

    // Half of the listed passengers, rounded up: 6 need 3 right decisions, 7 need 4.
    _countTarget = (static_cast<int>(option.Characters.size()) + 1) / 2;
    _uiPanel->Init(_countTarget, 0.74f);
    After(250ms, *this, [this] { _uiPanel->Show(); });

    _arrows = AnimatedPanels(*_arrowTransform);
    // Kept before HideArrows moves the arrows, since hiding and showing both reckon from these
    // places.
    _initLeftPosition = _leftArrowTransform->LocalPosition();
    _initRightPosition = _rightArrowTransform->LocalPosition();
    if (ArrowsStartHidden())
        HideArrows(false);
}

Task<> GameController::StartGame()
{
    if (ArrowsStartHidden())
        co_await ShowArrows(true);
    // Not awaited, so StartGame ends while the round goes on.
    ShowNext().Forget();
}

// --- A passenger ---

Task<> GameController::ShowNext()
{
    if (_characterController.IsEmpty())
        co_return co_await GiveVerdict();

    OpenCurtain();
    co_await _characterController.MoveAll();
    // Read after MoveAll, which changes the current passenger; his turns are measured from this
    // heading.
    _initCharacterRotation = Passenger().Object().LocalEulerAngles();
    ShowCard();
    _isCanSwipe = true;
    After(100ms, *this, [this] { ShowArraySequence(); });
}

void GameController::OpenCurtain()
{
    // A half narrows to 0.15, waits and widens again, 0.45 seconds in all. The sign is kept, or a
    // mirrored half would flip over.
    for (SceneObject* half : _curtain->Children()) {
        const float side = half->LocalScale().x < 0 ? -1.f : 1.f;
        Sequence()
            .Append(ScaleX(*half, 0.15f * side, 0.12f).Ease(Ease::OutCubic))
            .AppendInterval(0.13f)
            .Append(ScaleX(*half, side, 0.2f).Ease(Ease::OutCubic));
    }
}

void GameController::ShowCard()
{
    const ProfessionType profession = Passenger().ProfessionType();
    std::shared_ptr<Sprite> icon;
    if (const auto info = _goalInfo.find(profession); info != _goalInfo.end())
        icon = info->second.Sprite;
    else
        Log::Error("[PassportControl.GameController] GoalInfo has no " + NameOf(profession));
    // A profession without goal data still gets its card, but with an empty icon.
    _monitor->ShowInfo(Passenger().Name, profession, std::move(icon), profession == _goal);
}

Direction GameController::CorrectDirection() const
{
    return Passenger().ProfessionType() == _goal ? Direction::Right : Direction::Left;
}

// The finger is followed once more in the frame in which it lifts, so that its last way counts
// before LetGo decides. If it lifts during a pause or while swiping is off, the following ends and
// nothing is decided.
void GameController::OnUpdate()
{
    const bool isHeld = Pointer::IsHeld();
    if (_isCanSwipe && !BaseGameMode::Pause) {
        if (isHeld || _isFollowingFinger)
            FollowFinger();
        if (!isHeld && _isFollowingFinger)
            LetGo();
    }
    _isFollowingFinger = _isFollowingFinger && isHeld;
}

void GameController::FollowFinger()
{
    const Vector2 finger = Pointer::Place();
    // A finger that came down while the passenger was stepping up, or during a pause, counts from here.
    if (!std::exchange(_isFollowingFinger, true))
        _firstPressPosition = _currentPressPosition = finger;

    SceneObject& figure = Passenger().Object();
    // A finger going left lowers x and so raises the heading: 4 units left from 180 give 215, a
    // difference of 35 and thus Left. The limits of 90 and 270 are the headings that GoAway turns
    // to.
    const float turn = (finger.x - _currentPressPosition.x) * RotationSensitivity;
    const float heading = std::clamp(figure.LocalEulerAngles().y - turn, 90.f, 270.f);
    figure.SetLocalRotationY(heading);
    _currentPressPosition = finger;
    _currentTurnDifference = heading - _initCharacterRotation.y;
    const Direction direction = DirectionOfTurn(_currentTurnDifference);
    // The monitor hears of a change of side only; otherwise it would vibrate and start anew in
    // every frame.
    if (std::exchange(_currentDirection, direction) != direction)
        ChangeMonitorInfo(direction);
}

void GameController::ChangeMonitorInfo(Direction direction)
{
    const bool isCorrect = direction == CorrectDirection();
    VibrationManager::Vibrate(isCorrect ? Ambrell::HapticType::Success : Ambrell::HapticType::Warning, false);
    _monitorInfoSequence.Kill();
    _monitorInfoSequence =
        direction == Direction::None ? _monitor->ShowLastInfo(true) : _monitor->ToSeal(isCorrect, true);
}

// A turn within the dead zone decides nothing, and the player may try again with the same
// passenger. Beyond it, the finger's way from first to last place picks the side.
void GameController::LetGo()
{
    if (DirectionOfTurn(_currentTurnDifference) == Direction::None)
        return;
    _currentDirection = GetCharacterDirection(_currentPressPosition, _firstPressPosition);
    Swipe(_currentDirection).Forget();
}

// Here mousePosition is where the finger ended and swipePosition where it began: from 6 to 2 is
// -4, so Left. No way at all gives None, which Swipe refuses.
Direction GameController::GetCharacterDirection(Vector2 mousePosition, Vector2 swipePosition)
{
    const float way = mousePosition.x - swipePosition.x;
    if (way == 0)
        return Direction::None;
    return way < 0 ? Direction::Left : Direction::Right;
}

Task<> GameController::Swipe(Direction direction)
{
    if (direction == Direction::None) {
        Log::Error("Swipe None");
        co_return;
    }
    // Cleared before the first wait, so that neither OnUpdate nor a late ShowArraySequence acts on
    // a passenger who is leaving.
    _isCanSwipe = false;
    _arrowSequence.Kill();
    if (direction == CorrectDirection()) {
        ++_countCorrect;
        _uiPanel->UpdateInfo(true);
    }
    ChangeMonitorInfo(direction);
    co_await _characterController.GoAway(direction);
    ShowNext().Forget();
}

// --- The end ---

Task<> GameController::GiveVerdict()
{
    After(250ms, *this, [this] { _monitor->HideAll(); });
    co_await WaitOutPause();
    // A wrong decision costs no more than the missing point: of 7 passengers, 3 may be misjudged.
    if (_countCorrect < _countTarget)
        Lose();
    else
        Complete();
}

void GameController::Complete()
{
    ClearScreen();
    Completed();
}

void GameController::Lose()
{
    ClearScreen();
    Defeat();
}

void GameController::ClearScreen()
{
    HideArrows(false);
    _uiPanel->Hide();
}

// --- The arrows ---

void GameController::ShowArraySequence()
{
    // A quick player has decided already.
    if (!_isCanSwipe)
        return;
    const Ref<SpriteRenderer> arrow = CorrectDirection() == Direction::Right ? _rightArrow : _leftArrow;
    arrow->SetColor(ArrowColor);
    // Swipe kills the endless pulse at any point of its swing, so size and colour must be put
    // back. The lambda holds its own reference to the arrow, as the next passenger may need the
    // other one.
    const auto restore = [arrow] {
        arrow->Object().SetLocalScale(1);
        arrow->SetColor(Untinted);
    };
    // One round takes 0.75 seconds. It begins 100 ms after the card, and the game may have been
    // paused meanwhile, hence the last call.
    _arrowSequence = Sequence()
                         .Append(ScaleTo(arrow->Object(), 1.5f, 0.5f).Ease(Ease::InOutPulse))
                         .Join(Fade(arrow, 0, 0.5f).Ease(Ease::InOutPulse))
                         .AppendInterval(0.25f)
                         .Loops(Endless)
                         .OnEnded(*arrow, restore)
                         .SetPaused(BaseGameMode::Pause);
}

Tween GameController::ShowArrows(bool isAnimated)
{
    return Sequence()
        .Join(EnableArrow(true, isAnimated))
        .Join(MoveLocalX(_leftArrowTransform, _initLeftPosition.x, ArrowSlideTime).Ease(Ease::Linear))
        .Join(MoveLocalX(_rightArrowTransform, _initRightPosition.x, ArrowSlideTime).Ease(Ease::Linear));
}

void GameController::HideArrows(bool isAnimated)
{
    // Reckoned from the remembered places, so hiding twice moves nothing further: a left arrow at
    // -3 goes to -13.
    _leftArrowTransform->SetLocalPositionX(_initLeftPosition.x - ArrowOffsetX);
    _rightArrowTransform->SetLocalPositionX(_initRightPosition.x + ArrowOffsetX);
    EnableArrow(false, isAnimated);
}

Tween GameController::EnableArrow(bool value, bool isAnimated)
{
    return _arrows.SetShown(value, isAnimated, ArrowSlideTime, Ease::Linear);
}

} // namespace Tarmora::PassportControl
