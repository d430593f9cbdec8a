#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/objects/WiredCall.h"

#include <vector>

namespace Engine
{

// Plays a little scene once, in game time: tracks move objects, and markers call operations. It rests until it is told
// to play, and writes nothing while it rests.
//
//     "_tracks": [{"Target": "Door", "Rotation": [{"Time": 0, "Value": [0, 0, 0]}, {"Time": 1, "Value": [0, 90, 0]}]}],
//     "_markers": [{"Time": 1, "Call": {"target": "Bell", "operation": "Ring"}}]
//
// Keys and markers are listed in the order of their times.
class Timeline final : public Component
{
public:
    struct Key
    {
        float Time = 0;
        Vector3 Value{0, 0, 0};

        static void Describe(Fields<Key>& fields);
    };

    // The target's place in its parent, eased from key to key. What has no keys is left alone.
    struct Track
    {
        Ref<SceneObject> Target;
        std::vector<Key> Position, Rotation, Scale;

        static void Describe(Fields<Track>& fields);
    };

    struct Marker
    {
        float Time = 0;
        WiredCall Call;

        static void Describe(Fields<Marker>& fields);
    };

    // Goes on from where it rests. Once it has ended, it stays there.
    void Play() { _isPlaying = true; }
    // Called by a marker, it stops the timeline at that marker's time.
    void Pause() { _isPlaying = false; }
    bool IsPlaying() const { return _isPlaying && !_hasEnded; }
    float Time() const { return _time; }

    // Moves all that are switched on.
    static void StepAll(float deltaTime);

    static void Describe(Fields<Timeline>& fields);

private:
    void OnEnabled() override;
    void OnDisabled() override;

    void Step(float deltaTime);
    void Show(float time);
    // The time of its last key or marker.
    float Length() const;

    std::vector<Track> _tracks;
    std::vector<Marker> _markers;
    bool _isPlaying = false;

    float _time = 0;
    std::size_t _nextMarker = 0;
    bool _hasEnded = false;
};

} // namespace Engine
