/*
 * Loads models from .glb files and keeps them by asset key until ReleaseUnused finds that nobody
 * else holds them. A file that cannot be read, or has neither a mesh nor a clip, is reported and
 * replaced by a grey box, which is kept like any other model. Since a mesh can be held without its
 * model, both are counted before a model is let go.
 */
#include "engine/graphics/Model.h"

#include "engine/graphics/AssetFiles.h"
#include "engine/graphics/GltfReader.h"
#include "engine/graphics/Mesh.h"

#include <algorithm>
#include <map>
#include <stdexcept>

namespace Engine
{

namespace
{

// A grey cube on the ground.
Model Box()
{
    std::vector<Vector3> positions, normals;
    std::vector<std::uint32_t> triangles;
    for (int axis = 0; axis < 3; ++axis) {
        for (const float side : {-1.0f, 1.0f}) {
            Vector3 normal(0), right(0), up(0);
            normal[axis] = side;
            right[(axis + 1) % 3] = side;
            up[(axis + 2) % 3] = 1;
            const auto first = static_cast<std::uint32_t>(positions.size());
            for (const Vector3& corner : {-right - up, -right + up, right + up, right - up}) {
                // Corners run from -1 to 1, so the box is 0.5 wide and reaches from y = 0 to y =
                // 0.5. The faces share no vertices, as each needs its own normal.
                positions.push_back((normal + corner) * 0.25f + Vector3(0, 0.25f, 0));
                normals.push_back(normal);
            }
            for (const std::uint32_t corner : {0, 1, 2, 2, 3, 0})
                triangles.push_back(first + corner);
        }
    }
    ModelNode node;
    node.Name = "StandIn";
    node.Mesh = std::make_shared<Mesh>();
    node.Mesh->SetPositions(positions);
    node.Mesh->SetNormals(normals);
    node.Mesh->SetColors(std::vector<Color32>(positions.size(), Color32(150, 156, 168)));
    node.Mesh->SetTriangles(triangles);
    Model model;
    model.Nodes.push_back(node);
    return model;
}

std::map<std::string, std::shared_ptr<const Model>>& Loaded()
{
    static std::map<std::string, std::shared_ptr<const Model>> models;
    return models;
}

// The map has one pointer to the model and each node one to its mesh; any more belong to somebody
// outside. Two nodes with one mesh make 2, and a renderer that shows it makes 3.
bool IsHeld(const std::shared_ptr<const Model>& model)
{
    // Several of its nodes may have one mesh.
    return model.use_count() > 1 || std::ranges::any_of(model->Nodes, [&](const ModelNode& node) {
               return node.Mesh &&
                      node.Mesh.use_count() > std::ranges::count(model->Nodes, node.Mesh, &ModelNode::Mesh);
           });
}

} // namespace

std::shared_ptr<const Model> Model::Load(const std::string& path)
{
    // This refers to the map's own entry, so assigning to it is what stores the model.
    std::shared_ptr<const Model>& known = Loaded()[AssetKey(path)];
    if (!known) {
        const std::string file = path + ".glb";
        try {
            known = std::make_shared<Model>(ReadGltf(ReadAsset(file)));
            if (!known->FirstMesh() && known->Clips.empty())
                throw std::runtime_error("it has neither a mesh nor a clip");
        } catch (const std::exception& error) {
            const std::string problem = error.what();
            ReportOnce(problem.starts_with("assets/") ? problem : "assets/" + file + ": " + problem);
            known = std::make_shared<Model>(Box());
        }
    }
    return known;
}

void Model::ReleaseUnused()
{
    std::erase_if(Loaded(), [](const auto& entry) { return !IsHeld(entry.second); });
}

Color Model::ColorOf(const std::string& slot) const
{
    const auto found = std::ranges::find(Slots, slot, &ModelSlot::Name);
    return found == Slots.end() ? Color() : found->Color;
}

std::shared_ptr<Mesh> Model::FirstMesh() const
{
    // A model with clips alone has no mesh and gives null here, and so from Mesh::Load.
    const auto found = std::ranges::find_if(Nodes, [](const ModelNode& node) { return node.Mesh != nullptr; });
    return found == Nodes.end() ? nullptr : found->Mesh;
}

} // namespace Engine
