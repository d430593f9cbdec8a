#pragma once

#include "minigames/Dialog/Graph/IDialogManager.h"
#include "screens/views/Button.h"

namespace Tarmora::Dialog
{

// Turns replies into buttons, and a tap on one into the player's message, the next state and the game event.
class DialogResponseHandler final : public Engine::Component, public IDialogResponseHandler
{
public:
    // Throws if there are more replies with a text than slots.
    void HandleDialogResponse(const std::vector<DialogResponse>& dialogResponses,
                              Engine::Ref<IDialogManager> dialogManager) override;

    static void Describe(Engine::Fields<DialogResponseHandler>& fields);

private:
    void CreateButtons(std::size_t count);
    void Choose(const DialogResponse& response, Engine::Ref<IDialogManager> dialogManager);

    // The slots of the buttons, from the top down.
    std::vector<Engine::Ref<Engine::SceneObject>> _positions;
    Engine::Ref<Engine::SceneObject> _buttomsParent;
    Engine::Ref<Ambrell::UI::Button> _button;

    std::vector<Engine::Ref<Ambrell::UI::Button>> _buttons;
};

} // namespace Tarmora::Dialog
