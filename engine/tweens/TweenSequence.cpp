/*
 * Builds sequences: members are ordinary tweens from the TweenStore, and Put hangs them below the
 * sequence's node, which hands them their time from then on. Pauses and calls are members as well,
 * made by Idle with nothing to move.
 */
#include "engine/tweens/TweenSequence.h"

#include "engine/platform/Log.h"
#include "engine/tweens/TweenStore.h"

namespace Engine
{

namespace
{

Tween Idle(float seconds)
{
    TweenNode& node = TweenStore::The().Add();
    node.Duration = seconds;
    return TweenStore::HandleOf(node);
}

void Put(Tween sequence, Tween member, TweenMember::Start from, float time = 0)
{
    TweenNode* node = TweenStore::The().Find(sequence);
    TweenNode* part = TweenStore::The().Find(member);
    if (!node || !part)
        return;
    // The last test keeps a sequence from being put into itself or into one of its own parts.
    if (part->HasStarted || part->Parent || &node->Root() == part)
        return Log::Error("A tween that runs already can't be put into a sequence.");
    node->Add(*part, from, time);
}

} // namespace

TweenSequence TweenSequence::Append(Tween member) const
{
    Put(*this, member, TweenMember::Start::AfterAll);
    return *this;
}

TweenSequence TweenSequence::Join(Tween member) const
{
    Put(*this, member, TweenMember::Start::WithLast);
    return *this;
}

TweenSequence TweenSequence::Insert(float seconds, Tween member) const
{
    Put(*this, member, TweenMember::Start::AtTime, seconds);
    return *this;
}

TweenSequence TweenSequence::AppendInterval(float seconds) const { return Append(Idle(seconds)); }

TweenSequence TweenSequence::PushBack(float seconds) const
{
    if (TweenNode* node = TweenStore::The().Find(*this))
        node->PushBack(seconds);
    return *this;
}

// Without a length it completes as soon as it is due, once in each loop.
Tween TweenSequence::Calling(TweenCallback callback) { return Idle(0).OnCompleted(std::move(callback)); }

TweenSequence Sequence()
{
    TweenNode& node = TweenStore::The().Add();
    node.IsSequence = true;
    node.Ease = Ease::Linear;
    // Arrange and TimeInLoop use OwnDetails unchecked, so a sequence needs them from the start.
    node.Details();
    return TweenSequence(TweenStore::HandleOf(node));
}

} // namespace Engine
