#pragma once

#include "engine/tweens/Tween.h"
#include "minigames/FoodDiscovery/Insects/Insect.h"

#include <array>
#include <cstddef>
#include <vector>

namespace Tarmora::FoodDiscovery
{

// Climbs over an edge of the tray, and wanders between the foods until a tap turns it on its back. Its `_collider`
// gives its size; a larger one beside it may take the taps.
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

    void GeneratePath();
    // Where it walks next: past the foods if it soon finds such a way, else beneath them.
    Engine::Vector3 GetRandomPoint();
    // Any point on the tray.
    Engine::Vector3 GetMovePosition() const;
    // Its body fits past the foods.
    bool IsWayFree(const Engine::Vector3& target);
    // Walks there, and turns that way within so many seconds.
    Engine::Tween Move(const Engine::Vector3& target, float turningTime);

    float _speed = 0.05f;                     // units a second
    Engine::Ref<Engine::SceneObject> _target; // the visible body

    Engine::Ref<Engine::Collider> _tableCollider;
    // Beside the tray's edge, then on top of it.
    std::array<Engine::Vector3, 2> _startPath{};
    std::size_t _nextPoint = 0;
    std::vector<Engine::Ref<Engine::Collider>> _taken; // the foods on a way
    Engine::Vector3 _halfSize{0, 0, 0};
    Engine::Tween _moveSequence;
};

} // namespace Tarmora::FoodDiscovery
