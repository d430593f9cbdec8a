#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Routine.h"
#include "engine/tweens/Tween.h"

namespace Engine
{

class Animator;
class ParticleSystem;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// A cook who cuts and salts, by the animator on the same object. No level shows one.
class Character final : public Engine::Component
{
public:
    Engine::Event<> Sliced, Shifted, PutKnife;
    // A salting has stopped, and all of them together have lasted long enough.
    Engine::Event<> Completed;

    float RotationTime = 0.35f;
    Engine::Ref<Engine::SceneObject> KnifeTransform;

    // The salt is a copy of that object's particle system.
    void Init(Engine::Ref<Engine::SceneObject> sprinkleFx);
    void CutAnimation();
    void MoveKnife();
    // Turns on by so many degrees about y. This and AddPosition end each other.
    void SetRotation(float offset);
    void AddPosition(const Engine::Vector3& offset);
    // Faces as it did at Init.
    void ResetTurn();

    // Gets ready to salt for so many seconds in all. The first time it also turns by `rotation`.
    void ShowSprinkle(float saltingTime, float rotation);
    // Does nothing unless it is ready.
    void StartSprinkle();
    void StopSprinkling();

    // --- Moments of its movements, for a timeline to call ---

    void OnCut() { Sliced(); }
    void OnShifted() { Shifted(); }
    void OnKnifeIsLaid() { PutKnife(); }
    void OnStartSprinkle() { StartSprinkle(); }
    void OnEndSprinkle() {}

    static void Describe(Engine::Fields<Character>& fields);

private:
    void OnCreated() override;
    void OnUpdate() override;

    Engine::Task<> Sprinkle();

    Engine::Ref<Engine::SceneObject> _sprinkleTransform;
    float _speed = 1; // a turn or a step takes RotationTime times this

    Engine::Ref<Engine::Animator> _animator;
    Engine::Ref<Engine::ParticleSystem> _sprinkleFx;
    Engine::Vector3 _initCharacterRotation{0, 0, 0};
    Engine::Tween _turnerTweener;
    Engine::Routine _sprinkling;
    double _saltingTime = 0;
    double _currentSaltingTime = 0;
    bool _isStartCut = false;
    bool _isStartMove = false;
    bool _isStartSprinkle = false;
    bool _isRunSalt = false;
    bool _isFirstSalting = true;
};

} // namespace Tarmora::FoodDiscovery
