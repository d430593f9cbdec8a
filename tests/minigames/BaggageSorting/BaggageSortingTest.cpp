/*
 * Plays the baggage level with a simulated finger and checks its belt, items, passengers, pauses
 * and result. The fixture starts an option of the game or one the test has written, and its
 * helpers look up the current item and the front passengers anew on each call. Grab and Sort wait
 * for the game to be ready for the next move, while tests that need the moments in between press,
 * flick and step frames themselves.
 */
#include "core/config/GameModeConfigs.h"
#include "core/services/ObjectPools.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/physics/BoxCollider.h"
#include "minigames/BaggageSorting/HangingStrip.h"
#include "tests/minigames/BaggageSorting/Player.h"
#include "tests/minigames/LevelWorld.h"

#include <glm/geometric.hpp>
#include <set>

namespace Tarmora::BaggageSorting
{

namespace
{

using namespace Engine;
using Ambrell::ObjectPool::BaggageSortingProducts;
using Test::Aim;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using Who = CharacterType;

constexpr Direction Left = Direction::Left, Right = Direction::Right;

struct BaggageSortingTest : Test::LevelWorld
{
    void Start(int option = 0) { LevelWorld::Start(GameModes::BaggageSorting, option); }

    // A level of the test's own, in the place of the first option.
    void StartWith(std::vector<Who> left, std::vector<Who> right, const std::vector<ProductType>& items)
    {
        Start();
        // Written through a reference into the game's own list, since a changed copy would never
        // reach the level. The restart below is what builds a level from it.
        auto& option = const_cast<Option&>(Levels().front());
        option.LeftCharactersType = std::move(left);
        option.RightCharactersType = std::move(right);
        option.ProductList.clear();
        for (const ProductType type : items)
            option.ProductList.push_back({type});
        Restart();
    }

    void Restart()
    {
        Mode().RestartWithoutUi();
        WaitForPlay();
        // Takes away what was heard of earlier levels, so that a later check sees only what
        // follows.
        Heard("level");
    }

    static const std::vector<Option>& Levels()
    {
        return GameModeConfigs::GetModeConfig<GameModeConfig>(GameModes::BaggageSorting)->Options();
    }
    // Looked up on each call, so nothing stale is held over a restart. It needs a level that has
    // been started.
    static GameController& Hall() { return *Find<GameController>(); }
    static Ref<Product> Item() { return Hall().CurrentProduct(); }
    static Ref<Character> Front(Direction side) { return Hall().CheckpointAt(side).CurrentCharacter(); }
    static std::size_t Waiting() { return Hall().CheckpointAt(Left).Count() + Hall().CheckpointAt(Right).Count(); }

    void Grab()
    {
        Thumb.WaitUntil(Player::IsItemReady);
        Thumb.Press(Item());
    }

    // Until the next item is the current one, or the level is over.
    void Sort(Direction side)
    {
        // Kept from before the flick, because the wait below has to notice that another item has
        // taken its place.
        const Ref<Product> item = Item();
        Player::Flick(Thumb, side);
        Thumb.WaitUntil([&] { return Item() != item || Mode().IsCompleted() || Mode().IsDefeat(); });
    }

    // Whether a tile, or an item that waits, moves within so many frames.
    bool DoesBeltRun(int frames = 10)
    {
        // The current item is left out because a finger or a slide may move it, and items away
        // from x = 0 because they have left the belt. One tile stands for all the tiles.
        const auto places = [] {
            std::vector<Vector3> all{Find<ConveyorElement>()->Position()};
            for (const Ref<Product>& item : FindAll<Product>())
                if (item != Item() && item->Position().x == 0)
                    all.push_back(item->Position());
            return all;
        };
        const std::vector<Vector3> before = places();
        Step(frames);
        // Lists of different length are unequal too, so an item that joins or leaves the belt also
        // counts as movement.
        return places() != before;
    }

    // Whether a strip of the curtain is somewhere inside the film, which is convex and holds the whole item.
    static bool IsItemCaughtInCurtain()
    {
        const SceneObject& film = *Item()->Object().At("Model/Film");
        const Mesh& mesh = *film.Get<MeshRenderer>()->Mesh();
        // A point is inside a convex mesh if it lies in front of none of its triangles. For the
        // corners (0, 0, 0), (1, 0, 0), (0, 1, 0) the cross product is (0, 0, 1): a point at z =
        // 0.5 gives 0.5 and is outside, one at z = -0.5 gives -0.5 and may be inside. The bounds
        // are asked first to spare most of that work.
        const auto holds = [&](const Vector3& point) {
            const Vector3 place = film.ToLocal(point);
            if (!mesh.LocalBounds().Contains(place))
                return false;
            for (std::size_t i = 0; i < mesh.Triangles().size(); i += 3) {
                const auto corner = [&](std::size_t k) { return mesh.Positions()[mesh.Triangles()[i + k]]; };
                if (glm::dot(glm::cross(corner(1) - corner(0), corner(2) - corner(0)), place - corner(0)) > 0)
                    return false;
            }
            return true;
        };
        return std::ranges::any_of(FindAll<HangingStrip>(),
                                   [&](const auto& strip) { return std::ranges::any_of(strip->Points(), holds); });
    }
};

} // namespace

TEST_F(BaggageSortingTest, APassengerTellsWhenTheWalkIsOverAndWhenTheHandIsOut)
{
    Start();
    Thumb.WaitUntil(Player::IsItemReady);
    Character& passenger = *Front(Left);
    // The task is held, not awaited, so that a second call can be made while the hand is still
    // moving. That call finishes at once and leaves the first one running.
    const Task<> reaching = passenger.Give();
    EXPECT_FALSE(reaching.IsFinished());
    EXPECT_TRUE(passenger.Give().IsFinished()) << "the hand is on its way already";
    Thumb.WaitUntil([&] { return reaching.IsFinished(); });
    EXPECT_TRUE(passenger.CanGive());

    int arrivals = 0;
    // The callback belongs to the end of both the move and the turn: not yet after 30 frames, but
    // once after 40.
    passenger.MoveAndRotate({1, 0, 0}, {0, 90, 0}, [&] { ++arrivals; }).Forget();
    Step(30);
    EXPECT_EQ(arrivals, 0) << "there, but still turning";
    Step(10);
    EXPECT_EQ(arrivals, 1);
    passenger.MoveAndRotate({0, 0, 0}, {0, 0, 0}, [&] { ++arrivals; }).Forget();
    Step(30);
    // Tasks are ended in mid-walk, and a walk that was cut off must not report an arrival: the
    // count stays at 1.
    passenger.OwnScene()->EndTasks();
    Step(30);
    EXPECT_EQ(arrivals, 1);
}

TEST_F(BaggageSortingTest, InEveryOptionEachItemHasOneOwnerAtTheTables)
{
    Start();
    std::set<ProductType> shown;
    for (const Option& option : Levels()) {
        SCOPED_TRACE(option.Name());
        // Spans serve as queues: dropping the front moves the view on and leaves the option's own
        // lists untouched.
        std::span<const Who> left = option.LeftCharactersType, right = option.RightCharactersType;
        ASSERT_EQ(option.ProductList.size(), left.size() + right.size());
        if (option.CharacterType() != Who::None)
            EXPECT_EQ(std::ranges::count(left, option.CharacterType()) +
                          std::ranges::count(right, option.CharacterType()),
                      1);
        for (const Option::ProductData& data : option.ProductList) {
            SCOPED_TRACE(NameOf(data.ProductType));
            shown.insert(data.ProductType);
            const Ref<Product> item = BaggageSortingProducts::Get<Product>(data.ProductType);
            const auto owns = [&](auto queue) { return !queue.empty() && item->BelongsTo(queue.front()); };
            // Exactly one of the two front passengers may own the item. If both did, either side
            // would be right; if neither did, no touch could sort it correctly.
            ASSERT_NE(owns(left), owns(right));
            // Until the last passenger, both sides need somebody, or a wrong item would have no
            // one to be thrown to. Two on the left and none on the right would fail here.
            EXPECT_TRUE(left.size() + right.size() == 1 || (!left.empty() && !right.empty()));
            auto& queue = owns(left) ? left : right;
            queue = queue.subspan(1);
            BaggageSortingProducts::Release(*item);
        }
    }
    // Taken together, the options have to use every product type at least once.
    EXPECT_EQ(shown.size(), EntriesOf<ProductType>().size());
}

TEST_F(BaggageSortingTest, EveryItemPassesTheCurtainStandsOnTheBeltAndCanBeSortedFromItsEnd)
{
    for (int option = 0; option < 6; ++option) {
        Start(option);
        for (const Option::ProductData& data : Levels()[static_cast<std::size_t>(option)].ProductList) {
            SCOPED_TRACE(NameOf(data.ProductType));
            int framesCaught = 0;
            // The condition also does the counting: each time it is asked, a strip inside the film
            // adds one.
            Thumb.WaitUntil([&] {
                framesCaught += IsItemCaughtInCurtain();
                return Item()->Arrived();
            });
            EXPECT_EQ(framesCaught, 0);
            EXPECT_FALSE(DoesBeltRun());
            EXPECT_EQ(Item()->Object().At("Model/Film")->IsActive(), data.IsWrapper);
            // The lowest point of the model has to touch the tile's height, neither floating nor
            // sunk in, and its height has to agree with the size the game works with.
            const Bounds model = Item()->Object().Find<MeshRenderer>()->WorldBounds();
            EXPECT_NEAR(model.Min.y, Find<ConveyorElement>()->Position().y, 0.01f);
            EXPECT_NEAR(model.Size().y, Item()->Size3D().y, 0.02f);
            for (const Ref<Product>& other : FindAll<Product>())
                if (other != Item() && other->Position().x == 0)
                    EXPECT_GT(other->Position().z - other->Size3D().z / 2, Find<HangingStrip>()->Object().Position().z)
                        << "the next one waits behind the curtain";
            ASSERT_TRUE(Player::IsItemReady());
            Sort(Player::OwnersSide());
        }
        EXPECT_TRUE(Mode().IsCompleted());
    }
}

TEST_F(BaggageSortingTest, ItemsKeepPaceWithTheTilesAndCantBeTakenInTheCurtain)
{
    Start();
    const Ref<ConveyorElement> tile = FindAll<ConveyorElement>().back();
    // If item and tile move at one speed, this distance stays the same. It is compared again 50
    // frames later, with a refused touch in between, which must not hold the item up.
    const float gap = Item()->Position().z - tile->Position().z;
    Step(35);
    Thumb.Press(Item());
    EXPECT_FALSE(Item()->IsDragging());
    Thumb.Lift();
    Step(15);
    EXPECT_NEAR(Item()->Position().z - tile->Position().z, gap, 1e-3f);

    const Ref<HangingStrip> strip = FindAll<HangingStrip>()[3];
    // A strip at rest hangs straight down, with both ends at about the same z. Here the item has
    // pushed the last point along by more than 0.3.
    EXPECT_LT(strip->Points().back().z, strip->Points().front().z - 0.3f) << "the item lifts the middle strip";
}

TEST_F(BaggageSortingTest, PassengersReachForAnItemThatComesTheirWay)
{
    Start();
    Grab();
    const Vector3 start = Item()->Position();
    // Stored as a fixed pixel, since an aim at the item would follow it along with the finger.
    const Aim middle = Aim::Pixel(Thumb.Position());
    for (const Direction side : {Left, Right}) {
        // Almost into the bottom corner, to show that the item follows sideways only and stops
        // short of the passenger. The second round also shows that the left passenger has lowered
        // the arm again.
        Thumb.MoveTo(Aim::Share(side == Left ? 0.01f : 0.99f, 0.99f));
        EXPECT_FALSE(DoesBeltRun());
        EXPECT_EQ(Front(side)->Animator().State(), "Reach");
        EXPECT_EQ(Front(Opposite(side))->Animator().State(), "Stand");
        EXPECT_LT(std::abs(Item()->Position().x), std::abs(Front(side)->Position().x));
        EXPECT_NEAR(Item()->Position().y, start.y, 1e-4f);
        EXPECT_NEAR(Item()->Position().z, start.z, 1e-4f);
    }
    Thumb.MoveTo(middle);
    Thumb.Lift();
    // Letting go in the middle hands nothing over: the item slides back, the belt starts again,
    // and all four passengers are still waiting.
    Step(16);
    EXPECT_EQ(Front(Right)->Animator().State(), "Stand");
    EXPECT_TRUE(DoesBeltRun());
    EXPECT_EQ(Waiting(), 4u);
}

TEST_F(BaggageSortingTest, AWrongItemIsThrownAcrossAndCountsForNothing)
{
    // The guitar is the left passenger's, so sorting it to the right is the mistake, and the bag
    // and the suitcase are left for the right side.
    StartWith({Who::Rock}, {Who::Lady, Who::Spy},
              {ProductType::Guitar, ProductType::BagLady, ProductType::SuitcaseSpy});
    const Ref<Product> guitar = Item();
    const Ref<Character> owner = Front(Left), thrower = Front(Right);
    const float waiting = thrower->Rotation().y;
    Sort(Right);
    EXPECT_THAT(Heard("haptic"), Contains("Failure"));
    // The item already hangs below its owner in the scene when Sort returns, though it is seen to
    // arrive on the left only later.
    EXPECT_EQ(guitar->Object().FindAbove<Character>(), owner);
    EXPECT_EQ(Hall().CountCorrect(), 0);
    Step(65);
    EXPECT_LT(guitar->Position().x, -3);
    EXPECT_EQ(thrower->Animator().State(), "Stand");
    EXPECT_NEAR(thrower->Rotation().y, waiting + 15, 0.1f);

    // Nobody stands on the left any more.
    const Ref<Product> bag = Item();
    // With the left side empty the flick has no taker, so the item comes back to the middle of the
    // belt and stays the current one. That is why the same bag can be sorted to the right next.
    Player::Flick(Thumb, Left);
    Step(16);
    EXPECT_NEAR(bag->Position().x, 0, 1e-4f);
    Sort(Right);
    EXPECT_EQ(bag->Object().FindAbove<Character>(), thrower);
    EXPECT_EQ(Hall().CountCorrect(), 1);
}

TEST_F(BaggageSortingTest, HalfOfTheItemsRoundedUpWin)
{
    // The last item can't go wrong.
    const std::tuple<int, int, std::string> cases[] = {{0, 2, "completed"}, {0, 3, "defeat"}, {2, 3, "completed"},
                                                       {2, 4, "defeat"},    {1, 5, "defeat"}, {3, 8, "defeat"},
                                                       {4, 10, "defeat"},   {5, 11, "defeat"}};
    for (auto [option, mistakes, end] : cases) {
        Start(option);
        // The mistakes are made first, then everything goes to its owner. Option 0 has four items:
        // two mistakes leave two correct, which is half and wins, while three leave one and lose.
        while (Waiting() > 0)
            Sort(mistakes-- > 0 ? Opposite(Player::OwnersSide()) : Player::OwnersSide());
        EXPECT_THAT(Heard("level"), ElementsAre(end)) << "option " << option;
    }
}

TEST_F(BaggageSortingTest, ARetryBeginsWithCleanItemsAndStandingPassengers)
{
    Start();
    Sort(Player::OwnersSide());
    // Leaves a throw half done, so that the restart has to clear up a turned passenger and an item
    // in flight.
    Player::Flick(Thumb, Opposite(Player::OwnersSide()));
    Thumb.WaitUntil(
        [] { return Front(Left)->Animator().State() == "Throw" || Front(Right)->Animator().State() == "Throw"; });
    Restart();
    // Gives anything left over from the throw time to show itself before the checks.
    Step(50);
    ASSERT_EQ(FindAll<Product>().size(), 4u);
    for (const Ref<Product>& item : FindAll<Product>()) {
        // Items come from a pool, so a scale or a turn from the last round would come back with
        // them.
        EXPECT_LT(glm::distance(item->Object().WorldScale(), Vector3(1)), 1e-4f);
        EXPECT_LT(glm::distance(item->Object().Forward(), Vector3(0, 0, 1)), 1e-4f);
    }
    for (const Ref<Character>& passenger : FindAll<Character>()) {
        EXPECT_EQ(passenger->Animator().State(), "Stand");
        EXPECT_EQ(passenger->HandTransform()->ChildCount(), 0u);
    }
    Win();
}

TEST_F(BaggageSortingTest, AWrongItemThatNobodyCanCatchIsKept)
{
    StartWith({Who::Lady}, {}, {ProductType::Guitar});
    // There is nobody opposite to throw it to, so the passenger keeps it. It still counts as
    // wrong, and none correct out of one is a defeat.
    Sort(Left);
    EXPECT_EQ(Item()->Object().FindAbove<Character>(), Front(Left));
    EXPECT_TRUE(Mode().IsDefeat());
}

TEST_F(BaggageSortingTest, ItEndsWhenTheItemsRunOutFirst)
{
    // Three passengers but one item: the result is measured by items, one of one. Measured by
    // passengers, half of three rounded up would be two, and the level would be lost.
    StartWith({Who::Rock, Who::Spy}, {Who::Lady}, {ProductType::Guitar});
    Sort(Left);
    EXPECT_TRUE(Mode().IsCompleted());
}

TEST_F(BaggageSortingTest, NothingTravelsOrFollowsInAPause)
{
    Start();
    Grab();
    Mode().PauseGame();
    const Vector3 held = Item()->Position();
    // The finger goes on moving in the pause, but the item it holds must stay exactly where it
    // was.
    Thumb.MoveTo(Player::Beside(Thumb, Left));
    EXPECT_EQ(Item()->Position(), held);
    Thumb.Lift();
    // Empties what was heard so far, so that the next check speaks for the pause alone.
    Heard("haptic");
    EXPECT_FALSE(DoesBeltRun(40)) << "after a slide back";
    EXPECT_THAT(Heard("haptic"), IsEmpty());
    Mode().ResumeGame();
    EXPECT_TRUE(DoesBeltRun());
    // The haptic isn't dropped but put off: it comes once the game goes on.
    EXPECT_THAT(Heard("haptic"), Contains("LightImpact"));

    const Ref<Product> first = Item();
    Player::Flick(Thumb, Player::OwnersSide());
    Mode().PauseGame();
    // The hand-over runs to its end in the pause and the next item becomes the current one, but
    // the belt must not bring it along before the game resumes.
    Thumb.WaitUntil([&] { return Item() != first; });
    EXPECT_FALSE(DoesBeltRun()) << "after a hand-over";
    Mode().ResumeGame();
    EXPECT_TRUE(DoesBeltRun());
}

TEST_F(BaggageSortingTest, TheResultWaitsForThePauseToEnd)
{
    StartWith({Who::Rock}, {}, {ProductType::Guitar});
    Player::Flick(Thumb, Left);
    Mode().PauseGame();
    // The pause is long enough for the hand-over to be over, so only the pause can be holding the
    // result back. Two frames after it ends, the result is there.
    Step(180);
    EXPECT_FALSE(Mode().IsCompleted());
    Mode().ResumeGame();
    Step(2);
    EXPECT_TRUE(Mode().IsCompleted());
}

TEST_F(BaggageSortingTest, AnItemThatSlidesBackIsLeftAlone)
{
    Start();
    Grab();
    Thumb.Lift();
    // Pressed right after the release, while the item is on its way back, so this touch must not
    // take hold of it.
    Thumb.Press(Item());
    ASSERT_TRUE(Item()->IsSlidingBack());
    EXPECT_FALSE(Item()->IsDragging());
    Mode().PauseGame();
    // Resuming in mid-slide must not start the belt early, as it has to wait until the item is
    // back.
    Mode().ResumeGame();
    EXPECT_FALSE(DoesBeltRun(5));
}

} // namespace Tarmora::BaggageSorting
