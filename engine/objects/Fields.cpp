#include "engine/objects/Fields.h"

#include <algorithm>

namespace Engine
{

const Field* Description::Find(std::string_view field) const
{
    const auto found = std::ranges::find(Fields, field, &Field::Name);
    return found == Fields.end() ? nullptr : &*found;
}

const Operation* Description::FindOperation(std::string_view operation) const
{
    const auto found = std::ranges::find(Operations, operation, &Operation::Name);
    return found == Operations.end() ? nullptr : &*found;
}

} // namespace Engine
