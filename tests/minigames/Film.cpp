/*
 * Takes pictures of a test's levels and gathers which lines of code take heap blocks, both steered
 * by environment variables. BeginLevel names the level, then BeforeFrame and AfterFrame enclose
 * each frame: the first turns on the watch over blocks, the second turns it off, adds up the lines
 * and saves a picture when one is due. PrintFindings reports the totals.
 */
#include "tests/minigames/Film.h"

#include "app/HeapBlocks.h"
#include "engine/platform/CallStack.h"

#include <cstdlib>
#include <filesystem>
#include <gtest/gtest.h>
#include <iomanip>
#include <iostream>
#include <limits>
#include <set>
#include <sstream>

namespace Tarmora::Test
{

namespace
{

// A value that does not begin with a number makes std::stoi throw, so a wrong setting ends the
// run.
int NumberFromEnvironment(const char* name, int otherwise)
{
    const char* value = std::getenv(name);
    return value ? std::stoi(value) : otherwise;
}

// A set, so a line that takes many blocks in one frame counts once for that frame.
std::set<std::string> linesOfFrame;

// The line that takes the block, and the game's own line that has led there.
void NoteBlock()
{
    using Engine::CallStack::FirstPlaceOutside;
    const std::string line = FirstPlaceOutside({"/", "app/", "tests/"});
    // The players' game makes no reports.
    if (!line.starts_with("engine/platform/Reports") && !line.starts_with("engine/platform/Vibrator"))
        linesOfFrame.insert(line + " for " + FirstPlaceOutside({"/", "app/", "../", "tests/", "engine/"}));
}

} // namespace

// Returns null when no folder is set, so callers have to allow for having no film.
std::unique_ptr<Film> Film::FromEnvironment()
{
    const char* folder = std::getenv("SKYQUAY_FILM");
    if (!folder)
        return nullptr;
    auto context = Engine::OpenOffscreenContext();
    if (!context)
        throw std::runtime_error("There is nothing to draw the film with");
    // The name of a test that runs for each game ends in "/KIND".
    const std::string test = testing::UnitTest::GetInstance()->current_test_info()->name();
    return std::unique_ptr<Film>(new Film(folder + ("/" + test.substr(0, test.find('/'))), std::move(context)));
}

Film::Film(std::string folder, std::unique_ptr<Engine::GraphicsContext> context)
    : _folder(std::move(folder)), _context(std::move(context)),
      _every(std::max(NumberFromEnvironment("SKYQUAY_FILM_EVERY", 30), 1)),
      _from(NumberFromEnvironment("SKYQUAY_FILM_FROM", 0)),
      _to(NumberFromEnvironment("SKYQUAY_FILM_TO", std::numeric_limits<int>::max())),
      _tracesBlocks(NumberFromEnvironment("SKYQUAY_FILM_BLOCKS", 0) != 0)
{
    std::filesystem::create_directories(_folder);
}

void Film::BeginLevel(std::string name)
{
    _level = std::move(name);
    _frame = 0;
}

void Film::BeforeFrame() const
{
    if (_tracesBlocks && !_level.empty())
        Skyquay::HeapBlocks::Observe(&NoteBlock);
}

void Film::PrintFindings() const
{
    std::cout << _level << ": at most " << _mostDraws << " draws and " << _mostTriangles << " triangles in a picture\n";
    // Sorted by number of frames, the highest first; a multimap, as several lines may share a
    // number.
    std::multimap<int, std::string, std::greater<>> lines;
    for (const auto& [line, frames] : _framesByLine)
        lines.emplace(frames, line);
    for (int left = 25; const auto& [frames, line] : lines)
        if (left-- > 0)
            std::cout << "blocks in " << frames << " frames: " << line << '\n';
}

void Film::AfterFrame()
{
    // Comes first, so that the blocks taken below are not counted as the game's.
    Skyquay::HeapBlocks::Observe(nullptr);
    for (const std::string& line : std::exchange(linesOfFrame, {}))
        ++_framesByLine[line];

    const int frame = _frame++;
    // Starting from 100 with every 30th frame, pictures are taken at 100, 130 and 160.
    if (_level.empty() || frame < _from || frame > _to || (frame - _from) % _every != 0)
        return;
    std::ostringstream file;
    file << _folder << '/' << _level << '-' << std::setfill('0') << std::setw(5) << frame << ".png";
    _graphics.Shoot().SavePng(file.str());
    _mostDraws = std::max(_mostDraws, _graphics.Statistics().Draws);
    _mostTriangles = std::max(_mostTriangles, _graphics.Statistics().Triangles);
}

} // namespace Tarmora::Test
