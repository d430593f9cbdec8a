#pragma once

#include "engine/animation/Animator.h"
#include "engine/animation/PositionConstraint.h"
#include "engine/tasks/Task.h"
#include "minigames/DutyRace/BagData.h"
#include "minigames/DutyRace/BaseStorageItems.h"

namespace Tarmora::DutyRace
{

// A paper bag that hangs on a hand and swells as it fills.
class Bag final : public BaseStorageItems
{
public:
    void Init(const BagData& data, Engine::Ref<Engine::SceneObject> constraint);
    void SetColor(const Engine::Color& color) { _meshRenderer->SetColor(Engine::Property::Color, color, 0); }
    // Also when it is full.
    void AddThing(Thing& thing);
    // After a moment it leaves the hand, and hops to that place in its new parent.
    Engine::Task<> Move(Engine::Ref<Engine::SceneObject> parent, Engine::Vector3 position);

    TypeStorageLocation StorageType() const override { return TypeStorageLocation::Bag; }
    const BagData& Data() const { return _data; }
    bool Filled() const { return std::ssize(_things) >= _data.MaxWeight; }
    Engine::Vector3 Size() const { return _bounds.Size(); }

    static void Describe(Engine::Fields<Bag>& fields);

private:
    Engine::Ref<Engine::MeshRenderer> _meshRenderer;
    Engine::Ref<Engine::Animator> _animator;
    Engine::Ref<Engine::SceneObject> _itemsTransform;
    Engine::Bounds _bounds;

    Engine::Ref<Engine::PositionConstraint> _positionConstraint;
    BagData _data;
};

} // namespace Tarmora::DutyRace
