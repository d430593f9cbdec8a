/*
 * Turns touches into falling tiles, and laid routes into walking passengers. Init copies the
 * level, raises its tiles and makes a BusLogic for each bus. From then on OnUpdate hands the
 * places along the finger's way to Touch, which casts a ray and starts UpdatePaths for the tile it
 * hits; that counts the tile, waits for its landing and sends off a bus whose route is laid. The
 * buses' events come back here to end the level, while _isCanPlay and _isPassengerMove hold back
 * touches.
 */
#include "minigames/LayingPath3D/GameController.h"

#include "core/kit/WaitOutPause.h"
#include "engine/graphics/Camera.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/tasks/Waits.h"

#include <map>

namespace Tarmora::LayingPath3D
{

using namespace Engine;

namespace
{

// Between two places that a quick finger is taken to touch, in the views' units. A hanging tile is about 2 wide.
constexpr float FingerStep = 0.4f;

} // namespace

bool GameController::Route::IsLaid() const
{
    // A tile is counted before it falls, so a fully touched route may still have tiles in the air.
    return IsAllTouched() && std::ranges::all_of(Path, [](const Ref<Domino>& tile) { return tile->HasLanded(); });
}

void GameController::Init(const SceneObject& optionTemplate, const GameModeConfig& gameConfig)
{
    SceneObject& level = Copy(optionTemplate, Object()).SetLocalPosition(Vector3(0));
    _levelInstance = level.Get<LevelInstance>();
    if (const auto withDecoys = level.Get<LevelInstanceWithUselessDomino>())
        RaiseDecoys(*withDecoys);
    if (const auto withCrossing = level.Get<LevelInstanceWithCommonDomino>())
        _commonDominoData = withCrossing->CommonDominoData;

    // Yellow has to come first: RaiseRoute looks into the yellow path to see whether a shared tile
    // is already raised. A second Init would take the hanging pose for the one to fall back into.
    RaiseRoute(BusType::Yellow);
    RaiseRoute(BusType::Blue);
    CreateBuses(gameConfig);
}

void GameController::RaiseDecoys(const LevelInstanceWithUselessDomino& level)
{
    for (const UselessDominoData& decoy : level.UselessDominoDatas)
        decoy.Domino->Init(decoy.Color, level.SpecularColor, TargetDominoPositionY, DominoLayer);
}

void GameController::RaiseRoute(BusType type)
{
    const LevelInstance& level = *_levelInstance;
    Tiles& path = RouteOf(type).Path;
    for (const Ref<Domino>& tile : level.PathOf(type).Dominoes) {
        // The size is read before the tile is added: 0 for the first tile, which gets
        // ColorOddDomino, and 1 for the second.
        const Color& color = path.size() % 2 == 0 ? level.ColorOddDomino : level.ColorEvenNumberedDomino;
        // A tile of both routes is raised with the yellow one.
        if (!Contains(RouteOf(BusType::Yellow).Path, tile))
            tile->Init(color, level.SpecularColor, TargetDominoPositionY, DominoLayer);
        path.push_back(tile);
    }
}

void GameController::CreateBuses(const GameModeConfig& gameConfig)
{
    std::map<BusType, Ref<Plane>> planes;
    for (const PlaneData& data : _levelInstance->PlaneData) {
        const Ref<Plane> plane = Copy(*gameConfig.PlaneTemplate.Get()).Get<Plane>();
        plane->Init(data);
        planes[data.BusType] = plane;
    }
    // The planes are made first, since each BusLogic is given the plane of its own type.
    for (const BusData& data : _levelInstance->BusData) {
        BusLogic& bus = RouteOf(data.BusType)
                            .Bus.emplace(gameConfig, *_levelInstance, data, _levelInstance->PathOf(data.BusType),
                                         *planes[data.BusType]);
        bus.Completed.Add<&GameController::BusControllerOnCompleted>(*this);
        bus.Drowned.Add<&GameController::OnDefeat>(*this);
    }
}

void GameController::PauseGamePlay()
{
    _isCanPlay = false;
    ForEachRouteTile(&Domino::PauseGamePlay);
    for (Route& route : _routes)
        route.Bus.value().PauseGamePlay();
}

void GameController::ResumeGamePlay()
{
    _isCanPlay = true;
    ForEachRouteTile(&Domino::ResumeGamePlay);
    for (Route& route : _routes)
        route.Bus.value().ResumeGamePlay();
}

void GameController::OnUpdate()
{
    // Also when it goes up: that may be far from where it was in the last frame.
    if (Pointer::IsHeld() || Pointer::WentUp())
        Pointer::AlongWay(FingerStep, [this](const Vector2& place) { Touch(place); });
}

void GameController::Touch(const Vector2& place)
{
    if (!_isCanPlay || _isGameCompleted || _isPassengerMove || BaseGameMode::Pause)
        return;
    const Ray ray = Camera::Main()->RayThrough(place);
    if (const auto hit = Physics::Raycast(ray, Physics::Unlimited, LayerMask::Of(DominoLayer)))
        UpdatePaths(hit->Collider->Object().Get<Domino>()).Forget();
}

// In a sweep many of these are under way together, each waiting for its own tile.
Task<> GameController::UpdatePaths(Ref<Domino> tile)
{
    // Stays true only for a shared tile that is the last of both routes: with 3 of 4 and 4 of 5
    // touched, it makes them 4 and 5.
    bool finishesBoth = true;
    for (Route& route : _routes) {
        const bool isInRoute = Contains(route.Path, tile);
        // A decoy is in neither route, so it falls without adding to a count.
        if (isInRoute)
            ++route.CountFall;
        if (route.IsAllTouched())
            _isPassengerMove = _levelInstance->IsNeedDelay;
        finishesBoth = finishesBoth && isInRoute && route.IsAllTouched();
    }
    // Tasks of other tiles read this after their own wait; while it is false they leave the
    // sending to MoveBothBuses.
    if (finishesBoth)
        _isCanPlay = false;

    co_await tile->Fall();
    // Pausing clears _isCanPlay, and a route checked at that moment would not be sent off. Hence
    // the wait comes before the check.
    co_await WaitOutPause();
    if (finishesBoth) {
        co_await MoveBothBuses();
        co_return;
    }
    // Each landing checks both routes, because the tile touched last need not be the last to land.
    for (Route& route : _routes)
        if (_isCanPlay && route.IsLaid())
            MoveBus(route);
}

Task<> GameController::MoveBothBuses()
{
    MoveBus(RouteOf(BusType::Yellow));
    // With IsNeedDelay the flag stays up until the yellow passengers are aboard, and blue waits
    // for that. Without it the loop ends at once and both set off together.
    while (_isPassengerMove)
        co_await NextFrame();
    MoveBus(RouteOf(BusType::Blue));
}

void GameController::MoveBus(Route& route)
{
    // The bus has its own copy of the route, so its walk doesn't need this list. CountFall stays:
    // after 5 tiles, IsAllTouched compares 5 with 0.
    route.Path.clear();
    route.Bus.value().MovePassengers(_commonDominoData);
}

void GameController::BusControllerOnCompleted()
{
    _isPassengerMove = false;
    if (!std::ranges::all_of(_routes, [](const Route& route) { return route.Bus.value().IsComplete(); }))
        return;
    // Keeps touches out for good, even if a later resume sets _isCanPlay again.
    _isGameCompleted = true;
    EndPlay();
    Completed();
}

void GameController::OnDefeat()
{
    // A drowning reported while play is off, as after EndPlay, is dropped.
    if (!_isCanPlay)
        return;
    EndPlay();
    Defeat();
}

void GameController::EndPlay()
{
    _isCanPlay = false;
    ForEachRouteTile(&Domino::Complete);
}

void GameController::ForEachRouteTile(void (Domino::*operation)()) const
{
    // Goes by the level's lists, since Route::Path is empty once its bus has left and its tiles
    // still bob. A tile in both lists gets the call twice.
    for (const BusType type : {BusType::Yellow, BusType::Blue})
        for (const Ref<Domino>& tile : _levelInstance->PathOf(type).Dominoes)
            (*tile.*operation)();
}

} // namespace Tarmora::LayingPath3D
