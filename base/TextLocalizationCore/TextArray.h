#pragma once

#include "base/TextLocalizationCore/TextReference.h"

#include <cstddef>
#include <string>
#include <vector>

namespace Ambrell::Localization
{

// Texts that belong together.
class TextArray
{
public:
    explicit TextArray(std::vector<TextReference> texts) : _texts(std::move(texts)) {}

    std::size_t Count() const { return _texts.size(); }
    const std::string& operator[](std::size_t index) const { return _texts.at(index).Value(); }
    std::vector<std::string> GetValue() const;

    // Each text comes once before any comes again. Empty if there are none.
    const std::string& RandomNext() { return RandomNextKey().Value(); }
    TextReference RandomNextKey();
    // The same again.
    TextReference RandomCurrentKey();

private:
    void Shuffle();

    std::vector<TextReference> _texts;
    // The order of this round, and how many of it have come.
    std::vector<TextReference> _round;
    std::size_t _cursorRandom = 0;
};

} // namespace Ambrell::Localization
