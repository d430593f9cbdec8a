#pragma once

#include "engine/objects/Component.h"
#include "minigames/Dialog/Graph/DialogOptions.h"

namespace Tarmora::Dialog
{

// Starts conversations, and hands what their states ask for to the chat view and the reply handler on its own object.
class DialogManager final : public Engine::Component, public IDialogManager
{
public:
    void Init(std::vector<Engine::Ref<DialogOptions>> dialogs) { _dialogs = std::move(dialogs); }
    // These two take the first conversation with that id, and throw if there is none.
    void SetParticipants(DialogType dialogId);
    void StartDialog(DialogType dialogId);

    void HandleDialogResponse(const std::vector<DialogResponse>& dialogResponses,
                              Engine::Ref<IDialogManager> dialogManager) override;
    void ShowDialogMessage(DialogMessage dialogMessage) override;
    void HideLastMessage() override;
    // Throws: the participants are those of a conversation.
    void SetParticipants(const DialogParticipant& user, const DialogParticipant& interlocutor) override;

private:
    void OnCreated() override;

    // The first such component on this object, other than the manager.
    template<class T>
    Engine::Ref<T> FacadePart() const;
    const DialogOptions& DialogOf(DialogType dialogId) const;

    std::vector<Engine::Ref<DialogOptions>> _dialogs;
    Engine::Ref<IDialogViewProvider> _dialogViewProvider;
    Engine::Ref<IDialogResponseHandler> _dialogResponseHandler;
};

} // namespace Tarmora::Dialog
