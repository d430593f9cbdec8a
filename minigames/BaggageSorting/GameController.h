#pragma once

#include "core/kit/UIPanel.h"
#include "minigames/BaggageSorting/Checkpoint.h"
#include "minigames/BaggageSorting/ConveyorBelt.h"
#include "minigames/BaggageSorting/GameModeConfig.h"
#include "minigames/BaggageSorting/Product.h"

#include <deque>

namespace Tarmora::BaggageSorting
{

// Runs the sorting: the belt brings the front item, the player drags it to a side, somebody walks off with it, and the
// next passenger steps up.
class GameController final : public Engine::Component
{
public:
    Engine::Event<> Completed, Defeat;

    void Init(const Option& option);
    void StartGame();
    void PauseGamePlay();
    void ResumeGamePLay();

    // The only one that can be dragged. It stays current until its passenger has turned to leave.
    Engine::Ref<Product> CurrentProduct() const { return _currentProduct; }
    Checkpoint& CheckpointAt(Direction side) const;
    int CountCorrect() const { return _countCorrect; }

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void OnDestroyed() override;

    Engine::Ref<Product> CreateProduct(ProductType productType, bool isFilm, const Engine::Vector3& position);
    // Makes the front item the current one, and sets all going.
    void RunProducts();
    // The belt and the items on it stop and go together.
    void Pause();
    // Does nothing while the game is paused or the current item holds the belt up.
    void Resume();

    void ProductOnFell(Product& product);
    void ProductOnDown() { Pause(); }
    void ProductOnMoved(Direction direction);
    void ProductOnReleased();
    Engine::Task<> SlideBack();
    Engine::Task<> ProductOnSwiped(Direction direction, Engine::Ref<Product> product);
    Engine::Task<> ThrowAcross(Direction from, Engine::Ref<Product> product);
    Engine::Task<> RunNextStep(Engine::Ref<Checkpoint> currentCheckpoint);
    void EndLevel();

    // The items stand in a row behind it.
    Engine::Ref<Engine::SceneObject> _spawnPoint;
    Engine::Ref<ConveyorBelt> _conveyorBelt;
    Engine::Ref<Engine::SceneObject> _endObjectPosition;
    // Swallows the touches while there is no play.
    Engine::Ref<Engine::Collider> _3dBlocker;
    float _conveyorSpeed = 2;
    // Of the items, as a share of the belt's.
    float _objectSpeed = 1.5f;
    float _productDistance = 0;
    Engine::Ref<Checkpoint> _leftCheckpoint, _rightCheckpoint;
    Engine::Ref<UIPanel> _uiPanel;
    // A dragged item's foot stays inside, in x and y.
    Engine::Bounds _bounds;

    Engine::Ref<Product> _currentProduct;
    std::deque<Engine::Ref<Product>> _productList;
    std::vector<Engine::Ref<Product>> _removedList;
    int _countTarget = 0, _countCorrect = 0;
};

} // namespace Tarmora::BaggageSorting
