#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Tween.h"
#include "ui/input/Controls.h"

namespace Ambrell::UI
{

// Beside a control: the control gives way under the finger. What shrinks is an object below this one, so that the
// collider stays as it is.
class PressMotion final : public Engine::Component, public IPressable
{
public:
    static void Describe(Engine::Fields<PressMotion>& fields);

private:
    void OnDown(const InputPoint& point) override;
    void OnUp(const InputPoint& point) override;

    Engine::Ref<Engine::SceneObject> _body;
    Engine::Vector3 _scale{1, 1, 1}; // at rest
    Engine::Tween _motion;
    bool _isDown = false;
};

} // namespace Ambrell::UI
