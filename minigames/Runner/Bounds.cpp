#include "minigames/Runner/Bounds.h"

#include "engine/graphics/Camera.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/SceneObject.h"
#include "ui/input/InputPoint.h"

namespace Tarmora::Runner
{

using namespace Engine;

void Bounds::Init()
{
    const Rectangle screen = Object().FindAbove<Camera>()->Extents();
    _collider = Object().Get<Collider2D>();
    _collider->SetSize({screen.Width, screen.Height});
    _collider->SetEnabled(false);
    _halfWidth = screen.Width / 2;
}

float Bounds::GetInverseLerp() const { return InverseLerp(-_halfWidth, _halfWidth, _touchPositionX); }

void Bounds::OnDown(const Ambrell::UI::InputPoint& point)
{
    if (point.FingerId != 0)
        return;
    _clickPosition = point.WorldPosition.x;
    _touchPositionX = 0;
}

void Bounds::OnHold(const Ambrell::UI::InputPoint& point)
{
    if (point.FingerId == 0)
        _touchPositionX = _clickPosition - point.WorldPosition.x;
}

} // namespace Tarmora::Runner
