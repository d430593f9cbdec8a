#pragma once

#include "engine/tweens/Tween.h"
#include "ui/widgets/BaseButton.h"

namespace Engine
{

class MeshRenderer;

} // namespace Engine

namespace Tarmora
{

// The push button below a wheel. It shines while the component is enabled; a click leaves it pressed in until it is
// enabled anew.
class WheelButton final : public Ambrell::UI::BaseButton, public Ambrell::UI::IPressable
{
public:
    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnUp(const Ambrell::UI::InputPoint& point) override;
    void OnClick() override;

    static void Describe(Engine::Fields<WheelButton>& fields);

private:
    static constexpr float MoveDuration = 0.1f;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

    bool TakesTouches() const;

    Engine::Ref<Engine::SceneObject> _clickableItem;
    Engine::Ref<Engine::MeshRenderer> _buttonShine;
    Engine::Vector3 _clickOffset{0, 0, 0};

    Engine::Vector3 _startPosition{0, 0, 0};
    Engine::Tween _tween;
};

} // namespace Tarmora
