#pragma once

#include "engine/graphics/SpriteRenderer.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"
#include "ui/recycler/Recyclable.h"

namespace Tarmora::SeatingPeople
{

// The ring under a passenger who waits. A touch on it is one on him. It is lent by the recycler.
class CharacterCircle final : public Ambrell::UI::Element,
                              public Ambrell::UI::IReleasable,
                              public virtual Ambrell::UI::IControl
{
public:
    Engine::SpriteRenderer& Sprite() const;
    // It takes no more touches.
    void Hide();

    void OnReleased() override;

private:
    mutable Engine::Ref<Engine::SpriteRenderer> _sprite;
};

} // namespace Tarmora::SeatingPeople
