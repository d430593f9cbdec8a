#pragma once

#include "engine/objects/SceneObject.h"
#include "minigames/FoodDiscovery/Widgets/SpriteFade.h"

namespace Tarmora::FoodDiscovery
{

// Dims everything behind the food that is open.
class Panel final : public SpriteFade
{
public:
    static constexpr float MaxAlpha = 0.863f;

    void Init()
    {
        MakeClear();
        Object().SetActive(false);
    }
    // It waits until the food has come past it.
    void ShowBackground() { Appear(0.55f, MaxAlpha); }
    void HideBackground() { Vanish(); }
    void PauseOrResumeGamePlay(bool isPause) { _sequence.SetPaused(isPause); }
};

} // namespace Tarmora::FoodDiscovery
