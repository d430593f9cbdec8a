/*
 * Turns a loaded model into a tree of scene objects under a given one. A first pass over the nodes
 * makes and places the objects, and a second gives those with a mesh their renderer, materials and
 * joints. Both passes count alike, so a node's number also finds its object. Materials come from a
 * store that outlives the call, which lets separate models share them.
 */
#include "engine/graphics/ModelTemplate.h"

#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/Model.h"
#include "engine/objects/ComponentType.h"
#include "engine/objects/Lifecycle.h"
#include "engine/objects/SceneObject.h"

#include <vector>

namespace Engine
{

namespace
{

// One for each colour, shared by all models, so that equal things are drawn together.
std::shared_ptr<Material> MaterialFor(const Color& color)
{
    const std::shared_ptr<Material> look = Material::Load(color.A < 1 ? "Materials/Glass" : "Materials/Lit");
    // The default colour needs no copy: the loaded material itself serves, and nothing is stored.
    if (color == Color())
        return look;
    struct Tinted
    {
        std::shared_ptr<Material> Look, Result;
        Engine::Color Color;
    };
    // Kept until the program ends, and its materials with it. The list grows by one for each new
    // pair of look and colour.
    static std::vector<Tinted> tinted;
    for (const Tinted& known : tinted)
        if (known.Look == look && known.Color == color)
            return known.Result;
    auto result = std::make_shared<Material>(*look);
    result->SetColor(Property::Color, color);
    tinted.push_back({look, result, color});
    return result;
}

} // namespace

void FillModelTemplate(SceneObject& top, const std::string& path)
{
    const std::shared_ptr<const Model> model = Model::Load(path);
    std::vector<SceneObject*> objects;
    for (const ModelNode& node : model->Nodes) {
        // A parent is always an earlier node, so its object is already in the list.
        SceneObject& object = model->Nodes.size() == 1 ? top
                              : node.Parent < 0
                                  ? SceneObject::Create(node.Name, top)
                                  : SceneObject::Create(node.Name, *objects[static_cast<std::size_t>(node.Parent)]);
        object.SetLocalPosition(node.Position).SetLocalRotation(node.Rotation).SetLocalScale(node.Scale);
        objects.push_back(&object);
    }
    // A pass of its own, because a joint may be a later node than the mesh that follows it.
    for (std::size_t i = 0; i < objects.size(); ++i) {
        const ModelNode& node = model->Nodes[i];
        if (!node.Mesh)
            continue;
        auto& renderer = objects[i]->Add<MeshRenderer>();
        renderer.SetMesh(node.Mesh);
        // Materials are numbered as the mesh's parts are, so the third part takes slot 2.
        for (int slot = 0; const MeshPart& part : node.Mesh->Parts())
            renderer.SetSharedMaterial(MaterialFor(model->ColorOf(part.Slot)), slot++);
        std::vector<Ref<SceneObject>> joints;
        for (const int joint : node.Joints)
            joints.emplace_back(*objects[static_cast<std::size_t>(joint)]);
        renderer.SetJoints(std::move(joints));
    }
}

} // namespace Engine
