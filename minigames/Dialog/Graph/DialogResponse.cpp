/*
 * Describes a reply, whose next state and game event are optional, and tells whether it gets a
 * button.
 */
#include "minigames/Dialog/Graph/DialogResponse.h"

#include "engine/objects/Values.h"
#include "engine/platform/Text.h"
#include "minigames/Dialog/Graph/DialogState.h"

namespace Tarmora::Dialog
{

using namespace Engine;

void DialogResponse::Describe(Fields<DialogResponse>& fields)
{
    fields.Add<&DialogResponse::Text, &DialogResponse::LocalizedText, &DialogResponse::Type>()
        .AddOptional<&DialogResponse::NextState, &DialogResponse::GameResponse>();
}

// Judged by the localized value and not by the note in Text, which may be filled in all the same.
bool DialogResponse::HasText() const { return !Trim(LocalizedText.Value()).empty(); }

} // namespace Tarmora::Dialog
