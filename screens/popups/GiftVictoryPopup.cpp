/*
 * Builds the screen after a win in one of two forms, as the gift controller decides: the perfect
 * smile over the row of levels, or the gift with a heading and, when there is a reward, its
 * buttons. OnOpenStart hands the controller this showing's level and reward, and Choreograph then
 * asks it which form to play. An answer reaches its action through Conclude.
 */
#include "screens/popups/GiftVictoryPopup.h"

#include "base/Text/Text.h"
#include "core/progress/LevelController.h"
#include "engine/objects/Values.h"
#include "screens/gift/GiftViewController.h"
#include "screens/views/ViewParamExtensions.h"
#include "screens/widgets/PerfectSmileElement.h"
#include "screens/widgets/Reveal.h"
#include "ui/recycler/Recycler.h"

namespace Tarmora
{

void GiftVictoryPopup::OnCreate()
{
    ResultPopup::OnCreate();
    // Borrowed once and kept with the popup; a showing only switches it on or off.
    _perfectSmile = Ambrell::UI::Recycler::Get<PerfectSmileElement>();
    _perfectSmile->Object().PutInto(_smileTransform);
    // The handlers are added once but read the fields at the click, so they run the actions of the
    // current showing.
    _giftViewController->AdsClick.Add(*this, [this] { Conclude(_adsOnClick); });
    _giftViewController->StarClick.Add(*this, [this] { Conclude(_starOnClick); });
    _giftViewController->CancelClick.Add(*this, [this] { Conclude(_cancelOnClick); });
}

void GiftVictoryPopup::OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam)
{
    _adsOnClick = GetValueOrDefault(viewParam, AdsButtonKey);
    _starOnClick = GetValueOrDefault(viewParam, StarsButtonKey);
    _cancelOnClick = GetValueOrDefault(viewParam, CancelButtonKey);
    _currentLevel = GetValueOrDefault(viewParam, LevelKey);
    _giftViewController->StartShow(_currentLevel, LevelController::LevelLoop(),
                                   GetValueOrDefault(viewParam, RewardKey));
    // IsShowGift asks the gift controller, so StartShow has to come first.
    _perfectSmile->Object().SetActive(!IsShowGift());
    // With a gift, the heading grows from here; in the smile's form nothing brings it back, and it
    // stays unseen.
    _topText->Object().SetLocalScale(0);
}

void GiftVictoryPopup::Choreograph(const Engine::TweenSequence& opening)
{
    DimBackground(opening);
    if (!IsShowGift()) {
        opening.Insert(0, _perfectSmile->Show(AnimationDuration));
        ShowLevelRow(opening, *_levelStatisticsTransform, 0.12f, 0.85f);
        return;
    }
    // It stands higher when there are buttons below it.
    _giftViewController->Object().SetLocalPositionY(IsReward() ? 0 : -3);
    opening.Insert(0, _giftViewController->Show()).Insert(HeadingTime, Reveal::Heading(*_topText));
    if (IsReward())
        opening.Insert(0.5f, _giftViewController->ShowButtonSequence(AnimationDuration));
}

void GiftVictoryPopup::OnCloseStart()
{
    ResultPopup::OnCloseStart();
    // Lets go of what the actions have captured, rather than holding it until the next showing.
    _adsOnClick = _starOnClick = _cancelOnClick = {};
}

void GiftVictoryPopup::Describe(Engine::Fields<GiftVictoryPopup>& fields)
{
    fields.Base<ResultPopup>();
    fields.Add<&GiftVictoryPopup::_levelStatisticsTransform>();
}

} // namespace Tarmora
