#pragma once

#include "engine/objects/Vectors.h"

#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Engine
{

class DataWriter;
class Graphics;

} // namespace Engine

namespace Skyquay
{

// Plays the game by commands: frames of a sixtieth of a second, one finger, and a look at whatever is there.
//
//     driver.Run("step 60");         // {"frame": 60, "time": 1}
//     driver.Run("tap StartButton"); // {"frame": 63, "time": 1.05}
class Driver
{
public:
    // Without graphics there are no pictures.
    explicit Driver(Engine::Graphics* graphics = nullptr) : _graphics(graphics) {}

    // The answer is one line of JSON. What goes wrong is answered as {"error": "..."}.
    std::string Run(std::string_view command);

    // What "step" does.
    void RunFrames(int count);

    // After "quit", or when the game itself has ended.
    bool IsOver() const;

private:
    using Words = std::span<const std::string>;
    using Answer = Engine::DataWriter;
    struct Command;
    static const Command Commands[];

    void Step(Words words, Answer& answer);
    void Find(Words words, Answer& answer);
    void Get(Words words, Answer& answer);
    void Tree(Words words, Answer& answer);
    void Back(Words words, Answer& answer);
    void Tap(Words words, Answer& answer);
    void Drag(Words words, Answer& answer);
    void Touch(Words words, Answer& answer);
    void Type(Words words, Answer& answer);
    void Shot(Words words, Answer& answer);
    void Log(Words words, Answer& answer);
    void Events(Words words, Answer& answer);
    void Ads(Words words, Answer& answer);
    void Network(Words words, Answer& answer);
    void Debug(Words words, Answer& answer);
    void Stats(Words words, Answer& answer);
    void Help(Words words, Answer& answer);
    void Quit(Words words, Answer& answer);

    Engine::Graphics* _graphics;
    bool _hasQuit = false;
    Engine::Vector2 _finger{0, 0};
    // Since the last "stats": what each frame took before drawing, in milliseconds.
    std::vector<double> _frames;
    int _framesWithBlocks = 0;
    std::size_t _blocks = 0;
};

} // namespace Skyquay
