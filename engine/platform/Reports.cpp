/*
 * Collects what the game reports, stamped with the clock's frame and time at the moment of adding,
 * until Take moves the list out. While keeping is off, Add does nothing.
 */
#include "engine/platform/Reports.h"

#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"

namespace Engine
{

namespace
{

struct State
{
    bool IsKeeping = true;
    std::vector<Report> Kept;
};

State state;

} // namespace

std::string Report::ToJson() const
{
    DataWriter out;
    out.BeginMap().Key("event").Text(Event).Key("frame").Number(Frame).Key("time").Number(Time);
    for (const auto& [name, value] : Values) {
        out.Key(name);
        std::visit([&]<class T>(const T& held) { ValueTraits<T>::Write(held, out); }, value.Value);
    }
    return out.EndMap().Json();
}

namespace Reports
{

void Add(std::string_view event, std::initializer_list<Report::NamedValue> values)
{
    if (state.IsKeeping)
        state.Kept.push_back({std::string(event), Clock::Frame(), Clock::Time(), values});
}

std::vector<Report> Take() { return std::exchange(state.Kept, {}); }
bool AreKept() { return state.IsKeeping; }

// Replaces flag and list together, so reports that nobody took are dropped.
void Keep(bool keep) { state = {keep, {}}; }

} // namespace Reports

} // namespace Engine
