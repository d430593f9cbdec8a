#pragma once

#include "engine/physics/Physics.h"
#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"

#include <optional>

namespace Tarmora::FoodDiscovery
{

// The layer of the tray, the first surface that foam sticks to, and that of the dirt while it can be wiped.
inline constexpr int FirstFxLayer = 12;
inline constexpr int MudLayer = 2;

// What spray bottle and sponge share. A tool drops in from above, moves as the point under the finger does, wherever on
// the screen that is, and goes back to its place when the finger is lifted.
class CleaningTool : public Ambrell::UI::Element
{
public:
    void BeginDrag();
    void EndDrag();
    bool IsDragging() const { return _isDragging; }

    static void Describe(Engine::Fields<CleaningTool>& fields);

protected:
    static constexpr float RotationDuration = 0.2f;

    CleaningTool(const Engine::Vector3& overTable, const Engine::Vector3& elsewhere)
        : _firstTargetRotation(overTable), _secondTargetRotation(elsewhere)
    {}

    // Lifts it out of view. It will rest where it stood, at these local angles.
    void Prepare(Engine::LayerMask moveLayers, const Engine::Vector3& restRotation);
    Engine::Tween DropIn();
    // It can be dragged from now on. A sign says so while the finger rests.
    void SetReady();
    // It takes no more drags, and hops out of view by so much along x.
    Engine::Tween Leave(float distance, float duration);

    // How it is taken up, by a press on that layer or on nothing.
    virtual Engine::Tween PickUp(std::optional<int> layer) = 0;
    // In every unpaused frame of a drag.
    virtual void Work() = 0;

    // What lies under the finger.
    std::optional<Engine::RayHit> Aim() const;
    // Moves as far as this point has since the last frame, inside its bounds.
    void Follow(const Engine::Vector3& point);
    // Its local angles over a surface of that layer.
    const Engine::Vector3& RotationOver(int layer) const
    {
        return layer == FirstFxLayer ? _firstTargetRotation : _secondTargetRotation;
    }

    Engine::Bounds _moveBounds;
    Engine::LayerMask _moveLayers;
    Engine::Tween _rotationSequence;
    Engine::Vector3 _startDragPosition{0, 0, 0}; // the point that it last followed
    bool _isReady = false;

private:
    void OnUpdate() override;

    Engine::Vector3 _firstTargetRotation;
    Engine::Vector3 _secondTargetRotation;
    Engine::Ref<Engine::SceneObject> _sign;

    Engine::Vector3 _startPosition{0, 0, 0};
    Engine::Vector3 _startLocalRotation{0, 0, 0};
    bool _isDragging = false;
};

} // namespace Tarmora::FoodDiscovery
