#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/FoodDiscovery/FoodType.h"
#include "minigames/FoodDiscovery/Option.h"

#include <map>
#include <vector>

namespace Engine
{

class MeshRenderer;

} // namespace Engine

namespace Ambrell::UI
{

class CameraAnchor;

} // namespace Ambrell::UI

namespace Tarmora
{

class SmilesProgressBar;
enum class TaskViewType : int;

} // namespace Tarmora

namespace Tarmora::FoodDiscovery
{

class Cart;
class CleaningController;
class Dishes;
class DoneButton;
class Food;
class Glass;
class Insect;
class Panel;
class Table;
class TutorialHand;

// Runs a lunch: the tray is pulled down and perhaps cleaned, the trolley comes, two or three foods are chosen, and each
// of them is opened in turn.
class GameController final : public Engine::Component
{
public:
    // The last food is finished.
    Engine::Event<> Completed;

    // For the debug panel: insects for the next lunch, whatever its option says. That lunch uses them up.
    static inline int& CountCockroach = Engine::Static(0);
    static inline bool& IsScolopendraActive = Engine::Static(false);

    void Init(const Option& option, std::map<InsectType, InsectData> insectData);
    // Makes room above the progress bar for the task.
    void SetTopAnchorOffset(TaskViewType taskViewType);
    void OnLoaded();
    void PauseGamePlay() { PauseOrResumeGamePlay(true); }
    void ResumeGamePLay() { PauseOrResumeGamePlay(false); }
    // Ends what the level still awaits.
    void SkipLevel() { OwnScene()->EndTasks(); }

    // Those on the tray that aren't finished, in the order in which they were chosen.
    const std::vector<Engine::Ref<Food>>& Foods() const { return _foods; }

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void PauseOrResumeGamePlay(bool isPause);

    // --- Setting up ---
    void InitWidgets();
    void InitGarbage(bool isGarbage);
    void InitInsects(const std::vector<InsectType>& types);
    // Puts a copy into the next free slot of the trolley. None, if the option has no such food.
    Engine::Ref<Food> InstanceFood(const Option::FoodTemplate& source);
    void InitPremiumFood(const Option& option);
    Engine::SceneObject& PlaceOnTable(FoodType type) const;
    // None for a food that needs none, or brings its own.
    Engine::Ref<Dishes> DishesFor(FoodType type) const;
    void ConnectDrink(Food& food);

    // --- The trolley comes ---
    void HideTutorialHand();
    Engine::TweenSequence MoveCamera(const Engine::Vector3& position, const Engine::Vector3& angles, float fieldOfView);
    void AnimationTransitionCart();
    void OnCartArrived();
    void SpawnInsects();
    Insect& CopyInsect(InsectType type);
    void StartInsects();

    // --- Choosing ---
    void AddFood(Food& food);
    void ShowProgress();
    void OnPremiumFoodPending(bool isPending);
    Engine::Task<> StartGame();
    void InviteToFirstFood();
    void InitFoods();

    // --- The meal ---
    void SelectFood();
    void HideBackground();
    void FoodOpen(Food& food);
    void SetStateFood(bool isEnabled);
    void SetStateScolopendra(bool isReady);
    // A hand carries in the dish with this anchor, and leaves the way it came.
    void SetParametersGraspingHand(Engine::SceneObject& parent);
    // A hand takes hold of the bottle with this anchor, and stays.
    void SetParametersGraspingHandForBottle(Engine::SceneObject& parent);

    // The places on the tray. Container and pizza share one.
    Engine::Ref<Engine::SceneObject> _containerParentOnTable;
    Engine::Ref<Engine::SceneObject> _sodaParentOnTable;
    Engine::Ref<Engine::SceneObject> _teaParentOnTable;
    Engine::Ref<Engine::SceneObject> _packetParentOnTable;
    Engine::Ref<Engine::SceneObject> _grapesParentOnTable;
    Engine::Ref<Engine::SceneObject> _icecreamParentOnTable;
    Engine::Ref<Engine::SceneObject> _champagneParentOnTable;
    Engine::Ref<Engine::SceneObject> _cornParentOnTable;
    Engine::Ref<Engine::SceneObject> _meatParentOnTable;
    Engine::Ref<Engine::SceneObject> _fruitParentOnTable;
    // Where foods are opened.
    Engine::Ref<Engine::SceneObject> _foodTarget;
    Engine::Ref<Engine::SceneObject> _icecreamTarget;
    std::vector<Engine::Ref<Engine::SceneObject>> _parentsOnCart;

    // For a soda, with the glass in it, and for nuts.
    Engine::Ref<Dishes> _cup;
    Engine::Ref<Glass> _glass;
    Engine::Ref<Dishes> _plate;

    Engine::Ref<Table> _table;
    Engine::Ref<Cart> _cart;
    Engine::Ref<Engine::SceneObject> _cartTargetPosition;
    Engine::Ref<Engine::SceneObject> _targetCameraPosition; // from where the trolley is watched
    float _targetFieldOfView = 60;
    std::vector<Engine::Ref<Engine::MeshRenderer>> _seatMeshRenderers;
    Engine::Ref<TutorialHand> _tutorialHand;
    Engine::Ref<Engine::SceneObject> _graspingHand;
    Engine::Ref<Engine::SceneObject> _bottleGraspingHand;
    Engine::Ref<DoneButton> _doneButton;
    Engine::Ref<Panel> _background;
    Engine::Ref<Ambrell::UI::CameraAnchor> _topAnchor;
    Engine::Ref<Engine::SceneObject> _topGarbage;
    Engine::Ref<Engine::SceneObject> _bottomGarbage;
    Engine::Ref<CleaningController> _cleaningController;

    Engine::Ref<SmilesProgressBar> _smilesProgressBar;
    Engine::Vector3 _startCameraPosition{0, 0, 0};
    Engine::Vector3 _startCameraAngles{0, 0, 0};
    float _startFieldOfView = 60;
    Engine::Tween _moveSequence; // the trolley's coming and leaving
    Engine::Tween _graspingHandSequence;
    Engine::Tween _bottleGraspingHandSequence;

    std::vector<Engine::Ref<Food>> _instanceFood; // all that the trolley has brought
    std::vector<Engine::Ref<Food>> _foods;
    Engine::Ref<Food> _premiumFood;
    // Its video runs, or it is on its way to the tray.
    bool _isPremiumFoodPending = false;

    std::map<InsectType, InsectData> _insectData;
    std::vector<Engine::Ref<Insect>> _insects;
    // What the option asks for.
    int _countCockroach = 0;
    bool _hasScolopendra = false;

    bool _isGarbage = false; // the tray has yet to be cleaned
    bool _isStart = false;   // the choosing is over
};

} // namespace Tarmora::FoodDiscovery
