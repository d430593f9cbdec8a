#pragma once

#include "engine/animation/Animator.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider.h"
#include "minigames/Runner/Star.h"

#include <vector>

namespace Tarmora::Runner
{

// What is seen of the officer. The chase goes straight at the rider, at his height; the figure runs along with it on
// the ground, to one side so as not to hide the rider, and around the obstacles. Where these force him behind the
// rider, he drops back. The stars in his way vanish.
class OfficerFigure final : public Engine::Component
{
public:
    void Init(const Engine::SceneObject& pack, const std::vector<Engine::Ref<Star>>& stars);
    // Until then he stands where the scene has put him.
    void StartChase(Engine::SceneObject& chaser) { _chaser = chaser; }
    // He skids to a halt, short of where the rider lands.
    void Catch();
    void SetPaused(bool isPaused);

private:
    void OnLateUpdate() override;
    float FindFreeX(float z) const;
    bool IsFree(float x, float z) const;
    bool IsBlocked(const Engine::Vector3& place) const;
    void ClearStars();

    Engine::Ref<Engine::SceneObject> _chaser;
    Engine::Ref<Engine::Animator> _animator;
    // As they are seen.
    std::vector<Engine::Bounds> _obstacles;
    // Those that he hasn't met.
    std::vector<Engine::Ref<Star>> _stars;
    // -1 is left of the chaser, 1 right.
    float _side = -1;
    // How far he is ahead of the chaser.
    float _lead = 0;
    bool _isCatching = false;
};

} // namespace Tarmora::Runner
