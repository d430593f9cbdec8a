#include "engine/tweens/TweenCallback.h"

#include "engine/objects/Guard.h"

namespace Engine
{

void TweenCallback::Run() const
{
    if (!_isOwned || _owner)
        Guard(_owner.Get(), _call);
}

} // namespace Engine
