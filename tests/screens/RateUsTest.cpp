/*
 * Asks for a rating between two levels and checks that the next level comes whatever the player
 * and the store answer. Each row of the table gives a button, the scripted results of the two
 * store calls and the calls and errors expected from them.
 */
#include "core/progress/LevelController.h"
#include "engine/platform/Phone.h"
#include "screens/boxes/RateUsMessageBox.h"
#include "tests/screens/RoadWorld.h"

namespace Tarmora::Test
{

namespace
{

using Engine::ReviewError;

struct Answer
{
    const char* Name;
    const char* Button;
    ReviewError Request, Launch;
    std::size_t Requests, Launches;
    std::vector<std::string> Errors;
};

struct RateUsTest : RoadWorld, testing::WithParamInterface<Answer>
{};

constexpr ReviewError Fine = ReviewError::NoError;

} // namespace

// A request that fails is not followed by a launch, hence 1 and 0 for NoStore. A launch that fails
// was still made, hence 1 and 1 for NoReview.
INSTANTIATE_TEST_SUITE_P(
    , RateUsTest,
    testing::Values(
        Answer{"No", "No", Fine, Fine, 0, 0, {}}, Answer{"Yes", "Yes", Fine, Fine, 1, 1, {}},
        Answer{"NoStore", "Yes", ReviewError::ErrorRequestingFlow, Fine, 1, 0, {"[Rate us] ErrorRequestingFlow"}},
        Answer{"NoReview", "Yes", Fine, ReviewError::ErrorLaunchingFlow, 1, 1, {"[Rate us] ErrorLaunchingFlow"}}),
    [](const auto& info) { return info.param.Name; });

TEST_P(RateUsTest, ItsLevelWaitsForTheAnswerAndComesEitherWay)
{
    Tuning.RateUsLoop = 0;
    Tuning.RateUsLevel = 2;
    Engine::Phone::SetReviewScript(GetParam().Request, GetParam().Launch);
    Start();
    Play();
    Door()->Complete();
    WaitForPlay();
    Door()->Complete();
    WaitFor<RateUsMessageBox>();
    // Without an answer the next level must not begin, however long the box stands there.
    Step(400);
    EXPECT_FALSE(HasHeard("play"));

    Press(GetParam().Button);
    WaitForPlay();
    EXPECT_EQ(LevelController::LevelNumber(), 2);
    EXPECT_EQ(Heard("review requested").size(), GetParam().Requests);
    EXPECT_EQ(Heard("review launched").size(), GetParam().Launches);
    EXPECT_EQ(Errors(), GetParam().Errors);
}

} // namespace Tarmora::Test
