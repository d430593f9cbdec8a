/*
 * Keeps at most one figure, a copy under this object, and passes triggers to its animator. While
 * there is none, they do nothing.
 */
#include "minigames/Dialog/Chat/ChatPartner.h"

#include "engine/animation/Animator.h"
#include "engine/objects/Values.h"

namespace Tarmora::Dialog
{

using namespace Engine;

void ChatPartner::Describe(Fields<ChatPartner>& fields)
{
    fields.AddOperations<&ChatPartner::Cheer, &ChatPartner::Sulk>();
}

void ChatPartner::Show(Ref<SceneObject> figure)
{
    if (_figure)
        Destroy(*_figure);
    // Otherwise Act would still hold the destroyed figure after a call without a template.
    _figure = {};
    if (figure)
        _figure = Copy(*figure, Object());
}

void ChatPartner::Act(std::string_view trigger)
{
    if (_figure)
        _figure->Get<Animator>()->SetTrigger(trigger);
}

} // namespace Tarmora::Dialog
