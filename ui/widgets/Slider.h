#pragma once

#include "ui/widgets/BaseSlider.h"

#include <optional>

namespace Engine
{

class SpriteRenderer;

} // namespace Engine

namespace Ambrell::UI
{

// Its track is as long as its collider.
class Slider : public BaseSlider
{
public:
    // Grows with the value, up to the size that it had at first. A sliced sprite, or none.
    Engine::Ref<Engine::SpriteRenderer> ProgressSprite;

    static void Describe(Engine::Fields<Slider>& fields);

protected:
    void OnCreated() override { UpdateElements(Value()); }
    Engine::Vector2 ActiveSize() const override { return Collider()->Size(); }
    float ValueOnChange(float value) override;

private:
    void UpdateElements(float value);

    int _anchorsCount = 0; // steps from 0 to 1; none: every value is taken
    // The fill's, before it first followed the value.
    std::optional<Engine::Vector2> _originDimensions;
};

} // namespace Ambrell::UI
