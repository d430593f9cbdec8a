#pragma once

#include "core/progress/LevelData.h"

#include <vector>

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
    // Whose loops are still to be replayed after the present one, in order.
    std::vector<CharacterType> UnmatchedVipCharacters() const;

    bool IsVipLoop(int loopIndex) const;
    // The next loop that can be played is a VIP loop.
    bool IsVipNext() const;
    // Where the present loop leads if no VIP loop is declined.
    int NextLoopIndex() const;

    void NextLevel();
    // Begins the next loop, or the one after it if that is a VIP loop to be skipped. Loops that can't be played are
    // passed over.
    void NextLoop(bool isVip, bool skipVip, CharacterType finished);
    // From the end of a loop, or from one that isn't there or can't be played, on to one that can. False if it stays
    // where it is.
    bool LeaveMissingLevel();

private:
    void GoOnFrom(int loop);
    void StartAgain();
    std::vector<int> LeftOutLoops(int first) const;

    LevelData _data;
};

} // namespace Tarmora
