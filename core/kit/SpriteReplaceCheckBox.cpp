/*
 * Swaps the picture of a check box through a handler on its Changed event.
 */
#include "core/kit/SpriteReplaceCheckBox.h"

#include "engine/graphics/Sprite.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"

namespace Bistrova
{

// Nothing is shown here, so the sprite keeps its picture until Changed first tells a value.
void SpriteReplaceCheckBox::OnCreated() { Changed.Add<&SpriteReplaceCheckBox::ShowValue>(*this); }

void SpriteReplaceCheckBox::ShowValue(bool value) { _sprite->SetSprite(value ? _onSprite : _offSprite); }

void SpriteReplaceCheckBox::Describe(Engine::Fields<SpriteReplaceCheckBox>& fields)
{
    fields.Base<CheckBox>();
    fields
        .Add<&SpriteReplaceCheckBox::_sprite, &SpriteReplaceCheckBox::_onSprite, &SpriteReplaceCheckBox::_offSprite>();
}

} // namespace Bistrova
