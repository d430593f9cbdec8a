#pragma once

#include "engine/animation/LayerPlay.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine
{

// Moves the joints below its object as a controller says; in clips "." is the object itself. What is set while the
// object is inactive holds; becoming inactive itself lets all but the speed and a held moment begin afresh.
class Animator final : public Component
{
public:
    const std::shared_ptr<const AnimatorController>& Controller() const { return _controller; }
    // Begins afresh with that one.
    void SetController(std::shared_ptr<const AnimatorController> controller);

    // --- What the controller listens to. One that it hasn't got does nothing and is warned of once. ---

    void SetFloat(std::string_view parameter, float value) { Set(parameter, ParameterKind::Float, value); }
    void SetBool(std::string_view parameter, bool value) { Set(parameter, ParameterKind::Bool, value ? 1.0f : 0.0f); }
    // Kept until a transition uses it. Several are used in the order in which they were set.
    void SetTrigger(std::string_view parameter);

    // 0 freezes it, but for poses that a float drives.
    float Speed() const { return _speed; }
    void SetSpeed(float speed);
    // A pause sets the speed to 0, and its end puts the old one back. A speed that is set meanwhile ends it, too.
    void SetPaused(bool isPaused);

    float LayerWeight(int layer) const;
    void SetLayerWeight(int layer, float weight);

    // --- The first layer's state ---

    std::string_view State() const;
    // From its start, at once; cheap enough for a crowd in every step.
    void Play(std::string_view state) { FadeTo(state, 0); }
    void FadeTo(std::string_view state, float seconds);
    // Shows a moment of it, from 0 to 1, and stays there.
    void Hold(std::string_view state, float position);
    float Position() const;

    // Moves all that are switched on.
    static void StepAll(float deltaTime);

    static void Describe(Fields<Animator>& fields);

private:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnCopied(const Component& source) override;

    void Step(float deltaTime);
    void UseTriggers();
    void FindJoints();

    void Set(std::string_view parameter, ParameterKind kind, float value);
    int Find(std::string_view parameter, ParameterKind kind) const;
    int FindState(std::string_view state) const;
    void Warn(std::string_view missing) const;
    // One for each layer of the controller, made when they are first needed.
    std::vector<LayerPlay>& Layers() const;

    std::shared_ptr<const AnimatorController> _controller;
    float _speed = 1;
    std::optional<float> _speedBeforePause;

    mutable std::vector<LayerPlay> _layers;
    // By the controller's parameters.
    mutable std::vector<float> _values;
    std::vector<int> _triggers;
    // By the controller's joints: the objects, and how they stood before anything moved them.
    std::vector<Ref<SceneObject>> _joints;
    std::vector<JointPose> _rest;
    std::vector<JointPose> _pose;
};

} // namespace Engine
