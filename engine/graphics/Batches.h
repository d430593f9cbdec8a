#pragma once

#include "engine/graphics/DrawList.h"
#include "engine/graphics/Mesh.h"

#include <cstdint>
#include <span>
#include <vector>

namespace Engine
{

// One draw call.
struct Batch
{
    const DrawItem* Item = nullptr; // all that it draws looks like this one
    bool IsJoined = false;          // its triangles stand in Batches::Indices, not in the item's mesh
    bool IsMirrored = false;
    std::uint32_t First = 0, Count = 0;
    std::uint32_t Data = 0;
    int Stride = 0, Instances = 1;
};

struct BatchRange
{
    std::size_t First = 0, End = 0;
};

struct SeenBatches : BatchRange
{
    // Up to here all of them cover what lies behind them, whether that is drawn before or after.
    std::size_t EndOfSolid = 0;
    // Around all that the sun's shadows may fall on.
    Bounds Receivers;
};

// Turns what a camera sees into as few draw calls as the drawing order allows: equal things become instances of one
// call, and small flat neighbours with one look, such as letters and pictures, become one mesh.
class Batches
{
public:
    void Clear();

    // What lies in the picture, in drawing order. `toScreen` takes the world to the picture's -1 to 1.
    SeenBatches AddSeen(const DrawList& list, const Matrix& toScreen, const Vector3& forward, std::uint32_t layers);
    // What throws shadows into a map, from however far away towards the light. `toPixels` takes the world to the
    // picture in which they are seen: there their shapes may be off by a pixel.
    BatchRange AddShadows(const DrawList& list, const Matrix& toMap, const Matrix& toPixels, std::uint32_t layers);

    // Where the driver may begin to read a block of data, and the most that it reads, both in vectors.
    static constexpr std::uint32_t Alignment = 16, BlockSize = 1024;
    std::uint32_t AddBlock(std::span<const Vector4> block);

    std::vector<Batch> All;
    std::vector<Vector4> Data;
    std::vector<PackedVertex> Vertices;
    std::vector<std::uint32_t> Indices;

private:
    struct Place
    {
        std::uint64_t Order;    // sorting order, queue, blended or not
        std::uint64_t Group;    // equal things together, or from far to near
        std::uint32_t Distance; // within the group
        std::uint32_t Index;

        auto operator<=>(const Place&) const = default;
    };

    void SortByGroups();
    void Add(const DrawItem& item, const MeshPart& part, std::size_t first, bool isShadow);
    void Join(const DrawItem& item);
    void Align();

    std::vector<Place> _places;
};

} // namespace Engine
