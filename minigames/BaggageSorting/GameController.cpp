/*
 * Takes a level from its list of items to a win or a loss. Init builds the row of items and must
 * come before StartGame, which frees the front one; from there the items' events drive the play. A
 * press stops the belt, a drag makes a passenger reach out, and a release slides the item back or
 * hands it over. ProductOnSwiped then moves the item from _productList to _removedList, and
 * RunNextStep frees the next one or ends the level. Resume and the drag handlers look at
 * _currentProduct, which RunProducts sets anew for each step.
 */
#include "minigames/BaggageSorting/GameController.h"

#include "core/VibrationManager.h"
#include "core/kit/WaitOutPause.h"
#include "core/services/ObjectPools.h"
#include "engine/objects/Values.h"
#include "engine/tasks/After.h"
#include "engine/tasks/Flag.h"

namespace Tarmora::BaggageSorting
{

using namespace Engine;
using namespace std::chrono_literals;
using Ambrell::HapticType;
using Ambrell::ObjectPool::BaggageSortingProducts;

void GameController::Describe(Fields<GameController>& fields)
{
    using Self = GameController;
    fields.Add<&Self::_spawnPoint, &Self::_conveyorBelt, &Self::_endObjectPosition, &Self::_3dBlocker,
               &Self::_conveyorSpeed, &Self::_objectSpeed, &Self::_productDistance, &Self::_leftCheckpoint,
               &Self::_rightCheckpoint, &Self::_uiPanel, &Self::_bounds>();
}

Checkpoint& GameController::CheckpointAt(Direction side) const
{
    return side == Direction::Left ? *_leftCheckpoint : *_rightCheckpoint;
}

void GameController::Init(const Option& option)
{
    _conveyorBelt->Init(_conveyorSpeed);
    // Half the items, rounded up: 5 items ask for 3 right ones, 4 ask for 2.
    _countTarget = (static_cast<int>(option.ProductList.size()) + 1) / 2;
    _uiPanel->Init(_countTarget, 0.74f);
    _leftCheckpoint->Init(option.LeftCharactersType);
    _rightCheckpoint->Init(option.RightCharactersType);

    std::vector<Ref<CapsuleCollider>> capsules;
    // The position lives through the whole loop: with a distance of 2 the holders stand at z 0, 2
    // and 4 from the spawn point.
    for (Vector3 position(0); const auto& [productType, isWrapper] : option.ProductList) {
        _productList.push_back(CreateProduct(productType, isWrapper, position));
        capsules.push_back(_productList.back()->ColliderForCloth());
        position.z += _productDistance;
    }
    _conveyorBelt->SetCollidersForCloths(capsules);
    After(250ms, *this, [this] { _uiPanel->Show(); });
}

Ref<Product> GameController::CreateProduct(ProductType productType, bool isFilm, const Vector3& position)
{
    SceneObject& holder = SceneObject::Create("ProductParent", _spawnPoint).SetLocalPosition(position);
    const Ref<Product> product = BaggageSortingProducts::Get<Product>(productType, holder);
    product->SetScale(Vector3(1));
    // Puts the foot on the holder's origin, given a box centred on the item: one 0.6 tall is
    // lifted by 0.3. The size is read after the scale is set and before Product::Init turns the
    // box off.
    product->SetLocalPosition({0, product->Size3D().y / 2, 0});
    product->Init(_conveyorSpeed, _objectSpeed, _endObjectPosition->Position(), _bounds, isFilm);
    product->Fell.Add<&GameController::ProductOnFell>(*this);
    product->Moved.Add<&GameController::ProductOnMoved>(*this);
    product->Down.Add<&GameController::ProductOnDown>(*this);
    product->Released.Add<&GameController::ProductOnReleased>(*this);
    return product;
}

void GameController::OnDestroyed()
{
    // The items go first: some of them hang on the passengers' hands.
    for (const Ref<Product>& product : _productList)
        BaggageSortingProducts::Release(*product);
    // An item is in just one of the two lists, as ProductOnSwiped moves it over without a wait in
    // between, so none is released twice.
    for (const Ref<Product>& product : _removedList)
        BaggageSortingProducts::Release(*product);
    _leftCheckpoint->Clear();
    _rightCheckpoint->Clear();
}

// --- Stop and go ---

void GameController::StartGame()
{
    // A game that is paused before it starts keeps its blocker, and the Resume in RunProducts does
    // nothing until ResumeGamePLay is called.
    _3dBlocker->SetEnabled(BaseGameMode::Pause);
    _leftCheckpoint->MoveCharacterToTable().Forget();
    _rightCheckpoint->MoveCharacterToTable().Forget();
    RunProducts();
}

void GameController::PauseGamePlay()
{
    _3dBlocker->SetEnabled(true);
    Pause();
}

void GameController::ResumeGamePLay()
{
    _3dBlocker->SetEnabled(false);
    Resume();
}

void GameController::RunProducts()
{
    if (_productList.empty())
        return;
    _currentProduct = _productList.front();
    // Items further back stay locked, so they can't be dragged even when they are out of the
    // curtain.
    _currentProduct->Unlock();
    Resume();
}

void GameController::Pause()
{
    _conveyorBelt->Pause();
    for (const Ref<Product>& product : _productList)
        product->Stop();
}

void GameController::Resume()
{
    if (BaseGameMode::Pause || !_currentProduct)
        return;
    // An arrived item holds up the whole row until it has been handed over and RunProducts names
    // the next one.
    if (_currentProduct->Arrived() || _currentProduct->IsDragging() || _currentProduct->IsSlidingBack())
        return;
    _conveyorBelt->Resume();
    for (const Ref<Product>& product : _productList)
        product->Run();
}

void GameController::ProductOnFell(Product& product)
{
    product.Fell.Remove<&GameController::ProductOnFell>(*this);
    Pause();
}

// --- The drag ---

void GameController::ProductOnMoved(Direction direction)
{
    // Both sides are told in every frame of a drag: a finger that crosses from left to right
    // resets the left passenger, and None resets both. Give is therefore called again and again
    // while the side stays the same.
    for (const Direction side : {Direction::Left, Direction::Right}) {
        const Checkpoint& checkpoint = CheckpointAt(side);
        if (checkpoint.Count() == 0)
            continue;
        if (side != direction)
            checkpoint.CurrentCharacter()->ResetGive();
        else
            checkpoint.CurrentCharacter()->Give().Forget();
    }
}

void GameController::ProductOnReleased()
{
    const Direction direction = _currentProduct->CurrentSwipeDirection();
    // A side with nobody left on it counts like a drag too short to have a side: the item slides
    // back.
    if (direction != Direction::None && _currentProduct->CanSwipe() && CheckpointAt(direction).Count() > 0) {
        _currentProduct->Swipe();
        ProductOnSwiped(direction, _currentProduct).Forget();
    } else {
        SlideBack().Forget();
    }
}

Task<> GameController::SlideBack()
{
    // Resume refuses while the item is sliding, so it has to come after the slide.
    co_await _currentProduct->CancelSwipe();
    Resume();
}

// --- One step of the sorting ---

Task<> GameController::ProductOnSwiped(Direction direction, Ref<Product> product)
{
    const Ref<Character> receiver = CheckpointAt(direction).CurrentCharacter();
    while (!receiver->CanGive())
        co_await NextFrame();

    const bool isCorrectly = product->BelongsTo(receiver->CharacterType());
    VibrationManager::Vibrate(isCorrectly ? HapticType::LightImpact : HapticType::Failure);
    co_await product->GiveAway(receiver->HandTransform());

    // A wrong item that nobody is left to catch stays where it is, and counts for nothing.
    if (isCorrectly) {
        _uiPanel->UpdateInfo(true);
        ++_countCorrect;
    } else if (CheckpointAt(Opposite(direction)).Count() > 0) {
        co_await ThrowAcross(direction, product);
        // From here on it is the catcher's side that walks off and is refilled: a wrong item
        // dragged left leaves with the passenger on the right, and the left one stays. The catcher
        // isn't asked whether the item is theirs, so a thrown item never counts as right.
        direction = Opposite(direction);
    }

    co_await CheckpointAt(direction).StartExitAnimation(direction);
    _removedList.push_back(product);
    _productList.pop_front();
    RunNextStep(CheckpointAt(direction)).Forget();
}

Task<> GameController::ThrowAcross(Direction from, Ref<Product> product)
{
    const Ref<Character> catcher = CheckpointAt(Opposite(from)).CurrentCharacter();
    // Started but not waited for, so that the catcher is already reaching out while the other one
    // throws.
    catcher->Give().Forget();

    Flag hasLetGo;
    CheckpointAt(from).CurrentCharacter()->SetThrowState([hasLetGo] { hasLetGo.Raise(); });
    co_await hasLetGo;
    VibrationManager::Vibrate(HapticType::LightImpact);
    co_await product->ThrowOver(catcher->HandTransform());
}

Task<> GameController::RunNextStep(Ref<Checkpoint> currentCheckpoint)
{
    // The level ends when either the items or the passengers run out, so items may be left on the
    // belt.
    if (!_productList.empty() && _leftCheckpoint->Count() + _rightCheckpoint->Count() > 0) {
        currentCheckpoint->MoveCharacterToTable().Forget();
        RunProducts();
        co_return;
    }
    co_await Delay(300ms);
    // A pause that began during the delay is waited out, so that the result isn't raised in the
    // middle of it.
    co_await WaitOutPause();
    EndLevel();
}

void GameController::EndLevel()
{
    Pause();
    _uiPanel->Hide();
    if (_countCorrect < _countTarget)
        Defeat();
    else
        Completed();
}

} // namespace Tarmora::BaggageSorting
