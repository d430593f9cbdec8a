#pragma once

#include "core/kit/Side.h"
#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/VertexPath.h"
#include "minigames/SuitcasePacking/Entity.h"
#include "ui/input/Controls.h"

namespace Tarmora::SuitcasePacking
{

// A strap's buckle, which the player pulls along a path to its end. Let go, it stays where it is.
class Lock final : public Entity, public Ambrell::UI::IHoldable
{
public:
    // The share of the path that it has gone.
    Engine::Event<float, Side> Changed;
    Engine::Event<Side> Completed;
    // Once in a drag, when it has come some way.
    Engine::Event<> DragStarted;

    // It grows into view, and can be dragged afterwards.
    Engine::Task<> Show();
    const Engine::VertexPath& Path() const { return _path; }
    // It is fastened, for good.
    bool Complete() const { return _isComplete; }

    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnHold(const Ambrell::UI::InputPoint& point) override;
    void OnRelease(const Ambrell::UI::InputPoint&) override {}

    static void Describe(Engine::Fields<Lock>& fields);

private:
    void OnCreated() override { _path = Engine::VertexPath(_points); }

    // Of the path, in the world.
    std::vector<Engine::Vector3> _points;
    Engine::Ref<Engine::Collider> _collider;
    Side _side = Side::Left;

    Engine::VertexPath _path;
    Engine::Vector3 _startDragPosition{0, 0, 0};
    Engine::Vector3 _dragOffset{0, 0, 0};
    bool _dragStarted = false;
    bool _isComplete = false;
};

} // namespace Tarmora::SuitcasePacking
