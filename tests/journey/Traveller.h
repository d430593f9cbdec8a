#pragma once

#include "tests/minigames/Finger.h"

#include <map>
#include <string>
#include <vector>

namespace Ambrell::UI
{

class View;

} // namespace Ambrell::UI

namespace Tarmora::Test
{

// Finds the way through the whole game by touches, from wherever it stands. Levels are left to their own players.
class Traveller
{
public:
    // The ends of buttons' paths; the first that can be pressed is.
    using Buttons = std::vector<std::string>;

    explicit Traveller(Finger& finger) : _thumb(finger) {}

    // Nothing lies over the menu, or over a level that is being played.
    static bool IsInMenu();
    static bool IsInLevel();

    // Wins the level, or answers what lies on top until it is gone. Throws if that doesn't come about.
    void TakeStep();
    // Takes steps until it is so. Throws if they don't lead to another level.
    void GoUntil(const Finger::Condition& isSo);

    // The answers to each view, which take turns. Other views go away by themselves.
    std::map<std::string, std::vector<Buttons>> Answers = {
        {"MainPage", {{"PlayButton"}}},
        {"WheelPage", {{"Spin"}, {"CommonWheel/Spin", "NoThanks"}}},
        {"GiftVictoryPopup", {{"OpenForStars", "OpenForVideo"}, {"OpenForStars", "OpenForVideo"}, {"NoThanks"}}},
        {"RoulettePopup", {{"PlainStars"}, {"Multiply"}}},
        {"VipLoopPopup", {{"Invite"}}},
        {"ChancePopup", {{"NoThanks"}, {"Retry", "RetryForVideo"}}},
        {"AirplaneSeatUpgradePopup", {{"NoThanks"}, {"Upgrade"}}},
        {"CardSpecialOfferPopup", {{"NoThanks"}, {"Claim"}}},
        {"SettingsPopup", {{"Close"}}},
        {"RateUsMessageBox", {{"Yes"}, {"No"}}},
        {"InternetCheckMessageBox", {{"Close"}}},
    };

    // How often each view was answered, by its name.
    const std::map<std::string, int>& Met() const { return _met; }

private:
    void Answer(const Ambrell::UI::View& view);

    Finger& _thumb;
    std::map<std::string, int> _met;
};

} // namespace Tarmora::Test
