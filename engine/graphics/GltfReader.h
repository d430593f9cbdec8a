#pragma once

#include "engine/graphics/Model.h"

#include <string>

namespace Engine
{

// Throws an error that says what is wrong with the bytes.
Model ReadGltf(const std::string& bytes);

} // namespace Engine
