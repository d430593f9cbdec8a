#include "minigames/HumanXRay/Skeleton.h"

#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

namespace Tarmora::HumanXRay
{

using namespace Engine;

void Skeleton::Describe(Fields<Skeleton>& fields) { fields.Add<&Skeleton::_mesh, &Skeleton::_materials>(); }

void Skeleton::OnCreated()
{
    // A copy of the skin still points to the figure's joints.
    MeshRenderer& bones = Copy(*Object().At("Figure/Skin")->Get<MeshRenderer>(), Object());
    bones.Object().SetName("Bones");
    bones.Object().SetOwnPart(true);
    bones.SetMesh(_mesh);
    bones.SetSharedMaterials(_materials);
}

} // namespace Tarmora::HumanXRay
