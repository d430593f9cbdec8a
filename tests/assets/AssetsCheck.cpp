#include "app/Game.h"
#include "engine/objects/Assets.h"

#include <gmock/gmock.h>

namespace Engine
{

TEST(GameAssets, HaveNoMistakes)
{
    Skyquay::Game::RegisterClasses();
    EXPECT_THAT(Assets::Check(), testing::IsEmpty());
}

} // namespace Engine
