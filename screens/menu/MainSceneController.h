#pragma once

#include "base/GameKinds.h"
#include "engine/objects/Component.h"

#include <functional>
#include <vector>

namespace Tarmora
{

class CharacterPreview;
class ShelfCell;

// The room behind the main page: the loop's character with its suitcase, and the shelves with the keepsakes that were
// won in this loop. It follows the loops by itself.
class MainSceneController final : public Engine::Component
{
public:
    static constexpr const char* SceneName = "MainMenu";

    static Engine::Ref<MainSceneController> Instance() { return _instance; }

    // Shows or hides the whole room, with its camera and its sun.
    void SetEnabled(bool isEnabled);

    // Of the character that stands there now.
    Engine::Ref<Tarmora::CharacterPreview> CharacterPreview() const;

    // Puts up the present loop's character and suitcase, and the keepsakes that the player has won in this loop.
    void SetCharacter();

    // Puts a keepsake into the first empty cell. `completed` is called when an animated one stands, and at once if
    // nothing can be placed.
    void SetReward(RewardType rewardType, bool isAnimated, std::function<void()> completed = {});

    static void Describe(Engine::Fields<MainSceneController>& fields);

private:
    void OnCreated() override;

    static inline Engine::Ref<MainSceneController> _instance;

    // These and the cells have the size and the turn of what is put there.
    Engine::Ref<Engine::SceneObject> _characterTransform, _caseTransform;
    Engine::Ref<Engine::SceneObject> _cellsTransform;

    Engine::Ref<Engine::SceneObject> _character, _suitcase;
    std::vector<Engine::Ref<ShelfCell>> _cells;
};

} // namespace Tarmora
