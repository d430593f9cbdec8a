#pragma once

#include "engine/graphics/SpriteRenderer.h"
#include "ui/elements/Element.h"
#include "ui/recycler/Recyclable.h"

namespace Tarmora::SeatingPeople
{

// The ring under a passenger who waits. It is lent by the recycler.
class CharacterCircle final : public Ambrell::UI::Element, public Ambrell::UI::IReleasable
{
public:
    Engine::SpriteRenderer& Sprite() const;
    void Hide();

    void OnReleased() override;

private:
    mutable Engine::Ref<Engine::SpriteRenderer> _sprite;
};

} // namespace Tarmora::SeatingPeople
