/*
 * Hides a video badge together with its sparkles, and turns one pause flag into the badge's Pause
 * or Resume.
 */
#include "core/kit/PremiumItem.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/SceneObject.h"

namespace Tarmora::FoodDiscovery
{

void PremiumItem::Hide()
{
    _sparkleFx->Object().SetActive(false);
    HideIcon(true);
}

void PremiumItem::PauseOrResumeGamePlay(bool isPause)
{
    if (isPause)
        Pause();
    else
        Resume();
}

} // namespace Tarmora::FoodDiscovery
