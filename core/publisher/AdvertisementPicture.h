#pragma once

#include "engine/objects/Component.h"
#include "engine/platform/ClockHold.h"

#include <optional>

namespace Ambrell::UI
{

class Image;

} // namespace Ambrell::UI

namespace Tarmora
{

// What stands in for a video. The game's time rests while it is up, and its ring shows how long that will be.
class AdvertisementPicture final : public Engine::Component
{
public:
    void RunDown(double seconds);

    static void Describe(Engine::Fields<AdvertisementPicture>& fields);

private:
    void OnEnabled() override { _hold.emplace(); }
    void OnDisabled() override { _hold.reset(); }
    void OnUpdate() override;

    Engine::Ref<Ambrell::UI::Image> _ring;

    std::optional<Engine::Clock::Hold> _hold;
    double _start = 0, _seconds = 0;
};

} // namespace Tarmora
