/*
 * Plays the shelf-clearing mini-game by itself, so that tests can let a level run. It first taps a
 * standard trolley until the drag surface accepts input, then holds the finger down and shifts it
 * each frame by the distance between the claw's row and the best target's. Targets are stars and
 * shelved things whose kind is not yet full, weighed by distance ahead and height to climb.
 */
#include "tests/minigames/Player.h"

#include "engine/graphics/Camera.h"
#include "engine/platform/Screen.h"
#include "minigames/DutyFree/GameController.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

namespace
{

// Takes the standard trolley, and steers the claw to the nearest thing ahead that is worth having.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        Thumb.Wait(45);
        const Ref<SceneObject> surface = Camera::Main()->Object().Parent()->Parent()->At("DragSurface");
        // The surface is enabled once the choice is over, so the tap is repeated until then.
        while (!surface->Get<Collider>()->IsEnabled()) {
            ChooseTrolley();
            Thumb.Wait(10);
        }
        const Ref<SceneObject> claw = Find<Hand>()->Object();
        while (true) {
            // Presses level with the claw. The finger is lifted and set down again every 600
            // frames, which brings the two together again.
            Thumb.Press(Test::Aim::Pixel({0.8f * static_cast<float>(Screen::Width()), RowOf(claw->Position())}));
            for (int frame = 0; frame < 600; ++frame) {
                const Vector3 place = claw->Position();
                // Only the height differs between the two points, so the result is the vertical
                // way in pixels.
                const float down = RowOf({place.x, BestHeight(place), place.z}) - RowOf(place);
                Thumb.MoveTowards(Test::Aim::Pixel(Thumb.Position() + Vector2(0, down)));
            }
            Thumb.Lift();
            Thumb.Wait(10);
        }
    }

    void ChooseTrolley()
    {
        for (const Ref<BasketButton>& button : FindAll<BasketButton>())
            if (button->Object().Get<Collider>()->IsEnabled() && !button->Basket()->IsPremiumBasket())
                Thumb.Tap(button);
    }

    // In pixels from the top.
    static float RowOf(const Vector3& point)
    {
        // The camera counts from the bottom: a point 300 pixels up on a screen of 1000 is in row
        // 700.
        return static_cast<float>(Screen::Height()) - Camera::Main()->ToScreen(point).y;
    }

    static float BestHeight(const Vector3& claw)
    {
        // With nothing worth having, the claw keeps its height.
        float height = claw.y;
        float leastWay = std::numeric_limits<float>::max();
        for (const Vector3& place : WantedPlaces()) {
            const float ahead = place.x - claw.x;
            // A place 1 ahead and 0.5 higher needs more than 0.15 and scores 1 + 0.3 = 1.3. One
            // 0.2 ahead and 0.8 higher would need more than 0.27 and is let go.
            const float climb = std::abs(place.y - claw.y);
            // What can't be reached in time is let go.
            if (ahead > 0.4f * climb - 0.05f && ahead + 0.6f * climb < leastWay) {
                leastWay = ahead + 0.6f * climb;
                height = place.y;
            }
        }
        return height;
    }

    static std::vector<Vector3> WantedPlaces()
    {
        std::vector<Vector3> places;
        for (const Ref<Star>& star : FindAll<Star>())
            places.push_back(star->Object().Position());
        // Searched once for all targets. Things already in the trolley have no shelf above them
        // and are left out below.
        const auto things = FindAll<Thing>();
        for (const Ref<ProgressIndicator>& target : FindAll<ProgressIndicator>())
            for (const Ref<Thing>& thing : things)
                if (target->CurrentPercentage() < 100 && thing->ThingType() == target->ThingType() &&
                    thing->Object().FindAbove<Shelf>())
                    places.push_back(thing->Object().Position());
        return places;
    }
};

const Test::Enrolled<Player> enrolled(GameModes::DutyFree);

} // namespace

} // namespace Tarmora::DutyFree
