/*
 * Fits a collider to what the camera shows, along the chosen axes; an axis that isn't chosen keeps
 * its size.
 */
#include "ui/elements/BoxCollider2DScaler.h"

#include "engine/graphics/Camera.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider2D.h"

namespace Ambrell::UI
{

void BoxCollider2DScaler::Describe(Engine::Fields<BoxCollider2DScaler>& fields)
{
    fields.Add<&BoxCollider2DScaler::Axes>();
}

void BoxCollider2DScaler::Fit(const Engine::Camera& camera)
{
    // The collider must be on the same object, as it is used without a check.
    const Engine::Ref<Engine::Collider2D> collider = Object().Get<Engine::Collider2D>();
    const Engine::Rectangle screen = camera.Extents();
    const Engine::Vector2 size = collider->Size();
    collider->SetSize({Has(Axes, UI::Axes::Horizontal) ? screen.Width : size.x,
                       Has(Axes, UI::Axes::Vertical) ? screen.Height : size.y});
}

} // namespace Ambrell::UI
