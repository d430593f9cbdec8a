#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Engine
{

class ParticleSystem;
class SpriteRenderer;

} // namespace Engine

namespace Ambrell::UI
{

class Image;

} // namespace Ambrell::UI

namespace Tarmora::FoodDiscovery
{

// Shows how far a champagne glass is: a ring that fills, bubbles, and a tick at the end.
class GlassAttribute final : public Engine::Component
{
public:
    void Init();
    // From 0 to 1.
    void UpdateValueProgressBar(float value);
    // Only the first call counts.
    void EnableBubbleFx();
    // The tick pops up.
    Engine::Tween FinishPouring();
    // Ring and tick shrink to nothing.
    Engine::Tween HideIndicator(float duration, Engine::Ease ease);

    static void Describe(Engine::Fields<GlassAttribute>& fields);

private:
    void OnLateUpdate() override;

    Engine::Ref<Ambrell::UI::Image> _progressImage;
    Engine::Ref<Engine::ParticleSystem> _bubbleFx;
    Engine::Ref<Engine::SpriteRenderer> _completeSprite;

    Engine::Vector3 _sizeCompleteSprite{1, 1, 1};
    bool _isShowBubbleFx = false;
    bool _isComplete = false;
};

} // namespace Tarmora::FoodDiscovery
