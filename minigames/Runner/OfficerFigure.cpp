#include "minigames/Runner/OfficerFigure.h"

#include "engine/graphics/Renderer.h"
#include "engine/objects/Numbers.h"
#include "engine/platform/Clock.h"
#include "minigames/Runner/Character.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::Runner
{

using namespace Engine;

namespace
{

constexpr float SideStep = 1.3f;
constexpr float TopSpeed = 11, SideSpeed = 6;
// With his elbows.
constexpr float HalfWidth = 0.52f;
// How far he is ahead of the chaser: beside the rider's line, on it, where he would hide the rider, and after a crash.
constexpr float SideLead = 0.7f, LineLead = -0.7f, CatchLead = -0.6f;
constexpr float LeadSpeed = 3.5f;
// How far ahead he looks for obstacles.
constexpr float ChaseSight = 3.5f, CatchSight = 0.3f;

} // namespace

void OfficerFigure::Init(const SceneObject& pack, const std::vector<Ref<Star>>& stars)
{
    _stars = stars;
    _animator = Object().Get<Animator>();
    // Colliders are smaller than what is seen.
    for (const Ref<Collider>& obstacle : pack.FindAll<Collider>()) {
        Engine::Bounds& look = _obstacles.emplace_back();
        for (const Ref<Renderer>& part : obstacle->Object().FindAll<Renderer>())
            look.Add(part->WorldBounds());
    }
}

void OfficerFigure::Catch()
{
    _isCatching = true;
    _animator->SetTrigger("Skid");
}

void OfficerFigure::SetPaused(bool isPaused)
{
    SetEnabled(!isPaused);
    _animator->SetPaused(isPaused);
}

void OfficerFigure::OnLateUpdate()
{
    const auto seconds = static_cast<float>(Clock::FrameTime());
    if (!_chaser || seconds <= 0)
        return;
    ClearStars();
    const Vector3 chaser = _chaser->Position();
    const float room = _side < 0 ? chaser.x - Character::MinX : Character::MaxX - chaser.x;
    if (room < SideStep * 0.6f)
        _side = -_side;

    const Vector3 from = Object().Position();
    const float freeX = FindFreeX(from.z);
    const float aside = std::min(std::abs(freeX - chaser.x), std::abs(from.x - chaser.x));
    _lead = MoveTowards(_lead, std::lerp(LineLead, SideLead, InverseLerp(0.5f, SideStep, aside)), LeadSpeed * seconds);
    const float advance = std::clamp(chaser.z + (_isCatching ? CatchLead : _lead) - from.z, 0.0f, TopSpeed * seconds);
    _animator->SetFloat("Speed", advance / seconds);
    if (advance < 0.001f && !_isCatching)
        return;
    const float sideways = std::clamp((freeX - from.x) * 9, -SideSpeed, SideSpeed) * seconds;
    const float heading = glm::degrees(std::atan2(sideways, Character::SpeedZ * seconds));
    const float yaw = std::remainder(Object().EulerAngles().y, 360.0f);
    // Along an obstacle that he would run into, and to a halt in a corner.
    for (const Vector3 step : {Vector3(sideways, 0, advance), Vector3(sideways, 0, 0), Vector3(0, 0, advance)})
        if (!IsBlocked(from + step)) {
            Object().SetPosition(from + step);
            break;
        }
    Object().SetRotation(Vector3(0, MoveTowards(yaw, heading, 240 * seconds), 0));
}

// The first free line, from his own side of the chaser over to the other, and then further out.
float OfficerFigure::FindFreeX(float z) const
{
    constexpr float TrackWidth = Character::MaxX - Character::MinX;
    // Beside the fallen rider he may stand at the very edge.
    const float margin = _isCatching ? 0.35f : 0;
    for (const float step : {-0.2f, 0.2f})
        for (float aside = SideStep; std::abs(aside) < TrackWidth; aside += step) {
            const float x =
                std::clamp(_chaser->Position().x + _side * aside, Character::MinX - margin, Character::MaxX + margin);
            const bool hidesRider = _isCatching && std::abs(x - _chaser->Position().x) < 1;
            if (!hidesRider && IsFree(x, z))
                return x;
        }
    return Object().Position().x;
}

// Nothing stands on that line ahead of him, nor beside him on the way over to it.
bool OfficerFigure::IsFree(float x, float z) const
{
    const float sight = _isCatching ? CatchSight : ChaseSight;
    const float now = Object().Position().x;
    return std::ranges::none_of(_obstacles, [&](const Engine::Bounds& obstacle) {
        if (obstacle.Max.z < z - HalfWidth || obstacle.Min.z > z + sight)
            return false;
        const bool isOnLine = x > obstacle.Min.x - HalfWidth && x < obstacle.Max.x + HalfWidth;
        const bool isBetween = (x < obstacle.Center().x) != (now < obstacle.Center().x);
        return isOnLine || (isBetween && obstacle.Min.z < z + HalfWidth);
    });
}

bool OfficerFigure::IsBlocked(const Vector3& place) const
{
    return std::ranges::any_of(_obstacles, [&](const Engine::Bounds& obstacle) {
        const Vector3 off = glm::abs(place - obstacle.Center()) - obstacle.Size() / 2.0f;
        return std::max(off.x, off.z) < HalfWidth;
    });
}

void OfficerFigure::ClearStars()
{
    // Once he has stopped, none peeps out from behind him either.
    const Vector2 reach(1.05f, _isCatching ? 3.6f : 1.4f);
    std::erase_if(_stars, [&](const Ref<Star>& star) {
        const Vector3 off = glm::abs(star->Object().Position() - Object().Position());
        const bool isInWay = off.x < reach.x && off.z < reach.y;
        if (isInWay)
            star->Vanish();
        return isInWay;
    });
}

} // namespace Tarmora::Runner
