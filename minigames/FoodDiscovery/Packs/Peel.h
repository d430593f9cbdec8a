#pragma once

#include "minigames/FoodDiscovery/Handle.h"

#include <string_view>

namespace Engine
{

class Animator;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// A handle that is peeled off to the right, strip by strip. Floats of an animator pose it.
class Peel : public Handle
{
public:
    void Init() override;
    // Lifts its corner again and again, until it is first touched.
    void IdleAnimation();

    float OpenTime() const { return _openTime; }

    static void Describe(Engine::Fields<Peel>& fields);

protected:
    struct Poses
    {
        std::string_view OpenParameter;
        std::string_view IdleParameter;
        // Both floats begin at `Shut`, which is 0 or 1.
        float Shut;
        float Open;
    };

    Peel(const Poses& poses, float end) : Handle({1, 0}, end), _poses(poses) {}

    virtual void OpenComplete();

private:
    void OnTaken() override;
    void OnPulled(float share) override;
    void OnLetGo(float share) override;

    void SetOpenTimeAnimation(float endValue, float duration);
    void SetOpenTime(float openTime);
    void SetIdleTime(float idleTime);

    Engine::Ref<Engine::Animator> _animator;

    Poses _poses;
    float _openTime = 0;
};

} // namespace Tarmora::FoodDiscovery
