#pragma once

#include "engine/graphics/Color32.h"
#include "engine/graphics/PropertyValues.h"
#include "engine/objects/ValueType.h"

namespace Engine
{

class DataWriter;

// How data spells them: {"_Color": "#FF0000", "_Fill": 0.5, "_MainTex": "/sprites/Star", "_MainTexTiling": [2, 2, 0,
// 0]}
template<>
struct ValueTraits<PropertyValues>
{
    static void Read(PropertyValues& values, const Data& data, Reading& reading);
    static void Write(const PropertyValues& values, DataWriter& out);
};

template<>
struct ValueTraits<Color32>
{
    static void Read(Color32& value, const Data& data, Reading& reading);
    static void Write(const Color32& value, DataWriter& out);
};

} // namespace Engine
