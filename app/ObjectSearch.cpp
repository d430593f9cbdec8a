/*
 * Looks up scene objects by text and works out where on the screen one can be touched. FindObjects
 * walks the loaded scenes from each root downwards, and the order of that walk is what a number
 * after '#' counts by. PlaceOnScreen stands apart and takes a single object through the cameras.
 */
#include "app/ObjectSearch.h"

#include "engine/graphics/Camera.h"
#include "engine/objects/Scene.h"
#include "engine/physics/Collider.h"
#include "engine/platform/Screen.h"
#include "engine/platform/Text.h"

#include <algorithm>

namespace Skyquay
{

using namespace Engine;

namespace
{

using Objects = std::vector<Ref<SceneObject>>;

// "Runner.Star" are the last words of "Tarmora.Runner.Star".
bool EndsWithWords(std::string_view whole, std::string_view words)
{
    // Without the dot "unner.Star" would match, too. For "Runner.Star" the index is 19 - 11 - 1 =
    // 7, the dot after "Tarmora". Equal lengths are accepted first, as there the index would wrap
    // below zero.
    return whole.ends_with(words) && (whole.size() == words.size() || whole[whole.size() - words.size() - 1] == '.');
}

bool IsCalled(const SceneObject& object, std::string_view name)
{
    return object.Name() == name || (name.find('/') != std::string_view::npos && object.Path() == name) ||
           FindComponent(object, name) != nullptr;
}

void Collect(SceneObject& object, std::string_view name, Search search, Objects& found)
{
    // What is below an inactive object is inactive in the hierarchy as well, so the whole branch
    // can be left.
    if (search == Search::ActiveOnly && !object.IsActiveInHierarchy())
        return;
    if (IsCalled(object, name))
        found.emplace_back(object);
    for (SceneObject* child : object.Children())
        Collect(*child, name, search, found);
}

} // namespace

Objects FindObjects(std::string_view name, Search search)
{
    Objects found;
    if (name.empty())
        return found;
    for (const auto& scene : Scene::Loaded())
        for (SceneObject* root : scene->Roots())
            Collect(*root, name, search, found);

    // The sign counts only when the whole name finds nothing, so an object really named "Star#2"
    // can still be reached.
    const std::size_t sign = name.rfind('#');
    if (!found.empty() || sign == std::string_view::npos)
        return found;
    const std::optional<int> number = ParseNumber<int>(name.substr(sign + 1));
    found = FindObjects(name.substr(0, sign), search);
    // Zero must be refused here: it would pass the size check and then wrap to a huge index.
    if (!number || *number < 1 || static_cast<std::size_t>(*number) > found.size())
        return {};
    return {found[static_cast<std::size_t>(*number) - 1]};
}

Component* FindComponent(const SceneObject& object, std::string_view type)
{
    const auto isOfType = [&](const Component* component) { return EndsWithWords(component->Type().Name(), type); };
    const auto found = std::ranges::find_if(object.Components(), isOfType);
    return found == object.Components().end() ? nullptr : *found;
}

std::optional<Vector2> PlaceOnScreen(const SceneObject& object)
{
    const Ref<Collider> collider = object.Get<Collider>();
    const Vector3 place = collider ? collider->WorldBounds().Center() : object.Position();
    // The first camera that has the object's layer and the point in its range decides. Viewport y
    // grows upwards, so on 540x960 the point (0.25, 0.75) becomes (135, 240).
    for (const Camera* camera : Camera::All()) {
        const Vector3 seen = camera->ToViewport(place);
        if (camera->Layers().Has(object.Layer()) && seen.z >= camera->Near() && seen.z <= camera->Far() &&
            std::min(seen.x, seen.y) >= 0 && std::max(seen.x, seen.y) <= 1)
            return Vector2(seen.x, 1 - seen.y) * Vector2(Screen::Width(), Screen::Height());
    }
    return {};
}

} // namespace Skyquay
