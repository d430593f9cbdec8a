#pragma once

#include "engine/graphics/Graphics.h"
#include "engine/platform/GraphicsContext.h"

#include <map>
#include <memory>
#include <string>

namespace Tarmora::Test
{

// Pictures of what a test plays, if the environment asks for them:
//
//     SKYQUAY_FILM=FOLDER      writes FOLDER/TEST/KIND-OPTION-FRAME.png, the frames counted from the start of play
//     SKYQUAY_FILM_EVERY=5     frames from one picture to the next; 30 if nothing is said
//     SKYQUAY_FILM_FROM=300    the first and the last frame of which there are pictures
//     SKYQUAY_FILM_TO=400
//     SKYQUAY_FILM_BLOCKS=1    prints the lines that take heap blocks in the most frames of play; spoils the times
class Film
{
public:
    // None without SKYQUAY_FILM. The screen has its size by now, and the game is yet to start.
    static std::unique_ptr<Film> FromEnvironment();

    Engine::Graphics& Graphics() { return _graphics; }

    // "FindDifferences-0"
    void BeginLevel(std::string name);
    void BeforeFrame() const;
    void AfterFrame();
    // The heaviest of its pictures, and who has taken heap blocks.
    void PrintFindings() const;

private:
    Film(std::string folder, std::unique_ptr<Engine::GraphicsContext> context);

    std::string _folder;
    std::unique_ptr<Engine::GraphicsContext> _context;
    Engine::Graphics _graphics;
    std::string _level;
    int _frame = 0;
    int _every, _from, _to;
    int _mostDraws = 0, _mostTriangles = 0;
    bool _tracesBlocks;
    std::map<std::string, int> _framesByLine;
};

} // namespace Tarmora::Test
