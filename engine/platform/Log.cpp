/*
 * Sends each record to standard error, into a journal for Log::Take, or both. Two flags in the
 * journal decide that, and one mutex guards them together with the records, so lines from several
 * threads stay whole and in order. Records that were held back are printed by Log::Keep unless
 * Log::Take fetched them first.
 */
#include "engine/platform/Log.h"

#include <cstdio>
#include <mutex>
#include <ostream>
#include <utility>

namespace Engine
{

namespace
{

struct Journal
{
    std::mutex Mutex;
    bool IsKeeping = true;
    bool IsHoldingBack = false;
    std::vector<LogRecord> Records;
};

Journal& TheJournal()
{
    // Built on the first call, so that static objects of other files can already log.
    static Journal journal;
    return journal;
}

std::string Show(const LogRecord& record)
{
    static constexpr const char* Prefixes[] = {"", "Warning: ", "Error: "};
    return Prefixes[static_cast<int>(record.Level)] + record.Text;
}

void Print(const LogRecord& record) { std::fprintf(stderr, "%s\n", Show(record).c_str()); }

void Write(LogLevel level, std::string_view text)
{
    LogRecord record{level, std::string(text)};
    Journal& journal = TheJournal();
    const std::scoped_lock lock(journal.Mutex);
    // A record waits only when it is both kept and held back.
    if (!journal.IsKeeping || !journal.IsHoldingBack)
        Print(record);
    if (journal.IsKeeping)
        journal.Records.push_back(std::move(record));
}

} // namespace

std::ostream& operator<<(std::ostream& out, const LogRecord& record) { return out << Show(record); }

void Log::Line(std::string_view text) { Write(LogLevel::Line, text); }
void Log::Warning(std::string_view text) { Write(LogLevel::Warning, text); }
void Log::Error(std::string_view text) { Write(LogLevel::Error, text); }

std::vector<LogRecord> Log::Take()
{
    Journal& journal = TheJournal();
    const std::scoped_lock lock(journal.Mutex);
    return std::exchange(journal.Records, {});
}

void Log::Keep(bool keep)
{
    Journal& journal = TheJournal();
    const std::scoped_lock lock(journal.Mutex);
    journal.IsKeeping = keep;
    // Without holding back, Write has printed these already; printing them here would show them
    // twice.
    for (const LogRecord& record : std::exchange(journal.Records, {}))
        if (journal.IsHoldingBack)
            Print(record);
}

void Log::HoldBack()
{
    Journal& journal = TheJournal();
    const std::scoped_lock lock(journal.Mutex);
    journal.IsHoldingBack = true;
}

} // namespace Engine
