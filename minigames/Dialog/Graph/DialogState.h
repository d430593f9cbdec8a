#pragma once

#include "engine/tasks/Task.h"
#include "minigames/Dialog/Graph/IDialogManager.h"

namespace Tarmora::Dialog
{

// A point in a conversation: what the other side writes, and the replies to it.
class DialogState : public Engine::Asset
{
public:
    // Notes for whoever edits the conversation.
    std::vector<std::string> Text;
    std::vector<Ambrell::Localization::TextReference> LocalizedText;
    std::vector<DialogResponse> DialogResponses;

    // A state outlives the level, so the caller starts this as a routine of one of its components.
    virtual Engine::Task<> Init(Engine::Ref<IDialogManager> dialogManager);

    static void Describe(Engine::Fields<DialogState>& fields);
};

// The dots blink, all messages come at once, and the replies are offered.
class DialogInterlocutorState final : public DialogState
{
public:
    Engine::Task<> Init(Engine::Ref<IDialogManager> dialogManager) override;
};

// Shows nothing and offers nothing: the conversation stops here.
class DialogUserState final : public DialogState
{
public:
    Engine::Task<> Init(Engine::Ref<IDialogManager> dialogManager) override;
};

} // namespace Tarmora::Dialog
