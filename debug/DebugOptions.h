#pragma once

#include "core/debug/DebugContainer.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Event.h"
#include "minigames/MovingAroundSalon/ProductType.h"
#include "minigames/SeatingPeople/DebugLevelType.h"

#include <array>
#include <memory>
#include <string>

namespace Tarmora
{

// What the debug panel offers wherever the player is: a jump to any level, settings for four mini-games, the switches
// of advertisements and overlays, and two ways to end the game.
class DebugOptions final : public DebugContainer
{
public:
    static const std::shared_ptr<DebugOptions>& Current();
    // After a jump, with the level that was taken.
    static inline Engine::Event<int> LevelChange;

    // Play has begun, and no popup or message box is up: only then may a level be finished or loaded again.
    static bool IsLevelPlayed();

private:
    void Describe(DebugTable& table) override;
    void DescribeJump(DebugTable& table);
    void DescribeMiniGames(DebugTable& table);
    void DescribeSwitches(DebugTable& table);

    int CycleIndex() const;
    int LevelIndex() const;
    std::string CycleName() const;
    std::string LevelName() const;
    void SetCycleAndLevel() const;

    void AcceptSelectSeatingPeople() const;
    void Accept() const;
    int CountCockroach() const;
    void SetCountCockroachOrShowScolopendra();

    void SetShowUI(bool showUI);

    static inline auto& _current = Engine::Static<std::shared_ptr<DebugOptions>>();

    // Below 0 they follow the player.
    int _cycleIndex = -1;
    int _levelIndex = -1;
    // These wait for their action.
    SeatingPeople::DebugLevelType _levelType{};
    std::array<MovingAroundSalon::ProductType, 4> _productTypes{};
    int _countCockroach = 0;
    bool _showScolopendra = false;

    bool _showUI = true;
};

} // namespace Tarmora
