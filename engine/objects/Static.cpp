/*
 * Keeps a process-wide list of reset functions, which AddReset extends and ResetStatics runs in
 * the order they were added.
 */
#include "engine/objects/Static.h"

#include <vector>

namespace Engine
{

namespace
{

std::vector<std::function<void()>>& Resets()
{
    static auto& resets = *new std::vector<std::function<void()>>;
    return resets;
}

} // namespace

void AddReset(std::function<void()> reset) { Resets().push_back(std::move(reset)); }

void ResetStatics()
{
    for (const std::function<void()>& reset : Resets())
        reset();
}

} // namespace Engine
