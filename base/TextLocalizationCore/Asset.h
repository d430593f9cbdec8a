#pragma once

#include "base/EngineExtensions/SettingsAsset.h"
#include "base/TextLocalizationCore/Entry.h"

#include <string>
#include <string_view>
#include <vector>

namespace Ambrell::Localization
{

// All texts of the game, in the order of their authors. The game reads them through TextLocalization.
class Asset final : public SettingsAsset<Asset>
{
public:
    static constexpr std::string_view ResourcePath = "Localization/Localization";
    static constexpr std::string_view DefaultName = "GroupName/KeyName";
    static void LogMissing() {}

    // New entries are stamped with it.
    int CurrentVersion = 0;
    // Stands in where a text is missing.
    SystemLanguage DefaultLanguage = SystemLanguage::English_en;
    std::vector<Entry> Entries;

    // The first one, or null.
    const Entry* GetEntry(int id) const;
    const Entry* GetEntry(std::string_view key) const;

    // Those of the first entry, which all others have as well.
    std::vector<SystemLanguage> Languages() const;
    // In order of first appearance.
    std::vector<std::string> Groups() const;
    std::vector<const Entry*> GroupEntry(std::string_view groupName) const;
    // The ids in each group.
    Engine::OrderedMap<std::string, std::vector<int>> GroupsDictionary() const;
    // Of each group, the entries that its dictionary knows.
    Engine::OrderedMap<std::string, std::vector<const Entry*>> GroupsEntryDictionary() const;

    // With an identity of its own and empty texts in all other languages. It stands last if there is no such place.
    Entry& AddEntry(std::string key, std::string defaultValue, int index = -1);
    Entry& AddDefaultEntry() { return AddEntry(std::string(DefaultName), ""); }
    // False if there is none. The last one leaves an empty one in its place.
    bool Remove(std::string_view key);
    // Moves entries to a place, in the order given there.
    void SetEntriesIndexes(const std::vector<int>& indexes, int newIndex);

    static void Describe(Engine::Fields<Asset>& fields);
};

} // namespace Ambrell::Localization
