#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

namespace Engine
{

class ReportValue
{
public:
    using Numbers = std::vector<std::int64_t>;

    ReportValue(bool value) : Value(value) {}
    ReportValue(int value) : Value(std::int64_t{value}) {}
    ReportValue(std::int64_t value) : Value(value) {}
    ReportValue(double value) : Value(value) {}
    ReportValue(const char* value) : Value(std::string(value)) {}
    ReportValue(std::string_view value) : Value(std::string(value)) {}
    ReportValue(std::string value) : Value(std::move(value)) {}
    ReportValue(Numbers value) : Value(std::move(value)) {}

    bool operator==(const ReportValue&) const = default;

    std::variant<bool, std::int64_t, double, std::string, Numbers> Value;
};

// One thing that the game told the outside world: a vibration, a link, an ad call, a level's end.
struct Report
{
    using NamedValue = std::pair<std::string, ReportValue>;

    std::string Event;
    std::int64_t Frame = 0;
    double Time = 0;
    std::vector<NamedValue> Values;

    // One line: {"event": ..., "frame": ..., "time": ..., and the values by their names}
    std::string ToJson() const;
};

namespace Reports
{

void Add(std::string_view event, std::initializer_list<Report::NamedValue> values = {});

// Everything since the last call, oldest first.
std::vector<Report> Take();

// Begins afresh, and from now on keeps what is added for Take(), or doesn't.
void Keep(bool keep);
bool AreKept();

} // namespace Reports

} // namespace Engine
