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

    static void Describe(Engine::Fields<HorizontalListView>& fields);

private:
    float StartIndent() const override { return LeftIndent(); }
    float EndIndent() const override { return RightIndent(); }

    float _leftIndent = 0, _rightIndent = 0;
};

} // namespace Ambrell::UI
