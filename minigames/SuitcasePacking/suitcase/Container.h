#pragma once

#include "engine/objects/OrderedMap.h"
#include "engine/tasks/Task.h"
#include "minigames/SuitcasePacking/suitcase/Cell.h"

namespace Tarmora::SuitcasePacking
{

// One layer of the suitcase: a grid of cells. A thing that is dropped on it pushes out whatever is in its way, and is
// its child from then on.
class Container final : public Entity, public IDropContainer<Thing>
{
public:
    // After each drop: how many cells are empty.
    Engine::Event<int> Changed;

    void Init();
    GridSize Size() const { return _size; }
    Cell& At(GridPlace place) const;
    // What a thing has to be over to be received.
    Engine::Collider& Collider() const { return *_collider; }

    bool TryReceive(Thing& thing) override;
    void Remove(Thing& thing) override;
    // Whether things can be dropped here, and taken out again.
    void SetInteract(bool value);

    // The things of the first two rows from left to right, each with the positions of its cells.
    Engine::OrderedMap<Engine::Ref<Thing>, std::vector<Engine::Vector3>> GetThings() const;
    // They hop in a wave.
    Engine::Task<> CompleteAnimation();
    void HideObjects();

    static void Describe(Engine::Fields<Container>& fields);

private:
    // None if the point is too far from every cell. Of two equally near ones the later.
    Engine::Ref<Cell> GetNearbyCell(const Engine::Vector3& point) const;
    // The cell for the thing's near left corner; none if the thing doesn't fit where it is.
    Engine::Ref<Cell> FindAnchor(const Thing& thing) const;
    bool HasHorizontalCells(const Cell& anchor, const Thing& thing) const;
    std::vector<Engine::Ref<Cell>> Footprint(const Cell& anchor, const Thing& thing) const;
    Engine::Vector3 PlaceOf(const Cell& anchor, const Thing& thing) const;

    GridSize _size;
    // From the cells to the middle of a packed thing.
    float _offsetY = 0;
    // Row by row.
    std::vector<Engine::Ref<Cell>> _cells;
    Engine::Ref<Engine::Collider> _collider;
};

} // namespace Tarmora::SuitcasePacking
