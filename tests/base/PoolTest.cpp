/*
 * Checks a pool that lends out scene objects by key and takes them back. The fixture writes a
 * small template to disk, registers its component and starts the pool with a list that contains a
 * duplicate key and a key without a template. Luggage records each callback it receives, so tests
 * can read an object's history as one string. Taken objects live in the active scene, and returned
 * ones wait under a persistent root.
 */
#include "base/ObjectPool/Pool.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "base/MainThreadHelper/MainThreadHelper.h"
#include "base/ObjectPool/Pooled.h"
#include "engine/objects/ComponentType.h"
#include "engine/platform/Files.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"
#include "tests/base/SmallBase.h"

namespace Ambrell::ObjectPool
{

enum class Bag
{
    Suitcase,
    Backpack,
    Trunk
};

class Bags final : public Pool<Bags, Bag>
{};

// Writes down what happens to it.
class Luggage final : public Engine::Component, public ICreatable, public IReceivable, public IReleasable
{
public:
    void OnPoolCreated() override { Tell("made"); }
    void OnReceived() override { Tell("taken"); }
    void OnReleased() override { Tell("back"); }

    // Takes itself back, and has nothing to do with what comes then.
    Engine::Task<> GoHome();

    std::string Life;

private:
    // Notes whether the object was active at that moment: it is made asleep, while the calls for
    // taking and returning come when it is awake.
    void Tell(const char* what) { Life += what + std::string(Object().IsActiveInHierarchy() ? ", " : " asleep, "); }
};

// After the release the body runs on to the next wait, but it must not be resumed from there,
// since the object may already have another owner.
Engine::Task<> Luggage::GoHome()
{
    co_await Engine::NextFrame();
    Bags::Release(*this);
    co_await Engine::NextFrame();
    Tell("still at it");
}

namespace
{

using testing::HasSubstr;

struct PoolTest : SmallBase
{
    PoolTest()
    {
        Engine::Assets::Reset();
        Engine::Files::SetAssetFolder(Engine::Files::DataFolder() + "/assets");
        // The type must be known before the template that names it is loaded.
        Engine::ComponentTypes::Add<Luggage>();
        EXPECT_TRUE(Engine::Files::Replace(Engine::Files::AssetFolder() + "/Luggage.json",
                                           R"({"components": [{"type": "Ambrell.ObjectPool.Luggage"}]})"));
        Engine::Scene::Create("Level").SetActive();
        auto& bags = Engine::Assets::Make<Bags>("ObjectPool/Bags");
        const Engine::LazyRef<Engine::SceneObject> luggage("/Luggage");
        // The first Backpack entry wins, so its count stays 1 and the 5 is dropped. Trunk has no
        // template and serves the error case.
        bags.Items = {
            {Bag::Suitcase, 3, luggage}, {Bag::Backpack, 1, luggage}, {Bag::Backpack, 5, luggage}, {Bag::Trunk, 2, {}}};
        Bags::Init();
        EXPECT_THAT(Errors(), ElementsAre("[Bags] Key Backpack stands there twice."));
    }
    ~PoolTest() override
    {
        Engine::Assets::Reset();
        Engine::Files::Reset();
    }

    // Needs the pool to have been started, since the first persistent root is taken without a
    // check.
    static std::size_t CountParked() { return Engine::Scene::Persistent().Roots().front()->ChildCount(); }
};

} // namespace

TEST_F(PoolTest, TheLongestParkedObjectIsTakenFirst)
{
    const auto first = Bags::Get<Luggage>(Bag::Suitcase);
    const auto second = Bags::Get<Luggage>(Bag::Suitcase, {1, 2, 3});
    // Without a position the object is put at (1000, 1000, 0).
    EXPECT_EQ(first->Object().Position(), Engine::Vector3(1000, 1000, 0));
    EXPECT_EQ(second->Object().Position(), Engine::Vector3(1, 2, 3));
    EXPECT_EQ(Bags::Get<PoolableComponent>(Bag::Backpack)->Key<Bag>(), Bag::Backpack);
    EXPECT_EQ(second->Object().OwnScene()->Name(), "Level");
    Bags::Release(*second);
    Bags::Release(first->Object());
    EXPECT_FALSE(first->Object().IsActive());
    // Returned objects form a queue: second went back before first, so it comes out before first.
    EXPECT_EQ(Bags::Get<Luggage>(Bag::Suitcase), second);
    EXPECT_EQ(Bags::Get<Luggage>(Bag::Suitcase), first);
    EXPECT_EQ(first->Life, "made asleep, taken, back, taken, ");
}

TEST_F(PoolTest, MistakesAreToldAndChangeNothing)
{
    EXPECT_FALSE(Bags::Get<Luggage>(Bag::Trunk));
    EXPECT_THAT(Errors(), ElementsAre("[Bags] Key Trunk not found."));
    EXPECT_FALSE(Bags::Get<MainThreadHelper>(Bag::Backpack));
    EXPECT_THAT(Errors(), ElementsAre("[Bags] Backpack has no MainThreadHelper"));

    const auto bag = Bags::Get<Luggage>(Bag::Suitcase);
    Bags::Release(*bag);
    Bags::Release(*bag);
    EXPECT_THAT(Logged(Engine::LogLevel::Warning), ElementsAre("[Bags] Object with key Suitcase, already released."));
    // Had the double release parked the bag twice, both calls would return the same object.
    EXPECT_NE(Bags::Get<Luggage>(Bag::Suitcase), Bags::Get<Luggage>(Bag::Suitcase));
    Bags::Release(Engine::SceneObject::Create("Stranger"));
    EXPECT_THAT(Errors(), ElementsAre(HasSubstr("Stranger is not from this pool")));
}

TEST_F(PoolTest, OneOfEachKindIsMadeInAFrame)
{
    Engine::Task<> making = Bags::PrePool();
    std::vector<std::size_t> parked{CountParked()};
    while (!making.IsFinished()) {
        RunFrames();
        parked.push_back(CountParked());
    }
    // The call itself makes one Suitcase and one Backpack. Each frame then adds one Suitcase until
    // there are 3 + 1 = 4, and Trunk adds nothing.
    EXPECT_THAT(parked, ElementsAre(2, 3, 4, 4));
}

TEST_F(PoolTest, AKindThatAWholeSceneDidNotTakeIsCutBackToItsCount)
{
    const Engine::Ref<Luggage> bags[] = {Bags::Get<Luggage>(Bag::Backpack), Bags::Get<Luggage>(Bag::Backpack),
                                         Bags::Get<Luggage>(Bag::Backpack)};
    Bags::Release(*bags[0]);
    Bags::Release(*bags[1]);
    // The first call cuts nothing, because bags were taken since the start. By the second call
    // none had been taken since the first, so the two parked ones are cut to the count of 1, where
    // the third call leaves them.
    for (const std::size_t parked : {2, 1, 1}) {
        Bags::ReleaseUnused();
        RunFrames();
        EXPECT_EQ(CountParked(), parked);
    }
    EXPECT_TRUE(bags[2]) << "it is on loan";
    // The cut removes the bag parked longest, so bags[0] is gone and bags[1] is left.
    EXPECT_EQ(Bags::Get<Luggage>(Bag::Backpack), bags[1]);
}

TEST_F(PoolTest, WhatEndsWithItsSceneIsForgottenUnlessItIsShared)
{
    const auto lost = Bags::Get<Luggage>(Bag::Suitcase);
    // A shared object is kept outside the active scene's fate, so unloading Level ends only the
    // other one.
    const auto shared = Bags::GetShared<Luggage>(Bag::Backpack);
    Engine::Scene::Named("Level")->Unload();
    RunFrames();
    EXPECT_FALSE(lost);
    EXPECT_TRUE(shared);
    EXPECT_TRUE(Bags::Get<Luggage>(Bag::Suitcase));
}

TEST_F(PoolTest, WhatWasDestroyedAfterItsReturnIsReplaced)
{
    const auto bag = Bags::Get<Luggage>(Bag::Suitcase);
    // The destruction waits for the next frame, so the pool gets back an object that still exists
    // and dies while parked.
    Engine::Destroy(bag->Object());
    Bags::Release(*bag);
    RunFrames();
    EXPECT_FALSE(bag);
    EXPECT_TRUE(Bags::Get<Luggage>(Bag::Suitcase));
}

TEST_F(PoolTest, NothingReachesTheNextOwner)
{
    const auto bag = Bags::Get<Luggage>(Bag::Suitcase);
    const auto tell = [this] { Story.emplace_back("late"); };
    DelayedCall::RunNextFrame(*bag, tell);
    DelayedCall::RunNextFrame(bag->Object(), tell);
    // Use covers a single loan. Work tied to it, to the component or to the object must end with
    // the release, even though the same object is lent out again in the same frame.
    Engine::OnNextFrame(bag->Object().Get<PoolableComponent>()->Use(), tell);
    Bags::Release(*bag);
    EXPECT_EQ(Bags::Get<Luggage>(Bag::Suitcase), bag);
    RunFrames(2);
    EXPECT_THAT(Story, IsEmpty());
}

TEST_F(PoolTest, AnObjectMayGoBackInTheMiddleOfItsOwnWork)
{
    const auto bag = Bags::Get<Luggage>(Bag::Suitcase);
    bag->GoHome().Forget();
    RunFrames();
    EXPECT_EQ(Bags::Get<Luggage>(Bag::Suitcase), bag);
    // The release happens inside the motion's own completion. The motion must not write its end
    // point afterwards, or the parked bag would stand at (1, 2, 3).
    MoveTo(bag->Object(), {1, 2, 3}, 0.02f).OnCompleted(*bag, [&] { Bags::Release(*bag); });
    RunFrames(3);
    // The three frames also pass the point where GoHome would have resumed, and its last note is
    // missing as it should be.
    EXPECT_EQ(bag->Life, "made asleep, taken, back, taken, back, ");
    EXPECT_EQ(bag->Object().Position(), Engine::Vector3(1000, 1000, 0));
}

} // namespace Ambrell::ObjectPool
