/*
 * Gives the tests of popups a running game and short commands to work it. Do hands a line of text
 * to the driver, and Step and Tap are built on it. What happened is read back in three ways: from
 * active objects found by name, from the words that callbacks write into Heard, and from the
 * reports gathered by Reported.
 */
#pragma once

#include "app/Driver.h"
#include "app/Game.h"
#include "app/ObjectSearch.h"
#include "app/Options.h"
#include "base/Text/Text.h"
#include "core/config/SceneLoader.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Reports.h"
#include "screens/popups/ChoreographedPopup.h"
#include "tests/RunOrThrow.h"

#include <algorithm>
#include <gmock/gmock.h>
#include <string>

namespace Tarmora
{

// The three cameras and nothing behind them, for the game's own popups and message boxes. The one loop has eight
// levels, with keepsakes at 2 and 6.
struct PopupWorld : testing::Test
{
    using Param = std::shared_ptr<Ambrell::UI::ViewParam>;

    PopupWorld()
    {
        Engine::Log::Keep(true);
        SetLoop({2, 6});
        Step(2);
        // Videos succeed unless a test gives another command before it starts one.
        Do("ads Complete 10");
    }
    // Also fails a test whose own checks passed if the word error is in the log. The driver can
    // still be used here, as members are destroyed after this body.
    ~PopupWorld() override { EXPECT_THAT(_driver.Run("log"), testing::Not(testing::HasSubstr("error"))); }

    // Can be called again within a test to move the keepsakes. The rewards stay the same two, the
    // hat first and then the cup, even if no level is marked.
    static void SetLoop(const std::vector<int>& rewardLevels)
    {
        // Builds an object with one number in it. The text in more goes before the closing brace
        // and so has to begin with a comma.
        const auto entry = [](const std::string& field, auto value, const std::string& more = "") {
            return "{\"" + field + "\": " + std::to_string(static_cast<int>(value)) + more + "}";
        };
        std::string levels;
        for (int level = 0; level < 8; ++level)
            levels += entry("GameMode", GameModes::FillBus,
                            std::ranges::count(rewardLevels, level) ? R"(, "IsReward": true)" : "") +
                      ",";
        const std::string rewards = entry("Type", RewardType::WomensHat) + "," + entry("Type", RewardType::GolfCup);
        const std::string loop = entry("CharacterType", CharacterType::Lady,
                                       R"(, "LevelData": [)" + levels + R"(], "Rewards": [)" + rewards + "]");
        SceneLoader::Instance().SetLevelData(R"({"Items": [)" + loop + "]}");
    }

    void Do(const std::string& command) { Skyquay::RunOrThrow(_driver, command); }
    void Step(int frames) { Do("step " + std::to_string(frames)); }
    void Tap(const std::string& name) { Do("tap " + name); }

    // Writes "closed " into Heard when its view has closed.
    Param NewParam()
    {
        const auto param = std::make_shared<Ambrell::UI::ViewParam>();
        param->Closed.Add(*param, [this] { Heard += "closed "; });
        return param;
    }
    // An action that writes this word into Heard.
    ChoreographedPopup::Action Tell(const char* word)
    {
        // Only the pointer is kept, so the word has to outlive the popup, as a string literal
        // does.
        return [this, word] { Heard += std::string(word) + " "; };
    }

    // Of the active objects with that name or class.
    static std::size_t Count(const char* name) { return Skyquay::FindObjects(name, Engine::Search::ActiveOnly).size(); }
    static Engine::SceneObject& Seen(const char* name)
    {
        // The first match counts if there are several. With none, at throws instead of giving a
        // reference to nothing.
        return *Skyquay::FindObjects(name, Engine::Search::ActiveOnly).at(0);
    }
    static std::string TextOf(const char* name) { return Seen(name).Get<Ambrell::UI::Text>()->Value(); }

    // How many of the game's reports so far hold all these words.
    int Reported(std::initializer_list<const char*> words)
    {
        // New reports are added to those gathered before, so a count covers the whole test and not
        // just the time since the last call. Words match anywhere in the report's text, so
        // ad_rewarded also finds longer placements that contain it.
        for (const Engine::Report& report : Engine::Reports::Take())
            _reports.push_back(report.ToJson());
        return static_cast<int>(std::ranges::count_if(_reports, [&](const std::string& report) {
            return std::ranges::all_of(words, [&](const char* word) { return report.find(word) != std::string::npos; });
        }));
    }

    std::string Heard;

private:
    // Members are built in the order of their declaration, so the platform is reset before the
    // game below starts. In the body of the fixture's constructor it would come too late.
    struct FreshPlatform
    {
        FreshPlatform() { Engine::Platform::Reset(); }
    } _platform;
    Skyquay::Game _game{{}, "Main"};
    Skyquay::Driver _driver;
    std::vector<std::string> _reports;
};

} // namespace Tarmora
