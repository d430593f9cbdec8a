#include "engine/graphics/ModelTemplate.h"

#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/Model.h"
#include "engine/objects/ComponentType.h"
#include "engine/objects/Lifecycle.h"
#include "engine/objects/SceneObject.h"

#include <map>

namespace Engine
{

namespace
{

// One for each colour, shared by all models, so that equal things are drawn together.
const std::shared_ptr<Material>& MaterialFor(const Color& color)
{
    static const std::shared_ptr<Material> plain = Material::Load("Materials/Lit");
    if (color == Color())
        return plain;
    static std::vector<std::pair<Color, std::shared_ptr<Material>>> colored;
    for (const auto& [known, material] : colored)
        if (known == color)
            return material;
    auto material = std::make_shared<Material>(*(color.A < 1 ? Material::Load("Materials/Glass") : plain));
    material->SetColor(Property::Color, color);
    return colored.emplace_back(color, std::move(material)).second;
}

} // namespace

void FillModelTemplate(SceneObject& top, const std::string& path)
{
    const std::shared_ptr<const Model> model = Model::Load(path);
    std::vector<SceneObject*> objects;
    for (const ModelNode& node : model->Nodes) {
        SceneObject& object = model->Nodes.size() == 1 ? top
                              : node.Parent < 0
                                  ? SceneObject::Create(node.Name, top)
                                  : SceneObject::Create(node.Name, *objects[static_cast<std::size_t>(node.Parent)]);
        object.SetLocalPosition(node.Position).SetLocalRotation(node.Rotation).SetLocalScale(node.Scale);
        objects.push_back(&object);
    }
    for (std::size_t i = 0; i < objects.size(); ++i) {
        const ModelNode& node = model->Nodes[i];
        if (!node.Mesh)
            continue;
        auto& renderer = objects[i]->Add<MeshRenderer>();
        renderer.SetMesh(node.Mesh);
        for (int slot = 0; const MeshPart& part : node.Mesh->Parts())
            renderer.SetSharedMaterial(MaterialFor(model->ColorOf(part.Slot)), slot++);
        std::vector<Ref<SceneObject>> joints;
        for (const int joint : node.Joints)
            joints.emplace_back(*objects[static_cast<std::size_t>(joint)]);
        renderer.SetJoints(std::move(joints));
    }
}

} // namespace Engine
