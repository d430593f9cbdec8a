/*
 * Swings a needle and turns its angle into a multiplier. Every movement goes through TurnTo, which
 * stores the angle, rotates the arrow and raises Changed, so Init also reports the middle
 * multiplier to its listeners.
 */
#include "screens/offers/Roulette.h"

#include "base/Text/Text.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Random.h"
#include "engine/platform/Text.h"
#include "engine/tweens/TweenValue.h"

#include <algorithm>

namespace Tarmora
{

using namespace Engine;

void Roulette::Describe(Fields<Roulette>& fields) { fields.Add<&Roulette::_arrow, &Roulette::_texts>(); }

void Roulette::Init(const Multipliers& multipliers)
{
    _multipliers = multipliers;
    for (std::size_t zone = 0; zone < multipliers.size(); ++zone)
        _texts.at(zone)->SetValue(Format("{0}x", multipliers[zone]));
    TurnTo(0);
}

void Roulette::Play()
{
    _tweener.Kill();
    const float start = Random::Whole(-1, 1) < 0 ? -Angle : Angle;
    // From the middle the first swing covers 50 degrees in 0.3 seconds, the same speed as the 100
    // degrees in 0.6 seconds that follow.
    _tweener = Swing(start, Duration / 2).OnCompleted(*this, [this, start] {
        _tweener = Swing(-start, Duration).Loops(Endless, Loop::BackAndForth);
    });
}

int Roulette::Stop()
{
    _tweener.Kill();
    return GetFactor();
}

int Roulette::GetFactor() const
{
    // The number of borders below the angle is the zone's index: 0 has two below it and gives zone
    // 2, 35 has three and gives zone 3, 50 has all four and gives zone 4.
    const auto zone = std::ranges::count_if(_points, [this](float border) { return border < _angle; });
    return _multipliers.at(static_cast<std::size_t>(zone));
}

Tween Roulette::Swing(float angle, float duration)
{
    return TweenFromTo(*this, _angle, angle, duration, &Roulette::TurnTo).Ease(Ease::Linear);
}

void Roulette::TurnTo(float angle)
{
    _angle = angle;
    _arrow->SetLocalRotation(Vector3(0, 0, angle));
    Changed(GetFactor());
}

} // namespace Tarmora
