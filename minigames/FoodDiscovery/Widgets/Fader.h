#pragma once

#include "engine/objects/Fields.h"
#include "minigames/FoodDiscovery/Widgets/SpriteFade.h"

namespace Tarmora::FoodDiscovery
{

// A half-transparent veil, for timelines and wired calls to draw and lift.
class Fader final : public SpriteFade
{
public:
    static constexpr float MaxAlpha = 0.5f;

    void FadeIn() { Appear(0.25f, MaxAlpha); }
    void FadeOut() { Vanish(); }
    // True holds the running fade, false lets it go on.
    void SetAnimationState(bool isHeld) { _sequence.SetPaused(isHeld); }

    static void Describe(Engine::Fields<Fader>& fields);

private:
    void OnStarted() override { MakeClear(); }
};

} // namespace Tarmora::FoodDiscovery
