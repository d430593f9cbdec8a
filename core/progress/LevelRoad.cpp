#include "core/progress/LevelRoad.h"

#include "core/config/LevelCycleConfig.h"
#include "core/config/SceneLoader.h"

#include <algorithm>
#include <utility>

namespace Tarmora
{

namespace
{

bool HasArt(CharacterType character) { return LevelCycleConfig::Instance().GetDataForCycle(character) != nullptr; }

} // namespace

LevelRoad::LevelRoad(LevelData data) : _data(std::move(data))
{
    // A file may say anything. Below 0 is before the first loop or level, and there has to be room to count on.
    constexpr int Furthest = 1'000'000'000;
    for (int* number : {&_data.LevelLoop, &_data.LevelNumber, &_data.Day, &_data.GlobalLevel})
        *number = std::clamp(*number, -1, Furthest);

    if (!_data.AllCyclesCompleted)
        return;
    QueueUnmatchedCharacters();
    const auto present =
        std::ranges::find(_unmatchedVipCharacters, SceneLoader::Instance().GetCharacterType(_data.LevelLoop));
    if (present != _unmatchedVipCharacters.end())
        _unmatchedVipCharacters.erase(present);
}

bool LevelRoad::IsVipLoop(int loopIndex) const
{
    const SettingModel* loop = SceneLoader::Instance().GetSettingModel(loopIndex);
    return loop && loop->Vip && !_data.AllCyclesCompleted;
}

void LevelRoad::NextLevel()
{
    ++_data.LevelNumber;
    ++_data.GlobalLevel;
}

void LevelRoad::NextLoop(bool isVip, bool skipVip, CharacterType finished)
{
    const std::vector<SettingModel>& loops = SceneLoader::Instance().AllModesList();
    const int count = SceneLoader::MaxCountLoops();

    _data.LevelNumber = 0;
    _data.LevelLoop += isVip && skipVip ? 2 : 1;
    while (_data.LevelLoop < count && !HasArt(SceneLoader::Instance().GetCharacterType(_data.LevelLoop)))
        ++_data.LevelLoop;
    if (!isVip || skipVip)
        ++_data.Day;
    _data.CompletedCharacters.push_back(finished);

    if (!_data.AllCyclesCompleted && _data.LevelLoop >= count) {
        _data.AllCyclesCompleted = true;
        QueueUnmatchedCharacters();
    }
    if (!_data.AllCyclesCompleted)
        return;
    if (_unmatchedVipCharacters.empty())
        return StartAgain();
    const auto next = std::ranges::find(loops, _unmatchedVipCharacters.front(), &SettingModel::CharacterType);
    _data.LevelLoop = next == loops.end() ? 0 : static_cast<int>(next - loops.begin());
    _unmatchedVipCharacters.pop_front();
}

void LevelRoad::QueueUnmatchedCharacters()
{
    _unmatchedVipCharacters.clear();
    for (const SettingModel& loop : SceneLoader::Instance().AllModesList())
        if (HasArt(loop.CharacterType) &&
            std::ranges::find(_data.CompletedCharacters, loop.CharacterType) == _data.CompletedCharacters.end())
            _unmatchedVipCharacters.push_back(loop.CharacterType);
}

void LevelRoad::StartAgain()
{
    _data.LevelLoop = 0;
    _data.AllCyclesCompleted = false;
    _data.CompletedCharacters.clear();
}

} // namespace Tarmora
