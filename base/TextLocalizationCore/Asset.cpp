/*
 * Looks up, groups and edits the list of localized entries. Lookups walk through the list from the
 * front, so the first of several equal entries wins. The pointers and references handed out lead
 * into that list and are good until entries are added, removed or moved. The set of languages is
 * read from the first entry, and new entries are given the same set.
 */
#include "base/TextLocalizationCore/Asset.h"

#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "engine/platform/Random.h"
#include "engine/platform/Text.h"

#include <algorithm>
#include <ranges>

namespace Ambrell::Localization
{

const Entry* Asset::GetEntry(int id) const
{
    // The id is not stored but worked out from the Guid of each entry on the way.
    const auto found = std::ranges::find(Entries, id, &Entry::Id);
    return found == Entries.end() ? nullptr : &*found;
}

const Entry* Asset::GetEntry(std::string_view key) const
{
    const auto found = std::ranges::find(Entries, key, &Entry::Key);
    return found == Entries.end() ? nullptr : &*found;
}

std::vector<SystemLanguage> Asset::Languages() const
{
    std::vector<SystemLanguage> languages;
    if (!Entries.empty())
        for (const auto& [language, text] : Entries.front().Texts)
            languages.push_back(language);
    return languages;
}

std::vector<std::string> Asset::Groups() const
{
    std::vector<std::string> groups;
    for (const Entry& entry : Entries)
        if (!entry.GroupName.empty() && std::ranges::find(groups, entry.GroupName) == groups.end())
            groups.push_back(entry.GroupName);
    return groups;
}

std::vector<const Entry*> Asset::GroupEntry(std::string_view groupName) const
{
    std::vector<const Entry*> entries;
    // Capitals do not matter here, whereas Groups and the dictionaries treat names that differ in
    // them as separate groups.
    for (const Entry& entry : Entries)
        if (!groupName.empty() && Engine::LowerCase(entry.GroupName) == Engine::LowerCase(groupName))
            entries.push_back(&entry);
    return entries;
}

Engine::OrderedMap<std::string, std::vector<int>> Asset::GroupsDictionary() const
{
    Engine::OrderedMap<std::string, std::vector<int>> groups;
    for (const Entry& entry : Entries)
        if (!entry.GroupName.empty())
            groups[entry.GroupName].push_back(entry.Id());
    return groups;
}

Engine::OrderedMap<std::string, std::vector<const Entry*>> Asset::GroupsEntryDictionary() const
{
    Engine::OrderedMap<std::string, std::vector<const Entry*>> groups;
    // Entries without a filter are left out, unlike in GroupsDictionary, which lists the ids of
    // all entries in a group.
    for (const Entry& entry : Entries)
        if (!entry.GroupName.empty() && entry.Filter() != Filter::None)
            groups[entry.GroupName].push_back(&entry);
    return groups;
}

Entry& Asset::AddEntry(std::string key, std::string defaultValue, int index)
{
    std::vector<SystemLanguage> languages = Languages();
    // An empty list has no first entry to copy the languages from, so these two begin it.
    if (languages.empty())
        languages = {SystemLanguage::Russian_ru, SystemLanguage::English_en};

    Entry entry;
    entry.Guid = Engine::Random::Id();
    entry.Key = std::move(key);
    entry.Version = CurrentVersion;
    for (const SystemLanguage language : languages)
        entry.SetText(language, "");
    // Comes after the loop, which would otherwise empty it again. It also adds the default
    // language if the first entry lacks it.
    entry.SetText(DefaultLanguage, std::move(defaultValue));

    // An index equal to the size is still a place, namely the end; -1 goes there too.
    const bool hasPlace = index >= 0 && index <= static_cast<int>(Entries.size());
    return *Entries.insert(hasPlace ? Entries.begin() + index : Entries.end(), std::move(entry));
}

bool Asset::Remove(std::string_view key)
{
    const auto found = std::ranges::find(Entries, key, &Entry::Key);
    const bool isThere = found != Entries.end();
    if (isThere)
        Entries.erase(found);
    else
        Engine::Log::Error("Attempt to remove the element which is not in the list");
    // Runs even when nothing was found, so the list is not left empty in either case.
    if (Entries.empty())
        AddDefaultEntry();
    return isThere;
}

void Asset::SetEntriesIndexes(const std::vector<int>& indexes, int newIndex)
{
    if (newIndex < 0)
        return;
    std::vector<Entry> moved;
    // Going from the back keeps the smaller indexes valid while entries are erased, which needs
    // indexes in ascending order. The new place counts after the removal: moving 0 and 2 of A B C
    // D to 1 leaves B D and gives B A C D.
    for (const int index : std::views::reverse(indexes))
        if (index >= 0 && index < static_cast<int>(Entries.size())) {
            moved.push_back(std::move(Entries[static_cast<std::size_t>(index)]));
            Entries.erase(Entries.begin() + index);
        }
    const auto place = Entries.begin() + std::min(newIndex, static_cast<int>(Entries.size()));
    Entries.insert(place, std::make_move_iterator(moved.rbegin()), std::make_move_iterator(moved.rend()));
}

void Asset::Describe(Engine::Fields<Asset>& fields)
{
    fields.Add<&Asset::CurrentVersion, &Asset::DefaultLanguage, &Asset::Entries>();
}

} // namespace Ambrell::Localization
