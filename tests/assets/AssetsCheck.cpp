#include "app/Game.h"
#include "engine/objects/Assets.h"
#include "engine/platform/Files.h"

#include <gmock/gmock.h>

namespace Engine
{

TEST(GameAssets, HaveNoMistakes)
{
    Skyquay::Game::RegisterClasses();
    Files::Reset();
    Assets::Reset();
    EXPECT_THAT(Assets::Check(), testing::IsEmpty());
    // The next test may bring assets of its own.
    Assets::Reset();
}

} // namespace Engine
