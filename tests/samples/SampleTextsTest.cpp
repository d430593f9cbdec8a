/*
 * Switches the sample texts to Russian by taps and checks the first row, the number of rows and
 * that nothing was logged.
 */
#include "base/Text/Text.h"
#include "engine/platform/Log.h"
#include "tests/samples/SampleRun.h"

namespace Ambrell::UI::Samples
{

namespace
{

struct SampleTextsTest : SampleRun
{
    SampleTextsTest() : SampleRun("SampleTexts") {}
};

TEST_F(SampleTextsTest, AllTextsShowInTheLanguageThatIsTapped)
{
    for (const char* command : {"tap Tabs/Languages", "tap Languages/Russian_ru", "step 5"})
        Do(command);
    const auto rows = Skyquay::FindObjects("TextRow", Engine::Search::All);
    // An assertion that stops the test, because rows[0] is read next.
    ASSERT_GT(rows.size(), 90);
    EXPECT_EQ(rows[0]->Find<Text>()->Value(), "Заполни чемодан");
    EXPECT_THAT(Engine::Log::Take(), testing::IsEmpty());
}

} // namespace

} // namespace Ambrell::UI::Samples
