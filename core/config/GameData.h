#pragma once

#include "base/GameKinds.h"
#include "engine/objects/Fields.h"

namespace Tarmora
{

// Where a level tells its task.
enum class TaskViewType : int
{
    Top = 0,
    Middle = 1,
    TopAndMiddle = 2
};

// The daily wheel.
struct WheelData
{
    bool ShowWheel = false;
    int StartLevel = 0;
    int Time = 0; // minutes from one turn to the next

    static void Describe(Engine::Fields<WheelData>& fields);
};

// The game's tuning.
struct GameData
{
    // Where the player is asked for a rating.
    int RateUsLoop = 0;
    int RateUsLevel = 0;
    // Tells a player without a connection that an ad needs one.
    bool ShowPopupInternetConnection = false;
    Tarmora::TaskViewType TaskViewType{};
    // A declined VIP loop is played all the same.
    bool BreakGetVipButton = false;
    // The first level with a banner, counted over all loops; below 0 there is none.
    int StartingBannerLevel = 0;
    Tarmora::WheelData WheelData;
    bool ShowSkipButton = false;

    static void Describe(Engine::Fields<GameData>& fields);
};

// One mini-game's tuning.
struct GameMechanicsData
{
    GameModes GameMode{};
    bool ShowBanner = false;

    static void Describe(Engine::Fields<GameMechanicsData>& fields);
};

} // namespace Tarmora
