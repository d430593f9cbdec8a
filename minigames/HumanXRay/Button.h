#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/tweens/Tween.h"
#include "ui/widgets/BaseButton.h"

namespace Tarmora::HumanXRay
{

// A mushroom button of the console: its cap sinks under the finger, and a click puffs in its colour.
class Button final : public Ambrell::UI::BaseButton, public Ambrell::UI::IPressable
{
public:
    // Without it, and during a pause, it ignores the finger.
    bool Enable = true;

    // Of the cap and the puff.
    void SetColor(const Engine::Color& color);

    void OnClick() override;
    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnUp(const Ambrell::UI::InputPoint& point) override;

    static void Describe(Engine::Fields<Button>& fields);

private:
    void OnCreated() override { _startPosition = _clickableItem->LocalPosition(); }

    bool Listens() const;
    void MoveCap(const Engine::Vector3& position, Engine::Ease ease);

    Engine::Ref<Engine::SceneObject> _clickableItem;
    Engine::Ref<Engine::MeshRenderer> _clickableItemMeshRenderer;
    Engine::Vector3 _clickOffset{0, 0, 0};
    Engine::Ref<Engine::ParticleSystem> _clickFx; // may be left out

    Engine::Vector3 _startPosition{0, 0, 0};
    Engine::Tween _tween;
};

} // namespace Tarmora::HumanXRay
