#pragma once

#include "engine/objects/Scene.h"
#include "engine/tasks/Task.h"
#include "minigames/DutyFree/BasketButton.h"
#include "minigames/DutyFree/ComboCounter.h"
#include "minigames/DutyFree/Hand.h"
#include "minigames/DutyFree/ModeConfig.h"
#include "minigames/DutyFree/Progress.h"
#include "minigames/DutyFree/Shelf.h"
#include "minigames/DutyFree/StarController.h"

namespace Tarmora::DutyFree
{

// Leads a run: the choice of a trolley, the shelves that are put up ahead of the claw and taken down behind it, the
// stages, and the runway of stars at the end.
class GameController final : public Engine::Component
{
public:
    // From one segment's origin to the next.
    static constexpr float LengthPlatform = 2.06f;

    // The claw has passed the runway's end.
    Engine::Event<> Completed;

    void Init(const Option& option);
    void OnLoaded();
    void PauseGamePlay();
    void ResumeGamePLay();
    // Ends what the level still awaits.
    void SkipLevel() { OwnScene()->EndTasks(); }

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void InitSelectBasket();
    void InitStandardBasket();
    void ListenToButtons(bool isListening);
    Engine::Task<> SelectedBasket(Engine::Ref<BasketButton> basketButton);
    Engine::Task<> OnClickBasket(Engine::Ref<BasketButton> selectedBasket);
    Engine::Task<> StartGame();

    void OnUpdate() override;
    void FollowFinger();

    void StreamShelves();
    void CreatePlatform();
    void NextBasket();
    void NextPlatform();
    // Where the next segment belongs.
    Engine::Vector3 NextPlace() const { return {static_cast<float>(_countPlatforms) * LengthPlatform, 0, 0}; }
    Engine::Ref<Thing> AnyGarbage() const;

    void ThingFalling(Thing& thing);
    void TurnPale(ThingType filledKind);
    void SwitchPlatform();

    void CreateFinalShelves();
    Engine::Task<> SwitchBasket();
    void WatchRunway();
    void Complete();

    // Where the standard and the premium trolley are offered, and where the chosen one rolls.
    Engine::Ref<Engine::SceneObject> _firstBasketParent;
    Engine::Ref<Engine::SceneObject> _secondBasketParent;
    Engine::Ref<Engine::SceneObject> _defaultBasketTransform;
    // All that travels with the claw.
    Engine::Ref<Engine::SceneObject> _moveElementsContainer;
    Engine::Ref<Hand> _hand;
    // The surface that the finger drags on.
    Engine::Ref<Engine::Collider> _moveCollider;
    Engine::Ref<Engine::SceneObject> _cameraTransform;
    Engine::Ref<Ambrell::UI::Text> _selectShoppingBagText;
    Engine::Ref<Progress> _progress;
    Engine::Ref<ComboCounter> _comboCounter;
    Engine::Ref<Engine::Renderer> _wallMeshRenderer;

    Option _option;
    // From the claw onwards. The one that has made way for the runway stays as an empty entry.
    std::vector<Engine::Ref<Shelf>> _shelves;
    std::vector<Engine::Ref<BasketButton>> _basketButtons;
    Engine::Ref<Shelf> _currentShelf;
    Engine::Ref<Basket> _currentBasket;
    Engine::Ref<StarController> _starController;
    // Before it was tilted for the choice.
    Engine::Vector3 _cameraRotation{0, 0, 0};
    int _countPlatforms = 0;
    std::vector<ThingType> _filledKinds;
    // The stage.
    std::size_t _currentIndex = 0;
    // The current segment has had its successor added, and waits to be taken down.
    bool _isDestroyPlatform = false;
    bool _isFinalShelf = false;
    bool _isStart = false;
    // The finger's press was seen, and no pause has come since.
    bool _isDragging = false;
};

} // namespace Tarmora::DutyFree
