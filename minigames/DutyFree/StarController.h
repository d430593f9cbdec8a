#pragma once

#include "minigames/DutyFree/ShopSection.h"
#include "minigames/DutyFree/Star.h"

namespace Tarmora::DutyFree
{

// The runway at the end of the shop. Each star below it that the claw collects is one more in the player's balance;
// its articles fall into the trolley, but count for nothing.
class StarController final : public ShopSection
{
public:
    Engine::Event<> StarDestroyed;

    void Init(const Engine::Ref<Engine::SceneObject>& parent, const Engine::Vector3& position, Basket& basket,
              const Engine::Color& shelfColor);
    void PauseGamePlay();
    void ResumeGamePLay();

    // When the claw is at the first the trolley stops, at the second the run is over.
    const Engine::SceneObject& StartPlatform() const { return *_startPlatform; }
    const Engine::SceneObject& FinalPoint() const { return *_finalPoint; }
    int CountStarsCollected() const { return _countStarsCollected; }

    static void Describe(Engine::Fields<StarController>& fields);

private:
    void UpdateStarIndicator(Star& star);

    Engine::Ref<Engine::SceneObject> _startPlatform;
    Engine::Ref<Engine::SceneObject> _finalPoint;

    // Those that are left.
    std::vector<Engine::Ref<Star>> _stars;
    int _countStarsCollected = 0;
};

} // namespace Tarmora::DutyFree
