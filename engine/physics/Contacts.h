#pragma once

namespace Engine
{

class Collider;

// Remembers which solid colliders overlap, and tells the components on both sides when two begin to and when they
// part: triggers if one of them is a trigger, contacts if both are solid. Components on the collider's own object hear
// it, and those beside its body.
class Contacts
{
public:
    // After the bodies have moved.
    static void Step();

private:
    struct Pair;
    struct Event;
    struct Watched;
    struct State;
    static State& TheState();

    static void Watch(State& state);
    static void FindParted(State& state);
    static void FindMet(State& state);
    static void Tell(const Event& event);
    static void Tell(const Event& event, Collider& own, Collider& other);
};

} // namespace Engine
