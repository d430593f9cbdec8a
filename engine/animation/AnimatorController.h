#pragma once

#include "engine/animation/Clip.h"

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Engine
{

template<class T>
class Fields;

enum class ParameterKind : std::uint8_t
{
    Float,
    Bool,
    Trigger
};

// How a kind of figure or thing moves: the states it can be in, each with a clip, and what leads from one to another.
// Animators share it; numbers in it are places in its lists, -1 is none.
//
//     {
//         "Model": "/models/FigureClips",
//         "Parameters": {"Speed": 0, "IsDance": false, "Happy": "Trigger"},
//         "Layers": [{
//             "States": {"Stand": {}, "Walk": {}, "Cheer": {"Then": "Stand"}},
//             "Transitions": [{"From": "Stand", "To": "Walk", "When": "Speed"}, ...]
//         }]
//     }
//
// "Model" is a model with clips, or a folder with one file for each clip. A state plays the clip of its own name, or
// the one in its "Clip": another name, or the path of a clip's file, such as "/models/Runner/Clips/Crouch".
class AnimatorController
{
public:
    // "Animators/Passenger" for assets/Animators/Passenger.animator. The same path gives the same controller, for
    // as long as somebody holds it. Mistakes are logged with their places; what they concern is left out.
    static std::shared_ptr<const AnimatorController> Load(const std::string& path);

    struct Parameter
    {
        std::string Name;
        ParameterKind Kind = ParameterKind::Float;
        float Start = 0;
    };

    // "Speed", or "Speed > 0.5": a parameter that is above a value, which is 0 without a word.
    struct Condition
    {
        int Parameter = -1;
        float Above = 0;
    };

    // A way out of a state, open while the first condition holds and the second doesn't.
    struct Exit
    {
        int To = 0;
        Condition When;
        Condition Unless;
    };

    struct State
    {
        std::string Name;
        Engine::Clip Clip;
        // A float that is the place in the clip, from 0 to 1. Without one, time passes.
        int By = -1;
        // What follows when the clip has ended.
        int Then = -1;
        bool Loops = true;
        float Speed = 1;
        // Seconds from the pose before into this state.
        float Blend = 0.15f;
        // The first open one is taken.
        std::vector<Exit> Exits;

        static void Describe(Fields<State>& fields);
    };

    // Moves its joints on top of the layers before it.
    struct Layer
    {
        float Weight = 1;
        // Its clips add what they have moved since their start to the pose below, instead of replacing it.
        bool Adds = false;
        // The first one is where it begins.
        std::vector<State> States;
        std::vector<std::uint8_t> Joints;

        int FindState(std::string_view name) const;
        static void Describe(Fields<Layer>& fields);
    };

    std::string Path;
    std::vector<Parameter> Parameters;
    std::vector<ClipJoint> Joints;
    std::vector<Layer> Layers;

    int FindParameter(std::string_view name) const;
    bool IsTrigger(int parameter) const;
};

} // namespace Engine
