#pragma once

namespace Engine
{

// How long a motion takes: seconds, or a speed from which the time follows when the motion starts.
class Pace
{
public:
    constexpr Pace(float seconds) : _seconds(seconds) {}

    constexpr bool IsSpeed() const { return _speed > 0; }
    constexpr float Seconds() const { return _seconds; }
    constexpr float Speed() const { return _speed; }

private:
    friend constexpr Pace AtSpeed(float unitsPerSecond);

    float _seconds;
    float _speed = 0;
};

// `MoveTo(handle, target, AtSpeed(0.9f))`: units, degrees or whatever the value counts, a second.
constexpr Pace AtSpeed(float unitsPerSecond)
{
    Pace pace(0);
    pace._speed = unitsPerSecond;
    return pace;
}

} // namespace Engine
