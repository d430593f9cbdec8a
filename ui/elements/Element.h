#pragma once

#include "engine/graphics/Camera.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider2D.h"

#include <optional>

namespace Ambrell::UI
{

// What everything on the screen has in common: its place, its size, the camera that shows it.
class Element : public Engine::Component
{
public:
    const Engine::Vector3 Position() const { return Object().Position(); }
    void SetPosition(const Engine::Vector3& position) { Object().SetPosition(position); }
    // The same without z, which stays as it is.
    const Engine::Vector2 Position2D() const { return Position(); }
    void SetPosition2D(Engine::Vector2 position) { Object().SetPositionXY(position.x, position.y); }
    const Engine::Vector3 LocalPosition() const { return Object().LocalPosition(); }
    void SetLocalPosition(const Engine::Vector3& position) { Object().SetLocalPosition(position); }
    const Engine::Vector2 LocalPosition2D() const { return LocalPosition(); }
    void SetLocalPosition2D(Engine::Vector2 position) { Object().SetLocalPositionXY(position.x, position.y); }
    // Local, in degrees.
    const Engine::Vector3 Rotation() const { return Object().LocalEulerAngles(); }
    void SetRotation(const Engine::Vector3& angles) { Object().SetLocalRotation(angles); }
    const Engine::Vector3 Scale() const { return Object().LocalScale(); }
    void SetScale(const Engine::Vector3& scale) { Object().SetLocalScale(scale); }
    // A new parent leaves it where it is in the world.
    Engine::Ref<Engine::SceneObject> Parent() const { return Object().Parent(); }
    void SetParent(const Engine::Ref<Engine::SceneObject>& parent) { Object().PutUnder(parent); }

    // The UI camera that shows it, or none.
    Engine::Ref<Engine::Camera> Camera() const;
    // A point of the screen, in pixels, as that camera sees it.
    Engine::Vector3 ScreenToWorld(Engine::Vector2 point) const { return Camera()->ToWorld(Engine::Vector3(point, 0)); }
    // The flat collider on its own object, or none.
    Engine::Ref<Engine::Collider2D> Collider() const;

    // The box in the world around its own place and all that is drawn on it and below it, inactive things included but
    // no particles. It is found when it is first asked for, and stays as it was until RecalculateBounds.
    virtual Engine::Bounds Bounds() const;
    Engine::Bounds RecalculateBounds() const;

    virtual Engine::Vector2 Size() const { return Bounds().Size(); }
    // For those that can take a size.
    virtual void SetSize(Engine::Vector2) {}
    float Width() const { return Size().x; }
    float Height() const { return Size().y; }
    // Half a size away from the local position.
    virtual float MaxY() const { return LocalPosition().y + Height() / 2; }
    virtual float MinY() const { return LocalPosition().y - Height() / 2; }
    virtual float MaxX() const { return LocalPosition().x + Width() / 2; }
    virtual float MinX() const { return LocalPosition().x - Width() / 2; }

private:
    mutable std::optional<Engine::Bounds> _bounds;
    mutable Engine::Ref<Engine::Camera> _camera;
    mutable Engine::Ref<Engine::Collider2D> _collider;
};

} // namespace Ambrell::UI
