#pragma once

#include "engine/graphics/SpriteRenderer.h"
#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

namespace Tarmora::FindDifferences3D
{

// The cross where the player has missed. It comes and goes.
class ErrorIcon final : public Ambrell::UI::Element, public Ambrell::UI::IReleasable
{
public:
    void Show();
    void OnReleased() override;

    static void Describe(Engine::Fields<ErrorIcon>& fields);

private:
    Engine::Ref<Engine::SpriteRenderer> _sprite;
    Engine::Tween _sequence;
};

} // namespace Tarmora::FindDifferences3D
