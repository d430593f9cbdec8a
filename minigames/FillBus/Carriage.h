#pragma once

#include "minigames/FillBus/Bus.h"

namespace Tarmora::FillBus
{

// A vehicle with horses that trot and wheels that turn while it moves.
class Carriage final : public Bus
{
public:
    Engine::Tween PlayArrivalAnimation() override;
    void StartUse() override { SetMoving(true); }
    void PlayLeaveAnimation() override;

    static void Describe(Engine::Fields<Carriage>& fields);

private:
    void MoveComplete() override;
    void LeaveComplete() override;

    void SetMoving(bool isMoving);
    void StraightenWheels();

    // Seconds before it drives to the stop.
    float _startMoveInterval = 0;
    std::vector<Engine::Ref<Engine::Animator>> _horseAnimators;
    std::vector<Engine::Ref<Engine::SceneObject>> _wheelsTransforms;
    // About the axes of the world.
    Engine::Vector3 _wheelTargetRotate{0, 0, -1440};

    Engine::Tween _wheelsRotateSequence;
};

} // namespace Tarmora::FillBus
