/*
 * Runs one layer through its states and lays its pose over the one below. Settle and Use take
 * exits by way of Leave, Advance moves the clip on or follows Then, and all of these change state
 * through Enter. Apply keeps each pose it makes, from which Enter starts the next blend.
 */
#include "engine/animation/LayerPlay.h"

#include <algorithm>
#include <cmath>

namespace Engine
{

LayerPlay::LayerPlay(const AnimatorController& controller, const AnimatorController::Layer& layer)
    : Weight(layer.Weight), _controller(&controller), _layer(&layer)
{}

void LayerPlay::Enter(int state, float blend)
{
    _state = state;
    _position = 0;
    _isHeld = false;
    // Without a pose so far there is nothing to blend from, and the state shows at once. The copy
    // below includes a blend still under way, so a change in the middle of one doesn't jump.
    _blend = blend > 0 && !_pose.empty() ? 1 : 0;
    _blendLength = blend;
    if (_blend > 0)
        _before = _pose;
}

void LayerPlay::Hold(int state, float position)
{
    Enter(state, 0);
    // Has to follow Enter, which clears it and sets the position to 0.
    _isHeld = true;
    _position = std::clamp(position, 0.0f, 1.0f);
}

void LayerPlay::Settle(std::span<const float> values)
{
    // States that lead in a circle get one round.
    for (std::size_t turns = 0; turns < _layer->States.size() && Leave(values, -1); ++turns) {
    }
}

bool LayerPlay::Use(int trigger, std::span<const float> values)
{
    // The trigger opens one exit at most; from the new state, Settle goes on with lasting
    // conditions only.
    const bool isUsed = Leave(values, trigger);
    if (isUsed)
        Settle(values);
    return isUsed;
}

bool LayerPlay::Leave(std::span<const float> values, int trigger)
{
    const auto holds = [&](const AnimatorController::Condition& condition) {
        return condition.Parameter >= 0 && values[static_cast<std::size_t>(condition.Parameter)] > condition.Above;
    };
    // An exit with a trigger opens only when that trigger is being used, any other only when none
    // is, which -1 stands for. Unless can close both.
    const auto isOpen = [&](const AnimatorController::Exit& exit) {
        const int when = exit.When.Parameter;
        const bool isCalled =
            _controller->IsTrigger(when) ? when == trigger : trigger < 0 && (when < 0 || holds(exit.When));
        return isCalled && !holds(exit.Unless);
    };
    const auto& exits = State().Exits;
    const auto exit = std::ranges::find_if(exits, isOpen);
    if (exit == exits.end())
        return false;
    Enter(exit->To, _layer->States[static_cast<std::size_t>(exit->To)].Blend);
    return true;
}

void LayerPlay::Advance(float time, std::span<const float> values)
{
    // Above 0 only after Enter got a positive length, so the division is sound. A blend goes on
    // while the state is held.
    if (_blend > 0)
        _blend = std::max(_blend - time / _blendLength, 0.0f);
    const AnimatorController::State& state = State();
    if (_isHeld)
        return;
    if (state.By >= 0) {
        _position = std::clamp(values[static_cast<std::size_t>(state.By)], 0.0f, 1.0f);
        return;
    }
    const float length = state.Clip.Length();
    _position = length > 0 ? _position + time * state.Speed / length : 1;
    if (_position < 1)
        return;
    // Then goes before Loops. Otherwise a looping clip at 1.1 goes on at 0.1, and one that doesn't
    // loop stays at 1.
    if (state.Then >= 0)
        Enter(state.Then, _layer->States[static_cast<std::size_t>(state.Then)].Blend);
    else
        _position = state.Loops ? _position - std::floor(_position) : 1;
}

void LayerPlay::Apply(std::span<JointPose> pose)
{
    // Starting from the pose below gives Add something to add to, and joints that this clip
    // doesn't move keep their place.
    _pose.assign(pose.begin(), pose.end());
    State().Clip.Apply(_position, _layer->Adds ? Clip::Mode::Add : Clip::Mode::Set, _pose);
    // Sets out and arrives softly.
    const float past = _blend * _blend * (3 - 2 * _blend);
    for (const std::uint8_t joint : _layer->Joints) {
        if (_blend > 0)
            _pose[joint] = Between(_pose[joint], _before[joint], past);
        // Weight touches only what is handed on; _pose stays without it, so the next blend doesn't
        // apply it twice.
        pose[joint] = Weight < 1 ? Between(pose[joint], _pose[joint], Weight) : _pose[joint];
    }
}

} // namespace Engine
