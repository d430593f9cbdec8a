#pragma once

#include "engine/objects/SceneObject.h"
#include "minigames/FoodDiscovery/Packs/Peel.h"

namespace Tarmora::FoodDiscovery
{

// The strip that is torn off a packet, and is gone then.
class TopPack final : public Peel
{
public:
    TopPack() : Peel({.OpenParameter = "OpenPacket", .IdleParameter = "IdlePacket", .Shut = 0, .Open = 0.9f}, 10.4f) {}

private:
    void OpenComplete() override
    {
        Object().SetActive(false);
        Peel::OpenComplete();
    }
};

} // namespace Tarmora::FoodDiscovery
