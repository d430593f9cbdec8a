/*
 * Switches a character's dance on and off through a flag of its animator.
 */
#include "screens/menu/CharacterPreview.h"

#include "engine/animation/Animator.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

namespace Tarmora
{

void CharacterPreview::Describe(Engine::Fields<CharacterPreview>& fields) { fields.Add<&CharacterPreview::_type>(); }

void CharacterPreview::SetDancing(bool isDancing)
{
    // Looked up on first use and kept, so the dance can be set without any setup call before it.
    if (!_animator)
        _animator = Object().Find<Engine::Animator>();
    _animator->SetBool("IsDance", isDancing);
}

} // namespace Tarmora
