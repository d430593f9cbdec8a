/*
 * Follows the settings from memory to their file and back, with real files in the data folder.
 * Init reads the file or makes it, a setter writes when the value changes, and ResetStatics
 * between two calls of Init plays a new start of the program. The other tests put something in the
 * way, such as a damaged file, a link or a folder, and check that nothing of the user's is lost
 * and that the log tells what happened.
 */
#include "core/saves/Settings.h"

#include "core/Register.h"
#include "core/progress/LevelData.h"
#include "core/saves/SaveManager.h"
#include "engine/objects/Static.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Preferences.h"

#include <filesystem>
#include <gmock/gmock.h>

namespace Tarmora
{

namespace
{

using namespace Engine;

using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::Field;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::StartsWith;
using testing::UnorderedElementsAreArray;

// Settings live in statics and in files, both of which would outlast a test. They are cleared
// before and after, so that tests can run in any order.
struct SettingsTest : testing::Test
{
    SettingsTest()
    {
        Platform::Reset();
        ResetStatics();
    }
    ~SettingsTest() override
    {
        ResetStatics();
        Platform::Reset();
    }

    // Reads the file anew instead of asking Settings, so it shows what a next start would find.
    // The file must be there and readable, as the result is used unchecked.
    static bool Saved() { return SaveManager::Read<SettingsData>(Settings::Path())->IsVibrationOn; }
};

TEST_F(SettingsTest, TheFirstStartMakesTheFile)
{
    Settings::Init();
    EXPECT_TRUE(Settings::IsVibrationOn());
    EXPECT_TRUE(Saved());

    // Once the statics are forgotten, false can come from the file alone, since the default is
    // true.
    Settings::SetIsVibrationOn(false);
    ResetStatics();
    Settings::Init();
    EXPECT_FALSE(Settings::IsVibrationOn());
    EXPECT_THAT(Log::Take(), IsEmpty());

    std::filesystem::remove(Settings::Path());
    // The value is false already, so nothing is written and the removed file stays missing.
    Settings::SetIsVibrationOn(false);
    EXPECT_EQ(Files::Read(Settings::Path()).State, FileState::Missing);
}

TEST_F(SettingsTest, AnUnreadableFileIsKeptAside)
{
    const std::string good = Nrbf::Write(ToSaved(SettingsData{false}));
    // The third stream has 82 bytes when whole; cut at 60 it ends just before the member's name.
    // The fourth can be read, but holds another type.
    const std::pair<std::string, std::string> cases[] = {{".unreadable", ""},
                                                         {".unreadable2", "noise"},
                                                         {".unreadable3", good.substr(0, 60)},
                                                         {".unreadable4", Nrbf::Write(ToSaved(LevelData()))}};
    // Each round puts a bad file in place, which Init sets aside under the next free ending before
    // it writes the defaults. The cut stream was made from false, so a saved true shows that
    // nothing of it was used.
    for (const auto& [ending, bytes] : cases) {
        ASSERT_TRUE(Files::Replace(Settings::Path(), bytes));
        Settings::Init();
        EXPECT_THAT(Log::Take(),
                    ElementsAre(AllOf(Field(&LogRecord::Level, LogLevel::Warning),
                                      Field(&LogRecord::Text, StartsWith("[SaveManager] Read file exception: ")))));
        EXPECT_TRUE(Saved());
    }
    // Looked at after all rounds, so that a later file that replaced an earlier one would be
    // noticed.
    for (const auto& [ending, bytes] : cases)
        EXPECT_EQ(Files::Read(Settings::Path() + ending).Bytes, bytes);
}

TEST_F(SettingsTest, AFileThatCannotBeOpenedOrSetAsideIsNotOverwritten)
{
    // A link to itself can't be opened.
    std::filesystem::create_symlink(Settings::Path(), Settings::Path());
    Settings::Init();
    Settings::SetIsVibrationOn(false);
    // This asks about the link itself without following it. A file written in its place would no
    // longer be a link.
    EXPECT_TRUE(std::filesystem::is_symlink(Settings::Path()));
    EXPECT_THAT(Log::Take(), Contains(Field(&LogRecord::Text, HasSubstr("is left as it is"))));

    // This name is too long for one more ending.
    const std::string path = Files::DataFolder() + "/" + std::string(250, 'a');
    ASSERT_TRUE(Files::Replace(path, "noise"));
    EXPECT_FALSE(SaveManager::Read<SettingsData>(path));
    SaveManager::Save(path, SettingsData());
    EXPECT_EQ(Files::Read(path).Bytes, "noise");
    EXPECT_THAT(Log::Take(), Contains(Field(&LogRecord::Text, HasSubstr("can't be set aside"))));
}

TEST_F(SettingsTest, WhatCannotBeWrittenIsWrittenNextTime)
{
    Settings::Init();
    std::filesystem::remove(Settings::Path());
    // A folder with something in it can't be replaced by a file, so the save fails. The new value
    // still holds in memory, and the failure is logged as one error.
    std::filesystem::create_directories(Settings::Path() + "/in the way");
    Settings::SetIsVibrationOn(false);
    EXPECT_FALSE(Settings::IsVibrationOn());
    EXPECT_THAT(Log::Take(), ElementsAre(Field(&LogRecord::Level, LogLevel::Error)));

    std::filesystem::remove_all(Settings::Path());
    // It has to be another value than the one in memory, because setting the same value again
    // writes nothing.
    Settings::SetIsVibrationOn(true);
    EXPECT_TRUE(Saved());
}

TEST_F(SettingsTest, ResetDeletesWhatWasSavedAndNothingElse)
{
    // These names come close to those of saved files, but have a further ending, lie in a folder
    // or belong to something else. Reset must match whole names in the data folder itself.
    const std::string theirs[] = {"LevelData.byte.unreadable.txt", "RemoteConfig.json", "folder/PlayerData.byte",
                                  "notes.byte"};
    for (const std::string& name : theirs)
        ASSERT_TRUE(Files::Replace(Files::DataFolder() + "/" + name, "1"));
    for (const char* name : {"LevelData.byte", "PlayerData.byte", "PlayerData.byte.new", "PlayerData.byte.unreadable",
                             "PlayerData.byte.unreadable12"})
        ASSERT_TRUE(Files::Replace(Files::DataFolder() + "/" + name, "1"));
    Settings::Init();
    Settings::SetIsVibrationOn(false);
    Preferences::SetWhole("LinkShared", 1);
    Settings::Reset();
    EXPECT_FALSE(Preferences::Has("LinkShared"));
    // Reset clears files and preferences, while the value in memory stays as it was set.
    EXPECT_FALSE(Settings::IsVibrationOn());
    std::vector<std::string> left;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Files::DataFolder()))
        if (!entry.is_directory())
            left.push_back(entry.path().lexically_relative(Files::DataFolder()));
    EXPECT_THAT(left, UnorderedElementsAreArray(theirs));
    EXPECT_THAT(Log::Take(), IsEmpty());
}

} // namespace

} // namespace Tarmora
