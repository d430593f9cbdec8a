#pragma once

#include "base/TextLocalizationCore/TextReference.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Log.h"

#include <initializer_list>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

namespace Ambrell::Localization
{

// Texts in the player's language by the values of an enumeration, by whole numbers or by words.
template<class Key>
class TextDictionary
{
public:
    TextDictionary(std::initializer_list<std::pair<Key, TextReference>> texts) : _texts(texts) {}

    bool ContainsKey(Key key) const { return Find(key) != TextReference(); }

    // Empty for a value that has none, after a warning.
    const std::string& operator[](Key key) const
    {
        const TextReference text = Find(key);
        if (!text)
            Engine::Log::Warning("[Localization] The dictionary has no text for " + NameOf(key));
        return text.Value();
    }

private:
    static std::string NameOf(Key key)
    {
        if constexpr (std::is_enum_v<Key>)
            return Engine::NameOf(key);
        else if constexpr (std::is_integral_v<Key>)
            return std::to_string(key);
        else
            return std::string(key);
    }

    TextReference Find(Key key) const
    {
        for (const auto& [known, text] : _texts)
            if (known == key)
                return text;
        return {};
    }

    std::vector<std::pair<Key, TextReference>> _texts;
};

} // namespace Ambrell::Localization
