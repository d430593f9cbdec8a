#include "minigames/LayingPath3D/Hover.h"

#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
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

} // namespace

void Hover::Describe(Fields<Hover>& fields)
{
    fields.Add<&Hover::_balloons, &Hover::_scale, &Hover::_swing, &Hover::_lean>();
}

void Hover::OnLateUpdate()
{
    const SceneObject& tile = *Object().Parent();
    const float raised = std::clamp(tile.LocalPosition().y / GameController::TargetDominoPositionY, 0.0f, 1.0f);
    const float side = raised * static_cast<float>(std::sin(Pace * Clock::Time() - Lag * tile.Position().z));
    const float heading = std::remainder(tile.Parent()->LocalEulerAngles().y, 360.0f);
    Object().SetLocalScale(std::lerp(1.0f, _scale, raised));
    Object().SetLocalPosition(_swing * side, 0, 0);
    Object().SetLocalRotation(Vector3(0, -raised * Turn * heading, -_lean * side));

    const Ref<Domino> domino = tile.Get<Domino>();
    if (domino->HasLanded())
        _balloons->SetActive(false);
    else if (domino->IsFell())
        LetBalloonsGo(std::sqrt(1 - raised));
    else
        _balloons->SetPosition(Object().Position()).SetRotation(Object().Rotation()).SetLocalScale(_scale);
}

void Hover::LetBalloonsGo(float share)
{
    _balloons->SetLocalPositionY(GameController::TargetDominoPositionY + Flight * share);
    _balloons->SetLocalScale(_scale * (1 - share * share * share));
}

} // namespace Tarmora::LayingPath3D
