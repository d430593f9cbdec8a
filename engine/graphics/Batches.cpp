/*
 * Sorts the items of a draw list and packs them into draw calls, for the picture and for shadow
 * maps. AddSeen and AddShadows drop what the view can't show, write a sortable Place for each item
 * left and let SortByGroups order them. Add then compares each item with the last batch alone, so
 * the sorted order is never changed to save a call. Batches hold offsets into the shared vectors
 * and pointers into the draw list, which has to stay unchanged while they are in use.
 */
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
    // A point is inside when -w <= x <= w, and the same for y and z, so each side is the last row
    // plus or minus another one. The side towards the light stands last: a count of 5 leaves it
    // out and keeps casters in front of the map.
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

    // Tests only the corner that lies farthest along each plane's normal: if even that is outside,
    // so is the whole box. A box beside the view may still pass. Empty bounds can't be tested and
    // count as visible.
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
    // The bits of positive floats rise with the value, those of negative ones fall, so the latter
    // are flipped and the former lifted above them: -1 gives 0x407fffff, 0 gives 0x80000000 and 1
    // gives 0xbf800000.
    const auto bits = std::bit_cast<std::uint32_t>(value);
    return bits >> 31 ? ~bits : bits | 0x80000000u;
}

const MeshPart& PartOf(const DrawItem& item) { return item.Mesh->Parts()[static_cast<std::size_t>(item.Part)]; }

std::uint32_t GroupOf(const PropertyValues* values) { return values ? values->Group() : 0; }

std::uint64_t GroupOf(const DrawItem& item)
{
    // From the top: 16 bits of material, 20 of mesh, 8 of part, 20 of values. Serials are cut to
    // fit, so different things may share a key; Add compares the things themselves and keeps them
    // apart.
    return std::uint64_t{item.Material->Serial() & 0xffff} << 48 | std::uint64_t{item.Mesh->Serial() & 0xfffff} << 28 |
           std::uint64_t(item.Part & 0xff) << 20 | ((GroupOf(item.Values) ^ GroupOf(item.SlotValues)) & 0xfffff);
}

// Whether it covers what lies behind it and is drawn after it.
bool IsSolid(const Material& material)
{
    return material.Blending == Blending::None && material.TestsDepth && material.WritesDepth && material.WritesColor;
}

constexpr Bounds Everywhere{Vector3(-1e4f), Vector3(1e4f)};

float FarEnd(const DrawItem& item, const Vector3& forward)
{
    if (item.Bounds.IsEmpty())
        return glm::dot(forward, item.Position);
    // The centre's distance plus half the box's reach along `forward`: a box from z 2 to 6 seen
    // along +z gives 4 + 2 = 6.
    return glm::dot(forward, item.Bounds.Center()) + glm::dot(glm::abs(forward), item.Bounds.Size()) * 0.5f;
}

bool DrawAlike(const PropertyValues* one, const PropertyValues* other)
{
    static const PropertyValues none;
    return one == other || (one ? *one : none).DrawsLike(other ? *other : none);
}

// For a mesh with joints the first one speaks for all of them.
glm::mat3 TurnOf(const DrawItem& item) { return item.Joints.empty() ? item.Place : item.Joints.front(); }

// A negative determinant means an odd number of flipped axes, which turns the triangles' winding
// round.
bool IsMirrored(const DrawItem& item) { return glm::determinant(TurnOf(item)) < 0; }

// How much larger it is than its mesh, along the axis that grows most.
float ScaleOf(const DrawItem& item)
{
    const glm::mat3 turn = TurnOf(item);
    return std::max({glm::length(turn[0]), glm::length(turn[1]), glm::length(turn[2])});
}

bool IsJoinable(const DrawItem& item)
{
    return item.Material->Blending != Blending::None && item.Material->Look().IsJoinable() && item.Joints.empty() &&
           !item.Mesh->HasExtras() && item.Mesh->Positions().size() <= MostJoinedVertices;
}

void Append(std::vector<Vector4>& data, const Matrix& matrix)
{
    // The fourth row is left out, as it is 0, 0, 0, 1 for a matrix that only places things.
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

// Groups of equal things, the nearest first, each by the far end of its nearest member: what lies behind that is
// hidden before it costs anything.
void Batches::SortByGroups()
{
    // Brings each group together with its nearest member in front, whose distance then replaces
    // the group's key. The running number in the lower half keeps groups at the same distance
    // apart. Blended places keep their key, which already runs from far to near.
    std::ranges::sort(_places);
    std::uint64_t number = 0;
    for (std::size_t i = 0, end; i < _places.size(); i = end) {
        const Place first = _places[i];
        for (end = i; end < _places.size() && _places[end].Order == first.Order && _places[end].Group == first.Group;)
            ++end;
        if (first.Distance == 0) // blended
            continue;
        ++number;
        for (std::size_t own = i; own < end; ++own)
            _places[own].Group = std::uint64_t{first.Distance} << 32 | number;
    }
    std::ranges::sort(_places);
}

SeenBatches Batches::AddSeen(const DrawList& list, const Matrix& toScreen, const Vector3& forward, std::uint32_t layers)
{
    const Sides sides(toScreen, false);
    SeenBatches seen;
    _places.clear();
    for (std::uint32_t index = 0; const DrawItem& item : list.Items()) {
        const std::uint32_t own = index++;
        if (!(layers >> item.Layer & 1) || !sides.Touch(item.Bounds) || PartOf(item).Count == 0)
            continue;
        const Material& material = *item.Material;
        const bool isBlended = material.Blending != Blending::None;
        // Flipping the top bit puts negative sorting orders first: -1 becomes 0x7fffffff, 0
        // becomes 0x80000000.
        const auto order = static_cast<std::uint32_t>(item.SortingOrder) ^ 0x80000000u;
        const auto queue = static_cast<std::uint64_t>(std::clamp(material.Queue, 0, 0x7fff));
        Place place{};
        // The queue has 15 bits, so it can't run into the sorting order. Queue 2000 gives 4000, or
        // 4001 for a blended thing, which thus follows the others of its queue.
        place.Order = std::uint64_t{order} << 16 | queue << 1 | (isBlended ? 1 : 0);
        if (isBlended) { // the camera's own place would only cost precision
            place.Group = ~Ordered(glm::dot(forward, item.Position));
        } else {
            place.Group = GroupOf(item);
            // What isn't solid gets the greatest distance and so follows the solid groups of the
            // same order.
            place.Distance = IsSolid(material) ? Ordered(FarEnd(item, forward)) : ~0u;
        }
        place.Index = own;
        _places.push_back(place);
        if (item.ReceivesShadow && material.Look().IsLit())
            seen.Receivers.Add(item.Bounds.IsEmpty() ? Everywhere : item.Bounds);
    }
    SortByGroups();

    seen.First = All.size();
    for (const Place& place : _places)
        Add(list.Items()[place.Index], PartOf(list.Items()[place.Index]), seen.First, false);
    seen.End = All.size();
    seen.EndOfSolid = seen.First;
    // What opens a window shows nothing, and may come first.
    while (seen.EndOfSolid < seen.End && (IsSolid(*All[seen.EndOfSolid].Item->Material) ||
                                          All[seen.EndOfSolid].Item->Material->Window == Window::Opens))
        ++seen.EndOfSolid;
    return seen;
}

BatchRange Batches::AddShadows(const DrawList& list, const Matrix& toMap, const Matrix& toPixels, std::uint32_t layers)
{
    const Sides sides(toMap, true);
    // The direction in which the map's depth grows, so that casters nearest the light are drawn
    // first.
    const Vector3 forward(toMap[0][2], toMap[1][2], toMap[2][2]);
    const Matrix rows = glm::transpose(toPixels);
    const Vector4 pixel = rows[3] / glm::length(Vector3(rows[1])); // gives its width at a place
    const auto partOf = [&](const DrawItem& item) -> const MeshPart& {
        // Divided by the item's scale, a pixel's width becomes an error in the mesh's own units:
        // 0.01 at a scale of 2 allows 0.005.
        const float error = glm::dot(pixel, Vector4(item.Bounds.Center(), 1)) / ScaleOf(item);
        return item.Mesh->PartWithin(error, static_cast<std::size_t>(item.Part));
    };
    _places.clear();
    for (std::uint32_t index = 0; const DrawItem& item : list.Items()) {
        const std::uint32_t own = index++;
        // The key holds only mesh and part, as Add lets casters of different materials share a
        // call when their culling agrees.
        if (item.CastsShadow && layers >> item.Layer & 1 && item.Material->Blending == Blending::None &&
            item.Material->Look().IsLit() && sides.Touch(item.Bounds) && partOf(item).Count > 0)
            _places.push_back({0, std::uint64_t{item.Mesh->Serial()} << 32 | partOf(item).First,
                               Ordered(FarEnd(item, forward)), own});
    }
    SortByGroups();

    const std::size_t first = All.size();
    for (const Place& place : _places) {
        const DrawItem& item = list.Items()[place.Index];
        Add(item, partOf(item), first, true);
    }
    return {first, All.size()};
}

void Batches::Add(const DrawItem& item, const MeshPart& part, std::size_t first, bool isShadow)
{
    // Vectors per instance: colour, tiling and three rows for each matrix, so 5 without joints and
    // 32 with 10. A block of 1024 takes 204 instances of 5.
    const int stride = 2 + 3 * static_cast<int>(std::max<std::size_t>(item.Joints.size(), 1));
    const bool isMirrored = IsMirrored(item);
    const bool isJoined = !isShadow && IsJoinable(item);
    // Nothing before `first` is looked at, so a batch never grows out of an earlier range.
    const bool isNew = [&] {
        if (All.size() == first)
            return true;
        const Batch& last = All.back();
        const DrawItem& other = *last.Item;
        if (isJoined != last.IsJoined)
            return true;
        if (!isJoined && (other.Mesh != item.Mesh || last.First != part.First || last.Stride != stride ||
                          (last.Instances + 1) * stride > static_cast<int>(BlockSize)))
            return true;
        // One call has one winding; joined triangles are turned round in Join instead.
        if (!isJoined && last.IsMirrored != isMirrored)
            return true;
        if (isShadow)
            return other.Material->Culling != item.Material->Culling;
        return other.Material != item.Material || other.ReceivesShadow != item.ReceivesShadow ||
               !DrawAlike(other.Values, item.Values) || !DrawAlike(other.SlotValues, item.SlotValues);
    }();

    if (isNew) {
        Batch& batch = All.emplace_back();
        batch.Item = &item;
        batch.IsJoined = isJoined;
        batch.IsMirrored = isMirrored && !isJoined;
        batch.Stride = stride;
        if (isJoined) {
            // Join works colour, tiling and place into the vertices, so the call itself gets
            // white, a tiling of 1 without offset and the identity's three rows.
            static const Vector4 unchanged[] = {{1, 1, 1, 1}, {1, 1, 0, 0}, {1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}};
            batch.Data = AddBlock(unchanged);
            batch.First = static_cast<std::uint32_t>(Indices.size());
        } else {
            // Only a batch's start is aligned; its instances follow without gaps, `stride` vectors
            // apart.
            Align();
            batch.Data = static_cast<std::uint32_t>(Data.size());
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

// Copies the mesh's vertices, moved into the world, and shifts its indices by the number of
// vertices already there: the second of two quads uses 4, 5, 6 for its 0, 1, 2.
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
        // White would change nothing, so the way through floats is spared. Products above 1 end up
        // as 255.
        if (color != Vector4(1)) {
            const Color own(vertex.Color);
            vertex.Color = Color32(Color{own.R * color.x, own.G * color.y, own.B * color.z, own.A * color.w});
        }
    }
    const MeshPart& part = PartOf(item);
    const std::size_t first = Indices.size();
    for (const std::uint32_t index : item.Mesh->Triangles().subspan(part.First, part.Count))
        Indices.push_back(base + index);
    // Swapping two corners restores the winding that the mirrored place turned round, as a joined
    // batch isn't marked as mirrored.
    if (IsMirrored(item))
        for (std::size_t i = first; i + 2 < Indices.size(); i += 3)
            std::swap(Indices[i + 1], Indices[i + 2]);
}

// Rounds up to a multiple of Alignment: 17 vectors become 32, and 16 stay 16.
void Batches::Align() { Data.resize((Data.size() + Alignment - 1) / Alignment * Alignment); }

std::uint32_t Batches::AddBlock(std::span<const Vector4> block)
{
    Align();
    const auto place = static_cast<std::uint32_t>(Data.size());
    Data.insert(Data.end(), block.begin(), block.end());
    return place;
}

} // namespace Engine
