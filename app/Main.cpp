#include "app/Driver.h"
#include "app/Game.h"
#include "app/Options.h"
#include "core/publisher/Quorvik.h"
#include "engine/Frame.h"
#include "engine/graphics/Graphics.h"
#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "engine/platform/GameWindow.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Text.h"

#include <csignal>
#include <fcntl.h>
#include <iostream>
#include <unistd.h>

namespace
{

using namespace Engine;
using Skyquay::Options;

// Whoever reads what the game prints may leave at any time. A stream that was closed before the start leads nowhere:
// its number would go to one of the game's own files, and the log with it.
void KeepStreamsApart()
{
    std::signal(SIGPIPE, SIG_IGN);
    int file = 0;
    while (file >= 0 && file <= STDERR_FILENO)
        file = open("/dev/null", O_RDWR | O_CLOEXEC);
    close(file);
}

// On either side of the picture in a wide window.
constexpr Color BandColor{0x22 / 255.0f, 0x30 / 255.0f, 0x4a / 255.0f};

int RunInWindow(const Options& options)
{
    Platform::Connect();
    // A level by itself is no part of the player's progress.
    if (options.Level)
        Files::Reset();
    options.Apply();
    const std::unique_ptr<GameWindow> window = GameWindow::Open("Skyquay", "sprites/Icon.png", options.Size);
    if (!window)
        return 1;
    Graphics graphics;
    const Skyquay::Game game(options.Level, options.Scene);
    // Long enough to be seen.
    Quorvik::Ads.Set("", {.Frames = 150});
    Quorvik::Ads.Set("ad_interstitial", {.Frames = 60});
    while (!Application::ExitCode()) {
        window->PollEvents();
        graphics.SetSmooth(window->WantsSmoothing());
        graphics.SetBands(window->BandWidth(), BandColor);
        Frame::Run(&graphics);
        window->Present();
    }
    return *Application::ExitCode();
}

int RunDriven(const Options& options)
{
    options.Apply();
    // Without a drawing context everything but pictures works.
    const std::unique_ptr<GraphicsContext> context = OpenOffscreenContext();
    std::optional<Graphics> graphics;
    if (context)
        graphics.emplace();
    const Skyquay::Game game(options.Level, options.Scene);
    Skyquay::Driver driver(graphics ? &*graphics : nullptr);
    for (std::string line; std::cout && !driver.IsOver() && std::getline(std::cin, line);)
        if (!Trim(line).empty())
            std::cout << driver.Run(line) << std::endl;
    return Application::ExitCode().value_or(0);
}

} // namespace

int main(int count, char** arguments)
{
    KeepStreamsApart();
    try {
        const Options options = Options::Parse({arguments + 1, arguments + count});
        if (options.WantsHelp) {
            std::cout << Options::Help;
            return 0;
        }
        Application::SetFacts({.ProductName = "Skyquay", .Version = "0.1.0"});
        return options.IsDriven ? RunDriven(options) : RunInWindow(options);
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
