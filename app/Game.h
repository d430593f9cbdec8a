#pragma once

#include <optional>
#include <string>

namespace Skyquay
{

struct LevelChoice;

// The running game: its making is the start-up, its end leaves the process as new. The platform stands before it, and
// whatever draws it is there as long as it is.
class Game
{
public:
    // Straight into a level or a scene, if one is named. Throws WrongOption.
    explicit Game(const std::optional<LevelChoice>& level, const std::optional<std::string>& scene = {});
    ~Game();
    Game(const Game&) = delete;
    Game& operator=(const Game&) = delete;

    // The classes that data files may name, of all rooms.
    static void RegisterClasses();

private:
    Game() = default;
};

} // namespace Skyquay
