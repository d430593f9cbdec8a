#pragma once

#include "engine/objects/Component.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"

#include <array>
#include <vector>

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

// A needle that swings over five zones, each with a multiplier.
class Roulette final : public Engine::Component
{
public:
    // From the right zone to the left one.
    using Multipliers = std::array<int, 5>;

    // The multiplier under the needle, at every step of the swing.
    Engine::Event<int> Changed;

    // The needle rests in the middle.
    void Init(const Multipliers& multipliers);
    // From where it stands, until it is stopped.
    void Play();
    // Gives the multiplier at which it has stopped.
    int Stop();
    int GetFactor() const;

    static void Describe(Engine::Fields<Roulette>& fields);

private:
    // Degrees to either side, and seconds from one side to the other.
    static constexpr float Angle = 50;
    static constexpr float Duration = 0.6f;
    // The borders of the zones, as the dial's picture has them. Each belongs to the zone before it.
    static constexpr std::array<float, 4> _points{-35, -14.5f, 14.5f, 35};

    Engine::Tween Swing(float angle, float duration);
    void TurnTo(float angle);

    Engine::Ref<Engine::SceneObject> _arrow;
    std::vector<Engine::Ref<Ambrell::UI::Text>> _texts;

    Multipliers _multipliers{};
    float _angle = 0;
    Engine::Tween _tweener;
};

} // namespace Tarmora
