#pragma once

#include "core/kit/TutorialHand.h"
#include "minigames/MovingAroundSalon/GameController.h"

namespace Tarmora::MovingAroundSalon
{

// Whenever an order waits, a hand goes along an arrow from the plate to whoever ordered, until a finger takes over.
class ServingHint final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<ServingHint>& fields);

private:
    void OnUpdate() override;
    void ShowWayTo(const PassengerSeat& seat);
    void Hide();

    Engine::Ref<GameController> _gameController;
    // Leads from its origin to the left; for a seat on the right it is mirrored.
    Engine::Ref<Engine::SceneObject> _arrow;
    Engine::Ref<WeightSuitcases::TutorialHand> _hand;
};

} // namespace Tarmora::MovingAroundSalon
