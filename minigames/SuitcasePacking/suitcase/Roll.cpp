/*
 * Shows the cloth by holding its clip at the given progress, clamped so that dragging too far
 * keeps the end pose.
 */
#include "minigames/SuitcasePacking/suitcase/Roll.h"

#include "engine/objects/Values.h"

#include <algorithm>

namespace Tarmora::SuitcasePacking
{

void Roll::Describe(Engine::Fields<Roll>& fields) { fields.Add<&Roll::_animator, &Roll::_mesh>(); }

void Roll::SetProgress(float value) { _animator->Hold("Take 001", std::clamp(value, 0.0f, 1.0f)); }

} // namespace Tarmora::SuitcasePacking
