/*
 * Checks the game's animator files. The first test loads each of them and turns whatever this logs
 * into failures. The second plays parameter changes on a few controllers through Animation::Step
 * and compares the states they lead to.
 */
#include "engine/animation/Animation.h"
#include "engine/animation/Animator.h"
#include "engine/objects/Scene.h"
#include "engine/objects/SceneObject.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace Engine
{

TEST(GameAnimators, HaveNoMistakes)
{
    // Drops what earlier tests logged, as the records taken at the end count as failures.
    Log::Take();
    int count = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Files::AssetFolder())) {
        if (entry.path().extension() != ".animator")
            continue;
        // Load wants the path below the asset folder without its ending, such as
        // "Animators/Guard".
        const auto path = entry.path().lexically_relative(Files::AssetFolder()).replace_extension();
        const auto controller = AnimatorController::Load(path.string());
        EXPECT_FALSE(controller->Layers.empty()) << entry.path();
        ++count;
    }
    // Without this the test would pass on a folder where it finds no animators.
    EXPECT_GT(count, 0);
    for (const LogRecord& record : Log::Take())
        ADD_FAILURE() << record.Text;
}

// What a game sets one after another, and where that leads at once and after a while.
TEST(GameAnimators, FollowTheirGames)
{
    struct Step
    {
        std::string_view Parameter;
        // A Bool is set by whether this is above 0, and a Trigger ignores it.
        float Value;
        std::string_view State;
        std::string_view Later;
    };
    // The steps of a game build on each other, because its animator isn't reset between them. In
    // WeighingPassenger, for example, Victory is set during the Fall and changes nothing at once,
    // but when Fall goes back to 0 the figure stands up and then goes on to Victory.
    const std::pair<std::string, std::vector<Step>> games[] = {
        {"Passenger",
         {{"Speed", 1, "Walk", "Walk"},
          {"Happy", 1, "Walk", "Walk"},
          {"Speed", 0, "Cheer", "Stand"},
          {"Sitting", 1, "Sit", "Sit"},
          {"Sitting", 0, "Stand", "Stand"},
          {"Fear", 1, "Fear", "Fear"},
          {"ResetTrigger", 1, "Stand", "Stand"},
          {"Falling", 1, "Fall", "Fall"},
          {"GettingUp", 1, "StandUp", "Stand"},
          {"IsDance", 1, "Dance", "Dance"}}},
        {"BaggagePassenger",
         {{"Give", 1, "Reach", "Reach"},
          {"ThrowSpeed", 0.2f, "Throw", "Throw"},
          {"ThrowSpeed", 1.03f, "Refuse", "Stand"},
          {"Give", 1, "Reach", "Reach"},
          {"ResetGive", 1, "Stand", "Stand"},
          {"Give", 1, "Reach", "Reach"},
          {"GoAway", 1, "Leave", "Leave"},
          {"ResetTriger", 1, "Stand", "Stand"}}},
        {"WeighingPassenger",
         {{"Give", 1, "Reach", "Stand"},
          {"Fall", 1, "Fall", "Fall"},
          {"Victory", 1, "Fall", "Fall"},
          {"Fall", 0, "StandUp", "Victory"},
          {"Victory", 0, "Stand", "Stand"},
          {"Take", 1, "Take", "Take"},
          {"Speed", 1, "Walk", "Walk"}}},
        {"StampPassenger",
         {{"Take", 1, "ReachOut", "Reach"},
          {"LowerHand", 1, "DrawBack", "Stand"},
          {"BeAfraid", 1, "Fear", "Fear"},
          {"Speed", 1, "Walk", "Walk"},
          {"Fall", 1, "Fall", "Fall"},
          {"StandUp", 1, "StandUp", "Walk"},
          {"Move", 1, "Walk", "Walk"}}},
        {"Guard", {{"Speed", 1, "Walk", "Walk"}, {"Speed", 0, "Stand", "Stand"}, {"Attack", 1, "Strike", "Stand"}}},
        {"Crowd", {{"Speed", 5, "Walk", "Walk"}, {"Speed", 0, "Take 001", "Take 001"}}},
    };
    for (const auto& [name, steps] : games) {
        auto& animator = SceneObject::Create(name).Add<Animator>();
        const auto controller = AnimatorController::Load("Animators/" + name);
        animator.SetController(controller);
        for (const auto& [parameter, value, state, later] : steps) {
            SCOPED_TRACE(name + ": " + std::string(parameter));
            const int index = controller->FindParameter(parameter);
            // A missing parameter ends the test here, before its index of -1 or the like could be
            // used below.
            ASSERT_GE(index, 0);
            // The controller knows the kind of its parameter, so the table needs only a number.
            switch (controller->Parameters[static_cast<std::size_t>(index)].Kind) {
            case ParameterKind::Float:
                animator.SetFloat(parameter, value);
                break;
            case ParameterKind::Bool:
                animator.SetBool(parameter, value > 0);
                break;
            case ParameterKind::Trigger:
                animator.SetTrigger(parameter);
                break;
            }
            // A step of no time lets the change take effect while no clip moves on, so this sees
            // the state it leads to at once.
            Animation::Step(0);
            EXPECT_EQ(animator.State(), state);
            // After 1.3 seconds, another step of no time gives a change that has just become due
            // the chance to happen before the state is read.
            Animation::Step(1.3f);
            Animation::Step(0);
            EXPECT_EQ(animator.State(), later);
        }
    }
    Scene::UnloadAll();
    // This test judges states only, so what was logged on the way is dropped.
    Log::Take();
}

} // namespace Engine
