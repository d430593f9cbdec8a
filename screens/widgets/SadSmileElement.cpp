/*
 * Shows a smiley that rocks from its creation on and grows into view whenever Show is called.
 */
#include "screens/widgets/SadSmileElement.h"

#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "screens/widgets/Reveal.h"

namespace Tarmora
{

namespace
{

// The size that Show ends at; it gets there from zero, in the duration plus 0.1.
constexpr float SmileScale = 77;

} // namespace

void SadSmileElement::OnCreated() { Reveal::Rock(_smileMesh->Object()); }

Engine::Tween SadSmileElement::Show(float duration)
{
    return Reveal::Item(_smileMesh->Object(), Engine::Vector3(SmileScale), duration);
}

void SadSmileElement::Describe(Engine::Fields<SadSmileElement>& fields) { fields.Add<&SadSmileElement::_smileMesh>(); }

} // namespace Tarmora
