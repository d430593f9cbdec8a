/*
 * Finds the first entry for the kind of message and starts its sequence as a routine. Animate
 * itself returns without waiting for the end of it.
 */
#include "minigames/Dialog/Animations/MessageSoAnimator.h"

#include "engine/objects/EnumNames.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Routine.h"
#include "minigames/Dialog/Chat/MessageView.h"

#include <algorithm>
#include <stdexcept>

namespace Tarmora::Dialog
{

using namespace Engine;

void MessageSoAnimator::MessageAnimation::Describe(Fields<MessageAnimation>& fields)
{
    fields.Add<&MessageAnimation::Type, &MessageAnimation::_messageAnimationSequence>();
}

void MessageSoAnimator::Describe(Fields<MessageSoAnimator>& fields) { fields.Add<&MessageSoAnimator::_animations>(); }

void MessageSoAnimator::Animate(MessageView& messageView, MessageType preset)
{
    // If a kind is listed twice, the first entry wins.
    const auto animation = std::ranges::find(_animations, preset, &MessageAnimation::Type);
    if (animation == _animations.end())
        throw std::runtime_error("the bubble has no animation for " + NameOf(preset));
    // The entry has to name a sequence, because it is used without a check.
    StartRoutine(*this, animation->_messageAnimationSequence->Animate(messageView));
}

} // namespace Tarmora::Dialog
