#pragma once

#include <cstdint>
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

} // namespace Log

} // namespace Engine
