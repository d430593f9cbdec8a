#pragma once

#include "ui/widgets/BaseButton.h"

#include <memory>

namespace Engine
{

class Sprite;
class SpriteRenderer;

} // namespace Engine

namespace Ambrell::UI
{

class Text;

// The game's button: it gives way under the finger, and the hand feels its click. Where the data names no container,
// background or label, they are its first child, and the first sprite and text in it.
class Button : public BaseButton, public IPressable
{
public:
    // What gives way, and what is added to its scale and place meanwhile.
    Engine::Ref<Engine::SceneObject> Container;
    Engine::Vector3 InteractionScale{-0.1f, -0.1f, 0};
    Engine::Vector3 InteractionMove{0, 0, 0};

    Engine::Ref<Engine::SpriteRenderer> Background() const { return _background; }
    void SetBackground(Engine::Ref<Engine::SpriteRenderer> background) { _background = background; }
    Engine::Ref<Engine::SpriteRenderer> Icon() const { return _icon; }
    void SetIcon(Engine::Ref<Engine::SpriteRenderer> icon) { _icon = icon; }
    Engine::Ref<Text> Label() const { return _label; }
    void SetLabel(Engine::Ref<Text> label) { _label = label; }

    void OnClick() override;
    void OnDown(const InputPoint&) override { SetPressed(true); }
    void OnUp(const InputPoint&) override { SetPressed(false); }

    static void Describe(Engine::Fields<Button>& fields);

protected:
    void OnCreated() override;
    void OnStarted() override;
    // One that is switched off under the finger hears no more of it.
    void OnDisabled() override { SetPressed(false); }

private:
    void SetPressed(bool isPressed);

    Engine::Ref<Engine::SpriteRenderer> _background, _icon;
    Engine::Ref<Text> _label;
    std::shared_ptr<Engine::Sprite> _backgroundBaseSprite, _backgroundPressedSprite;

    Engine::Vector3 _startScale{1, 1, 1};
    Engine::Vector3 _startPosition{0, 0, 0};
    bool _isPressed = false;
};

} // namespace Ambrell::UI
