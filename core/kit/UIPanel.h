#pragma once

#include "core/kit/Indicator.h"
#include "engine/tweens/Curve.h"

#include <cstddef>
#include <vector>

namespace Tarmora::BaggageSorting
{

// The task strip: a row of markers, one for each task of the level, which drop in when the play starts and are marked
// from left to right. A level's scene has one of its own.
class UIPanel final : public Engine::Component
{
public:
    // The markers wait above the screen, so far apart. A row that would be too wide shrinks the whole strip.
    void Init(int count, float distance);
    void Show();
    // The next task was done, or failed.
    void UpdateInfo(bool correct);
    void Hide();
    // Holds the drop and the marking, but not the fading.
    void PauseOrResumeGamePlay(bool isPause);

    static void Describe(Engine::Fields<UIPanel>& fields);

private:
    static constexpr float HidePositionY = 20;

    void OnDestroyed() override;
    void ShrinkToFit(float rowWidth);

    Engine::Curve _curve, _curveOut; // of the way in, and of the fading
    float _time = 0.75f;             // of both together
    float _maxWidth = 0;             // of the row, in the parent's units; 0 for no limit

    std::vector<Engine::Ref<Indicator>> _indicators;
    std::size_t _currentIndex = 0;
    Engine::Tween _sequence;
};

} // namespace Tarmora::BaggageSorting
