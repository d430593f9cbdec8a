#include "core/Core.h"
#include "engine/objects/Assets.h"

#include <gmock/gmock.h>

namespace Engine
{

TEST(GameAssets, HaveNoMistakes)
{
    Tarmora::Core::Register();
    EXPECT_THAT(Assets::Check(), testing::IsEmpty());
}

} // namespace Engine
