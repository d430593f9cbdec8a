/*
 * Checks the recycler, which makes copies of templates, lends them out by class and parks them for
 * the next loan when they are released. Bubbles write into the shared diary when they are created,
 * received and released, so a test can tell a new copy from one that is lent again. Further tests
 * cover making copies ahead over several frames, templates that are missing or added later, and
 * the blocker as a real user of the recycler.
 */
#include "ui/recycler/Recycler.h"

#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"
#include "tests/ui/UiWorld.h"
#include "ui/input/CameraManager.h"
#include "ui/views/Blocker.h"

namespace Ambrell::UI
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

class Bubble : public Element, public ICreatable, public IReceivable, public IReleasable
{
public:
    // Runs into the next frame on purpose: a bubble released before that must not write "burst"
    // any more.
    Engine::Task<> Burst()
    {
        co_await Engine::NextFrame();
        diary.emplace_back("burst");
    }

private:
    void OnCreate() override { diary.emplace_back("created"); }
    void OnReceived() override { diary.emplace_back("received"); }
    void OnReleased() override { diary.emplace_back("released"); }
};

// Adds nothing but a class of its own, to show that a lookup doesn't mix it up with its base.
class LargeBubble : public Bubble
{};

// Recyclable, but no element.
class Stone : public Engine::Component, public IRecyclable
{};

struct RecyclerTest : UiWorld
{
    // The game's own templates need the rooms that come after this one.
    RecyclerTest() { Engine::Assets::Make<Recycler>(Recycler::ResourcePath); }

    template<class T>
    static void AddTemplate(const char* name, int count = 1)
    {
        // The odd scale belongs to the template alone; a copy that is lent out has a scale of 1.
        Engine::SceneObject& source = Engine::SceneObject::CreateTemplate(name).SetLocalScale(3);
        source.Add<T>();
        // The count says how many copies are made ahead. The whole list is handed over again with
        // every template.
        Entries.push_back({count, source});
        Set(Recycler::Instance(), "_recyclables", Entries);
    }
    ~RecyclerTest() override
    {
        // Empties the shared list first, so the next test starts without entries, while the loop
        // still walks over the old ones.
        for (const Recycler::Recyclable& entry : std::exchange(Entries, {}))
            DestroyNow(entry.Template);
    }

    static inline std::vector<Recycler::Recyclable> Entries;
};

TEST_F(RecyclerTest, LendsCopiesAndLendsThemAgain)
{
    AddTemplate<Bubble>("Bubble");
    const Engine::Ref<Bubble> first = Recycler::Get<Bubble>(), second = Recycler::Get<Bubble>();
    // Nothing was made ahead, so each loan creates a copy before it is received.
    EXPECT_THAT(ReadDiary(), ElementsAre("created", "received", "created", "received"));
    EXPECT_NE(first, second);
    EXPECT_EQ(first->Object().Name(), "Bubble [Recyclable]");
    EXPECT_TRUE(first->IsRunning());
    EXPECT_EQ(first->Parent(), nullptr);
    EXPECT_EQ(first->Scale(), Engine::Vector3(1));

    // Leaves a task and a tween running on the bubble. Releasing it has to stop both: no "burst"
    // follows, and the scale stays 5 instead of moving towards 7.
    first->Burst().Forget();
    first->SetScale({5, 5, 5});
    ScaleTo(first->Object(), 7, 1);
    Recycler::Release(first);
    // A second release of the same bubble, like one of nothing, does no more than the first: there
    // is a single "released".
    Recycler::Release(first);
    Recycler::Release(nullptr);
    EXPECT_THAT(ReadDiary(), ElementsAre("released"));
    EXPECT_FALSE(first->Object().IsActive());
    EXPECT_EQ(first->Position(), Engine::Vector3(1000, 1000, 0));
    Engine::Frame::Run();
    EXPECT_THAT(ReadDiary(), IsEmpty());
    EXPECT_EQ(first->Scale(), Engine::Vector3(5));

    // The parked bubble is lent again, without a second "created" and with its scale put back.
    EXPECT_EQ(Recycler::Get<Bubble>(), first);
    EXPECT_EQ(first->Scale(), Engine::Vector3(1));
    EXPECT_THAT(ReadDiary(), ElementsAre("received"));
    // The first one is out again and the second never came back, so this has to be another copy.
    EXPECT_NE(Recycler::Get<Bubble>(), first);
}

TEST_F(RecyclerTest, KnowsThingsByTheirExactClass)
{
    AddTemplate<LargeBubble>("Large bubble");
    EXPECT_EQ(Recycler::Get<Bubble>(), nullptr);
    EXPECT_THAT(Logged(), ElementsAre("[Recycler] There is no template for Ambrell.UI.(anonymous namespace).Bubble"));
    const Engine::Ref<Bubble> bubble = Recycler::Get<LargeBubble>();
    // The reference is of the base class, yet the bubble is parked as the LargeBubble it is, and
    // the next line finds it there.
    Recycler::Release(bubble);
    EXPECT_EQ(Recycler::Get<LargeBubble>(), bubble);
}

TEST_F(RecyclerTest, WhatEndedWithASceneIsForgotten)
{
    AddTemplate<Bubble>("Bubble");
    Engine::SceneObject& level = Engine::SceneObject::Create("Level");
    const Engine::Ref<Bubble> bubble = Recycler::Get<Bubble>();
    // As a child of the level, the bubble ends with it while still on loan. Its reference then
    // equals null and can be released without effect.
    bubble->SetParent(level);
    Destroy(level);
    Engine::Frame::Run();
    EXPECT_EQ(bubble, nullptr);
    Recycler::Release(bubble);
    EXPECT_NE(Recycler::Get<Bubble>(), nullptr);

    // Parked ones outlive the scenes, but not the end of everything.
    Recycler::Release(Recycler::Get<Bubble>());
    Engine::Scene::UnloadAll();
    EXPECT_NE(Recycler::Get<Bubble>(), nullptr);
}

TEST_F(RecyclerTest, MakesCopiesAheadThreeTemplatesAFrame)
{
    for (const char* name : {"1", "2", "3", "4"})
        AddTemplate<Bubble>(name, 2);
    AddTemplate<Stone>("Stone");
    const Engine::Task<> done = Recycler::PrePool();
    // The first three templates are served within the call itself: three times two copies. The
    // fourth and the stone follow in the next frame.
    EXPECT_THAT(ReadDiary(), testing::SizeIs(6));
    EXPECT_THAT(Logged(), IsEmpty());
    Engine::Frame::Run();
    EXPECT_THAT(ReadDiary(), testing::SizeIs(2));
    EXPECT_TRUE(done.IsFinished());
    EXPECT_THAT(Logged(), ElementsAre("[Recycler] Stone [Recyclable] is not an element."));
    // Four templates share one class here, and the copies of the first are lent first.
    EXPECT_EQ(Recycler::Get<Bubble>()->Object().Name(), "1 [Recyclable]");
    EXPECT_THAT(ReadDiary(), ElementsAre("received"));

    // Once everything is made, a further call only leaves a message and creates nothing.
    Recycler::PrePool().Forget();
    EXPECT_THAT(ReadDiary(), IsEmpty());
    EXPECT_THAT(Logged(), ElementsAre("[Recycler] Not necessary many call, current state is Initialized"));
}

TEST_F(RecyclerTest, MakesCopiesAheadOneAFrameForWhoeverWantsToBeCalled)
{
    AddTemplate<Bubble>("Bubble", 2);
    Recycler::PrePool([] { diary.emplace_back("complete"); }).Forget();
    // The first copy is there before any frame has run, the second one frame later, and the
    // callback comes in a frame of its own after that.
    for (const char* expected : {"created", "created", "complete"}) {
        EXPECT_THAT(ReadDiary(), ElementsAre(expected));
        Engine::Frame::Run();
    }
}

TEST_F(RecyclerTest, TemplatesAreAddedOnceAndMissingOnesDropped)
{
    for (const char* name : {"Lost", "Lost too", "Bubble"})
        AddTemplate<Bubble>(name);
    // Two missing ones in a row: if dropping the first made the recycler skip its neighbour, the
    // second would stay.
    DestroyNow(Entries[0].Template);
    DestroyNow(Entries[1].Template);
    Recycler::Trim();
    EXPECT_EQ(Recycler::Get<Bubble>()->Object().Name(), "Bubble [Recyclable]");

    Engine::SceneObject& large = Engine::SceneObject::CreateTemplate("Large bubble");
    large.Add<LargeBubble>();
    // Not handed to the recycler here; the entry makes sure the fixture destroys this template,
    // too.
    Entries.push_back({1, large});
    Recycler::Add(large, Engine::TypeOf<LargeBubble>());
    Recycler::Add(large, Engine::TypeOf<LargeBubble>());
    // The bubble and the large bubble: the repeated Add left no second entry.
    EXPECT_EQ(Recycler::Recyclables().size(), 2);
    EXPECT_TRUE(Recycler::Get<LargeBubble>());
}

TEST_F(RecyclerTest, ABlockerCoversTheLayerOnWhichItIsShown)
{
    const int page = LayerManager::Page(), popup = LayerManager::Popup();
    MakeCamera(page, 1);
    // A camera size of 5 is half the visible height, which makes the blocker's collider 10 high on
    // this layer.
    MakeCamera(popup, 2).HostCamera().SetSize(5);
    const auto isCovered = [](Engine::Vector2 point) { return CameraManager::Raycast(point).IsValid; };

    const Engine::Ref<Blocker> blocker = Recycler::Get<Blocker>();
    blocker->Show(page);
    Engine::ExpectNear(blocker->Position(), {0, 0, -98.7f});
    EXPECT_TRUE(isCovered({1, 1}) && isCovered({1079, 1919}));
    blocker->Hide();
    EXPECT_FALSE(isCovered({540, 960}));

    // Hiding has already given the blocker back, so the same one is lent again and fits itself to
    // the other camera.
    EXPECT_EQ(Recycler::Get<Blocker>(), blocker);
    blocker->Show(popup);
    EXPECT_NEAR(blocker->Collider()->Size().y, 10, 1e-4f);
    EXPECT_THAT(Logged(), IsEmpty());
}

} // namespace

} // namespace Ambrell::UI
