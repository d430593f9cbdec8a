/*
 * Describes the fields of a conversation, none of them as optional, so that its data can be read.
 */
#include "minigames/Dialog/Graph/DialogOptions.h"

#include "engine/objects/Values.h"

namespace Tarmora::Dialog
{

using namespace Engine;

void DialogOptions::Describe(Fields<DialogOptions>& fields)
{
    fields.Add<&DialogOptions::DialogId, &DialogOptions::User, &DialogOptions::Interlocutor,
               &DialogOptions::InitialState, &DialogOptions::States>();
}

} // namespace Tarmora::Dialog
