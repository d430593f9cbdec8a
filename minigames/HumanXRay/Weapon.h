#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::HumanXRay
{

// The boxing glove on its spring, which is in view while a passenger is arrested.
class Weapon final : public Engine::Component
{
public:
    void Init() { Hide(false); }
    void Show();
    void Hide(bool isAnimated);

    static void Describe(Engine::Fields<Weapon>& fields);

private:
    // In its parent.
    Engine::Vector3 _showPosition{1.71f, -1.393f, 0.5108f};
    Engine::Vector3 _hidePosition{1.71f, -1.393f, 0.13f};

    Engine::Tween _tween;
};

} // namespace Tarmora::HumanXRay
