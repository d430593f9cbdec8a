#include "core/saves/SaveManager.h"

#include "engine/platform/Files.h"
#include "engine/platform/Log.h"

#include <exception>
#include <filesystem>
#include <stdexcept>

namespace Tarmora
{

void SaveManager::Write(const std::string& path, const std::string& bytes)
{
    if (const Engine::FileResult result = Engine::Files::Replace(path, bytes); !result)
        Engine::Log::Error("[SaveManager] Write file exception: " + result.Error);
}

void SaveManager::Read(const std::string& path, const std::function<void(const std::string& bytes)>& decode)
{
    const Engine::FileContent content = Engine::Files::Read(path);
    if (content.State == Engine::FileState::Missing)
        return;
    try {
        if (!content)
            throw std::runtime_error(content.Error);
        decode(content.Bytes);
    } catch (const std::exception& exception) {
        Engine::Log::Warning(std::string("[SaveManager] Read file exception: ") + exception.what());
        std::error_code error;
        std::filesystem::rename(path, path + std::string(AsideEnding), error);
        if (error)
            Engine::Log::Error("[SaveManager] " + path + " can't be set aside: " + error.message());
    }
}

} // namespace Tarmora
