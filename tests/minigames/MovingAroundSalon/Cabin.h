#pragma once

#include "engine/objects/Scene.h"
#include "minigames/MovingAroundSalon/GameController.h"
#include "tests/minigames/Aim.h"

// What a player sees of the running level.
namespace Tarmora::MovingAroundSalon::Cabin
{

inline Cart& Trolley() { return *Engine::Scene::Active().Find<Cart>(); }

// Also while it hops there or flies away. Or none.
inline Engine::Ref<Product> OnPlate() { return Trolley().FoodTransform().Find<Product>(); }

// The seat whose bubble is fully shown, or none.
inline Engine::Ref<PassengerSeat> Ordering()
{
    for (const auto& seat : Engine::Scene::Active().FindAll<PassengerSeat>())
        if (seat->Object().At("Bubble")->LocalScale().x == 1)
            return seat;
    return {};
}

// The trolley stands before the ordering seat, and the product lies on the plate.
inline bool IsReady()
{
    const auto seat = Ordering();
    return seat && OnPlate() && OnPlate()->LocalPosition() == Engine::Vector3(0) &&
           Trolley().Object().Position().z - seat->Position().z > GameController::TargetDistance;
}

inline Test::Aim FaceIn(const PassengerSeat& seat) { return seat.Position() + Engine::Vector3(0, 0.7f, 0); }

} // namespace Tarmora::MovingAroundSalon::Cabin
