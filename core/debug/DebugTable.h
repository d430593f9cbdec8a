#pragma once

#include "core/debug/DebugEntry.h"
#include "engine/objects/EnumNames.h"

#include <algorithm>
#include <concepts>
#include <functional>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

namespace Tarmora
{

// What a container names of itself in its Describe:
//
//     table.Category("Insects");
//     table.Value("Count", [this] { return _count; }, [this](int count) { _count = count; }).Between(0, 500);
//     table.Value("Description", [] { return "How many there are"; }).SortAt(-1);
//     table.Variable("Kind", _kind);
//     table.Action("Apply", [this] { Apply(); }).OnlyWhile(&IsLevelPlayed);
//
// A value is a bool, an int, one of an enumeration, or a text that converts to a std::string.
class DebugTable
{
    template<class T>
    using ValueOf = std::conditional_t<std::convertible_to<T, std::string>, std::string, T>;

public:
    // Of the entries that follow.
    void Category(std::string category) { _category = std::move(category); }

    DebugEntry& Action(std::string name, std::function<void()> run);

    // Without a setter it can only be read.
    template<class Getter, class T = std::decay_t<std::invoke_result_t<Getter>>>
    DebugEntry& Value(std::string name, Getter get, std::function<void(ValueOf<T>)> set = {})
    {
        if constexpr (std::same_as<T, bool>)
            return AddChoice(Type::Flag, std::move(name), {"false", "true"}, std::move(get), std::move(set));
        else if constexpr (std::same_as<T, int>)
            return AddNumber(Type::Number, std::move(name), std::move(get), std::move(set));
        else if constexpr (std::is_enum_v<T>)
            return AddEnumeration<T>(std::move(name), std::move(get), std::move(set));
        else
            return AddText(std::move(name), std::move(get), std::move(set));
    }

    // One that lives as long as the container.
    template<class T>
    DebugEntry& Variable(std::string name, T& variable)
    {
        return Value(std::move(name), [&variable] { return variable; }, [&variable](T value) { variable = value; });
    }

    // Category by category, as they were first named.
    std::vector<DebugEntry> Sorted() const;

private:
    using Type = DebugEntry::Type;

    DebugEntry& Add(Type kind, std::string name);
    DebugEntry& AddNumber(Type kind, std::string name, std::function<int()> get, std::function<void(int)> set);
    DebugEntry& AddChoice(Type kind, std::string name, std::vector<std::string_view> choices, std::function<int()> get,
                          std::function<void(int)> set);
    DebugEntry& AddText(std::string name, std::function<std::string()> get, std::function<void(std::string)> set);

    template<class E>
    DebugEntry& AddEnumeration(std::string name, std::function<E()> get, std::function<void(E)> set)
    {
        std::vector<std::string_view> names;
        std::vector<E> values;
        for (const Engine::EnumEntry<E>& entry : Engine::EntriesOf<E>()) {
            names.push_back(entry.Name);
            values.push_back(entry.Value);
        }
        const auto getPlace = [values, get] {
            const auto found = std::ranges::find(values, get());
            return found == values.end() ? -1 : static_cast<int>(found - values.begin());
        };
        std::function<void(int)> setPlace;
        if (set)
            setPlace = [values, set](int place) { set(values[static_cast<std::size_t>(place)]); };
        return AddChoice(Type::Choice, std::move(name), std::move(names), getPlace, std::move(setPlace));
    }

    std::string _category;
    std::vector<DebugEntry> _entries;
};

} // namespace Tarmora
