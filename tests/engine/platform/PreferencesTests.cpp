/*
 * Checks that preferences keep whole numbers and texts, and that a lost or broken file acts like
 * one with no entries. The tests change the file behind the back of Preferences, through the path
 * that Path gives, and then look at what it answers and logs. Platform::Reset on both sides keeps
 * entries from passing between tests.
 */
#include "engine/platform/Files.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Preferences.h"
#include "tests/LogTexts.h"

#include <filesystem>
#include <gmock/gmock.h>
#include <limits>

using namespace Engine;
using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;

class PreferencesTests : public testing::Test
{
protected:
    void SetUp() override { Platform::Reset(); }
    void TearDown() override { Platform::Reset(); }

    static std::string Path() { return Files::DataFolder() + "/Engine/preferences.json"; }
};

TEST_F(PreferencesTests, WrongKindCountsAsAbsent)
{
    constexpr int Least = std::numeric_limits<int>::min();
    Preferences::SetWhole("Level", Least);
    Preferences::SetText("Name", "Ёж \"1\"");
    EXPECT_EQ(Preferences::GetWhole("Level"), Least);
    EXPECT_EQ(Preferences::GetText("Name"), "Ёж \"1\"");
    // An entry of the other kind gives the fallback, just as a missing one does.
    EXPECT_EQ(Preferences::GetText("Level", "none"), "none");
    EXPECT_EQ(Preferences::GetWhole("Name", 5), 5);
    EXPECT_EQ(Preferences::GetWhole("Other", 6), 6);

    Preferences::Delete("Level");
    EXPECT_FALSE(Preferences::Has("Level"));
    EXPECT_TRUE(Preferences::Has("Name"));
    Preferences::DeleteAll();
    EXPECT_FALSE(Preferences::Has("Name"));
}

TEST_F(PreferencesTests, LostFileBringsNothingBack)
{
    Preferences::SetWhole("Old", 1);
    std::filesystem::remove_all(std::filesystem::path(Path()).parent_path());
    // The folder is gone, so values read earlier must not be answered from memory, nor be written
    // out again by the next Set.
    EXPECT_FALSE(Preferences::Has("Old"));
    Preferences::SetWhole("New", 2);
    EXPECT_FALSE(Preferences::Has("Old"));
    EXPECT_EQ(Preferences::GetWhole("New"), 2);
}

TEST_F(PreferencesTests, BrokenFileIsEmptyAndCanBeWritten)
{
    const std::pair<const char*, const char*> cases[] = {
        {"", "empty"},
        {"{\"Old\": 1", "Missing a comma"},
        {"[1]", "something else"},
        {"{\"Old\": 1e-335}", "something else"},
        {"{\"Old\": 2147483648}", "something else"},
        {"{\"Old\": 1} x", "must not be followed"},
        {"{\"Old\": {\"Old\": 1}}", "something else"},
    };
    for (const auto& [text, reason] : cases) {
        // Names the case in the message of a failure.
        SCOPED_TRACE(text);
        ASSERT_TRUE(Files::Replace(Path(), text));
        EXPECT_FALSE(Preferences::Has("Old"));
        Preferences::SetWhole("New", 2);
        // Has and SetWhole both meet the broken file, yet there is one message, with its path and
        // the reason. Messages of earlier rounds aren't in the list any more.
        EXPECT_THAT(LogTexts::All(), ElementsAre(AllOf(HasSubstr(Path()), HasSubstr(reason))));
        EXPECT_EQ(Preferences::GetWhole("New"), 2);
    }
}
