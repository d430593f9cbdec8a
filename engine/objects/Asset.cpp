/*
 * Creates assets through the AssetType of their class and looks those types up by name, once Add
 * has entered them.
 */
#include "engine/objects/Asset.h"

#include <map>

namespace Engine
{

namespace
{

std::map<std::string_view, const AssetType*>& Known()
{
    static auto& known = *new std::map<std::string_view, const AssetType*>;
    return known;
}

} // namespace

Asset& AssetType::Make(std::string path) const
{
    // An abstract class has no maker, so callers must rule out IsAbstract first.
    Asset& asset = *_make();
    asset._type = this;
    asset._path = std::move(path);
    return asset;
}

void AssetTypes::Add(const AssetType& type) { Known()[type.Name()] = &type; }

const AssetType* AssetTypes::Find(std::string_view name)
{
    const auto found = Known().find(name);
    return found == Known().end() ? nullptr : found->second;
}

} // namespace Engine
