#pragma once

#include "engine/objects/Fields.h"
#include "engine/objects/Vectors.h"

namespace Engine
{

// What lies behind everything: two colours that blend from the upper edge of the picture to the lower one.
struct Background
{
    Color Top{0.247f, 0.698f, 0.902f, 1};
    Color Bottom{0.788f, 0.945f, 0.973f, 1};

    static void Describe(Fields<Background>& fields);
};

} // namespace Engine
