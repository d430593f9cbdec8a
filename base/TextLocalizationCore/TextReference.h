#pragma once

#include "engine/objects/ValueType.h"

#include <string>

namespace Ambrell::Localization
{

// A text of the game that a field refers to; data spells it by its key: "Buttons/Claim".
class TextReference
{
public:
    TextReference() = default;
    explicit constexpr TextReference(int id) : _id(id) {}

    constexpr int Id() const { return _id; }
    explicit operator bool() const { return _id != 0; }

    // In the player's language; empty for an empty reference.
    const std::string& Value() const;
    operator const std::string&() const { return Value(); }

    bool operator==(const TextReference&) const = default;

private:
    int _id = 0;
};

} // namespace Ambrell::Localization

template<>
struct Engine::ValueTraits<Ambrell::Localization::TextReference>
{
    static void Read(Ambrell::Localization::TextReference& value, const Data& data, Reading& reading);
    static void Write(const Ambrell::Localization::TextReference& value, DataWriter& out);
};
