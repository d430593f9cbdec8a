/*
 * Sets a desk on its parent and gives its renderers one material. Scale and position come after
 * PutUnder, so that they count from the new parent.
 */
#include "minigames/LayingPath3D/ReceptionDesk.h"

#include "engine/objects/Values.h"

namespace Tarmora::LayingPath3D
{

using namespace Engine;

void ReceptionDesk::Describe(Fields<ReceptionDesk>& fields) { fields.Add<&ReceptionDesk::_meshList>(); }

void ReceptionDesk::Init(const ReceptionDeskData& data)
{
    Object().PutUnder(data.Parent).SetLocalScale(1).SetLocalPosition(Vector3(0));
    for (const Ref<Renderer>& renderer : _meshList)
        renderer->SetSharedMaterial(data.Material);
}

} // namespace Tarmora::LayingPath3D
