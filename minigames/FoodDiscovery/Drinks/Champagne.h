#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"
#include "minigames/FoodDiscovery/DragRay.h"

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// The bottle of champagne: it loses its cork, and pours while the finger holds it. Its collider is a wall before the
// glasses, as large as the screen.
class Champagne final : public Engine::Component
{
public:
    // The bottle's body, which moves and tilts. Its mouth is its own y.
    Engine::Ref<Engine::SceneObject> Container;

    void Init();
    // It twitches, as a hint to shake it, until StopAnimationSelectedFood. Until the cork pops a sign shows how.
    void PlayAnimationSelectedFood();
    void StopAnimationSelectedFood() { _selectSequence.Kill(); }
    // The cork pops, and the bottle goes to where it can pour.
    Engine::Tween StartingSpillage();
    // The glasses are there: from now on a sign shows how to pour.
    void InviteToPour();
    // It pours no more, and stays as it is.
    void SmoothStop();

    bool IsDragging() const { return _isDragging; }

    static void Describe(Engine::Fields<Champagne>& fields);

private:
    static constexpr int MoveLayer = 1;

    void OnPointerPressed() override;
    void OnUpdate() override;
    void OnPointerReleased() override;
    void OnTilted();

    Engine::Ref<Engine::SceneObject> _cap;  // the cork
    Engine::Ref<Engine::SceneObject> _sign; // shows how to shake it
    Engine::Ref<Engine::SceneObject> _pouringSign;
    Engine::Ref<Engine::ParticleSystem> _splashesFx;
    Engine::Ref<Engine::ParticleSystem> _flowFx;
    // In the world: where the body may go in x and z. A finger at the top of the y range takes it farthest away.
    Engine::Bounds _screenBounds;

    Engine::Ref<Engine::Collider> _moveCollider;
    Engine::Vector3 _startRotation{0, 0, 0};
    Engine::Vector3 _targetRotation{0, 0, 0};
    Engine::Vector3 _startContainerPosition{0, 0, 0}; // where it waits to pour
    Engine::Tween _rotateTween;
    Engine::Tween _selectSequence;
    DragRay _ray{MoveLayer};
    bool _isDragging = false;
};

} // namespace Tarmora::FoodDiscovery
