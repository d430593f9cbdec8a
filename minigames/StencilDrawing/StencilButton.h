#pragma once

#include "core/kit/PremiumButtonView.h"
#include "engine/tasks/Event.h"
#include "minigames/StencilDrawing/GameModeConfig.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"

namespace Tarmora::StencilDrawing
{

// A picture's tile on the panel. It swells under the finger.
class StencilButton final : public Ambrell::UI::Element, public Ambrell::UI::IClickable, public Ambrell::UI::IHoldable
{
public:
    Engine::Event<StencilButton&> Click;

    void Init(const PictureStencilData& data);
    void HidePremium(bool isAnimated) { _premiumItem->Hide(isAnimated); }
    // The badge of a premium tile.
    void Pause();
    void Resume();
    // It hops, and stands out until the panel has taken it away.
    void ShowChosen();

    PictureStencilType StencilType() const { return _data.Type; }
    bool IsPremium() const { return _data.IsPremium; }
    Engine::Collider& Collider3D() const { return *Object().Get<Engine::Collider>(); }
    // In the world.
    Engine::Vector3 Size3D() const { return Collider3D().WorldBounds().Size(); }
    // Whether taps reach it.
    bool Enable() const { return Collider3D().IsEnabled(); }
    void SetEnable(bool value) const { Collider3D().SetEnabled(value); }

    void OnClick() override;
    void OnDown(const Ambrell::UI::InputPoint&) override { ResizeTo(_scaleFactor); }
    void OnHold(const Ambrell::UI::InputPoint&) override {}
    void OnRelease(const Ambrell::UI::InputPoint&) override { ResizeTo(1); }

    static void Describe(Engine::Fields<StencilButton>& fields);

private:
    static constexpr float TimeAnimation = 0.1f;

    void OnCreated() override { _initScale = Scale(); }
    void ResizeTo(float factor);

    float _scaleFactor = 1.15f;
    Engine::Ref<PremiumButtonView> _premiumItem;

    PictureStencilData _data;
    Engine::Vector3 _initScale{1, 1, 1};
    Engine::Tween _tweener;
};

} // namespace Tarmora::StencilDrawing
