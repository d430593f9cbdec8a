#pragma once

#include "base/Text/Text.h"
#include "engine/graphics/SpriteRenderer.h"
#include "minigames/FindPair/PremiumButton.h"

namespace Tarmora::FindPair
{

// A badge that offers premium cards for a video: a button on a background, with a label and a video icon. No level
// shows one at present.
class PremiumAttribute final : public Engine::Component
{
public:
    Engine::Event<> ClickedPremiumButton;

    // Its pictures and its label are transparent until it is shown.
    void Init();
    // Switches all of it on or off at once.
    void SetPremiumAttributeState(bool isActive);
    void SetButtonColliderState(bool isEnable) { _premiumButton->Collider()->SetEnabled(isEnable); }
    Engine::Tween Show();
    Engine::Tween Hide();
    // It moves and can be touched, until one of the next two is called.
    void IdleAnimation();
    void KillAnimation();
    // Hides it, too.
    void ClickComplete();

    static void Describe(Engine::Fields<PremiumAttribute>& fields);

private:
    static constexpr float Duration = 0.3f;
    static constexpr float BounceDuration = 0.7f;
    static constexpr float HideDuration = 0.16f;
    static constexpr float BounceScaleCoefficient = 1.15f;

    Engine::Ref<PremiumButton> _premiumButton;
    Engine::Ref<Engine::SpriteRenderer> _cardBackground, _infoField, _videoIcon;
    Engine::Ref<Ambrell::UI::Text> _infoText;

    Engine::Tween _idleSequence;
    float _alphaCardBackground = 1;
};

} // namespace Tarmora::FindPair
