/*
 * Plays the layers of a controller and writes the resulting pose to the objects below the
 * animator. StepAll visits the animators that are switched on; in each, the layers settle,
 * triggers are offered, and the layers advance and apply themselves to a copy of the rest pose.
 * Layers and parameter values are made together on first need, so access goes through Layers
 * before it touches them. Joints, rest and pose share the order of the controller's joints, and
 * the indices must stay in step.
 */
#include "engine/animation/Animator.h"

#include "engine/objects/Guard.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"

#include <algorithm>
#include <set>
#include <utility>

namespace Engine
{

namespace
{

std::vector<Animator*>& Running()
{
    // The list is never destroyed, so animators that go at the very end of the program can still
    // take themselves out.
    static auto& running = *new std::vector<Animator*>;
    return running;
}

// Looks through a child and all below it before the next sibling, so of several objects with that
// name the first in this order is found. The object itself isn't considered.
SceneObject* FindBelow(SceneObject& object, std::string_view name)
{
    for (SceneObject* child : object.Children()) {
        if (child->Name() == name)
            return child;
        if (SceneObject* found = FindBelow(*child, name))
            return found;
    }
    return nullptr;
}

// Parts that the joint isn't marked for stay untouched and remain free for others to set.
void Put(SceneObject& object, const ClipJoint& joint, const JointPose& pose)
{
    if (joint.IsMoved)
        object.SetLocalPosition(pose.Position);
    if (joint.IsTurned)
        object.SetLocalRotation(pose.Rotation);
    if (joint.IsScaled)
        object.SetLocalScale(pose.Scale);
}

} // namespace

void Animator::Describe(Fields<Animator>& fields)
{
    fields.Add<&Animator::_controller, &Animator::_speed>();
    fields.AddOperations<&Animator::SetTrigger, &Animator::Play>();
    fields.AddOperation<[](Animator& animator, std::string_view name) { animator.SetBool(name, true); }>("TurnOn");
    fields.AddOperation<[](Animator& animator, std::string_view name) { animator.SetBool(name, false); }>("TurnOff");
}

void Animator::SetController(std::shared_ptr<const AnimatorController> controller)
{
    // The old controller must still be in place here, since the rest poses go by its joints.
    // Putting them back lets the next controller find the objects unmoved.
    for (std::size_t i = 0; i < _joints.size(); ++i)
        if (SceneObject* joint = _joints[i].Get())
            Put(*joint, _controller->Joints[i], _rest[i]);
    _joints.clear();
    // If the rest stayed, FindJoints could take it for one that came with a copy.
    _rest.clear();
    _layers.clear();
    _triggers.clear();
    _controller = std::move(controller);
}

std::vector<LayerPlay>& Animator::Layers() const
{
    if (_layers.empty() && _controller) {
        for (const AnimatorController::Layer& layer : _controller->Layers)
            _layers.emplace_back(*_controller, layer);
        // Whenever the layers are made afresh, the parameters return to their starting values as
        // well.
        _values.clear();
        for (const AnimatorController::Parameter& parameter : _controller->Parameters)
            _values.push_back(parameter.Start);
    }
    return _layers;
}

// --- Parameters ---

void Animator::Set(std::string_view parameter, ParameterKind kind, float value)
{
    // Find makes the layers and values first, so a value set before the first step isn't
    // overwritten by its start.
    if (const int index = Find(parameter, kind); index >= 0)
        _values[static_cast<std::size_t>(index)] = value;
}

void Animator::SetTrigger(std::string_view parameter)
{
    const int index = Find(parameter, ParameterKind::Trigger);
    // A trigger that is already waiting isn't added again: set twice before its use, it works
    // once.
    if (index >= 0 && std::ranges::find(_triggers, index) == _triggers.end())
        _triggers.push_back(index);
}

int Animator::Find(std::string_view parameter, ParameterKind kind) const
{
    const int index = Layers().empty() ? -1 : _controller->FindParameter(parameter);
    // The kind has to fit, too. A Bool that is set as a Float counts as missing.
    if (index >= 0 && _controller->Parameters[static_cast<std::size_t>(index)].Kind == kind)
        return index;
    Warn(Values::KeyText(kind) + " " + std::string(parameter));
    return -1;
}

void Animator::Warn(std::string_view missing) const
{
    // Shared by all animators, so a crowd with the same controller gives one warning and not one
    // each.
    static std::set<std::string> known;
    const std::string name = _controller ? _controller->Path : Object().Path() + ", which has no controller,";
    std::string text = "The animator " + name + " has no " + std::string(missing);
    if (known.insert(text).second)
        Log::Warning(text);
}

// --- Layers and states ---

void Animator::SetSpeed(float speed)
{
    _speed = speed;
    _speedBeforePause.reset();
}

void Animator::SetPaused(bool isPaused)
{
    // At a speed of 2, a pause keeps the 2 and sets 0. A second pause changes nothing, or it would
    // keep the 0. The end puts back 2, and without a pause the speed stays as it is.
    if (!isPaused)
        SetSpeed(_speedBeforePause.value_or(_speed));
    else if (!_speedBeforePause)
        _speedBeforePause = std::exchange(_speed, 0.0f);
}

float Animator::LayerWeight(int layer) const { return Layers().at(static_cast<std::size_t>(layer)).Weight; }

void Animator::SetLayerWeight(int layer, float weight)
{
    // A layer that doesn't exist throws, also when there is no controller.
    Layers().at(static_cast<std::size_t>(layer)).Weight = std::clamp(weight, 0.0f, 1.0f);
}

std::string_view Animator::State() const { return Layers().empty() ? std::string_view() : _layers[0].State().Name; }
float Animator::Position() const { return Layers().empty() ? 0 : _layers[0].Position(); }

int Animator::FindState(std::string_view state) const
{
    const int index = Layers().empty() ? -1 : _controller->Layers[0].FindState(state);
    if (index < 0)
        Warn("state " + std::string(state));
    return index;
}

void Animator::FadeTo(std::string_view state, float seconds)
{
    if (const int index = FindState(state); index >= 0)
        _layers[0].Enter(index, seconds);
}

void Animator::Hold(std::string_view state, float position)
{
    if (const int index = FindState(state); index >= 0)
        _layers[0].Hold(index, position);
}

// --- Life ---

void Animator::OnEnabled() { Running().push_back(this); }

void Animator::OnDisabled()
{
    std::erase(Running(), this);
    // Switching off the component alone keeps its state; only an inactive object loses it, unless
    // the first layer is held. Joints and rest stay in either case, so a moved pose is never taken
    // for the rest.
    if (!Object().IsActiveInHierarchy() && !_layers.empty() && !_layers[0].IsHeld()) {
        _layers.clear();
        _triggers.clear();
    }
}

// The copied objects may stand in the middle of a movement, so the rest comes from the source. If
// that has none yet, FindJoints reads it from the copy.
void Animator::OnCopied(const Component& source) { _rest = static_cast<const Animator&>(source)._rest; }

void Animator::StepAll(float deltaTime)
{
    for (Animator* animator : Running())
        Guard(animator, [&] { animator->Step(deltaTime); });
}

void Animator::Step(float deltaTime)
{
    if (Layers().empty())
        return;
    if (_joints.empty())
        FindJoints();
    for (LayerPlay& layer : _layers)
        layer.Settle(_values);
    UseTriggers();
    // Starting from the rest keeps frames from adding up, and joints that no layer writes go back
    // to it. Later layers work on what earlier ones left.
    _pose = _rest;
    for (LayerPlay& layer : _layers) {
        layer.Advance(deltaTime * _speed, _values);
        layer.Apply(_pose);
    }
    // An object that wasn't found or is gone is skipped, and the others keep their places.
    for (std::size_t i = 0; i < _joints.size(); ++i)
        if (SceneObject* joint = _joints[i].Get())
            Put(*joint, _controller->Joints[i], _pose[i]);
}

void Animator::UseTriggers()
{
    // After a use the search begins again at the first trigger. With A and B waiting, if A is
    // passed over and B is used, B is erased and A is offered once more. What nobody uses waits
    // for the next step.
    for (std::size_t i = 0; i < _triggers.size();) {
        bool isUsed = false;
        for (LayerPlay& layer : _layers)
            isUsed |= layer.Use(_triggers[i], _values);
        // One that was passed over may be awaited by now.
        if (isUsed)
            _triggers.erase(_triggers.begin() + static_cast<std::ptrdiff_t>(std::exchange(i, 0)));
        else
            ++i;
    }
}

void Animator::FindJoints()
{
    // Has to be asked before the resize, which would make the sizes equal in any case.
    const bool isCopy = _rest.size() == _controller->Joints.size();
    _rest.resize(_controller->Joints.size());
    for (std::size_t i = 0; i < _rest.size(); ++i) {
        const std::string& name = _controller->Joints[i].Name;
        SceneObject* joint = name == "." ? &Object() : FindBelow(Object(), name);
        // A missing joint is added as well, so that the indices still match the controller's.
        _joints.emplace_back(joint);
        if (!joint)
            Warn("joint " + name);
        else if (!isCopy)
            _rest[i] = {joint->LocalPosition(), joint->LocalRotation(), joint->LocalScale()};
    }
}

} // namespace Engine
