#pragma once

#include "engine/objects/Component.h"
#include "engine/tasks/Event.h"
#include "ui/input/Controls.h"

namespace Engine
{

class Timeline;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// A surface that tells of the finger on it, and keeps a timeline waiting for whoever listens.
class TapArea final : public Engine::Component, public Ambrell::UI::IHoldable
{
public:
    Engine::Event<const Ambrell::UI::InputPoint&> Down, Pressed, Up;

    void OnDown(const Ambrell::UI::InputPoint& point) override { Down(point); }
    void OnHold(const Ambrell::UI::InputPoint& point) override { Pressed(point); }
    void OnRelease(const Ambrell::UI::InputPoint& point) override { Up(point); }

    static void Describe(Engine::Fields<TapArea>& fields);

private:
    void OnStarted() override;

    Engine::Ref<Engine::Timeline> _timeline;
};

} // namespace Tarmora::FoodDiscovery
