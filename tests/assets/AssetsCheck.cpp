#include "engine/objects/Assets.h"
#include "ui/Register.h"

#include <gmock/gmock.h>

namespace Engine
{

TEST(GameAssets, HaveNoMistakes)
{
    Ambrell::UI::RegisterUi();
    EXPECT_THAT(Assets::Check(), testing::IsEmpty());
}

} // namespace Engine
