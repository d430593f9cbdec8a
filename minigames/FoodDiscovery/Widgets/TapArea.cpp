/*
 * Pauses the wired timeline at the start, so that it waits until something else sets it going.
 */
#include "minigames/FoodDiscovery/Widgets/TapArea.h"

#include "engine/animation/Timeline.h"
#include "engine/objects/Values.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void TapArea::Describe(Fields<TapArea>& fields) { fields.Add<&TapArea::_timeline>(); }

void TapArea::OnStarted() { _timeline->Pause(); }

} // namespace Tarmora::FoodDiscovery
