/*
 * Looks up an element's camera and collider on demand and keeps them, with its world box, in
 * mutable fields that const getters can fill.
 */
#include "ui/elements/Element.h"

#include "engine/graphics/ParticleSystem.h"
#include "ui/input/CameraManager.h"

namespace Ambrell::UI
{

Engine::Ref<Engine::Camera> Element::Camera() const
{
    // An object that has moved to a layer its kept camera does not show gets a camera looked up
    // anew.
    if (!_camera || !_camera->Layers().Has(Object().Layer()))
        _camera = CameraManager::GetCamera(Object());
    return _camera;
}

Engine::Ref<Engine::Collider2D> Element::Collider() const
{
    if (!_collider)
        _collider = Object().Get<Engine::Collider2D>();
    return _collider;
}

Engine::Bounds Element::Bounds() const { return _bounds ? *_bounds : RecalculateBounds(); }

Engine::Bounds Element::RecalculateBounds() const
{
    Engine::Bounds bounds{Position(), Position()};
    for (const Engine::Ref<Engine::Renderer>& renderer : Object().FindAll<Engine::Renderer>())
        if (!dynamic_cast<const Engine::ParticleSystem*>(renderer.Get()))
            bounds.Add(renderer->WorldBounds());
    _bounds = bounds;
    return bounds;
}

} // namespace Ambrell::UI
