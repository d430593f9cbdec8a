#pragma once

#include <string>

namespace Engine
{

class SceneObject;

// Makes of a model file what scenes copy: its nodes as objects, each with its mesh and joints. A model with a single
// node becomes the topmost object itself.
void FillModelTemplate(SceneObject& top, const std::string& path);

} // namespace Engine
