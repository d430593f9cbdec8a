#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "minigames/DutyFree/Kinds.h"

#include <memory>

namespace Engine
{

class Mesh;

} // namespace Engine

namespace Tarmora::DutyFree
{

class Basket;
class Garbage;

// An article on a shelf, with its origin in its middle. Touched by the claw, it hops off and drops into the trolley.
class Thing final : public Engine::Component
{
public:
    // Before the hop.
    Engine::Event<Thing&> ThingFell;

    DutyFree::ThingType ThingType() const { return _thingType; }
    Engine::Bounds ColliderBounds() const;

    // Garbage begins to stink.
    void Init();
    // The trolley that it will fall into. Without one it stays where it is.
    void SwitchTarget(Basket& basket);
    void SetStateAnimation(bool isPause) const { _fallingSequence.SetPaused(isPause); }
    // Newer goods have pushed it out of the trolley.
    void Hide();
    // Nobody asks for it any more.
    void TurnPale();

    static void Describe(Engine::Fields<Thing>& fields);

private:
    void OnContactEnter(Engine::Collider& own, Engine::Collider& other) override;
    void PlayAnimationOfFalling();
    void Falling();
    // The trolley takes it as soon as it begins to drop.
    void MoveComplete();
    // In the trolley's space.
    Engine::Vector3 GetHopTarget() const;
    std::vector<Engine::Vector3> GetPath() const;
    Engine::Vector3 GetLandingPosition() const;

    DutyFree::ThingType _thingType{};
    // Garbage has none, nor what is pale from the start.
    std::shared_ptr<Engine::Mesh> _paleMesh;
    // Only garbage has one.
    Engine::Ref<Garbage> _garbage;

    Engine::Ref<Basket> _fallingTarget;
    Engine::Tween _fallingSequence;
    bool _isFelling = false;
};

} // namespace Tarmora::DutyFree
