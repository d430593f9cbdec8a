#pragma once

#include "ui/lists/LinearListView.h"

namespace Ambrell::UI
{

// From the left to the right.
class HorizontalListView : public LinearListView
{
public:
    HorizontalListView() : LinearListView({1, 0}) {}

    float LeftIndent() const { return ClampIndent(_leftIndent); }
    void SetLeftIndent(float indent) { _leftIndent = indent; }
    float RightIndent() const { return ClampIndent(_rightIndent); }
    void SetRightIndent(float indent) { _rightIndent = indent; }

    // The ends of the content, inside the container.
    float LeftItemMinX() const { return ContentStart(); }
    float RightItemMax() const { return ContentEnd(); }
    // It is scrolled to that end, or beyond.
    bool LeftLimitReached() const { return StartLimitReached(); }
    bool RightLimitReached() const { return EndLimitReached(); }
    // Where the floating element sticks, in the world.
    float FloatingElementLeftPosition() const { return FloatingStart(); }
    float FloatingElementRightPosition() const { return FloatingEnd(); }

    static void Describe(Engine::Fields<HorizontalListView>& fields);

private:
    float StartIndent() const override { return LeftIndent(); }
    float EndIndent() const override { return RightIndent(); }

    float _leftIndent = 0, _rightIndent = 0;
};

} // namespace Ambrell::UI
