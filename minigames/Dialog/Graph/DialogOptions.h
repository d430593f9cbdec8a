#pragma once

#include "minigames/Dialog/Graph/DialogState.h"

namespace Tarmora::Dialog
{

// Whom the player chats with.
enum class DialogType : std::int32_t
{
    Mam,
    Boyfriend
};

// One whole conversation.
class DialogOptions final : public Engine::Asset
{
public:
    DialogType DialogId = DialogType::Mam;
    DialogParticipant User, Interlocutor;
    Engine::Ref<DialogState> InitialState;
    // Where the states stand in the file. They refer to each other by name.
    std::vector<Engine::Ref<DialogState>> States;

    static void Describe(Engine::Fields<DialogOptions>& fields);
};

} // namespace Tarmora::Dialog
