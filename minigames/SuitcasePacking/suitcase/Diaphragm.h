#pragma once

#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Pace.h"
#include "minigames/SuitcasePacking/suitcase/Roll.h"
#include "minigames/SuitcasePacking/suitcase/Wrapping.h"
#include "ui/input/Controls.h"

namespace Tarmora::SuitcasePacking
{

// The cloth between the two layers. The player unrolls it from right to left; let go, it runs out if it was flicked or
// is more than half way, and else rolls up again.
class Diaphragm final : public Entity, public Ambrell::UI::IHoldable
{
public:
    Engine::Event<> UnrollComplete;
    // Once in a drag, when the roll has begun to move.
    Engine::Event<> RollStarted;

    void Init(const Engine::Color& rollColor);
    // The roll grows into view, and can be dragged afterwards.
    Engine::Task<> Show();
    void SetInteract(bool value) { _isInteract = value; }

    SuitcasePacking::Roll& Roll() const { return *_roll; }
    float Width() const { return _width; }
    Wrapping& WrappingOneLock() const { return *_wrappingOneLock; }
    Wrapping& WrappingLeftLock() const { return *_wrappingLeftLock; }
    Wrapping& WrappingRightLock() const { return *_wrappingRightLock; }

    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnHold(const Ambrell::UI::InputPoint& point) override;
    void OnRelease(const Ambrell::UI::InputPoint& point) override;

    static void Describe(Engine::Fields<Diaphragm>& fields);

private:
    void OnCreated() override;

    std::optional<Engine::Vector3> FingerAt(const Ambrell::UI::InputPoint& point) const;
    Engine::Tween RollTo(float progress, Engine::Pace pace);
    void SetRollProgress(float progress);

    // Where the roll is taken hold of. It never moves.
    Engine::Ref<Engine::Collider> _collider;
    Engine::Ref<SuitcasePacking::Roll> _roll;
    // Its z is the roll's axis.
    Engine::Ref<Engine::SceneObject> _rollTransform;
    // The larger it is, the farther the finger goes before the roll follows.
    float _width = 1.1f;
    Engine::Ref<Wrapping> _wrappingOneLock, _wrappingLeftLock, _wrappingRightLock;

    bool _isInteract = true;
    // Where the finger was in the frame before; nothing while the roll isn't held.
    std::optional<Engine::Vector3> _startDragPosition;
    // From the finger to the collider's least corner.
    Engine::Vector3 _dragOffset{0, 0, 0};
    // The finger's smoothed speed to the left, in units a second.
    float _velocity = 0;
    // 0 rolled up, 1 spread.
    float _rollProgress = 0;
    bool _dragStarted = false;
};

} // namespace Tarmora::SuitcasePacking
