#pragma once

#include "engine/tweens/Tween.h"
#include "minigames/FoodDiscovery/Insects/Insect.h"

#include <cstddef>
#include <vector>

namespace Tarmora::FoodDiscovery
{

// Climbs over an edge of the tray, and wanders between the foods until a tap turns it on its back. It walks round foods
// and its like. Its `_collider` gives its size; a larger one beside it may take the taps.
class Cockroach final : public Insect
{
public:
    // It keeps clear of the centipede's way along the front edge. Set before Init.
    bool IsExistScolopendra = false;

    void Init(Engine::Collider& tableCollider) override;
    void MoveByPath() override;
    void PauseOrResumeGamePlay(bool isPause) override;

    static void Describe(Engine::Fields<Cockroach>& fields);

private:
    void OnUpdate() override;
    void OnPointerPressed() override;

    // Where it climbs up: away from the others, and where no food bars its way onto the tray.
    void ChooseEntry();
    void GeneratePath();
    bool IsEntryFree();
    // Sets out for a point on the tray, straight or round a corner.
    void ChooseWay();
    // Climbs down where foods have long left it only a lane along a side of the tray.
    bool LeaveLane();
    // Goes by those points to beneath the tray, and climbs up at another place.
    void Retreat(std::vector<Engine::Vector3> way);
    // Where its middle may be on the tray, the nearest point there, and any.
    Engine::Bounds Floor() const;
    Engine::Vector3 Inside(const Engine::Vector3& point) const;
    Engine::Vector3 GetMovePosition() const;
    // How far the nearest other one is from there.
    float RoomAt(const Engine::Vector3& point) const;
    // Nothing bars the straight way there.
    bool CanSetOut(const Engine::Vector3& target);
    // Its body fits past the foods.
    bool IsWayFree(const Engine::Vector3& from, const Engine::Vector3& to);
    // Another one is just ahead, if it sets out for there.
    bool IsAnotherAhead(const Engine::Vector3& target) const;
    // Walks there, and turns that way within so many seconds.
    Engine::Tween Move(const Engine::Vector3& target, float turningTime);

    float _speed = 0.05f;                     // units a second
    Engine::Ref<Engine::SceneObject> _target; // the visible body

    Engine::Ref<Engine::Collider> _tableCollider;
    // It ends beside the tray's edge, and then on top of it.
    std::vector<Engine::Vector3> _startPath;
    std::size_t _nextPoint = 0;
    // It walks straight to the first, and from there to the second.
    Engine::Vector3 _corner{0, 0, 0}, _goal{0, 0, 0};
    Engine::Bounds _haunt; // where it has been in the last seconds
    double _secondsInHaunt = 0;
    std::vector<Engine::Ref<Engine::Collider>> _taken; // the foods on a way
    std::vector<Engine::Ref<Cockroach>> _others;
    Engine::Vector3 _halfSize{0, 0, 0};
    Engine::Tween _moveSequence;
};

} // namespace Tarmora::FoodDiscovery
