#pragma once

#include "base/ObjectPool/Pooled.h"
#include "ui/elements/Element.h"

namespace Tarmora
{

// A keepsake. Its origin is in its middle, and a collider bounds it.
class CharacterRewardItem final : public Ambrell::UI::Element, public Ambrell::ObjectPool::IReleasable
{
public:
    // As it was made, whatever it is scaled to later.
    const Engine::Vector3& Size3D() const { return _size3D; }

    void OnReleased() override;

private:
    void OnCreated() override;

    Engine::Ref<Engine::Collider> _collider3D;
    Engine::Vector3 _size3D{0};
};

} // namespace Tarmora
