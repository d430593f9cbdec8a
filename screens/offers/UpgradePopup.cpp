/*
 * Keeps turning rays at scale 0 from creation on, until a subclass calls ShowPrize from its
 * Choreograph. An OnCreate override in a subclass has to call this one, or the rays neither hide
 * nor turn.
 */
#include "screens/offers/UpgradePopup.h"

#include "engine/objects/Values.h"
#include "screens/widgets/PressButton.h"
#include "screens/widgets/Reveal.h"
#include "ui/images/Image.h"

namespace Tarmora
{

void UpgradePopup::OnCreate()
{
    OfferPopup::OnCreate();
    _shineSprite->Object().SetLocalScale(0);
    Reveal::Turn(_shineSprite->Object());
}

void UpgradePopup::ShowPrize(const Engine::TweenSequence& opening, Engine::SceneObject& prize,
                             const Engine::Vector3& scale)
{
    // Both steps start at 0, so the prize and its rays appear together.
    opening.Insert(0, Reveal::Item(prize, scale)).Insert(0, Reveal::Shine(_shineSprite->Object()));
}

void UpgradePopup::Describe(Engine::Fields<UpgradePopup>& fields)
{
    fields.Base<OfferPopup>();
    fields.Add<&UpgradePopup::_shineSprite, &UpgradePopup::_upgradeButton>();
}

} // namespace Tarmora
