/*
 * Keeps a mesh as separate streams of vertex data and makes from them what the driver draws.
 * Changing a stream only marks the derived data as stale; bounds, packed vertices and the
 * simplified outline are rebuilt when they are asked for. For drawing, PartWithin has to come
 * before Bind, since it may make an outline that Bind must still send. Send fills the buffers and
 * relies on the vertex array that Bind has bound.
 */
#include "engine/graphics/Mesh.h"

#include "engine/graphics/GpuMemory.h"
#include "engine/graphics/Model.h"
#include "engine/graphics/Outline.h"
#include "engine/graphics/VertexLayout.h"

#include <GLES3/gl3.h>
#include <algorithm>
#include <glm/geometric.hpp>

namespace Engine
{

namespace
{

struct Extras
{
    Vector2 Uvs[3];
    std::uint32_t Tangent;
};

// Packs four signed numbers into 10, 10, 10 and 2 bits, x lowest, as GL_INT_2_10_10_10_REV lays
// them out. The mask 2 * most + 1 keeps the low bits of the two's complement: for most = 511 it is
// 1023, so -1 becomes -511 and is stored as 513.
std::uint32_t Pack(const Vector3& direction, float w)
{
    const auto part = [](float value, float most) {
        return static_cast<std::uint32_t>(static_cast<int>(glm::clamp(value, -1.0f, 1.0f) * most)) &
               static_cast<std::uint32_t>(2 * most + 1);
    };
    return part(direction.x, 511) | part(direction.y, 511) << 10 | part(direction.z, 511) << 20 | part(w, 1) << 30;
}

template<class T>
T ValueAt(const std::vector<T>& stream, std::size_t index, const T& missing)
{
    return index < stream.size() ? stream[index] : missing;
}

template<class T>
void Upload(GLenum target, GpuObject& buffer, const std::vector<T>& data, GLenum use)
{
    if (!buffer)
        buffer = GpuObject::Make(GpuKind::Buffer);
    GpuMemory::Use(GpuKind::Buffer, buffer);
    glBindBuffer(target, buffer.Name());
    glBufferData(target, static_cast<GLsizeiptr>(data.size() * sizeof(T)), data.data(), use);
}

} // namespace

std::shared_ptr<Mesh> Mesh::Load(const std::string& path) { return Model::Load(path)->FirstMesh(); }

// Packed vertices, outline and driver objects are not copied; the copy makes its own on demand. It
// also starts unfinished, so Finish has to be called on it again.
Mesh::Mesh(const Mesh& other)
    : _positions(other._positions), _colors(other._colors), _normals(other._normals), _tangents(other._tangents),
      _surfaces(other._surfaces), _triangles(other._triangles), _parts(other._parts),
      _isChangingOften(other._isChangingOften), _areBoundsGiven(other._areBoundsGiven), _bounds(other._bounds)
{
    std::copy(std::begin(other._uvs), std::end(other._uvs), _uvs);
}

void Mesh::Clear()
{
    _positions.clear();
    _colors.clear();
    for (std::vector<Vector2>& uvs : _uvs)
        uvs.clear();
    _normals.clear();
    _tangents.clear();
    _surfaces.clear();
    _triangles.clear();
    _parts.clear();
    _areBoundsGiven = false;
    Changed();
}

void Mesh::Reserve(std::size_t vertices, std::size_t indices)
{
    _positions.reserve(vertices);
    _colors.reserve(vertices);
    _uvs[0].reserve(vertices);
    _packed.reserve(vertices);
    _triangles.reserve(indices);
    _parts.reserve(1);
}

void Mesh::SetTriangles(std::span<const std::uint32_t> indices)
{
    Set(_triangles, indices);
    // Resizing keeps the slot name of the first part and drops the other parts, so SetParts has to
    // come after SetTriangles.
    _parts.resize(1);
    _parts[0].First = 0;
    _parts[0].Count = static_cast<std::uint32_t>(indices.size());
}

void Mesh::SetParts(std::vector<MeshPart> parts) { _parts = std::move(parts); }

void Mesh::SetBounds(const Bounds& bounds)
{
    _bounds = bounds;
    _areBoundsGiven = true;
}

const Bounds& Mesh::LocalBounds() const
{
    if (!_areBoundsGiven && !_areBoundsFresh) {
        _bounds = {};
        for (const std::uint32_t index : _triangles)
            if (index < _positions.size())
                _bounds.Add(_positions[index]);
        _areBoundsFresh = true;
    }
    return _bounds;
}

const Bounds& Mesh::JointBounds(std::size_t joint) const
{
    static const Bounds none;
    if (_jointBounds.empty()) {
        for (std::size_t i = 0; i < _positions.size(); ++i) {
            const std::size_t own = i < _surfaces.size() ? _surfaces[i].Joint : 0;
            _jointBounds.resize(std::max(_jointBounds.size(), own + 1));
            _jointBounds[own].Add(_positions[i]);
        }
    }
    return joint < _jointBounds.size() ? _jointBounds[joint] : none;
}

void Mesh::RecalculateNormals()
{
    _normals.assign(_positions.size(), Vector3(0));
    for (std::size_t i = 0; i + 2 < _triangles.size(); i += 3) {
        const std::uint32_t a = _triangles[i], b = _triangles[i + 1], c = _triangles[i + 2];
        // Left unnormalized on purpose of the sum: the length is twice the triangle's area, so
        // larger triangles weigh more. Indices must be below the number of positions.
        const Vector3 normal = glm::cross(_positions[b] - _positions[a], _positions[c] - _positions[a]);
        for (const std::uint32_t index : {a, b, c})
            _normals[index] += normal;
    }
    for (Vector3& normal : _normals) {
        // A vertex that no triangle uses, or only triangles without area, has length 0 and gets
        // the default normal instead of a division by zero.
        const float length = glm::length(normal);
        normal = length > 0 ? normal / length : Vector3(0, 0, -1);
    }
    Changed();
}

bool Mesh::HasExtras() const { return !_uvs[1].empty() || !_uvs[2].empty() || !_uvs[3].empty() || !_tangents.empty(); }

std::span<const PackedVertex> Mesh::Packed() const
{
    if (!_isPacked) {
        _packed.resize(_positions.size());
        for (std::size_t i = 0; i < _positions.size(); ++i)
            _packed[i] = {_positions[i], ValueAt(_colors, i, Color32()),
                          Pack(ValueAt(_normals, i, Vector3(0, 0, -1)), 0), ValueAt(_surfaces, i, Surface()),
                          ValueAt(_uvs[0], i, Vector2(0))};
        _isPacked = true;
    }
    return _packed;
}

const MeshPart& Mesh::PartWithin(float error, std::size_t part) const
{
    constexpr float LeastError = 0.01f, MostError = 0.0125f;
    constexpr std::size_t FewIndices = 1000;
    // Made only for a finished mesh and then kept until a stream changes. An error of 0.012 gives
    // an outline made for 0.0096, which serves until the error asked for drops below that; from
    // 0.015625 upwards the cap of 0.0125 holds.
    if (_isFinished && _outlineParts.empty() && error > LeastError && _triangles.size() > FewIndices) {
        // Better than asked for, so that it still serves when the thing comes nearer, or grows out of nothing.
        _outlineError = std::min(0.8f * error, MostError);
        Outline outline = MakeOutline(*this, _outlineError);
        _outline = std::move(outline.Triangles);
        _outlineParts = std::move(outline.Parts);
        // Send puts the outline's indices behind the triangles in one buffer, so with 3000
        // triangle indices an outline part that starts at 0 moves to 3000.
        for (MeshPart& own : _outlineParts)
            own.First += static_cast<std::uint32_t>(_triangles.size());
        _isSent = false;
    }
    return !_outlineParts.empty() && _outlineError <= error ? _outlineParts[part] : _parts[part];
}

void Mesh::Send() const
{
    const GLenum use = _isChangingOften ? GL_DYNAMIC_DRAW : GL_STATIC_DRAW;
    Packed();
    Upload(GL_ARRAY_BUFFER, _vertices, _packed, use);
    // Attribute pointers take the buffer that is bound at this moment, so this has to follow the
    // upload.
    VertexLayout::UsePacked();
    if (HasExtras()) {
        std::vector<Extras> extras(_positions.size());
        for (std::size_t i = 0; i < extras.size(); ++i) {
            const Vector4 tangent = ValueAt(_tangents, i, Vector4(1, 0, 0, -1));
            for (int channel = 1; channel < UvChannels; ++channel)
                extras[i].Uvs[channel - 1] = ValueAt(_uvs[channel], i, Vector2(0));
            extras[i].Tangent = Pack(Vector3(tangent), tangent.w);
        }
        Upload(GL_ARRAY_BUFFER, _extras, extras, use);
        for (unsigned channel = 0; channel < 3; ++channel)
            VertexLayout::Use(VertexLayout::Uv1 + channel, 2, GL_FLOAT, sizeof(Extras), channel * sizeof(Vector2));
        VertexLayout::Use(VertexLayout::Tangent, 4, GL_INT_2_10_10_10_REV, sizeof(Extras), offsetof(Extras, Tangent));
    }
    if (_outlineParts.empty()) {
        Upload(GL_ELEMENT_ARRAY_BUFFER, _indices, _triangles, use);
    } else {
        std::vector<std::uint32_t> all = _triangles;
        all.insert(all.end(), _outline.begin(), _outline.end());
        Upload(GL_ELEMENT_ARRAY_BUFFER, _indices, all, use);
    }
    _isSent = true;
}

void Mesh::Bind() const
{
    const bool isNew = !_array;
    if (isNew)
        _array = GpuObject::Make(GpuKind::VertexArray);
    glBindVertexArray(_array.Name());
    bool isMissing = isNew;
    // A buffer that was never made does not count as missing; one for which Use returns false has
    // everything sent again. With |= instead of ||, Use is called for each existing buffer even
    // after one was found missing.
    for (const GpuObject* buffer : {&_vertices, &_extras, &_indices})
        isMissing |= *buffer && !GpuMemory::Use(GpuKind::Buffer, *buffer);
    if (isMissing || !_isSent)
        Send();
    // Until the mesh is changed, the driver's copy will do.
    if (isMissing && !_isChangingOften) {
        // Assigning a new vector gives the memory back, which clear() would not. Packed() builds
        // the vertices again from the streams when they are needed.
        _packed = std::vector<PackedVertex>();
        _isPacked = false;
    }
}

} // namespace Engine
