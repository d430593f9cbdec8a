#pragma once

#include "engine/objects/Vectors.h"

namespace Engine
{

class SceneObject;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// How the tray and the foods' handles measure a pull: the finger's pixels are taken for a point of the world, and seen
// through the main camera. The result is tiny and differs from screen to screen, so it means something only beside
// another one: set the end of a pull anew at each press.
namespace DragMeasure
{

Engine::Vector3 Of(Engine::Vector2 finger);
// The measure of a finger that has gone on by shares of the screen's width and height; up is positive.
Engine::Vector3 Ahead(Engine::Vector2 finger, Engine::Vector2 shares);
// Puts a marker there, to be compared by its place in the world. It must not move with the thing that is pulled.
void PlaceMarker(Engine::SceneObject& marker, Engine::Vector2 finger, Engine::Vector2 shares);

} // namespace DragMeasure

} // namespace Tarmora::FoodDiscovery
