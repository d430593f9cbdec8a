/*
 * Turns objects, names, world points and shares of the screen into pixels from the top-left. Each
 * kind of aim is a function that OnScreen calls anew, so a moving target is followed, and a place
 * off the screen is refused there.
 */
#include "tests/minigames/Aim.h"

#include "app/ObjectSearch.h"
#include "engine/graphics/Camera.h"
#include "engine/platform/Screen.h"
#include "engine/platform/Text.h"

namespace Tarmora::Test
{

using namespace Engine;

namespace
{

Vector2 ScreenSize() { return {Screen::Width(), Screen::Height()}; }

SceneObject& ObjectNamed(const std::string& name)
{
    const auto found = Skyquay::FindObjects(name, Search::ActiveOnly);
    if (found.empty())
        throw std::runtime_error("There is no active object " + name);
    return *found.front();
}

} // namespace

Aim::Aim(const SceneObject& object)
    : _find([target = Ref<const SceneObject>(object)] {
          const std::optional<Vector2> place = Skyquay::PlaceOnScreen(*target);
          if (!place)
              throw std::runtime_error(target->Path() + " is out of view");
          return *place;
      })
{}

// The name is looked up once, here; afterwards that same object is followed.
Aim::Aim(const char* name) : Aim(ObjectNamed(name)) {}

Aim::Aim(const Vector3& point)
    : _find([point] {
          const Vector3 seen = Camera::Main()->ToViewport(point);
          // The viewport counts y from the bottom: a y of 0.25 becomes 0.75, which is pixel 720 of
          // 960.
          return Vector2(seen.x, 1 - seen.y) * ScreenSize();
      })
{}

Aim Aim::Pixel(Vector2 pixel)
{
    return Aim([pixel] { return pixel; });
}

Aim Aim::Share(float x, float y)
{
    return Aim([x, y] { return Vector2(x, y) * ScreenSize(); });
}

Aim Aim::Shifted(Vector2 pixels) const
{
    return Aim([find = _find, pixels] { return find() + pixels * PixelScale(); });
}

// With 50 pixels to a unit this is 2, so a shift by 10 moves 20 pixels.
float Aim::PixelScale() { return Screen::PixelsInUnit() / 25; }

Vector2 Aim::OnScreen() const
{
    const Vector2 place = _find();
    // Written as a negation so that NaN is refused too.
    if (!(place.x >= 0 && place.y >= 0 && place.x <= ScreenSize().x && place.y <= ScreenSize().y))
        throw std::runtime_error(Format("A finger can't reach ({0}, {1}): that is off the screen", place.x, place.y));
    return place;
}

} // namespace Tarmora::Test
