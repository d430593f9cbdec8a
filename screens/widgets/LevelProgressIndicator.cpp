/*
 * Dresses one pooled square according to its level's state and runs the motions of its fill. Init
 * sets everything that can be seen through sprites and alpha. The highlight is one tween handle
 * that holds first the pop-in, if the fill is hidden, and then the endless pulse. Release ends
 * that motion and restores the size, so that the next user finds the square at rest.
 */
#include "screens/widgets/LevelProgressIndicator.h"

#include "core/kit/SpriteExtensions.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/Values.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"

namespace Tarmora
{

using namespace Engine;

namespace
{

void SetSeen(SpriteRenderer& sprite, bool isSeen) { SpriteExtensions::SetAlpha(sprite, isSeen ? 1 : 0); }

} // namespace

void IndicatorsData::Describe(Fields<IndicatorsData>& fields)
{
    fields
        .Add<&IndicatorsData::MaxValue, &IndicatorsData::SizeX, &IndicatorsData::Distance, &IndicatorsData::WhiteSprite,
             &IndicatorsData::GreenSprite, &IndicatorsData::YellowSprite, &IndicatorsData::PurpleIcon>();
}

void LevelProgressIndicator::Describe(Fields<LevelProgressIndicator>& fields)
{
    using Self = LevelProgressIndicator;
    fields.Add<&Self::_completeIcon, &Self::_completeFadeIcon, &Self::_notCompletedIcon, &Self::_rewardIndicator,
               &Self::_rewardBackground, &Self::_rewardCompleteIcon, &Self::_chestIcon, &Self::_container, &Self::_size,
               &Self::_animationCurve, &Self::_greenRewardSprite, &Self::_purpleRewardSprite, &Self::_chestSprite,
               &Self::_greenSprite, &Self::_yellowSprite, &Self::_whiteSprite, &Self::_purpleIcon>();
}

void LevelProgressIndicator::OnCreated()
{
    _chestIcon->SetSprite(_chestSprite);
    // Init may replace the width with that of its data; OnReleased takes this one back.
    _initSize = _size;
}

void LevelProgressIndicator::Init(const Level& level, const IndicatorsData* indicatorsData)
{
    if (indicatorsData) {
        _greenSprite = indicatorsData->GreenSprite;
        _yellowSprite = indicatorsData->YellowSprite;
        _whiteSprite = indicatorsData->WhiteSprite;
        _purpleIcon = indicatorsData->PurpleIcon;
        _size.x = indicatorsData->SizeX;
    }
    // A highlight left from earlier would go on changing the scale and alpha that are set below.
    StopHighlight();
    _completeFadeIcon->SetSprite(_whiteSprite);
    _notCompletedIcon->SetSprite(_purpleIcon);
    // Being current wins over being completed: a level with both flags is yellow.
    _completeIcon->SetSprite(level.IsCurrentLevel ? _yellowSprite : _greenSprite);
    _completeIcon->Object().SetLocalScale(1);
    SetSeen(*_completeIcon, level.IsCurrentLevel || level.IsLevelCompleted);

    _rewardBackground->SetSprite(level.IsRewardCompleted ? _greenRewardSprite : _purpleRewardSprite);
    SetSeen(*_rewardIndicator, level.RewardExpected);
    SetSeen(*_rewardBackground, level.RewardExpected);
    // The tick and the chest exclude each other, and without an expected reward neither is seen.
    SetSeen(*_rewardCompleteIcon, level.RewardExpected && level.IsRewardCompleted);
    SetSeen(*_chestIcon, level.RewardExpected && !level.IsRewardCompleted);
}

Tween LevelProgressIndicator::Show()
{
    SetSeen(*_completeIcon, true);
    // The fill is made opaque above but starts at scale 0, so it appears only by growing.
    return ScaleTo(_completeIcon->Object().SetLocalScale(0), 1, 0.35f).Ease(_animationCurve);
}

void LevelProgressIndicator::HideFill() { SetSeen(*_completeIcon, false); }

void LevelProgressIndicator::PlayHighlight()
{
    // A pop-in or pulse under way is left as it is, instead of starting afresh.
    if (_highlightAnimation)
        return;
    _completeIcon->SetSprite(_yellowSprite);
    // Zero alpha means that the fill is hidden, as after HideFill, so it has to pop in before it
    // can pulse.
    if (_completeIcon->Color().A == 0)
        _highlightAnimation = Show().OnCompleted(*this, &LevelProgressIndicator::Pulse);
    else
        Pulse();
}

void LevelProgressIndicator::Pulse()
{
    // The white overlay goes from its present alpha to 0.7 and back, 0.6 each way, so a full pulse
    // takes 1.2.
    _highlightAnimation = Fade(_completeFadeIcon, 0.7f, 0.6f).Ease(Ease::InOutSine).Loops(Endless, Loop::BackAndForth);
}

void LevelProgressIndicator::StopHighlight()
{
    // A pop-in that is cut short would leave the fill too small.
    if (_highlightAnimation)
        _completeIcon->Object().SetLocalScale(1);
    _highlightAnimation.Kill();
    // Only after the kill, or the pulse would raise the alpha again.
    SetSeen(*_completeFadeIcon, false);
}

void LevelProgressIndicator::OnReleased()
{
    StopHighlight();
    _size = _initSize;
    _container->SetLocalScale(1);
}

} // namespace Tarmora
