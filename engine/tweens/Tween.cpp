/*
 * Carries out what a handle is asked by looking up its TweenNode in the TweenStore; the setters do
 * nothing when there is none. They return the handle, so that calls can be chained. Those that
 * change how long a tween takes also mark the sequences around it stale, which then find their
 * members' places anew.
 */
#include "engine/tweens/Tween.h"

#include "engine/tasks/Coroutine.h"
#include "engine/tweens/TweenStore.h"

#include <algorithm>

namespace Engine
{

namespace
{

TweenNode* Find(Tween tween) { return TweenStore::The().Find(tween); }

} // namespace

Tween Tween::Ease(Engine::Ease ease) const
{
    if (TweenNode* node = Find(*this)) {
        node->Ease = ease;
        // EasedShare prefers a curve to the ease, so an old one has to go.
        if (node->OwnDetails)
            node->OwnDetails->Curve.reset();
    }
    return *this;
}

Tween Tween::Ease(const Curve& curve) const
{
    if (TweenNode* node = Find(*this))
        node->Details().Curve = curve;
    return *this;
}

Tween Tween::Delay(float seconds) const
{
    TweenNode* node = Find(*this);
    if (node && !node->HasStarted) {
        node->Delay = std::max(seconds, 0.0f);
        // The wait is a Position below 0: a delay of 0.1 starts at -0.1 and is counted up from
        // there.
        node->Position = -node->Delay;
        node->MarkParentsStale();
    }
    return *this;
}

Tween Tween::Loops(int count, Loop kind) const
{
    if (TweenNode* node = Find(*this)) {
        // A negative count means Endless; 0 becomes 1.
        node->Loops = count < 0 ? Endless : std::max(count, 1);
        node->LoopKind = kind;
        node->MarkParentsStale();
    }
    return *this;
}

Tween Tween::InRealTime() const
{
    if (TweenNode* node = Find(*this))
        node->IsInRealTime = true;
    return *this;
}

Tween Tween::Add(TweenMoment moment, TweenCallback callback) const
{
    if (TweenNode* node = Find(*this))
        node->Details().Callbacks.push_back({moment, std::move(callback)});
    return *this;
}

Tween Tween::TimeScale(float scale) const
{
    if (TweenNode* node = Find(*this)) {
        node->TimeScale = std::max(scale, 0.0f);
        node->MarkParentsStale();
    }
    return *this;
}

Tween Tween::Pause() const
{
    if (TweenNode* node = Find(*this))
        node->IsPaused = true;
    return *this;
}

Tween Tween::Play() const
{
    if (TweenNode* node = Find(*this))
        node->IsPaused = false;
    return *this;
}

void Tween::Kill() const
{
    if (TweenNode* node = Find(*this))
        node->End(TweenNode::Ending::Killed);
}

void Tween::Complete() const
{
    if (TweenNode* node = Find(*this))
        node->Complete();
}

Tween::operator bool() const
{
    const TweenNode* node = Find(*this);
    return node && !node->IsOver;
}

bool Tween::IsPlaying() const
{
    const TweenNode* node = Find(*this);
    // Only the root's pause counts, since its Step drives all the members.
    return node && !node->IsOver && !node->Root().IsPaused;
}

// Needs a node that is still there, so IsReady has to be false first.
void Tween::Begin(Coroutine& waiting) const { Find(*this)->Details().Waiting.Add(waiting); }

bool Tween::Result() const { return TweenStore::The().HasCompleted(*this); }

} // namespace Engine
