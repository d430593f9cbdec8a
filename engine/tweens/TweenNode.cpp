/*
 * Moves tweens through time, single motions as well as nested sequences. Step advances a root's
 * Position; Move turns it into a share of the loop and writes the value, while Play turns it into
 * a time for the members and hands them the seconds that they haven't had yet through Advance.
 * Whatever changes a length marks the parents stale, and Play arranges its members anew before it
 * goes on. Callbacks can kill, complete or change a tween in the middle of this, hence the many
 * checks of IsEnded and IsStale.
 */
#include "engine/tweens/TweenNode.h"

#include "engine/objects/Guard.h"
#include "engine/tweens/TweenStore.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numeric>
#include <ranges>
#include <utility>

namespace Engine
{

namespace
{

constexpr double Unknown = std::numeric_limits<double>::infinity();
constexpr double NotYet = -Unknown;

} // namespace

TweenDetails& TweenNode::Details()
{
    if (!OwnDetails)
        OwnDetails = std::make_unique<TweenDetails>();
    return *OwnDetails;
}

// --- Time ---

void TweenNode::Step(double seconds)
{
    // A running single motion notices a lost target in Move; a paused one doesn't get there, and a
    // sequence has no target of its own.
    if ((IsSequence || IsPaused) && IsAbandoned())
        return End(Ending::Silent);
    if (IsPaused)
        return;
    Advance(seconds);
    if (IsOver)
        End(Ending::Completed);
}

void TweenNode::Advance(double seconds)
{
    Position += seconds * TimeScale;
    GoOn();
}

void TweenNode::GoOn()
{
    // A killed member still gets time from its sequence: Position runs on and what is left
    // shrinks, so the members after it keep their places.
    if (IsEnded)
        return;
    if (IsSequence)
        Play();
    else
        Move();
}

void TweenNode::Complete()
{
    constexpr double LongEnough = 1e9;
    if (IsOver)
        return;
    LimitLoops();
    MarkParentsStale();
    Position = LongEnough;
    // Asked by its own callback, it is about to go on.
    if (IsStarting)
        return;
    GoOn();
    if (!Parent)
        End(Ending::Completed);
}

void TweenNode::LimitLoops()
{
    if (Loops == Endless)
        Loops = LoopsDone + 1;
    if (!IsSequence)
        return;
    for (const TweenMember& member : Details().Members)
        member.Node->LimitLoops();
    IsStale = true;
}

void TweenNode::MarkParentsStale()
{
    for (TweenNode* parent = Parent; parent; parent = parent->Parent)
        parent->IsStale = true;
}

float TweenNode::EasedShare(double time) const
{
    const float share = static_cast<float>(time);
    return OwnDetails && OwnDetails->Curve ? OwnDetails->Curve->At(share) : Eased(Ease, share);
}

// --- A single motion ---

void TweenNode::Move()
{
    if (Target.IsLost())
        return End(Ending::Silent);
    // What takes time begins with its first bit of it, what takes none when it is due.
    if (Position <= (Duration > Epsilon ? Epsilon : -Epsilon))
        return;
    if (!HasStarted || MovesStart)
        Start();
    if (IsEnded)
        return;

    // Without a length all loops pass at once. Endless gives -2 here, which leaves LoopsDone
    // alone, so an endless one isn't over.
    if (Duration <= Epsilon)
        LoopsDone = std::max(LoopsDone, Loops - 1);
    // With a Duration of 0.5 and 3 loops, 1.2 becomes 0.7 and then 0.2 in the third loop. Exactly
    // 0.5 stays in its loop, so that the end value is written.
    while (Position > Duration + Epsilon && LoopsDone + 1 != Loops && Duration > Epsilon) {
        Position -= Duration;
        ++LoopsDone;
    }
    const bool isLoopOver = Position >= Duration - Epsilon;
    IsOver = isLoopOver && LoopsDone + 1 == Loops;
    if (Value)
        Write(isLoopOver ? 1 : Position / Duration);
    TellStep();
}

void TweenNode::Start()
{
    if (!HasStarted) {
        TellStart();
        if (Target.IsLost())
            End(Ending::Silent);
        if (IsEnded)
            return;
    }
    if (Value)
        TellValue([this](TweenedValue& value) { HasStarted ? value.MoveStart() : value.ReadStart(); });
    // Only now is the distance known: 3 units at a speed of 1.5 take 2 seconds, and the sequences
    // around it have to shift what follows.
    if (!HasStarted && Speed > 0) {
        Duration = Value->Distance() / Speed;
        MarkParentsStale();
    }
    HasStarted = true;
    MovesStart = false;
}

// Ends without a word if that fails.
template<class Call>
void TweenNode::TellValue(Call call)
{
    bool isDone = false;
    Guard(Target, [&] {
        call(*Value);
        isDone = true;
    });
    if (!isDone)
        End(Ending::Silent);
}

// The time is a share of the loop.
void TweenNode::Write(double time)
{
    int loopsBefore = LoopsDone;
    // Mirrored loops count from the end: of 3, the first one played is number 2, with its time
    // turned round. Easing comes after the turning, so the way back retraces the way there.
    if (IsMirrored) {
        time = 1 - time;
        loopsBefore = Loops - 1 - LoopsDone;
    }
    if (LoopKind == Loop::BackAndForth && loopsBefore % 2 == 1)
        time = 1 - time;
    if (LoopKind != Loop::AddUp)
        loopsBefore = 0;
    const TweenProgress progress{EasedShare(time), static_cast<float>(time), static_cast<float>(loopsBefore)};
    TellValue([&](TweenedValue& value) { value.Write(progress); });
}

// --- A sequence ---

void TweenNode::Add(TweenNode& member, TweenMember::Start from, double time)
{
    member.Parent = this;
    Details().Members.push_back({.Node = &member, .From = from, .Time = time, .Seen = NotYet});
    IsStale = true;
    MarkParentsStale();
}

void TweenNode::PushBack(double seconds)
{
    Details().PushedBack += seconds;
    for (TweenMember& member : Details().Members)
        if (member.From == TweenMember::Start::AtTime)
            member.Time += seconds;
    IsStale = true;
    MarkParentsStale();
}

// Finds the members' places in time.
void TweenNode::Arrange()
{
    TweenDetails& details = *OwnDetails;
    IsStale = false;
    Duration = details.PushedBack;
    double last = Duration;
    // With 0.5 appended and 0.8 joined, both begin at 0 and the next appended one at 0.8. Members
    // at a fixed time don't change `last`, but they can lengthen Duration.
    for (TweenMember& member : details.Members) {
        if (member.From == TweenMember::Start::AfterAll)
            last = Duration;
        member.Begin = member.From == TweenMember::Start::AtTime ? member.Time : last;
        // Its length may turn out on its way: what it took so far, and what is left.
        const TweenNode& node = *member.Node;
        // A member that began at 1, was seen up to 1.5 and has 0.7 left is 1.2 long. In a reversed
        // loop the lengths of those under way stay, because BeginOf counts back from them.
        if (member.Seen == NotYet)
            member.Length = std::max(member.Node->TimeLeft(), 0.0);
        else if (!IsReversed() && (!node.IsOver || member.Length == Unknown))
            member.Length = std::max(std::max(member.Seen - member.Begin, 0.0) + member.Node->TimeLeft(), 0.0);
        Duration = std::max(Duration, member.Begin + member.Length);
    }

    details.Order.resize(details.Members.size());
    std::iota(details.Order.begin(), details.Order.end(), std::size_t{0});
    // The index breaks ties, so members that begin together run in the order in which they were
    // added.
    std::ranges::sort(details.Order, {},
                      [&](std::size_t index) { return std::pair(BeginOf(details.Members[index]), index); });
}

// What is left of all its loops, in the time of its sequence. Below 0 when it was over before the end of this step.
double TweenNode::TimeLeft()
{
    if (IsSequence && IsStale)
        Arrange();
    if (Loops == Endless || Duration == Unknown)
        return Unknown;
    // A mirrored tween has its delay after the motion, so it is added here instead of being held
    // in Position.
    const double left = (Loops - LoopsDone) * Duration - Position + (IsMirrored ? Delay : 0);
    // At a TimeScale of 0 the rest becomes infinite, which equals Unknown; the test for 0 avoids 0
    // / 0.
    return left == 0 ? 0 : left / TimeScale;
}

bool TweenNode::IsReversed() const
{
    // Two turns cancel out: the mirror of a BackAndForth pair begins with its second loop, and
    // that one then runs forwards.
    const int loop = IsMirrored ? Loops - 1 - LoopsDone : LoopsDone;
    return IsMirrored != (LoopKind == Loop::BackAndForth && loop % 2 == 1);
}

double TweenNode::BeginOf(const TweenMember& member) const
{
    return IsReversed() ? Duration - member.Begin - member.Length : member.Begin;
}

void TweenNode::Play()
{
    if (Position < -Epsilon)
        return;
    if (!HasStarted) {
        HasStarted = true;
        TellStart();
        if (IsEnded)
            return;
    }

    for (;;) {
        if (IsStale)
            Arrange();
        const bool isLoopOver = Position >= Duration - Epsilon;
        MoveMembers(isLoopOver ? Duration : TimeInLoop());
        if (IsEnded)
            return;
        // A length or the list of members changed on the way. After arranging, the members catch
        // up with what they haven't seen.
        if (IsStale)
            continue;
        IsOver = isLoopOver && LoopsDone + 1 == Loops;
        // What ends with the loop is seen like that; the next loop begins with the next bit of time.
        const bool takesTime = Duration > Epsilon;
        // At 1.0 of a Duration of 1 the loop stays at its end; 1.3 goes on at 0.3 in the next one.
        if (!isLoopOver || IsOver || (takesTime && Position <= Duration + Epsilon))
            break;
        Position -= Duration;
        ++LoopsDone;
        PrepareMembers();
        Arrange();
        if (LoopKind == Loop::Restart)
            SetMembersBack(TimeInLoop());
        // An endless sequence without a length would never leave this loop, so it runs one round a
        // step.
        if (!takesTime && Loops == Endless)
            break;
    }
    TellStep();
}

// The time that the members see: eased, and backwards in a loop that goes back.
double TweenNode::TimeInLoop() const
{
    if (Duration == Unknown || (Ease == Engine::Ease::Linear && !OwnDetails->Curve))
        return Position;
    const double time = Position / Duration;
    // Where the ease gives 0.25 for 0.5, a reversed loop of 2 seconds stands at 1.5 after one
    // second, as far from its end as a forward one is from its beginning.
    return Duration * (IsReversed() ? 1 - EasedShare(1 - time) : EasedShare(time));
}

void TweenNode::MoveMembers(double time)
{
    TweenDetails& details = *OwnDetails;
    // An ease that swings back holds the members where they are.
    details.Reached = std::max(details.Reached, time);
    for (std::size_t i = 0; i < details.Order.size(); ++i) {
        TweenMember& member = details.Members[details.Order[i]];
        const double begin = BeginOf(member);
        if (begin > details.Reached + Epsilon)
            return;
        if (member.Seen >= details.Reached || member.Node->IsOver)
            continue;
        const double seconds = std::max(details.Reached - std::max(member.Seen, begin), 0.0);
        // Set before Advance: a callback in there can complete the sequence and come back here,
        // and the same time would count twice.
        member.Seen = details.Reached;
        member.Node->Advance(seconds);
        if (IsEnded || IsStale)
            return;
    }
}

void TweenNode::Prepare(bool isMirrored, bool movesStart)
{
    // HasStarted stays set, so a later loop keeps the start values that were read first and
    // doesn't tell Started again.
    Position = isMirrored ? 0 : -Delay;
    LoopsDone = 0;
    IsMirrored = isMirrored;
    MovesStart = movesStart;
    IsOver = false;
    if (IsSequence)
        PrepareMembers();
}

void TweenNode::PrepareMembers()
{
    const bool isReversed = IsReversed();
    // The first loop passes on what the sequence itself was told; later ones move the start only
    // for AddUp.
    const bool movesStart = LoopsDone > 0 ? LoopKind == Loop::AddUp : MovesStart;
    for (TweenMember& member : Details().Members) {
        member.Seen = NotYet;
        member.Node->Prepare(isReversed, movesStart);
    }
    Details().Reached = 0;
    IsStale = true;
}

// To where they were when the loop began, last things first. What moves on in this very step isn't set twice.
void TweenNode::SetMembersBack(double time)
{
    // If two members move the same value, the earlier one has to write last, so that its start
    // value remains.
    for (const TweenMember& member : std::views::reverse(Details().Members)) {
        TweenNode& node = *member.Node;
        const double position = node.Position + (time - BeginOf(member)) * node.TimeScale;
        if (node.IsSequence)
            node.SetMembersBack(position);
        else if (node.HasStarted && !node.IsEnded && node.Target && position <= Epsilon)
            node.Write(0);
    }
}

// --- Its end ---

namespace
{

// The things for which a sequence runs.
struct Purpose
{
    bool Exists = false;
    bool IsAlive = false;

    void Add(bool isAlive)
    {
        Exists = true;
        IsAlive |= isAlive;
    }
};

void FindPurpose(const TweenNode& node, Purpose& targets, Purpose& callers)
{
    // A node with a target counts by that alone; its callbacks don't keep a sequence running.
    if (node.Target || node.Target.IsLost())
        return targets.Add(!node.IsEnded && node.Target);
    if (!node.OwnDetails)
        return;
    for (const TweenDetails::Callback& callback : node.OwnDetails->Callbacks)
        callers.Add(!node.IsEnded && !callback.Call.HasLostOwner());
    for (const TweenMember& member : node.OwnDetails->Members) {
        if (targets.IsAlive)
            return;
        FindPurpose(*member.Node, targets, callers);
    }
}

} // namespace

bool TweenNode::IsAbandoned() const
{
    Purpose targets;
    Purpose callers;
    FindPurpose(*this, targets, callers);
    return targets.Exists ? !targets.IsAlive : callers.Exists && !callers.IsAlive;
}

void TweenNode::End(Ending ending)
{
    if (IsEnded)
        return;
    // The whole tree is closed before the first Ended callback runs, so none of them finds a part
    // still going.
    Close(ending);
    TellEnd();
    if (!Parent)
        TweenStore::The().Retire(*this);
}

void TweenNode::Close(Ending ending)
{
    if (IsEnded)
        return;
    IsEnded = true;
    HasCompleted = ending == Ending::Completed || IsOver;
    HasToldEnd = ending == Ending::Silent;
    // As a member it keeps its time, but not for ever.
    if (Loops == Endless)
        Loops = LoopsDone + 1;
    if (Duration == Unknown)
        Duration = std::max(Position, 0.0);
    MarkParentsStale();
    if (Value)
        Value->End();
    if (!OwnDetails)
        return;
    Tasks::GoOn(OwnDetails->Waiting, FramePoint::AfterTweens);
    for (const TweenMember& member : OwnDetails->Members)
        member.Node->Close(ending);
}

void TweenNode::TellEnd()
{
    if (!OwnDetails)
        return;
    for (const TweenMember& member : OwnDetails->Members)
        member.Node->TellEnd();
    if (!HasToldEnd) {
        HasToldEnd = true;
        Tell(TweenMoment::Ended);
    }
}

void TweenNode::TellStart()
{
    IsStarting = true;
    Tell(TweenMoment::Started);
    IsStarting = false;
}

void TweenNode::TellStep()
{
    if (!OwnDetails)
        return;
    Tell(TweenMoment::Updated);
    if (IsOver) {
        Tell(TweenMoment::Completed);
        Tasks::GoOn(OwnDetails->Waiting, FramePoint::AfterTweens);
    }
}

void TweenNode::Tell(TweenMoment moment)
{
    if (!OwnDetails)
        return;
    for (const TweenDetails::Callback& callback : OwnDetails->Callbacks) {
        // An earlier callback of the same moment may have ended the tween; the rest then stay
        // silent, except for Ended.
        if (IsEnded && moment != TweenMoment::Ended)
            return;
        if (callback.Moment == moment)
            callback.Call.Run();
    }
}

} // namespace Engine
