#pragma once

#include "minigames/DutyRace/Thing.h"

#include <cstdint>
#include <vector>

namespace Tarmora::DutyRace
{

enum class TypeStorageLocation : std::uint8_t
{
    Bag,
    Basket
};

// What goods are collected in. One that lies on the road has a trigger, and is used from the moment it is touched.
class BaseStorageItems : public Engine::Component
{
public:
    virtual TypeStorageLocation StorageType() const = 0;
    const std::vector<Engine::Ref<Thing>>& Things() const { return _things; }

protected:
    std::vector<Engine::Ref<Thing>> _things;
};

} // namespace Tarmora::DutyRace
