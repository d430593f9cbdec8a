#pragma once

#include "engine/objects/Vectors.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace Engine
{

class Mesh;

// A thing in a model's tree, placed in its parent.
struct ModelNode
{
    std::string Name;
    int Parent = -1; // always an earlier node
    Vector3 Position{0, 0, 0};
    Quaternion Rotation{1, 0, 0, 0};
    Vector3 Scale{1, 1, 1};
    std::shared_ptr<Engine::Mesh> Mesh;
    // The nodes that the mesh's vertices follow, by the joint number in their surface. Such vertices are placed in the
    // space of their joint.
    std::vector<int> Joints;
};

// What code may recolour or retexture: a part of the meshes by its slot's name, with its first colour.
struct ModelSlot
{
    std::string Name;
    Engine::Color Color;
};

enum class MotionKind : std::uint8_t
{
    Position,
    Rotation, // a quaternion as x, y, z, w
    Scale
};

// How one node moves: a value at each time, in seconds.
struct ModelMotion
{
    std::string Node;
    MotionKind Kind = MotionKind::Position;
    bool IsStepped = false; // jumps from value to value
    std::vector<float> Times;
    std::vector<Vector4> Values;
};

struct ModelClip
{
    std::string Name;
    float Length = 0;
    std::vector<ModelMotion> Motions;
};

// A glTF binary, turned into our left-handed world: +z stays the front.
class Model
{
public:
    // "models/Suitcase". The same path gives the same model. One that is missing or broken names itself once in the log
    // and gives a plain box.
    static std::shared_ptr<const Model> Load(const std::string& path);
    // Forgets the models that nobody holds, nor a mesh of. They are read again when they are asked for.
    static void ReleaseUnused();

    std::vector<ModelNode> Nodes;
    std::vector<ModelSlot> Slots;
    std::vector<ModelClip> Clips;

    Color ColorOf(const std::string& slot) const;
    // The mesh of the first node that has one.
    std::shared_ptr<Mesh> FirstMesh() const;
};

} // namespace Engine
