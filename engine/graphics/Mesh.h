#pragma once

#include "engine/graphics/Color32.h"
#include "engine/graphics/GpuObject.h"
#include "engine/graphics/SerialNumber.h"
#include "engine/objects/Vectors.h"

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

namespace Engine
{

// How one vertex takes the light, and which joint it follows.
struct Surface
{
    std::uint8_t Roughness = 140;
    std::uint8_t Emission = 0; // what the surface gives off, as a share of its colour
    std::uint8_t Joint = 0;
    std::uint8_t Floor = 0; // 255 where it is part of a floor; see Floors.h

    bool operator==(const Surface&) const = default;
};

// The triangles that are drawn with one material.
struct MeshPart
{
    std::string Slot;
    std::uint32_t First = 0;
    std::uint32_t Count = 0;
};

// A vertex as the graphics driver gets it.
struct PackedVertex
{
    Vector3 Position;
    Color32 Color;
    std::uint32_t Normal;
    Surface Surface;
    Vector2 Uv;
};

// Triangles with a colour at every vertex; the front shows them clockwise. Every stream but the positions may be left
// out: colours are then white, normals (0, 0, -1), tangents (1, 0, 0, -1).
class Mesh
{
public:
    static constexpr int UvChannels = 4;

    // The first mesh of a model: "models/Suitcase".
    static std::shared_ptr<Mesh> Load(const std::string& path);

    Mesh() = default;
    Mesh(const Mesh& other);
    Mesh& operator=(const Mesh&) = delete;

    // Forgets everything, given bounds too, and keeps the memory.
    void Clear();
    // Takes the memory for so many positions, colours, first texture coordinates and indices now.
    void Reserve(std::size_t vertices, std::size_t indices);

    void SetPositions(std::span<const Vector3> positions) { Set(_positions, positions); }
    void SetColors(std::span<const Color32> colors) { Set(_colors, colors); }
    void SetUvs(std::span<const Vector2> uvs, int channel = 0) { Set(_uvs[channel], uvs); }
    void SetNormals(std::span<const Vector3> normals) { Set(_normals, normals); }
    void SetTangents(std::span<const Vector4> tangents) { Set(_tangents, tangents); }
    void SetSurfaces(std::span<const Surface> surfaces) { Set(_surfaces, surfaces); }
    // Three indices for each triangle; all of them become one part.
    void SetTriangles(std::span<const std::uint32_t> indices);
    void SetParts(std::vector<MeshPart> parts);

    std::span<const Vector3> Positions() const { return _positions; }
    std::span<const Color32> Colors() const { return _colors; }
    std::span<const Vector2> Uvs(int channel = 0) const { return _uvs[channel]; }
    std::span<const Vector3> Normals() const { return _normals; }
    std::span<const Vector4> Tangents() const { return _tangents; }
    std::span<const Surface> Surfaces() const { return _surfaces; }
    std::span<const std::uint32_t> Triangles() const { return _triangles; }
    std::span<const MeshPart> Parts() const { return _parts; }

    // Bounds that were given stay; else they hold the vertices that triangles use.
    void SetBounds(const Bounds& bounds);
    const Bounds& LocalBounds() const;
    // Of the vertices that follow one joint, in its space.
    const Bounds& JointBounds(std::size_t joint) const;
    void RecalculateNormals();

    // Tells that it stays as it is: where it is small, its shadow may then take fewer triangles.
    void Finish() { _isFinished = true; }

    // A mesh that is refilled often: a hint for the driver.
    void SetChangingOften(bool isChangingOften) { _isChangingOften = isChangingOften; }

    // --- For the painter ---

    // Tells meshes apart, in the order in which they were made.
    std::uint32_t Serial() const { return _serial; }
    std::span<const PackedVertex> Packed() const;
    // Whether it has more than a packed vertex holds: further texture coordinates or tangents.
    bool HasExtras() const;
    // What is to be drawn of a part if its shape may be off by `error`.
    const MeshPart& PartWithin(float error, std::size_t part) const;
    // Makes this mesh the one that is drawn, after sending what has changed to the driver.
    void Bind() const;

private:
    template<class T>
    void Set(std::vector<T>& stream, std::span<const T> values)
    {
        stream.assign(values.begin(), values.end());
        Changed();
    }
    void Changed()
    {
        _isPacked = false;
        _isSent = false;
        _areBoundsFresh = false;
        _jointBounds.clear();
        _isFinished = false;
        _outlineParts.clear();
    }
    void Send() const;

    std::vector<Vector3> _positions;
    std::vector<Color32> _colors;
    std::vector<Vector2> _uvs[UvChannels];
    std::vector<Vector3> _normals;
    std::vector<Vector4> _tangents;
    std::vector<Surface> _surfaces;
    std::vector<std::uint32_t> _triangles;
    std::vector<MeshPart> _parts;
    SerialNumber<Mesh> _serial;
    bool _isChangingOften = false;
    bool _areBoundsGiven = false;
    bool _isFinished = false;

    mutable bool _areBoundsFresh = false;
    mutable bool _isPacked = false;
    mutable bool _isSent = false;
    mutable Bounds _bounds;
    mutable std::vector<Bounds> _jointBounds;
    mutable std::vector<std::uint32_t> _outline; // the driver has it behind the triangles
    mutable std::vector<MeshPart> _outlineParts;
    mutable float _outlineError = 0;
    mutable std::vector<PackedVertex> _packed;
    mutable GpuObject _array, _vertices, _extras, _indices;
};

} // namespace Engine
