/*
 * Gives all callers one DelayedCall on a persistent object, made on first use and again whenever
 * the reference is empty.
 */
#include "base/DelayedCall.h"

#include "engine/objects/Scene.h"

namespace Ambrell
{

DelayedCall& DelayedCall::Instance()
{
    static Engine::Ref<DelayedCall> instance;
    if (!instance) {
        Engine::SceneObject& host = Engine::SceneObject::Create("DelayedCall");
        Engine::MakePersistent(host);
        instance = host.Add<DelayedCall>();
    }
    return *instance;
}

} // namespace Ambrell
