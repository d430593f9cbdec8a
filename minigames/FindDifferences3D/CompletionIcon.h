/*
 * Declares a stamp that keeps hold of the tween that shows it, so that a new show or a release can
 * stop it midway.
 */
#pragma once

#include "engine/graphics/SpriteRenderer.h"
#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

namespace Tarmora::FindDifferences3D
{

// The stamp on a difference that was found.
class CompletionIcon final : public Ambrell::UI::Element, public Ambrell::UI::IReleasable
{
public:
    void Show();
    // Leaves the sprite transparent, but does not touch the scale.
    void OnReleased() override;

    static void Describe(Engine::Fields<CompletionIcon>& fields);

private:
    Engine::Ref<Engine::SpriteRenderer> _sprite;
    Engine::Tween _sequence;
};

} // namespace Tarmora::FindDifferences3D
