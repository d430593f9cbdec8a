/*
 * Answers a row's size: that of Element until SetSize is called, then the given one times the
 * scale, so 2 at scale 3 gives 6.
 */
#include "ui/lists/ListElement.h"

#include "engine/objects/Values.h"

namespace Ambrell::UI
{

void ListElement::Describe(Engine::Fields<ListElement>& fields)
{
    fields.Add<&ListElement::_size, &ListElement::_useAutoSize>();
}

Engine::Vector2 ListElement::Size() const { return _useAutoSize ? Element::Size() : _size * Engine::Vector2(Scale()); }

void ListElement::SetSize(Engine::Vector2 size)
{
    _useAutoSize = false;
    _size = size;
}

} // namespace Ambrell::UI
