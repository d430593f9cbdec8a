#pragma once

#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

namespace Engine
{

class MeshRenderer;

} // namespace Engine

namespace Tarmora
{

// A smiley that feels for the player.
class SadSmileElement final : public Ambrell::UI::Element, public Ambrell::UI::IRecyclable
{
public:
    Engine::Tween Show(float duration);

    static void Describe(Engine::Fields<SadSmileElement>& fields);

private:
    void OnCreated() override;

    Engine::Ref<Engine::MeshRenderer> _smileMesh;
};

} // namespace Tarmora
