#pragma once

#include "core/kit/DoneButton.h"
#include "minigames/Wrapping/ItemData.h"
#include "minigames/Wrapping/WrappingController.h"
#include "minigames/Wrapping/spool/SpoolController.h"
#include "minigames/Wrapping/table/SelectionController.h"
#include "tests/minigames/LevelWorld.h"

namespace Tarmora::Wrapping
{

// A wrapping level, and the steps of its play.
class WrappingWorld : public Test::LevelWorld
{
protected:
    using Aim = Tarmora::Test::Aim;
    using Stage = WrappingController::Stage;

    // Returns when the first roll, which is chosen for the player, is on the item.
    void Begin(int option)
    {
        Start(GameModes::Wrapping, option);
        WaitFor(Stage::Wrapping);
    }

    static WrappingController& Game() { return *Find<WrappingController>(); }
    static SpoolController& Spool() { return *Find<SpoolController>(); }
    static FoodDiscovery::DoneButton& Done() { return *Find<FoodDiscovery::DoneButton>(); }
    static FilmSelector& Roll(FilmTypes film) { return **Find<SelectionController>()->CurrentRollSet().Find(film); }
    static Aim Middle() { return Aim::Share(0.5f, 0.45f); }

    void WaitFor(Stage stage, std::source_location line = std::source_location::current())
    {
        Thumb.WaitUntil([stage] { return Game().CurrentStage() == stage; }, line);
    }

    // Returns when the film is on the item.
    void Choose(FilmTypes film)
    {
        Thumb.Tap(Roll(film));
        WaitFor(Stage::Mounting);
        WaitFor(Stage::Wrapping);
    }

    // Returns when the turntable has come to rest.
    void Hold(int frames)
    {
        Thumb.Press(Middle());
        Step(frames);
        Thumb.Lift();
        Step(40);
    }

    // By the game's player, until the next item waits for a roll.
    void FinishItem()
    {
        PlayUntil([] { return Game().CurrentStage() == Stage::Leaving; });
        WaitFor(Stage::Choosing);
    }
};

} // namespace Tarmora::Wrapping
