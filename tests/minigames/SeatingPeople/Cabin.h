#pragma once

#include "engine/objects/EnumNames.h"
#include "engine/objects/Scene.h"
#include "minigames/SeatingPeople/GameMode.h"
#include "screens/offers/AirplaneSeatUpgradePopup.h"

#include <algorithm>

// What a player sees in the running level.
namespace Tarmora::SeatingPeople::Cabin
{

// The one at the head of the queue whose number the bubble shows, if the bubble is up.
inline Engine::Ref<AirplaneCharacter> Called()
{
    const auto bubble = Engine::Scene::Active().Find<Stewardess>()->Object().At("Bubble");
    if (bubble->LocalScale().x < 1)
        return {};
    for (const auto& passenger : Engine::Scene::Active().FindAll<AirplaneCharacter>())
        if (passenger->Parent()->Name() == "Passengers" && passenger->LocalPosition() == Engine::Vector3(0) &&
            Engine::NameOf(passenger->PlaceNumber()) == bubble->Find<Ambrell::UI::Text>()->Value())
            return passenger;
    return {};
}

inline PassengerSeat& Seat(PlaceNumber number)
{
    const auto seats = Engine::Scene::Active().FindAll<PassengerSeat>();
    return **std::ranges::find(seats, number, [](const auto& seat) { return seat->Number(); });
}

// On the floor of the aisle, level with a seat.
inline Engine::Vector3 AisleAt(const PassengerSeat& seat) { return {1.3f, 0.4f, seat.Position().z}; }

// It is neither on its way in nor out.
inline bool IsOfferOpen()
{
    using Ambrell::UI::BasePopup;
    return BasePopup::IsOpen<AirplaneSeatUpgradePopup>() &&
           BasePopup::Get<AirplaneSeatUpgradePopup>()->ViewState() == Ambrell::UI::ViewState::Opened;
}

// It is on the screen, and asks for a tap.
inline bool IsFeedOpen()
{
    const Engine::SceneObject& feed = Engine::Scene::Active().Find<InstagramPanel>()->Object();
    return feed.Position().y == 0 && feed.At("Tap")->Get<Ambrell::UI::Text>()->Color().A == 1;
}

} // namespace Tarmora::SeatingPeople::Cabin
