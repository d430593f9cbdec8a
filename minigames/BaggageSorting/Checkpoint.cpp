/*
 * Runs a queue of pooled passengers. Init lines them up, MoveCharacterToTable sends the front one
 * off and closes the gap, and StartExitAnimation takes that one out of the queue. The passenger at
 * the table stays at the front of the deque until the exit, so each exit needs a move before it.
 * Clear returns them to the pool.
 */
#include "minigames/BaggageSorting/Checkpoint.h"

#include "core/services/ObjectPools.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Waits.h"

namespace Tarmora::BaggageSorting
{

using namespace Engine;
using namespace std::chrono_literals;
using Ambrell::ObjectPool::BaggageSortingCharacters;

void Checkpoint::Describe(Fields<Checkpoint>& fields)
{
    fields.Add<&Checkpoint::_direction, &Checkpoint::_characterTransform, &Checkpoint::_distanceZ,
               &Checkpoint::_endPosition, &Checkpoint::_leftStartRotation, &Checkpoint::_rightStartRotation>();
}

void Checkpoint::Init(std::span<const CharacterType> characterTypes)
{
    for (Vector3 position(0); const CharacterType type : characterTypes) {
        const Ref<Character> character = BaggageSortingCharacters::Get<Character>(type);
        character->Object().PutInto(_characterTransform, position);
        character->SetRotation(_direction == Direction::Right ? _rightStartRotation : _leftStartRotation);
        // OnReleased has set the side back to None, and a throw chooses its turn by it.
        character->Init(_direction);
        _characters.push_back(character);
        position.z += _distanceZ;
    }
}

Task<> Checkpoint::MoveCharacterToTable()
{
    if (_characters.empty())
        co_return;
    _currentCharacter = _characters.front();
    // From a start of 180 degrees, this ends at 195 on the right and 165 on the left.
    const Vector3 turn(0, _direction == Direction::Right ? RotationY : -RotationY, 0);
    _currentCharacter->MoveAndRotate(_endPosition, _currentCharacter->Rotation() + turn, {}).Forget();

    // The walk to the table runs on unawaited. The others then move from where they stand, so that
    // z 0.55 and 1.1 become 0 and 0.55.
    co_await Delay(300ms);
    for (const Ref<Character>& character : _characters)
        if (character != _currentCharacter)
            character->Step(character->LocalPosition() - Vector3(0, 0, _distanceZ));
}

Task<> Checkpoint::StartExitAnimation(Direction direction)
{
    if (!_currentCharacter || _characters.empty())
        co_return;
    _characters.pop_front();
    co_await _currentCharacter->RotateAndLeave(direction);
}

void Checkpoint::Clear()
{
    // The passenger at the table may still be in the queue, and would otherwise be released twice.
    std::erase(_characters, _currentCharacter);
    for (const Ref<Character>& character : _characters)
        BaggageSortingCharacters::Release(*character);
    if (_currentCharacter)
        BaggageSortingCharacters::Release(*_currentCharacter);
    _characters.clear();
    _currentCharacter = {};
}

} // namespace Tarmora::BaggageSorting
