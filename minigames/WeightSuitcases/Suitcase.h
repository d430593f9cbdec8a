#pragma once

#include "minigames/WeightSuitcases/Thing.h"

namespace Tarmora::WeightSuitcases
{

enum class SuitcaseType : int
{
    Other = 0,
    Tutorial = 1,
    Money = 2,
    Gold = 3
};

// A passenger's suitcase: it goes onto the scales and back, opens and shuts, and knows what it weighs. Its first child
// marks the place 0.4 below the ticket.
class Suitcase final : public Engine::Component
{
public:
    // A tutorial suitcase has opened: a point above one of its things.
    Engine::Event<Engine::Vector3> ThrownTutorial;
    // The finger has swiped down over it.
    Engine::Event<> CloseCoverSwipe;

    // Takes its place in the parent, shut, and adds up its weight.
    void Init(Engine::SceneObject& parent);

    WeightSuitcases::SuitcaseType SuitcaseType() const { return _suitcaseType; }

    // --- Its things, also those that were thrown ---

    const std::vector<Engine::Ref<Thing>>& Things() const { return _things; }
    Engine::SceneObject& ItemsContainer() const { return *_itemsContainer; }
    // One of them, and a point just above it.
    std::pair<Engine::Ref<Thing>, Engine::Vector3> GetRandomThingPosition() const;
    // Switches the colliders of the things that are in it.
    void SetStateCollider(bool isEnabled);
    void EnableDrag(bool value);
    // Makes all things untouchable; ends when none is in the air any more.
    Engine::Task<> SettleThings();
    void SetLayer(int layer);
    void ResetLayer();

    // --- Kilograms ---

    float SelfWeight() const { return _weightSuitcase; }
    // With all that lies in it: what the scales show.
    float GeneralWeight() const { return _generalWeight; }
    // What is in the player's hand or on its way back. Below 0 for a moment when a throw is quicker than the lifting.
    float FlyingItemsWeight() const { return _flyingItemsWeight; }
    float TotalWeight() const { return _generalWeight + _flyingItemsWeight; }
    int ThrownCount() const { return _thrownCount; }

    void TakeThing(const Thing& thing);
    void ReturnThing(const Thing& thing);
    void ThrowThing(const Thing& thing);
    void RestoreThing(const Thing& thing);

    // --- Onto the scales, and back into the hand ---

    Engine::Tween TakeSuitcase(Engine::SceneObject& endPoint, bool isAnimated);
    Engine::Tween ReturnSuitcase(Engine::SceneObject& parent, Engine::Ease ease);

    // --- The cover ---

    bool IsOpen() const { return _isOpen; }
    bool CanClose() const { return _isOpen && _coverCollider->IsEnabled(); }
    void SetCanClose(bool value) { _coverCollider->SetEnabled(value && _isOpen); }
    void OpenCover(bool isAnimated);
    Engine::Task<> CloseCover(Engine::Ease ease);
    // It twitches once, or nods for as long as it is open.
    void PlayCoverError();
    void PlayCoverBouncing();

    static void Describe(Engine::Fields<Suitcase>& fields);

private:
    void OnPointerPressed() override;
    void OnPointerReleased() override;

    bool IsTutorial() const { return _suitcaseType == WeightSuitcases::SuitcaseType::Tutorial; }
    Engine::Tween TurnCover(const Engine::Vector3& angles, float seconds, Engine::Ease ease);
    void OnCoverOpened();
    // The cover presses flat what would stick out through it.
    void FitItemsUnderCover();

    WeightSuitcases::SuitcaseType _suitcaseType{};
    Engine::Ref<Engine::SceneObject> _suitcaseCover;
    Engine::Ref<Engine::Collider> _coverCollider;
    float _weightSuitcase = 0;
    Engine::Ref<Engine::SceneObject> _itemsContainer;

    std::vector<Engine::Ref<Thing>> _things;
    float _generalWeight = 0;
    float _flyingItemsWeight = 0;
    int _thrownCount = 0;
    Engine::Tween _coverSequence;
    bool _isOpen = false;
    int _initLayer = 0;
    // The local angles of the shut cover.
    Engine::Vector3 _initRotation{0};
    Engine::Vector3 _mousePressPosition{0};
};

} // namespace Tarmora::WeightSuitcases
