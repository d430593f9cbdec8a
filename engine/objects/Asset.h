#pragma once

#include "engine/objects/Fields.h"
#include "engine/objects/Ref.h"

#include <string>
#include <string_view>
#include <type_traits>

namespace Engine
{

class AssetType;

// A record that is loaded once by its path and then shared by all who refer to it, until the process ends. Changes at
// run time hold for the process and never reach the file. One that stands inside a template goes with that.
class Asset : public Tracked
{
public:
    // "/Config/GameConfig"; for a record inside another file its place there, "assets/Dialogs/Mam.json:12".
    const std::string& Path() const { return _path; }
    const AssetType& Type() const { return *_type; }

    static void Describe(Fields<Asset>&) {}

protected:
    Asset() = default;

private:
    friend class AssetType;

    std::string _path;
    const AssetType* _type = nullptr;
};

// What the engine knows of a class of assets.
class AssetType
{
public:
    std::string_view Name() const { return _name; }
    const Description& Fields() const { return _fields(); }
    bool IsAbstract() const { return _make == nullptr; }
    Asset& Make(std::string path) const;
    static void* Whole(Asset& asset) { return dynamic_cast<void*>(&asset); }

private:
    template<class T>
    friend const AssetType& AssetTypeOf();

    AssetType(std::string_view name, Asset* (*make)(), const Description& (*fields)())
        : _name(name), _make(make), _fields(fields)
    {}

    std::string_view _name;
    Asset* (*_make)();
    const Description& (*_fields)();
};

template<class T>
const AssetType& AssetTypeOf()
{
    static const AssetType type(
        TypeName<T>(),
        [] {
            if constexpr (std::is_abstract_v<T>)
                return static_cast<Asset* (*)()>(nullptr);
            else
                return +[]() -> Asset* { return new T; };
        }(),
        &DescriptionOf<T>);
    return type;
}

// The classes of assets that data files may name, each room's in one list. Known before the first file is read.
class AssetTypes
{
public:
    template<class... Types>
    static void Add()
    {
        (Add(AssetTypeOf<Types>()), ...);
    }
    static void Add(const AssetType& type);
    static const AssetType* Find(std::string_view name);
};

} // namespace Engine
