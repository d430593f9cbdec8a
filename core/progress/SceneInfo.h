#pragma once

#include "base/SceneManagement/SceneReference.h"

#include <optional>

namespace Tarmora
{

struct SettingLevelData;

// From a place in the sequence of loops to what is loaded there.
class SceneInfo
{
public:
    // Levels that can't be played are passed over: the player's place moves on with them. Nothing, and the old place,
    // if there is no other level either.
    static std::optional<Ambrell::SceneReference> GetSceneReferenceByLevel(int loopIndex, int levelIndex);

    // The option that the level's mini-game is loaded with: always one that it has.
    static int GetOptionIndex(const SettingLevelData& levelData);
};

} // namespace Tarmora
