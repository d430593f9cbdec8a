#pragma once

#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "minigames/MovingAroundSalon/JumpPointData.h"
#include "ui/elements/Element.h"

namespace Tarmora::MovingAroundSalon
{

// Something that is ordered: it waits on the tray, hops to the plate and flies to a passenger's table.
class Product final : public Ambrell::UI::Element
{
public:
    // Units a second.
    static constexpr float MoveToTableSpeed = 2;
    // Of the hop to the plate.
    static constexpr float JumpPower = 0.2f;
    static constexpr float JumpToCenterCartDuration = 0.3f;
    static constexpr int NumJumps = 1;
    // The model's size on the tray, as a share of that on the plate.
    static constexpr float WaitingSize = 0.42f;

    // A product has landed on a table.
    static inline Engine::Event<> Thrown;
    // A finger went down on it while it wasn't moving.
    Engine::Event<> Selected;

    // The position is in the world; rotation and scale are local.
    void Init(Engine::SceneObject& parent, const Engine::Vector3& position, const Engine::Vector3& rotation,
              const Engine::Vector3& scale);
    void MoveToThrownPosition(Engine::SceneObject& throwPosition);
    void PlayLoopBounceAnimation();
    // After a flight that isn't direct it stays in the air until MoveToTable.
    void MoveTowards(const JumpPointData& pointData, Engine::Ease ease);
    // With a somersault.
    void MoveToTable(const Engine::Vector3& point);
    void SetPaused(bool isPaused) const;
    bool IsMoving() const { return _isMoving; }

    static void Describe(Engine::Fields<Product>& fields);

private:
    void OnPointerPressed() override;

    Engine::Tween BounceAnimation(const Engine::Vector3& startScale, int countLoop, float duration,
                                  float scaleCoefficient);
    void MoveComplete();

    // Far larger than the model. It is off on the tray, where it would cover the product on the plate.
    Engine::Ref<Engine::Collider> _touchArea;
    // It grows while the product hops to the plate.
    Engine::Ref<Engine::SceneObject> _model;
    // The somersault, in degrees.
    Engine::Vector3 _targetRotation{720, 0, 360};

    Engine::Vector3 _servedScale{1};
    Engine::Tween _bounceSequence;
    Engine::Tween _moveSequence;
    bool _isMoving = false;
};

} // namespace Tarmora::MovingAroundSalon
