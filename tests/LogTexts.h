#pragma once

#include "engine/platform/Log.h"

#include <string>
#include <utility>
#include <vector>

// Each of these takes the whole log, and gives the texts of some of its records.
namespace Engine::LogTexts
{

template<class Filter>
std::vector<std::string> Where(Filter isWanted)
{
    std::vector<std::string> texts;
    for (LogRecord& record : Log::Take())
        if (isWanted(record))
            texts.push_back(std::move(record.Text));
    return texts;
}

inline std::vector<std::string> All()
{
    return Where([](const LogRecord&) { return true; });
}

inline std::vector<std::string> At(LogLevel level)
{
    return Where([level](const LogRecord& record) { return record.Level == level; });
}

inline std::vector<std::string> Errors() { return At(LogLevel::Error); }

// Warnings and errors. Analytics note every advertisement as a warning; that is no complaint.
inline std::vector<std::string> Complaints()
{
    return Where([](const LogRecord& record) {
        return record.Level != LogLevel::Line && !record.Text.starts_with("[Analytics] Show");
    });
}

} // namespace Engine::LogTexts
