/*
 * Plays wrapping levels by itself. It looks at the controller's stage again and again and makes
 * one move for it, keeping nothing from one round to the next, so it can take over in any stage.
 * Stages without a move are waited out.
 */
#include "tests/minigames/Player.h"

#include "core/kit/DoneButton.h"
#include "engine/physics/Collider.h"
#include "minigames/Wrapping/Knife.h"
#include "minigames/Wrapping/WrappingController.h"
#include "minigames/Wrapping/table/FilmSelector.h"

namespace Tarmora::Wrapping
{

namespace
{

using Stage = WrappingController::Stage;
using Test::Aim;

// Takes the last roll that is free, sweeps up and down until Done is there, and swipes the knife through the film.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

private:
    void Play() override
    {
        // Has no end of its own; the caller decides when play stops.
        while (true) {
            Thumb.Wait(10);
            const Stage stage = Find<WrappingController>()->CurrentStage();
            if (stage == Stage::Choosing)
                ChooseRoll();
            else if (stage == Stage::Wrapping)
                Wrap();
            else if (stage == Stage::Cutting && Find<Knife>())
                Thumb.Drag(Aim::Share(0.5f, 0.35f), Aim::Share(0.5f, 0.7f), 400);
        }
    }

    void ChooseRoll()
    {
        auto rolls = FindAll<FilmSelector>();
        // Rolls that still need a video are left out. At least one free roll must remain for
        // back().
        std::erase_if(rolls, [](const auto& roll) { return roll->IsPremiumAvailable(); });
        Thumb.Wait(20);
        Thumb.Tap(rolls.back());
    }

    void Wrap()
    {
        const auto done = Find<FoodDiscovery::DoneButton>();
        if (!done->Locked && done->Collider()->IsEnabled()) {
            Thumb.Tap(done);
            return;
        }
        const Aim middle = Aim::Share(0.5f, 0.45f);
        // Ends where it began, so sweeps join up without a jump.
        Thumb.DragAlong({middle, middle.Shifted({0, 70}), middle.Shifted({0, -130}), middle}, 90);
    }
};

// Constructing this object at program start enrols the player for the mode.
const Test::Enrolled<Player> enrolled(GameModes::Wrapping);

} // namespace

} // namespace Tarmora::Wrapping
