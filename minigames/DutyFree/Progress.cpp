/*
 * Runs the strip of targets, from laying out one indicator per target to telling when a stage is
 * done. A knocked article goes to the indicator of its kind, whose percentage climbs in a tween;
 * when that reaches the top, OnCompleted leads back to CompleteTarget, which counts full targets
 * against the size of the present stage. So TargetFilled and SwitchedPlatform come a moment after
 * the knock that caused them. Init has to run before the other methods, since it fills the
 * indicators and the stages.
 */
#include "minigames/DutyFree/Progress.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "ui/recycler/Recycler.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

namespace
{

// Local height of the indicators before Show, and of indicators and board after HidePanel. Their
// place on the screen is at 0.
constexpr float HidePositionY = 20;

} // namespace

void Progress::Describe(Fields<Progress>& fields)
{
    fields.Add<&Progress::_curve, &Progress::_curveOut, &Progress::_time, &Progress::_board>();
}

void Progress::Init(const Option& option, float distance)
{
    _stages = option.Data;
    // With three targets the places are -1, 0 and 1, with four they run from -1.5 to 1.5, so the
    // row is centred either way. The spacing is even as long as the indicators are equally wide.
    const std::vector<DutyFreeData> targets = option.Targets();
    // In steps from the middle.
    float place = (1 - static_cast<float>(targets.size())) / 2;
    for (const DutyFreeData& target : targets) {
        ProgressIndicator& indicator = *Ambrell::UI::Recycler::Get<ProgressIndicator>();
        const float step = indicator.Width() + distance;
        _board->SetWidth(_board->Size().x + step);
        indicator.Object().PutInto(Object(), {place * step, HidePositionY, 0});
        indicator.Init(target.ThingType, target.IndicatorSprite, target.CountTarget);
        indicator.OnCompleted.Add<&Progress::CompleteTarget>(*this);
        _indicators.emplace_back(indicator);
        place += 1;
    }
}

void Progress::Show()
{
    const TweenSequence sequence = Sequence();
    sequence.Insert(0, MoveLocalY(_board->Object(), 0, _time / 2).Ease(_curve));
    for (std::size_t i = 0; i < _indicators.size(); ++i)
        sequence.Insert(static_cast<float>(i) * 0.1f * _time, _indicators[i]->ShowIndicator(_time / 2).Ease(_curve));
}

// The board is appended, so it leaves after the last indicator is gone. With three indicators and
// a time of 0.75, the last starts at 0.15 s, needs 0.2 s to bounce and 0.375 s to rise, and the
// board follows at 0.725 s.
void Progress::HidePanel()
{
    const TweenSequence sequence = Sequence();
    for (std::size_t i = 0; i < _indicators.size(); ++i)
        sequence.Insert(static_cast<float>(i) * 0.1f * _time,
                        _indicators[i]->HideIndicator(HidePositionY, _time / 2).Ease(_curveOut));
    sequence.Append(MoveLocalY(_board->Object(), HidePositionY, _time / 2).Ease(_curveOut));
}

void Progress::UpdateProgressBar(ThingType thingType)
{
    if (const Ref<ProgressIndicator> indicator = IndicatorOf(thingType))
        indicator->Fall();
}

void Progress::CompleteTarget(ThingType thingType)
{
    // A full indicator raises its event again in each frame that sets it to the top. Without this
    // removal one target would be counted several times and the stage would switch too early.
    IndicatorOf(thingType)->OnCompleted.Remove<&Progress::CompleteTarget>(*this);
    TargetFilled(thingType);
    if (++_currentCountTarget != _stages.at(_currentListData).ListDatas.size())
        return;
    // Stage and count are moved on before the event, so its handlers meet a strip that is already
    // in the next stage.
    ++_currentListData;
    _currentCountTarget = 0;
    SwitchedPlatform();
}

Ref<ProgressIndicator> Progress::IndicatorOf(ThingType thingType) const
{
    for (const Ref<ProgressIndicator>& indicator : _indicators)
        if (indicator->ThingType() == thingType)
            return indicator;
    return {};
}

} // namespace Tarmora::DutyFree
