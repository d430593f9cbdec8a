/*
 * Fills the phone's header and turns each message into a row of the chat list. SetParticipants has
 * to come before the first message, since both participants are kept here and one is copied into
 * each message when it is shown. The typing dots are an ordinary row, taken away again by
 * position.
 */
#include "minigames/Dialog/Chat/TelephoneDialogView.h"

#include "engine/objects/Values.h"
#include "minigames/Dialog/Chat/MessageView.h"

namespace Tarmora::Dialog
{

using namespace Engine;

void TelephoneDialogView::Describe(Fields<TelephoneDialogView>& fields)
{
    fields.Add<&TelephoneDialogView::_chatListView, &TelephoneDialogView::_interlocutorName,
               &TelephoneDialogView::_interlocutorAvatar, &TelephoneDialogView::_partner>();
}

void TelephoneDialogView::ShowDialogMessage(DialogMessage dialogMessage)
{
    dialogMessage.DialogParticipant = dialogMessage.Type == MessageType::User ? _user : _interlocutor;
    _chatListView->Add<MessageView, DialogMessage>(dialogMessage, false);
    if (dialogMessage.Type == MessageType::Writing)
        _partner->Talk();
}

// Needs at least one row, as the index is counted from the end: with three rows, row 2 goes.
void TelephoneDialogView::HideLastMessage() { _chatListView->Remove(_chatListView->Count() - 1); }

void TelephoneDialogView::SetParticipants(const DialogParticipant& user, const DialogParticipant& interlocutor)
{
    _user = user;
    _interlocutor = interlocutor;
    _interlocutorName->SetValue(interlocutor.Name);
    _interlocutorAvatar->SetSprite(interlocutor.Avatar);
    _partner->Show(interlocutor.Figure);
}

} // namespace Tarmora::Dialog
