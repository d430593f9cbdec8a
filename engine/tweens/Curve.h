#pragma once

#include "engine/objects/Fields.h"

#include <vector>

namespace Engine
{

// The smooth way from one value to another, at a share of the time. The slopes say how far each end by itself would
// lead in the whole time.
template<class T>
T SmoothWay(const T& from, const T& leaving, const T& to, const T& arriving, float time)
{
    const float left = 1 - time;
    return left * left * ((1 + 2 * time) * from + time * leaving) +
           time * time * ((3 - 2 * time) * to - left * arriving);
}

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
