#include "minigames/LayingPath3D/Hover.h"

#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Ease.h"
#include "minigames/LayingPath3D/GameController.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::LayingPath3D
{

using namespace Engine;

namespace
{

// The swing runs along the routes as a wave: radians for each second, and for each unit of z.
constexpr double Pace = 1.7, Lag = 0.7;
// The share of its heading by which a hanging tile turns back towards the player.
constexpr float Turn = 0.7f;
// How far loose balloons rise before they are gone.
constexpr float Flight = 2;
// How large a tile still is while it can't be touched, and the seconds in which it shrinks and grows again.
constexpr float RestScale = 0.5f, RestTime = 0.25f;

} // namespace

void Hover::Describe(Fields<Hover>& fields)
{
    fields.Add<&Hover::_balloons, &Hover::_scale, &Hover::_swing, &Hover::_lean>();
}

void Hover::OnStarted() { _game = Object().FindAbove<GameController>(); }

void Hover::OnLateUpdate()
{
    const SceneObject& tile = *Object().Parent();
    const Ref<Domino> domino = tile.Get<Domino>();
    const bool isResting = _game->IsPassengerMove() && !domino->IsFell();
    _rest = MoveTowards(_rest, isResting ? 1 : 0, static_cast<float>(Clock::FrameTime()) / RestTime);
    const float scale = _scale * std::lerp(1.0f, RestScale, Eased(Ease::InOutQuad, _rest));
    const float raised = std::clamp(tile.LocalPosition().y / GameController::TargetDominoPositionY, 0.0f, 1.0f);
    const float side = raised * static_cast<float>(std::sin(Pace * Clock::Time() - Lag * tile.Position().z));
    const float heading = std::remainder(tile.Parent()->LocalEulerAngles().y, 360.0f);
    Object().SetLocalScale(std::lerp(1.0f, scale, raised));
    Object().SetLocalPosition(_swing * side, 0, 0);
    Object().SetLocalRotation(Vector3(0, -raised * Turn * heading, -_lean * side));

    if (domino->HasLanded())
        _balloons->SetActive(false);
    else if (domino->IsFell())
        LetBalloonsGo(std::sqrt(1 - raised), scale);
    else
        _balloons->SetPosition(Object().Position()).SetRotation(Object().Rotation()).SetLocalScale(scale);
}

void Hover::LetBalloonsGo(float share, float scale)
{
    _balloons->SetLocalPositionY(GameController::TargetDominoPositionY + Flight * share);
    _balloons->SetLocalScale(scale * (1 - share * share * share));
}

} // namespace Tarmora::LayingPath3D
