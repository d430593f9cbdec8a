#pragma once

#include "minigames/FoodDiscovery/Food.h"

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

class Ring;

// A can of soda. Once its ring is pulled, it fills a glass and is tossed away. Its top is its own y, and the opening
// lies towards its z.
class Soda final : public Food
{
public:
    // It begins to pour, for so many seconds.
    Engine::Event<float> FilledGlass;

    void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove, Engine::SceneObject& parentOnTable,
              Engine::Ref<Dishes> dishes) override;
    void PauseOrResumeGamePlay(bool isPause) override;

    const Engine::Color& SodaColor() const { return _sodaColor; }

    static void Describe(Engine::Fields<Soda>& fields);

private:
    // The fizz, and the stream.
    void SetIsOpenSoda(bool isOn);
    void SetIsInfusionsSoda(bool isOn);
    void SetFxColor();
    void PlayAnimationSelectedFood() override;
    void ReturnSoda();
    void StartPouring();

    Engine::Color _sodaColor;
    Engine::Ref<Engine::ParticleSystem> _fxSplashes;  // the fizz
    Engine::Ref<Engine::ParticleSystem> _fxInfusions; // the stream

    Engine::Ref<Ring> _ring;
    Engine::Ref<Dishes> _cup;
};

} // namespace Tarmora::FoodDiscovery
