/*
 * Gives out controllers by asset path, shared between their holders, and looks up parameters and
 * states by name. Load hands a new controller to ControllerReader, which fills its lists and uses
 * the look-ups here on the way. The places they give stay right because the lists only grow while
 * reading and are const afterwards.
 */
#include "engine/animation/AnimatorController.h"

#include "engine/animation/ControllerReader.h"
#include "engine/graphics/AssetFiles.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <map>

namespace Engine
{

namespace
{

template<class T>
int PlaceOf(const std::vector<T>& list, std::string_view name)
{
    const auto found = std::ranges::find(list, name, &T::Name);
    return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}

} // namespace

std::shared_ptr<const AnimatorController> AnimatorController::Load(const std::string& path)
{
    static std::map<std::string, std::weak_ptr<const AnimatorController>> controllers;
    // Entries of a map stay put when others are added, so this reference still holds for the
    // assignment below.
    std::weak_ptr<const AnimatorController>& known = controllers[AssetKey(path)];
    if (auto controller = known.lock())
        return controller;
    const auto controller = std::make_shared<AnimatorController>();
    controller->Path = path;
    try {
        const std::string file = path + ".animator";
        const DataFile data("assets/" + file, ReadAsset(file));
        ControllerReader(*controller).Read(data.Root());
    } catch (const std::exception& error) {
        ReportOnce(error.what());
    }
    // Reached after an error too: the controller keeps what was read until then, and isn't read
    // again while somebody holds it.
    known = controller;
    return controller;
}

int AnimatorController::FindParameter(std::string_view name) const { return PlaceOf(Parameters, name); }
bool AnimatorController::IsTrigger(int parameter) const
{
    // A condition without a parameter has -1 here, which is no trigger.
    return parameter >= 0 && Parameters[static_cast<std::size_t>(parameter)].Kind == ParameterKind::Trigger;
}

int AnimatorController::Layer::FindState(std::string_view name) const { return PlaceOf(States, name); }

void AnimatorController::State::Describe(Fields<State>& fields)
{
    fields.Add<&State::Loops, &State::Speed, &State::Blend>();
}

void AnimatorController::Layer::Describe(Fields<Layer>& fields) { fields.Add<&Layer::Weight, &Layer::Adds>(); }

} // namespace Engine
