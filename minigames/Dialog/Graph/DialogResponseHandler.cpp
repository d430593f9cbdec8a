/*
 * Offers a state's replies as buttons and carries out the one that is tapped. Replies without a
 * text raise their events during the same pass and take no slot. Choose empties _buttons before it
 * starts the next state, whose replies are counted from slot 0 again.
 */
#include "minigames/Dialog/Graph/DialogResponseHandler.h"

#include "base/Text/Text.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Routine.h"
#include "minigames/Dialog/Graph/DialogState.h"

#include <algorithm>
#include <stdexcept>

namespace Tarmora::Dialog
{

using namespace Engine;

void DialogResponseHandler::Describe(Fields<DialogResponseHandler>& fields)
{
    fields.Add<&DialogResponseHandler::_positions, &DialogResponseHandler::_buttomsParent,
               &DialogResponseHandler::_button>();
}

void DialogResponseHandler::HandleDialogResponse(const std::vector<DialogResponse>& dialogResponses,
                                                 Ref<IDialogManager> dialogManager)
{
    std::size_t index = 0;
    for (const DialogResponse& response : dialogResponses) {
        if (!response.HasText()) {
            if (response.GameResponse)
                response.GameResponse->Raise();
            continue;
        }
        // Put off until the first reply with a text, so a list of mere events makes no buttons.
        if (index == 0)
            CreateButtons(std::min(dialogResponses.size(), _positions.size()));
        // Here index is the next free slot. With four slots, a fifth reply with a text finds index
        // 4 and throws before it can read past the end.
        if (index == _buttons.size())
            throw std::runtime_error("there is no slot for the reply " + response.LocalizedText.Value());
        Ambrell::UI::Button& button = *_buttons[index++];
        button.Label()->SetValue(InCapitals(response.LocalizedText.Value()));
        // The reply is captured by value, so a later tap does not depend on the caller's vector.
        button.ClickOnce.Add(*this, [this, response, dialogManager] { Choose(response, dialogManager); });
    }
}

void DialogResponseHandler::CreateButtons(std::size_t count)
{
    for (std::size_t i = 0; i < count; ++i) {
        Ambrell::UI::Button& button = Copy(*_button, _buttomsParent);
        button.Object().SetPosition(_positions[i]->Position()).SetRotation(Vector3(0));
        _buttons.emplace_back(button);
    }
}

void DialogResponseHandler::Choose(const DialogResponse& response, Ref<IDialogManager> dialogManager)
{
    // The unchosen replies go too. The list must be empty by the time new replies arrive, since
    // CreateButtons appends to it.
    for (const Ref<Ambrell::UI::Button>& button : _buttons)
        Destroy(button->Object());
    _buttons.clear();

    // Posted before the next state starts, so that the player's bubble stands above the answer to
    // it.
    if (response.Type == DialogResponseType::Message)
        dialogManager->ShowDialogMessage({.Message = response.LocalizedText.Value(), .Type = MessageType::User});
    if (response.NextState)
        StartRoutine(*this, response.NextState->Init(dialogManager));
    if (response.GameResponse)
        response.GameResponse->Raise();
}

} // namespace Tarmora::Dialog
