#include "tests/minigames/Player.h"

#include "engine/physics/Collider.h"
#include "engine/platform/Clock.h"
#include "minigames/FillBus/GameController.h"

#include <algorithm>

namespace Tarmora::FillBus
{

using Engine::Ref;

namespace
{

// Takes the ordinary bus. Holds until it is nearly full, counting those in the doorway too, and needs a quarter of a
// second to let go. A slow frame hides from him what happens in it, so he stays clear of the brim.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    static constexpr int ReactionFrames = 15;

    void Play() override
    {
        const Ref<GameController> game = Find<GameController>();
        Thumb.Wait(30);
        // While the video for the other one runs, a tap counts for nothing.
        for (const Ref<AutoButton>& button : FindAll<AutoButton>())
            while (!button->IsPremium() && button->Object().Get<Engine::Collider>()->IsEnabled())
                Thumb.Tap(button);

        while (true) {
            Thumb.WaitUntil([&] { return static_cast<bool>(game->WaitingBus()); });
            const Ref<Bus> bus = game->WaitingBus();
            const bool takesAll = bus->CurrentCapacity() + std::ssize(game->Passengers()) < bus->Capacity();
            Thumb.Wait(20);
            Thumb.Press(Test::Aim::Share(0.5f, 0.8f));
            Thumb.WaitUntil(
                [&] { return takesAll ? game->Passengers().empty() : Expected(*game, *bus) >= bus->Capacity() - 3; });
            Thumb.Wait(ReactionFrames);
            Thumb.Lift();
        }
    }

    // How many will be aboard when the finger is up. In the crush at the door they get less far than they could in his
    // quarter of a second; he sees them a frame late, and is heard a frame late.
    static int Expected(const GameController& game, const Bus& bus)
    {
        const float delay = 0.13f + 2 * static_cast<float>(Engine::Clock::FrameTime());
        const float threshold = bus.EntryPointOutside().Position().z + 0.43f;
        const auto isInDoorway = [&](const Ref<Passenger>& passenger) {
            const Engine::Vector3 place = passenger->Object().Position();
            return std::abs(place.x - bus.EntryPointOutside().Position().x) < 0.6f &&
                   place.z + passenger->MoveSpeed() * delay > threshold;
        };
        return bus.CurrentCapacity() + static_cast<int>(std::ranges::count_if(game.Passengers(), isInDoorway));
    }
};

const Test::Enrolled<Player> enrolled(GameModes::FillBus);

} // namespace

} // namespace Tarmora::FillBus
