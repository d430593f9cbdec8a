#include "engine/platform/Log.h"

#include <gtest/gtest.h>

namespace
{

// A test that expects something in the log takes it. Only the rest is printed, so that it stands out.
class QuietLog final : public testing::EmptyTestEventListener
{
    void OnTestProgramStart(const testing::UnitTest&) override { Engine::Log::HoldBack(); }
    void OnTestEnd(const testing::TestInfo&) override { Engine::Log::Keep(true); }
};

[[maybe_unused]] const bool IsListening = (testing::UnitTest::GetInstance()->listeners().Append(new QuietLog), true);

} // namespace
