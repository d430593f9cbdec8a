/*
 * Switches a thing's look between lying and being dragged, through its layer and the shadows it
 * receives.
 */
#include "minigames/SuitcasePacking/things/ThingView.h"

#include "engine/objects/Layers.h"
#include "engine/objects/Values.h"

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

void ThingView::Describe(Fields<ThingView>& fields)
{
    fields.Add<&ThingView::_meshRenderer, &ThingView::_internalShadow>();
}

void ThingView::SetDragMode(bool value)
{
    // Both layers must exist under these names, as the result is unwrapped at once.
    SetLayer(Layer::Named(value ? "Foreground" : "Thing").value());
    _meshRenderer->SetReceivesShadow(!value);
}

void ThingView::SetLayer(int layer)
{
    if (_internalShadow)
        Object().SetOwnLayer(layer);
    else
        Object().SetLayer(layer);
}

} // namespace Tarmora::SuitcasePacking
