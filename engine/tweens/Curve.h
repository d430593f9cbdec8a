#pragma once

#include "engine/objects/Fields.h"

#include <vector>

namespace Engine
{

// A smooth line through authored keys. Before the first key and after the last one it keeps their values.
class Curve
{
public:
    struct Key
    {
        float Time = 0;
        float Value = 0;
        // How steeply the line arrives and leaves.
        float In = 0;
        float Out = 0;

        bool operator==(const Key&) const = default;
        static void Describe(Fields<Key>& fields);
    };

    // In the order of their times. Without any the value is 0 everywhere.
    std::vector<Key> Keys;

    float At(float time) const;

    bool operator==(const Curve&) const = default;
    static void Describe(Fields<Curve>& fields);
};

} // namespace Engine
