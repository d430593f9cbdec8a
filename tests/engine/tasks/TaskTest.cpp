/*
 * Checks how tasks start, wait, hand over results and errors, and end. A task runs inside its call
 * to the first wait, Frame::Run resumes it, and its end resumes those who await it. Tasks of a
 * component end with its object, scene or cancelled token, while the free coroutines here have no
 * owner and outlive them. All write into one diary, so the order of its entries shows the flow of
 * control, with "freed" marking the end of a coroutine's frame.
 */
#include "engine/tasks/Task.h"

#include "engine/Frame.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Log.h"
#include "engine/tasks/After.h"
#include "engine/tasks/All.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Waits.h"

#include <gmock/gmock.h>
#include <stdexcept>
#include <string>
#include <vector>

namespace Engine
{

namespace
{

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

std::vector<std::string> diary;

// Empties the diary as it reads, so each check sees what happened since the last one.
std::vector<std::string> Read() { return std::exchange(diary, {}); }

// Tells when the frame of a coroutine is freed.
struct Local
{
    ~Local() { diary.push_back("freed"); }
};

class Cook : public Component
{
public:
    Task<int> Boil(int eggs, int frames = 1)
    {
        const Local local;
        diary.push_back("boils");
        co_await Frames(frames);
        if (eggs < 0)
            throw std::runtime_error("No eggs");
        co_return eggs;
    }

    Task<> Quit()
    {
        const Local local;
        co_await NextFrame();
        // The coroutine goes on after its own object is destroyed, so what follows must not touch
        // the component. It uses just the global diary.
        DestroyNow(Object());
        diary.push_back("packs up");
        // An empty task has nothing to wait for, yet awaiting it is a point at which the ended
        // coroutine stops.
        co_await Task<>();
        diary.push_back("never");
    }

    Task<> OnOrder(int eggs) { diary.push_back("served " + std::to_string(co_await Boil(eggs))); }

    Task<> Bake(CancellationToken token)
    {
        // Ties the rest of this coroutine to the token, so that each later wait can be its end.
        co_await StopWith(token);
        const Local local;
        co_await NextFrame();
        diary.push_back("kneaded");
        co_await Frames(2);
        diary.push_back("baked");
    }

    Task<> Taste(CancellationToken token)
    {
        co_await StopWith(token);
        co_await Task<>();
        diary.push_back("tasted");
    }
};

// These belong to nobody, so that they outlive everybody.
Task<int> Serve(Task<int> dish)
{
    const int eggs = co_await dish;
    diary.push_back("serves " + std::to_string(eggs));
    co_return eggs;
}

// Turns an error of the task into an entry, so it is caught here and does not reach the log.
Task<> Follow(Task<> task)
{
    try {
        co_await task;
        diary.push_back("goes on");
    } catch (const std::exception& error) {
        diary.push_back(error.what());
    }
}

struct TaskTest : testing::Test
{
    ~TaskTest() override
    {
        Scene::UnloadAll();
        // Tasks that awaited something ended by the unloading go on at the next point for waits,
        // so they need one more frame to finish before the count.
        Frame::Run();
        EXPECT_EQ(Tasks::Count(), 0);
        Tasks::Reset();
        diary.clear();
        Log::Take();
    }

    Cook& cook = SceneObject::Create("Kitchen").Add<Cook>();
};

TEST_F(TaskTest, RunsInsideTheCallToItsFirstWaitAndItsEndResumesAllWhoAwaitIt)
{
    const Task<int> dish = cook.Boil(3);
    const Task<int> first = Serve(dish);
    Serve(first).Forget();
    Follow(dish).Forget();
    EXPECT_THAT(Read(), ElementsAre("boils"));

    Frame::Run();
    // The first to await runs to its end, and with it whoever awaits that one, before the next has
    // its turn. So Follow comes last.
    EXPECT_THAT(Read(), ElementsAre("freed", "serves 3", "serves 3", "goes on"));

    Serve(dish).Forget();
    // An empty task counts as finished and gives the default value, 0.
    Serve({}).Forget();
    EXPECT_THAT(Read(), ElementsAre("serves 3", "serves 0"));
}

// Each link calls the next before it waits, so the start alone nests as many calls as there are
// links. All of them then hang on one wait at the bottom.
Task<int> Nest(int links)
{
    if (links > 0)
        co_return 1 + co_await Nest(links - 1);
    co_await NextFrame();
    co_return 0;
}

Task<int> AddOne(Task<int> task) { co_return 1 + co_await task; }

TEST_F(TaskTest, LongChainsEndInOneCall)
{
    Serve(Nest(1'000)).Forget();
    {
        Task<int> chain = cook.Boil(0);
        // Each round wraps the chain so far, which keeps the older links alive. Resuming 10,000
        // links by calls within calls could use up the stack.
        for (int i = 0; i < 10'000; ++i)
            chain = AddOne(chain);
        Serve(chain).Forget();
        // Both chains hang on a single wait and are through within this one frame. The block also
        // lets go of the long chain before the diary is read.
        Frame::Run();
    }
    EXPECT_THAT(Read(), ElementsAre("boils", "serves 1000", "freed", "serves 10000"));
}

TEST_F(TaskTest, AnErrorReachesWhoeverAwaitsAlsoLaterAndElseTheLogOnce)
{
    const Task<int> burnt = cook.Boil(-1);
    Frame::Run();
    Read();
    // The task has failed already, but its error is kept and given to everyone who awaits it, here
    // directly and through Serve.
    Follow(burnt).Forget();
    Follow(Serve(burnt)).Forget();
    EXPECT_THAT(Read(), ElementsAre("No eggs", "No eggs"));
    EXPECT_THAT(Log::Take(), IsEmpty());

    cook.OnOrder(-1).Forget();
    Frame::Run();
    const std::vector<LogRecord> log = Log::Take();
    // The error passes through two coroutines and is logged once, by the one that nobody awaits.
    ASSERT_EQ(log.size(), 1u);
    EXPECT_THAT(log[0].Text, AllOf(HasSubstr("Kitchen"), HasSubstr("No eggs")));
}

TEST_F(TaskTest, EndsWithItsObjectAndWhoeverAwaitsItGoesOnAtTheNextPointForWaits)
{
    const Task<int> dish = cook.Boil(3, 5);
    Serve(dish).Forget();
    Event<int> order;
    order.Add<&Cook::OnOrder>(cook);
    order(1);
    // The object lasts until later in the frame, so the order with its wait of one frame is still
    // served.
    Destroy(cook.Object());
    Read();
    Frame::Run();
    // The first "freed" is the finished order, the second the dish of five frames that is cut off
    // with its object.
    EXPECT_THAT(Read(), ElementsAre("freed", "served 1", "freed"));
    EXPECT_TRUE(dish.IsFinished());
    Frame::Run();
    // A task that was ended gives no error but the default value, and whoever awaits it hears of
    // that one frame later.
    EXPECT_THAT(Read(), ElementsAre("serves 0"));
}

TEST_F(TaskTest, RunsOnToItsNextWaitWhenItDestroysItsObject)
{
    Follow(cook.Quit()).Forget();
    Frame::Run();
    // All of this happens in a single frame, since Follow was waiting for the task and not for a
    // frame.
    EXPECT_THAT(Read(), ElementsAre("packs up", "freed", "goes on"));
}

TEST_F(TaskTest, ACancelledTokenEndsItAfterAWaitAndShortensNone)
{
    CancellationSource source;
    const Task<> bread = cook.Bake(source.Token());
    Follow(bread).Forget();
    Frame::Run();
    source.Cancel();
    source.Cancel();
    // Replacing the source does not undo the cancelling, as the token handed out before stays
    // cancelled.
    source = {};
    Frame::Run();
    // The wait of two frames began with "kneaded" and is not cut short. It ends a frame later, and
    // "baked" is then not reached.
    EXPECT_THAT(Read(), ElementsAre("kneaded"));
    Frame::Run();
    EXPECT_THAT(Read(), ElementsAre("freed", "goes on"));

    // Awaiting something finished is a wait as well.
    Follow(cook.Taste(source.Token())).Forget();
    EXPECT_THAT(Read(), ElementsAre("tasted", "goes on"));
    source.Cancel();
    Follow(cook.Taste(source.Token())).Forget();
    EXPECT_THAT(Read(), ElementsAre("goes on"));
}

// A plain object that works for the cook.
struct Recipe
{
    // Borrows the cook's lifetime, so work of the recipe ends together with that of the cook.
    explicit Recipe(Cook& cook) : Lifetime(cook) {}
    Task<> Read()
    {
        co_await NextFrame();
        diary.push_back("read");
    }
    Engine::Lifetime Lifetime;
};

TEST_F(TaskTest, WhatASceneHasBegunEndsTogetherAndWhatItBeginsLaterRuns)
{
    Recipe recipe(cook);
    const auto work = [&] {
        cook.Boil(1).Forget();
        recipe.Read().Forget();
        After(Seconds(0), cook, [] { diary.push_back("later"); });
        AfterFrames(0, recipe, [] { diary.push_back("at the end"); });
        // Drops the "boils" that was written inside the call.
        diary.clear();
    };
    work();
    Follow(cook.Boil(2)).Forget();
    cook.OwnScene()->EndTasks();
    diary.clear();
    Frame::Run();
    // Both dishes are freed in this frame and not by EndTasks itself, whose entries were cleared
    // away. The reading and the two delayed calls no longer happen.
    EXPECT_THAT(Read(), ElementsAre("freed", "freed", "goes on"));
    // EndTasks ends what has begun by then. The scene stays usable, and the same work now runs to
    // its end.
    work();
    Frame::Run();
    EXPECT_THAT(Read(), ElementsAre("freed", "read", "later", "at the end"));
}

TEST_F(TaskTest, AllEndWithTheLastAndGiveTheFirstError)
{
    // The first fails after one frame, but the whole waits three frames for the second before it
    // passes the error on.
    Follow(All(cook.Boil(-1, 1), cook.Boil(3, 3), Frames(2), cook.Boil(-2, 2))).Forget();
    Follow(All({})).Forget();
    Frame::Run();
    Frame::Run();
    Read();
    Frame::Run();
    EXPECT_THAT(Read(), ElementsAre("freed", "No eggs"));
    // The error of the fourth task is not logged either, although only one can be passed on.
    EXPECT_THAT(Log::Take(), IsEmpty());
}

// What a coroutine takes must last as long as it does.
static_assert(IsKeepable<std::string> && IsKeepable<Ref<Cook>> && IsKeepable<void (*)()>);
// References, pointers and views may point to something that is gone by the time a coroutine
// resumes, so they are refused. Owned values, Ref and plain functions are accepted.
static_assert(!IsKeepable<const std::string&> && !IsKeepable<Cook*> && !IsKeepable<std::string_view>);

} // namespace

} // namespace Engine
