#include "engine/platform/Log.h"

#include <cstdio>
#include <mutex>
#include <utility>

namespace Engine::Log
{

namespace
{

struct Journal
{
    std::mutex Mutex;
    bool IsKeeping = true;
    std::vector<LogRecord> Records;
};

Journal& TheJournal()
{
    static Journal journal;
    return journal;
}

void Write(LogLevel level, std::string_view text)
{
    static constexpr const char* Prefixes[] = {"", "Warning: ", "Error: "};
    Journal& journal = TheJournal();
    const std::scoped_lock lock(journal.Mutex);
    std::fprintf(stderr, "%s%.*s\n", Prefixes[static_cast<int>(level)], static_cast<int>(text.size()), text.data());
    if (journal.IsKeeping)
        journal.Records.push_back({level, std::string(text)});
}

} // namespace

void Line(std::string_view text) { Write(LogLevel::Line, text); }
void Warning(std::string_view text) { Write(LogLevel::Warning, text); }
void Error(std::string_view text) { Write(LogLevel::Error, text); }

std::vector<LogRecord> Take()
{
    Journal& journal = TheJournal();
    const std::scoped_lock lock(journal.Mutex);
    return std::exchange(journal.Records, {});
}

void Keep(bool keep)
{
    Journal& journal = TheJournal();
    const std::scoped_lock lock(journal.Mutex);
    journal.IsKeeping = keep;
    journal.Records.clear();
}

} // namespace Engine::Log
