#include "engine/animation/AnimatorController.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace Engine
{

TEST(GameAnimators, HaveNoMistakes)
{
    Log::Take();
    int count = 0;
    for (const auto& entry : std::filesystem::directory_iterator(Files::AssetFolder() + "/Animators")) {
        const auto controller = AnimatorController::Load("Animators/" + entry.path().stem().string());
        EXPECT_FALSE(controller->Layers.empty()) << entry.path();
        ++count;
    }
    EXPECT_GT(count, 0);
    for (const LogRecord& record : Log::Take())
        ADD_FAILURE() << record.Text;
}

} // namespace Engine
