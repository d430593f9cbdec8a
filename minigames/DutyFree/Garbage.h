#pragma once

#include "engine/graphics/ParticleSystem.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::DutyFree
{

// What warns of an article that nobody wants: its stink, and an exclamation mark that wobbles. It stands below the
// article.
class Garbage final : public Engine::Component
{
public:
    // Stinks and wobbles.
    void Init();
    // Stinks, and shows no faces.
    void DisableFx();
    // Hands the stink over to another parent.
    Engine::ParticleSystem& GetStinkFx(Engine::SceneObject& parent);
    // It was knocked: faces fly up, and the mark fades.
    void Hide();
    // Switches the mark off.
    void EnableObjects() { _exclamationMarkSprite->SetEnabled(false); }

    static void Describe(Engine::Fields<Garbage>& fields);

private:
    Engine::Ref<Engine::ParticleSystem> _stinkFx;
    Engine::Ref<Engine::ParticleSystem> _smileFx;
    Engine::Ref<Engine::SpriteRenderer> _exclamationMarkSprite;

    Engine::Tween _exclamationMarkRotationSequence;
};

} // namespace Tarmora::DutyFree
