#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/tasks/Task.h"

namespace Tarmora::Dialog
{

// Slides the phone that it is on into the picture, and out again.
class TelephoneAnimator final : public Engine::Component
{
public:
    Engine::Task<> InAnimation() { return SlideTo(_inPosition->Position()); }
    Engine::Task<> OutAnimation() { return SlideTo(_outPosition->Position()); }

    static void Describe(Engine::Fields<TelephoneAnimator>& fields);

private:
    Engine::Task<> SlideTo(Engine::Vector3 position);

    Engine::Ref<Engine::SceneObject> _inPosition, _outPosition;
};

} // namespace Tarmora::Dialog
