#pragma once

#include "engine/graphics/SpriteRenderer.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::WeightSuitcases
{

// The sprite that dims everything but the suitcase while a bribe is chosen.
class FadeScreen final : public Engine::Component
{
public:
    static constexpr Engine::Color DefaultInColor{0.27f, 0.12f, 0.42f, 0};

    // To that alpha.
    Engine::Tween Fade(float value, float duration);

private:
    void OnCreated() override;
    void DrawOnlyIfVisible() { _spriteRenderer->SetEnabled(_spriteRenderer->Color().A > 0); }

    Engine::Ref<Engine::SpriteRenderer> _spriteRenderer;
};

} // namespace Tarmora::WeightSuitcases
