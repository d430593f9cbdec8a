#pragma once

#include "base/Text/Text.h"
#include "minigames/Dialog/Chat/ChatListView.h"
#include "minigames/Dialog/Chat/ChatPartner.h"
#include "minigames/Dialog/Chat/IDialogViewProvider.h"
#include "ui/images/Image.h"

namespace Tarmora::Dialog
{

// The phone's screen: the header with the other side's portrait and name, and the bubbles below it.
class TelephoneDialogView final : public Engine::Component, public IDialogViewProvider
{
public:
    void ShowDialogMessage(DialogMessage dialogMessage) override;
    void HideLastMessage() override;
    void SetParticipants(const DialogParticipant& user, const DialogParticipant& interlocutor) override;

    static void Describe(Engine::Fields<TelephoneDialogView>& fields);

private:
    Engine::Ref<ChatListView> _chatListView;
    Engine::Ref<Ambrell::UI::Text> _interlocutorName;
    Engine::Ref<Ambrell::UI::Image> _interlocutorAvatar;
    Engine::Ref<ChatPartner> _partner;

    DialogParticipant _user, _interlocutor;
};

} // namespace Tarmora::Dialog
