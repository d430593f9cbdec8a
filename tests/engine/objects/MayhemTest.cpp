/*
 * Lets a crowd of components do random things to one another from inside their callbacks,
 * coroutines, events and timers, and checks that every callback still comes in its proper turn.
 * Each Imp keeps flags of what it has heard; a callback checks them, updates them and then calls
 * Act(), which may set off further callbacks before it returns. Each round starts from its own
 * seed and ends by unloading everything, after which no component, object, task or log entry may
 * be left.
 */
#include "engine/Frame.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Log.h"
#include "engine/platform/Random.h"
#include "engine/tasks/After.h"
#include "engine/tasks/Event.h"

#include <algorithm>
#include <gtest/gtest.h>

namespace Engine
{

namespace
{

// Does anything to anybody whenever it is called, and notices when it is called out of turn.
class Imp : public Component
{
public:
    Imp() { ++living; }
    ~Imp() override
    {
        --living;
        // Who heard of its creation must have heard of its end, and who never was created must
        // not.
        EXPECT_EQ(_isCreated, _isDestroyed);
    }

    static inline int living = 0;

private:
    // Drops the references that have become empty, then picks one of the rest, or null when none
    // is left. The index fits because Whole leaves out its upper bound.
    static Imp* Any()
    {
        std::erase(all, nullptr);
        return all.empty() ? nullptr
                           : all[static_cast<std::size_t>(Random::Whole(0, static_cast<int>(all.size())))].Get();
    }

    static void Act()
    {
        Imp* const one = Any();
        // One call in three does nothing, which helps chains of callbacks that call Act() again to
        // die out.
        if (!one || Random::Whole(0, 3) == 0)
            return;
        // Not null, as one was just found and nothing happened since; it may be the same Imp.
        Imp& other = *Any();
        SceneObject& object = one->Object();
        const bool isRoom = living < 100;
        // From 100 living on, only 0 to 13 are drawn, so the two cases that make new ones, 14 and
        // the default, are out of reach.
        switch (Random::Whole(0, isRoom ? 16 : 14)) {
        case 0:
            return Destroy(object);
        case 1:
            return Destroy(Ref<Component>(one));
        case 2:
        case 3:
        case 4:
            return object.SetActive(Random::Whole(0, 2));
        case 5:
            return one->SetEnabled(Random::Whole(0, 2));
        case 6:
        case 7:
            // Hanging an object under itself or its own part is refused with an exception, which
            // would end up in the log and fail the round.
            if (!IsBelow(other.Object(), object))
                object.PutUnder(other.Object());
            return;
        case 8:
            return MakePersistent(object);
        case 9:
            return one->Wander().Forget();
        case 10:
            one->_routine.Stop();
            one->_routine = StartRoutine(other, one->Wander());
            return;
        case 11:
            return one->_called.Add<&Imp::OnCalled>(other);
        case 12:
            return one->_called();
        case 13:
            After(Seconds(Random::Real(0, 0.1f)), *one, &Act);
            return;
        case 14:
            object.Add<Imp>();
            return;
        default:
            Copy(object, other.Object());
            return;
        }
    }

    static bool IsBelow(const SceneObject& object, const SceneObject& top)
    {
        return &object == &top || (object.Parent() && IsBelow(*object.Parent(), top));
    }

    Task<> Wander()
    {
        for (int i = Random::Whole(0, 6); i > 0; --i) {
            // A destroyed Imp may still finish within the frame it began to wait in, but its
            // coroutine must not wake in a later one.
            const std::int64_t frame = Clock::Frame();
            if (Random::Whole(0, 2))
                co_await NextFrame();
            else
                co_await Any()->Wander();
            EXPECT_TRUE(!_isDestroyed || Clock::Frame() == frame);
            Act();
        }
    }

    void OnCalled()
    {
        if (Random::Whole(0, 2))
            Act();
    }

    void OnCreated() override
    {
        EXPECT_FALSE(_isCreated);
        _isCreated = true;
        // From here on it can be picked, even by the Act() below, in the middle of its own
        // creation.
        all.emplace_back(this);
        Act();
    }
    void OnEnabled() override
    {
        EXPECT_TRUE(_isCreated && !_isOn && !_isDestroyed);
        // Set before Act(), since Act() may switch this Imp off at once and OnDisabled expects the
        // flag. The other callbacks keep the same order.
        _isOn = true;
        Act();
    }
    void OnStarted() override
    {
        EXPECT_TRUE(_isOn && !_isStarted);
        _isStarted = true;
        Act();
    }
    void OnUpdate() override
    {
        EXPECT_TRUE(_isOn && _isStarted && IsEnabled() && Object().IsActiveInHierarchy());
        Act();
    }
    void OnDisabled() override
    {
        EXPECT_TRUE(_isOn && !_isDestroyed);
        _isOn = false;
        Act();
    }
    void OnDestroyed() override
    {
        // An enabled Imp has to hear OnDisabled before this.
        EXPECT_TRUE(_isCreated && !_isOn && !_isDestroyed);
        _isDestroyed = true;
        Act();
    }

    static inline std::vector<Ref<Imp>> all;
    Event<> _called;
    Routine _routine;
    bool _isCreated = false, _isOn = false, _isStarted = false, _isDestroyed = false;
};

TEST(LifecycleMayhem, EveryoneIsToldInTurnWhateverHappensInCallbacks)
{
    for (int round = 0; round < 100 && !testing::Test::HasFailure(); ++round) {
        SCOPED_TRACE(round);
        // The round number is the seed, so a failing round, named by the trace, can be run again
        // with the same draws.
        Random::Seed(static_cast<std::uint64_t>(round));
        Scene::Create("Level").SetActive();
        for (int i = 0; i < 20; ++i)
            SceneObject::Create("Imp").Add<Imp>();
        for (int frame = 0; frame < 20; ++frame) {
            Frame::Run();
            // Once a frame is over, an enabled component on an active object must be running, with
            // none left waiting for its start.
            for (const Ref<Imp>& imp : Scene::Active().FindAll<Imp>(Search::ActiveOnly))
                EXPECT_EQ(imp->IsRunning(), imp->IsEnabled());
        }
        Scene::UnloadAll();
        EXPECT_EQ(Imp::living, 0);
        EXPECT_EQ(Scene::CountObjects(), 0u);
        EXPECT_EQ(Tasks::Count(), 0);
        // Errors in callbacks are logged instead of stopping the frame, so an empty log means that
        // none were thrown.
        EXPECT_TRUE(Log::Take().empty());
    }
}

} // namespace

} // namespace Engine
