/*
 * Runs the call under Guard unless its owner is gone.
 */
#include "engine/tweens/TweenCallback.h"

#include "engine/objects/Guard.h"

namespace Engine
{

void TweenCallback::Run() const
{
    if (!HasLostOwner())
        Guard(_owner, _call);
}

} // namespace Engine
