#pragma once

#include "ui/elements/Axes.h"
#include "ui/elements/ScreenFitter.h"

namespace Ambrell::UI
{

// Keeps the flat collider on its object as wide or high as the screen, or both.
class BoxCollider2DScaler final : public ScreenFitter
{
public:
    UI::Axes Axes = UI::Axes::Horizontal | UI::Axes::Vertical;

    static void Describe(Engine::Fields<BoxCollider2DScaler>& fields);

private:
    void Fit(const Engine::Camera& camera) override;
};

} // namespace Ambrell::UI
