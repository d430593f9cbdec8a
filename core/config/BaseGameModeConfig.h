#pragma once

#include "base/GameKinds.h"
#include "base/SceneManagement/SceneReference.h"
#include "engine/objects/Asset.h"

#include <string>
#include <vector>

namespace Tarmora
{

// What the game knows of a mini-game before it is loaded.
class BaseGameModeConfig : public Engine::Asset
{
public:
    GameModes GameMode() const { return _gameMode; }
    const Ambrell::SceneReference& Scene() const { return _scene; }
    const std::string& CompleteMessage() const { return _completeMessage; }
    const std::string& TaskText() const { return _taskText; }

    // 0: it takes any option index.
    virtual int OptionsCount() const { return 0; }
    // The characters that its options were made for.
    virtual std::vector<CharacterType> CharacterTypes() const { return {}; }

    static void Describe(Engine::Fields<BaseGameModeConfig>& fields);

private:
    GameModes _gameMode{};
    Ambrell::SceneReference _scene;
    std::string _completeMessage = "Level completed";
    std::string _taskText;
};

} // namespace Tarmora
