#pragma once

#include "app/Driver.h"
#include "app/Game.h"
#include "app/ObjectSearch.h"
#include "app/Options.h"
#include "engine/platform/Platform.h"
#include "tests/RunOrThrow.h"

#include <gmock/gmock.h>
#include <string>

namespace Ambrell::UI::Samples
{

// A scene of samples with the real templates, to play in by commands. The picture has 1080 x 1920 pixels, 50 of
// them a unit.
struct SampleRun : testing::Test
{
    explicit SampleRun(const char* scene) : _game({}, scene) { Do("step 10"); }

    void Do(const std::string& command) { Skyquay::RunOrThrow(_driver, command); }

    template<class T>
    static T& Get(const char* path)
    {
        return *Skyquay::FindObjects(path, Engine::Search::All).at(0)->Get<T>();
    }

private:
    struct FreshPlatform
    {
        FreshPlatform() { Engine::Platform::Reset(); }
    } _platform;
    Skyquay::Game _game;
    Skyquay::Driver _driver;
};

} // namespace Ambrell::UI::Samples
