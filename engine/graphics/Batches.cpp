#include "engine/graphics/Batches.h"

#include "engine/graphics/Material.h"
#include "engine/graphics/Shader.h"

#include <algorithm>
#include <bit>
#include <glm/geometric.hpp>
#include <glm/matrix.hpp>

namespace Engine
{

namespace
{

// A mesh with more vertices than this is not worth copying.
constexpr std::size_t MostJoinedVertices = 600;

// The sides of what a matrix shows.
class Sides
{
public:
    Sides(const Matrix& toScreen, bool isOpenTowardsLight)
    {
        const Matrix rows = glm::transpose(toScreen);
        _planes[0] = rows[3] + rows[0];
        _planes[1] = rows[3] - rows[0];
        _planes[2] = rows[3] + rows[1];
        _planes[3] = rows[3] - rows[1];
        _planes[4] = rows[3] - rows[2];
        _planes[5] = rows[3] + rows[2];
        _count = isOpenTowardsLight ? 5 : 6;
    }

    bool Touch(const Bounds& bounds) const
    {
        if (bounds.IsEmpty())
            return true;
        for (int i = 0; i < _count; ++i) {
            const Vector4& plane = _planes[i];
            const float most = plane.x * (plane.x > 0 ? bounds.Max.x : bounds.Min.x) +
                               plane.y * (plane.y > 0 ? bounds.Max.y : bounds.Min.y) +
                               plane.z * (plane.z > 0 ? bounds.Max.z : bounds.Min.z) + plane.w;
            if (most < 0)
                return false;
        }
        return true;
    }

private:
    Vector4 _planes[6];
    int _count;
};

// Grows with the value, below 0 too.
std::uint32_t Ordered(float value)
{
    const auto bits = std::bit_cast<std::uint32_t>(value);
    return bits >> 31 ? ~bits : bits | 0x80000000u;
}

const MeshPart& PartOf(const DrawItem& item) { return item.Mesh->Parts()[static_cast<std::size_t>(item.Part)]; }

std::uint32_t GroupOf(const PropertyValues* values) { return values ? values->Group() : 0; }

bool DrawAlike(const PropertyValues* one, const PropertyValues* other)
{
    static const PropertyValues none;
    return one == other || (one ? *one : none).DrawsLike(other ? *other : none);
}

bool IsMirrored(const DrawItem& item)
{
    return glm::determinant(glm::mat3(item.Joints.empty() ? item.Place : item.Joints.front())) < 0;
}

bool IsJoinable(const DrawItem& item)
{
    return item.Material->Blending != Blending::None && item.Material->Look().IsJoinable() && item.Joints.empty() &&
           !item.Mesh->HasExtras() && item.Mesh->Positions().size() <= MostJoinedVertices;
}

void Append(std::vector<Vector4>& data, const Matrix& matrix)
{
    for (int row = 0; row < 3; ++row)
        data.emplace_back(matrix[0][row], matrix[1][row], matrix[2][row], matrix[3][row]);
}

} // namespace

void Batches::Clear()
{
    All.clear();
    Data.clear();
    Vertices.clear();
    Indices.clear();
}

BatchRange Batches::AddSeen(const DrawList& list, const Matrix& toScreen, const Vector3& forward, std::uint32_t layers)
{
    const Sides sides(toScreen, false);
    _places.clear();
    for (std::uint32_t index = 0; const DrawItem& item : list.Items()) {
        const std::uint32_t own = index++;
        if (!(layers >> item.Layer & 1) || !sides.Touch(item.Bounds) || PartOf(item).Count == 0)
            continue;
        const Material& material = *item.Material;
        const bool isBlended = material.Blending != Blending::None;
        const auto order = static_cast<std::uint32_t>(item.SortingOrder) ^ 0x80000000u;
        const auto queue = static_cast<std::uint64_t>(std::clamp(material.Queue, 0, 0x7fff));
        Place place;
        place.Order = static_cast<std::uint64_t>(item.SortingLayer & 0xffff) << 48 | std::uint64_t{order} << 16 |
                      queue << 1 | (isBlended ? 1 : 0);
        if (isBlended) // the camera's own place would only cost precision
            place.Group = ~Ordered(glm::dot(forward, item.Position));
        else
            place.Group = std::uint64_t{material.Serial() & 0xffff} << 48 |
                          std::uint64_t{item.Mesh->Serial() & 0xfffff} << 28 | std::uint64_t(item.Part & 0xff) << 20 |
                          ((GroupOf(item.Values) ^ GroupOf(item.SlotValues)) & 0xfffff);
        place.Index = own;
        _places.push_back(place);
    }
    std::ranges::sort(_places);

    const std::size_t first = All.size();
    for (const Place& place : _places)
        Add(list.Items()[place.Index], first, false);
    return {first, All.size()};
}

BatchRange Batches::AddShadows(const DrawList& list, const Matrix& toMap, std::uint32_t layers)
{
    const Sides sides(toMap, true);
    _places.clear();
    for (std::uint32_t index = 0; const DrawItem& item : list.Items()) {
        const std::uint32_t own = index++;
        if (item.CastsShadow && layers >> item.Layer & 1 && item.Material->Blending == Blending::None &&
            item.Material->Look().IsLit() && sides.Touch(item.Bounds))
            _places.push_back({item.Mesh->Serial(), static_cast<std::uint64_t>(item.Part), own});
    }
    std::ranges::sort(_places);

    const std::size_t first = All.size();
    for (const Place& place : _places)
        Add(list.Items()[place.Index], first, true);
    return {first, All.size()};
}

void Batches::Add(const DrawItem& item, std::size_t first, bool isShadow)
{
    const int stride = 2 + 3 * static_cast<int>(std::max<std::size_t>(item.Joints.size(), 1));
    const bool isMirrored = !isShadow && IsMirrored(item);
    const bool isJoined = !isShadow && IsJoinable(item);
    const bool isNew = [&] {
        if (All.size() == first)
            return true;
        const Batch& last = All.back();
        const DrawItem& other = *last.Item;
        if (isJoined != last.IsJoined)
            return true;
        if (!isJoined && (other.Mesh != item.Mesh || other.Part != item.Part || last.Stride != stride ||
                          (last.Instances + 1) * stride > static_cast<int>(BlockSize)))
            return true;
        return !isShadow && (other.Material != item.Material || other.ReceivesShadow != item.ReceivesShadow ||
                             (!isJoined && last.IsMirrored != isMirrored) || !DrawAlike(other.Values, item.Values) ||
                             !DrawAlike(other.SlotValues, item.SlotValues));
    }();

    if (isNew) {
        Batch& batch = All.emplace_back();
        batch.Item = &item;
        batch.IsJoined = isJoined;
        batch.IsMirrored = isMirrored && !isJoined;
        batch.Stride = stride;
        if (isJoined) {
            static const Vector4 unchanged[] = {{1, 1, 1, 1}, {1, 1, 0, 0}, {1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}};
            batch.Data = AddBlock(unchanged);
            batch.First = static_cast<std::uint32_t>(Indices.size());
        } else {
            Align();
            batch.Data = static_cast<std::uint32_t>(Data.size());
            const MeshPart& part = PartOf(item);
            batch.First = part.First;
            batch.Count = part.Count;
        }
    } else if (!isJoined) {
        ++All.back().Instances;
    }

    if (isJoined) {
        Join(item);
        All.back().Count = static_cast<std::uint32_t>(Indices.size()) - All.back().First;
        return;
    }
    Data.push_back(item.VectorOf(Property::Color));
    Data.push_back(item.VectorOf(Property(Property::MainTex).Tiling()));
    if (item.Joints.empty())
        Append(Data, item.Place);
    for (const Matrix& joint : item.Joints)
        Append(Data, joint);
}

void Batches::Join(const DrawItem& item)
{
    const auto base = static_cast<std::uint32_t>(Vertices.size());
    const Vector4 color = item.VectorOf(Property::Color);
    const Vector4 tiling = item.VectorOf(Property(Property::MainTex).Tiling());
    const std::span<const PackedVertex> vertices = item.Mesh->Packed();
    Vertices.insert(Vertices.end(), vertices.begin(), vertices.end());
    for (PackedVertex& vertex : std::span(Vertices).subspan(base)) {
        vertex.Position = Vector3(item.Place * Vector4(vertex.Position, 1));
        vertex.Uv = vertex.Uv * Vector2(tiling) + Vector2(tiling.z, tiling.w);
        if (color != Vector4(1)) {
            const Color own(vertex.Color);
            vertex.Color = Color32(Color{own.R * color.x, own.G * color.y, own.B * color.z, own.A * color.w});
        }
    }
    const MeshPart& part = PartOf(item);
    const std::size_t first = Indices.size();
    for (const std::uint32_t index : item.Mesh->Triangles().subspan(part.First, part.Count))
        Indices.push_back(base + index);
    if (IsMirrored(item))
        for (std::size_t i = first; i + 2 < Indices.size(); i += 3)
            std::swap(Indices[i + 1], Indices[i + 2]);
}

void Batches::Align() { Data.resize((Data.size() + Alignment - 1) / Alignment * Alignment); }

std::uint32_t Batches::AddBlock(std::span<const Vector4> block)
{
    Align();
    const auto place = static_cast<std::uint32_t>(Data.size());
    Data.insert(Data.end(), block.begin(), block.end());
    return place;
}

} // namespace Engine
