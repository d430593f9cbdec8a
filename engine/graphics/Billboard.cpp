/*
 * Takes the axes of the first camera that shows the layer, the topmost, or the world's axes if
 * there is none.
 */
#include "engine/graphics/Billboard.h"

#include "engine/graphics/Camera.h"
#include "engine/objects/SceneObject.h"

namespace Engine
{

Billboard Billboard::Of(int layer)
{
    for (const Camera* camera : Camera::All())
        if (camera->Layers().Has(layer))
            return {camera->Object().Right(), camera->Object().Up(), camera->Object().Forward()};
    return {};
}

} // namespace Engine
