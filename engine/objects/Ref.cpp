/*
 * Builds and throws the error for using an empty reference, its message naming the type and, if
 * one is found, the first calling place outside Ref's own files.
 */
#include "engine/objects/Ref.h"

#include "engine/platform/CallStack.h"

#include <string>

namespace Engine
{

EmptyReference::EmptyReference(std::string_view type, std::string_view place)
    : std::runtime_error("A reference to " + std::string(type) + " was used while it is empty" +
                         (place.empty() ? "" : ", at ") + std::string(place) + ".")
{}

void EmptyReference::Throw(std::string_view type)
{
    throw EmptyReference(type, CallStack::FirstPlaceOutside({"engine/objects/Ref."}));
}

} // namespace Engine
