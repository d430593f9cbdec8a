#pragma once

#include "minigames/Dialog/Chat/DialogMessage.h"

namespace Tarmora::Dialog
{

class MessageView;

// Brings a bubble onto the screen, once it is laid out.
class IMessageAnimator
{
public:
    virtual ~IMessageAnimator() = default;

    virtual void Animate(MessageView& messageView, MessageType preset) = 0;
};

} // namespace Tarmora::Dialog
