#include "engine/graphics/GltfReader.h"
#include "engine/platform/Files.h"

#include <filesystem>
#include <gmock/gmock.h>
#include <set>

namespace Engine
{

namespace
{

Model ReadModel(const std::filesystem::path& file) { return ReadGltf(Files::Read(file.string()).Bytes); }

} // namespace

TEST(GameModels, CanBeRead)
{
    int models = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Files::AssetFolder() + "/models")) {
        if (entry.path().extension() != ".glb")
            continue;
        ++models;
        Model model;
        EXPECT_NO_THROW(model = ReadModel(entry.path())) << entry.path();
        EXPECT_TRUE(model.FirstMesh() || !model.Clips.empty()) << entry.path();
    }
    EXPECT_GT(models, 0);
}

TEST(GameModels, FiguresHaveTheJointsThatClipsMove)
{
    const std::filesystem::path models = Files::AssetFolder() + "/models";
    std::set<std::string> moved;
    for (const ModelClip& clip : ReadModel(models / "FigureClips.glb").Clips)
        for (const ModelMotion& motion : clip.Motions)
            moved.insert(motion.Node);
    ASSERT_FALSE(moved.empty());
    for (const auto& entry : std::filesystem::directory_iterator(models / "Figure")) {
        std::set<std::string> joints;
        for (const ModelNode& node : ReadModel(entry.path()).Nodes)
            joints.insert(node.Name);
        EXPECT_TRUE(std::ranges::includes(joints, moved)) << entry.path();
    }
}

} // namespace Engine
