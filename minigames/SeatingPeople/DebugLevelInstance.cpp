/*
 * Holds a cabin's look as described fields. Init paints the centre line and the two side lines
 * from the private ones, and the public ones are left for the controller to read. The fields must
 * be filled before Init, which uses all three renderers unchecked.
 */
#include "minigames/SeatingPeople/DebugLevelInstance.h"

#include "engine/graphics/Texture.h"
#include "engine/objects/Values.h"

namespace Tarmora::SeatingPeople
{

using namespace Engine;

void DebugLevelInstance::Describe(Fields<DebugLevelInstance>& fields)
{
    using Look = DebugLevelInstance;
    // The level's own fields come along, so seats and passengers are described as in a plain
    // level.
    fields.Base<LevelInstance>();
    fields.Add<&Look::StewardessRotation, &Look::StewardessPosition, &Look::EnvironmentMaterialColor,
               &Look::CameraBackgroundColor, &Look::EnvironmentTexture>();
    fields.Add<&Look::_boundsLineColor, &Look::_rightBoundsLineMesh, &Look::_leftBoundsLineMesh>();
    fields.Add<&Look::_centerLineMeshRenderer, &Look::_centerLineColor, &Look::_centerLineTexture,
               &Look::_centerLineTilling, &Look::_centerLineOffset>();
}

void DebugLevelInstance::Init()
{
    _rightBoundsLineMesh->SetColor(Property::Color, _boundsLineColor);
    _leftBoundsLineMesh->SetColor(Property::Color, _boundsLineColor);
    _centerLineMeshRenderer->SetColor(Property::Color, _centerLineColor);
    _centerLineMeshRenderer->SetTexture(Property::MainTex, _centerLineTexture);
    // Tiling is set on the material, unlike the colour and the texture, which go through the
    // renderer.
    _centerLineMeshRenderer->OwnMaterial()->SetTiling(Property::MainTex, _centerLineTilling, _centerLineOffset);
}

} // namespace Tarmora::SeatingPeople
