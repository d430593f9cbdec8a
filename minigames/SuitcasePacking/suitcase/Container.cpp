/*
 * Keeps one layer's grid and packs things into it. A drop goes through TryReceive: FindAnchor
 * picks the cell for the thing's first corner and turns away what doesn't fit, Footprint lists the
 * cells to cover, and PlaceOf gives the resting position. Each cell's Thing records what lies
 * there, and removal, locking and the closing animation all read it. Init has to run before the
 * first drop, as the fitting relies on every cell's Index.
 */
#include "minigames/SuitcasePacking/suitcase/Container.h"

#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

#include <algorithm>
#include <glm/geometric.hpp>

namespace Tarmora::SuitcasePacking
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

// Half a cell's side, so neighbouring cells are 0.4 apart; the radius below is this times the
// square root of two.
constexpr float OneCellThingHalfWidth = 0.2f;
// From the middle of a cell to its corner.
constexpr float OnCellThingRadius = 0.28284f;

// From the pivot of a thing that is so many cells long to the middle of its first cell.
float WayToFirstCell(int cells) { return cells >= 2 ? static_cast<float>(cells) * OneCellThingHalfWidth / 2 : 0; }

// The place is read at the call, not after the delay, and the object comes back down to exactly
// there.
Tween Hop(SceneObject& object, float delay)
{
    const Vector3 place = object.LocalPosition();
    return Sequence()
        .AppendInterval(delay)
        .Append(MoveLocal(object, place + Vector3(0, 0.4f, 0), 0.15f).Ease(Ease::InOutSine))
        .Append(MoveLocal(object, place, 0.15f).Ease(Ease::OutSine));
}

} // namespace

void Container::Describe(Fields<Container>& fields)
{
    fields.Add<&Container::_size, &Container::_offsetY, &Container::_cells, &Container::_collider>();
}

void Container::Init()
{
    for (int row = 0; row < _size.Rows; ++row)
        for (int column = 0; column < _size.Columns; ++column)
            At({row, column}).Index = {row, column};
}

Cell& Container::At(GridPlace place) const
{
    // With four columns, row 1 and column 2 give index 6. Only the index as a whole is checked, so
    // the column has to be less than the number of columns.
    const int index = place.Column + place.Row * _size.Columns;
    return *_cells.at(static_cast<std::size_t>(index));
}

bool Container::TryReceive(Thing& thing)
{
    // Nothing has been changed yet at this point, so a refused thing leaves the layer as it was.
    const Ref<Cell> anchor = FindAnchor(thing);
    if (!anchor)
        return false;

    for (const Ref<Cell>& cell : Footprint(*anchor, thing)) {
        // This is a copy of the reference because Remove empties the cell. Remove also clears the
        // other cells of the thing in the way, so one that covers two cells of the footprint is
        // sent to the table only once.
        if (const Ref<Thing> inTheWay = cell->Thing) {
            Remove(*inTheWay);
            inTheWay->TeleportToTable();
        }
        cell->Thing = thing;
    }
    thing.Object().PutUnder(Object());
    thing.MoveTo(PlaceOf(*anchor, thing));
    Changed(static_cast<int>(std::ranges::count_if(_cells, [](const Ref<Cell>& cell) { return !cell->Thing; })));
    return true;
}

Ref<Cell> Container::FindAnchor(const Thing& thing) const
{
    // The pivot is in the middle of the thing, so the search starts from its first cell: for two
    // by two cells, 0.2 back along x and 0.2 forward along z.
    const auto [width, height] = thing.Size();
    const Ref<Cell> cell =
        GetNearbyCell(thing.Object().Position() + Vector3(-WayToFirstCell(height), 0, WayToFirstCell(width)));
    if (!cell || !HasHorizontalCells(*cell, thing) || (height >= 2 && !cell->Nearby().Top))
        return {};
    return cell;
}

Ref<Cell> Container::GetNearbyCell(const Vector3& point) const
{
    Ref<Cell> nearest;
    float least = OnCellThingRadius;
    for (const Ref<Cell>& cell : _cells) {
        // The distance includes height, so a thing has to be at about the height of the cells to
        // find one.
        if (const float distance = glm::distance(cell->Object().Position(), point); distance <= least) {
            nearest = cell;
            least = distance;
        }
    }
    return nearest;
}

bool Container::HasHorizontalCells(const Cell& anchor, const Thing& thing) const
{
    // A thing two cells wide needs one cell with a right neighbour from the anchor onwards. In the
    // last column there is none, so it is refused.
    int missing = thing.Size().Columns - 1;
    for (int column = anchor.Index.Column; column < _size.Columns; ++column)
        if (At({anchor.Index.Row, column}).Nearby().Right)
            --missing;
    return missing <= 0;
}

std::vector<Ref<Cell>> Container::Footprint(const Cell& anchor, const Thing& thing) const
{
    const int endRow = std::min(anchor.Index.Row + thing.Size().Rows, _size.Rows);
    const int endColumn = std::min(anchor.Index.Column + thing.Size().Columns, _size.Columns);
    std::vector<Ref<Cell>> cells;
    for (int row = anchor.Index.Row; row < endRow; ++row)
        for (int column = anchor.Index.Column; column < endColumn; ++column)
            if (!thing.IsMask({row, column}))
                cells.emplace_back(At({row, column}));
    return cells;
}

Vector3 Container::PlaceOf(const Cell& anchor, const Thing& thing) const
{
    const auto [width, height] = thing.Size();
    const Vector3 extents = thing.Extents();
    // This undoes the shift made in FindAnchor. Two rows with a half-length of 0.4 move the middle
    // 0.2 along x, and two columns of that size move it -0.2 along z.
    const Vector3 fromCell{height >= 2 ? extents.x / static_cast<float>(height) : 0, _offsetY,
                           width >= 2 ? -extents.z / 2 : 0};
    return anchor.Object().Position() + fromCell + thing.Offset();
}

void Container::Remove(Thing& thing)
{
    bool wasHere = false;
    for (const Ref<Cell>& cell : _cells) {
        if (cell->Thing.Get() == &thing) {
            cell->Thing = {};
            wasHere = true;
        }
    }
    // The thing is told once, however many cells it covered, and only after all of them are free.
    // For a thing that isn't here nothing happens.
    if (wasHere)
        thing.OnRemoved();
}

void Container::SetInteract(bool value)
{
    _collider->SetEnabled(value);
    for (const Ref<Cell>& cell : _cells)
        if (cell->Thing)
            cell->Thing->SetInteract(value);
}

OrderedMap<Ref<Thing>, std::vector<Vector3>> Container::GetThings() const
{
    OrderedMap<Ref<Thing>, std::vector<Vector3>> things;
    // Going down each column before the next gives the order from left to right. A thing over
    // several cells keeps the place of its first one. The layer needs at least two rows, or At
    // throws.
    for (int column = 0; column < _size.Columns; ++column)
        for (const int row : {0, 1})
            if (const Cell& cell = At({row, column}); cell.Thing)
                things[cell.Thing].push_back(cell.Object().Position());
    return things;
}

Task<> Container::CompleteAnimation()
{
    co_await Delay(300ms);
    Tween last;
    for (int turn = 0; const auto& [thing, cells] : GetThings())
        last = Hop(thing->Object(), 0.1f * static_cast<float>(turn++));
    // Each hop takes 0.3 seconds and starts 0.1 after the one before, so the last to start is also
    // the last to end: the third runs from 0.2 to 0.5.
    co_await last;
}

// The cells keep their things, which are only switched off.
void Container::HideObjects()
{
    for (const Ref<Cell>& cell : _cells)
        if (cell->Thing)
            cell->Thing->Object().SetActive(false);
}

} // namespace Tarmora::SuitcasePacking
