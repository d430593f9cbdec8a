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

} // namespace

void Hover::Describe(Fields<Hover>& fields) { fields.Add<&Hover::_scale, &Hover::_swing, &Hover::_lean>(); }

void Hover::OnLateUpdate()
{
    const SceneObject& tile = *Object().Parent();
    const float raised = std::clamp(tile.LocalPosition().y / GameController::TargetDominoPositionY, 0.0f, 1.0f);
    const float side = raised * static_cast<float>(std::sin(Pace * Clock::Time() - Lag * tile.Position().z));
    const float heading = std::remainder(tile.Parent()->LocalEulerAngles().y, 360.0f);
    Object().SetLocalScale(std::lerp(1.0f, _scale, raised));
    Object().SetLocalPosition(_swing * side, 0, 0);
    Object().SetLocalRotation(Vector3(0, -raised * Turn * heading, -_lean * side));
}

} // namespace Tarmora::LayingPath3D
