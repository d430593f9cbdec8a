/*
 * Reads, replaces and deletes save files, and remembers in unreadPaths which ones must not be
 * overwritten. Read clears a path's entry at each try and sets it again if the file can't be
 * opened, or is broken and can't be renamed. Write refuses such a path, so defaults don't replace
 * progress that may still be there. After a broken file was set aside, its place is free for the
 * next save.
 */
#include "core/saves/SaveManager.h"

#include "engine/platform/Files.h"
#include "engine/platform/Log.h"

#include <exception>
#include <filesystem>
#include <set>
#include <vector>

namespace Tarmora
{

namespace
{

// Files that couldn't be read and still stand in their place: they may hold a player's progress.
std::set<std::string> unreadPaths;

// Under the first name that is free.
bool SetAside(const std::string& path)
{
    const std::string first = path + std::string(SaveManager::AsideEnding);
    std::string aside = first;
    std::error_code error;
    // symlink_status looks at a link itself, so a name held by a link that leads nowhere counts as
    // taken too.
    for (int number = 2; std::filesystem::exists(std::filesystem::symlink_status(aside, error)); ++number)
        aside = first + std::to_string(number);
    std::filesystem::rename(path, aside, error);
    if (error)
        Engine::Log::Error("[SaveManager] " + path + " can't be set aside: " + error.message());
    return !error;
}

} // namespace

void SaveManager::Delete(const std::string& path)
{
    std::vector<std::string> doomed{path};
    std::error_code none;
    // If the folder can't be opened, the loop has no entries and only the path itself is deleted.
    // Names are gathered first, so that the folder doesn't change while it is walked.
    for (const auto& entry : std::filesystem::directory_iterator(std::filesystem::path(path).parent_path(), none))
        if (WasSetAside(entry.path().native(), path))
            doomed.push_back(entry.path());
    for (const std::string& file : doomed) {
        if (const Engine::FileResult result = Engine::Files::Delete(file); !result)
            Engine::Log::Error("[SaveManager] " + result.Error);
        else
            unreadPaths.erase(file);
    }
}

bool SaveManager::WasSetAside(std::string_view file, const std::string& path)
{
    const std::string first = path + std::string(AsideEnding);
    // No digits at all fit as well: that is the first one set aside.
    return file.starts_with(first) && file.find_first_not_of("0123456789", first.size()) == std::string_view::npos;
}

void SaveManager::Write(const std::string& path, const std::string& bytes)
{
    const Engine::FileResult result = unreadPaths.contains(path)
                                          ? Engine::FileResult{path + " couldn't be read, and is left as it is"}
                                          : Engine::Files::Replace(path, bytes);
    if (!result)
        Engine::Log::Error("[SaveManager] Write file exception: " + result.Error);
}

void SaveManager::Read(const std::string& path, const std::function<void(const std::string& bytes)>& decode)
{
    const std::string warning = "[SaveManager] Read file exception: ";
    const Engine::FileContent content = Engine::Files::Read(path);
    unreadPaths.erase(path);
    if (content.State == Engine::FileState::Unreadable) {
        Engine::Log::Warning(warning + content.Error);
        unreadPaths.insert(path);
    }
    if (!content)
        return;
    try {
        decode(content.Bytes);
    } catch (const std::exception& exception) {
        Engine::Log::Warning(warning + exception.what());
        if (!SetAside(path))
            unreadPaths.insert(path);
    }
}

} // namespace Tarmora
