/*
 * Builds the level out of an option's objects and drives the ride from there. Init sets everything
 * up, but nothing moves before StartGame. Without a premium suitcase that starts the ride at once;
 * with one, a tap runs a chain of coroutines that ends in StartRide. From then on each frame turns
 * the pointer into steering and the rider's z into the bar's value. The rider's events stop the
 * suitcase and redirect or stop the officer, and his LevelCompleted leads to Completed. Pauses are
 * handed to whatever is moving, including the stars still in the list.
 */
#include "minigames/Runner/RunnerController.h"

#include "core/VibrationManager.h"
#include "core/kit/Character.h"
#include "core/kit/StarFxPosition.h"
#include "core/kit/TweenHelpers.h"
#include "core/modes/BaseGameMode.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/publisher/AnalyticsController.h"
#include "core/services/ObjectPools.h"
#include "engine/objects/EnumNames.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::Runner
{

using namespace Engine;

namespace
{

// The queue at the plane starts anew after so many loops.
constexpr std::size_t NumberOfSeats = 8;
constexpr const char* NameSuitcase = "premium_suitcase_runner";
// Subtracted from the effect's position, so the effect starts 5 lower.
constexpr Vector3 StarPositionOffset{0, 5, 0};
constexpr Vector2 BarPositionForTopTask{0, -320};
constexpr Vector2 BarPositionForMiddleTask{0, -270};

} // namespace

void RunnerController::Describe(Fields<RunnerController>& fields)
{
    using Self = RunnerController;
    fields.Add<&Self::_bounds, &Self::_followCamera, &Self::_startCharacterPoint, &Self::_finalSurferPoint,
               &Self::_finalPoint, &Self::_charactersStartPosition, &Self::_charactersOffset,
               &Self::_defaultParentSuitcase, &Self::_premiumParentSuitcase, &Self::_startCharacterPosInPremiumSuitcase,
               &Self::_stands, &Self::_selectText, &Self::_topAnchor, &Self::_security, &Self::_starContainer>();
}

// --- Building the level ---

void RunnerController::Init(const Option& option)
{
    // Decides between the two ways through the level: InitChoice and a tap, or InitSuitcase and an
    // immediate start.
    _isPremium = static_cast<bool>(option.PremiumSuitcase);
    _character = Copy(*option.Character.Get()).Get<Character>();
    const SceneObject& pack = Copy(*option.Pack.Get()).PutInto(Object());

    _selectText->Object().SetActive(_isPremium);
    _stands->SetActive(_isPremium);
    // It would cover the suitcases of the choice.
    _bounds->Object().SetActive(!_isPremium);
    _smilesProgressBar = SmilesProgressBar::HangOn(_topAnchor->Object());
    _smilesProgressBar->Init(1, _isPremium);
    if (_isPremium)
        InitChoice(option);
    else
        InitSuitcase(option);

    _character->CharacterFell.Add(*this, [this](Vector3 position, float, float) { GameOver(position); });
    _character->LevelCompleted.Add<&RunnerController::Complete>(*this);
    _character->RanAwayCop.Add<&RunnerController::StopMoveCop>(*this);
    _character->Fell.Add<&RunnerController::Fall>(*this);
    // The stars have to be gathered before the officer is set up, because his figure copies the
    // list. From then on the two lists shrink separately.
    InitStars();
    _security->Init(_character->Object(), pack, _stars);
    InitQueueForPlane();
}

void RunnerController::InitSuitcase(const Option& option)
{
    // The rider stands this far behind the start point; his suitcase stands on it.
    constexpr float Setback = -0.036f;
    _currentSuitcase = Copy(*option.DefaultSuitcase.Get()).Get<Suitcase>();
    SceneObject& holder = _character->SuitcaseTransform();
    holder.SetPositionX(holder.Position().x + Setback);
    _character->Init(_startCharacterPoint->Position() + Vector3(0, 0.1f, Setback), Object());
    _currentSuitcase->Init(holder);
    _currentSuitcase->StartUse();
    // Only now is the suitcase in the holder under him, which Ready relies on.
    _character->Ready();
    _followCamera->SetTarget(_character->Object());
}

void RunnerController::InitChoice(const Option& option)
{
    // The order counts: the front one goes to the default stand, the back one to the premium
    // stand. _currentSuitcase stays empty until one is chosen, and the camera gets its target only
    // after the rider has mounted.
    _suitcases = {Copy(*option.DefaultSuitcase.Get()).Get<Suitcase>(),
                  Copy(*option.PremiumSuitcase.Get()).Get<Suitcase>()};
    _suitcases.front()->Init(*_defaultParentSuitcase);
    _suitcases.back()->Init(*_premiumParentSuitcase);
    ListenToSuitcases();
    _character->Init(_startCharacterPosInPremiumSuitcase->Position(), *_startCharacterPosInPremiumSuitcase);
    AnalyticsController::TrackRewardedOffer(NameSuitcase);
}

void RunnerController::InitStars()
{
    _stars = _starContainer->FindAll<Star>();
    for (const Ref<Star>& star : _stars) {
        star->Init();
        star->StarDeleted.Add<&RunnerController::UpdateStarIndicator>(*this);
    }
}

void RunnerController::InitQueueForPlane()
{
    const std::vector<CharacterType>& completed = LevelController::CompletedCharacters();
    // Only the latest characters of an unfinished group of eight wait here. With 19 completed,
    // count is 3 and the loop takes entries 16, 17 and 18; with 16 completed nobody waits.
    const std::size_t count = completed.size() % NumberOfSeats;
    for (std::size_t i = 0; i < count; ++i) {
        const CharacterType type = completed[completed.size() - count + i];
        const auto figure = Ambrell::ObjectPool::Characters::Get<Tarmora::Character>(type);
        // Places come from i, so a missing figure leaves a gap and the others keep their spots.
        if (!figure)
            continue;
        // The z part changes sign from one to the next, which staggers the queue to both sides.
        // With an offset whose z is c, the figures stand at z 0, -c, +2c, -3c from the head.
        const Vector3 step = _charactersOffset * Vector3(1, 1, i % 2 == 1 ? 1 : -1);
        figure->Object()
            .PutInto(_charactersStartPosition)
            .SetPosition(_charactersStartPosition->Position() - step * static_cast<float>(i));
    }
}

void RunnerController::SetTopAnchorOffset(TaskViewType taskViewType)
{
    _topAnchor->SetOffsetXY(taskViewType == TaskViewType::Middle ? BarPositionForMiddleTask : BarPositionForTopTask);
}

// --- The choice ---

void RunnerController::StartGame()
{
    // Empty when there is no choice, so the loop then does nothing.
    for (const Ref<Suitcase>& suitcase : _suitcases)
        suitcase->ReadySelect();
    // With a choice, OnClickSuitcase starts the ride once the rider has mounted.
    if (!_isPremium)
        StartRide();
}

// Called again when a video doesn't pay for the premium suitcase, so SelectSuitcase must have
// removed the old handlers by then, or one tap would be handled twice.
void RunnerController::ListenToSuitcases()
{
    for (const Ref<Suitcase>& suitcase : _suitcases)
        suitcase->SelectedSuitcase.Add<&RunnerController::OnSuitcaseTapped>(*this);
}

Task<> RunnerController::SelectSuitcase(Ref<Suitcase> suitcase)
{
    // Both suitcases go deaf before the wait below. Otherwise a second tap during the video would
    // start a second selection.
    for (const Ref<Suitcase>& each : _suitcases)
        each->SelectedSuitcase.Remove<&RunnerController::OnSuitcaseTapped>(*this);

    const std::string name = NameOf(suitcase->SuitcaseType());
    if (suitcase->IsPremium()) {
        // Without payment the choice is simply open again: nothing has been moved or assigned yet,
        // and either suitcase can be tapped.
        if (!co_await suitcase->PayByVideo(NameSuitcase, {0, -7, -10}, 7)) {
            ListenToSuitcases();
            co_return;
        }
        AnalyticsController::SelectPremiumSuitcaseTrackItem(name, AnalyticsController::SourceKind::Ads);
    } else {
        AnalyticsController::PremiumSuitcaseItemLoss(name, AnalyticsController::SourceKind::Ads);
    }
    co_await OnClickSuitcase(suitcase);
}

Task<> RunnerController::OnClickSuitcase(Ref<Suitcase> selectedSuitcase)
{
    const bool isPremium = selectedSuitcase->IsPremium();
    // Must be set before CloseChoice, which compares against it to tell the chosen suitcase from
    // the other.
    _currentSuitcase = selectedSuitcase;
    _character->Object().PutUnder(Object());
    if (isPremium)
        _smilesProgressBar->ChangeMaxValue(1);
    // Whoever rides the default suitcase ends at half the bar: at the final point the progress 1
    // is divided by 2 and gives 0.5.
    _inverseCoefficient = isPremium ? 1 : 2;

    // The press that has chosen the suitcase doesn't steer.
    _showTwoSuitcaseSequence = Sequence()
                                   .AppendCallback(*this, [this] { _bounds->Object().SetActive(true); })
                                   .Append(CloseChoice())
                                   .Append(_character->MoveToSuitcase(_startCharacterPoint->Position(),
                                                                      _currentSuitcase->JumpOffset(), isPremium))
                                   .SetPaused(BaseGameMode::Pause);
    // The steps run one after another: steering area on, choice closed, rider mounted. If the game
    // is paused when the sequence is built, it starts paused, and ResumeGamePLay sets it going.
    co_await _showTwoSuitcaseSequence;

    // Until here the suitcase moved on its own. Under the holder it travels with the rider, so
    // this has to follow the mount and precede the ride.
    _currentSuitcase->Object().PutUnder(_character->SuitcaseTransform());
    _currentSuitcase->Move(true);
    _followCamera->SetTarget(_character->Object());
    StartRide();
    if (_currentSuitcase->SuitcaseType() == SuitcaseType::Magnet)
        for (const Ref<Star>& star : _stars)
            star->SetCharacter(*_character);
}

// The chosen suitcase goes to the start, the other one shoots away, and the stands sink into the track.
Tween RunnerController::CloseChoice()
{
    constexpr float Duration = 0.25f;
    // Everything is joined, so the fade, the sinking stands and both suitcases share the same
    // quarter of a second.
    const TweenSequence sequence = Sequence()
                                       .Join(TweenHelpers::TweenFade(*_selectText, 0, Duration))
                                       .Join(MoveBy(_stands, {0, -0.3f, 0}, Duration));
    for (const Ref<Suitcase>& suitcase : _suitcases) {
        suitcase->StartUse();
        sequence.Join(suitcase == _currentSuitcase
                          ? suitcase->SelectAnimation(_startCharacterPoint->Position(), Duration, Ease::OutQuad)
                          : suitcase->HideAnimation(Duration, Ease::OutQuad));
    }
    return sequence;
}

// --- The ride ---

void RunnerController::StartRide()
{
    // OnUpdate ignores the pointer and the progress until the flag below is set, so the rider is
    // already under way when steering begins.
    _smilesProgressBar->Show(true);
    _character->Move(_finalSurferPoint->Position(), _finalPoint);
    _security->OnLoaded();
    _isStartGame = true;
}

void RunnerController::OnUpdate()
{
    if (!_isStartGame)
        return;
    // A new press ends the turn back to straight that the last release began, so that it doesn't
    // work against MoveX.
    if (Pointer::WentDown())
        _character->KillRotate();
    if (Pointer::IsHeld())
        _character->MoveX(_bounds->GetInverseLerp());
    if (Pointer::WentUp())
        _character->ResetRotate();

    // With the start at z 0 and the final point at z 100, a rider at z 25 has a progress of 0.25.
    // The bar shows 0.25, or 0.125 after the premium suitcase was declined.
    const float progress = InverseLerp(_startCharacterPoint->Position().z, _finalSurferPoint->Position().z,
                                       _character->Object().Position().z);
    _smilesProgressBar->SetValue(progress / _inverseCoefficient);
}

void RunnerController::UpdateStarIndicator(Star& starDeleted)
{
    // Taken off the list first, so later pauses no longer reach this star.
    std::erase(_stars, Ref<Star>(starDeleted));
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
    PlayerData::AddStarsWithoutSave(1, GetStarFxPosition(starDeleted.Object().Position()) - StarPositionOffset);
    ++_countStarsCollected;
}

void RunnerController::PauseGamePlay()
{
    _character->PauseGamePlay();
    _security->PauseGamePlay();
    _showTwoSuitcaseSequence.Pause();
    // Still empty while the player is choosing.
    if (_currentSuitcase)
        _currentSuitcase->PauseGamePlay();
    for (const Ref<Star>& star : _stars)
        star->SetStateAnimation(true);
}

void RunnerController::ResumeGamePLay()
{
    _character->ResumeGamePLay();
    _security->ResumeGamePLay();
    _showTwoSuitcaseSequence.Play();
    if (_currentSuitcase)
        _currentSuitcase->ResumeGamePlay();
    for (const Ref<Star>& star : _stars)
        star->SetStateAnimation(false);
}

// --- Its ends ---

void RunnerController::Fall() { _currentSuitcase->Move(false); }

// Sends the officer to the fallen rider but doesn't complete the level; that waits for the rider's
// LevelCompleted.
void RunnerController::GameOver(Vector3 characterPosition)
{
    _smilesProgressBar->Hide(true);
    _security->Move(characterPosition);
}

void RunnerController::StopMoveCop()
{
    _currentSuitcase->Move(false);
    _security->StopFollowToTarget();
}

void RunnerController::Complete()
{
    // The stars were added to the balance one by one during the ride, so the balance before it is
    // found by subtraction: 50 now with 12 collected means 38 before.
    if (_countStarsCollected > 0)
        AnalyticsController::TrackSoftIncome(_countStarsCollected, PlayerData::Stars() - _countStarsCollected,
                                             "Runner");
    // After a crash GameOver has hidden the bar already; this call serves the ride that got past
    // the stop line.
    _smilesProgressBar->Hide(true);
    Completed();
}

} // namespace Tarmora::Runner
