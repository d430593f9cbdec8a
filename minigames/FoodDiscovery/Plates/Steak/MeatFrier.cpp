/*
 * Runs the frying as a state of the steak. Start grows the bottle and then lets it pour; when
 * MeatColorChanger raises Complete, SelectNextState stops the oil, shrinks the bottle and hands
 * over to a MeatSlicerTimeline.
 */
#include "minigames/FoodDiscovery/Plates/Steak/MeatFrier.h"

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Plates/Steak/Meat.h"
#include "minigames/FoodDiscovery/Plates/Steak/MeatSlicerTimeline.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float Duration = 0.3f;

} // namespace

MeatFrier::MeatFrier(Meat& meat) : AnimationState(meat)
{
    meat.MeatColorChanger->Complete.Add<&MeatFrier::SelectNextState>(*this);
}

void MeatFrier::Start()
{
    Bottle& bottle = *AnimationStuffProvider.Bottle;
    // Remembered before the scale is zeroed, which in turn comes before SetActive so that the
    // bottle doesn't show at full size first.
    const Vector3 originScale = bottle.Object().LocalScale();
    bottle.Object().SetLocalScale(0).SetActive(true);
    ScaleTo(bottle.Object(), originScale, Duration).Ease(Ease::InBack).OnCompleted(bottle, &Bottle::OnGameStarted);
}

void MeatFrier::SelectNextState()
{
    Meat& meat = AnimationStuffProvider;
    meat.Bottle->Hide();
    // The callback is the steak's, since it ends this state.
    ScaleTo(meat.Bottle->Object(), 0, Duration).Ease(Ease::InBack).OnCompleted(meat, [&meat] {
        meat.SetAnimationState(std::make_shared<MeatSlicerTimeline>(meat));
    });
}

} // namespace Tarmora::FoodDiscovery
