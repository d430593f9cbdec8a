#pragma once

#include "base/TextLocalizationCore/SystemLanguage.h"
#include "engine/objects/Fields.h"
#include "engine/objects/OrderedMap.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace Ambrell::Localization
{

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
    Engine::OrderedMap<SystemLanguage, std::string> Texts;

    int Id() const { return IdOf(Guid); }
    // Empty if there is none.
    const std::string& Text(SystemLanguage language) const;

    static constexpr int IdOf(std::string_view guid)
    {
        std::uint32_t hashes[]{5381, 5381};
        for (std::size_t i = 0; i < guid.size(); ++i)
            hashes[i % 2] = (hashes[i % 2] * 33) ^ static_cast<unsigned char>(guid[i]);
        return static_cast<int>(hashes[0] + hashes[1] * 1566083941);
    }

    static void Describe(Engine::Fields<Entry>& fields);
};

} // namespace Ambrell::Localization
