/*
 * Looks a conversation up by its id, starts its first state, and forwards what the states ask for.
 * OnCreated finds the view and the reply handler on the same object, and Init has to supply the
 * conversations before one is shown or started. The first state gets this manager as its
 * IDialogManager, and later states get the same one through the reply handler.
 */
#include "minigames/Dialog/Graph/DialogManager.h"

#include "engine/objects/EnumNames.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Routine.h"

#include <stdexcept>

namespace Tarmora::Dialog
{

using namespace Engine;

template<class T>
Ref<T> DialogManager::FacadePart() const
{
    // The manager implements both interfaces itself, so the cast would succeed for it too. Without
    // the second test it could find itself and forward its calls to itself without end.
    for (Component* component : Object().Components())
        if (T* part = dynamic_cast<T*>(component); part && component != this)
            return {part, component->Id()};
    throw std::runtime_error("there is no " + std::string(TypeName<T>()) + " beside the dialog manager");
}

void DialogManager::OnCreated()
{
    // A missing part throws here, at creation, and not at the first message.
    _dialogResponseHandler = FacadePart<IDialogResponseHandler>();
    _dialogViewProvider = FacadePart<IDialogViewProvider>();
}

const DialogOptions& DialogManager::DialogOf(DialogType dialogId) const
{
    for (const Ref<DialogOptions>& dialog : _dialogs)
        if (dialog->DialogId == dialogId)
            return *dialog;
    throw std::runtime_error("there is no conversation with " + NameOf(dialogId));
}

void DialogManager::SetParticipants(DialogType dialogId)
{
    const DialogOptions& dialog = DialogOf(dialogId);
    _dialogViewProvider->SetParticipants(dialog.User, dialog.Interlocutor);
}

void DialogManager::StartDialog(DialogType dialogId)
{
    StartRoutine(*this, DialogOf(dialogId).InitialState->Init({this, Id()}));
}

void DialogManager::HandleDialogResponse(const std::vector<DialogResponse>& dialogResponses,
                                         Ref<IDialogManager> dialogManager)
{
    _dialogResponseHandler->HandleDialogResponse(dialogResponses, dialogManager);
}

void DialogManager::ShowDialogMessage(DialogMessage dialogMessage)
{
    _dialogViewProvider->ShowDialogMessage(std::move(dialogMessage));
}

void DialogManager::HideLastMessage() { _dialogViewProvider->HideLastMessage(); }

void DialogManager::SetParticipants(const DialogParticipant&, const DialogParticipant&)
{
    throw std::logic_error("the dialog manager sets participants by a conversation's id only");
}

} // namespace Tarmora::Dialog
