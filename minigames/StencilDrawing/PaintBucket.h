#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/SceneObject.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::StencilDrawing
{

// The bucket that the roller dips into. Its paint has the colour of the layer whose turn it is.
class PaintBucket final : public Engine::Component
{
public:
    // Where the roller rests in it.
    Engine::Ref<Engine::SceneObject> Point;

    // It is shown where it stands now, and waits beside the view until then.
    void Init();
    Engine::Tween Show();
    Engine::Tween Hide(bool isAnimated);

    const Engine::Color& Color() const { return _color; }
    void SetColor(const Engine::Color& color);
    // The paint takes it slowly; Color has it at once.
    Engine::Tween DoColor(const Engine::Color& color, float time);
    // The bucket swells, and its paint changes meanwhile.
    Engine::Tween ChangePaint(const Engine::Color& color);
    void PlayWaveAndSprayFx();

    static void Describe(Engine::Fields<PaintBucket>& fields);

private:
    static constexpr float HidePositionZ = 5;

    Engine::Ref<Engine::MeshRenderer> _paint;
    Engine::Ref<Engine::ParticleSystem> _waveFx, _spayFx;

    Engine::Vector3 _initPosition{0, 0, 0};
    Engine::Color _color;
    Engine::Tween _sequence;
};

} // namespace Tarmora::StencilDrawing
