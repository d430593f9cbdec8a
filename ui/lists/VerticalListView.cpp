/*
 * Adds the top and bottom indents to the fields that ListView describes for itself.
 */
#include "ui/lists/VerticalListView.h"

#include "engine/objects/Values.h"

namespace Ambrell::UI
{

void VerticalListView::Describe(Engine::Fields<VerticalListView>& fields)
{
    fields.Base<ListView>();
    fields.Add<&VerticalListView::_topIndent, &VerticalListView::_bottomIndent>();
}

} // namespace Ambrell::UI
