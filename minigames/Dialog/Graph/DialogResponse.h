#pragma once

#include "base/TextLocalizationCore/TextReference.h"
#include "core/kit/GameEvent.h"

namespace Tarmora::Dialog
{

class DialogState;

enum class DialogResponseType : std::int32_t
{
    Message, // is posted into the chat when it is chosen
    Command  // is not
};

// A reply. One without a text gets no button: its event is raised at once, and its next state is not followed.
struct DialogResponse
{
    // A note for whoever edits the conversation.
    std::string Text;
    Ambrell::Localization::TextReference LocalizedText;
    Engine::Ref<DialogState> NextState;
    Engine::Ref<GameEvent> GameResponse;
    DialogResponseType Type = DialogResponseType::Message;

    // In the player's language, and more than white space.
    bool HasText() const;

    static void Describe(Engine::Fields<DialogResponse>& fields);
};

} // namespace Tarmora::Dialog
