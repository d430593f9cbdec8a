/*
 * Steps tweens by hand in sixtieths of a second, so that a test decides how much time passes, and
 * clears the tweens and scenes when the test is over.
 */
#pragma once

#include "engine/objects/Scene.h"
#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "engine/tweens/TweenValue.h"
#include "engine/tweens/Tweens.h"
#include "tests/Near.h"

#include <glm/geometric.hpp>
#include <gtest/gtest.h>
#include <memory>
#include <string>

namespace Engine
{

// An object to move in frames of a sixtieth, and somebody who writes down what is called.
class TweenWorld : public testing::Test
{
protected:
    ~TweenWorld() override
    {
        // Tweens go before the scenes, so none is left when the objects are unloaded.
        Tweens::Reset();
        Scene::UnloadAll();
    }

    static void Run(int frames)
    {
        for (int i = 0; i < frames; ++i)
            Tweens::Step(1 / 60.0f);
    }

    static int FramesOf(Tween tween)
    {
        int frames = 0;
        // A tween that doesn't end comes back as 1000 instead of hanging the test.
        for (; tween && frames < 1000; ++frames)
            Run(1);
        return frames;
    }

    auto Say(char letter)
    {
        // The function holds this, so it mustn't be called once the fixture is gone.
        return [this, letter] { heard += letter; };
    }

    struct Listener : Tracked
    {
        int Count = 0;
        float Level = 0;
    };

    SceneObject& object = SceneObject::Create("Star");
    std::unique_ptr<Listener> listener = std::make_unique<Listener>();
    std::string heard;
};

} // namespace Engine
