/*
 * Plays a race on its own: it presses once in the lower middle of the screen, then keeps sliding
 * the finger sideways in proportion to how far the next goods or basket lie beside the runner, and
 * lifts once he stops moving.
 */
#include "tests/minigames/Player.h"

#include "minigames/DutyRace/CharacterController.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

namespace
{

// Holds the finger down, and steers towards whatever lies next on the road.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        Thumb.Wait(45);
        const Ref<CharacterController> runner = Find<CharacterController>();
        const Test::Aim rest = Test::Aim::Share(0.5f, 0.8f);
        Thumb.Press(rest);
        Thumb.Wait(1);
        while (runner->IsMoving()) {
            const Vector3 place = runner->CharacterTransform().Position();
            // One unit aside asks for 260 pixels: 0.5 gives 130, and beyond about 0.73 the finger
            // stays at 190. With nothing ahead NextTarget returns the runner's own place, so the
            // finger goes back to rest.
            const float pixels = std::clamp((NextTarget(place).x - place.x) * 260, -190.0f, 190.0f);
            Thumb.MoveTowards(rest.Shifted({pixels, 0}));
        }
        Thumb.Lift();
    }

    static Vector3 NextTarget(const Vector3& runner)
    {
        Vector3 best = runner;
        float leastWay = std::numeric_limits<float>::max();
        for (const Ref<Collider>& collider : FindAll<Collider>()) {
            const SceneObject& object = collider->Object();
            if (!collider->IsEnabled() || !collider->IsTrigger() || !(object.Get<Thing>() || object.Get<Basket>()))
                continue;
            const Vector3 offset = object.Position() - runner;
            // Sideways distance counts half, so something 4 ahead and 2 aside, at 5, loses to
            // something straight ahead at 4.5.
            const float way = offset.z + 0.5f * std::abs(offset.x);
            // It looks past the item at its feet, as a person does.
            if (offset.z > 1 && way < leastWay) {
                leastWay = way;
                best = object.Position();
            }
        }
        return best;
    }
};

const Test::Enrolled<Player> enrolled(GameModes::DutyRace);

} // namespace

} // namespace Tarmora::DutyRace
