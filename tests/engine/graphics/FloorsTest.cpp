#include "engine/graphics/Floors.h"

#include <gmock/gmock.h>
#include <vector>

namespace Engine
{

namespace
{

struct Shape
{
    std::vector<Vector3> Positions;
    std::vector<std::uint32_t> Triangles;

    // Its front shows the corners clockwise. Each has vertices of its own, as flat-shaded models do.
    void AddSquare(const Vector3& a, const Vector3& b, const Vector3& c, const Vector3& d)
    {
        const auto first = static_cast<std::uint32_t>(Positions.size());
        Positions.insert(Positions.end(), {a, b, c, d});
        for (const std::uint32_t corner : {0, 1, 2, 2, 3, 0})
            Triangles.push_back(first + corner);
    }

    // 1 x 1 x 1, open at the bottom.
    void AddHood(const Vector3& place)
    {
        const auto at = [&](float x, float y, float z) { return place + Vector3(x, y, z); };
        AddSquare(at(0, 1, 0), at(0, 1, 1), at(1, 1, 1), at(1, 1, 0));
        AddSquare(at(0, 0, 0), at(0, 1, 0), at(1, 1, 0), at(1, 0, 0));
        AddSquare(at(1, 0, 0), at(1, 1, 0), at(1, 1, 1), at(1, 0, 1));
        AddSquare(at(1, 0, 1), at(1, 1, 1), at(0, 1, 1), at(0, 0, 1));
        AddSquare(at(0, 0, 1), at(0, 1, 1), at(0, 1, 0), at(0, 0, 0));
    }
};

TEST(FloorsTest, OnlyWideSheetsThatFaceUpAreFloors)
{
    Shape room;
    room.AddSquare({0, 0, 0}, {0, 0, 5}, {5, 0, 5}, {5, 0, 0});
    room.AddSquare({5, 0, 0}, {5, 0, 5}, {9, 0, 5}, {9, 0, 0});             // its other half
    room.AddSquare({0, 1, 6}, {0, 5, 6}, {9, 5, 6}, {9, 1, 6});             // a wall
    room.AddSquare({2, 2, 2}, {2, 2, 2.5f}, {2.5f, 2, 2.5f}, {2.5f, 2, 2}); // a sheet of paper
    room.AddHood({3, 0, 3});
    std::vector<Surface> surfaces(room.Positions.size());
    MarkFloors(room.Positions, room.Triangles, surfaces);
    for (std::size_t i = 0; i < surfaces.size(); ++i)
        EXPECT_EQ(surfaces[i].Floor, i < 8 ? 255 : 0) << i;
}

} // namespace

} // namespace Engine
