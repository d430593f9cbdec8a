#include "base/Register.h"
#include "engine/graphics/Graphics.h"
#include "engine/objects/Assets.h"

#include <gmock/gmock.h>

namespace Engine
{

TEST(GameAssets, HaveNoMistakes)
{
    Graphics::Register();
    Ambrell::RegisterBase();
    EXPECT_THAT(Assets::Check(), testing::IsEmpty());
}

} // namespace Engine
