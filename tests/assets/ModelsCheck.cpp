/*
 * Reads the game's model files and checks that they have content and fit together. Each file is
 * parsed directly from its bytes, and the second test compares the node names that clips move with
 * those that figures have.
 */
#include "engine/graphics/GltfReader.h"
#include "engine/platform/Files.h"

#include <filesystem>
#include <gmock/gmock.h>
#include <set>

namespace Engine
{

namespace
{

// Other tests have folders of their own.
std::filesystem::path ModelsFolder()
{
    Files::Reset();
    return Files::AssetFolder() + "/models";
}

Model ReadModel(const std::filesystem::path& file) { return ReadGltf(Files::Read(file.string()).Bytes); }

} // namespace

TEST(GameModels, CanBeRead)
{
    int models = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(ModelsFolder())) {
        if (entry.path().extension() != ".glb")
            continue;
        ++models;
        Model model;
        EXPECT_NO_THROW(model = ReadModel(entry.path())) << entry.path();
        // A file may hold clips alone, without a mesh.
        EXPECT_TRUE(model.FirstMesh() || !model.Clips.empty()) << entry.path();
    }
    EXPECT_GT(models, 0);
}

TEST(GameModels, FiguresHaveTheJointsThatClipsMove)
{
    const std::filesystem::path models = ModelsFolder();
    // Sets serve two ends here: a joint moved by many clips counts once, and the names are sorted,
    // which std::ranges::includes requires.
    std::set<std::string> moved;
    std::vector<std::pair<std::filesystem::path, std::set<std::string>>> figures;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(models)) {
        // Just the name of the folder directly around the file decides. Endings aren't looked at,
        // so what lies in these folders must be a model.
        const std::filesystem::path folder = entry.path().parent_path().filename();
        if (folder == "FigureClips" || folder == "Clips") {
            const Model model = ReadModel(entry.path());
            // Must hold before front is used, which needs at least one clip.
            ASSERT_EQ(model.Clips.size(), 1u) << entry.path();
            for (const ModelMotion& motion : model.Clips.front().Motions)
                moved.insert(motion.Node);
        } else if (folder == "Figure" || folder == "Crowd") {
            std::set<std::string>& joints = figures.emplace_back(entry.path(), std::set<std::string>()).second;
            for (const ModelNode& node : ReadModel(entry.path()).Nodes)
                joints.insert(node.Name);
        }
    }
    // Nothing at all is included in any set, so without clips the comparison below would pass
    // without having checked a joint.
    ASSERT_FALSE(moved.empty());
    ASSERT_FALSE(figures.empty());
    for (const auto& [path, joints] : figures)
        EXPECT_TRUE(std::ranges::includes(joints, moved)) << path;
}

} // namespace Engine
