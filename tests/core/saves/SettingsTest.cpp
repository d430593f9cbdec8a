#include "core/saves/Settings.h"

#include "core/Register.h"
#include "core/progress/LevelData.h"
#include "core/saves/SaveManager.h"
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
using testing::ElementsAre;
using testing::Field;
using testing::IsEmpty;
using testing::StartsWith;

struct SettingsTest : testing::Test
{
    SettingsTest()
    {
        Platform::Reset();
        ResetCore();
    }
    ~SettingsTest() override
    {
        ResetCore();
        Platform::Reset();
    }

    static bool Saved() { return SaveManager::Read<SettingsData>(Settings::Path())->IsVibrationOn; }
};

TEST_F(SettingsTest, TheFirstStartMakesTheFile)
{
    Settings::Init();
    EXPECT_TRUE(Settings::IsVibrationOn());
    EXPECT_TRUE(Saved());

    Settings::SetIsVibrationOn(false);
    ResetCore();
    Settings::Init();
    EXPECT_FALSE(Settings::IsVibrationOn());
    EXPECT_THAT(Log::Take(), IsEmpty());

    std::filesystem::remove(Settings::Path());
    Settings::SetIsVibrationOn(false);
    EXPECT_EQ(Files::Read(Settings::Path()).State, FileState::Missing);
}

TEST_F(SettingsTest, AnUnreadableFileIsKeptAside)
{
    const std::string good = Nrbf::Write(ToSaved(SettingsData{false}));
    for (const std::string& bytes :
         {std::string(), std::string("noise"), good.substr(0, 60), Nrbf::Write(ToSaved(LevelData()))})
    {
        ASSERT_TRUE(Files::Replace(Settings::Path(), bytes));
        Settings::Init();
        EXPECT_THAT(Log::Take(),
                    ElementsAre(AllOf(Field(&LogRecord::Level, LogLevel::Warning),
                                      Field(&LogRecord::Text, StartsWith("[SaveManager] Read file exception: ")))));
        EXPECT_TRUE(Saved());
        EXPECT_EQ(Files::Read(Settings::Path() + ".unreadable").Bytes, bytes);
    }
}

TEST_F(SettingsTest, WhatCannotBeWrittenIsWrittenNextTime)
{
    Settings::Init();
    std::filesystem::remove(Settings::Path());
    std::filesystem::create_directories(Settings::Path() + "/in the way");
    Settings::SetIsVibrationOn(false);
    EXPECT_FALSE(Settings::IsVibrationOn());
    EXPECT_THAT(Log::Take(), ElementsAre(Field(&LogRecord::Level, LogLevel::Error)));

    std::filesystem::remove_all(Settings::Path());
    Settings::SetIsVibrationOn(true);
    EXPECT_TRUE(Saved());
}

TEST_F(SettingsTest, ResetDeletesWhatWasSaved)
{
    Settings::Init();
    Settings::SetIsVibrationOn(false);
    Preferences::SetWhole("LinkShared", 1);
    ASSERT_TRUE(Files::Replace(Files::DataFolder() + "/folder/file", "1"));
    Settings::Reset();
    EXPECT_FALSE(Preferences::Has("LinkShared"));
    EXPECT_FALSE(Settings::IsVibrationOn());
    std::vector<std::string> left;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Files::DataFolder()))
        left.push_back(entry.path().filename());
    EXPECT_THAT(left, ElementsAre(Files::EngineFolder));
}

} // namespace

} // namespace Tarmora
