/*
 * Checks list views by arithmetic: where their elements stand, how far they scroll, how they
 * follow a finger, glide on and spring back, and how one row floats. Ordinary rows keep their
 * places inside the container and scrolling moves the container, so Places and Scrolled can be
 * checked apart. The numbers rest on the fixture: the list reaches from 5 to -5 and a row is 1
 * wide and 2 high, so without space or indent row i has its centre at 4 - 2i. A finger's movement
 * reaches the list one frame late, which is why some tests repeat the last Drag.
 */
#include "tests/ui/lists/ListWorld.h"

namespace Ambrell::UI
{

namespace
{

using testing::ElementsAre;
using AnchorPosition = ListView::AnchorPosition;
using Engine::Vector3;

struct ListViewTest : ListWorld
{
    // Each row's data is its first index, and none floats. The frame at the end gives the list its
    // first update before the test begins.
    template<class T>
    static T& MakeFilled(int count, float space = 0)
    {
        T& list = MakeList<T>(space);
        for (int i = 0; i < count; ++i)
            list.template Add<Row>(i, false);
        Engine::Frame::Run();
        return list;
    }

    // Where the elements stand, from the first to the last.
    static std::vector<float> Places(const ListView& list)
    {
        std::vector<float> places;
        // Elements are lined up along one axis and stand at 0 on the other, so the sum is the
        // place in a vertical and in a horizontal list alike.
        for (const Engine::Ref<ListElement>& element : list.Items)
            places.push_back(element->LocalPosition().x + element->LocalPosition().y);
        return places;
    }
    static float Scrolled(const ListView& list) { return list.Container->LocalPosition().y; }
    // The cast to a reference throws if the element is not a Row, so a wrong type can't pass as a
    // wrong number.
    static int DataOf(const ListView& list, int index) { return dynamic_cast<Row&>(*list.Items[index]).Data(); }
};

TEST_F(ListViewTest, RowsStandBelowEachOther)
{
    auto& list = MakeList<VerticalListView>(0.5f);
    list.SetTopIndent(1);
    for (int i = 0; i < 3; ++i)
        list.Add<Row>(i, false);
    // The first centre is 5 - 1 (indent) - 1 (half a row) = 3, and each further one is 2 + 0.5
    // lower. Together that takes 8 of 10 units, so there is nothing to scroll and both ends count
    // as reached.
    EXPECT_THAT(Places(list), ElementsAre(3, 0.5f, -2));
    EXPECT_EQ(list.ContainerMinPosition(), 0);
    EXPECT_EQ(list.ContainerMaxPosition(), 0);
    EXPECT_TRUE(list.LimitReached());
    EXPECT_EQ(list.ContainerNormalizedPosition(), 0);

    for (int i = 3; i < 10; ++i)
        list.Add<Row>(i, false);
    EXPECT_EQ(Places(list).back(), -19.5f);
    // Ten rows and nine spaces: 20 + 4.5. The indent is not part of the length but adds to the way
    // to scroll: 1 + 24.5 - 10 = 15.5.
    EXPECT_EQ(list.ContentLength(), 24.5f);
    EXPECT_EQ(list.ContainerMaxPosition(), 15.5f);
    EXPECT_EQ(list.TopItemMaxY(), 4);
    EXPECT_EQ(list.LastItemMinY(), -20.5f);
    EXPECT_TRUE(list.TopLimitReached() && !list.BottomLimitReached());
    list.SetTopIndent(20);
    // An indent of 20 is cut down to 5, half the height of the list.
    EXPECT_EQ(list.TopIndent(), 5);
}

TEST_F(ListViewTest, ColumnsStandBesideEachOther)
{
    auto& list = MakeList<HorizontalListView>(0.5f);
    list.SetLeftIndent(1);
    for (int i = 0; i < 10; ++i)
        list.Add<Row>(i, false);
    // The first column stands at -5 + 1 + 0.5 = -3.5, the second 1 + 0.5 further right.
    EXPECT_EQ(Places(list)[1], -2);
    EXPECT_EQ(list.ContentLength(), 14.5f);
    EXPECT_EQ(list.ContainerMaxPosition(), 0);
    // A horizontal list scrolls towards negative x, so its range is -5.5 to 0, and its normalized
    // position grows as x falls.
    EXPECT_EQ(list.ContainerMinPosition(), -5.5f);
    list.SetContainerNormalizedPosition(0.5f);
    EXPECT_EQ(list.Container->LocalPosition(), Vector3(-2.75f, 0, 0));
    EXPECT_EQ(list.ContainerNormalizedPosition(), 0.5f);
    list.SetContainerNormalizedPosition(1);
    EXPECT_TRUE(list.RightLimitReached() && !list.LeftLimitReached());
}

TEST_F(ListViewTest, OthersMakeRoomForWhatIsInsertedAndCloseTheGap)
{
    auto& list = MakeFilled<VerticalListView>(3, 1);
    int changes = 0;
    // Every call shifts the number by two digits, so it shows how often the handler ran and which
    // length it saw. A single 14 means one call, made when the length was already up to date; two
    // would give 1414.
    list.Items.Changed.Add(list, [&] { changes = changes * 100 + static_cast<int>(list.ContentLength()); });
    list.Insert<Row>(0, 7, false);
    // With four rows in the list, index 4 is its end and still allowed.
    list.Insert<Row>(4, 8, false);
    list.Insert<Row>(2, 9, false);
    EXPECT_THAT(Places(list), ElementsAre(4, 1, -2, -5, -8, -11));
    EXPECT_EQ(DataOf(list, 2), 9);
    EXPECT_EQ(changes, 0);
    // Five rows and four spaces are left: 10 + 4 = 14.
    list.Remove(1);
    EXPECT_THAT(Places(list), ElementsAre(4, 1, -2, -5, -8));
    EXPECT_EQ(DataOf(list, 1), 9);
    EXPECT_EQ(changes, 14);
    // Indices outside the list are passed over when removing; the count below is still 5.
    list.Remove(5);
    list.Remove(-1);

    const Engine::Ref<Row> lost = Recycler::Get<Row>();
    // Inserting is stricter: 6 lies beyond the end of five rows and throws. The row is not left
    // lying about active, and the list stays as it was.
    EXPECT_THROW(list.Insert(6, lost), std::out_of_range);
    EXPECT_FALSE(lost->Object().IsActive());
    EXPECT_EQ(list.Count(), 5);

    // Keeps hold of the row to show that clearing puts it away instead of leaving it active.
    const Engine::Ref<ListElement> first = list.Items[0];
    list.Container->SetLocalPositionXY(0, 3);
    list.Clear();
    EXPECT_FALSE(first->Object().IsActive());
    EXPECT_EQ(Scrolled(list), 0);
    list.Add<Row>(1, false);
    EXPECT_THAT(Places(list), ElementsAre(4));
}

TEST_F(ListViewTest, ShowsARowAsFarAsItScrolls)
{
    auto& list = MakeFilled<VerticalListView>(10);
    // Row 4 has its centre at -4 and its edges at -3 and -5. Its top reaches 5 after 8 units, its
    // centre the middle after 4, and its bottom is at the lower edge already. Row 9 would need 14
    // for the middle, but 20 units of rows in a list of 10 end at 10. Index 10, behind the last
    // row, gives that end as well.
    struct
    {
        int Index;
        AnchorPosition Anchor;
        float Scrolled;
    } const cases[] = {
        {4, AnchorPosition::StartListArea, 8}, {4, AnchorPosition::Center, 4},  {4, AnchorPosition::EndListArea, 0},
        {6, AnchorPosition::Center, 8},        {9, AnchorPosition::Center, 10}, {10, AnchorPosition::Center, 10},
    };
    for (const auto& [index, anchor, scrolled] : cases) {
        list.Show(index, anchor);
        EXPECT_EQ(Scrolled(list), scrolled) << index;
    }
    EXPECT_THROW(list.Show(0, static_cast<AnchorPosition>(5)), std::out_of_range);
}

TEST_F(ListViewTest, FollowsTheFingerAndGlidesOn)
{
    auto& list = MakeFilled<VerticalListView>(40);
    list.SetContainerNormalizedPosition(0.5f);
    const float start = Scrolled(list);
    Press({0, 0});
    Drag({0.5f, 0.5f});
    // Nothing yet: this step of 0.5 shows with the next frame.
    EXPECT_EQ(Scrolled(list), start);
    Drag({0.5f, 1});
    EXPECT_NEAR(Scrolled(list), start + 0.5f, 1e-4f);
    Drag({0.5f, 1});
    EXPECT_NEAR(Scrolled(list), start + 1, 1e-4f);
    EXPECT_EQ(list.Container->LocalPosition().x, 0);

    // 0.5 units in a frame are 30 in a second, and less in every further frame.
    Lift({0.5f, 1});
    // The speed loses two parts in sixty per frame, so the steps after the lift are 0.5 * 0.967 =
    // 0.483, then 0.467, and so on.
    const float slower = 1 - 2 / 60.0f;
    EXPECT_NEAR(Scrolled(list), start + 1 + 0.5f * slower, 1e-3f);
    Engine::Frame::Run();
    EXPECT_NEAR(Scrolled(list), start + 1 + 0.5f * slower * (1 + slower), 1e-3f);
    Run(300);
    const float end = Scrolled(list);
    // Steps that shrink by a thirtieth each time add up to less than 0.5 * 30 = 15. After that the
    // list stands quite still, hence the exact comparison below.
    EXPECT_LT(end, start + 1 + 15);
    Engine::Frame::Run();
    EXPECT_EQ(Scrolled(list), end);

    // A finger that rests before it goes leaves the list where it is.
    for (const float y : {0.0f, 1.0f, 1.0f, 1.0f, 1.0f})
        y == 0 ? Press({0, y}) : Drag({0, y});
    const float rested = Scrolled(list);
    Lift({0, 1});
    Engine::Frame::Run();
    EXPECT_EQ(Scrolled(list), rested);
    EXPECT_NEAR(rested, end + 1, 1e-3f);
}

TEST_F(ListViewTest, StaysWhereItWasPut)
{
    // Filled by hand, because MakeFilled would already have run the first frame.
    auto& list = MakeList<VerticalListView>();
    for (int i = 0; i < 40; ++i)
        list.Add<Row>(i, false);
    list.Show(20, AnchorPosition::Center);
    const float shown = Scrolled(list);
    Engine::Frame::Run();
    EXPECT_EQ(Scrolled(list), shown) << "Also if that was before its first frame.";

    // At half size, one unit of the finger is two units inside the list, so a way of 2 scrolls by
    // 4.
    list.SetScale({0.5f, 0.5f, 1});
    Press({0, 0});
    for (const float y : {1.0f, 2.0f, 2.0f})
        Drag({0, y});
    EXPECT_NEAR(Scrolled(list), shown + 4, 1e-4f) << "A small one keeps up with the finger, too.";
    Lift({0, 2});
    list.SetContainerNormalizedPosition(0.25f);
    const float put = Scrolled(list);
    Engine::Frame::Run();
    const float slower = 1 - 2 / 60.0f;
    // Last moved by 2 in a frame, the list slows down once in the frame of the lift and once more
    // here. Setting the position changes where it is, not how fast it goes.
    EXPECT_NEAR(Scrolled(list), put + 2 * slower * slower, 1e-3f) << "It glides on from there.";

    // What the finger did while there was nothing to scroll doesn't count.
    list.Clear();
    Press({0, 0});
    Drag({0, 2});
    for (int i = 0; i < 40; ++i)
        list.Add<Row>(i, false);
    Drag({0, 2});
    Drag({0, 2});
    EXPECT_EQ(Scrolled(list), 0);
}

TEST_F(ListViewTest, SpringsBackFromBeyondItsEnds)
{
    auto& list = MakeFilled<VerticalListView>(10);
    Press({0, 0});
    // The finger rests at -4 before the lift, so no glide mixes with the springing back.
    for (const float y : {-2.0f, -4.0f, -4.0f, -4.0f})
        Drag({0, y});
    EXPECT_NEAR(Scrolled(list), -2, 1e-4f) << "Half as far as the finger.";
    Lift({0, -4});
    // Each frame takes away a sixth of what is left: -2 becomes -1.667.
    EXPECT_NEAR(Scrolled(list), -2 * (1 - 10 / 60.0f), 1e-4f);
    Run(100);
    EXPECT_NEAR(Scrolled(list), 0, 1e-4f);

    // A view that opens takes the list out of the hand.
    list.SetContainerNormalizedPosition(0.5f);
    Press({0, 0});
    Drag({0, 1});
    Drag({0, 2});
    list.OnCancel();
    const float stopped = Scrolled(list);
    Drag({0, 3});
    EXPECT_EQ(Scrolled(list), stopped);
}

TEST_F(ListViewTest, OneRowFloatsAndStaysInView)
{
    // The counter is static and outlives a test, so it has to start from zero here.
    Row::Floated = 0;
    auto& list = MakeFilled<VerticalListView>(2);
    list.Add<Row>(7, true);
    // While one row floats, another one added this way becomes an ordinary row.
    list.Add<Row>(8, true);
    EXPECT_EQ(Row::Floated, 1);
    for (int i = 0; i < 10; ++i)
        list.Add<Row>(i, false);
    EXPECT_EQ(Places(list)[3], -2) << "Behind the place of the floating one.";

    // Refers to the element and not to its index, so it stays the same row when others are removed
    // or inserted.
    const ListElement& floating = *list.Items[2];
    const auto heightAt = [&](float scrolled) {
        list.Container->SetLocalPosition(0, scrolled, 0);
        list.OnCancel();
        Engine::Frame::Run();
        return floating.Position().y;
    };
    // Its own place is 4 - 2 * 2 = 0, so 2 units scrolled show it at 2. With 12 it would leave the
    // list and is held at 4, where its top meets the edge.
    EXPECT_NEAR(heightAt(2), 2, 1e-4f);
    EXPECT_NEAR(heightAt(12), 4, 1e-4f);
    EXPECT_EQ(list.FloatingElementTopPosition(), 4);
    EXPECT_EQ(list.FloatingElementBottomPosition(), -4);
    EXPECT_NEAR(floating.Position().z, -0.1f, 1e-4f);
    // It keeps its place in the row when others leave.
    list.Remove(0);
    // One row fewer above it moves its place up from 0 to 2.
    EXPECT_NEAR(heightAt(2), 4, 1e-4f);
    EXPECT_NEAR(heightAt(1), 3, 1e-4f);

    // A new row in front pushes the place back to 0, which gives 1 when scrolled by 1.
    list.InsertFloating(0, Recycler::Get<Row>());
    EXPECT_NEAR(heightAt(1), 1, 1e-4f);
    list.AddFloating(Recycler::Get<Row>());
    EXPECT_NEAR(heightAt(1), 1, 1e-4f);
    // The row added last floats now: its place is 4 - 14 * 2 = -24, far below the list, so it is
    // held at the lower edge.
    EXPECT_NEAR(list.Items[14]->Position().y, -4, 1e-4f);
}

TEST_F(ListViewTest, ARowMeasuresItselfUnlessItIsGivenASize)
{
    auto& list = MakeList<VerticalListView>();
    auto& row = Make<ListElement>("Row");
    MakeSprite({3, 1}, Vector3(0), row.Object());
    list.Add(row);
    EXPECT_EQ(row.Height(), 1);
    Recycler::Release(row);
    MakeSprite({3, 4}, Vector3(0), row.Object());
    list.Items.Clear();
    list.Add(row);
    // The sprites now reach a height of 4, which puts the centre at 5 - 2 = 3. With the old height
    // of 1 it would be 4.5.
    EXPECT_EQ(row.LocalPosition().y, 3) << "A used one may have grown.";

    row.SetSize({1, 2});
    row.SetScale({2, 3, 1});
    // A given size takes the place of the measured one and is multiplied by the scale: 1 * 2 and 2
    // * 3.
    EXPECT_EQ(row.Size(), Engine::Vector2(2, 6));
}

} // namespace

} // namespace Ambrell::UI
