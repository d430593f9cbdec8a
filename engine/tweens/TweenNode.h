#pragma once

#include "engine/objects/Ref.h"
#include "engine/tasks/Tasks.h"
#include "engine/tweens/Curve.h"
#include "engine/tweens/Tween.h"
#include "engine/tweens/TweenedValue.h"

#include <cstdint>
#include <list>
#include <memory>
#include <optional>
#include <vector>

namespace Engine
{

struct TweenNode;

// A part of a sequence.
struct TweenMember
{
    enum class Start : std::uint8_t
    {
        AfterAll,
        WithLast,
        AtTime
    };

    TweenNode* Node;
    Start From;
    double Time; // for AtTime

    // Its place in the time of the sequence.
    double Begin = 0;
    double Length = 0;
    // The sequence's time up to which it has come in the present loop.
    double Seen = 0;
};

// What only some tweens have.
struct TweenDetails
{
    struct Callback
    {
        TweenMoment Moment;
        TweenCallback Call;
    };

    // A list: one may be added while another runs.
    std::list<Callback> Callbacks;
    Waiters Waiting;
    std::optional<Engine::Curve> Curve;

    std::vector<TweenMember> Members;
    // Their indices in the order in which they begin.
    std::vector<std::size_t> Order;
    double PushedBack = 0;
    // How far the sequence has come in the present loop, its ease included.
    double Reached = 0;
};

// One tween. Its time only ever runs forwards: where a sequence plays backwards, its members are mirrored.
struct TweenNode
{
    // In the present loop. Below 0 the tween waits for its delay.
    double Position = 0;
    // Of one loop. Infinite while the time that a speed needs is unknown.
    double Duration = 0;
    float TimeScale = 1;
    int Loops = 1;
    int LoopsDone = 0;
    Engine::Ease Ease = Engine::Ease::OutQuad;
    Loop LoopKind = Loop::Restart;

    bool IsSequence = false;
    bool HasStarted = false;
    bool IsStarting = false;
    // In the present loop of its sequence.
    bool IsOver = false;
    bool IsMirrored = false;
    // It goes on from where its target is, as far as the first time.
    bool MovesStart = false;
    bool IsPaused = false;
    bool IsInRealTime = false;
    // The members' places have to be found anew.
    bool IsStale = false;
    bool IsEnded = false;
    bool HasToldEnd = false;
    bool HasCompleted = false;

    // What it moves, and how. Pauses, calls and sequences have neither.
    Ref<const Tracked> Target;
    std::unique_ptr<TweenedValue> Value;
    std::unique_ptr<TweenDetails> OwnDetails;

    float Speed = 0;
    float Delay = 0;
    TweenNode* Parent = nullptr;
    std::uint32_t Slot = 0;
    std::uint32_t Use = 0;

    enum class Ending : std::uint8_t
    {
        Completed,
        Killed,
        Silent // nobody is told
    };

    TweenDetails& Details();
    const TweenNode& Root() const { return Parent ? Parent->Root() : *this; }

    // For one that runs by itself.
    void Step(double seconds);
    void Complete();
    void End(Ending ending);
    // A sequence ends with the last thing that it moves. One that moves nothing ends with whom it calls.
    bool IsAbandoned() const;

    // After a change of how long it takes.
    void MarkParentsStale();
    void Add(TweenNode& member, TweenMember::Start from, double time);
    void PushBack(double seconds);

private:
    static constexpr double Epsilon = 1e-4;

    void Advance(double seconds);
    void GoOn();

    // A single motion.
    void Move();
    void Start();
    void Write(double time);
    template<class Call>
    void TellValue(Call call);

    // A sequence.
    void Play();
    void MoveMembers(double time);
    void Arrange();
    double TimeInLoop() const;
    double BeginOf(const TweenMember& member) const;
    double TimeLeft();
    bool IsReversed() const;
    void LimitLoops();

    // A new loop begins.
    void Prepare(bool isMirrored, bool movesStart);
    void PrepareMembers();
    void SetMembersBack(double time);

    float EasedShare(double time) const;
    void TellStart();
    void TellStep();
    void Tell(TweenMoment moment);
    void Close(Ending ending);
    void TellEnd();
};

} // namespace Engine
