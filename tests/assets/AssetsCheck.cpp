#include "engine/objects/Assets.h"

#include <gmock/gmock.h>

namespace Engine
{

TEST(GameAssets, HaveNoMistakes) { EXPECT_THAT(Assets::Check(), testing::IsEmpty()); }

} // namespace Engine
