#pragma once

#include "engine/tweens/TweenNode.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace Engine
{

// The memory of all tweens, and those that run by themselves. Memory is used again two steps after a tween has ended,
// when nobody works with it any more.
class TweenStore
{
public:
    static TweenStore& The();

    // It runs by itself from the next step on.
    TweenNode& Add();
    // Null for an empty handle and once it is over.
    TweenNode* Find(Tween tween);
    // False after a kill.
    bool HasCompleted(Tween tween);
    static Tween HandleOf(const TweenNode& node) { return {node.Slot, node.Use}; }

    void Step(float deltaTime, float realDeltaTime);
    const std::vector<TweenNode*>& Running() const { return _running; }
    // Told about each one that ended by itself.
    void Retire(TweenNode& node);
    void Reset();

private:
    static constexpr std::uint32_t ChunkSize = 256;

    TweenNode& At(std::uint32_t slot) { return _chunks[slot / ChunkSize][slot % ChunkSize]; }
    void Free(TweenNode& node);

    std::vector<std::unique_ptr<TweenNode[]>> _chunks;
    std::vector<std::uint32_t> _freeSlots;
    // In the order in which they were made. Some may have ended or become members meanwhile.
    std::vector<TweenNode*> _running;
    std::vector<TweenNode*> _ended;
    std::vector<TweenNode*> _endedBefore;
};

} // namespace Engine
