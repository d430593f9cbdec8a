#include "base/TextLocalizationCore/Entry.h"

#include "engine/objects/Values.h"

namespace Ambrell::Localization
{

const std::string& Entry::Text(SystemLanguage language) const
{
    static const std::string none;
    const std::string* text = Texts.Find(language);
    return text ? *text : none;
}

void Entry::Describe(Engine::Fields<Entry>& fields)
{
    fields.Add<&Entry::Guid, &Entry::Key, &Entry::GroupName, &Entry::SelectedEnumName, &Entry::ValueEnum,
               &Entry::Texts>();
}

} // namespace Ambrell::Localization
