/*
 * Adds the left and right indents to the fields that ListView describes for itself.
 */
#include "ui/lists/HorizontalListView.h"

#include "engine/objects/Values.h"

namespace Ambrell::UI
{

void HorizontalListView::Describe(Engine::Fields<HorizontalListView>& fields)
{
    fields.Base<ListView>();
    fields.Add<&HorizontalListView::_leftIndent, &HorizontalListView::_rightIndent>();
}

} // namespace Ambrell::UI
