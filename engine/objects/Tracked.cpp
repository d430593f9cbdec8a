#include "engine/objects/Tracked.h"

#include <vector>

namespace Engine
{

namespace
{

constexpr std::uint32_t Nobody = 1;

struct Slots
{
    std::vector<std::uint32_t> Uses{Nobody};
    std::vector<std::uint32_t> Free;
};

// Never freed: things that live as long as the process may end after it.
Slots& TheSlots()
{
    static Slots& slots = *new Slots;
    return slots;
}

constexpr std::uint32_t NoSlots[] = {Nobody};

} // namespace

const std::uint32_t* Identity::Uses = NoSlots;

Tracked::Tracked()
{
    Slots& slots = TheSlots();
    if (slots.Free.empty()) {
        _id.Slot = static_cast<std::uint32_t>(slots.Uses.size());
        slots.Uses.push_back(1);
        Identity::Uses = slots.Uses.data();
    } else {
        _id.Slot = slots.Free.back();
        slots.Free.pop_back();
    }
    _id.Use = slots.Uses[_id.Slot];
}

Tracked::~Tracked()
{
    Slots& slots = TheSlots();
    // A slot whose uses are counted to the end is never given out again.
    if (++slots.Uses[_id.Slot] != 0)
        slots.Free.push_back(_id.Slot);
}

} // namespace Engine
