/*
 * Creates a child object with a renderer that starts with the label's layer, visibility and
 * sorting order. Later changes of visibility and order come from Text::ForEachPart.
 */
#include "base/Text/MeshObject.h"

#include "base/Text/Text.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/SceneObject.h"

namespace Ambrell::UI
{

MeshObject::MeshObject(Text& label, std::string name)
{
    Engine::SceneObject& object = Engine::SceneObject::Create(std::move(name), label.Object());
    object.SetOwnPart(true);
    object.SetLayer(label.Object().Layer());
    _sceneObject = object;
    _meshRenderer = object.Add<Engine::MeshRenderer>();
    _meshRenderer->SetEnabled(label.Visible());
    _meshRenderer->SetSortingOrder(label.SortingOrder());
}

} // namespace Ambrell::UI
