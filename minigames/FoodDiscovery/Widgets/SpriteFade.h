#pragma once

#include "engine/objects/Component.h"
#include "engine/tweens/Tween.h"

namespace Engine
{

class SpriteRenderer;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// Fades the first sprite on or below its object in and out. The object is switched off while nothing is to be seen.
class SpriteFade : public Engine::Component
{
protected:
    void MakeClear();
    void Appear(float delay, float alpha);
    void Vanish();

    // The fade that is running.
    Engine::Tween _sequence;

private:
    Engine::SpriteRenderer& Background() const;
};

} // namespace Tarmora::FoodDiscovery
