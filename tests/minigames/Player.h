#pragma once

#include "base/GameKinds.h"
#include "engine/objects/Scene.h"
#include "tests/minigames/Finger.h"

#include <map>
#include <memory>

namespace Tarmora::Test
{

// Wins any option of one mini-game as a person would, by touches at a thumb's speed. It may read the scene to know
// where things are, and calls nothing of the game. Each mini-game derives its own, and enrols it in its source file:
//
//     const Test::Enrolled<ThePlayer> enrolled(GameModes::FindDifferences);
//
// With that the tests in CommonTest.cpp run for the game.
class Player
{
public:
    using Maker = std::unique_ptr<Player> (*)(Finger& finger);

    explicit Player(Finger& finger) : Thumb(finger) {}
    virtual ~Player() = default;

    static std::map<GameModes, Maker>& All();
    // The player of the mini-game that runs now.
    static std::unique_ptr<Player> OfRunningLevel(Finger& finger);

    // Plays the running level to its completion. Throws if it is lost, or goes on for ten minutes.
    void Win();
    // The same, but stops as soon as the condition holds. The finger is up afterwards.
    void PlayUntil(const Finger::Condition& isSo);

protected:
    // Begins some time after the level's start. It is broken off when the level ends, so it may loop for ever; if it
    // returns, the end is waited for. A pause may come whenever the finger is up, and is over when the finger goes on.
    virtual void Play() = 0;

    // In the level's scene.
    template<class T>
    static Engine::Ref<T> Find(Engine::Search search = Engine::Search::ActiveOnly)
    {
        return Engine::Scene::Active().Find<T>(search);
    }
    template<class T>
    static std::vector<Engine::Ref<T>> FindAll(Engine::Search search = Engine::Search::ActiveOnly)
    {
        return Engine::Scene::Active().FindAll<T>(search);
    }

    Finger& Thumb;
};

template<std::derived_from<Player> T>
struct Enrolled
{
    explicit Enrolled(GameModes game)
    {
        Player::All()[game] = [](Finger& finger) -> std::unique_ptr<Player> { return std::make_unique<T>(finger); };
    }
};

} // namespace Tarmora::Test
