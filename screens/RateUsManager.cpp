/*
 * Opens the question at one configured loop and level, and after a yes takes the platform's review
 * through two steps, request and then launch. The question and the review are separate tasks,
 * joined only by the callback that the box is given.
 */
#include "screens/RateUsManager.h"

#include "base/MainThreadHelper/MainThreadHelper.h"
#include "core/config/GameConfig.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Log.h"
#include "engine/platform/Phone.h"
#include "engine/platform/Text.h"
#include "engine/tasks/Flag.h"
#include "engine/tasks/Waits.h"
#include "screens/boxes/RateUsMessageBox.h"

namespace Tarmora
{

using namespace Engine;

namespace
{

Task<bool> Succeeds(ReviewStep step)
{
    // Polls until the step is done; its error is read only after that.
    co_await Until([step] { return step.IsDone(); });
    if (step.Error() == ReviewError::NoError)
        co_return true;
    Log::Error(Format("[Rate us] {0}", NameOf(step.Error())));
    co_return false;
}

} // namespace

Task<> RateUsManager::TryShowPopup(int loop, int level)
{
    const GameData& tuning = GameConfig::Instance().GameData();
    // Both must match: with loop 0 and level 5 in the tuning, level 5 of loop 1 asks nothing.
    if (loop == tuning.RateUsLoop && level == tuning.RateUsLevel)
        co_await ShowPopup();
}

Task<> RateUsManager::ShowPopup()
{
    const auto param = std::make_shared<Ambrell::UI::ViewParam>(RateUsMessageBox::IsShowFade, true);
    param->Add(RateUsMessageBox::YesButtonKey, [] {
        Log::Line("Show rate us");
        Ambrell::MainThreadHelper::StartRoutineFromMainThread(ShowRateUs());
    });
    co_await Ambrell::UI::MessageBoxManager::Open<RateUsMessageBox>(param);
}

Task<> RateUsManager::ShowRateUs()
{
    // If the request fails, && keeps the launch from being started at all, and Succeeds has
    // already logged the error.
    if (co_await Succeeds(Phone::RequestReview()) && co_await Succeeds(Phone::LaunchReview()))
        Log::Line("[ShowRateUs] Complete");
}

} // namespace Tarmora
