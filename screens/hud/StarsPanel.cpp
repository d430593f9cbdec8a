/*
 * Keeps the shown number in step with the star balance. A change without a position is shown at
 * once, while one with a position sends a flight to the icon and is shown when the first effect
 * lands. Both ways go through Reach, which drops changes that are older than the one on show.
 */
#include "screens/hud/StarsPanel.h"

#include "base/Text/Text.h"
#include "core/progress/PlayerData.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenValue.h"
#include "screens/Effects.h"
#include "screens/hud/FlightFx.h"

#include <cmath>

namespace Tarmora
{

using namespace Engine;

namespace
{

constexpr float CountUpDuration = 0.7f;

} // namespace

void StarsPanel::Describe(Fields<StarsPanel>& fields) { fields.Add<&StarsPanel::_count, &StarsPanel::StarsIcon>(); }

void StarsPanel::OnCreated()
{
    _instance = this;
    Show(PlayerData::Stars());
    PlayerData::StarsChanged.Add<&StarsPanel::SetStars>(*this);
    SetEnabled(false);
}

void StarsPanel::SetEnabled(bool isEnabled) { Object().SetActive(isEnabled); }

Task<> StarsPanel::SetStars(int newValue, int oldValue, std::optional<Vector3> position)
{
    const int change = ++_lastChange;
    if (!position) {
        Reach(change, newValue, false);
        co_return;
    }
    const int delta = newValue - oldValue;
    // The flight can outlast the panel, so the callback holds a Ref and checks it.
    const auto onArrival = [self = Ref<StarsPanel>(this), change, newValue, delta] {
        if (!self)
            return;
        // Later arrivals of the same change stop inside Reach and just nudge the icon. A gain of
        // one star is set without counting.
        self->Reach(change, newValue, delta != 1);
        self->NudgeIcon();
    };
    co_await FlightFx::Flight(std::string(Effects::FxList::FlightStars), *position, StarsIcon->Position(), delta,
                              onArrival);
}

void StarsPanel::Reach(int change, int balance, bool countsUp)
{
    // If change 2 is shown while the stars of change 1 still fly, their arrival finds 1 <= 2 and
    // cannot bring back the older balance.
    if (change <= _reachedChange)
        return;
    _reachedChange = change;
    // A count that still runs would go on writing its own balance over the new one.
    _tween.Kill();
    if (!countsUp)
        return Show(balance);
    // What is left to count is tweened, so that the end is exact however large the balance is.
    _tween = TweenFromTo(*this, static_cast<float>(balance - _currentValue), 0, CountUpDuration,
                         [this, balance](float left) { Show(balance - static_cast<int>(std::lround(left))); });
}

void StarsPanel::Show(int value)
{
    _currentValue = value;
    _count->SetValue(std::to_string(value));
}

void StarsPanel::NudgeIcon()
{
    // A second nudge during the first would start from an enlarged icon, up to 1.25 * 1.25 of its
    // size, and return to that instead of the true scale.
    if (!_nudge)
        _nudge = ScaleTo(StarsIcon, StarsIcon->LocalScale() * 1.25f, 0.07f).Loops(2, Loop::BackAndForth);
}

} // namespace Tarmora
