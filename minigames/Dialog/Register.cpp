/*
 * Registers the minigame's component types in one table and its asset types in another. A new
 * class of either kind has to join the matching list.
 */
#include "minigames/Dialog/Register.h"

#include "engine/objects/ComponentType.h"
#include "engine/objects/Values.h"
#include "minigames/Dialog/Animations/MessageSoAnimator.h"
#include "minigames/Dialog/Animations/ShakingAnimation.h"
#include "minigames/Dialog/Chat/MessageView.h"
#include "minigames/Dialog/Chat/TelephoneDialogView.h"
#include "minigames/Dialog/GameMode.h"
#include "minigames/Dialog/Graph/DialogResponseHandler.h"

namespace Tarmora::Dialog
{

using namespace Engine;

void Register()
{
    ComponentTypes::Add<GameMode, GameController, TelephoneAnimator, DialogManager, DialogResponseHandler,
                        TelephoneDialogView, ChatListView, ChatPartner, MessageView, MessageSoAnimator, WritingMessage,
                        ShakingAnimation>();
    // DialogState stands beside its two derived states because it is not abstract and can be used
    // by itself. DialogResponse is absent, being a plain value inside a state.
    AssetTypes::Add<GameModeConfig, DialogOptions, DialogState, DialogInterlocutorState, DialogUserState,
                    InterlocutorMessageAnimation, UserMessageAnimation, WritingMessageAnimation>();
}

} // namespace Tarmora::Dialog
