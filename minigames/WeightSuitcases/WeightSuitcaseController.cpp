/*
 * Drives the level as a chain of coroutines. Init copies the passengers into a queue and
 * RunNextStep brings the first to the scales; StartPlay then opens the input. Things report being
 * taken, returned or thrown, and each report updates the scales, the fire and the stamp. Pressing
 * the stamp starts SuitcaseOnClose, releasing it awaits that result in OnStampUp, and a success
 * leads back to RunNextStep until the queue is empty. The bribe is a side path, switched by
 * _isBribe, that brings the thrown things back and raises the bonus.
 */
#include "minigames/WeightSuitcases/WeightSuitcaseController.h"

#include "base/TextLocalizationCore/Texts.h"
#include "core/VibrationManager.h"
#include "core/kit/StarFxPosition.h"
#include "core/kit/TweenHelpers.h"
#include "core/kit/WaitOutPause.h"
#include "core/progress/PlayerData.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/platform/Text.h"
#include "engine/tasks/All.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "screens/AdsManager.h"
#include "screens/gameplay/GamePlayPage.h"
#include "screens/views/PopupMessage.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/LayerManager.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;
using Ambrell::HapticType;
using Ambrell::Localization::Texts;
using Self = WeightSuitcaseController;

void WeightSuitcaseController::Describe(Fields<WeightSuitcaseController>& fields)
{
    fields.Add<&Self::_table, &Self::_normalZPosition, &Self::_offsetZPosition, &Self::_indicatorText,
               &Self::_ticketTargetTransform, &Self::_moveCollider, &Self::_tablePosition,
               &Self::_finalPositionCharacters, &Self::_startPositionCharacters, &Self::_scales, &Self::_acceptStamp,
               &Self::_trashCan, &Self::_charactersPositionOffset, &Self::_tickets, &Self::_fireFx,
               &Self::_throwItemOnClick, &Self::_saveMoneyButton, &Self::_anchorShowPosition,
               &Self::_anchorHidePosition, &Self::_saveMoneyConfetti, &Self::_tutorialHand, &Self::_bribersHand,
               &Self::_3dBlocker, &Self::_fadeScreenScreen>();
}

void WeightSuitcaseController::OnCreated()
{
    // These senders are subscribed once for the whole level. The things change with each suitcase,
    // so SubscribeEvents handles them separately.
    _scales->NewSuitcaseSet.Add<&Self::OnNewSuitcase>(*this);
    _acceptStamp->MouseDown.Add<&Self::OnStampDown>(*this);
    _acceptStamp->MouseUp.Add<&Self::OnStampUp>(*this);
    _trashCan->ThingRestored.Add<&Self::RestoreThing>(*this);
    _saveMoneyButton->Click.Add<&Self::SaveMoneyButtonOnClick>(*this);
    _buttonAnchor = _saveMoneyButton->Object().Get<Ambrell::UI::CameraAnchor>();
    // The bonus is static and outlives this component, so one gained in an earlier level would
    // still count without this reset.
    Scales::BonusWight = 0;
    _3dBlocker->SetEnabled(false);
}

void WeightSuitcaseController::Init(const OptionConfig& config)
{
    // The blocker stays on until StartPlay, so the first suitcase can be set up before the player
    // may touch it.
    _3dBlocker->SetEnabled(true);
    _unitCount = config.Units().size();
    // The first unit alone decides this, and at(0) throws if the config has no units.
    _isTutorial = config.Units().at(0).SuitcaseToCopy().SuitcaseType() == SuitcaseType::Tutorial;
    _bribersHand->Hide();
    CreateFire(false);
    SetStateButton(false);
    Thing::UseButtonBehaviour = _throwItemOnClick;
    _scales->SetCurrentWeight(0);

    // Passengers line up at the start, then one offset further each: start, start + offset, start
    // + 2 * offset. MoveCharacters takes one offset off at each step, so the next in line moves up
    // to the start.
    Vector3 position = _startPositionCharacters->Position();
    for (const UnitData& unit : config.Units()) {
        Character& character = Copy(unit.CharacterToCopy(), Object());
        character.Init(*_startPositionCharacters, position, Copy(unit.SuitcaseToCopy(), Object()));
        _charactersQueue.emplace_back(character);
        position += _charactersPositionOffset;
    }
    RunNextStep(true).Forget();
}

void WeightSuitcaseController::StartPlay()
{
    if (_isTutorial)
        _tutorialHand->PlayHandTapAnimation(CurrentSuitcase().GetRandomThingPosition().second);
    // RunNextStep leaves the first suitcase's events to this call and subscribes the later ones
    // itself. Doing both for one suitcase would run every handler twice.
    SubscribeEvents();
    _3dBlocker->SetEnabled(false);
}

void WeightSuitcaseController::PauseGamePlay()
{
    if (_tutorialHand->IsPlaying())
        _tutorialHand->PauseAnimation();
    // A copy is kept because the queue may lose its front before the game resumes. Resuming from
    // the copy reaches exactly those who were paused, and the exchange there empties it, so a
    // second resume wakes nobody.
    _pausedCharacters.assign(_charactersQueue.begin(), _charactersQueue.end());
    for (const Ref<Character>& character : _pausedCharacters)
        character->Pause();
}

void WeightSuitcaseController::ResumeGamePlay()
{
    if (_tutorialHand->IsPlaying())
        _tutorialHand->ResumeAnimation();
    for (const Ref<Character>& character : std::exchange(_pausedCharacters, {}))
        character->Resume();
}

void WeightSuitcaseController::SkipLevel() { Object().OwnScene()->EndTasks(); }

// --- The queue ---

Task<> WeightSuitcaseController::RunNextStep(bool isFirst)
{
    if (_charactersQueue.empty()) {
        co_await WaitOutPause();
        Completed();
        co_return;
    }
    // The last thrown thing belongs to the previous suitcase, and RestoreAllItems must not bring
    // it into the new one.
    _thingInAir = {};
    _tutorialHand->HideHand();
    UpdateText();
    co_await MoveCharacters(isFirst);
    // CurrentSuitcase is already the new one here. Anything left in the bin would be restored into
    // the wrong suitcase.
    _trashCan->ClearHistory();
    co_await PutSuitcase(isFirst);
    for (const Ref<Thing>& thing : CurrentSuitcase().Things())
        thing->Run();
    if (!isFirst)
        SubscribeEvents();
}

Task<> WeightSuitcaseController::MoveCharacters(bool isFirst)
{
    // From this point CurrentSuitcase, CalledCount and CurrentTicket all refer to the new
    // passenger.
    _currentCharacter = _charactersQueue.front();
    _charactersQueue.pop_front();
    for (const Ref<Character>& waiting : _charactersQueue)
        waiting->Step(waiting->Object().Position() - _charactersPositionOffset);
    if (isFirst)
        _currentCharacter->SetInPosition(_finalPositionCharacters->Position());
    else
        co_await _currentCharacter->Move(_finalPositionCharacters->Position());
}

Task<> WeightSuitcaseController::PutSuitcase(bool isFirst)
{
    co_await _currentCharacter->TakeSuitcase(_tablePosition, !isFirst);
    // The weight has to be shown for heavy and light suitcases alike, but the stamp is offered at
    // once only if nothing has to be thrown out. Otherwise the fire burns until enough is taken
    // off.
    ShowWeight(!isFirst);
    if (IsLightOnScales())
        _acceptStamp->SetActive(true);
    else
        CreateFire(true);
}

void WeightSuitcaseController::OnNewSuitcase()
{
    SetStateButton(true);
    // Nothing needs to go out of a light suitcase.
    if (_acceptStamp->Active())
        _acceptStamp->BeginBounce();
}

void WeightSuitcaseController::SetStateButton(bool isEnabled)
{
    // ItemOnThrown and SuitcaseOnClose both check this flag, so it also decides whether a landing
    // thing enters the bin and whether the stamp can shut the case.
    _isActiveState = isEnabled;
    _trashCan->SetActive(isEnabled && !_isTutorial);
}

void WeightSuitcaseController::SubscribeEvents()
{
    for (const Ref<Thing>& thing : CurrentSuitcase().Things()) {
        thing->Taken.Add<&Self::TakeThing>(*this);
        thing->Returned.Add<&Self::ReturnThing>(*this);
        thing->ShownMoveCollider.Add<&Self::EnabledMoveCollider>(*this);
        thing->CharacterGotAngry.Add<&Self::CompareWeight>(*this);
        thing->ThrownThing.Add<&Suitcase::ThrowThing>(CurrentSuitcase());
        thing->ItemThrown.Add<&Self::ItemOnThrown>(*this);
    }
}

void WeightSuitcaseController::UpdateText()
{
    // Runs before MoveCharacters takes the next passenger, so it counts finished suitcases. With 5
    // units it shows 0 / 5 during the first, and OnStampUp turns that into 1 / 5.
    _indicatorText->SetValue(Format("{0} / {1}", CalledCount(), _unitCount));
}

// --- Things ---

void WeightSuitcaseController::TakeThing(Thing& thing)
{
    if (_isTutorial)
        _tutorialHand->HideHand();
    CurrentSuitcase().TakeThing(thing);
    ShowWeight();
    // The fire follows the weight on the scales, without the thing in hand. The stamp follows
    // IsWeightPassed, so lifting a thing can put the fire out without offering the stamp.
    if (IsLightOnScales())
        CreateFire(false);
}

void WeightSuitcaseController::ReturnThing(Thing& thing)
{
    _thingInAir = {};
    CurrentSuitcase().ReturnThing(thing);
    ShowWeight();
    if (!IsLightOnScales())
        CreateFire(true);
}

Task<> WeightSuitcaseController::ItemOnThrown(Ref<Thing> thing)
{
    // With a bribe paid for, this thing goes to the briber and skips the bin, so it cannot be
    // tapped back.
    if (_isBribe) {
        co_await Bribe(thing);
        co_return;
    }
    // Noted before the flight, because the thing enters the bin only on landing and
    // RestoreAllItems has to find it in between.
    _thingInAir = thing;
    co_await thing->MoveToTrash();
    // The suitcase may have been shut during the flight. Its history is cleared by then, and a
    // late entry would end up in the next suitcase's bin.
    if (!_isActiveState)
        co_return;
    _trashCan->PushThing(*thing);

    // A bribe that was bought during the flight fetches the thing back.
    if (!IsWeightPassed() || _isBribe)
        co_return;
    // A hint that is already counting down keeps its time, so throwing more things does not push
    // it back.
    if (!_isTutorial && !_clickHint.IsPlaying())
        ShowStampTutorial(3);
    if (CurrentSuitcase().SuitcaseType() == SuitcaseType::Tutorial)
        ShowStampTutorial(0);
}

void WeightSuitcaseController::RestoreThing(const Ref<Thing>& thing)
{
    if (!thing)
        return;
    thing->SetStateCollider(false);
    thing->RestoreThing(CurrentSuitcase(), 0, true).Forget();
    // With at most one thing thrown out, the passenger stops the fall pose. SuitcaseOnClose uses
    // the same limit, where it takes more than one to start it.
    if (CurrentSuitcase().ThrownCount() <= 1)
        _currentCharacter->SetFall(false);
    // If the suitcase still passes with the thing back, the stamp and its hint stay. Otherwise
    // both are withdrawn, the pending hint included.
    if (IsWeightPassed())
        return;
    _acceptStamp->SetActive(false);
    _acceptStamp->StopBounce();
    _clickHint.Kill();
    if (!_isTutorial)
        _tutorialHand->HideHand();
}

void WeightSuitcaseController::ShowWeight(bool isAnimated)
{
    _scales->ChangeWeight(CurrentSuitcase().GeneralWeight(), isAnimated).Forget();
}

void WeightSuitcaseController::CreateFire(bool isActive)
{
    for (const Ref<ParticleSystem>& fire : _fireFx) {
        if (isActive)
            fire->Play();
        else
            fire->Stop();
    }
}

// --- The stamp ---

void WeightSuitcaseController::ShowStampTutorial(float delay)
{
    // The stamp can be used at once; the delay applies to the hand alone.
    _acceptStamp->SetActive(true);
    _acceptStamp->BeginBounce();
    const auto pointAtStamp = [this] {
        // The stamp may have been withdrawn or pressed during the delay, and the hand must not
        // point at it then.
        if (_acceptStamp->Active())
            _tutorialHand->PlayHandTapAnimation(_acceptStamp->Object().Position() + Vector3(0, 0.5f, 0),
                                                Vector3(0, 120, 0));
    };
    _clickHint = CallAfter(delay, *this, pointAtStamp).InRealTime();
}

void WeightSuitcaseController::HideStampTutorial()
{
    _acceptStamp->SetActive(false);
    _acceptStamp->StopBounce();
    _tutorialHand->HideHand();
}

void WeightSuitcaseController::OnStampDown()
{
    _saveMoneyButton->SetEnabled(false);
    // A standing offer is withdrawn first, so the desk slides back and the fade clears while the
    // stamp is in use.
    if (_isShowSaveButton) {
        MoveTableToNormalPosition();
        HideFade();
    }
    EnabledMoveCollider(true);
    _tutorialHand->HideHand();
    _clickHint.Kill();
    // Kept so that OnStampUp can wait for the closing to end, however early the player lets go.
    _closeCaseTask = SuitcaseOnClose();
}

Task<bool> WeightSuitcaseController::SuitcaseOnClose()
{
    if (!_isActiveState)
        co_return false;
    _currentCharacter->SetFall(false);
    // A suitcase that is too heavy answers with a failure vibration, while one that is not open
    // for play is refused silently.
    if (!IsWeightPassed()) {
        VibrationManager::Vibrate(HapticType::Failure);
        co_return false;
    }

    // Comes before the first wait, so that taps on the bin and things still in flight cannot
    // change the contents while the lid closes.
    SetStateButton(false);
    if (!_currentCharacter->ThrownThing) {
        // Two or more things thrown out bring the fall pose, none or one the victory pose.
        if (CurrentSuitcase().ThrownCount() > 1)
            _currentCharacter->SetFall(true);
        else
            _currentCharacter->SetVictory(true);
    }
    CreateFire(false);
    _tutorialHand->HideHand();
    _trashCan->ClearHistory();
    co_await CurrentSuitcase().SettleThings();

    _acceptStamp->IsCaseClosing = true;
    co_await CurrentSuitcase().CloseCover(Ease::OutQuad);
    _acceptStamp->IsCaseClosing = false;
    VibrationManager::Vibrate(HapticType::Success);

    // The ticket follows from the number of passengers called, so OnStampUp gets the same one
    // until RunNextStep moves on. With 3 tickets the fourth suitcase takes index (4 - 1) % 3 = 0
    // again.
    Ticket& ticket = CurrentTicket();
    ticket.MaxWeightText().SetValue(Format("{0} {1}", Scales::MaxWeight(), Texts::WeightSuitcasesScene::Kg.Value()));
    co_await MoveTicketToCase(ticket);
    _currentCharacter->SetFall(false);
    // The tutorial covers one suitcase; from the next on the bin is enabled too.
    _isTutorial = false;
    co_return true;
}

Tween WeightSuitcaseController::MoveTicketToCase(Ticket& ticket)
{
    // On the way it straightens and grows, so that its text and the seal can be read.
    constexpr float Seconds = 0.3f, SizeOnCase = 2.3f;
    // The suitcase's first child is the place for the ticket, so the order of its children
    // matters. The ticket becomes part of the suitcase and then jumps, turns and grows at the same
    // time.
    SceneObject& place = CurrentSuitcase().Object().Child(0);
    SceneObject& object = ticket.Object().PutUnder(place).SetPosition(_ticketTargetTransform->Position());
    return Sequence()
        .Append(JumpTo(object, place.Position() + Vector3(0, 0.4f, 0), 1, 1, Seconds))
        .Join(RotateTo(object, _ticketTargetTransform->EulerAngles(), Seconds))
        .Join(ScaleTo(object, SizeOnCase, Seconds));
}

Task<> WeightSuitcaseController::OnStampUp()
{
    _acceptStamp->SetActive(false);
    EnabledMoveCollider(false);
    _tutorialHand->HideHand();
    if (!co_await _closeCaseTask) {
        // The closing was refused, so the stamp goes back and can be tried again.
        _acceptStamp->GlideHome();
        _acceptStamp->SetActive(true);
        co_return;
    }
    co_await _acceptStamp->PutStamp(CurrentTicket());

    _currentCharacter->StopVictoryRoutine();
    _currentCharacter->SetVictory(false);
    _scales->IsNewSuitcase = false;
    UpdateText();
    const auto resetScales = [this](float weight) { _scales->ChangeWeight(weight, true).Forget(); };
    // The scales are changed through the callback, so the passenger's own routine decides when the
    // weight comes off.
    co_await _currentCharacter->RotateAndMove(resetScales);
    co_await RunNextStep(false);
}

// --- The bribe ---

Task<> WeightSuitcaseController::EnableSaveMoneyButton(bool value, bool isAnimated)
{
    _isShowSaveButton = value;
    const float tableZ = value ? _offsetZPosition : _normalZPosition;
    const float buttonOffset = value ? _anchorShowPosition : _anchorHidePosition;
    if (isAnimated) {
        co_await MoveTable(tableZ, buttonOffset);
        // An animated offer accepts clicks only after the desk and the button have arrived.
        if (value)
            _saveMoneyButton->SetEnabled(true);
    } else {
        _table->SetLocalPositionZ(tableZ);
        _buttonAnchor->SetOffsetY(buttonOffset);
        _saveMoneyButton->SetEnabled(value);
    }
}

Tween WeightSuitcaseController::MoveTable(float tableZ, float buttonOffset)
{
    return Sequence()
        .Append(MoveLocalZ(_table, tableZ, 0.3f))
        .Join(TweenHelpers::TweenOffsetMoveY(*_buttonAnchor, buttonOffset, 0.3f));
}

Task<> WeightSuitcaseController::SaveMoneyButtonOnClick()
{
    // Button and suitcase are locked while the ad runs. Unless it completes, both are released and
    // the offer stands as before.
    _saveMoneyButton->SetEnabled(false);
    EnableBlocker(true);
    if (co_await AdsManager::ShowReward("weight_bribe", true) != AdsManager::State::Complete) {
        _saveMoneyButton->SetEnabled(true);
        EnableBlocker(false);
        PopupMessage::ShowNotAvailable(Object(), _saveMoneyButton->Position(), 3);
        co_return;
    }

    // Set before anything is awaited: a thing landing now must not bring the stamp hint back, and
    // the next one thrown is the bribe.
    _isBribe = true;
    HideStampTutorial();
    CurrentSuitcase().EnableDrag(false);
    _currentCharacter->ChangeStateToIdle();
    MoveTableToNormalPosition().OnCompleted(*this, [this] { _saveMoneyButton->SetEnabled(true); });
    const Tween fade = ShowFade();
    // The blocker stays until both the fade and the last restored thing are done.
    co_await All(fade, RestoreAllItems());
    EnableBlocker(false);
}

Task<> WeightSuitcaseController::RestoreAllItems()
{
    std::vector<Ref<Thing>> things = _trashCan->RestoreAll();
    // The thing thrown last may still be flying or may have landed already. Checking the bin keeps
    // it from being restored twice.
    if (_thingInAir && !_trashCan->ContainsThing(_thingInAir))
        things.push_back(_thingInAir);

    std::vector<Task<>> restores;
    restores.reserve(things.size());
    // The size is read before the push, so the first three things get 0, 0.05 and 0.1 and return
    // one after another.
    for (const Ref<Thing>& thing : things)
        restores.push_back(thing->RestoreThing(CurrentSuitcase(), 0.05f * static_cast<float>(restores.size()), false));
    co_await All(std::move(restores));
    _trashCan->ClearHistory();
}

Task<> WeightSuitcaseController::Bribe(Ref<Thing> thing)
{
    // Cleared first, so one bribe takes one thing.
    _isBribe = false;
    EnableBlocker(true);
    co_await HandToBriber(thing);

    _saveMoneyConfetti->Play();
    CreateFire(false);
    HideFade();
    // The limit has to change before ShowWeight and before the stamp is judged by IsLightOnScales
    // below.
    Scales::BonusWight = BonusForBribe;
    ShowWeight();
    ShowBonusMessage();
    PlayerData::AddStars(StarsForBribe, "WeightSuitcases",
                         GetStarFxPosition(CurrentSuitcase().ItemsContainer().Position()));

    EnableBlocker(false);
    CurrentSuitcase().EnableDrag(true);
    _currentCharacter->ChangeStateToHappy();
    _acceptStamp->SetActive(IsLightOnScales());
}

Task<> WeightSuitcaseController::HandToBriber(Ref<Thing> thing)
{
    co_await thing->GiveAway();
    // The hand appears 0.1 above the thing's top, taking its position as the centre: a height of
    // 0.4 gives 0.1 + 0.2 = 0.3.
    co_await _bribersHand->Show(thing->Position() + Vector3(0, 0.1f + thing->Size3D().y / 2, 0));
    // As a child of the hand the thing moves along with the pick-up, and it is detached
    // afterwards.
    thing->SetParent(_bribersHand->Object());
    co_await _bribersHand->PickUp(0.1f);
    thing->Object().RemoveParent();
}

void WeightSuitcaseController::ShowBonusMessage()
{
    const Ref<GamePlayPage> page = Ambrell::UI::BasePage::GetPage<GamePlayPage>();
    // The message starts at the page's task text, so without a page there is none.
    if (!page)
        return;
    Ambrell::UI::Recycler::Get<PopupMessage>()
        ->SetParent(Object())
        .SetColor({1, 1, 1})
        .SetMessage(Format("+{0}{1}", BonusForBribe, Texts::WeightSuitcasesScene::Kg.Value()))
        .SetFontSize(2)
        .SetStartPosition(page->TaskTextPosition())
        .SetEndPosition(page->TaskTextPosition() - Vector3(0, 3, 0))
        .SetDuration(5)
        .SetLayer(Ambrell::UI::LayerManager::MessageBox())
        .Show();
}

void WeightSuitcaseController::EnableBlocker(bool isBlocked)
{
    _3dBlocker->SetEnabled(isBlocked);
    // The suitcase's colliders are the reverse of the blocker, so each call has to be paired with
    // its opposite.
    CurrentSuitcase().SetStateCollider(!isBlocked);
}

Tween WeightSuitcaseController::ShowFade()
{
    // ShowFade and HideFade belong together: the layer set here stays until HideFade resets it.
    CurrentSuitcase().SetLayer(FadeLayer);
    return _fadeScreenScreen->Fade(0.8f, 0.3f);
}

void WeightSuitcaseController::HideFade()
{
    _fadeScreenScreen->Fade(0, 0.3f);
    CurrentSuitcase().ResetLayer();
}

} // namespace Tarmora::WeightSuitcases
