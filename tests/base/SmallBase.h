/*
 * Gives tests a reset platform before they start and takes scenes, frame handlers and statics down
 * afterwards. Tests drive time themselves through RunFrames and note events in Story.
 */
#pragma once

#include "base/Register.h"
#include "engine/Frame.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Static.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "tests/LogTexts.h"

#include <gmock/gmock.h>
#include <string>
#include <vector>

namespace Ambrell
{

// An empty world in which this room starts afresh.
struct SmallBase : testing::Test
{
    SmallBase() { Engine::Platform::Reset(); }
    ~SmallBase() override
    {
        // Objects go first, while the statics they may use on their way out still exist.
        Engine::Scene::UnloadAll();
        Engine::Frame::BeforeDrawing.Clear();
        Engine::ResetStatics();
    }

    static void RunFrames(int count = 1)
    {
        for (int i = 0; i < count; ++i)
            Engine::Frame::Run();
    }

    static std::vector<std::string> Logged(Engine::LogLevel level) { return Engine::LogTexts::At(level); }
    static std::vector<std::string> Errors() { return Logged(Engine::LogLevel::Error); }

    // What happened, in order.
    std::vector<std::string> Story;
    // Declared after Story and so destroyed before it; handlers added with it may write there.
    Engine::Lifetime Lifetime;
};

using testing::ElementsAre;
using testing::IsEmpty;

} // namespace Ambrell
