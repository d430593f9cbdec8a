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

// What the game tells its developers. Every text goes to standard error and is kept until somebody takes it.
// May be called from any thread.
namespace Log
{

void Line(std::string_view text);
void Warning(std::string_view text);
void Error(std::string_view text);

// Everything written since the last call, oldest first.
std::vector<LogRecord> Take();

} // namespace Log

} // namespace Engine
