#pragma once

#include "minigames/BaggageSorting/Character.h"

#include <deque>
#include <span>

namespace Tarmora::BaggageSorting
{

// The queue on one side of the belt, whose front passenger stands at a table.
class Checkpoint final : public Engine::Component
{
public:
    // Front first.
    void Init(std::span<const CharacterType> characterTypes);
    // The front passenger walks to the table, and the others move up.
    Engine::Task<> MoveCharacterToTable();
    // The passenger at the table is no longer counted, and leaves.
    Engine::Task<> StartExitAnimation(Direction direction);
    // Gives those back who still wait, and the last to leave. The others end with the scene.
    void Clear();

    std::size_t Count() const { return _characters.size(); }
    // At the table, or the last to have left it; none before the play.
    Engine::Ref<Character> CurrentCharacter() const { return _currentCharacter; }

    static void Describe(Engine::Fields<Checkpoint>& fields);

private:
    // At the table, a passenger turns so far to the belt.
    static constexpr float RotationY = 15;

    Direction _direction = Direction::Left;
    // The queue runs along its z.
    Engine::Ref<Engine::SceneObject> _characterTransform;
    float _distanceZ = 0.55f;
    // The place at the table, in that anchor.
    Engine::Vector3 _endPosition{0};
    // How the passengers of a queue on that side stand in the anchor.
    Engine::Vector3 _leftStartRotation{0, 180, 0}, _rightStartRotation{0, 180, 0};

    std::deque<Engine::Ref<Character>> _characters;
    Engine::Ref<Character> _currentCharacter;
};

} // namespace Tarmora::BaggageSorting
