#pragma once

#include "core/kit/Character.h"
#include "core/kit/Direction.h"
#include "tests/minigames/Finger.h"

// What a player sees at the gate, and does there.
namespace Tarmora::PassportControl::Gate
{

// The object of that path, as the scene names it.
Engine::SceneObject& At(std::string_view path);
// The one who stands at the desk; none while the queue steps up.
Engine::Ref<Character> Passenger();
// The side whose arrow is green, or none.
Direction Hint();

void Swipe(Test::Finger& thumb, Direction direction, float speed = Test::Finger::ThumbSpeed);

} // namespace Tarmora::PassportControl::Gate
