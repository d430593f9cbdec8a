/*
 * Runs the stamp game from the queue to the last exit. Init builds the queue and stands the first
 * passenger at the desk; OnLoaded then turns on the stamps. OnUpdate passes the finger on to the
 * stamp in hand, and letting go over the passport starts a chain of tasks: OnStampDown, Step, then
 * MoveCharacterToTable for the next passenger or Complete if nobody waits. The stamps' colliders
 * are off from the verdict until the next passenger is ready.
 */
#include "minigames/PassportStamp/GameController.h"

#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/tasks/After.h"

namespace Tarmora::PassportStamp
{

using namespace Engine;
using namespace std::chrono_literals;

void GameController::Describe(Fields<GameController>& fields)
{
    using Self = GameController;
    fields.Add<&Self::_moveCollider, &Self::_tutorialHand, &Self::_uiPanel, &Self::_security,
               &Self::_securityMovePosition, &Self::_consentStamp, &Self::_rejectionStamp, &Self::_consentPrintTemplate,
               &Self::_rejectionPrintTemplate, &Self::_takePointPassport, &Self::_movePointPassport,
               &Self::_finalPointInTableCharacter, &Self::_finalPointCharacter, &Self::_failPointCharacter,
               &Self::_charactersParent, &Self::_charactersOffset>();
}

void GameController::Init(const Option& option)
{
    // CallNext takes the front of the queue without a check, so an empty option has to stop here.
    if (option.Units().empty())
        throw std::runtime_error("The option " + option.Name() + " has no passengers");
    _isShowTutorial = option.IsShowTutorial;
    _security->Init();
    _consentStamp->Init(_consentPrintTemplate);
    _rejectionStamp->Init(_rejectionPrintTemplate);
    for (const Ref<Stamp>& stamp : {_consentStamp, _rejectionStamp})
        stamp->SwitchedStamp.Add<&GameController::SwitchStamp>(*this);
    EnableStamps(false);

    for (const UnitData& unit : option.Units())
        LineUp(unit);
    if (_characters.size() > 1) {
        // Counted before CallNext takes the front passenger out, so the panel gets the full
        // number.
        _uiPanel->Init(static_cast<int>(_characters.size()), 0.74f);
        After(250ms, *this, [this] { _uiPanel->Show(); });
    }
    CallNext();
    // The queue is asked after CallNext: with a single unit it is empty by now, and the first
    // passenger is also the last.
    _currentCharacter->InitFirstCharacter(_finalPointInTableCharacter->Position(), _movePointPassport->Position(),
                                          _characters.empty());
}

void GameController::LineUp(const UnitData& unit)
{
    Passport& passport = *Copy(*unit.PassportTemplate.Get()).Get<Passport>();
    Character& character = *Copy(*unit.CharacterTemplate.Get()).Get<Character>();
    // The size is read before this passenger is added: the first stands at the head itself, the
    // third two offsets behind it.
    const Vector3 place = _charactersParent->Position() + _charactersOffset * static_cast<float>(_characters.size());
    character.Init(*_charactersParent, place, passport, unit.CharacterSpite, unit.IndexHiddenStamp, unit.IsCorrect);
    _characters.emplace_back(character);
}

void GameController::CallNext()
{
    // The one who leaves is kept as the previous passenger, so that a pause still reaches him on
    // his way out. The queue must not be empty here.
    _previousCharacter = std::exchange(_currentCharacter, _characters.front());
    _currentPassport = _currentCharacter->Passport();
    _characters.pop_front();
    for (const Ref<Character>& waiting : _characters)
        waiting->Step(waiting->Object().Position() - _charactersOffset).Forget();
}

void GameController::OnLoaded()
{
    _moveCollider->SetEnabled(true);
    _consentStamp->SetColliderState(true);
    // The tutorial leaves just the consent stamp to pick up. The rejection stamp joins in when
    // EnableStamps(true) runs for the second passenger.
    _rejectionStamp->SetColliderState(!_isShowTutorial);
    if (_isShowTutorial)
        _tutorialHand->PlayHandTapAnimation(_consentStamp->Object().Position() + Vector3(0, 0.3f, -0.025f),
                                            Vector3(30, 0, 0));
}

void GameController::SetPaused(bool isPause)
{
    _isPause = isPause;
    _currentCharacter->PauseOrResumeGamePlay(isPause);
    // Null until a second passenger has been called.
    if (_previousCharacter)
        _previousCharacter->PauseOrResumeGamePlay(isPause);
    _security->PauseOrResumeGamePlay(isPause);
    _uiPanel->PauseOrResumeGamePlay(isPause);
    _currentPassport->PauseOrResumeGamePlay(isPause);
    _tutorialHand->PauseOrResumeGamePlay(isPause);
    _consentStamp->PauseOrResumeGamePlay(isPause);
    _rejectionStamp->PauseOrResumeGamePlay(isPause);
}

void GameController::OnUpdate()
{
    if (_currentCharacter)
        _currentCharacter->HideInScene();
    if (_isPause || !_currentStamp)
        return;
    if (Pointer::WentDown()) {
        // Taken before Move, which already runs in the same frame.
        _currentStamp->GetTapPosition();
        if (_tutorialHand->IsPlaying())
            ShowWayToSlot();
    }
    if (Pointer::IsHeld())
        _currentStamp->Move();
    if (Pointer::WentUp() && _moveCollider->IsEnabled())
        OnStampDown().Forget();
}

void GameController::SwitchStamp(Ref<Stamp> stamp)
{
    const Ref<Stamp> replaced = std::exchange(_currentStamp, stamp);
    // The old stamp goes back only when another takes its place. If the hand merely empties,
    // nothing is returned from here.
    if (replaced && stamp)
        replaced->ReturnToStartPosition();
}

void GameController::EnableStamps(bool isEnabled)
{
    _consentStamp->SetColliderState(isEnabled);
    _rejectionStamp->SetColliderState(isEnabled);
}

void GameController::ShowWayToSlot()
{
    const Vector3 from = _currentStamp->Object().Position() + Vector3(0.05f, 0.4f, 0.15f);
    // The hand keeps its starting height and stops 0.2 short of the slot in z.
    const Vector3 slot = _currentPassport->TargetStamp().Position();
    _tutorialHand->Object().SetLocalScale(0.3f);
    _tutorialHand->GoOnWithMove(from, {slot.x, from.y, slot.z - 0.2f}, 2);
}

Task<> GameController::OnStampDown()
{
    if (_isShowTutorial)
        _tutorialHand->HideHand();
    // The hand is empty as soon as the stamp comes down.
    const Ref<Stamp> stamp = _currentStamp;
    // A miss passes no verdict: the same passenger stays, and the stamps' colliders remain as they
    // are.
    if (!stamp->IsPassport()) {
        stamp->MissStamp();
        co_return;
    }
    const bool isAdmitted = stamp->StampType() == StampType::ConsentStamp;
    if (!isAdmitted)
        _security->ApproachToCharacter(_securityMovePosition->Position());
    _currentCharacter->SelectFinalState(stamp->StampType());
    // Right means that both agree: a rejected passenger with a wrong photo gives false == false,
    // which counts as correct.
    _uiPanel->UpdateInfo(isAdmitted == _currentPassport->IsCorrectPhoto());
    EnableStamps(false);
    co_await stamp->PutStamp(_currentPassport);
    co_await Step(isAdmitted);
}

Task<> GameController::Step(bool isAdmitted)
{
    co_await _currentCharacter->TakePassport(_takePointPassport->Position());
    const Vector3 exit = (isAdmitted ? _finalPointCharacter : _failPointCharacter)->Position();
    // Returns when the walk out begins, so the guard and the next passenger set off while this one
    // is still in view.
    co_await _currentCharacter->RotateAndMove(exit, isAdmitted);
    if (!isAdmitted)
        _security->GoBehindScenes(exit);
    if (_characters.empty())
        co_await Complete();
    else
        co_await MoveCharacterToTable();
}

Task<> GameController::MoveCharacterToTable()
{
    CallNext();
    co_await _currentCharacter->MoveToTable(_finalPointInTableCharacter->Position(), _takePointPassport->Position(),
                                            _movePointPassport->Position(), _characters.empty());
    EnableStamps(true);
}

Task<> GameController::Complete()
{
    // OnUpdate polls HideInScene on the current passenger, and that raises this flag. It works
    // because CallNext no longer runs, so the last passenger stays the current one.
    co_await Until([this] { return _currentCharacter->IsMoveComplete(); });
    _uiPanel->Hide();
    OnCompleted();
}

} // namespace Tarmora::PassportStamp
