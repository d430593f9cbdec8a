/*
 * Checks how layer settings are read from JSON files, and what applies when those files are
 * absent.
 */
#include "ui/views/LayerManager.h"

#include "tests/engine/objects/AssetFolder.h"
#include "ui/Register.h"
#include "ui/views/Config.h"

#include <gmock/gmock.h>

namespace Ambrell::UI
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

using LayerManagerTest = Engine::AssetFolder;

TEST_F(LayerManagerTest, NamesTheLayerOfEachFamily)
{
    RegisterUi();
    Write("Layers.json", R"({"Page": 20, "Popup": 21})");
    // Mixes both forms: "Page" is looked up in Layers.json and gives 20, while 5 is taken as it
    // is.
    Write("Config/LayerManager.json",
          R"({"type": "Ambrell.UI.LayerManager", "_page": "Page", "_popup": "Popup", "_messageBox": 5})");
    EXPECT_EQ(LayerManager::GetLayer<BasePage>(), 20);
    EXPECT_EQ(LayerManager::Popup(), 21);
    EXPECT_EQ(LayerManager::MessageBox(), 5);
    // Config is no view family, so it has no layer.
    EXPECT_EQ(LayerManager::GetLayer<Config>(), -1);
    EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(LayerManagerTest, MissingSettingsAreReportedOnce)
{
    EXPECT_EQ(LayerManager::Popup(), 0);
    // The first flag is false, so the second is read too, yet the creation of Config is logged
    // once.
    EXPECT_FALSE(Config::AllowOneFrameClick() || Config::DisableCameraWhenAllPopupsClosed());
    EXPECT_THAT(Errors(), ElementsAre("Created new LayerManager", "Created new Config"));
}

} // namespace

} // namespace Ambrell::UI
