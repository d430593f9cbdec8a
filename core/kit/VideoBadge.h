#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Engine
{

class ParticleSystem;
class SpriteRenderer;

} // namespace Engine

namespace Tarmora
{

// What badges have in common that offer something for a video: an icon that appears and then breathes, and sparkles
// around it.
class VideoBadge : public Engine::Component
{
public:
    // The icon can't be seen until it is shown.
    void Init();

    static void Describe(Engine::Fields<VideoBadge>& fields);

protected:
    Engine::Tween ShowIcon(bool isAnimated);
    // Switches the badge's object off in the end.
    Engine::Tween HideIcon(bool isAnimated);
    void Pause();
    void Resume();
    // The icon stays as it is.
    void StopTweens();

    Engine::Ref<Engine::ParticleSystem> _sparkleFx;
    Engine::Ref<Engine::SpriteRenderer> _videoSprite;

private:
    static constexpr float ScaleCoefficient = 0.9f;
    static constexpr float Duration = 0.5f;

    void OnCreated() override;
    void Pulse();

    Engine::Vector3 _iconScale{1, 1, 1};
    Engine::Tween _bounceTween;
    Engine::Tween _showOrHideTween;
};

} // namespace Tarmora
