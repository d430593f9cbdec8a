#pragma once

#include "base/TextLocalizationCore/SystemLanguage.h"
#include "engine/objects/Fields.h"
#include "engine/objects/OrderedMap.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Ambrell::Localization
{

// What the dictionary of its group knows a text by.
enum class Filter : std::int32_t
{
    None,
    Integer,
    String,
    Enum
};

// One text in all languages.
struct Entry
{
    // Its identity, which stays when everything else changes.
    std::string Guid;
    // Its name, perhaps after that of the place where it is shown: "Buttons/Claim".
    std::string Key;
    std::string GroupName;
    // The value of an enumeration that this text names: "Tarmora.GameModes", "Runner".
    std::string SelectedEnumName;
    std::string ValueEnum;
    // Or the number or the word that it names.
    std::optional<int> FilterValueInt;
    std::optional<std::string> FilterValueString;
    // That of all texts when this one was added.
    int Version = 0;
    Engine::OrderedMap<SystemLanguage, std::string> Texts;

    int Id() const { return IdOf(Guid); }
    // Empty if there is none.
    const std::string& Text(SystemLanguage language) const;
    std::vector<SystemLanguage> NotEmptyLanguages() const;
    Localization::Filter Filter() const;
    std::string ToString() const { return "Key: " + Key; }

    // The text counts as changed until the next commit, unless it is what it was at the last.
    void SetText(SystemLanguage language, std::string text);
    bool IsChanged(SystemLanguage language) const;
    bool Changed() const;
    void Commit() { _originValues.Clear(); }

    static constexpr int IdOf(std::string_view guid)
    {
        std::uint32_t hashes[]{5381, 5381};
        for (std::size_t i = 0; i < guid.size(); ++i)
            hashes[i % 2] = (hashes[i % 2] * 33) ^ static_cast<unsigned char>(guid[i]);
        return static_cast<int>(hashes[0] + hashes[1] * 1566083941);
    }

    static void Describe(Engine::Fields<Entry>& fields);

private:
    // Of the texts that were set since the last commit; none where the language is new.
    Engine::OrderedMap<SystemLanguage, std::optional<std::string>> _originValues;
};

} // namespace Ambrell::Localization
