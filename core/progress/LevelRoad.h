#pragma once

#include "core/progress/LevelData.h"

#include <deque>

namespace Tarmora
{

// The way through the sequence of loops: a place on it, and how it goes on from there. Nobody hears of its steps, so
// that they can be tried out on a copy.
class LevelRoad
{
public:
    LevelRoad() = default;
    explicit LevelRoad(LevelData data);

    const LevelData& Data() const { return _data; }
    // Characters that are still to be replayed after the present one.
    const std::deque<CharacterType>& UnmatchedVipCharacters() const { return _unmatchedVipCharacters; }

    bool IsVipLoop(int loopIndex) const;

    void NextLevel();
    // Begins the next loop, or the one after it if that is a VIP loop to be skipped. Loops without art are passed over.
    void NextLoop(bool isVip, bool skipVip, CharacterType finished);

private:
    void QueueUnmatchedCharacters();
    void StartAgain();

    LevelData _data;
    std::deque<CharacterType> _unmatchedVipCharacters;
};

} // namespace Tarmora
