/*
 * Holds the effect names as compile-time constants, so that callers needn't retype the strings. A
 * value has to change together with its entry in the JSON file, while a constant's own name is
 * free.
 */
#pragma once

#include <string_view>

namespace Effects
{

// What the game asks FxManager for; assets/FXs.json has them.
struct FxList
{
    static constexpr std::string_view FlightStars = "FlightStars";
    static constexpr std::string_view Dust = "Dust";
    static constexpr std::string_view Confetti = "Confetti";
    static constexpr std::string_view WaveFx_Mask = "WaveFx_Mask";
    static constexpr std::string_view SpoolGoldFX = "SpoolGoldFX";
    static constexpr std::string_view BombFx = "BombFx";
    static constexpr std::string_view MoneyDollarbillBlast = "MoneyDollarbillBlast";
    static constexpr std::string_view FireworkWhite = "FireworkWhite";
};

} // namespace Effects
