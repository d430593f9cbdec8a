/*
 * Turns the data of an .animator file into the lists of a controller. Clips are gathered in
 * _clips, or found later in _clipFolder, and states take theirs from there by name. Names become
 * places in lists on the way, so whatever is referred to has to be read before what refers to it.
 * A name that isn't found is reported and gives -1 or no clip, and reading goes on.
 */
#include "engine/animation/ControllerReader.h"

#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"
#include "engine/platform/Files.h"

#include <algorithm>
#include <charconv>
#include <filesystem>
#include <utility>

namespace Engine
{

namespace
{

void ReportUnknown(const Data& where, std::string_view kind, std::string_view name)
{
    Reading::Report(where, "there is no " + std::string(kind) + " " + std::string(name));
}

// -1 if nothing is named, or after a report.
int FindState(const Data& name, const AnimatorController::Layer& layer)
{
    const int state = name ? layer.FindState(name.AsText()) : -1;
    if (name && state < 0)
        ReportUnknown(name, "state", name.AsText());
    return state;
}

bool IsModel(const std::string& path) { return std::filesystem::exists(Files::AssetFolder() + path + ".glb"); }

// Rotations are kept as x, y, z, w, the order in which ToRotation in Clip.cpp takes them apart
// again.
Vector4 ToValue(MotionKind kind, const Vector3& value)
{
    if (kind != MotionKind::Rotation)
        return {value, 0};
    const Quaternion turn = FromAngles(value);
    return {turn.x, turn.y, turn.z, turn.w};
}

} // namespace

void ControllerReader::Read(const Data& root)
{
    _reading.ReadFields(nullptr, {}, root, {"Model", "Clips", "Parameters", "Layers"});
    // This order holds whatever the order in the file: states look for clips and parameters, and
    // transitions look for parameters, so layers come last.
    if (const Data path = root["Model"])
        ReadModel(path);
    for (const Data clip : root["Clips"])
        ReadClip(clip);
    for (const Data parameter : root["Parameters"])
        ReadParameter(parameter);
    for (const Data layer : root["Layers"])
        ReadLayer(layer);
}

void ControllerReader::ReadModel(const Data& path)
{
    const std::string folder(path.AsText());
    // If a model and a folder share the path, the model wins. A folder is only remembered here;
    // FindClip opens its files when states ask for them.
    if (folder.starts_with('/') && std::filesystem::is_directory(Files::AssetFolder() + folder) && !IsModel(folder)) {
        _clipFolder = folder;
        return;
    }
    std::shared_ptr<const Model> model;
    ValueTraits<std::shared_ptr<const Model>>::Read(model, path, _reading);
    // Each entry points at one clip but shares the ownership of the whole model, so the clips
    // outlive this function and the reader.
    if (model)
        for (const ModelClip& clip : model->Clips)
            _clips.emplace_back(model, &clip);
}

std::shared_ptr<const ModelClip> ControllerReader::FindClip(std::string_view name) const
{
    // Clips of the model were added before those written in the file, so the model's wins if two
    // have the same name.
    if (const auto clip = std::ranges::find(_clips, name, &ModelClip::Name); clip != _clips.end())
        return *clip;
    // With the folder "/models/FigureClips", "Walk" becomes "/models/FigureClips/Walk"; a name
    // that starts with a slash is a path already.
    const std::string path = name.starts_with('/') ? std::string(name) : _clipFolder + "/" + std::string(name);
    if (!IsModel(path))
        return nullptr;
    // The path loses its leading slash here. The file's first clip is taken, whatever its own name
    // is.
    const std::shared_ptr<const Model> model = Model::Load(path.substr(1));
    if (model->Clips.empty())
        return nullptr;
    return {model, &model->Clips.front()};
}

// "Speed": 0, "IsDance": false, "Happy": "Trigger"
void ControllerReader::ReadParameter(const Data& data)
{
    AnimatorController::Parameter parameter{std::string(data.Key())};
    // A flag starts as 1 or 0, so a condition without a number, which asks for more than 0, holds
    // just when the flag is true.
    if (data.Is(DataKind::Flag))
        parameter = {parameter.Name, ParameterKind::Bool, data.AsFlag() ? 1.0f : 0.0f};
    else if (data.AsText() == "Trigger")
        parameter.Kind = ParameterKind::Trigger;
    else
        Values::Read(parameter.Start, data);
    _controller.Parameters.push_back(std::move(parameter));
}

// "Open": {"Lid": {"Rotation": [[0, 0, 0], [-90, 0, 0]]}} takes a second from the first value to the last.
void ControllerReader::ReadClip(const Data& data)
{
    ModelClip clip{std::string(data.Key()), 1, {}};
    for (const Data joint : data)
        for (const Data motion : joint) {
            const std::optional<MotionKind> kind = Values::ReadKey<MotionKind>(motion);
            std::vector<Vector3> values;
            ValueTraits<std::vector<Vector3>>::Read(values, motion, _reading);
            // Leaving out motions without values matters to Clip::Apply, which takes the first
            // value of each track.
            if (!kind || values.empty())
                continue;
            ModelMotion& read = clip.Motions.emplace_back(std::string(joint.Key()), *kind);
            for (const Vector3& value : values) {
                // The size before the push is the key's index: three values get the times 0, 0.5
                // and 1. A single value gets 0 / 1, since the divisor is at least 1.
                read.Times.push_back(static_cast<float>(read.Times.size()) /
                                     static_cast<float>(std::max<std::size_t>(values.size() - 1, 1)));
                read.Values.push_back(ToValue(*kind, value));
            }
        }
    _clips.push_back(std::make_shared<ModelClip>(std::move(clip)));
}

void ControllerReader::ReadLayer(const Data& data)
{
    AnimatorController::Layer layer;
    _reading.ReadFields(&layer, DescriptionOf<AnimatorController::Layer>(), data, {"Joints", "States", "Transitions"});
    std::vector<std::string> joints;
    if (const Data names = data["Joints"])
        ValueTraits<std::vector<std::string>>::Read(joints, names, _reading);
    for (const Data state : data["States"])
        ReadState(state, joints, layer);
    // LayerPlay begins in state 0 without looking whether there is one, so an empty layer must not
    // get into the controller.
    if (layer.States.empty())
        return Reading::Report(data, "a layer needs a state");

    // A second round, because Then may name a state that is listed later. The index fits since
    // ReadState adds one state for each entry, even if its clip is missing.
    std::size_t index = 0;
    for (const Data state : data["States"])
        layer.States[index++].Then = FindState(state["Then"], layer);
    for (const Data transition : data["Transitions"])
        ReadTransition(transition, layer);
    // The joint list belongs to all layers, so each layer notes the places that its own clips
    // move. Joints that later layers add can't concern it.
    for (std::size_t joint = 0; joint < _controller.Joints.size(); ++joint)
        if (std::ranges::any_of(layer.States, [&](const auto& state) { return state.Clip.Moves(joint); }))
            layer.Joints.push_back(static_cast<std::uint8_t>(joint));
    _controller.Layers.push_back(std::move(layer));
}

void ControllerReader::ReadState(const Data& data, const std::vector<std::string>& joints,
                                 AnimatorController::Layer& layer)
{
    // Added before anything can go wrong, so that places in States match the order in the file.
    AnimatorController::State& state = layer.States.emplace_back();
    state.Name = data.Key();
    _reading.ReadFields(&state, DescriptionOf<AnimatorController::State>(), data, {"Clip", "By", "Then"});
    if (const Data by = data["By"])
        state.By = FindParameter(by.AsText(), by);
    // Without a word the clip has the state's name; null is none.
    const Data named = data["Clip"];
    const std::string_view name = named ? named.AsText() : data.Key();
    // The state keeps an empty clip of length 0. If it isn't held and has no By,
    // LayerPlay::Advance takes it to its end at the first step, and on to Then if there is one.
    if (named.Is(DataKind::Null))
        return;
    const std::shared_ptr<const ModelClip> clip = FindClip(name);
    if (!clip)
        return ReportUnknown(named ? named : data, "clip", name);
    // This may add joints to the controller's list, and throws if there are too many, which ends
    // the reading in AnimatorController::Load.
    state.Clip = Clip(clip, _controller.Joints, joints);
}

// {"From": ["Stand", "Walk"], "To": "Cheer", "When": "Happy", "Unless": "IsDance"}; without From, from all
// states, where only a trigger leads a state to itself.
void ControllerReader::ReadTransition(const Data& data, AnimatorController::Layer& layer)
{
    _reading.ReadFields(nullptr, {}, data, {"From", "To", "When", "Unless"});
    const AnimatorController::Exit exit{FindState(data["To"], layer), ReadCondition(data["When"]),
                                        ReadCondition(data["Unless"])};
    // Unless alone is enough: such an exit is open while that condition doesn't hold. With
    // neither, it would be open all the time.
    if (exit.To < 0 || (exit.When.Parameter < 0 && exit.Unless.Parameter < 0))
        return Reading::Report(data, "a transition needs a state and a condition");
    // Exits are tried in the order they are added, so transitions earlier in the file come first.
    // A name that FindState has reported is skipped.
    const auto add = [&](int from) {
        if (from >= 0)
            layer.States[static_cast<std::size_t>(from)].Exits.push_back(exit);
    };
    const Data from = data["From"];
    // Without From, a lasting condition must not lead a state to itself, or LayerPlay::Settle
    // would enter it again and again and start its clip over.
    if (from.Is(DataKind::List))
        for (const Data state : from)
            add(FindState(state, layer));
    else if (from)
        add(FindState(from, layer));
    else
        for (int state = 0; state < static_cast<int>(layer.States.size()); ++state)
            if (state != exit.To || _controller.IsTrigger(exit.When.Parameter))
                add(state);
}

AnimatorController::Condition ControllerReader::ReadCondition(const Data& data) const
{
    AnimatorController::Condition condition;
    if (!data)
        return condition;
    const std::string_view text = data.AsText();
    // In "Speed > 0.5" the separator is at 5, so the name is the first 5 characters and the number
    // starts at 8. Without a separator the whole text is the name.
    const std::size_t end = text.find(" > ");
    condition.Parameter = FindParameter(text.substr(0, end), data);
    if (end != text.npos) {
        // The number has to reach the end of the text: "0.5x" is reported, though the condition is
        // still returned with 0.5.
        const char* last = text.data() + text.size();
        if (std::from_chars(text.data() + end + 3, last, condition.Above).ptr != last)
            Reading::ReportKind(data, "a number after the >");
    }
    return condition;
}

int ControllerReader::FindParameter(std::string_view name, const Data& where) const
{
    const int parameter = _controller.FindParameter(name);
    if (parameter < 0)
        ReportUnknown(where, "parameter", name);
    return parameter;
}

} // namespace Engine
