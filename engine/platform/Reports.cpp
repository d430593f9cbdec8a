#include "engine/platform/Reports.h"

#include "engine/platform/Clock.h"
#include "engine/platform/Text.h"

#include <cmath>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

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

using Writer = rapidjson::Writer<rapidjson::StringBuffer>;

void Write(Writer& writer, bool value) { writer.Bool(value); }
void Write(Writer& writer, std::int64_t value) { writer.Int64(value); }
void Write(Writer& writer, const std::string& value)
{
    writer.String(value.data(), static_cast<rapidjson::SizeType>(value.size()));
}

void Write(Writer& writer, double value)
{
    const std::string text = std::isfinite(value) ? ToText(value) : "null";
    writer.RawValue(text.data(), text.size(), rapidjson::kNumberType);
}

void Write(Writer& writer, const ReportValue::Numbers& values)
{
    writer.StartArray();
    for (const std::int64_t value : values)
        writer.Int64(value);
    writer.EndArray();
}

} // namespace

std::string Report::ToJson() const
{
    rapidjson::StringBuffer buffer;
    Writer writer(buffer);
    writer.StartObject();
    writer.Key("event");
    Write(writer, Event);
    writer.Key("frame");
    Write(writer, Frame);
    writer.Key("time");
    Write(writer, Time);
    for (const auto& [name, value] : Values) {
        writer.Key(name.c_str());
        std::visit([&](const auto& held) { Write(writer, held); }, value.Value);
    }
    writer.EndObject();
    return buffer.GetString();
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

void Keep(bool keep) { state = {keep, {}}; }

} // namespace Reports

} // namespace Engine
