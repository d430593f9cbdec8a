/*
 * Checks a first-in, first-out queue: its order, its answers when there is nothing to give, the
 * limits of CopyTo, and that a change during a walk is noticed.
 */
#include "ui/views/ViewsQueue.h"

#include <gmock/gmock.h>
#include <string>

namespace Ambrell::UI
{

namespace
{

using testing::ElementsAre;
using testing::ThrowsMessage;

TEST(ViewsQueueTest, GivesItemsInTheOrderInWhichTheyCame)
{
    ViewsQueue<std::string> queue({"A", "B"});
    queue.Enqueue("C");
    EXPECT_EQ(queue.Dequeue(), "A");
    queue.Enqueue("D");
    EXPECT_EQ(queue.Peek(), "B");
    EXPECT_EQ(queue.PeekLast("none"), "D");
    // Counts from the front: with B, C, D in the queue, 2 gives D and 3 is past the end.
    EXPECT_EQ(queue.TryPeek(2), "D");
    EXPECT_EQ(queue.TryPeek(3), std::nullopt);
    EXPECT_TRUE(queue.Contains("C"));
    EXPECT_THAT(queue.ToArray(), ElementsAre("B", "C", "D"));
    std::vector<std::string> copy(4, "-");
    queue.CopyTo(copy, 1);
    EXPECT_THAT(copy, ElementsAre("-", "B", "C", "D"));
    // 5 lies outside the 4 places; 2 lies inside, but 2 + 3 items need 5.
    EXPECT_THAT([&] { queue.CopyTo(copy, 5); },
                ThrowsMessage<std::out_of_range>(testing::StartsWith("Index was out of range")));
    EXPECT_THAT([&] { queue.CopyTo(copy, 2); },
                ThrowsMessage<std::invalid_argument>(testing::StartsWith("Offset and length were out of bounds")));

    queue.Clear();
    EXPECT_EQ(queue.Peek("none"), "none");
    EXPECT_EQ(queue.TryDequeue(), std::nullopt);
    // Without a fallback, an empty queue throws.
    EXPECT_THAT([&] { queue.Dequeue(); }, ThrowsMessage<std::logic_error>("Queue empty."));
    EXPECT_THAT([&] { queue.PeekLast(); }, ThrowsMessage<std::logic_error>("Queue empty."));
}

TEST(ViewsQueueTest, AChangeEndsAWalk)
{
    ViewsQueue<int> queue({1, 2, 3});
    int sum = 0;
    for (const int item : queue)
        sum += item;
    EXPECT_EQ(sum, 6);
    const auto change = [&] {
        // Each step appends an item, so without the check this walk would not end.
        for (const int item : queue)
            queue.Enqueue(item);
    };
    EXPECT_THAT(change,
                ThrowsMessage<std::logic_error>("Collection was modified; enumeration operation may not execute."));
}

} // namespace

} // namespace Ambrell::UI
