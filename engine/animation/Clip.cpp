/*
 * Samples the motions of a model's clip into a pose. The constructor turns each motion it keeps
 * into a track with a place in the controller's joint list, which the clips of one controller
 * share and extend. Apply then finds the two keys around a moment for each track and sets or adds
 * the value between them.
 */
#include "engine/animation/Clip.h"

#include <algorithm>
#include <glm/common.hpp>
#include <glm/gtc/quaternion.hpp>
#include <stdexcept>

namespace Engine
{

namespace
{

// A joint's place has to fit a std::uint8_t, 0 to 255.
constexpr std::size_t MostJoints = 256;

std::uint8_t IndexOf(std::vector<ClipJoint>& joints, const ModelMotion& motion)
{
    auto joint = std::ranges::find(joints, motion.Node, &ClipJoint::Name);
    if (joint == joints.end()) {
        if (joints.size() == MostJoints)
            throw std::runtime_error("it moves too many joints");
        // New joints go to the end, so the places that earlier tracks hold stay right.
        joint = joints.insert(joint, {motion.Node});
    }
    joint->IsMoved |= motion.Kind == MotionKind::Position;
    joint->IsTurned |= motion.Kind == MotionKind::Rotation;
    joint->IsScaled |= motion.Kind == MotionKind::Scale;
    return static_cast<std::uint8_t>(joint - joints.begin());
}

Quaternion ToRotation(const Vector4& value) { return {value.w, value.x, value.y, value.z}; }

// Between which of a motion's values a moment lies.
struct Moment
{
    std::size_t From = 0, To = 0;
    float Share = 0;

    Moment() = default;
    Moment(const std::vector<float>& times, float time)
    {
        // With times 0, 0.5 and 1, the moment 0.75 gives From 1, To 2 and Share 0.5. Before the
        // first key both are 0, after the last both are 2, and Share stays 0.
        const auto next = std::ranges::upper_bound(times, time);
        To = std::min(static_cast<std::size_t>(next - times.begin()), times.size() - 1);
        From = next == times.begin() ? 0 : static_cast<std::size_t>(next - times.begin()) - 1;
        if (From != To)
            Share = (time - times[From]) / (times[To] - times[From]);
    }
};

} // namespace

Clip::Clip(std::shared_ptr<const ModelClip> source, std::vector<ClipJoint>& joints, std::span<const std::string> chosen)
    : _source(std::move(source))
{
    // Tracks point into the motions, which _source keeps alive. A motion without times has no key
    // to show and is left out. The comparison is with the last track kept, before this one is
    // added.
    for (const ModelMotion& motion : _source->Motions)
        if (!motion.Times.empty() && (chosen.empty() || std::ranges::find(chosen, motion.Node) != chosen.end()))
            _tracks.push_back(
                {&motion, IndexOf(joints, motion), !_tracks.empty() && _tracks.back().Motion->Times == motion.Times});
}

bool Clip::Moves(std::size_t joint) const
{
    return std::ranges::any_of(_tracks, [&](const Track& track) { return track.Joint == joint; });
}

void Clip::Apply(float share, Mode mode, std::span<JointPose> pose) const
{
    Moment moment;
    for (const auto& [motion, index, hasTimesOfPrevious] : _tracks) {
        if (!hasTimesOfPrevious)
            moment = Moment(motion->Times, share * Length());
        const Vector4 &start = motion->Values.front(), &from = motion->Values[moment.From],
                      &to = motion->Values[moment.To];
        const float way = motion->IsStepped ? 0 : moment.Share;
        JointPose& joint = pose[index];
        if (motion->Kind == MotionKind::Rotation) {
            const Quaternion turned = Between(ToRotation(from), ToRotation(to), way);
            // Taking off the start first leaves only the turn since then: a clip that goes from 10
            // to 30 degrees about one axis adds 20.
            joint.Rotation = mode == Mode::Set ? turned : joint.Rotation * glm::inverse(ToRotation(start)) * turned;
        } else {
            const Vector3 value(glm::mix(from, to, way));
            Vector3& own = motion->Kind == MotionKind::Position ? joint.Position : joint.Scale;
            own = mode == Mode::Set ? value : own + value - Vector3(start);
        }
    }
}

} // namespace Engine
