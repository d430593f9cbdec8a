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
// After a loop's last level the end of the loop takes the next level's place, and leads to the menu.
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

    void AfterLastLevel(Passed level);
    Engine::Task<> LoadNextLevel(Passed level, bool withInterstitialAds);
    Engine::Task<> LoadNextCycle(bool withInterstitialAds);

    Engine::Ref<GamePlayPage> _page;
    Engine::Ref<Engine::ParticleSystem> _confettiFx;
};

} // namespace Tarmora
