/*
 * Sets a plane on its parent in the colour of its data, and shows how full it is through one
 * animator value.
 */
#include "minigames/LayingPath3D/Plane.h"

#include "engine/objects/Values.h"

namespace Tarmora::LayingPath3D
{

using namespace Engine;

void Plane::Describe(Fields<Plane>& fields) { fields.Add<&Plane::_animator, &Plane::_exitPoint, &Plane::_renderers>(); }

void Plane::Init(const PlaneData& data)
{
    Object().PutUnder(data.Parent).SetLocalScale(1).SetLocalPosition(Vector3(0));
    for (const Ref<Renderer>& renderer : _renderers)
        renderer->SetColor(Property::Color, data.Color);
}

// The animator's range ends at 0.5: a half full plane gives 0.25, and 1.2 counts as 1.
void Plane::SetAnimationProgress(float value) { _animator->SetFloat("Fill", std::clamp(value, 0.0f, 1.0f) * 0.5f); }

} // namespace Tarmora::LayingPath3D
