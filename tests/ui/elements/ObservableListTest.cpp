/*
 * Checks which list operations notify Changed, by storing a snapshot of the list at each
 * notification.
 */
#include "ui/elements/ObservableList.h"

#include <gmock/gmock.h>

namespace Ambrell::UI::Core
{

TEST(ObservableListTest, TellsOfChangesButNotOfInsert)
{
    ObservableList<int> list;
    const Engine::Lifetime owner;
    std::vector<std::vector<int>> told;
    list.Changed.Add(owner, [&] { told.emplace_back(list.begin(), list.end()); });
    list.Add(1);
    list.Insert(0, 2);
    list.Set(1, 3);
    // Told even though 7 is not in the list, which is why {2, 3} appears twice.
    list.Remove(7);
    list.RemoveAt(0);
    list.Clear();
    EXPECT_THAT(told, testing::ElementsAre(std::vector{1}, std::vector{2, 3}, std::vector{2, 3}, std::vector{3},
                                           std::vector<int>{}));
}

} // namespace Ambrell::UI::Core
