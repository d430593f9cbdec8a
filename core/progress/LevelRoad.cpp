#include "core/progress/LevelRoad.h"

#include "core/config/SceneLoader.h"

#include <algorithm>
#include <span>
#include <utility>

namespace Tarmora
{

namespace
{

CharacterType CharacterAt(int loop) { return SceneLoader::Instance().GetCharacterType(loop); }
bool CanBePlayed(int loop) { return SceneLoader::Instance().CanBePlayed(loop); }

// The number of loops if there is none.
int FirstPlayable(int loop)
{
    while (loop < SceneLoader::MaxCountLoops() && !CanBePlayed(loop))
        ++loop;
    return loop;
}

} // namespace

LevelRoad::LevelRoad(LevelData data) : _data(std::move(data))
{
    // A file may say anything. Below 0 is before the first loop or level, and there has to be room to count on.
    constexpr int Furthest = 1'000'000'000;
    for (int* number : {&_data.LevelLoop, &_data.LevelNumber, &_data.Day, &_data.GlobalLevel})
        *number = std::clamp(*number, -1, Furthest);
}

bool LevelRoad::IsVipLoop(int loopIndex) const
{
    const SettingModel* loop = SceneLoader::Instance().GetSettingModel(loopIndex);
    return loop && loop->Vip && CanBePlayed(loopIndex) && !_data.AllCyclesCompleted;
}

bool LevelRoad::IsVipNext() const { return IsVipLoop(FirstPlayable(_data.LevelLoop + 1)); }

int LevelRoad::NextLoopIndex() const
{
    LevelRoad road = *this;
    road.NextLoop(false, false, CharacterAt(_data.LevelLoop));
    return road._data.LevelLoop;
}

void LevelRoad::NextLevel()
{
    ++_data.LevelNumber;
    ++_data.GlobalLevel;
}

void LevelRoad::NextLoop(bool isVip, bool skipVip, CharacterType finished)
{
    if (!isVip || skipVip)
        ++_data.Day;
    _data.CompletedCharacters.push_back(finished);
    const int next = FirstPlayable(_data.LevelLoop + 1);
    GoOnFrom(isVip && skipVip ? next + 1 : next);
}

bool LevelRoad::LeaveMissingLevel()
{
    if (CanBePlayed(_data.LevelLoop)) {
        if (_data.LevelNumber < SceneLoader::Instance().CountLevelsInCycle(_data.LevelLoop))
            return false;
        NextLoop(IsVipNext(), true, CharacterAt(_data.LevelLoop));
        return true;
    }
    if (FirstPlayable(0) == SceneLoader::MaxCountLoops())
        return false;
    GoOnFrom(_data.LevelLoop);
    return true;
}

// After the end of the sequence come the loops that were left out, and after these the first one again.
void LevelRoad::GoOnFrom(int loop)
{
    _data.LevelNumber = 0;
    if (!_data.AllCyclesCompleted) {
        _data.LevelLoop = FirstPlayable(loop);
        if (_data.LevelLoop < SceneLoader::MaxCountLoops())
            return;
        _data.AllCyclesCompleted = true;
        loop = 0;
    }
    if (const std::vector<int> leftOut = LeftOutLoops(loop); !leftOut.empty())
        _data.LevelLoop = leftOut.front();
    else
        StartAgain();
}

void LevelRoad::StartAgain()
{
    const int first = FirstPlayable(0);
    _data.LevelLoop = first < SceneLoader::MaxCountLoops() ? first : 0;
    _data.AllCyclesCompleted = false;
    _data.CompletedCharacters.clear();
}

std::vector<CharacterType> LevelRoad::UnmatchedVipCharacters() const
{
    std::vector<CharacterType> characters;
    if (!_data.AllCyclesCompleted)
        return characters;
    LevelRoad road = *this;
    road._data.CompletedCharacters.push_back(CharacterAt(_data.LevelLoop));
    for (const int loop : road.LeftOutLoops(_data.LevelLoop + 1))
        characters.push_back(CharacterAt(loop));
    return characters;
}

// Of the loops from `first` on, those that had no turn; every one before it has had one. A character may have several
// loops. Which of them were played is told by the order of the finished characters: that of the sequence, and after it
// the replays, in the same order.
std::vector<int> LevelRoad::LeftOutLoops(int first) const
{
    std::vector<int> leftOut;
    std::span<const CharacterType> played = _data.CompletedCharacters;
    for (int i = 0; i < SceneLoader::MaxCountLoops(); ++i) {
        const SettingModel& loop = *SceneLoader::Instance().GetSettingModel(i);
        if (!played.empty() && played.front() == loop.CharacterType) {
            played = played.subspan(1);
            continue;
        }
        // Only VIP loops are declined. Another one can be missing if the sequence was replaced meanwhile.
        const bool isLeftOut =
            CanBePlayed(i) && (loop.Vip || std::ranges::count(_data.CompletedCharacters, loop.CharacterType) == 0);
        if (isLeftOut && i >= first)
            leftOut.push_back(i);
        else if (isLeftOut && !played.empty())
            played = played.first(played.size() - 1);
    }
    return leftOut;
}

} // namespace Tarmora
