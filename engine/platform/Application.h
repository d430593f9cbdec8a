#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace Engine
{

enum class ApplicationChange : std::uint8_t
{
    FocusGained,
    FocusLost,
    Paused,
    Resumed
};

// The running program as the system treats it.
namespace Application
{

struct Facts
{
    std::string ProductName = "Game"; // also names the player's folder
    std::string Version = "0";
};

const Facts& GetFacts();
void SetFacts(Facts facts); // before Platform::Connect()

bool HasFocus();
bool IsPaused();

// What changed since the last frame, in order.
const std::vector<ApplicationChange>& Changes();

// What a window or a script reports; it shows from the next frame on. Losing the focus cancels what the hands do.
void SetFocus(bool focused);
void SetPaused(bool paused);

// Asks the main loop to end after this frame.
void Quit(int exitCode = 0);
std::optional<int> ExitCode();

void Reset();
void StartFrame();

} // namespace Application

} // namespace Engine
