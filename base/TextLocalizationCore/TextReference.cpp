/*
 * Turns a reference into its words, and converts it between the id that code holds and the key
 * that data spells. The words are looked up when they are asked for, so a reference that is kept
 * follows a change of language.
 */
#include "base/TextLocalizationCore/TextReference.h"

#include "base/TextLocalizationCore/Asset.h"
#include "base/TextLocalizationCore/TextLocalization.h"
#include "engine/objects/Data.h"
#include "engine/objects/DataWriter.h"
#include "engine/objects/Reading.h"

namespace Ambrell::Localization
{

const std::string& TextReference::Value() const
{
    static const std::string none;
    return _id == 0 ? none : TextLocalization::GetTranslations(_id);
}

} // namespace Ambrell::Localization

using Ambrell::Localization::TextReference;

void Engine::ValueTraits<TextReference>::Read(TextReference& value, const Data& data, Reading&)
{
    const std::string_view key = data.AsText();
    const auto* const entry = Ambrell::Localization::Asset::Instance().GetEntry(key);
    // An unknown key becomes the empty reference, with a report. An empty key becomes the same
    // without one, as it is a valid way to refer to nothing.
    value = TextReference(entry ? entry->Id() : 0);
    if (!entry && !key.empty())
        Reading::Report(data, "there is no text " + std::string(key));
}

void Engine::ValueTraits<TextReference>::Write(const TextReference& value, DataWriter& out)
{
    const auto* const entry = Ambrell::Localization::Asset::Instance().GetEntry(value.Id());
    out.Text(entry ? entry->Key : "");
}
