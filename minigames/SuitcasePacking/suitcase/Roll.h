#pragma once

#include "engine/animation/Animator.h"
#include "minigames/SuitcasePacking/Entity.h"
#include "minigames/SuitcasePacking/suitcase/Cloth.h"

namespace Tarmora::SuitcasePacking
{

// The rolled cloth, and as much of it as has been spread.
class Roll final : public Entity
{
public:
    void SetColor(const Engine::Color& color) { Dye(*_mesh, color); }
    // 0 rolled up, 1 spread.
    void SetProgress(float value);

    static void Describe(Engine::Fields<Roll>& fields);

private:
    void OnCreated() override { SetProgress(0); }

    Engine::Ref<Engine::Animator> _animator;
    Engine::Ref<Engine::Renderer> _mesh;
};

} // namespace Tarmora::SuitcasePacking
