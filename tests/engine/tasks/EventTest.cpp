/*
 * Checks how events call their handlers and how handlers end. Handlers are added with an owner or
 * as free functions, and each writes into the shared list Heard, whose order shows who ran and
 * when. Many cases change the event while it is being raised: handlers come and go, owners die,
 * and even the event itself is destroyed. Raise empties the list first, so its result belongs to
 * that raise alone.
 */
#include "engine/tasks/Event.h"

#include "engine/platform/Log.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

namespace
{

using testing::ElementsAre;

// Shared by all handlers, so SetUp empties it before each test.
std::vector<std::string> Heard;

// Writes down what it hears.
class Listener : public Engine::Tracked
{
public:
    explicit Listener(std::string name) : Name(std::move(name)) {}

    void OnNothing() { Heard.push_back(Name); }
    void OnNumber(int number) { Heard.push_back(Name + std::to_string(number)); }
    void OnBoth(int number, const std::string& text) { Heard.push_back(Name + std::to_string(number) + text); }
    void OnFailure() { throw std::runtime_error("failed"); }

    std::string Name;
};

void OnAnything() { Heard.push_back("function"); }

// Has no tracked base class. Its Lifetime member is what lets an event notice its end.
struct Plain
{
    void OnNumber(int number) { Heard.push_back("plain" + std::to_string(number)); }

    Engine::Lifetime Lifetime;
};

class EventTest : public testing::Test
{
protected:
    void SetUp() override { Heard.clear(); }

    std::vector<std::string> Raise()
    {
        Heard.clear();
        Changed(1, "!");
        return Heard;
    }

    Engine::Event<int, const std::string&> Changed;
    // Declared after the event and so destroyed before it, which means that owners end while the
    // event still knows them.
    Listener A{"a"}, B{"b"}, C{"c"}, D{"d"};
};

TEST_F(EventTest, HandlersTakeTheFirstArgumentsThatTheyWant)
{
    Plain plain;
    // A handler may take both arguments, just the first or none. The closure below takes the
    // number and drops the text.
    Changed.Add<&Listener::OnBoth>(A);
    Changed.Add<&Listener::OnNumber>(B);
    Changed.Add<&Listener::OnNothing>(C);
    Changed.Add<&Plain::OnNumber>(plain);
    Changed.Add<&OnAnything>();
    Changed.Add(D, [](int number) { Heard.push_back("closure" + std::to_string(number)); });
    EXPECT_THAT(Raise(), ElementsAre("a1!", "b1", "c", "plain1", "function", "closure1"));

    Changed.Remove<&OnAnything>();
    Changed.Remove<&Plain::OnNumber>(plain);
    // A was added with OnBoth, not OnNumber, so this finds nothing and changes nothing.
    Changed.Remove<&Listener::OnNumber>(A);
    EXPECT_THAT(Raise(), ElementsAre("a1!", "b1", "c", "closure1"));
    Changed.Clear();
    EXPECT_THAT(Raise(), ElementsAre());
}

TEST_F(EventTest, WhatIsAddedTwiceRunsTwiceAndIsRemovedOnce)
{
    Changed.Add<&Listener::OnNothing>(A);
    Changed.Add<&Listener::OnNothing>(B);
    Changed.Add<&Listener::OnNothing>(A);
    EXPECT_THAT(Raise(), ElementsAre("a", "b", "a"));
    // Removes the last of the two equal handlers. Removing the first would leave "b", "a".
    Changed.Remove<&Listener::OnNothing>(A);
    EXPECT_THAT(Raise(), ElementsAre("a", "b"));
}

TEST_F(EventTest, ChangesDuringARaise)
{
    Changed.Add<&Listener::OnNothing>(A);
    // The flag lives in the closure and must survive the changes that the closure makes to the
    // event while it runs.
    Changed.Add(B, [this, isFirst = true]() mutable {
        Heard.push_back("b");
        if (!std::exchange(isFirst, false))
            return;
        Changed.Remove<&Listener::OnNothing>(C);
        // Adds and removes far more handlers than there were, so the list changes heavily while it
        // is being walked. No C is left afterwards.
        for (int i = 0; i < 20; ++i)
            Changed.Add<&Listener::OnNothing>(C);
        for (int i = 0; i < 20; ++i)
            Changed.Remove<&Listener::OnNothing>(C);
        Changed.Add<&Listener::OnNothing>(D);
    });
    Changed.Add<&Listener::OnNothing>(C);
    // C was removed before its turn and is not heard. D was added during the raise and has its
    // turn from the next one on.
    EXPECT_THAT(Raise(), ElementsAre("a", "b"));
    EXPECT_THAT(Raise(), ElementsAre("a", "b", "d"));

    Changed.Add(A, [this] { Changed.Clear(); });
    Changed.Add<&Listener::OnNothing>(C);
    // Clearing takes effect at once, so the C added after it is no longer reached.
    EXPECT_THAT(Raise(), ElementsAre("a", "b", "d"));
    EXPECT_THAT(Raise(), ElementsAre());
}

TEST_F(EventTest, AnErrorIsLoggedAndTheNextHasItsTurn)
{
    auto gone = std::make_unique<Listener>("gone");
    Changed.Add<&Listener::OnFailure>(A);
    // The closure destroys its own owner and then throws, so its error has to be logged when the
    // owner is already gone.
    Changed.Add(*gone, [&] {
        gone.reset();
        throw std::runtime_error("failed as well");
    });
    Changed.Add<&Listener::OnNothing>(B);
    Engine::Log::Take();
    EXPECT_THAT(Raise(), ElementsAre("b"));
    EXPECT_EQ(Engine::Log::Take().size(), 2u);
}

TEST_F(EventTest, AHandlerEndsWithItsOwner)
{
    auto early = std::make_unique<Listener>("early");
    auto late = std::make_unique<Listener>("late");
    auto plain = std::make_unique<Plain>();
    Changed.Add<&Listener::OnNothing>(*early);
    Changed.Add<&Plain::OnNumber>(*plain);
    // The late one dies during the raise, just before its turn, while the other two are gone
    // before the raise begins. This closure writes nothing, so the list stays empty.
    Changed.Add(A, [&] { late.reset(); });
    Changed.Add<&Listener::OnNothing>(*late);
    early.reset();
    plain.reset();
    EXPECT_THAT(Raise(), ElementsAre());
}

TEST_F(EventTest, AHandlerMayDestroyTheEvent)
{
    auto byValue = std::make_unique<Engine::Event<std::string>>();
    // The argument is taken by value and outlives the event, so the remaining handler can still be
    // told.
    byValue->Add(A, [&] { byValue.reset(); });
    byValue->Add(B, [](const std::string& text) { Heard.push_back(text); });
    (*byValue)("still told");
    EXPECT_THAT(Heard, ElementsAre("still told"));

    // The text goes with the event, so that nobody may look at it any more.
    struct Raiser
    {
        std::string Text = "gone";
        Engine::Event<const std::string&> Changed;
    };
    auto byReference = std::make_unique<Raiser>();
    byReference->Changed.Add(A, [&] { byReference.reset(); });
    byReference->Changed.Add(B, [](const std::string& text) { Heard.push_back(text); });
    byReference->Changed(byReference->Text);
    // Still the entry from the first half: B was not called with a reference to text that is gone.
    EXPECT_THAT(Heard, ElementsAre("still told"));
}

TEST_F(EventTest, HandlersOfAOnceEventAreToldOnce)
{
    Engine::OnceEvent<> clicked;
    clicked.Add(A, [&] {
        Heard.push_back("once");
        // Even a handler added during the raise is not told by the second one.
        clicked.Add<&Listener::OnNothing>(B);
    });
    clicked.Add<&Listener::OnNothing>(C);
    clicked();
    clicked();
    EXPECT_THAT(Heard, ElementsAre("once", "c"));
}

} // namespace
