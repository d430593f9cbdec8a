/*
 * Gives a body a random level spin in proportion to its vertical speed, which must therefore be
 * set first: at 5 the spin's length is at most 350.
 */
#include "minigames/FillBus/Tumbling.h"

#include "engine/platform/Random.h"

namespace Tarmora::FillBus
{

void StartTumbling(Engine::Body& body)
{
    constexpr float DegreesForEachUnitOfSpeed = 70;
    const Engine::Vector2 spin = Engine::Random::InUnitCircle() * body.Velocity().y * DegreesForEachUnitOfSpeed;
    body.SetSpin({spin.x, 0, spin.y});
}

} // namespace Tarmora::FillBus
