#pragma once

#include "core/kit/ProgressBar.h"

namespace Tarmora::FoodDiscovery
{

// A plain bar that springs up from below, and leaves upwards.
class ProgressBar final : public Tarmora::ProgressBar
{
public:
    // Empty and hidden.
    void Init();
    void UpdateValue(float maxCount, int currentCount);
    Engine::Tween ShowProgressBar();
    Engine::Tween HideProgressBar();

    static void Describe(Engine::Fields<ProgressBar>& fields);

private:
    Engine::Ref<Engine::SpriteRenderer> _background;
    Engine::Ref<Engine::SpriteRenderer> _progressBg;
};

} // namespace Tarmora::FoodDiscovery
