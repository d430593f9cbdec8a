#pragma once

#include "ui/lists/LinearListView.h"

namespace Ambrell::UI
{

// From the top down.
class VerticalListView : public LinearListView
{
public:
    VerticalListView() : LinearListView({0, -1}) {}

    float TopIndent() const { return ClampIndent(_topIndent); }
    void SetTopIndent(float indent) { _topIndent = indent; }
    float BottomIndent() const { return ClampIndent(_bottomIndent); }
    void SetBottomIndent(float indent) { _bottomIndent = indent; }

    // The ends of the content, inside the container.
    float TopItemMaxY() const { return -ContentStart(); }
    float LastItemMinY() const { return -ContentEnd(); }
    // It is scrolled to that end, or beyond.
    bool TopLimitReached() const { return StartLimitReached(); }
    bool BottomLimitReached() const { return EndLimitReached(); }
    // Where the floating element sticks, in the world.
    float FloatingElementTopPosition() const { return -FloatingStart(); }
    float FloatingElementBottomPosition() const { return -FloatingEnd(); }

    static void Describe(Engine::Fields<VerticalListView>& fields);

private:
    float StartIndent() const override { return TopIndent(); }
    float EndIndent() const override { return BottomIndent(); }

    float _topIndent = 0, _bottomIndent = 0;
};

} // namespace Ambrell::UI
