/*
 * Walks the running calls from the innermost outward with libbacktrace and stops at the first
 * whose source file is not to be skipped. Visit() writes the place into the Search that the caller
 * passes along; errors are ignored and leave it empty.
 */
#include "engine/platform/CallStack.h"

#include <algorithm>
#include <backtrace.h>
#include <filesystem>

namespace Engine::CallStack
{

namespace
{

struct Search
{
    std::initializer_list<std::string_view> Skipped;
    std::string Place;
};

void IgnoreError(void*, const char*, int) {}

// Returns 1 to end the walk.
int Visit(void* data, std::uintptr_t, const char* file, int line, const char*)
{
    if (!file)
        return 0;
    Search& search = *static_cast<Search*>(data);
    // Line tables name a file from the project's folder: "./engine/Frame.cpp".
    const std::string path = std::filesystem::path(file).lexically_normal();
    const auto isBelow = [&path](std::string_view files) { return path.starts_with(files); };
    // The calls within this file are the innermost ones and would otherwise be found first.
    if (std::ranges::any_of(search.Skipped, isBelow) || path.ends_with("/CallStack.cpp"))
        return 0;
    search.Place = path + ":" + std::to_string(line);
    return 1;
}

} // namespace

std::string FirstPlaceOutside(std::initializer_list<std::string_view> files)
{
    // Made once and kept, since libbacktrace has no call to free it.
    static backtrace_state* const state = backtrace_create_state(nullptr, 1, IgnoreError, nullptr);
    Search search{files, {}};
    if (state)
        backtrace_full(state, 0, Visit, IgnoreError, &search);
    return search.Place;
}

} // namespace Engine::CallStack
