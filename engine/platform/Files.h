#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Engine
{

enum class FileState : std::uint8_t
{
    Read,
    Missing,
    Unreadable
};

struct FileContent
{
    FileState State = FileState::Missing;
    std::string Bytes;
    std::string Error; // why it is unreadable

    explicit operator bool() const { return State == FileState::Read; }
};

// True when it went well; otherwise `Error` says why not.
struct [[nodiscard]] FileResult
{
    std::string Error;

    explicit operator bool() const { return Error.empty(); }
};

namespace Files
{

// Where saves and preferences are kept: an absolute path without a slash at its end. The folder exists.
const std::string& DataFolder();
FileResult SetDataFolder(std::string_view path);

// The folder inside the data folder that belongs to the engine itself.
inline constexpr std::string_view EngineFolder = "Engine";

// Keeps the data folder for this process, as long as it lives and takes no other one. False if another process has it.
[[nodiscard]] bool LockDataFolder();
// Replace fails for everything in the data folder from now on, until a data folder is set again.
void CloseDataFolder();

FileContent Read(const std::string& path);

// The file has its old or its new content, whole, whenever the process or the machine stops. Missing folders are made.
FileResult Replace(const std::string& path, std::string_view bytes);
// With what a Replace that was killed has left. It is no error if there is no such file. A folder is never deleted.
FileResult Delete(const std::string& path);

// What the game was delivered with, found above the program's own folder; the path counts from there.
const std::string& AssetFolder();
void SetAssetFolder(std::string path);
FileContent ReadAsset(std::string_view path);

void UsePlayersFolder();

// Back to a fresh temporary data folder; an earlier temporary one is deleted.
void Reset();

} // namespace Files

} // namespace Engine
