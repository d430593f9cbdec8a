#include "engine/physics/Contacts.h"

#include "engine/objects/Guard.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/SeparateLayers.h"
#include "engine/physics/Simulation.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace Engine
{

struct Contacts::Pair
{
    Ref<Collider> One, Other;
    // As it was when they met: who heard "enter" hears "exit" of the same kind.
    bool IsTrigger;
    // They met in the last step, perhaps only in passing.
    bool IsFresh = true;

    // The same whichever of the two is named first.
    std::uint64_t Key() const { return KeyOf(One.Id(), Other.Id()); }
    static std::uint64_t KeyOf(Identity one, Identity other)
    {
        const auto [low, high] = std::minmax(one.Slot, other.Slot);
        return static_cast<std::uint64_t>(high) << 32 | low;
    }
};

struct Contacts::Event
{
    Contacts::Pair Pair;
    bool IsEnter;
};

struct Contacts::Watched
{
    Engine::Collider* Collider;
    // With the way that a fast one came.
    Engine::Bounds Bounds;
    Vector3 Way;
};

struct Contacts::State
{
    std::vector<Pair> Pairs; // by their keys
    std::vector<Event> Events;
    // Of this step.
    std::vector<Watched> Colliders;

    auto Find(std::uint64_t key) { return std::ranges::lower_bound(Pairs, key, {}, &Pair::Key); }
    bool Knows(std::uint64_t key)
    {
        const auto found = Find(key);
        return found != Pairs.end() && found->Key() == key;
    }
};

Contacts::State& Contacts::TheState()
{
    static State& state = *new State;
    return state;
}

namespace
{

// Things that lie on each other may part by a hair without having parted.
constexpr float Epsilon = 0.02f;

float Slack(const Collider& one, const Collider& other)
{
    const auto thickness = [](const Vector3& size) { return std::min({size.x, size.y, size.z}); };
    return Epsilon * std::min(thickness(one.WorldBounds().Size()), thickness(other.WorldBounds().Size()));
}

// Whether they overlap, or did while the first one came its way.
bool Overlap(const Collider& one, const Collider& other, const Vector3& way, float slack)
{
    if (way == Vector3(0) && slack == 0)
        return one.Overlaps(other);
    for (std::size_t i = 0; i < one.PieceCount(); ++i) {
        Hull piece = one.Piece(i);
        if (way != Vector3(0))
            for (std::size_t j = piece.Points.size(); j-- > 0;)
                piece.Points.push_back(piece.Points[j] - way);
        piece.Skin += slack;
        if (other.Overlaps(piece))
            return true;
    }
    return false;
}

bool MayMeet(const Collider& one, const Collider& other)
{
    const Body* body = one.OwnBody();
    return (!body || body != other.OwnBody()) && SeparateLayers::MayMeet(one, other);
}

} // namespace

// Notes what has changed since the last step.
void Contacts::Watch(State& state)
{
    state.Colliders.clear();
    for (Collider* collider : Collider::Running(ColliderKind::Solid)) {
        Collider::Trace& trace = collider->_trace;
        const Bounds& bounds = collider->WorldBounds();
        const std::uint32_t place = collider->Object().PlaceVersion();
        const Vector3 center = bounds.Center();
        const bool wasSeen = trace.Place != 0;

        trace.IsNew = std::exchange(trace.WasSwitchedOn, false);
        const Vector3 way = trace.IsNew || !collider->_isFast ? Vector3(0) : center - trace.Center;
        trace.IsChanged = trace.IsNew || trace.Place != place || trace.Shape != collider->_shapeVersion;
        trace.HasMoved = trace.HasMoved || (wasSeen && trace.Place != place && trace.Center != center);
        trace.Place = place;
        trace.Shape = collider->_shapeVersion;
        trace.Center = center;
        if (collider->_isTouchOnly)
            continue;
        Bounds passed{bounds.Min - way, bounds.Max - way};
        passed.Add(bounds);
        state.Colliders.push_back({collider, passed, way});
    }
}

void Contacts::FindParted(State& state)
{
    std::erase_if(state.Pairs, [&](Pair& pair) {
        const Collider* one = pair.One.Get();
        const Collider* other = pair.Other.Get();
        // Who was switched off meanwhile parts without a word, and meets anew.
        if (!one || !other || !one->IsRunning() || !other->IsRunning() || one->_trace.IsNew || other->_trace.IsNew)
            return true;
        if (!std::exchange(pair.IsFresh, false) && !one->_trace.IsChanged && !other->_trace.IsChanged)
            return false;
        if (Overlap(*one, *other, Vector3(0), pair.IsTrigger ? 0 : Slack(*one, *other)))
            return false;
        if (MayMeet(*one, *other))
            state.Events.push_back({pair, false});
        return true;
    });
}

void Contacts::FindMet(State& state)
{
    const auto meet = [&](Collider& one, Collider& other) {
        const std::uint64_t key = Pair::KeyOf(one.Id(), other.Id());
        const Pair pair{one, other, one.IsTrigger() || other.IsTrigger()};
        state.Pairs.insert(state.Find(key), pair);
        state.Events.push_back({pair, true});
    };
    for (const Simulation::Touch& touch : Simulation::Touches())
        if (!state.Knows(Pair::KeyOf(touch.One.Id(), touch.Other.Id())))
            meet(*touch.One, *touch.Other);

    for (std::size_t i = 0; i < state.Colliders.size(); ++i) {
        const Watched& one = state.Colliders[i];
        if (!one.Collider->_trace.IsChanged)
            continue;
        for (std::size_t j = 0; j < state.Colliders.size(); ++j) {
            const Watched& other = state.Colliders[j];
            if (i == j || !one.Bounds.Intersects(other.Bounds))
                continue;
            // Two that have changed come up twice.
            if (other.Collider->_trace.IsChanged && j < i)
                continue;
            const bool isStill = !one.Collider->_trace.HasMoved && !other.Collider->_trace.HasMoved &&
                                 !one.Collider->OwnBody() && !other.Collider->OwnBody();
            if (isStill || state.Knows(Pair::KeyOf(one.Collider->Id(), other.Collider->Id())) ||
                !MayMeet(*one.Collider, *other.Collider))
                continue;
            if (Overlap(*one.Collider, *other.Collider, one.Way - other.Way, 0))
                meet(*one.Collider, *other.Collider);
        }
    }
}

void Contacts::Step()
{
    State& state = TheState();
    Watch(state);
    FindParted(state);
    FindMet(state);

    // Told last, since handlers may change everything, and may even step by hand.
    std::vector<Event> events = std::exchange(state.Events, {});
    for (const Event& event : events)
        Tell(event);
    // The next step uses its memory again.
    events.clear();
    state.Events = std::move(events);
}

// Both sides hear it even if the first one's handler switches them off; what was switched off before its turn is not
// told at all.
void Contacts::Tell(const Event& event)
{
    const Ref<Collider>& one = event.Pair.One;
    const Ref<Collider>& other = event.Pair.Other;
    if (!one || !other || !one->IsRunning() || !other->IsRunning())
        return;
    Tell(event, *one, *other);
    if (one && other)
        Tell(event, *other, *one);
}

void Contacts::Tell(const Event& event, Collider& own, Collider& other)
{
    // Its memory is handed from one call to the next.
    static std::vector<Ref<Component>> spare;
    std::vector<Ref<Component>> listeners = std::exchange(spare, {});
    const auto add = [&](const SceneObject& object) {
        listeners.insert(listeners.end(), object.Components().begin(), object.Components().end());
    };
    add(own.Object());
    if (const Body* body = own.OwnBody(); body && &body->Object() != &own.Object())
        add(body->Object());

    const Ref<Collider> ownLater = own, otherLater = other;
    for (const Ref<Component>& listener : listeners) {
        if (!listener || !listener->IsRunning() || !ownLater || !otherLater)
            continue;
        Guard(listener.Get(), [&] {
            if (event.Pair.IsTrigger)
                event.IsEnter ? listener->OnTriggerEnter(own, other) : listener->OnTriggerExit(own, other);
            else
                event.IsEnter ? listener->OnContactEnter(own, other) : listener->OnContactExit(own, other);
        });
    }
    listeners.clear();
    spare = std::move(listeners);
}

} // namespace Engine
