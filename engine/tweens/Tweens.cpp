/*
 * Kills, counts and steps the tweens that TweenStore holds. Both kills pass a condition to
 * KillAllWhere, which tries it on the nodes without a parent, and KillWhere goes down into
 * sequences from there. Kill compares addresses, so tweens of an object's components are left
 * alone; KillAll climbs from the object, or the component's object, through its parents until it
 * meets the root.
 */
#include "engine/tweens/Tweens.h"

#include "engine/objects/SceneObject.h"
#include "engine/tweens/TweenStore.h"

#include <algorithm>

namespace Engine
{

namespace
{

const SceneObject* ObjectOf(const Tracked& target)
{
    if (const auto* object = dynamic_cast<const SceneObject*>(&target))
        return object;
    const auto* component = dynamic_cast<const Component*>(&target);
    return component ? &component->Object() : nullptr;
}

bool IsPartOf(const Tracked& target, const SceneObject& root)
{
    const SceneObject* object = ObjectOf(target);
    while (object && object != &root)
        object = object->Parent().Get();
    return object;
}

// What it moves, or for a call whose it is.
const Tracked* ConcernOf(const TweenNode& node)
{
    if (node.Target)
        return node.Target.Get();
    // Of several callbacks, the first one's owner decides. A node with neither target nor
    // callbacks meets no condition.
    if (!node.Value && node.OwnDetails && !node.OwnDetails->Callbacks.empty())
        return node.OwnDetails->Callbacks.front().Call.Owner();
    return nullptr;
}

// Tells whether it killed anything.
template<class Condition>
bool KillWhere(TweenNode& node, const Condition& condition)
{
    if (node.IsEnded)
        return false;
    bool isKilled = false;
    if (node.IsSequence) {
        for (std::size_t i = 0; i < node.Details().Members.size(); ++i)
            isKilled |= KillWhere(*node.Details().Members[i].Node, condition);
        // A sequence ends only if this pass killed a member and IsAbandoned holds afterwards. With
        // members on A and B, killing A's returns true here and leaves B's running as long as
        // IsAbandoned is false.
        if (!isKilled || !node.IsAbandoned())
            return isKilled;
    } else {
        const Tracked* concern = ConcernOf(node);
        if (!concern || !condition(*concern))
            return false;
    }
    node.End(TweenNode::Ending::Killed);
    return true;
}

template<class Condition>
void KillAllWhere(const Condition& condition)
{
    // Callbacks may make new ones meanwhile.
    const std::vector<TweenNode*>& running = TweenStore::The().Running();
    // The count is fixed first, so tweens made meanwhile are spared. Members are reached through
    // their sequence.
    for (std::size_t i = 0, count = running.size(); i < count; ++i)
        if (!running[i]->Parent)
            KillWhere(*running[i], condition);
}

} // namespace

void Tweens::Step(float deltaTime, float realDeltaTime) { TweenStore::The().Step(deltaTime, realDeltaTime); }

void Tweens::Kill(const Tracked& target)
{
    KillAllWhere([&](const Tracked& moved) { return &moved == &target; });
}

void Tweens::KillAll(const SceneObject& root)
{
    KillAllWhere([&](const Tracked& moved) { return IsPartOf(moved, root); });
}

int Tweens::Count()
{
    // Ended nodes and new members stay in the running list until a step clears it, so they are
    // left out here.
    return static_cast<int>(std::ranges::count_if(
        TweenStore::The().Running(), [](const TweenNode* node) { return !node->IsEnded && !node->Parent; }));
}

void Tweens::Reset() { TweenStore::The().Reset(); }

} // namespace Engine
