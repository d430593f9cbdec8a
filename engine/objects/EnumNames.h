#pragma once

#include <algorithm>
#include <array>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>

namespace Engine
{

// The numbers among which the names of an enumeration are looked for: -1 to 126. One with others lists its values:
//
//     template<>
//     inline constexpr std::array Engine::EnumValues<Locale>{Locale::English, Locale::Russian};
template<class E>
inline constexpr auto EnumValues = [] {
    std::array<E, 128> values{};
    for (int i = 0; i < 128; ++i)
        values[static_cast<std::size_t>(i)] = static_cast<E>(i - 1);
    return values;
}();

template<class E>
struct EnumEntry
{
    std::string_view Name;
    E Value;
};

namespace Detail
{

template<auto... Values>
constexpr std::string_view SpelledValues()
{
    constexpr std::string_view text = __PRETTY_FUNCTION__;
    const std::size_t begin = text.find('<') + 1;
    return text.substr(begin, text.rfind('>') - begin);
}

template<class E>
constexpr std::string_view SpelledEnum()
{
    return []<std::size_t... I>(std::index_sequence<I...>) {
        return SpelledValues<EnumValues<E>[I]...>();
    }(std::make_index_sequence<EnumValues<E>.size()>());
}

// Of "Game::Red, Game::Blue, (Game::Color)2" the first two have names.
template<class E>
struct EnumTable
{
    template<class Take>
    static constexpr void ForEachNamed(Take take)
    {
        std::string_view rest = SpelledEnum<E>();
        for (const E value : EnumValues<E>) {
            const std::string_view item = rest.substr(0, rest.find(','));
            if (item.front() != '(')
                take(EnumEntry<E>{item.substr(item.rfind(':') + 1), value});
            rest.remove_prefix(std::min(item.size() + 2, rest.size()));
        }
    }

    static constexpr std::size_t Count = [] {
        std::size_t count = 0;
        ForEachNamed([&](const EnumEntry<E>&) { ++count; });
        return count;
    }();

    static constexpr std::array<EnumEntry<E>, Count> Entries = [] {
        std::array<EnumEntry<E>, Count> entries{};
        std::size_t count = 0;
        ForEachNamed([&](const EnumEntry<E>& entry) { entries[count++] = entry; });
        return entries;
    }();
};

} // namespace Detail

// All values with their names, by number.
template<class E>
constexpr std::span<const EnumEntry<E>> EntriesOf()
{
    return Detail::EnumTable<E>::Entries;
}

// "Red" for Color::Red; the number for a value without a name.
template<class E>
    requires std::is_enum_v<E>
std::string NameOf(E value)
{
    for (const EnumEntry<E>& entry : EntriesOf<E>())
        if (entry.Value == value)
            return std::string(entry.Name);
    return std::to_string(static_cast<std::underlying_type_t<E>>(value));
}

template<class E>
std::optional<E> ValueNamed(std::string_view name)
{
    for (const EnumEntry<E>& entry : EntriesOf<E>())
        if (entry.Name == name)
            return entry.Value;
    return {};
}

} // namespace Engine
