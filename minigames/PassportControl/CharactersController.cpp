/*
 * Runs a queue of passengers along the z axis and their way out to either side. After Init has
 * lined them up, MoveAll and GoAway take turns: MoveAll makes the front one current and moves the
 * line up, GoAway takes him off the queue and sends him out. His walk isn't awaited, so the next
 * MoveAll can run beside it. Figures from the pool are listed apart, because Clear gives those
 * back and leaves out the copies in costume.
 */
#include "minigames/PassportControl/CharactersController.h"

#include "core/kit/NameGenerator.h"
#include "core/progress/PlayerData.h"
#include "core/services/ObjectPools.h"
#include "engine/tasks/All.h"
#include "engine/tweens/Motions.h"

#include <cmath>

namespace Tarmora::PassportControl
{

using namespace Engine;
using Ambrell::ObjectPool::Characters;

namespace
{

constexpr Vector3 OffsetPosition{0, 0, 0.8f}; // from one passenger to the next
constexpr Vector3 InitRotation{0, 180, 0};
constexpr float FigureScale = 0.93f;
constexpr float MoveTime = 0.3f;
constexpr float QuarterTurnTime = 0.25f;
constexpr float EndPositionX = 2;
constexpr float LeaveTime = 1;
constexpr float AsideZ = -0.42f;
// Shorter than LeaveTime, so the bow is over while he still walks.
constexpr float AsideTime = 0.42f;

Tween Move(Character& character, const Vector3& endPosition, float time)
{
    return character.Move(endPosition, time, 1);
}

// Who leaves walks in a bow round the next one, who steps up meanwhile, and is back on his way before the door.
void StepAside(Character& character)
{
    SceneObject& figure = character.Object();
    // Move drives the figure's own position, so the bow goes to a parent made for it, and the two
    // add up.
    SceneObject& way = SceneObject::Create("WayOut", *figure.Parent());
    figure.PutUnder(way);
    MoveLocalZ(way, AsideZ, AsideTime).Ease(Ease::InOutPulse);
}

} // namespace

void CharactersController::Init(SceneObject& charactersTransform,
                                const std::vector<Option::CharactersInfo>& charactersInfo)
{
    Vector3 position(0);
    for (const Option::CharactersInfo& info : charactersInfo) {
        const Ref<Character> character = info.Costume ? Copy(*info.Costume.Get(), charactersTransform).Get<Character>()
                                                      : Characters::Get<Character>(info.Type, charactersTransform);
        if (!character) {
            Log::Error("[PassportControl.CharactersController] Character " + NameOf(info.Type) + " not found!");
            // The position isn't advanced, so the next figure takes this place and no gap is left.
            continue;
        }
        character->Object().SetLocalPosition(position).SetLocalRotation(InitRotation).SetLocalScale(FigureScale);
        const bool isPlayer = character->Type() == PlayerData::CharacterType();
        character->Name = isPlayer ? PlayerData::Name() : NameGenerator::Get(character->SexType());
        character->SetProfessionType(info.Goal);
        _characters.push_back(character);
        if (!info.Costume)
            _lentCharacters.push_back(character);
        position += OffsetPosition;
    }
}

void CharactersController::Clear()
{
    for (const Ref<Character>& character : _lentCharacters)
        if (character)
            Characters::Release(*character);
    _lentCharacters.clear();
    _characters.clear();
}

Task<> CharactersController::MoveAll()
{
    // Needs a figure in the queue, as front() of an empty deque is undefined. He stays in the
    // queue until GoAway.
    _currentCharacter = _characters.front();
    std::vector<Task<>> steps;
    steps.reserve(_characters.size());
    // The desk is at z -0.8: the first goes there from 0, while the third takes three calls, from
    // 1.6 over 0.8 and 0.
    for (const Ref<Character>& character : _characters)
        steps.push_back(AsTask(Move(*character, character->Object().LocalPosition() - OffsetPosition, MoveTime)));
    return All(std::move(steps));
}

Task<> CharactersController::GoAway(Direction direction)
{
    _characters.pop_front();
    const bool isLeft = direction == Direction::Left;
    const float heading = isLeft ? 270 : 90;
    // The finger may have turned him already: from 230 to 270 there are 40 degrees left, which
    // take 0.11 seconds.
    const float stillToTurn = std::abs(_currentCharacter->Object().LocalEulerAngles().y - heading);
    const Vector3 end =
        _currentCharacter->Object().LocalPosition() + Vector3(isLeft ? -EndPositionX : EndPositionX, 0, 0);
    co_await _currentCharacter->Turn({0, heading, 0}, stillToTurn / 90 * QuarterTurnTime);
    StepAside(*_currentCharacter);
    Move(*_currentCharacter, end, LeaveTime);
}

} // namespace Tarmora::PassportControl
