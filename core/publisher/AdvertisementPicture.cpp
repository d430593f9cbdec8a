/*
 * Empties a ring in step with the time left: RunDown notes the start and the length, and each
 * update works out the rest.
 */
#include "core/publisher/AdvertisementPicture.h"

#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "ui/images/Image.h"

namespace Tarmora
{

void AdvertisementPicture::Describe(Engine::Fields<AdvertisementPicture>& fields)
{
    fields.Add<&AdvertisementPicture::_ring>();
}

void AdvertisementPicture::RunDown(double seconds)
{
    // Unscaled, because the game's time rests while the picture is up.
    _start = Engine::Clock::UnscaledTime();
    _seconds = seconds;
}

void AdvertisementPicture::OnUpdate()
{
    const double passed = Engine::Clock::UnscaledTime() - _start;
    // After 4 of 10 seconds the ring is at 0.6. A length of 0 gives 0 without a division.
    _ring->SetFillAmount(passed < _seconds ? static_cast<float>(1 - passed / _seconds) : 0);
}

} // namespace Tarmora
