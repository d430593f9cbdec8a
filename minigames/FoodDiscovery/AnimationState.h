#pragma once

namespace Tarmora::FoodDiscovery
{

// One stage of a food that is prepared in several. Its owner starts it, and updates it in every unpaused frame in which
// the finger is down.
template<class T>
class AnimationState
{
public:
    explicit AnimationState(T& provider) : AnimationStuffProvider(provider) {}
    virtual ~AnimationState() = default;

    virtual void Start() = 0;
    virtual void Update() = 0;
    // Called when its work is done.
    virtual void SelectNextState() = 0;

protected:
    // The owner, whose parts it moves.
    T& AnimationStuffProvider;
};

} // namespace Tarmora::FoodDiscovery
