#pragma once

#include "ui/input/InputData.h"

namespace Ambrell::UI::Core
{

// Follows one press on one control. While the pointer is elsewhere, the data has no control.
class ITouchHandler
{
public:
    virtual ~ITouchHandler() = default;

    virtual void OnDown(const InputData& data) = 0;
    virtual void OnPress(const InputData& data) = 0; // each frame
    virtual void OnUp(const InputData& data) = 0;
    // Forgets the control.
    virtual void OnReset() = 0;
};

class HoldableHandler final : public ITouchHandler
{
public:
    void OnDown(const InputData& data) override;
    void OnPress(const InputData& data) override;
    void OnUp(const InputData& data) override;
    void OnReset() override { _control = {}; }

private:
    Engine::Ref<IHoldable> _control;
};

class PressableHandler final : public ITouchHandler
{
public:
    void OnDown(const InputData& data) override;
    void OnPress(const InputData& data) override;
    void OnUp(const InputData& data) override;
    void OnReset() override;

private:
    Engine::Ref<IPressable> _control;
    bool _isDown = false;
};

// A click is a release over the control that was pressed, unless that has moved away meanwhile, as in a list that
// scrolls under the finger.
class ClickableHandler final : public ITouchHandler
{
public:
    // In units.
    static constexpr float HorizontalDragDetectionOffset = 0.5f;
    static constexpr float VerticalDragDetectionOffset = 0.5f;

    void OnDown(const InputData& data) override;
    void OnPress(const InputData& data) override;
    void OnUp(const InputData& data) override;
    void OnReset() override;

private:
    Engine::Ref<IClickable> _control;
    Engine::Vector3 _positionOnDown{0, 0, 0};
    bool _isTouchDragged = false;
    int _frame = 0;
};

} // namespace Ambrell::UI::Core
