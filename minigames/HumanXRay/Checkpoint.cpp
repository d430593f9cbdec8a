/*
 * Runs the queue of passengers, and the scenes that one of them plays with the guard. Init fills
 * the queue, MoveAll calls the front one up, and ReleaseCurrentCharacter takes him out of it.
 * _currentCharacter still refers to him after that, so he can go on with his scene. The scenes may
 * finish while somebody is still walking off.
 */
#include "minigames/HumanXRay/Checkpoint.h"

#include "core/kit/WaitOutPause.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Flag.h"
#include "engine/tasks/Waits.h"

namespace Tarmora::HumanXRay
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

constexpr float DistanceZ = 1, MoveSpeed = 1;

Tween Send(CharacterXRay& passenger, const Vector3& place, bool isAnimated)
{
    if (isAnimated)
        return passenger.Move(place, 0.5f, MoveSpeed);
    // Placed at once, with an empty tween as there is no motion to wait for.
    passenger.SetLocalPosition(place);
    return {};
}

} // namespace

void Checkpoint::Describe(Fields<Checkpoint>& fields)
{
    fields.Add<&Checkpoint::_characterTransform, &Checkpoint::_endPointTransform, &Checkpoint::_security,
               &Checkpoint::_positionNearCharacter, &Checkpoint::_securityEndPosition>();
}

void Checkpoint::Init(const std::vector<Option::CharacterData>& data)
{
    // The first stands at z 0, the next at -1, then -2, in the order of the data.
    float z = 0;
    for (const Option::CharacterData& entry : data) {
        CharacterXRay& passenger =
            *Copy(*entry.Template.Get()).PutInto(_characterTransform, {0, 0, z}).Get<CharacterXRay>();
        passenger.Init();
        _charactersQueue.emplace_back(passenger);
        z -= DistanceZ;
    }
    _security->Init();
}

Tween Checkpoint::MoveAll(bool isAnimated)
{
    if (IsEmpty())
        return {};
    // The front one stays in the queue, so a second call without a release between them would call
    // up the same passenger.
    _previousCharacter = std::exchange(_currentCharacter, _charactersQueue.front());
    // The others step up by one place, as from -1 to 0, which the front one leaves.
    for (const Ref<CharacterXRay>& waiting : _charactersQueue)
        if (waiting != _currentCharacter)
            Send(*waiting, waiting->LocalPosition() + Vector3(0, 0, DistanceZ), isAnimated);
    return Send(*_currentCharacter, _endPointTransform->LocalPosition(), isAnimated);
}

void Checkpoint::ReleaseCurrentCharacter()
{
    // Before the first MoveAll there is no current passenger, and nobody is dropped.
    if (_currentCharacter && !IsEmpty())
        _charactersQueue.pop_front();
}

Task<> Checkpoint::ShowAnimationArrest()
{
    _currentCharacter->PlayFearAnimation();
    // Not awaited: he turns while the guard is already coming.
    _currentCharacter->Rotate(Side::Right);
    co_await _security->MoveToPoint(_positionNearCharacter->Position());
    _security->PlayAttack();
    co_await Delay(500ms);
    co_await WaitOutPause();

    co_await _currentCharacter->ShowAnimationFalling();
    co_await _currentCharacter->ShowAnimationGettingUp(1.5f, 0.8f);

    // The turn, his walk and the guard's leaving overlap, and the task ends some 0.3 seconds into
    // them.
    _currentCharacter->Rotate(Side::Left);
    _currentCharacter->Move(Side::Left);
    _security->GoBehindScenes(_securityEndPosition->Position());
    co_await Delay(300ms);
    co_await WaitOutPause();
}

Task<> Checkpoint::ShowExplosionAnimation()
{
    Flag blast;
    // The cutscene is left to run by itself; this task waits only for the blast, not for him to
    // get up and leave.
    _currentCharacter->RunCutsceneWithExplosion([blast] { blast.Raise(); }).Forget();
    co_await blast;
}

Task<> Checkpoint::PlayVictoryAnimation()
{
    co_await _currentCharacter->PlayVictoryAnimation();
    co_await _currentCharacter->RotateAndMove(Side::Right);
}

void Checkpoint::PauseGamePlay()
{
    _security->PauseGamePlay();
    // The previous passenger may still be walking off when the next is called up, so both are
    // held.
    for (const Ref<CharacterXRay>& passenger : {_currentCharacter, _previousCharacter})
        if (passenger)
            passenger->PauseGamePlay();
}

void Checkpoint::ResumeGamePlay()
{
    _security->ResumeGamePlay();
    for (const Ref<CharacterXRay>& passenger : {_currentCharacter, _previousCharacter})
        if (passenger)
            passenger->ResumeGamePlay();
}

} // namespace Tarmora::HumanXRay
