/*
 * Holds what the states share, and keeps the tutorial hand on the Foreground layer while it is
 * shown and on Default once hidden.
 */
#include "minigames/SuitcasePacking/states/State.h"

#include "engine/objects/Layers.h"

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

State::State(const Stage& stage)
    : Lifetime(stage.Suitcase), _suitcase(stage.Suitcase), _table(stage.Table), _tutorialHand(stage.Hand)
{}

WeightSuitcases::TutorialHand& State::ShowHand()
{
    // A layer of this name has to exist, as its absence isn't handled here.
    _tutorialHand->Object().SetLayer(Layer::Named("Foreground").value());
    return *_tutorialHand;
}

void State::HideHand()
{
    _tutorialHand->HideHand();
    _tutorialHand->Object().SetLayer(Layer::Named("Default").value());
}

} // namespace Tarmora::SuitcasePacking
