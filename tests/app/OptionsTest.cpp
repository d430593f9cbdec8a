/*
 * Checks how command line words become Options and what these do to the platform. Parse only reads
 * the words and throws WrongOption for those it can't use, while Apply changes the screen, locale,
 * clock, random numbers and data folder, and throws if the folder can't be taken. All of that is
 * state of the whole process, so the tests that apply options reset the platform before and after.
 */
#include "app/Options.h"

#include "core/saves/Settings.h"
#include "engine/platform/Files.h"
#include "engine/platform/Locale.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Random.h"
#include "engine/platform/Screen.h"

#include <fcntl.h>
#include <filesystem>
#include <gmock/gmock.h>
#include <sys/file.h>
#include <unistd.h>

namespace Skyquay
{

namespace
{

// Takes the words by value, because the arguments are writable pointers into them, as those of
// main are. They die on return, so Options must not keep the pointers.
Options Parse(std::vector<std::string> words)
{
    std::vector<char*> arguments;
    for (std::string& word : words)
        arguments.push_back(word.data());
    return Options::Parse(arguments);
}

} // namespace

TEST(OptionsTest, SetThePlatform)
{
    Engine::Platform::Reset();
    const std::string folder = Engine::Files::DataFolder() + "/saves";
    const Options options =
        Parse({"--drive", "--size", "300x400", "--seed", "7", "--locale", "ru_RU", "--utc", "2026-02-03T04:05:06Z",
               "--data", folder, "--level", "FindDifferences:2", "--notch", "30"});
    options.Apply();
    EXPECT_TRUE(options.IsDriven);
    EXPECT_EQ(Engine::Screen::Width(), 300);
    EXPECT_EQ(Engine::Screen::Height(), 400);
    // The notch takes 30 of the 400 pixels of height.
    EXPECT_EQ(Engine::Screen::SafeArea().Height, 370);
    EXPECT_EQ(Engine::Locale::Get(), "ru_RU");
    EXPECT_EQ(Engine::DateText(Engine::Calendar::Utc()), "02/03/2026 04:05:06");
    EXPECT_EQ(Engine::Files::DataFolder(), folder);
    EXPECT_EQ(options.Level->Mode, Tarmora::GameModes::FindDifferences);
    EXPECT_EQ(options.Level->Option, 2);
    // Without a colon the option is 0.
    EXPECT_EQ(Parse({"--level", "Runner"}).Level->Option, 0);
    EXPECT_EQ(Parse({"--scene", "SampleKit"}).Scene, "SampleKit");

    // The first number drawn after Apply must be the first one of seed 7, which shows that the
    // seed was set.
    const int drawn = Engine::Random::Whole(0, 1'000'000);
    Engine::Random::Seed(7);
    EXPECT_EQ(Engine::Random::Whole(0, 1'000'000), drawn);
    Engine::Platform::Reset();
}

TEST(OptionsTest, ADrivenRunHasThePictureOfAWideWindow)
{
    Engine::Platform::Reset();
    Parse({"--drive", "--size", "1920x1080"}).Apply();
    // The height stays and the width shrinks to three quarters of it: 1080 * 3 / 4 = 810. The
    // 300x400 of the test above has this shape already and is kept.
    EXPECT_EQ(Engine::Screen::Width(), 810);
    EXPECT_EQ(Engine::Screen::Height(), 1080);
    Engine::Platform::Reset();
}

TEST(OptionsTest, TheDataFolderIsNobodyElses)
{
    // A file that is already in the folder, and whether the folder is still accepted. Endings
    // added to a save's name, such as .new, may pass, but .txt doesn't, and neither does a strange
    // file in the Engine folder.
    const std::pair<const char*, bool> cases[] = {{"LevelData.byte", true},
                                                  {"SaveData.byte.new", true},
                                                  {"RemoteConfig.json", true},
                                                  {"Engine/preferences.json", true},
                                                  {"notes.byte", false},
                                                  {"Engine/Camera.cpp", false},
                                                  {"README.md", false},
                                                  {"SaveData.byte.txt", false},
                                                  {"LevelData.byte.unreadable2", true}};
    for (const auto& [file, isTaken] : cases) {
        SCOPED_TRACE(file);
        // Each case needs a folder with nothing but its own file, as a leftover notes.byte would
        // have the later cases refused.
        Engine::Platform::Reset();
        const std::string folder = Engine::Files::DataFolder() + "/saves";
        ASSERT_TRUE(Engine::Files::Replace(folder + "/" + file, "{}"));
        const Options options = Parse({"--data", folder});
        if (isTaken) {
            options.Apply();
            Tarmora::Settings::Reset();
            // Starting again on a folder that was taken before must work too, with whatever the
            // first start left in it.
            EXPECT_NO_THROW(options.Apply());
        } else {
            EXPECT_THROW(options.Apply(), WrongOption);
        }
        // A refused folder must not become the data folder.
        EXPECT_EQ(Engine::Files::DataFolder() == folder, isTaken);
    }
    Engine::Platform::Reset();
}

TEST(OptionsTest, ASecondGameOnTheSameDataIsRefused)
{
    Engine::Platform::Reset();
    const std::string folder = Engine::Files::DataFolder() + "/saves";
    std::filesystem::create_directory(folder);
    // A flock belongs to the opened file and not to the process, so this second opening stands in
    // for another running game.
    const int other = open(folder.c_str(), O_RDONLY);
    ASSERT_EQ(flock(other, LOCK_EX), 0);
    const Options options = Parse({"--data", folder});
    try {
        options.Apply();
        ADD_FAILURE();
    } catch (const WrongOption& error) {
        EXPECT_THAT(error.what(), testing::HasSubstr("already running"));
    }
    // Closing gives up the lock, and the same options can then be applied.
    close(other);
    EXPECT_NO_THROW(options.Apply());
    Engine::Platform::Reset();
}

TEST(OptionsTest, NameWhatIsWrong)
{
    // The first word of each is the option that the message must name. "--data" followed by
    // "--drive" is a missing value, not a folder called "--drive".
    const std::vector<std::string> mistakes[] = {
        {"--dance"},
        {"--size"},
        {"--data", "--drive"},
        {"--size", "300"},
        {"--size", "0x5"},
        {"--notch", "-5"},
        {"--seed", "x"},
        {"--utc", "monday"},
        {"--level", "Nine"},
        {"--level", "Runner:one"},
        {"--level", "Runner:-1"},
        {"--level", "Runner:"},
    };
    for (const auto& words : mistakes) {
        try {
            Parse(words);
            ADD_FAILURE() << words.back();
        } catch (const WrongOption& error) {
            EXPECT_THAT(error.what(), testing::HasSubstr(words.front()));
        }
    }
}

} // namespace Skyquay
