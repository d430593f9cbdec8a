#pragma once

#include "engine/objects/SceneObject.h"

#include <optional>
#include <string_view>
#include <vector>

namespace Skyquay
{

// The objects of all scenes that are called so: by name, by path ("Level/Field/Star"), or by the class of one of their
// components ("Tarmora.Runner.Star" or its last words). "Star#2" is the second of them alone.
std::vector<Engine::Ref<Engine::SceneObject>> FindObjects(std::string_view name, Engine::Search search);

// The first component of a class, which may be named by its last words; perhaps none.
Engine::Component* FindComponent(const Engine::SceneObject& object, std::string_view type);

// Where a finger touches it: the middle of its collider if it has one, else its own place. In pixels from the top-left;
// none when it is out of view.
std::optional<Engine::Vector2> PlaceOnScreen(const Engine::SceneObject& object);

} // namespace Skyquay
