#include "minigames/Runner/Bounds.h"

#include "engine/objects/Numbers.h"
#include "engine/physics/Pointer.h"

namespace Tarmora::Runner
{

using namespace Engine;

void Bounds::Begin() { _clickPosition = Pointer::Place().x; }

float Bounds::GetInverseLerp() const
{
    constexpr float HalfWidth = 10.8f;
    return InverseLerp(-HalfWidth, HalfWidth, _clickPosition - Pointer::Place().x);
}

} // namespace Tarmora::Runner
