#pragma once

#include "minigames/Dialog/Chat/IDialogViewProvider.h"
#include "minigames/Dialog/Graph/DialogResponse.h"

#include <vector>

namespace Tarmora::Dialog
{

class IDialogManager;

// Offers replies to the player, and follows the chosen one.
class IDialogResponseHandler
{
public:
    virtual ~IDialogResponseHandler() = default;

    virtual void HandleDialogResponse(const std::vector<DialogResponse>& dialogResponses,
                                      Engine::Ref<IDialogManager> dialogManager) = 0;
};

// All that a state of a conversation knows of the phone.
class IDialogManager : public IDialogResponseHandler, public IDialogViewProvider
{};

} // namespace Tarmora::Dialog
