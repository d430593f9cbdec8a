/*
 * Describes the sides of a conversation and prepares texts for display.
 */
#include "minigames/Dialog/Chat/DialogMessage.h"

#include "engine/objects/Values.h"
#include "engine/platform/Text.h"

#include <algorithm>

namespace Tarmora::Dialog
{

using namespace Engine;

void DialogParticipant::Describe(Fields<DialogParticipant>& fields)
{
    fields
        .Add<&DialogParticipant::Name, &DialogParticipant::Avatar, &DialogParticipant::Background,
             &DialogParticipant::TextColor>()
        .AddOptional<&DialogParticipant::Figure>();
}

std::string InCapitals(std::string_view text)
{
    // Without a "<" find returns npos, which substr would reject by throwing. The minimum turns it
    // into the length, so the second part is empty.
    const std::size_t markup = std::min(text.find('<'), text.size());
    return UpperCase(text.substr(0, markup)).append(text.substr(markup));
}

} // namespace Tarmora::Dialog
