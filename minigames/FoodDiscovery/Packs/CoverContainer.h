#pragma once

#include "minigames/FoodDiscovery/Packs/Peel.h"

namespace Tarmora::FoodDiscovery
{

// The foil of a container. It stays on it, rolled up.
class CoverContainer final : public Peel
{
public:
    CoverContainer()
        : Peel({.OpenParameter = "OpenContainer", .IdleParameter = "IdleContainer", .Shut = 1, .Open = 0}, 5.6f)
    {}
};

} // namespace Tarmora::FoodDiscovery
