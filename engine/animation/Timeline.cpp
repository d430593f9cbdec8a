/*
 * Steps the timelines that are switched on, moving objects along keys and running markers as their
 * times come. StepAll goes through the shared list that OnEnabled and OnDisabled keep, and calls
 * Step under a Guard. Step shows the scene at each marker that is due, runs its call, and then
 * shows the end of the step. Calls may pause or switch off timelines in the middle of this, which
 * the list and the loop allow for.
 */
#include "engine/animation/Timeline.h"

#include "engine/objects/Guard.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <glm/common.hpp>

namespace Engine
{

namespace
{

// Summed frame times fall a hair short of a marker's.
constexpr float Tolerance = 1e-4f;

// One that was switched off leaves a gap until the next step, since a marker may do that in the middle of one.
std::vector<Timeline*>& Running()
{
    // Never freed, so timelines that are switched off while the program exits still find the list.
    static auto& running = *new std::vector<Timeline*>;
    return running;
}

// Needs at least one key. Before the first and after the last, the value stands still. From 0 at
// time 0 to 90 at time 1, the moment 0.25 gives an eased share of about 0.156, so about 14.
Vector3 ValueAt(const std::vector<Timeline::Key>& keys, float time)
{
    const auto next = std::ranges::upper_bound(keys, time, {}, &Timeline::Key::Time);
    if (next == keys.begin())
        return keys.front().Value;
    if (next == keys.end())
        return keys.back().Value;
    const Timeline::Key& last = *std::prev(next);
    return glm::mix(last.Value, next->Value, glm::smoothstep(last.Time, next->Time, time));
}

} // namespace

void Timeline::Key::Describe(Fields<Key>& fields) { fields.Add<&Key::Time, &Key::Value>(); }

void Timeline::Track::Describe(Fields<Track>& fields)
{
    fields.Add<&Track::Target, &Track::Position, &Track::Rotation, &Track::Scale>();
}

void Timeline::Marker::Describe(Fields<Marker>& fields) { fields.Add<&Marker::Time, &Marker::Call>(); }

void Timeline::Describe(Fields<Timeline>& fields)
{
    fields.Add<&Timeline::_tracks, &Timeline::_markers, &Timeline::_isPlaying>();
    fields.AddOperations<&Timeline::Play, &Timeline::Pause>();
}

void Timeline::OnEnabled() { Running().push_back(this); }

// Erasing here would shift the places that the loop in StepAll is counting through.
void Timeline::OnDisabled() { std::ranges::replace(Running(), this, nullptr); }

void Timeline::StepAll(float deltaTime)
{
    std::erase(Running(), nullptr);
    // The count is taken once, so timelines switched on during this step wait for the next. An
    // index survives the list growing, where an iterator might not.
    for (std::size_t i = 0, count = Running().size(); i < count; ++i)
        if (Timeline* timeline = Running()[i])
            Guard(timeline, [&] { timeline->Step(deltaTime); });
}

void Timeline::Step(float deltaTime)
{
    if (!IsPlaying())
        return;
    const float length = Length();
    const float end = std::min(_time + deltaTime, length);
    while (_nextMarker < _markers.size() && _markers[_nextMarker].Time <= end + Tolerance) {
        // Counted on before the call, so Play after a pause doesn't run the same marker again.
        // Objects are shown at the marker's time first, for the call to find them there.
        const Marker& marker = _markers[_nextMarker++];
        Show(marker.Time);
        marker.Call.Run();
        // The rest of the step is dropped, and _time stays at the marker.
        if (!_isPlaying || !IsRunning())
            return;
    }
    Show(end);
    _hasEnded = end >= length;
}

void Timeline::Show(float time)
{
    _time = time;
    for (const Track& track : _tracks) {
        if (!track.Target)
            continue;
        if (!track.Position.empty())
            track.Target->SetLocalPosition(ValueAt(track.Position, time));
        if (!track.Rotation.empty())
            track.Target->SetLocalRotation(ValueAt(track.Rotation, time));
        if (!track.Scale.empty())
            track.Target->SetLocalScale(ValueAt(track.Scale, time));
    }
}

float Timeline::Length() const
{
    // The last entries are the latest only because lists are in the order of their times. Without
    // keys and markers the length is 0, and the timeline ends at its first step.
    float length = _markers.empty() ? 0 : _markers.back().Time;
    for (const Track& track : _tracks)
        for (const std::vector<Key>* keys : {&track.Position, &track.Rotation, &track.Scale})
            if (!keys->empty())
                length = std::max(length, keys->back().Time);
    return length;
}

} // namespace Engine
