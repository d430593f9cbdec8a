/*
 * Hands out tween nodes from chunks that never move, so pointers to nodes hold while the store
 * grows. A handle is a slot and a count of its uses; Find and HasCompleted compare both, so a
 * handle to an earlier use no longer fits once the slot is given out again. Step first frees old
 * nodes, then moves on those without a parent, and last drops ended nodes and members from the
 * running list.
 */
#include "engine/tweens/TweenStore.h"

#include "engine/tweens/AdditiveOffsets.h"

#include <utility>

namespace Engine
{

TweenStore& TweenStore::The()
{
    static TweenStore store;
    return store;
}

TweenNode& TweenStore::Add()
{
    if (_freeSlots.empty()) {
        // Slots are pushed downwards so that the lowest comes out first: 1 to 255 from the first
        // chunk, 256 to 511 from the second.
        const auto first = static_cast<std::uint32_t>(_chunks.size() * ChunkSize);
        _chunks.push_back(std::make_unique<TweenNode[]>(ChunkSize));
        // The first slot of all is the empty handle's.
        for (std::uint32_t slot = first + ChunkSize; slot-- > std::max(first, 1u);)
            _freeSlots.push_back(slot);
    }
    const std::uint32_t slot = _freeSlots.back();
    _freeSlots.pop_back();

    TweenNode& node = At(slot);
    // The count must outlive the clearing of the node, or old handles would find the new tween.
    const std::uint32_t use = node.Use + 1;
    node = TweenNode();
    node.Slot = slot;
    node.Use = use;
    _running.push_back(&node);
    return node;
}

TweenNode* TweenStore::Find(Tween tween)
{
    if (tween._slot == 0)
        return nullptr;
    TweenNode& node = At(tween._slot);
    return node.Use == tween._use && !node.IsEnded ? &node : nullptr;
}

bool TweenStore::HasCompleted(Tween tween)
{
    if (tween._slot == 0)
        return true;
    const TweenNode& node = At(tween._slot);
    return node.Use == tween._use && (node.HasCompleted || node.IsOver);
}

void TweenStore::Step(float deltaTime, float realDeltaTime)
{
    for (TweenNode* node : _endedBefore)
        Free(*node);
    _endedBefore.clear();
    // A node retired during step 1 moves over in step 2 and is freed in step 3.
    std::swap(_ended, _endedBefore);

    // Nodes added meanwhile may move the vector's storage, hence the index and a count taken
    // beforehand.
    const std::size_t count = _running.size();
    for (std::size_t i = 0; i < count; ++i) {
        TweenNode& node = *_running[i];
        if (!node.IsEnded && !node.Parent)
            node.Step(node.IsInRealTime ? realDeltaTime : deltaTime);
    }
    std::erase_if(_running, [](const TweenNode* node) { return node->IsEnded || node->Parent; });
}

void TweenStore::Retire(TweenNode& node) { _ended.push_back(&node); }

void TweenStore::Free(TweenNode& node)
{
    node.Value.reset();
    if (node.OwnDetails) {
        // Members are freed with their sequence, so none may stand in the ended lists too, or its
        // slot would be given out twice.
        for (const TweenMember& member : node.OwnDetails->Members)
            Free(*member.Node);
        node.OwnDetails.reset();
    }
    _freeSlots.push_back(node.Slot);
}

void TweenStore::Reset()
{
    for (TweenNode* node : std::exchange(_running, {}))
        if (!node->Parent)
            node->End(TweenNode::Ending::Silent);
    for (auto* list : {&_endedBefore, &_ended})
        for (TweenNode* node : std::exchange(*list, {}))
            Free(*node);
    AdditiveOffsets::Reset();
}

} // namespace Engine
