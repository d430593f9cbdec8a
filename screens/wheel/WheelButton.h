#pragma once

#include "engine/tweens/Tween.h"
#include "ui/widgets/BaseButton.h"

namespace Engine
{

class MeshRenderer;

} // namespace Engine

namespace Tarmora
{

// The push button below a wheel. While the component is enabled it shines, otherwise it is pressed in.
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
