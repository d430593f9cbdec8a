#include "engine/graphics/DrawList.h"

#include <algorithm>

namespace Engine
{

namespace
{

constexpr std::size_t BlockSize = 1024;

std::vector<std::string>& LayerNames()
{
    static std::vector<std::string> names{"Default"};
    return names;
}

} // namespace

std::span<Matrix> DrawList::Matrices(std::size_t count)
{
    // Blocks never move, so that earlier spans stay good.
    while (_block < _blocks.size() && _used + count > _blocks[_block].size()) {
        ++_block;
        _used = 0;
    }
    if (_block == _blocks.size())
        _blocks.emplace_back(std::max(count, BlockSize));
    const std::span<Matrix> matrices = std::span(_blocks[_block]).subspan(_used, count);
    _used += count;
    return matrices;
}

void DrawList::Clear()
{
    _items.clear();
    _block = _used = 0;
}

void SortingLayers::Set(std::vector<std::string> names)
{
    if (std::ranges::find(names, "Default") == names.end())
        names.insert(names.begin(), "Default");
    LayerNames() = std::move(names);
}

int SortingLayers::Find(std::string_view name)
{
    const auto found = std::ranges::find(LayerNames(), name);
    return found == LayerNames().end() ? -1 : static_cast<int>(found - LayerNames().begin());
}

const std::string& SortingLayers::Name(int layer) { return LayerNames().at(static_cast<std::size_t>(layer)); }

} // namespace Engine
