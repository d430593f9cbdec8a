/*
 * Loads the game's shaders and materials and fails for each record that this leaves in the log.
 * Shaders are also asked for their programs, both with no textures and with all of them.
 */
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"
#include "tests/engine/graphics/Studio.h"

#include <filesystem>

namespace Engine
{

namespace
{

using GameLooks = Studio;

// The paths of all files with an ending, without it.
std::vector<std::string> AllFiles(const std::string& folder, std::string_view ending)
{
    namespace fs = std::filesystem;
    // Paths are relative to the folder, as Shader::Load and Material::Load want them. A folder
    // that doesn't exist gives an empty list, where the iterator would throw.
    std::vector<std::string> paths;
    const std::string whole = Files::AssetFolder() + "/" + folder;
    if (fs::exists(whole))
        for (const fs::directory_entry& entry : fs::recursive_directory_iterator(whole))
            if (entry.path().extension() == ending)
                paths.push_back(fs::relative(entry.path(), whole).replace_extension().string());
    return paths;
}

TEST_F(GameLooks, HaveNoMistakes)
{
    Log::Take();
    for (const std::string& name : AllFiles("shaders", ".glsl")) {
        if (name == "Scene" || name == "Light" || name == "Flat")
            continue; // parts of others
        SCOPED_TRACE(name);
        const auto shader = Shader::Load(name);
        std::uint32_t textures = 0;
        // Bit i stands for property i, so a shader whose second and third properties are textures
        // gets 2 + 4 = 6.
        for (std::size_t i = 0; i < shader->Properties().size(); ++i)
            textures |= (shader->Properties()[i].Kind == PropertyKind::Texture ? 1u : 0u) << i;
        shader->ProgramFor(0);
        shader->ProgramFor(textures);
    }
    for (const std::string& path : AllFiles("", ".material"))
        Material::Load(path);
    for (const LogRecord& record : Log::Take())
        ADD_FAILURE() << record.Text;
}

} // namespace

} // namespace Engine
