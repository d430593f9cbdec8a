#pragma once

#include "base/TextLocalizationCore/TextReference.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Log.h"

#include <initializer_list>
#include <string>
#include <utility>
#include <vector>

namespace Ambrell::Localization
{

// The names of an enumeration's values in the player's language.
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
            Engine::Log::Warning("[Localization] " + Engine::NameOf(key) + " is not found");
        return text.Value();
    }

private:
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
