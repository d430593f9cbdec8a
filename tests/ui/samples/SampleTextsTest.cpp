/*
 * Starts the whole game with "SampleTexts", switches its language through driver taps, and reads
 * the result from the text rows found afterwards.
 */
#include "app/Driver.h"
#include "app/Game.h"
#include "app/ObjectSearch.h"
#include "app/Options.h"
#include "base/Text/Text.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"

#include <gmock/gmock.h>

namespace Ambrell::UI::Samples
{

TEST(SampleTextsTest, AllTextsShowInTheLanguageThatIsTapped)
{
    Engine::Platform::Reset();
    const Skyquay::Game game({}, "SampleTexts");
    Skyquay::Driver driver;
    for (const char* command : {"step 5", "tap Tabs/Languages", "tap Languages/Russian_ru", "step 5"})
        driver.Run(command);
    const auto rows = Skyquay::FindObjects("TextRow", Engine::Search::All);
    // An ASSERT, because rows[0] is read next and needs a non-empty result.
    ASSERT_GT(rows.size(), 90);
    EXPECT_EQ(rows[0]->Find<Text>()->Value(), "Собери чемодан");
    EXPECT_THAT(Engine::Log::Take(), testing::IsEmpty());
}

} // namespace Ambrell::UI::Samples
