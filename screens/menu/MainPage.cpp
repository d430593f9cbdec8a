/*
 * Runs the main page from opening to closing, together with the room behind it. Opening shows the
 * room and hides the star counter; once it is complete, the button's animation, a waiting reward
 * and the change of day follow. Closing starts the next page first and takes the room away after
 * that. Tweens that may still run are stopped at the end, so that the page can be opened again.
 */
#include "screens/menu/MainPage.h"

#include "base/Text/Text.h"
#include "base/TextLocalizationCore/Texts.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "engine/objects/Values.h"
#include "engine/platform/Text.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "screens/gameplay/GamePlayPage.h"
#include "screens/hud/StarsPanel.h"
#include "screens/menu/MainSceneController.h"
#include "screens/views/BlockerManager.h"
#include "screens/views/Button.h"
#include "screens/widgets/AnimationController.h"
#include "screens/widgets/LevelStatisticsElement.h"

#include <utility>

namespace Tarmora
{

using namespace Engine;
using Ambrell::Localization::Texts;
using Ambrell::UI::BlockerManager;

void MainPage::Describe(Fields<MainPage>& fields)
{
    fields.Base<Page>();
    fields.Add<&MainPage::_startButton, &MainPage::_startButtonText, &MainPage::_levelStatisticsElement,
               &MainPage::_levelText>();
}

void MainPage::OnCreate()
{
    _startButton->Click.Add<&MainPage::StartButtonOnClick>(*this);
    PlayerData::ReceivedReward.Add<&MainPage::PlayerDataOnReceivedReward>(*this);
    // Sets the text for the first opening, which is why OnOpenComplete does not call TurnDay that
    // time.
    SetDay();
}

void MainPage::StartButtonOnClick() { Open<GamePlayPage>(); }

void MainPage::SetDay()
{
    // A VIP loop shows its word alone, without the number of the day.
    if (SceneLoader::Instance().IsVipLoop(LevelController::LevelLoop()))
        _levelText->SetValue(Texts::VIP.Value());
    else
        _levelText->SetValue(Format("{0} {1}", Texts::Level.Value(), LevelController::Day()));
}

// --- Coming ---

void MainPage::OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>&)
{
    MainSceneController::Instance()->SetEnabled(true);
    StarsPanel::Instance()->SetEnabled(false);
    _levelStatisticsElement->SetInfo(LevelController::LevelNumber());
}

void MainPage::OnOpenComplete()
{
    _levelStatisticsElement->ShowBounceAnimation(0.3f);
    // The wait and the animation that follows share one member, so the Kill in OnCloseComplete
    // stops whichever is there, even if the page closes within the 0.2 seconds.
    _playButtonSequence = CallAfter(0.2f, *this, [this] {
        _playButtonSequence = AnimationController::StartAnimationPlayButton(*_startButtonText, 0.15f, 0);
    });
    // Taking the reward out empties the member, so the next opening does not place it again.
    if (const auto reward = std::exchange(_rewardReceived, {}))
        PlaceReward(*reward);
    // The exchange returns the old value: true at the first opening, which skips the turn, and
    // false from then on.
    if (!std::exchange(_isFirstStart, false))
        TurnDay();
    _levelStatisticsElement->ShowCurrentIndicator().OnCompleted(*_levelStatisticsElement,
                                                                &LevelStatisticsElement::HighlightCurrentElement);
}

void MainPage::PlaceReward(RewardType rewardType)
{
    // The blocker goes up as the capture is made, before SetReward runs, and its turn is handed
    // back to Hide. This relies on SetReward calling the callback even when it can place nothing;
    // otherwise the blocker would stay up.
    MainSceneController::Instance()->SetReward(rewardType, true,
                                               [turn = BlockerManager::Show()] { BlockerManager::Hide(turn); });
}

void MainPage::TurnDay()
{
    SceneObject& text = _levelText->Object();
    // The text is swapped at scale 0, where the change cannot be seen; then it grows past its size
    // to 1.2 and settles at 1.
    _dayTextSequence = Sequence()
                           .Append(ScaleTo(text, 0, 0.15f).Ease(Ease::InQuad))
                           .AppendCallback(*this, &MainPage::SetDay)
                           .Append(ScaleTo(text, 1.2f, 0.25f).Ease(Ease::OutCubic))
                           .Append(ScaleTo(text, 1, 0.1f).Ease(Ease::InOutCubic))
                           .Delay(0.5f);
}

// --- Going ---

void MainPage::OnCloseStart() { _levelStatisticsElement->HideBounceAnimation(); }

// The next page begins at once; this one stays in view until that one's cover is down.
Task<> MainPage::Leave(Ref<View> nextView)
{
    CompleteAnimationClose();
    // Only a gameplay page is waited for. With any other next view, or none, the cast gives null
    // and the room goes at once.
    if (auto* const gamePlay = dynamic_cast<GamePlayPage*>(nextView.Get()))
        co_await gamePlay->AwaitForSceneLoadStart();
    MainSceneController::Instance()->SetEnabled(false);
    _levelStatisticsElement->OnReleased();
    MoveOffScreen();
}

void MainPage::OnCloseComplete()
{
    // Both must stop before the scale is set, or the day's tween could overwrite it. If the page
    // closes in the middle of TurnDay, the text may be as small as 0, hence the reset.
    _playButtonSequence.Kill();
    _dayTextSequence.Kill();
    _levelText->Object().SetLocalScale(1);
}

} // namespace Tarmora
