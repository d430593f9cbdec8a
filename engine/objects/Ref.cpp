#include "engine/objects/Ref.h"

#include <string>

namespace Engine
{

EmptyReference::EmptyReference(std::string_view type)
    : std::runtime_error("A reference to " + std::string(type) + " was used while it is empty.")
{}

} // namespace Engine
