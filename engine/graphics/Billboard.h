#pragma once

#include "engine/objects/Vectors.h"

namespace Engine
{

// The directions in which flat things have to lie to face the camera that shows them.
struct Billboard
{
    Vector3 Right{1, 0, 0};
    Vector3 Up{0, 1, 0};
    Vector3 Forward{0, 0, 1};

    // For the topmost camera that shows a layer.
    static Billboard Of(int layer);
};

} // namespace Engine
