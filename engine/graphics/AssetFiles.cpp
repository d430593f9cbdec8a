/*
 * Reads asset files, turning a failed read into an exception with the path and the reason, and
 * reports each distinct error text once per run.
 */
#include "engine/graphics/AssetFiles.h"

#include "engine/objects/Library.h"
#include "engine/platform/Files.h"

#include <set>
#include <stdexcept>

namespace Engine
{

std::string ReadAsset(const std::string& path)
{
    FileContent content = Files::ReadAsset(path);
    if (!content)
        throw std::runtime_error("assets/" + path + ": " +
                                 (content.Error.empty() ? "there is no such file" : content.Error));
    // Bytes is a member, which a plain return would copy.
    return std::move(content.Bytes);
}

std::string AssetKey(const std::string& path) { return Files::AssetFolder() + "/" + path; }

void ReportOnce(const std::string& error)
{
    static std::set<std::string> reported;
    if (reported.insert(error).second)
        Library::The().Report(error);
}

} // namespace Engine
