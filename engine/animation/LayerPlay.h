#pragma once

#include "engine/animation/AnimatorController.h"

#include <span>
#include <vector>

namespace Engine
{

// One layer of an animator at work: the state it is in, how far its clip has got, and the blend into it.
class LayerPlay
{
public:
    // In the layer's first state. The controller outlives this.
    LayerPlay(const AnimatorController& controller, const AnimatorController::Layer& layer);

    const AnimatorController::State& State() const { return _layer->States[static_cast<std::size_t>(_state)]; }
    // From 0 to 1.
    float Position() const { return _position; }

    void Enter(int state, float blend);
    // Time passes it by from now on, until it enters a state again.
    void Hold(int state, float position);
    bool IsHeld() const { return _isHeld; }

    // Goes on through the exits that are open with these values of the parameters.
    void Settle(std::span<const float> values);
    // The same if the trigger opens the first one.
    bool Use(int trigger, std::span<const float> values);
    void Advance(float time, std::span<const float> values);
    // Puts its joints on top of a pose.
    void Apply(std::span<JointPose> pose);

    float Weight;

private:
    bool Leave(std::span<const float> values, int trigger);

    const AnimatorController* _controller;
    const AnimatorController::Layer* _layer;
    int _state = 0;
    float _position = 0;
    bool _isHeld = false;
    // How much of the blend is still to come, from 1 to 0, and its length.
    float _blend = 0;
    float _blendLength = 0;
    // Its last pose, and the one before the blend. Empty until there is one.
    std::vector<JointPose> _pose, _before;
};

} // namespace Engine
