#pragma once

#include "engine/objects/SceneObject.h"

#include <functional>

namespace Tarmora::Test
{

// Where a finger is to go. What moves is followed: its place on the screen is asked for anew in every frame.
class Aim
{
public:
    // The middle of the object's collider if it has one, else its own place.
    Aim(const Engine::SceneObject& object);
    Aim(const Engine::Component& component) : Aim(component.Object()) {}
    template<class T>
    Aim(const Engine::Ref<T>& target) : Aim(*target)
    {}
    // The first active object of that name, path or class, as the driven run finds it: "Clock#2".
    Aim(const char* name);
    // A point in the world, as the main camera sees it.
    Aim(const Engine::Vector3& point);

    // In pixels from the top-left, as in a picture.
    static Aim Pixel(Engine::Vector2 pixel);
    // In shares of the screen: (0, 0) is the top-left, (1, 1) the bottom-right.
    static Aim Share(float x, float y);
    // So many pixels to the right and down; as many as look the same where the screen isn't 540 x 960.
    Aim Shifted(Engine::Vector2 pixels) const;

    // How many pixels stand for one of a screen of 540 x 960.
    static float PixelScale();

    // In pixels from the top-left. Throws if that is off the screen.
    Engine::Vector2 OnScreen() const;

private:
    explicit Aim(std::function<Engine::Vector2()> find) : _find(std::move(find)) {}

    std::function<Engine::Vector2()> _find;
};

} // namespace Tarmora::Test
