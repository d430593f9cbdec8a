/*
 * Reads the gate's state off the active scene by object path, position and arrow colour, so that
 * the tests and the scripted player act on what is visible.
 */
#include "tests/minigames/PassportControl/Gate.h"

#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Scene.h"

#include <glm/geometric.hpp>

namespace Tarmora::PassportControl::Gate
{

using namespace Engine;

SceneObject& At(std::string_view path)
{
    // Without a slash, find gives npos, so substr keeps the whole path as the root's name and the
    // root itself is returned.
    const std::size_t slash = path.find('/');
    for (SceneObject* root : Scene::Active().Roots())
        if (root->Name() == path.substr(0, slash))
            return slash == std::string_view::npos ? *root : *root->At(path.substr(slash + 1));
    throw std::runtime_error("The scene has no " + std::string(path));
}

Ref<Character> Passenger()
{
    // A figure that is still walking up is further than 0.001 from the spot at the desk, so nobody
    // is found until he has arrived.
    for (const SceneObject* figure : At("Gate/Queue").Children())
        if (glm::distance(figure->LocalPosition(), Vector3(0, 0, -0.8f)) < 0.001f)
            return figure->Get<Character>();
    return {};
}

Direction Hint()
{
    const auto isGreen = [](std::string_view arrow) { return At(arrow).Get<SpriteRenderer>()->Color().R < 0.5f; };
    const bool isLeft = isGreen("Interface/Arrows/Left/Arrow"), isRight = isGreen("Interface/Arrows/Right/Arrow");
    if (isLeft && isRight)
        throw std::runtime_error("Both arrows are green");
    if (isLeft)
        return Direction::Left;
    return isRight ? Direction::Right : Direction::None;
}

void Swipe(Test::Finger& thumb, Direction direction, float speed)
{
    thumb.Drag(Test::Aim::Share(0.5f, 0.55f), Test::Aim::Share(direction == Direction::Left ? 0.15f : 0.85f, 0.55f),
               speed);
}

} // namespace Tarmora::PassportControl::Gate
