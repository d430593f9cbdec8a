#include "engine/graphics/AssetFiles.h"

#include "engine/platform/Files.h"
#include "engine/platform/Log.h"

#include <set>
#include <stdexcept>

namespace Engine
{

std::string ReadAsset(const std::string& path)
{
    FileContent content = Files::ReadAsset(path);
    if (!content)
        throw std::runtime_error(path + ": " + (content.Error.empty() ? "there is no such file" : content.Error));
    return std::move(content.Bytes);
}

void ReportOnce(const std::string& error)
{
    static std::set<std::string> reported;
    if (reported.insert(error).second)
        Log::Error(error);
}

} // namespace Engine
