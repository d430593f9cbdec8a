#pragma once

#include "core/kit/Character.h"
#include "core/kit/Direction.h"
#include "engine/tasks/Lifetime.h"
#include "engine/tasks/Task.h"
#include "minigames/PassportControl/GameModeConfig.h"

#include <deque>

namespace Tarmora::PassportControl
{

// The queue: passengers from the pool or in costume, who step up to the desk one by one and walk off to either side.
class CharactersController final
{
public:
    explicit CharactersController(const Engine::Component& owner) : Lifetime(owner) {}

    // Lines them up behind the anchor. A figure that the pool lacks is left out, with an error.
    void Init(Engine::SceneObject& charactersTransform, const std::vector<Option::CharactersInfo>& charactersInfo);
    // Gives the pool's passengers back, also those who have left.
    void Clear();

    // Nobody is left to decide on.
    bool IsEmpty() const { return _characters.empty(); }
    // The one at the desk, or the one who left it last.
    Engine::Ref<Character> CurrentCharacter() const { return _currentCharacter; }

    // Everybody steps up one place, the front one to the desk. The queue must not be empty.
    Engine::Task<> MoveAll();
    // The one at the desk turns to that side. Ends as he sets off.
    Engine::Task<> GoAway(Direction direction);

private:
    std::vector<Engine::Ref<Character>> _lentCharacters; // those in costume end with the scene
    std::deque<Engine::Ref<Character>> _characters;      // those not yet decided on, the front one first
    Engine::Ref<Character> _currentCharacter;

public:
    Engine::Lifetime Lifetime;
};

} // namespace Tarmora::PassportControl
