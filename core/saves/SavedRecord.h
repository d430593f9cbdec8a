/*
 * Turns C++ values into Nrbf::Value and back through SavedRecord<T>, which has one form for flags,
 * ints and enumerations, one for vectors and one for records with SavedMembers. ToSaved and
 * FromSaved use the form that fits T, and the forms call them again for items and members, so
 * nested records need no code of their own. Each form has to offer Kind, Class, Number, Parts and
 * Make.
 */
#pragma once

#include "core/saves/Nrbf.h"
#include "engine/objects/TypeName.h"
#include "engine/objects/ValueType.h"

#include <algorithm>
#include <concepts>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

// Records turned into what their files hold, and back. A record names its class and its members in the order of the
// file:
//
//     static constexpr std::string_view SavedName = "Tarmora.LevelData";
//     using SavedMembers = SavedList<&LevelData::LevelLoop, &LevelData::LevelNumber>;
namespace Tarmora
{

// Holds no data: an object of it is passed only so that Parts and Fill can deduce the member
// pointers.
template<auto... Members>
struct SavedList
{};

// Declared without a body, so a type that no form fits doesn't compile.
template<class T>
struct SavedRecord;

template<class T>
Nrbf::Value ToSaved(const T& value)
{
    return {
        SavedRecord<T>::Kind, SavedRecord<T>::Class(), SavedRecord<T>::Number(value), SavedRecord<T>::Parts(value), {}};
}

// Throws Nrbf::Malformed if it is something else than a T. A list that is null is an empty one.
template<class T>
T FromSaved(const Nrbf::Value& saved)
{
    if (saved.Kind == Nrbf::Kind::Null && SavedRecord<T>::Kind == Nrbf::Kind::List)
        return {};
    // The class counts too: a record of another class is refused even if its members are the same.
    if (saved.Kind != SavedRecord<T>::Kind || saved.Class != SavedRecord<T>::Class())
        throw Nrbf::Malformed("unexpected " + std::string(saved.Class.empty() ? "value" : saved.Class) + " " +
                              std::string(saved.Name));
    return SavedRecord<T>::Make(saved);
}

// A value of one number.
template<class T>
    requires(std::same_as<T, bool> || std::same_as<T, int> || std::is_enum_v<T>)
struct SavedRecord<T>
{
    static constexpr Nrbf::Kind Kind = std::same_as<T, bool>  ? Nrbf::Kind::Flag
                                       : std::same_as<T, int> ? Nrbf::Kind::Number
                                                              : Nrbf::Kind::Enumeration;

    static constexpr std::string_view Class()
    {
        if constexpr (std::is_enum_v<T>)
            return Engine::TypeName<T>();
        else
            return {};
    }
    static int Number(T value) { return static_cast<int>(value); }
    static std::vector<Nrbf::Value> Parts(T) { return {}; }
    static T Make(const Nrbf::Value& saved) { return static_cast<T>(saved.Number); }
};

template<class T>
struct SavedRecord<std::vector<T>>
{
    static constexpr Nrbf::Kind Kind = Nrbf::Kind::List;

    // A list goes by the class of its items, and Kind tells the two apart.
    static constexpr std::string_view Class() { return SavedRecord<T>::Class(); }
    static int Number(const std::vector<T>&) { return 0; }
    static std::vector<Nrbf::Value> Parts(const std::vector<T>& list)
    {
        std::vector<Nrbf::Value> parts;
        for (const T& item : list)
            parts.push_back(ToSaved(item));
        return parts;
    }
    static std::vector<T> Make(const Nrbf::Value& saved)
    {
        std::vector<T> list;
        for (const Nrbf::Value& part : saved.Parts)
            list.push_back(FromSaved<T>(part));
        return list;
    }
};

template<class T>
    requires requires { typename T::SavedMembers; }
struct SavedRecord<T>
{
    static constexpr Nrbf::Kind Kind = Nrbf::Kind::Record;

    static constexpr std::string_view Class() { return T::SavedName; }
    static int Number(const T&) { return 0; }
    static std::vector<Nrbf::Value> Parts(const T& record) { return Parts(record, typename T::SavedMembers()); }
    static T Make(const Nrbf::Value& saved)
    {
        // Members that SavedMembers doesn't name keep the values they have in a new T.
        T record;
        Fill(record, saved, typename T::SavedMembers());
        return record;
    }

private:
    template<auto... Members>
    static std::vector<Nrbf::Value> Parts(const T& record, SavedList<Members...>)
    {
        // Braces are evaluated from left to right, so the parts stand in the order of SavedMembers
        // and the names below meet the right ones.
        std::vector<Nrbf::Value> parts{ToSaved(record.*Members)...};
        std::size_t i = 0;
        ((parts[i++].Name = Engine::MemberName<Members>()), ...);
        return parts;
    }

    template<auto... Members>
    static void Fill(T& record, const Nrbf::Value& saved, SavedList<Members...>)
    {
        (Fill(record.*Members, saved, Engine::MemberName<Members>()), ...);
    }

    template<class Member>
    static void Fill(Member& member, const Nrbf::Value& saved, std::string_view name)
    {
        // Found by name, so the file's order doesn't matter and members unknown here are ignored.
        // A missing one throws, so a member added to SavedMembers makes files without it count as
        // broken.
        const auto part = std::ranges::find(saved.Parts, name, &Nrbf::Value::Name);
        if (part == saved.Parts.end())
            throw Nrbf::Malformed(std::string(saved.Class) + " without " + std::string(name));
        member = FromSaved<Member>(*part);
    }
};

} // namespace Tarmora
