/*
 * Separates those who run a conversation from the view that shows it.
 */
#pragma once

#include "minigames/Dialog/Chat/DialogMessage.h"

namespace Tarmora::Dialog
{

// Shows a conversation.
class IDialogViewProvider
{
public:
    virtual ~IDialogViewProvider() = default;

    // It is taken by value, so the caller's message stays untouched.
    virtual void ShowDialogMessage(DialogMessage dialogMessage) = 0;
    virtual void HideLastMessage() = 0;
    virtual void SetParticipants(const DialogParticipant& user, const DialogParticipant& interlocutor) = 0;
};

} // namespace Tarmora::Dialog
