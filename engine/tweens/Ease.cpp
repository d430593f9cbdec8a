/*
 * Turns a share of the time into a share of the way. The curves build on a few In functions: an
 * Out curve is its In curve turned around, 1 - in(1 - t), and InOut joins the two in the middle.
 * Eased settles the ends before it looks at the curve, so they are exact whatever a formula gives
 * there.
 */
#include "engine/tweens/Ease.h"

#include <cmath>
#include <numbers>

namespace Engine
{

namespace
{

constexpr float Pi = std::numbers::pi_v<float>;

// How far InBack and OutBack swing beyond their ends.
constexpr float Back = 1.70158f;

// Each half runs at double speed and half height: with InQuad, 0.25 gives 0.125 and 0.75 gives
// 0.875.
float InOut(float time, float (*in)(float)) { return time < 0.5f ? in(2 * time) / 2 : 1 - in(2 - 2 * time) / 2; }

float InSine(float t) { return 1 - std::cos(t * Pi / 2); }
float InQuad(float t) { return t * t; }
float InCubic(float t) { return t * t * t; }
float InQuart(float t) { return t * t * t * t; }
float InQuint(float t) { return t * t * t * t * t; }
// Still about 0.001 at 0, which Eased never asks for.
float InExpo(float t) { return std::exp2(10 * (t - 1)); }
float InCirc(float t) { return 1 - std::sqrt(1 - t * t); }
// Dips below 0 first: about -0.088 at 0.5.
float InBack(float t) { return t * t * ((Back + 1) * t - Back); }
// A spring that is let go: three swings die away.
float InElastic(float t) { return std::exp2(10 * (t - 1)) * std::cos((1 - t) * 2 * Pi / 0.3f); }
float Pulse(float t) { return (1 - std::cos(2 * Pi * t)) / 2; }

} // namespace

float Eased(Ease ease, float time)
{
    if (time <= 0)
        return 0;
    // InOutPulse ends where it began.
    if (time >= 1)
        return ease == Ease::InOutPulse ? 0 : 1;
    const float left = 1 - time;
    switch (ease) {
    case Ease::Linear:
        return time;
    case Ease::InSine:
        return InSine(time);
    case Ease::OutSine:
        return 1 - InSine(left);
    case Ease::InOutSine:
        return InOut(time, InSine);
    case Ease::InQuad:
        return InQuad(time);
    case Ease::OutQuad:
        return 1 - InQuad(left);
    case Ease::InOutQuad:
        return InOut(time, InQuad);
    case Ease::InCubic:
        return InCubic(time);
    case Ease::OutCubic:
        return 1 - InCubic(left);
    case Ease::InOutCubic:
        return InOut(time, InCubic);
    case Ease::InQuart:
        return InQuart(time);
    case Ease::OutQuart:
        return 1 - InQuart(left);
    case Ease::InOutQuart:
        return InOut(time, InQuart);
    case Ease::InQuint:
        return InQuint(time);
    case Ease::OutQuint:
        return 1 - InQuint(left);
    case Ease::OutExpo:
        return 1 - InExpo(left);
    case Ease::InCirc:
        return InCirc(time);
    case Ease::OutCirc:
        return 1 - InCirc(left);
    case Ease::InBack:
        return InBack(time);
    case Ease::OutBack:
        return 1 - InBack(left);
    case Ease::OutElastic:
        return 1 - InElastic(left);
    case Ease::OutPulse:
        // Half the time covers only the rising half of the pulse, so it ends at the top.
        return Pulse(time / 2);
    case Ease::InOutPulse:
        return Pulse(time);
    }
    return time;
}

} // namespace Engine
