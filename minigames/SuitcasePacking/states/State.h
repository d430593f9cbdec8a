#pragma once

#include "core/StateMachine.h"
#include "core/kit/TutorialHand.h"
#include "engine/tasks/Lifetime.h"
#include "minigames/SuitcasePacking/suitcase/Suitcase.h"
#include "minigames/SuitcasePacking/things/Table.h"

namespace Tarmora::SuitcasePacking
{

// What all states work with.
struct Stage
{
    Engine::Ref<SuitcasePacking::Suitcase> Suitcase;
    Engine::Ref<SuitcasePacking::Table> Table;
    Engine::Ref<WeightSuitcases::TutorialHand> Hand;
};

// One step of the player's work. It listens to the suitcase's pieces from the moment that it is made.
class State : public Ambrell::DesignPatterns::IBaseState, public Ambrell::DesignPatterns::IEnterListener<>
{
public:
    Engine::Lifetime Lifetime;

protected:
    explicit State(const Stage& stage);

    // Brings the hand in front of everything; the caller gives it its gesture.
    WeightSuitcases::TutorialHand& ShowHand();
    void HideHand();

    Engine::Ref<Suitcase> _suitcase;
    Engine::Ref<Table> _table;

private:
    Engine::Ref<WeightSuitcases::TutorialHand> _tutorialHand;
};

} // namespace Tarmora::SuitcasePacking
