#pragma once

#include "engine/tasks/Event.h"
#include "ui/elements/Axes.h"
#include "ui/elements/Element.h"

namespace Engine
{

class SpriteRenderer;

} // namespace Engine

namespace Ambrell::UI
{

// Shows as much of a sprite as its value says.
class ProgressBar : public Element
{
public:
    // A clipped one.
    Engine::Ref<Engine::SpriteRenderer> ProgressSprite;
    // After each SetValue.
    Engine::Event<float> Changed;

    // 0 to 1.
    float Value() const;
    void SetValue(float value);

    static void Describe(Engine::Fields<ProgressBar>& fields);

private:
    // Both of them count as the vertical one.
    Axes _axes = Axes::Horizontal;
};

} // namespace Ambrell::UI
