/*
 * Extends the upgrade popup with a seat shown as the prize. Prepare takes the seat's mesh and the
 * accept callback from the view parameters, and Choreograph adds the seat and the background to
 * the opening before the base class adds its part.
 */
#include "screens/offers/AirplaneSeatUpgradePopup.h"

#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "screens/views/ViewParamExtensions.h"

namespace Tarmora
{

void AirplaneSeatUpgradePopup::OnCreate()
{
    UpgradePopup::OnCreate();
    // Read once at creation, so that later openings do not take a scale that an animation has
    // changed.
    _initSeatScale = _seatTransform->LocalScale();
}

OfferPopup::Terms AirplaneSeatUpgradePopup::Prepare(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam)
{
    // Without a mesh in the parameters, the seat keeps the one it already has.
    if (const std::shared_ptr<Engine::Mesh> seat = GetValueOrDefault(viewParam, SeatKey))
        _seatMeshFilter->SetMesh(seat);
    return {.Button = _upgradeButton,
            .OnAccepted = GetValueOrDefault(viewParam, UpgradeButtonKey),
            .Placement = "business_class"};
}

void AirplaneSeatUpgradePopup::Choreograph(const Engine::TweenSequence& opening)
{
    ShowPrize(opening, *_seatTransform, _initSeatScale);
    DimBackground(opening);
    UpgradePopup::Choreograph(opening);
}

void AirplaneSeatUpgradePopup::Describe(Engine::Fields<AirplaneSeatUpgradePopup>& fields)
{
    fields.Base<UpgradePopup>();
    fields.Add<&AirplaneSeatUpgradePopup::_seatTransform, &AirplaneSeatUpgradePopup::_seatMeshFilter>();
}

} // namespace Tarmora
