#include "minigames/FoodDiscovery/DragMeasure.h"

#include "engine/graphics/Camera.h"
#include "engine/objects/SceneObject.h"
#include "engine/platform/Screen.h"

#include <algorithm>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

Vector3 DragMeasure::Of(Vector2 finger)
{
    // Within a pixel of the lower edge the point would lie beside the camera, where the measure changes its sign.
    return Camera::Main()->ToViewport({finger.x, std::max(finger.y, 2.0f), 0});
}

Vector3 DragMeasure::Ahead(Vector2 finger, Vector2 shares)
{
    return Of(finger + shares * Vector2(Screen::Width(), Screen::Height()));
}

void DragMeasure::PlaceMarker(SceneObject& marker, Vector2 finger, Vector2 shares)
{
    marker.SetPosition(Ahead(finger, shares));
}

} // namespace Tarmora::FoodDiscovery
