#pragma once

#include "minigames/FoodDiscovery/Food.h"
#include "tests/minigames/Player.h"

#include <typeindex>

namespace Tarmora::FoodDiscovery
{

// How one class of food is played. It is called right after the tap that opens the food, which has yet to rise, and
// returns when there is nothing left for the finger to do. Each food has one, in a source file of its own:
//
//     void Eat(Test::Finger& thumb, Soda& soda) { ... }
//     const Eating<Soda> eating(Eat);
using WayToEat = std::function<void(Test::Finger&, Food&)>;
std::map<std::type_index, WayToEat>& WaysToEat();

template<std::derived_from<Food> T>
struct Eating
{
    explicit Eating(void (*eat)(Test::Finger&, T&))
    {
        WaysToEat()[typeid(T)] = [eat](Test::Finger& thumb, Food& food) { eat(thumb, static_cast<T&>(food)); };
    }
};

// Has the fullest lunch that the level allows: all that the trolley brings, the premium food too. Tests may take its
// steps one by one.
class Player final : public Test::Player
{
public:
    using Test::Player::Player;

    void OpenTray();
    // Each does nothing on a clean tray.
    void Spray();
    void Wipe();
    // All three, and then it waits until the trolley stands.
    void CallTrolley();
    // Taps those on the trolley, and presses Done unless they start the meal by themselves.
    void Choose(const std::vector<Engine::Ref<Food>>& foods);
    // Waits for the food's turn, and taps it on the tray.
    void Open(Food& food);
    // Opens it, and plays it until it is finished.
    void Eat(Food& food);

    // From left to right on the trolley, as long as none has left it.
    static std::vector<Engine::Ref<Food>> Foods();

private:
    void Play() override;
    void WaitForTrolley();
    void Finish(Food& food);
    void WipeAt(const Engine::Vector3& point);
};

} // namespace Tarmora::FoodDiscovery
