#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Curve.h"
#include "engine/tweens/Tween.h"

#include <memory>
#include <string>

namespace Engine
{

class Camera;
class Material;
class Renderer;
class RenderTexture;

} // namespace Engine

namespace Tarmora
{

class ProgressBar;
class SimpleInputManager;

// A spool that stands by itself, in the scene SampleFilmSpool. It paints film onto one thing that turns all the time.
// Unlike the game it measures how much is covered, by reading the mask back twice a second.
class FilmSpool final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<FilmSpool>& fields);

private:
    void OnStarted() override;
    void OnUpdate() override;

    // The end of the film, in the world.
    Engine::Vector3 TargetPoint() const;
    void SetTargetPoint(const Engine::Vector3& point);

    void OnDrag(const Engine::Vector3& position);
    void DrawLine(const Engine::Vector3& from, const Engine::Vector3& to);
    void TurnStrip(const Engine::Vector3& normal, float share);
    void CheckProgress();

    Engine::Ref<SimpleInputManager> _inputManager;
    Engine::Ref<Engine::Camera> _camera;
    Engine::Ref<ProgressBar> _progressbar;
    // The covered share that fills the bar.
    float _targetProgress = 1;
    // Its object's renderer shows the film.
    Engine::Ref<Engine::Collider> _targetCollider;
    Engine::Ref<Engine::SceneObject> _filmTransform; // the strip, 1 long in its y
    float _moveSensitivity = 1;
    Engine::Vector2 _heighMoveRange{0, 1};
    // By the squared distance from the thing's axis.
    Engine::Curve _brushCurveSize;
    Engine::Ref<Engine::SceneObject> _rotatingObj;
    Engine::Vector3 _rotationSpeed{0};
    // Marks the end of the film.
    Engine::Ref<Engine::SceneObject> _refPosObj;
    // Whether the overlay shows the mask.
    bool _drawSplat = false;
    Engine::Ref<Engine::Renderer> _overlay;
    // The brush; without one it is made of that look and colour.
    std::shared_ptr<Engine::Material> drawMaterial;
    std::string drawShader;
    Engine::Color _brushColor{1, 0, 0, 1};
    float _brushSize = 0.05f;
    float _brushStrength = 1;
    float _lineStep = 0.1f;

    std::shared_ptr<Engine::RenderTexture> _splatMap;
    Engine::Vector3 _targetPoint{0}; // in the thing's own space
    Engine::Vector3 _lastMousePos{0};
    float _pbLerpValue = 0;
    Engine::Tween _progressChecker;
};

} // namespace Tarmora
