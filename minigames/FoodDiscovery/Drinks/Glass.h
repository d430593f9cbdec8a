#pragma once

#include "core/kit/HapticLimit.h"
#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Engine
{

class MeshRenderer;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// The glass that a soda is poured into. It only shows the pouring.
class Glass final : public Engine::Component
{
public:
    // The height of the drink in the full glass, in the space of the liquid's mesh.
    static constexpr float TargetLiquids = -0.024f;

    void Init() { Reset(); }
    // Empties it at once.
    void Reset();
    void SetMaterialColor(const Engine::Color& color);
    // From wherever the drink stands now.
    void StartFilling(float duration);
    void PauseOrResumeGamePlay(bool isPause) { _fillingSequence.SetPaused(isPause); }

    float Level() const;

    static void Describe(Engine::Fields<Glass>& fields);

private:
    void SetLevel(float level);

    Engine::Ref<Engine::MeshRenderer> _segment; // the liquid
    float _minLiquidVolume = 0;                 // its height in the empty glass

    Engine::Tween _fillingSequence;
    HapticLimit _haptics;
};

} // namespace Tarmora::FoodDiscovery
