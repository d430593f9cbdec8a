/*
 * Works out how things fit into a layer of the suitcase and moves them there with the finger.
 * Fillings searches for the gapless plans, and DropPoint turns a planned cell into a place in the
 * world. FindGrip looks for a point where the camera sees the thing itself, and Carry drags it
 * from there. The sight lines start at the main camera, so grips hold only for its present
 * position.
 */
#include "tests/minigames/SuitcasePacking/Packing.h"

#include "engine/graphics/Camera.h"
#include "engine/physics/Physics.h"

#include <algorithm>
#include <bit>
#include <glm/geometric.hpp>

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

namespace
{

// Sets of cells have a bit for each, row by row. None if the thing sticks out of the layer.
unsigned CellsUnder(const Thing& thing, GridPlace corner, GridSize layer)
{
    const int endRow = corner.Row + thing.Size().Rows, endColumn = corner.Column + thing.Size().Columns;
    if (endRow > layer.Rows || endColumn > layer.Columns)
        return 0;
    // In a layer of 4 columns, row 1 and column 2 is bit 1 * 4 + 2 = 6. The layer may have no more
    // cells than an unsigned has bits.
    unsigned cells = 0;
    for (int row = corner.Row; row < endRow; ++row)
        for (int column = corner.Column; column < endColumn; ++column)
            if (!thing.IsMask({row, column}))
                cells |= 1u << (row * layer.Columns + column);
    return cells;
}

void Fill(const std::vector<Ref<Thing>>& things, GridSize layer, unsigned taken, Filling& begun,
          std::vector<Filling>& found)
{
    // The lowest free cell: if bits 0, 1 and 3 are taken, it is 2. Things are tried with their
    // corner only there, so a plan isn't found again in another order. If the corner is masked out
    // the cell stays free, but no thing is used twice, so the search still ends.
    const int gap = std::countr_one(taken);
    if (gap == layer.Rows * layer.Columns) {
        found.push_back(begun);
        return;
    }
    const GridPlace corner{gap / layer.Columns, gap % layer.Columns};
    for (const Ref<Thing>& thing : things) {
        const unsigned cells = CellsUnder(*thing, corner, layer);
        if (cells == 0 || (cells & taken) != 0 || std::ranges::count(begun, thing, &Placement::What) > 0)
            continue;
        begun.push_back({thing, corner});
        Fill(things, layer, taken | cells, begun, found);
        // Undoes the step, so the next thing is tried on the same beginning.
        begun.pop_back();
    }
}

Ray SightOf(const Vector3& point)
{
    const Vector3 eye = Camera::Main()->Object().Position();
    return {eye, glm::normalize(point - eye)};
}

} // namespace

std::vector<Filling> Fillings(const std::vector<Ref<Thing>>& things, GridSize layer)
{
    std::vector<Filling> found;
    Filling begun;
    Fill(things, layer, 0, begun, found);
    return found;
}

Vector3 DropPoint(const Thing& thing, const Cell& cell)
{
    // A thing of 2 rows and 3 columns is let go 0.2 along x and -0.3 along z from its corner cell.
    // A single row or column adds nothing.
    const auto way = [](int cells) { return cells >= 2 ? 0.1f * static_cast<float>(cells) : 0; };
    return cell.Object().Position() + Vector3(way(thing.Size().Rows), 0, -way(thing.Size().Columns));
}

Ref<Thing> ThingSeenAt(const Vector3& point)
{
    const std::optional<RayHit> hit =
        Physics::Raycast(SightOf(point), Physics::Unlimited, Camera::Main()->Layers() & Physics::UsualLayers);
    return hit ? hit->Collider->Object().Get<Thing>() : Ref<Thing>();
}

std::optional<Vector3> FindGrip(const Thing& thing)
{
    // Tries 25 points at 80% of the box's height, the centre first.
    const Bounds box = thing.Object().Get<Collider>()->WorldBounds();
    for (const float x : {0.5f, 0.3f, 0.7f, 0.1f, 0.9f})
        for (const float z : {0.5f, 0.3f, 0.7f, 0.1f, 0.9f})
            if (const Vector3 point = box.Min + box.Size() * Vector3(x, 0.8f, z); ThingSeenAt(point).Get() == &thing)
                return point;
    return {};
}

void Carry(Test::Finger& finger, const Thing& thing, const Vector3& grip, const Vector3& target)
{
    // Where the finger's line of sight crosses the target's height. Adding the thing's level way
    // to it keeps the distance between finger and pivot: held at x = -0.9 with the pivot at -1, a
    // target at 0.4 puts the finger at 0.5.
    const Vector3 held = SightOf(grip).MeetPlane(target, {0, 1, 0}).value();
    finger.Press(grip);
    const Vector3 way = (target - thing.Object().Position()) * Vector3(1, 0, 1);
    finger.MoveTo(Vector3(held + way));
    finger.Wait(2);
    finger.Lift();
}

} // namespace Tarmora::SuitcasePacking
