/*
 * Sets up the game's core on configuration files that a test writes itself. A test describes
 * loops, art and modes through the Write methods, which turn them into JSON, and then calls Start,
 * which drops what was loaded and initialises the controllers. Start can be called again to see
 * what survives in the saves, which SavedLevel and SavedPlayer read back. ShowCharacter hangs on
 * the cycle event and carries the loop's character over to the player's data.
 */
#pragma once

#include "core/Register.h"
#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/saves/SaveManager.h"
#include "engine/objects/EnumNames.h"
#include "engine/objects/Static.h"
#include "engine/platform/Platform.h"
#include "tests/engine/objects/AssetFolder.h"

#include <sstream>
#include <string>
#include <vector>

namespace Tarmora
{

// A loop of a test: "FindPair Dialog*" are two levels, the second with a keepsake.
struct TestLoop
{
    CharacterType Character;
    // Names of game modes, parted by blanks; a star at the end marks a reward.
    std::string Levels;
    bool Vip = false;
};

// The game's core with a few loops of its own, and a menu that shows whose loop it is.
class CoreWorld : public Engine::AssetFolder
{
protected:
    CoreWorld()
    {
        RegisterCore();
        Engine::ResetStatics();
        // Discards what has been logged so far, so that a test finds only its own messages.
        Engine::Log::Take();
    }
    ~CoreWorld() override
    {
        // Takes away the handler that Start added.
        LevelController::ChangedCycle.Clear();
        Engine::ResetStatics();
    }

    static void WriteLoops(const std::vector<TestLoop>& loops)
    {
        // The entries below end in a comma, the last one too, so the reader has to accept that.
        std::string json = R"({"type": "Tarmora.SceneLoader", "_modesSequence": [)";
        for (const TestLoop& loop : loops) {
            json += R"({"CharacterType": ")" + Engine::NameOf(loop.Character) + R"(", "Vip": )" +
                    (loop.Vip ? "true" : "false") + R"(, "Rewards": [{"Type": "GolfCup"}], "LevelData": [)";
            std::istringstream levels(loop.Levels);
            for (std::string level; levels >> level;) {
                // The star counts as one character to cut off: "Dialog*" becomes the mode "Dialog"
                // with IsReward true.
                const bool isReward = level.ends_with('*');
                json += R"({"GameMode": ")" + level.substr(0, level.size() - isReward) + R"(", "IsReward": )" +
                        (isReward ? "true},\n" : "false},\n");
            }
            json += "]},\n";
        }
        Write("LevelsConfig/SceneLoader.json", json + "]}");
    }

    // Loops of other characters are passed over.
    static void WriteArt(const std::vector<CharacterType>& characters)
    {
        std::string json = R"({"type": "Tarmora.LevelCycleConfig", "Data": [)";
        for (const CharacterType character : characters)
            json += R"({"CharacterType": ")" + Engine::NameOf(character) + R"("},)";
        Write("LevelsConfig/LevelCycleConfig.json", json + "]}");
    }

    // Levels of other mini-games can't be played.
    static void WriteModes(const std::vector<GameModes>& modes)
    {
        std::string json = R"({"type": "Tarmora.GameModeConfigs", "_gameModes": {)";
        std::string scenes = "[";
        for (const GameModes mode : modes) {
            // An empty scene is enough to load. Its name must agree with _scene in the
            // configuration and with the entry in Scenes.json, which has no file ending.
            Write("Scenes/" + Engine::NameOf(mode) + ".json", R"({"objects": []})");
            json += '"' + Engine::NameOf(mode) + R"(": {"type": "Tarmora.DefaultGameModeConfig", "_scene": ")" +
                    Engine::NameOf(mode) + R"(", "_options": [{}, {}, {}]},)";
            scenes += "\"/Scenes/" + Engine::NameOf(mode) + "\",";
        }
        Write("LevelsConfig/GameModeConfigs.json", json + "}}");
        Write("Scenes.json", scenes + "]");
    }

    // Ends the process, as far as the core can tell, and starts the game again.
    static void Start()
    {
        // Statics and assets go before Init, so that the controllers start from the files as they
        // are now.
        Engine::ResetStatics();
        Engine::Assets::Reset();
        LevelController::Init();
        PlayerData::Init();
        // Clearing after both Init calls leaves ShowCharacter as the only handler, and it isn't
        // called for a change during them.
        LevelController::ChangedCycle.Clear();
        LevelController::ChangedCycle.Add<&ShowCharacter>();
    }

    // Reads the save, not the controller's memory, and needs one to exist.
    static LevelData SavedLevel() { return SaveManager::Read<LevelData>(LevelController::Path()).value(); }
    static PlayerData::Model SavedPlayer() { return SaveManager::Read<PlayerData::Model>(PlayerData::Path()).value(); }

private:
    static void ShowCharacter()
    {
        PlayerData::SetCharacterType(SceneLoader::Instance().GetCharacterType(LevelController::LevelLoop()));
    }
};

} // namespace Tarmora
