#pragma once

#include "engine/objects/Vectors.h"

namespace Tarmora::FoodDiscovery
{

// How far the finger has pulled the tray or a food's handle, along one straight way.
class DragMeasure
{
public:
    // At the press: the place from which the pull counts, and the way that opens it fully, in the views' units.
    void Begin(Engine::Vector2 start, Engine::Vector2 wholePull);
    // In every frame while it is held. Tells whether the finger has gone on along the way, or back.
    bool Follow();
    // Of the whole pull: 0 to 1.
    float Share() const;

private:
    Engine::Vector2 _start{0, 0};
    Engine::Vector2 _wholePull{0, 0};
    float _pulled = 0; // may be less than 0, or more than 1
};

} // namespace Tarmora::FoodDiscovery
