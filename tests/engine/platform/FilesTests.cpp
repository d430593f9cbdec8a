/*
 * Checks that files are read, replaced and deleted without losing what was there, and that a data
 * folder can be chosen and locked. Files::Replace must leave either the old content or the new, so
 * it is tried with a size limit and with a writer killed midway. Child processes stand for a
 * crashed program and for a second one running. The reset around each test gives a fresh data
 * folder.
 */
#include "engine/platform/Files.h"
#include "engine/platform/Platform.h"

#include <csignal>
#include <cstdlib>
#include <filesystem>
#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace Engine;
namespace fs = std::filesystem;

class FilesTests : public testing::Test
{
protected:
    void SetUp() override { Platform::Reset(); }
    void TearDown() override { Platform::Reset(); }

    static std::string InData(const std::string& name) { return Files::DataFolder() + "/" + name; }
    // A failed ASSERT leaves only this function; the test that called it goes on.
    static void Write(const std::string& path, std::string_view bytes) { ASSERT_TRUE(Files::Replace(path, bytes)); }
};

TEST_F(FilesTests, MissingIsNotUnreadable)
{
    // The length is given because the text has a zero byte in it, at which a plain C string would
    // end.
    const std::string bytes("a\0b", 3);
    Write(InData("deep/er/file"), bytes);
    EXPECT_EQ(Files::Read(InData("deep/er/file")).Bytes, bytes);
    EXPECT_EQ(Files::Read(InData("none")).State, FileState::Missing);
    // A path that leads through a file as if it were a folder counts as missing, not as an error.
    EXPECT_EQ(Files::Read(InData("deep/er/file/below")).State, FileState::Missing);
    // Nobody writes to this pipe, so opening it in the usual blocking way would hang the test.
    ASSERT_EQ(mkfifo(InData("pipe").c_str(), 0600), 0);
    for (const char* other : {"deep", "pipe"}) {
        const FileContent content = Files::Read(InData(other));
        EXPECT_EQ(content.State, FileState::Unreadable);
        EXPECT_NE(content.Error, "");
    }
}

TEST_F(FilesTests, FullDiskKeepsTheOldFile)
{
    Write(InData("save"), "old");
    rlimit before{};
    getrlimit(RLIMIT_FSIZE, &before);
    // Only the soft limit is lowered; a process without privileges couldn't raise the hard one
    // again.
    const rlimit small{1000, before.rlim_max};
    // By default this signal ends the process. Ignored, it lets the write past 1000 bytes fail
    // with an error that Replace can report.
    const auto handler = std::signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &small);
    const FileResult result = Files::Replace(InData("save"), std::string(5000, 'n'));
    // The limit holds for the whole process, so it is lifted before any checks write their output.
    setrlimit(RLIMIT_FSIZE, &before);
    std::signal(SIGXFSZ, handler);

    EXPECT_FALSE(result);
    EXPECT_EQ(Files::Read(InData("save")).Bytes, "old");
    EXPECT_FALSE(fs::exists(InData("save.new")));
}

TEST_F(FilesTests, KilledWriterLeavesAWholeFile)
{
    constexpr std::size_t Size = 1 << 20;
    const std::string path = InData("save");
    Write(path, std::string(Size, 'a'));
    for (int round = 0; round < 10; ++round) {
        const pid_t writer = fork();
        if (writer == 0) {
            const std::string contents[] = {std::string(Size, 'a'), std::string(Size, 'b')};
            for (int i = 0;; ++i)
                if (!Files::Replace(path, contents[i % 2]))
                    _exit(1);
        }
        // The wait grows from 3 to 9.3 ms over the rounds, so the kill falls at different points
        // of a write.
        usleep(static_cast<useconds_t>(3000 + round * 700));
        kill(writer, SIGKILL);
        // Once this returns the writer is gone, and the file can't change while it is read.
        waitpid(writer, nullptr, 0);
        const std::string bytes = Files::Read(path).Bytes;
        // A cut file would fail here and a mixed one in the next line, which looks for a letter
        // other than the first.
        ASSERT_EQ(bytes.size(), Size);
        ASSERT_EQ(bytes.find_first_not_of(bytes.front()), std::string::npos);
    }
}

TEST_F(FilesTests, DeletesFilesAndNothingElse)
{
    Write(InData("save"), "1");
    Write(InData("save.new"), "unfinished");
    Write(InData("folder/file"), "1");
    fs::create_symlink(InData("folder/file"), InData("link"));
    EXPECT_TRUE(Files::Delete(InData("save")));
    // Deleting what isn't there counts as success.
    EXPECT_TRUE(Files::Delete(InData("save")));
    EXPECT_TRUE(Files::Delete(InData("link")));
    EXPECT_FALSE(Files::Delete(InData("folder")));
    // Only the folder is left: the link went without its target, and save.new went together with
    // save.
    EXPECT_EQ(std::distance(fs::directory_iterator(Files::DataFolder()), {}), 1);
    EXPECT_EQ(Files::Read(InData("folder/file")).Bytes, "1");
}

TEST_F(FilesTests, TheDataFolderIsNeitherTheRootNorTheHome)
{
    // InData follows the current data folder, so both paths are fixed before it changes.
    const std::string home = InData("home"), outside = InData("outside");
    EXPECT_FALSE(Files::SetDataFolder(""));
    EXPECT_FALSE(Files::SetDataFolder("/"));
    const std::string before = std::getenv("HOME") ? std::getenv("HOME") : "";
    setenv("HOME", (outside + "/player").c_str(), 1);
    // This folder holds the home folder and is refused, like the home itself. A folder inside the
    // home is allowed.
    EXPECT_FALSE(Files::SetDataFolder(outside));
    EXPECT_FALSE(Files::SetDataFolder(outside + "/player"));
    EXPECT_TRUE(Files::SetDataFolder(outside + "/player/saves"));
    EXPECT_TRUE(Files::SetDataFolder(home));
    setenv("HOME", before.c_str(), 1);
    EXPECT_EQ(Files::DataFolder(), home);
}

TEST_F(FilesTests, ALockOnTheDataFolderEndsWithItsProcess)
{
    const std::string saves = InData("saves"), others = InData("others");
    ASSERT_TRUE(Files::SetDataFolder(saves));
    int answer[2];
    ASSERT_EQ(pipe(answer), 0);
    // The child is made after the folder is set and so tries to lock the same one.
    const pid_t holder = fork();
    if (holder == 0) {
        const char isLocked = Files::LockDataFolder() ? 'y' : 'n';
        if (write(answer[1], &isLocked, 1) == 1)
            pause();
        _exit(0);
    }
    char isLocked = 0;
    // Waits for the child's answer, so the parent's own try surely comes after it.
    ASSERT_EQ(read(answer[0], &isLocked, 1), 1);
    close(answer[0]);
    close(answer[1]);
    EXPECT_EQ(isLocked, 'y');
    EXPECT_FALSE(Files::LockDataFolder());
    ASSERT_TRUE(Files::SetDataFolder(others));
    EXPECT_TRUE(Files::LockDataFolder());

    kill(holder, SIGKILL);
    // The lock ends with the process, so its end is awaited before the next try.
    waitpid(holder, nullptr, 0);
    ASSERT_TRUE(Files::SetDataFolder(saves));
    // As often as a process likes.
    EXPECT_TRUE(Files::LockDataFolder());
    EXPECT_TRUE(Files::LockDataFolder());
}
