/*
 * Carries what follows the opening of a result. Without a reward, a tap or a short pause closes
 * the popup, whichever is first; with one, neither is armed, and the gift controller takes over.
 * The row of levels is borrowed during the opening, and given back when the popup starts to close.
 */
#include "screens/popups/ResultPopup.h"

#include "base/Text/Text.h"
#include "core/VibrationManager.h"
#include "core/progress/LevelController.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "screens/gift/GiftViewController.h"
#include "screens/widgets/LevelStatisticsElement.h"
#include "ui/recycler/Recycler.h"

#include <utility>

namespace Tarmora
{

using Ambrell::UI::Recycler;

bool ResultPopup::IsShowGift() const { return _giftViewController->IsShowGift(); }
bool ResultPopup::IsReward() const { return _giftViewController->IsReward(); }

void ResultPopup::OnCreate()
{
    ChoreographedPopup::OnCreate();
    _giftViewController->Init(LevelController::LevelNumber(), LevelController::LevelLoop(), AnimationDuration);
}

void ResultPopup::ShowLevelRow(const Engine::TweenSequence& opening, Engine::SceneObject& holder, float rowTime,
                               float tickTime)
{
    // The field also tells OnOpenComplete and OnCloseStart whether this showing has a row at all.
    _levelStatisticsElement = Recycler::Get<LevelStatisticsElement>();
    LevelStatisticsElement& row = *_levelStatisticsElement;
    row.Object().PutInto(holder).SetLayer(holder.Layer());
    row.SetInfo(_currentLevel);
    // The next square is highlighted only when the tick has finished, however long that takes.
    opening.Insert(rowTime, row.Show(AnimationDuration))
        .Insert(tickTime, row.ShowCurrentIndicator().OnCompleted(row, &LevelStatisticsElement::HighlightNextElement));
}

void ResultPopup::OnOpenComplete()
{
    if (IsReward()) {
        _giftViewController->ShowOnCompleted();
        return;
    }
    _isCanTap = true;
    CloseAfterPause().Forget();
    if (_levelStatisticsElement)
        _levelStatisticsElement->ShowBounceAnimation(0.3f);
}

Engine::Task<> ResultPopup::CloseAfterPause()
{
    // Ends the wait with the showing, so that a pause left over from a popup that was tapped away
    // can't close a later one.
    co_await Engine::StopWith(Showing());
    co_await Engine::Delay(Engine::Seconds(NextButtonDelay));
    Close();
}

void ResultPopup::OnClick()
{
    // Reads and clears in one step: a tap before the opening is complete, or a second one, does
    // nothing.
    if (!std::exchange(_isCanTap, false))
        return;
    Close();
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
}

void ResultPopup::OnCloseStart()
{
    ChoreographedPopup::OnCloseStart();
    _isCanTap = false;
    // The field is emptied before the row goes back, or a later showing without a row would bounce
    // one it no longer owns.
    if (const Engine::Ref<LevelStatisticsElement> row = std::exchange(_levelStatisticsElement, {})) {
        row->HideBounceAnimation();
        Recycler::Release(row);
    }
    _giftViewController->Clear();
    _giftViewController->OnCloseComplete();
}

void ResultPopup::Describe(Engine::Fields<ResultPopup>& fields)
{
    fields.Add<&ResultPopup::_giftViewController, &ResultPopup::_topText, &ResultPopup::_smileTransform>();
}

} // namespace Tarmora
