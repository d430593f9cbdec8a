#pragma once

#include "engine/objects/Vectors.h"
#include "engine/platform/Clock.h"

#include <algorithm>

namespace Tarmora::WeightSuitcases
{

// This frame's step of something that trails the finger.
inline Engine::Vector3 Trail(const Engine::Vector3& from, const Engine::Vector3& target)
{
    return glm::mix(from, target, std::min(static_cast<float>(Engine::Clock::FrameTime()) * 30, 1.0f));
}

} // namespace Tarmora::WeightSuitcases
