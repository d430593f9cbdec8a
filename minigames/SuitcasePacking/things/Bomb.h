#pragma once

#include "minigames/SuitcasePacking/things/Thing.h"

namespace Tarmora::SuitcasePacking
{

// A stunt performer's toy whose two lamps blink in turn. It is packed like any other thing.
class Bomb final : public Thing
{
public:
    void Init(Engine::SceneObject& root) override;

    static void Describe(Engine::Fields<Bomb>& fields);

private:
    Engine::Ref<Engine::MeshRenderer> _firstSignal, _secondSignal;
};

} // namespace Tarmora::SuitcasePacking
