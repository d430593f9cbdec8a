/*
 * Reads, replaces and deletes files, and keeps track of the folder that saves go to and the folder
 * that assets come from. One global `state` holds both paths, the lock and the closed mark. The
 * data folder is made on first demand as a temporary one, unless SetDataFolder or UsePlayersFolder
 * has named another before. LockDataFolder locks whichever folder is in force when it is called,
 * so the folder has to be chosen first. After CloseDataFolder, Replace refuses paths inside the
 * data folder until SetDataFolder or Reset opens it again.
 */
#include "engine/platform/Files.h"

#include "engine/platform/Application.h"
#include "engine/platform/Log.h"

#include <SDL.h>
#include <algorithm>
#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <fcntl.h>
#include <filesystem>
#include <optional>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>
#include <utility>

namespace fs = std::filesystem;

namespace Engine::Files
{

namespace
{

class OpenFile
{
public:
    OpenFile(const std::string& path, int flags) : _descriptor(open(path.c_str(), flags | O_CLOEXEC, 0644)) {}
    ~OpenFile() { Close(); }
    OpenFile(const OpenFile&) = delete;
    OpenFile& operator=(const OpenFile&) = delete;

    bool IsOpen() const { return _descriptor >= 0; }
    bool IsRegular() const
    {
        struct stat facts{};
        return fstat(_descriptor, &facts) == 0 && S_ISREG(facts.st_mode);
    }
    bool Flush() const { return fsync(_descriptor) == 0; }
    // Against everybody else who opens it, until it is closed.
    bool Lock() const { return flock(_descriptor, LOCK_EX | LOCK_NB) == 0; }
    // Forgets the descriptor before closing it, so that the destructor can't close the same number
    // again, which another file may have by then. Closing twice counts as success.
    bool Close() { return _descriptor < 0 || close(std::exchange(_descriptor, -1)) == 0; }

    bool Write(std::string_view bytes) const
    {
        // write may take fewer bytes than it was offered, so the rest is offered again. A signal
        // that interrupts it is no failure.
        while (!bytes.empty()) {
            const ssize_t written = write(_descriptor, bytes.data(), bytes.size());
            if (written < 0 && errno == EINTR)
                continue;
            if (written < 0)
                return false;
            bytes.remove_prefix(static_cast<std::size_t>(written));
        }
        return true;
    }

    bool Read(std::string& bytes) const
    {
        char part[16384];
        for (;;) {
            const ssize_t length = read(_descriptor, part, sizeof part);
            if (length < 0 && errno == EINTR)
                continue;
            // Zero is the end of the file and a success; a negative length is an error, with its
            // reason left in errno for the caller.
            if (length <= 0)
                return length == 0;
            bytes.append(part, static_cast<std::size_t>(length));
        }
    }

private:
    int _descriptor;
};

struct State
{
    std::string DataFolder;
    std::string TemporaryFolder;
    std::string AssetFolder;
    bool IsDataFolderClosed = false;
    std::optional<OpenFile> Lock;

    State() = default;
    State(const State&) = delete;
    State& operator=(const State&) = delete;
    ~State() { DeleteTemporaryFolder(); }

    void DeleteTemporaryFolder()
    {
        std::error_code ignored;
        // The name is emptied as it is handed over, so a second call, as by the destructor after
        // Reset, does nothing.
        if (!TemporaryFolder.empty())
            fs::remove_all(std::exchange(TemporaryFolder, {}), ignored);
    }
};

State state;

// Behind the path of a file that is being written.
constexpr const char* NewEnding = ".new";

// Call it straight after the call that failed, as the next one may overwrite errno.
FileResult SystemError(const std::string& path) { return {path + ": " + std::strerror(errno)}; }

// The player's home, or a folder around it: no place to leave saves lying about.
bool HoldsHome(const fs::path& folder)
{
    const char* const home = std::getenv("HOME");
    if (home == nullptr || *home == '\0')
        return false;
    std::error_code ignored;
    const fs::path inner = fs::weakly_canonical(home, ignored);
    // Compares name by name, not letter by letter: the folder holds the home if its names run out
    // first. With the home /home/me, both /home and /home/me are refused, while /home/me/saves
    // passes.
    return std::ranges::mismatch(folder, inner).in1 == folder.end();
}

std::string FindAssets()
{
    char* programFolder = SDL_GetBasePath();
    const fs::path start = programFolder != nullptr ? fs::path(programFolder) : fs::current_path();
    SDL_free(programFolder);
    std::error_code ignored;
    // Climbs from the program's folder and stops before the root: from /opt/game/bin it tries
    // /opt/game/bin/assets, /opt/game/assets and /opt/assets. The nearest one wins.
    for (fs::path folder = start; folder != folder.root_path(); folder = folder.parent_path())
        if (fs::is_directory(folder / "assets", ignored))
            return folder / "assets";
    // A path comes back even if nothing was found; reading an asset from it then reports a missing
    // file.
    return start / "assets";
}

} // namespace

const std::string& DataFolder()
{
    if (state.DataFolder.empty()) {
        std::string folder = fs::temp_directory_path() / "game-XXXXXX";
        // mkdtemp writes the unique name over the six X in place, so `folder` is the real path
        // afterwards.
        if (mkdtemp(folder.data()) == nullptr)
            throw fs::filesystem_error("No temporary folder", folder, std::error_code(errno, std::generic_category()));
        state.DataFolder = state.TemporaryFolder = folder;
    }
    return state.DataFolder;
}

FileResult SetDataFolder(std::string_view path)
{
    state.IsDataFolderClosed = false;
    if (path.empty())
        return {"The data folder needs a name"};
    std::error_code error;
    fs::create_directories(path, error);
    // canonical needs a folder that exists, so it comes after creating it. It also resolves links
    // and drops a slash at the end, which the comparison below and the prefix test in Replace
    // count on.
    const fs::path folder = error ? fs::path() : fs::canonical(path, error);
    if (error)
        return {std::string(path) + ": " + error.message()};
    if (!fs::is_directory(folder, error) || folder == folder.root_path() || HoldsHome(folder))
        return {std::string(path) + " can't be the data folder"};
    // The lock belongs to the folder it was taken on. Setting the same folder again keeps it.
    if (folder != state.DataFolder)
        state.Lock.reset();
    state.DataFolder = folder;
    return {};
}

void CloseDataFolder() { state.IsDataFolderClosed = true; }

// emplace closes an older descriptor before it opens the new one. Otherwise a second call would
// run into this process's own lock, because flock treats each opening of the folder separately.
bool LockDataFolder()
{
    // The system forgets the lock with the process, however that ends. Where it can't lock, everybody may go on.
    state.Lock.emplace(DataFolder(), O_RDONLY | O_DIRECTORY);
    return state.Lock->Lock() || errno != EWOULDBLOCK;
}

FileContent Read(const std::string& path)
{
    const OpenFile file(path, O_RDONLY | O_NONBLOCK); // a pipe would wait for its writer
    // A path that leads through something that is no folder counts as missing too, which is the
    // state of a default FileContent.
    if (!file.IsOpen() && (errno == ENOENT || errno == ENOTDIR))
        return {};
    if (file.IsOpen() && !file.IsRegular())
        return {FileState::Unreadable, {}, path + " is no regular file"};
    FileContent content{FileState::Read, {}, {}};
    // Bytes that were read before a failure are dropped, since the result is built anew.
    if (!file.IsOpen() || !file.Read(content.Bytes))
        return {FileState::Unreadable, {}, SystemError(path).Error};
    return content;
}

FileResult Replace(const std::string& path, std::string_view bytes)
{
    // The slash keeps neighbours apart: with /data/game closed, /data/game2/a can still be
    // written.
    if (state.IsDataFolderClosed && path.starts_with(DataFolder() + '/'))
        return {path + ": the data folder is closed"};
    const std::string folder = fs::path(path).parent_path();
    std::error_code error;
    // create_directories also returns false when the folder was there already, so the error code
    // decides. A bare file name has no parent to make.
    if (!folder.empty() && (fs::create_directories(folder, error), error))
        return {folder + ": " + error.message()};

    const std::string newPath = path + NewEnding;
    OpenFile file(newPath, O_WRONLY | O_CREAT | O_TRUNC);
    if (!file.IsOpen())
        return SystemError(newPath);
    // The order matters: the bytes are flushed and the file is closed before rename puts it in the
    // old one's place in one step. Renaming earlier could leave the name on half-written content
    // after a crash.
    if (!file.Write(bytes) || !file.Flush() || !file.Close() || rename(newPath.c_str(), path.c_str()) != 0) {
        // Taken before unlink, which may change errno.
        FileResult failure = SystemError(path);
        unlink(newPath.c_str());
        return failure;
    }
    // The new name has to survive a power cut too; file systems that can't promise it say so here, and that is no
    // error.
    const OpenFile parent(folder.empty() ? "." : folder, O_RDONLY | O_DIRECTORY);
    if (parent.IsOpen())
        parent.Flush();
    return {};
}

FileResult Delete(const std::string& path)
{
    for (const std::string& file : {path, path + NewEnding})
        if (unlink(file.c_str()) != 0 && errno != ENOENT && errno != ENOTDIR)
            return SystemError(file);
    return {};
}

const std::string& AssetFolder()
{
    if (state.AssetFolder.empty())
        state.AssetFolder = FindAssets();
    return state.AssetFolder;
}

void SetAssetFolder(std::string path) { state.AssetFolder = std::move(path); }
FileContent ReadAsset(std::string_view path) { return Read(AssetFolder() + "/" + std::string(path)); }

void UsePlayersFolder()
{
    char* folder = SDL_GetPrefPath(nullptr, Application::GetFacts().ProductName.c_str());
    // SetDataFolder has to read the path before SDL_free gives it back. If either step fails, the
    // data folder stays as it was; if none was set, that means a temporary one, which is deleted
    // at the end.
    const FileResult result = folder != nullptr ? SetDataFolder(folder) : FileResult{SDL_GetError()};
    SDL_free(folder);
    if (!result)
        Log::Error("Nothing will be saved: " + result.Error);
}

void Reset()
{
    state.Lock.reset();
    state.DeleteTemporaryFolder();
    // An empty path makes the next DataFolder() create a new temporary folder instead of naming
    // the deleted one.
    state.DataFolder.clear();
    state.AssetFolder.clear();
    state.IsDataFolderClosed = false;
}

} // namespace Engine::Files
