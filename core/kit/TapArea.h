#pragma once

#include "engine/objects/Component.h"
#include "engine/tasks/Event.h"

namespace Tarmora
{

// Tells of every press on its object.
class TapArea final : public Engine::Component
{
public:
    Engine::Event<> Down;

private:
    void OnPointerPressed() override { Down(); }
};

} // namespace Tarmora
