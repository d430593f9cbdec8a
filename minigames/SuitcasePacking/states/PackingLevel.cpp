/*
 * Runs the filling of one layer. Open lets the player act, and the layer's count of empty cells
 * does the rest: at zero, layer and table are barred, the completion animation plays, and Packed
 * is raised.
 */
#include "minigames/SuitcasePacking/states/PackingLevel.h"

#include "engine/tasks/Waits.h"

namespace Tarmora::SuitcasePacking
{

using namespace Engine;
using namespace std::chrono_literals;

PackingLevel::PackingLevel(const Stage& stage, int level) : State(stage), _level(level)
{
    (*_suitcase)[level].Changed.Add<&PackingLevel::SuitcaseLevelOnChanged>(*this);
}

// Thing::Pressed is shared by all things, so a level listens only while it is the current state.
void PackingLevel::OnEnter() { Thing::Pressed.Add<&PackingLevel::ThingOnPressed>(*this); }

void PackingLevel::OnExit() { Thing::Pressed.Remove<&PackingLevel::ThingOnPressed>(*this); }

void PackingLevel::Open()
{
    _table->SetInteract(true);
    _suitcase->SetActiveLevel(_level);
    const Vector3 from = _table->HintPoint();
    ShowHand().PlayHandMoveAnimation(from, from + Vector3(1, 0, 0), 1);
}

void PackingLevel::SuitcaseLevelOnChanged(int emptyCellCount)
{
    // Unpacked is raised once for each loss of a full layer: counts of 0, 1, 2 raise it at 1 but
    // not at 2.
    if (emptyCellCount == 0) {
        _packed = true;
        Complete().Forget();
    } else if (std::exchange(_packed, false)) {
        Unpacked();
    }
}

Task<> PackingLevel::Complete()
{
    _suitcase->SetInactiveLevel(_level);
    _table->SetInteract(false);
    co_await (*_suitcase)[_level].CompleteAnimation();
    Packed();
}

void PackingLevel1::OnEnter()
{
    PackingLevel::OnEnter();
    Open();
}

void PackingLevel2::OnEnter()
{
    PackingLevel::OnEnter();
    OpenWhenStrapsAreTight().Forget();
}

Task<> PackingLevel2::OpenWhenStrapsAreTight()
{
    co_await Delay(300ms);
    Open();
}

void PackingLevel2::OnExit()
{
    PackingLevel::OnExit();
    _suitcase->SetInactiveLevel(1);
}

} // namespace Tarmora::SuitcasePacking
