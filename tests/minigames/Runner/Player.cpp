#include "tests/minigames/Player.h"

#include "engine/objects/Numbers.h"
#include "minigames/Runner/Star.h"
#include "minigames/Runner/Suitcase.h"

#include <algorithm>

namespace Tarmora::Runner
{

namespace
{

// Takes the free suitcase if the choice is open, and steers from star to star along the main trail.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        Thumb.Wait(30);
        // While the video for the other one runs, a tap counts for nothing.
        for (const auto& suitcase : FindAll<Suitcase>())
            while (!suitcase->IsPremium() && suitcase->Object().Get<Engine::Collider>()->IsEnabled())
                Thumb.Tap(suitcase);

        // Remembered, since the magnet takes the stars away.
        std::vector<Engine::Vector3> trail;
        for (const auto& star : FindAll<Star>())
            if (star->Object().Parent()->Name() == "Trail")
                trail.push_back(star->Object().Position());

        const Engine::SceneObject& rider = Find<Character>()->Object();
        Thumb.Press(Rest);
        for (const Engine::Vector3& star : trail)
            while (star.z - rider.Position().z > 1.2f)
                SteerAlong(star - rider.Position());
        Thumb.Lift();
    }

    // With an easy drag: no more than a third of the screen.
    void SteerAlong(const Engine::Vector3& way)
    {
        const float speed = way.x / way.z * Character::SpeedZ / Character::SpeedX;
        const float pixels = 540 * (0.5f - Engine::InverseLerp(Character::MinX, Character::MaxX, -speed));
        Thumb.MoveTowards(Rest.Shifted({std::clamp(pixels, -180.0f, 180.0f), 0}));
    }

    const Test::Aim Rest = Test::Aim::Share(0.5f, 0.8f);
};

const Test::Enrolled<Player> enrolled(GameModes::Runner);

} // namespace

} // namespace Tarmora::Runner
