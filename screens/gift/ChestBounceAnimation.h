#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Tarmora
{

// How the gift moves. Whoever asks for a motion stops it, too.
class ChestBounceAnimation final : public Engine::Component
{
public:
    // It squashes and shakes, then leaps up, about to burst.
    Engine::Tween Play();
    // It hops where it stands, without end.
    Engine::Tween PlayJump();
    // It shrinks to nothing.
    Engine::Tween Hide();
    // At rest again, at once.
    void Clear();

    static void Describe(Engine::Fields<ChestBounceAnimation>& fields);

private:
    static constexpr Engine::Ease ShakeEase = Engine::Ease::OutCirc;
    static constexpr Engine::Ease JumpEase = Engine::Ease::InCubic;
    static constexpr Engine::Ease UpScaleEase = Engine::Ease::OutQuad;

    void OnCreated() override;
    Engine::Tween Squash(float duration);
    Engine::Tween Pose(const Engine::Vector3& scale, float y, float duration, Engine::Ease ease);

    // Of Play.
    float _duration = 1;
    Engine::Ref<Engine::SceneObject> _chest;
    // The part of it that moves.
    Engine::Ref<Engine::SceneObject> _target;
    Engine::Vector3 _size{1, 1, 1};

    Engine::Vector3 _initPos{0, 0, 0};
    Engine::Vector3 _initScale{1, 1, 1};
    Engine::Quaternion _initRotation{1, 0, 0, 0};
    Engine::Vector3 _targetInitPosition{0, 0, 0};
};

} // namespace Tarmora
