#pragma once

#include "minigames/Dialog/Animations/IMessageAnimator.h"
#include "minigames/Dialog/Animations/MessageAnimationSequence.h"

namespace Tarmora::Dialog
{

// Plays on its bubble the animation that data names for the kind of message.
class MessageSoAnimator final : public Engine::Component, public IMessageAnimator
{
public:
    struct MessageAnimation
    {
        MessageType Type = MessageType::User;
        Engine::Ref<MessageAnimationSequence> _messageAnimationSequence;

        static void Describe(Engine::Fields<MessageAnimation>& fields);
    };

    // Throws if there is none for that kind.
    void Animate(MessageView& messageView, MessageType preset) override;

    static void Describe(Engine::Fields<MessageSoAnimator>& fields);

private:
    std::vector<MessageAnimation> _animations;
};

} // namespace Tarmora::Dialog
