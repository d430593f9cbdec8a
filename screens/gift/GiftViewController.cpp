/*
 * Works out how full the gift is, shows it filling and, if the level has a keepsake, carries out
 * the player's answer. StartShow resets what belongs to one showing; Show runs the filling, and
 * its completion starts the hop and lets the gift be opened. An opening locks the controls, grants
 * the keepsake, plays the animation and raises an event for the owner. _giftSequence holds the
 * current motion and _showing cancels the opening tasks, so Clear can end a showing midway.
 */
#include "screens/gift/GiftViewController.h"

#include "base/FxManager/FxManager.h"
#include "base/Text/Text.h"
#include "core/config/LevelCycleConfig.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/publisher/AnalyticsController.h"
#include "core/services/ObjectPools.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "screens/AdsManager.h"
#include "screens/Effects.h"
#include "screens/gift/ChestBounceAnimation.h"
#include "screens/gift/GiftView.h"
#include "screens/menu/CharacterRewardItem.h"
#include "screens/views/PopupMessage.h"
#include "screens/widgets/CancelButtonView.h"
#include "screens/widgets/PressButton.h"
#include "screens/widgets/Reveal.h"
#include "screens/widgets/ShineElement.h"

#include <utility>

namespace Tarmora
{

using namespace std::chrono_literals;
using Ambrell::ObjectPool::CharacterRewards;
using Engine::Ease;
using Engine::Task;
using Engine::Tween;
using SourceKind = AnalyticsController::SourceKind;

namespace
{

constexpr const char* Placement = "chest_opened";

// The gift that a level helps to fill.
struct NextGift
{
    int PreviousLevel; // of the gift before it, or -1
    int Level;
    RewardModel Reward;
};

// Relies on the rewards coming in rising order of level, since the first one not below the current
// level is taken. With gifts at 3 and 8, level 3 gives the gift at 3, level 4 the one at 8 with 3
// before it, and level 9 none.
std::optional<NextGift> FindNextGift(int currentLevel, int currentLoop)
{
    int previous = -1;
    for (const auto& [level, reward] : SceneLoader::Instance().GetRewardsByLoop(currentLoop)) {
        if (level >= currentLevel)
            return NextGift{previous, level, reward};
        previous = level;
    }
    return std::nullopt;
}

// After a full gift the next one begins empty.
float FillAfter(int level, int loop)
{
    const float fill = GiftViewController::GetGiftPercentage(level, loop);
    return fill > 0 && fill < 1 ? fill : 0;
}

} // namespace

// Counts from the previous gift, or from -1 because a level 0 has to count as a step too. With
// gifts at 3 and 8, level 0 gives 1/4, level 3 gives 4/4 and level 4 gives 1/5.
float GiftViewController::GetGiftPercentage(int currentLevel, int currentLoop)
{
    const std::optional<NextGift> gift = FindNextGift(currentLevel, currentLoop);
    if (!gift)
        return -1;
    // A gift at the loop's very first level doesn't count as a beginning.
    const int start = gift->PreviousLevel < 1 ? -1 : gift->PreviousLevel;
    return static_cast<float>(currentLevel - start) / static_cast<float>(gift->Level - start);
}

// The click handlers aren't taken off again in this class, so a second call would make each click
// act twice. Level 0 is set apart since FillAfter would already count it: as a quarter, with the
// first gift at 3.
void GiftViewController::Init(int level, int currentLoop, float animationDuration)
{
    _currentLoop = currentLoop;
    _animationDuration = animationDuration;
    _giftView->Init(level == 0 ? 0 : FillAfter(level, currentLoop));
    _countStarsText->SetValue(std::to_string(OpeningStars));
    if (_shineElement)
        _shineElement->Init();

    _giftView->Click.Add<&GiftViewController::OnGiftClick>(*this);
    _starButton->Click.Add<&GiftViewController::OpenForStars>(*this);
    _adsButton->Click.Add<&GiftViewController::OpenForVideo>(*this);
    _cancelButton->Click.Add<&GiftViewController::Decline>(*this);
}

// --- Filling ---

void GiftViewController::StartShow(int level, int currentLoop, const std::optional<RewardModel>& reward)
{
    // A new source for this showing: after Clear the old one is cancelled, and the opening tasks
    // would stop at once.
    _showing = {};
    CurrentLevel = level;
    _currentLoop = currentLoop;
    _reward = reward;
    _giftPercentage = GetGiftPercentage(level, currentLoop);
    // Exactly 250 stars are enough; with 249 the video button takes the star button's place.
    _adsButtonActive = reward && PlayerData::Stars() < OpeningStars;

    // The fill from before this level, so that Show can raise it. For level 0 that is the share of
    // -1, which is 0.
    _giftView->Init(FillAfter(level - 1, currentLoop));
    _giftTransform->SetLocalPosition(0, 0, 0).SetLocalScale(1);
    if (_shineElement)
        _shineElement->Hide();

    EnabledButtons(false);
    _adsButton->SetVisible(_adsButtonActive);
    _adsButton->Object().SetLocalScale(0);
    _starButton->SetVisible(reward && !_adsButtonActive);
    _starButton->Object().SetLocalScale(0);
    _cancelButton->Object().SetActive(IsReward());
    _cancelButton->Hide();
}

// Needs StartShow first, for the level and the share. When the gift or its picture is missing it
// returns an empty tween without OnGiftShown, so the gift and its two buttons stay disabled.
Tween GiftViewController::Show()
{
    const std::optional<NextGift> gift = FindNextGift(CurrentLevel, _currentLoop);
    if (!gift) {
        Engine::Log::Error("[GiftViewController] Reward not found!");
        return {};
    }
    const std::shared_ptr<Engine::Sprite> sprite =
        LevelCycleConfig::Instance().GetGiftSprite(gift->Reward.GiftSpriteName);
    if (!sprite) {
        Engine::Log::Error("[GiftViewController] Reward sprite not found!");
        return {};
    }
    return _giftView->Show(sprite, _giftPercentage, _animationDuration)
        .OnCompleted(*this, &GiftViewController::OnGiftShown);
}

// --- The offer ---

void GiftViewController::OnGiftShown()
{
    if (!IsReward())
        return;
    const Engine::TweenSequence pop = Engine::Sequence()
                                          .Append(ScaleTo(_giftTransform, 1.2f, 0.3f).Ease(Ease::OutCubic))
                                          .Join(_giftView->HidePercentageLevel(0.2f))
                                          .Append(ScaleTo(_giftTransform, 0.9f, 0.2f).Ease(Ease::InOutCubic))
                                          .Append(ScaleTo(_giftTransform, 1, 0.2f).Ease(Ease::InOutCubic));
    if (_shineElement) {
        _shineElement->Play();
        pop.Insert(0.35f, _shineElement->Show(_animationDuration));
    }
    // Taps are accepted only after the pop, so an opening can't begin in the middle of it. The
    // endless hop then takes the finished sequence's place in _giftSequence, where OpenGift and
    // Clear find it to kill it.
    _giftSequence = pop.OnCompleted(*this, [this] {
        _giftView->SetTappable(true);
        EnabledButtons(true);
        _giftSequence = _bounceAnimation->PlayJump();
    });
}

// The video offer is reported once its button has fully appeared. Without a keepsake the first
// branch runs as well, on a star button that StartShow has made invisible.
Tween GiftViewController::ShowButtonSequence(float duration)
{
    if (!_adsButtonActive)
        return ScaleTo(_starButton->Object(), 1, duration * 1.1f).Ease(Ease::OutBack);
    return Reveal::MainButton(*_adsButton, _starFx, duration).OnCompleted(*this, [] {
        AnalyticsController::TrackRewardedOffer(Placement);
    });
}

void GiftViewController::ShowOnCompleted()
{
    if (IsReward())
        _cancelButton->ShowAndEnable();
}

void GiftViewController::EnabledButtons(bool value)
{
    _starButton->SetEnabled(value);
    _adsButton->SetEnabled(value);
}

void GiftViewController::Lock()
{
    EnabledButtons(false);
    _giftView->SetTappable(false);
    _cancelButton->SetLocked(true);
}

// --- The answers ---

void GiftViewController::OnGiftClick() { (_adsButtonActive ? OpenForVideo() : OpenForStars()).Forget(); }

void GiftViewController::Decline()
{
    Lock();
    CancelClick();
}

bool GiftViewController::CheckReward() const
{
    if (!IsReward())
        Engine::Log::Error("[OpenChest] reward not found!");
    return IsReward();
}

Task<> GiftViewController::OpenForStars()
{
    co_await Engine::StopWith(_showing.Token());
    if (!CheckReward())
        co_return;
    Lock();
    // Copied now, as Clear empties _reward. Keepsake and stars are booked before the animation, so
    // closing the popup during it doesn't undo them.
    const RewardType type = _reward.value().Type;
    PlayerData::AddReward(PlayerData::CharacterType(), type, CurrentLevel);
    PlayerData::SubtractStars(OpeningStars, "ChestPopup");
    AnalyticsController::OpenChestTrackItem(type, SourceKind::SoftCurrency);
    co_await OpenGift(type);
    StarClick();
}

Task<> GiftViewController::OpenForVideo()
{
    co_await Engine::StopWith(_showing.Token());
    if (!CheckReward())
        co_return;
    Lock();
    const RewardType type = _reward.value().Type;
    // Only a completed video grants the keepsake. Otherwise the two buttons and the refusal are
    // unlocked again, and the player can try once more or decline.
    if (co_await AdsManager::ShowReward(Placement, false) != AdsManager::State::Complete) {
        EnabledButtons(true);
        _cancelButton->SetLocked(false);
        PopupMessage::ShowNotAvailable(Object(), _adsButton->Position());
        co_return;
    }
    PlayerData::AddReward(PlayerData::CharacterType(), type, CurrentLevel);
    co_await OpenGift(type);
    AnalyticsController::OpenChestTrackItem(type, SourceKind::Ads);
    // The level that earned it has been counted by now.
    AnalyticsController::GiftOpened(LevelController::GlobalLevel() - 1, PlayerData::CharacterType(),
                                    LevelController::Day());
    AdsClick();
}

// --- The opening ---

Task<> GiftViewController::OpenGift(RewardType type)
{
    co_await Engine::StopWith(_showing.Token());
    _starFx->Stop();
    _starButton->Hide();
    _adsButton->Hide();
    _cancelButton->Object().SetActive(false);

    // The hop has no end and moves the same target as Play, so it has to be killed first.
    _giftSequence.Kill();
    // From its resting pose, wherever its hop was cut short.
    _bounceAnimation->Clear();
    _giftSequence = _bounceAnimation->Play();
    co_await _giftSequence;

    Burst();
    _giftSequence = Engine::Sequence()
                        .Append(_bounceAnimation->Hide())
                        .Join(ShowKeepsake(type))
                        .Join(_shineElement ? _shineElement->Flare(0.5f) : Tween());
    co_await _giftSequence;
    co_await Engine::Delay(1s);
}

void GiftViewController::Burst()
{
    _burstFx->Play();
    // With a holder enlarged to 3 the confetti gets 0.25, and so appears at 0.75.
    if (const auto confetti = Ambrell::FxManager::Get(Effects::FxList::Confetti, _rewardTransform)) {
        // Its holder is enlarged for the keepsakes.
        confetti->Object().SetLocalScale(0.75f / _rewardTransform->LocalScale().x);
        confetti->SetLayer(Object().Layer()).Play();
    }
}

Tween GiftViewController::ShowKeepsake(RewardType type)
{
    _rewardItem = CharacterRewards::Get<CharacterRewardItem>(type);
    if (!_rewardItem)
        return {};
    Engine::SceneObject& item = _rewardItem->Object();
    item.PutInto(_rewardTransform).SetLocalScale(0).SetLayer(Object().Layer());
    // It shows itself from all sides; the pool ends that.
    TurnBy(item, {0, 360, 0}, 1).Ease(Ease::OutQuart);
    // Size 0 keeps it hidden during the delay; then it jumps to 0.3 and grows from there. This
    // tween is over after 0.55 seconds, while the turn, which isn't part of it, goes on into the
    // wait at the end of OpenGift.
    return ScaleTo(item, 1, 0.5f).Ease(_rewardCurve).Delay(0.05f).OnStarted(item, [&item] {
        item.SetLocalScale(0.3f);
    });
}

void GiftViewController::Clear()
{
    // Cancelled before the tween is killed, so that an opening that waits for it doesn't go on to
    // the burst.
    _showing.Cancel();
    _giftSequence.Kill();
    _reward.reset();
    _starFx->Stop();
    _burstFx->Stop(Engine::ParticleStop::Everything);
    _adsButton->StopBounceAnimation();
    _cancelButton->Hide();
    _bounceAnimation->Clear();
    // The field is emptied as the item is taken, so a second Clear can't release it twice.
    if (const Engine::Ref<CharacterRewardItem> item = std::exchange(_rewardItem, {}))
        CharacterRewards::Release(*item);
    if (_shineElement)
        _shineElement->Hide();
}

// Clear puts the gift at rest but doesn't hide it; that is left to this call.
void GiftViewController::OnCloseComplete() { _giftView->Hide(); }

void GiftViewController::Describe(Engine::Fields<GiftViewController>& fields)
{
    using Self = GiftViewController;
    fields.Add<&Self::_giftView, &Self::_starButton, &Self::_adsButton, &Self::_cancelButton, &Self::_shineElement,
               &Self::_countStarsText, &Self::_rewardTransform, &Self::_giftTransform, &Self::_bounceAnimation,
               &Self::_rewardCurve, &Self::_starFx, &Self::_burstFx>();
}

} // namespace Tarmora
