#pragma once

#include "engine/objects/Data.h"
#include "engine/objects/DataWriter.h"
#include "engine/objects/Reading.h"
#include "engine/objects/Values.h"

#include <string>
#include <string_view>

namespace Engine
{

// A described record from the JSON of the outside world: keys are the names of its members, enumerations are numbers,
// unknown keys are passed over, absent members keep what a new record has. Throws MalformedData.
template<class T>
T FromJson(const Data& json)
{
    Reading reading(DataStyle::Records);
    T record{};
    ValueTraits<T>::Read(record, json, reading);
    return record;
}
template<class T>
T FromJson(std::string_view json)
{
    const DataFile file(std::string(ShortTypeName<T>()), std::string(json));
    return FromJson<T>(file.Root());
}

template<class T>
std::string ToJson(const T& record)
{
    DataWriter out(DataStyle::Records);
    ValueTraits<T>::Write(record, out);
    return out.Json();
}

} // namespace Engine
