/*
 * Puts a test on an empty asset folder that it fills with Write, and clears the scenes, assets and
 * files around it, so no test sees what another loaded.
 */
#pragma once

#include "engine/objects/Assets.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"
#include "tests/LogTexts.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <string>
#include <string_view>

namespace Engine
{

// Gives a test an asset folder of its own, in an empty data folder.
class AssetFolder : public testing::Test
{
protected:
    AssetFolder()
    {
        Assets::Reset();
        Files::Reset();
        Files::SetAssetFolder(Files::DataFolder() + "/assets");
    }
    ~AssetFolder() override
    {
        // Scenes go first, while the assets their objects may refer to are still there.
        Scene::UnloadAll();
        Assets::Reset();
        Files::Reset();
    }

    static void Write(const std::string& path, std::string_view text)
    {
        ASSERT_TRUE(Files::Replace(Files::AssetFolder() + "/" + path, text));
    }

    static std::vector<std::string> Errors() { return LogTexts::Errors(); }
};

} // namespace Engine
