#pragma once

#include "ui/elements/Element.h"

#include <string>

namespace Ambrell::UI
{

class Toggle;

// The part of a toggle that moves from side to side, with a picture for each.
class ToggleIndicator final : public Element
{
public:
    float SizeX = 1; // its width

    // Shows that side's picture, too: on is where x is not negative.
    void MoveTo(float x);
    // As far as the toggle goes.
    void SetPosition(const Toggle& toggle, float x);

    static void Describe(Engine::Fields<ToggleIndicator>& fields);

private:
    // Their paths. Without one of them, the picture stays.
    std::string _onStateSpriteName, _offStateSpriteName;
};

} // namespace Ambrell::UI
