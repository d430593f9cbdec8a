#pragma once

#include "engine/objects/Ref.h"
#include "engine/physics/ShortList.h"
#include "ui/input/Controls.h"

#include <algorithm>

namespace Ambrell::UI
{

// Controls in the order in which they were added, each once.
class ControlSet : private Engine::ShortList<Engine::Ref<IControl>, 4>
{
public:
    using ShortList::begin;
    using ShortList::empty;
    using ShortList::end;
    using ShortList::size;

    void Add(const Engine::Ref<IControl>& control)
    {
        if (!Contains(control))
            push_back(control);
    }
    bool Contains(const Engine::Ref<IControl>& control) const { return std::ranges::find(*this, control) != end(); }
};

} // namespace Ambrell::UI
