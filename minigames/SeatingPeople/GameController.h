#pragma once

#include "core/kit/TutorialHand.h"
#include "minigames/SeatingPeople/CharacterLogic.h"
#include "minigames/SeatingPeople/InstagramPanel.h"
#include "minigames/SeatingPeople/LevelInstance.h"
#include "minigames/SeatingPeople/Stewardess.h"

#include <deque>
#include <map>
#include <vector>

namespace Tarmora::SeatingPeople
{

class DebugLevelInstance;

// Fills the cabin, calls the passengers one after the other, and offers the loop's own character a better seat.
class GameController final : public Engine::Component
{
public:
    // From one in the queue to the next.
    static constexpr float CharacterDistance = 1.7f;

    Engine::Event<> Completed;

    // Throws if a passenger's seat is missing, or if nobody is to be seated.
    void Init(const Engine::SceneObject& optionTemplate);
    void OnLoaded();
    // Only the hand and the win wait: drawing and walking go on.
    void PauseGame();
    void ResumeGame();
    void SkipLevel();

    int CountEmptySeats() const;

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void OnUpdate() override;
    void OnDestroyed() override;

    void SeatPresetCharacters();
    void FillQueue();
    AirplaneCharacter& CreateCharacter(CharacterType type, const Engine::Vector3& localPosition);
    PassengerSeat& SeatOf(PlaceNumber number) const;
    void ApplyLook(DebugLevelInstance& look);

    void ShowHand();
    void HideHand();

    Engine::Task<> RunNextStep(bool isFirstStep);
    void MoveAllCharacters();
    void CharacterOnSelected();
    void CharacterOnTargetFound();
    Engine::Task<> CharacterOnCompleted(CharacterType characterType);
    Engine::Task<> Complete();

    bool GetsOffer(CharacterType characterType) const;
    Engine::Task<> OfferUpgrade();
    // Whether the upgrade was taken.
    Engine::Task<bool> ShowUpgradePopup();
    Engine::Task<> ShowInstagram();

    // Its origin is the head of the queue.
    Engine::Ref<Engine::SceneObject> _charactersTransform;
    std::shared_ptr<const Engine::AnimatorController> _passengerController;
    Engine::Ref<Stewardess> _stewardess;
    Engine::Ref<WeightSuitcases::TutorialHand> _hand;
    Engine::Ref<InstagramPanel> _instagramPanel;
    // What a debug look changes.
    Engine::Ref<Engine::SceneObject> _stewardessTransform;
    std::vector<Engine::Ref<Engine::MeshRenderer>> _topWalls;
    std::vector<Engine::Ref<Engine::MeshRenderer>> _environment;

    Engine::Ref<LevelInstance> _levelInstance;
    Engine::Ref<Engine::Camera> _camera;
    Engine::Vector3 _initHandPosition{0};
    std::map<PlaceNumber, Engine::Ref<PassengerSeat>> _seats;
    std::vector<Engine::Ref<AirplaneCharacter>> _poolCharacters;
    // A logic that has left the queue still puts its passenger on the seat, so all are kept until the level ends.
    std::deque<CharacterLogic> _logics;
    std::deque<CharacterLogic*> _logicsQueue;
    CharacterLogic* _currentCharacterLogic = nullptr;
    bool _isPause = false;
    bool _isCanPlay = false;
    bool _isGameCompleted = false;
    bool _isShowBusinessClassSeat = true;
};

} // namespace Tarmora::SeatingPeople
