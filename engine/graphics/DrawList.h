#pragma once

#include "engine/graphics/Property.h"
#include "engine/objects/Vectors.h"

#include <cstdint>
#include <deque>
#include <span>
#include <vector>

namespace Engine
{

class Material;
class Mesh;
class PropertyValues;
class Texture;

// One thing to draw in this frame: a part of a mesh, at a place, with a material. What it points to must live until
// the frame is drawn.
struct DrawItem
{
    const Engine::Mesh* Mesh = nullptr;
    const Engine::Material* Material = nullptr;
    int Part = 0;
    // Values of the whole renderer and of this material slot, or null; the slot's win over the renderer's, and both
    // over the material.
    const PropertyValues* Values = nullptr;
    const PropertyValues* SlotValues = nullptr;

    // Where the mesh is put; for a mesh on joints, where each joint puts its vertices.
    Matrix Place{1};
    std::span<const Matrix> Joints;
    // How far away the thing is taken to be when blended things are drawn from far to near.
    Vector3 Position{0, 0, 0};
    // In the world; an empty box is always drawn.
    Engine::Bounds Bounds;

    int Layer = 0;
    int SortingOrder = 0;
    bool CastsShadow = true;
    bool ReceivesShadow = true;

    // What is in force for it; no texture where none is set.
    Vector4 VectorOf(Property property) const;
    const Texture* TextureOf(Property property) const;
};

// Everything that one frame shows. A component that is to be seen derives from Renderer and adds its items here when
// it is asked to draw itself. Order of drawing: sorting order, the material's queue; then what isn't blended, the
// nearest first, and what is, from far to near. Blended things that are equal in all of that keep the order in which
// they were added.
class DrawList
{
public:
    void Add(const DrawItem& item) { _items.push_back(item); }
    // Memory for matrices that lasts until the list is cleared.
    std::span<Matrix> Matrices(std::size_t count);
    void Clear();

    std::span<const DrawItem> Items() const { return _items; }

private:
    std::vector<DrawItem> _items;
    std::deque<std::vector<Matrix>> _blocks;
    std::size_t _block = 0, _used = 0;
};

} // namespace Engine
