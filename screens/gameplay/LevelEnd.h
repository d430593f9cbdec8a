#pragma once

#include "engine/objects/Component.h"
#include "engine/tasks/Task.h"
#include "screens/views/BlockerManager.h"

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Tarmora
{

class GamePlayPage;

// Beside the gameplay page: the way from a level's end to the next level, or to the menu.
//
//     won  -> gift   -> keepsake taken -> menu
//                    -> next level
//     lost -> chance -> the same level again
//                    -> given up -> next level
//
// After a loop's last level the menu takes the next level's place. The roulette comes before it, unless a keepsake was
// offered, and then the offer of a VIP loop, if that is next. At one level each, the wheel and the question whether the
// player likes the game come in between. A mini-game that is played by itself has none of these.
class LevelEnd final : public Engine::Component
{
public:
    // Writes the player's file, then the level's.
    static void SaveProgress();

    Engine::Task<> Win();
    void Lose(bool freeRestart);

    static void Describe(Engine::Fields<LevelEnd>& fields);

private:
    // A level that has been counted.
    struct Passed
    {
        int Loop = 0;
        int Level = 0;
        int Day = 0;
        bool IsReward = false;
        bool IsLast = false; // of its loop
    };

    void OnCreated() override;

    static Passed CountLevel();
    Engine::Task<> ShowVictoryPopup(Ambrell::UI::BlockerManager::Turn turn);
    Engine::Task<> ShowGiftPopup(Ambrell::UI::BlockerManager::Turn turn);
    void GiveUp();

    void ShowRoulettePopup(Passed level);
    static void ShowWheel();
    Engine::Task<> LoadNextLevel(Passed level, bool withInterstitialAds);
    Engine::Task<> LoadNextCycle(bool withInterstitialAds);
    // Begins the loop that the player chooses, and tells whether that is the VIP loop.
    Engine::Task<bool> ShowVipLoopPopup();

    Engine::Ref<GamePlayPage> _page;
    Engine::Ref<Engine::ParticleSystem> _confettiFx;
    // Behind the popups, from the first of them until the page is covered: the old level doesn't come into view between
    // two of them.
    Engine::Ref<Engine::SceneObject> _sky;
};

} // namespace Tarmora
