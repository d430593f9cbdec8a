/*
 * Drives a state machine through a row of changes and checks what its states were told. The states
 * write their enter and exit calls into one shared diary, which Read hands over and empties, so an
 * expectation covers just what happened since the one before it.
 */
#include "core/StateMachine.h"

#include "engine/platform/Log.h"

#include <gmock/gmock.h>
#include <stdexcept>
#include <string>
#include <vector>

namespace Ambrell::DesignPatterns
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

std::vector<std::string> diary;

std::vector<std::string> Read() { return std::exchange(diary, {}); }

struct Open : IBaseState, IEnterListener<>, IExitListener
{
    explicit Open(std::string name = "open") : Name(std::move(name)) {}
    void OnEnter() override { diary.push_back(Name); }
    void OnExit() override { diary.push_back("no more " + Name); }

    std::string Name;
};

struct Locked : IBaseState, IEnterListener<int>
{
    void OnEnter(int code) override { diary.push_back("locked with " + std::to_string(code)); }
};

struct Lost : IBaseState
{};

class Suitcase : public StateMachine
{};

TEST(StateMachineTest, StatesHearOfTheChangesThatTheyListenTo)
{
    Suitcase suitcase;
    suitcase.AddState(std::make_shared<Open>());
    suitcase.AddState(std::make_shared<Locked>());
    EXPECT_EQ(suitcase.CurrentState(), nullptr);
    suitcase.ChangeState<Open>();
    // The state is current already, so this is no change: the diary gets a single "open" and no
    // exit.
    suitcase.ChangeState<Open>();
    EXPECT_THAT(Read(), ElementsAre("open"));
    suitcase.ChangeState<Locked>(123);
    EXPECT_THAT(Read(), ElementsAre("no more open", "locked with 123"));
    EXPECT_EQ(suitcase.CurrentState(), &suitcase.GetState<Locked>());

    // The failed change throws before the present state is left, so Locked is still current
    // afterwards.
    EXPECT_THROW(suitcase.ChangeState<Lost>(), std::out_of_range);
    EXPECT_THAT(Engine::Log::Take(),
                ElementsAre(testing::Field(&Engine::LogRecord::Text, testing::EndsWith("Lost is missing"))));
    EXPECT_EQ(suitcase.CurrentState(), &suitcase.GetState<Locked>());
    // Locked doesn't listen to exits, so leaving it writes nothing.
    suitcase.ChangeState<Open>();
    EXPECT_THAT(Read(), ElementsAre("open"));

    // The present state leaves as usual, though another has taken its place.
    suitcase.AddState(std::make_shared<Open>("wide open"));
    // The type is the one of the current state, yet this is a change, because another object is
    // registered for it now.
    suitcase.ChangeState<Open>();
    EXPECT_THAT(Read(), ElementsAre("no more open", "wide open"));
}

} // namespace

} // namespace Ambrell::DesignPatterns
