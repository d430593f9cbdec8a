/*
 * Looks up what is in force for an item, from the slot to the renderer to the material, and lends
 * out matrices from blocks that are kept from frame to frame.
 */
#include "engine/graphics/DrawList.h"

#include "engine/graphics/Material.h"

#include <algorithm>

namespace Engine
{

namespace
{

constexpr std::size_t BlockSize = 1024;

} // namespace

Vector4 DrawItem::VectorOf(Property property) const
{
    for (const PropertyValues* values : {SlotValues, Values})
        if (values)
            if (const Vector4* value = values->FindVector(property))
                return *value;
    return Material->VectorOf(property);
}

const Texture* DrawItem::TextureOf(Property property) const
{
    for (const PropertyValues* values : {SlotValues, Values, &Material->Values()})
        if (values)
            if (const std::shared_ptr<Texture>* texture = values->FindTexture(property))
                return texture->get();
    return nullptr;
}

std::span<Matrix> DrawList::Matrices(std::size_t count)
{
    // Blocks never move, so that earlier spans stay good.
    while (_block < _blocks.size() && _used + count > _blocks[_block].size()) {
        // The rest of the block stays unused: with 1000 of 1024 taken, a request for 100 starts at
        // 0 in the next one.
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
    // The blocks keep their memory, and the next frame writes over it.
    _block = _used = 0;
}

} // namespace Engine
