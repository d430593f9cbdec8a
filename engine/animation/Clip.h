#pragma once

#include "engine/animation/Pose.h"
#include "engine/graphics/Model.h"

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

namespace Engine
{

// A joint that clips move, by its name, and what of it they move.
struct ClipJoint
{
    std::string Name;
    bool IsMoved = false, IsTurned = false, IsScaled = false;
};

// A movement for the joints of one controller.
class Clip
{
public:
    // Moves nothing.
    Clip() = default;
    // Joints that are not in the list yet join it. With a choice of names, all others are left alone.
    Clip(std::shared_ptr<const ModelClip> source, std::vector<ClipJoint>& joints,
         std::span<const std::string> chosen = {});

    float Length() const { return _source ? _source->Length : 0; }
    bool Moves(std::size_t joint) const;

    enum class Mode : std::uint8_t
    {
        Set,
        Add // moves them on by what they have moved since the clip's start
    };
    // Puts its joints where they are at a share of its length.
    void Apply(float share, Mode mode, std::span<JointPose> pose) const;

private:
    struct Track
    {
        const ModelMotion* Motion;
        std::uint8_t Joint;
        bool HasTimesOfPrevious;
    };

    std::shared_ptr<const ModelClip> _source;
    std::vector<Track> _tracks;
};

} // namespace Engine
