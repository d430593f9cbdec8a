#pragma once

#include <cstdint>
#include <iosfwd>
#include <string>
#include <string_view>
#include <vector>

namespace Engine
{

enum class LogLevel : std::uint8_t
{
    Line,
    Warning,
    Error
};

struct LogRecord
{
    LogLevel Level;
    std::string Text;
};

// "Warning: The preferences can't be read"
std::ostream& operator<<(std::ostream& out, const LogRecord& record);

// What the game tells its developers. Every text goes to standard error. May be called from any thread.
namespace Log
{

void Line(std::string_view text);
void Warning(std::string_view text);
void Error(std::string_view text);

// Everything written since the last call, oldest first.
std::vector<LogRecord> Take();

// Begins afresh, and from now on keeps what is written for Take(), or doesn't.
void Keep(bool keep);

// From now on, what is kept goes to standard error only if nobody has taken it when the log begins afresh.
void HoldBack();

} // namespace Log

} // namespace Engine
