/*
 * Sets up the runway and keeps track of its stars. Init puts up the section, starts the stars and
 * gives the articles their trolley; from then on each collected star reports to
 * UpdateStarIndicator, which takes it out of the list and adds it to the player's stars.
 */
#include "minigames/DutyFree/StarController.h"

#include "core/VibrationManager.h"
#include "core/kit/StarFxPosition.h"
#include "core/progress/PlayerData.h"
#include "engine/objects/Values.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

void StarController::Describe(Fields<StarController>& fields)
{
    fields.Base<ShopSection>().Add<&StarController::_startPlatform, &StarController::_finalPoint>();
}

void StarController::Init(const Ref<SceneObject>& parent, const Vector3& position, Basket& basket,
                          const Color& shelfColor)
{
    PutUp(parent, position, shelfColor);
    _stars = Object().FindAll<Star>();
    for (const Ref<Star>& star : _stars) {
        star->Init();
        star->StarDeleted.Add<&StarController::UpdateStarIndicator>(*this);
    }
    InitThings(basket);
    ShowRailsFor(basket);
}

void StarController::PauseGamePlay()
{
    for (const Ref<Star>& star : _stars)
        star->SetStateAnimation(true);
}

void StarController::ResumeGamePLay()
{
    for (const Ref<Star>& star : _stars)
        star->SetStateAnimation(false);
}

void StarController::UpdateStarIndicator(Star& star)
{
    // The star destroys itself right after this handler, so it must leave the list that pausing
    // and resuming go through.
    std::erase(_stars, Ref<Star>(star));
    star.StarDeleted.Remove<&StarController::UpdateStarIndicator>(*this);
    StarDestroyed();
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact, false);
    PlayerData::AddStarsWithoutSave(1, GetStarFxPosition(star.Object().Position()));
    // The count rises last: a handler of StarDestroyed still reads the number without this star.
    ++_countStarsCollected;
}

} // namespace Tarmora::DutyFree
