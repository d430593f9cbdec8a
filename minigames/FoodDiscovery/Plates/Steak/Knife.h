#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::FoodDiscovery
{

// The steak's knife. It has no size until the carving begins; the timeline's markers move it.
class Knife final : public Engine::Component
{
public:
    // It has shrunk away.
    Engine::Event<> ReturnedMeat;

    float RotationTime = 0.35f;

    // Remembers its place for ResetRotation, and goes to that parent's origin.
    void Init(Engine::Ref<Engine::SceneObject> parent);
    // Turns on by so many degrees about z, at once.
    void SetRotation(float offset);
    // A step in its parent.
    void AddPosition(const Engine::Vector3& offset);
    // It is laid aside.
    void Put();
    void ResetRotation();
    Engine::Tween Hide();
    void SetLayer(int layer);

    const Engine::Vector3& OriginScale() const { return _originScale; }

    static void Describe(Engine::Fields<Knife>& fields);

private:
    void OnCreated() override;

    // Where it is laid, in the world.
    Engine::Vector3 _endPosition{0, 0, 0};
    Engine::Vector3 _endRotation{0, 0, 0};
    float _speed = 1; // a step takes RotationTime times this

    Engine::Vector3 _originScale{1, 1, 1};
    Engine::Vector3 _initPosition{0, 0, 0};
    Engine::Vector3 _initRotation{0, 0, 0};
    Engine::Tween _turnerTweener;
};

} // namespace Tarmora::FoodDiscovery
