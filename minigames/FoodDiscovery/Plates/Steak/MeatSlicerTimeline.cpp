/*
 * Lets the held finger carve: Update plays the timeline, but only once Start's tween has grown the
 * knife for 0.2 seconds.
 */
#include "minigames/FoodDiscovery/Plates/Steak/MeatSlicerTimeline.h"

#include "engine/animation/Timeline.h"
#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Plates/Steak/Meat.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void MeatSlicerTimeline::Start()
{
    const Knife& knife = *AnimationStuffProvider.Knife;
    ScaleTo(knife.Object(), knife.OriginScale(), 0.2f).OnCompleted(*this, [this] { _canAnimate = true; });
}

void MeatSlicerTimeline::Update()
{
    if (_canAnimate)
        AnimationStuffProvider.Timeline().Play();
}

void MeatSlicerTimeline::SelectNextState()
{
    _canAnimate = false;
    AnimationStuffProvider.Knife->Hide();
    // This only shuts out the finger and raises an event; the steak goes back when Hide's tween
    // has ended.
    AnimationStuffProvider.Complete();
}

} // namespace Tarmora::FoodDiscovery
