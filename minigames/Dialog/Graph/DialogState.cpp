/*
 * Plays one step of a conversation as a coroutine, which ends by handing its replies to the
 * manager. Whichever reply is chosen names the next state, so the chain goes on from the reply
 * handler and not from here.
 */
#include "minigames/Dialog/Graph/DialogState.h"

#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "engine/tasks/Waits.h"

namespace Tarmora::Dialog
{

using namespace Engine;

namespace
{

constexpr Seconds ReadingTime{0.5};
constexpr Seconds WritingTime{0.5};

} // namespace

void DialogState::Describe(Fields<DialogState>& fields)
{
    fields.Add<&DialogState::Text, &DialogState::LocalizedText, &DialogState::DialogResponses>();
}

Task<> DialogState::Init(Ref<IDialogManager>) { co_return; }

Task<> DialogInterlocutorState::Init(Ref<IDialogManager> dialogManager)
{
    co_await Delay(ReadingTime);
    // Without messages there are no dots either, and the replies come after 0.5 seconds instead of
    // 1.
    if (!LocalizedText.empty()) {
        dialogManager->ShowDialogMessage({.Type = MessageType::Writing});
        co_await Delay(WritingTime);
        // Must come before the messages are added, because it removes whatever row is last.
        dialogManager->HideLastMessage();
    }
    for (const auto& text : LocalizedText)
        dialogManager->ShowDialogMessage({.Message = text.Value(), .Type = MessageType::Interlocutor});
    dialogManager->HandleDialogResponse(DialogResponses, dialogManager);
}

Task<> DialogUserState::Init(Ref<IDialogManager>)
{
    Log::Line("USER");
    co_return;
}

} // namespace Tarmora::Dialog
