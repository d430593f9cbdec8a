#pragma once

#include "ui/images/Image.h"

namespace Tarmora::Dialog
{

// A huffy bubble: it takes on a colour, and trembles for as long as it is shown.
class ShakingAnimation final : public Engine::Component
{
public:
    void Animate();

    static void Describe(Engine::Fields<ShakingAnimation>& fields);

private:
    Engine::Ref<Ambrell::UI::Image> _background;
    Engine::Color _targetColor;
};

} // namespace Tarmora::Dialog
