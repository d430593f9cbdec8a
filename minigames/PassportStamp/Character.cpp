/*
 * Plays one passenger's visit, from the queue to the exit. Init comes first; then either
 * InitFirstCharacter stands him at the desk or MoveToTable walks him there, and both record
 * whether he is the last. TakePassport and RotateAndMove play out the verdict. The tasks string
 * together walks, fixed delays and animation triggers, so their times depend on each other.
 */
#include "minigames/PassportStamp/Character.h"

#include "core/kit/WaitOutPause.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::PassportStamp
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

constexpr float TimeScale = 1.25f;
constexpr float StepTime = 0.5f, MoveTime = 1.2f, ExitTime = 3;
constexpr auto LowerHandDurationAnimation = 400ms;
constexpr float AngleRotateY = 180; // facing the desk
constexpr float FacingRight = 90, FacingLeft = -90;
constexpr float OutOfViewX = 1.3f;

} // namespace

void Character::Describe(Fields<Character>& fields) { fields.Add<&Character::_passportContainer>(); }

void Character::Init(SceneObject& parent, const Vector3& position, PassportStamp::Passport& passport,
                     const std::string& characterSprite, int indexHiddenStamp, bool isCorrectPhoto)
{
    Object().PutUnder(parent).SetLocalScale(1).SetLocalRotationY(AngleRotateY).SetPosition(position);
    _passport = passport;
    passport.Init(*_passportContainer, characterSprite, indexHiddenStamp, isCorrectPhoto);
}

void Character::InitFirstCharacter(const Vector3& position, const Vector3& movePassportPosition, bool isLastCharacter)
{
    Object().SetPosition(position);
    _passport->InitFirstPassport(movePassportPosition);
    _isLastCharacter = isLastCharacter;
    // The walk and the hand-over of MoveToTable are skipped for him, so his reaction to a wrong
    // photo is triggered here.
    if (!_passport->IsCorrectPhoto())
        Trigger("Fear");
}

Task<> Character::Step(Vector3 endPosition)
{
    SetWalking(true);
    co_await Begin(StraightTo(endPosition, StepTime), TimeScale);
    SetWalking(false);
}

Task<> Character::MoveToTable(Vector3 endCharacterMovePosition, Vector3 takePassportPosition,
                              Vector3 movePassportPosition, bool isLastCharacter)
{
    _isLastCharacter = isLastCharacter;
    SetWalking(true);
    co_await Begin(StraightTo(endCharacterMovePosition, MoveTime), TimeScale);
    SetWalking(false);
    Trigger("Take");
    // The passport's way to the desk isn't awaited. The arm follows its own clock: it is lowered
    // after 500 ms, and the waiting pose comes 400 ms later.
    _passport->GivePassport(takePassportPosition, movePassportPosition);
    co_await Delay(500ms);
    Trigger("LowerHand");
    co_await Delay(LowerHandDurationAnimation);
    Trigger(_passport->IsCorrectPhoto() ? "Idle" : "BeAfraid");
}

void Character::SelectFinalState(StampType stampType)
{
    if (stampType == StampType::ConsentStamp)
        Trigger("Victory");
}

Task<> Character::TakePassport(Vector3 movePassportPosition)
{
    Trigger("Take");
    // The hand stays out until the passport is back, and is lowered after that.
    co_await _passport->TakePassport(_passportContainer, movePassportPosition);
    Trigger("LowerHand");
    co_await Delay(LowerHandDurationAnimation);
}

Task<> Character::RotateAndMove(Vector3 endPosition, bool isValidStamp)
{
    co_await WaitOutPause();
    SetWalking(true);
    if (isValidStamp) {
        Trigger("Move");
        // Not awaited: the task ends while he is still walking, so the caller can go on with the
        // next passenger.
        Begin(Sequence().Append(Turn(FacingRight, 0.35f)).Append(WalkOut(endPosition)), TimeScale);
    } else {
        co_await FallAndGetUp().TimeScale(TimeScale);
        // A pause may have begun during the fall, so it is waited out again before the walk
        // starts.
        co_await WaitOutPause();
        Begin(WalkOut(endPosition), TimeScale);
    }
}

void Character::HideInScene()
{
    // The absolute value covers the exits on both sides: x = -1.4 counts like 1.4. The flag stays
    // set once raised.
    if (_isLastCharacter && std::abs(Object().Position().x) > OutOfViewX)
        _isMoveComplete = true;
}

Tween Character::Turn(float angle, float seconds)
{
    return RotateLocal(Object(), {0, angle, 0}, seconds).Ease(Ease::InOutCubic);
}

// The steps run one after the other and add up to 0.5 + 1.2 + 0.7 + 0.4 = 2.8 seconds before the
// caller's time scale.
Tween Character::FallAndGetUp()
{
    return Sequence()
        .Append(Turn(FacingRight, 0.5f))
        .AppendCallback(*this, [this] { Trigger("Fall"); })
        .AppendInterval(1.2f)
        .AppendCallback(*this, [this] { Trigger("StandUp"); })
        .AppendInterval(0.7f)
        .AppendCallback(*this, [this] { Trigger("Move"); })
        .Append(Turn(FacingLeft, 0.4f));
}

Tween Character::WalkOut(const Vector3& endPosition)
{
    // Nobody waits for this walk, so its cleanup hangs on the tween itself.
    return StraightTo(endPosition, ExitTime).OnCompleted(*this, [this] {
        SetWalking(false);
        Object().SetActive(false);
    });
}

} // namespace Tarmora::PassportStamp
