/*
 * Keeps a set of ways for each apron and turns ways into finger movements. The set is picked by
 * the name of the running level's object, and its order is that of the buses. Trace presses a bus
 * and passes through the points, each converted from ground to finger position, and Draw adds the
 * lift that ends the line. A level has to be running first, as it is looked up anew in each call.
 */
#include "tests/minigames/BoardingThePlane/Apron.h"

#include "engine/objects/Scene.h"
#include "minigames/BoardingThePlane/DrawController.h"

#include <map>
#include <string>

namespace Tarmora::BoardingThePlane::Apron
{

using namespace Engine;

const LevelInstance& Level() { return *Scene::Active().Find<LevelInstance>(); }

// The table is built once, at the first call. The index in the result is the bus: in "FirstFlight"
// bus 0 ends at x = -6.5 and bus 1 at x = 6.5. A level whose name isn't listed makes at() throw,
// so a new or renamed one needs an entry here.
const std::vector<Way>& Solution()
{
    // clang-format off
    static const std::map<std::string, std::vector<Way>> solutions{
        {"FirstFlight", {
            {{-10, -5}, {-11, 0}, {-10, 6}, {-7, 13}, {-6.5f, 21}},
            {{10, -5}, {11, 0}, {10, 6}, {7, 13}, {6.5f, 21}}}},
        {"CartTrain", {
            {{0, -2}, {0, 9}, {-6.5f, 21}},
            {{16.7f, -2}, {16.7f, 9}, {6.5f, 21}}}},
        {"TwoGates", {
            {{-16.5f, -6}, {-16.5f, 1}, {-12.5f, 1}, {-12.5f, -8}, {-8.5f, -8}, {-5.5f, 1}, {-5.5f, 11}, {-12, 21}},
            {{-5.5f, 1}, {-5.5f, 11}, {0, 21}},
            {{11, 11}, {12, 21}}}},
        {"WrongPlane", {
            {{-5.2f, -4}, {-5.2f, 14}, {-15.4f, 21}},
            {{5.2f, -3}, {5.2f, 21}},
            {{17.4f, -3}, {17.4f, 12}, {15.4f, 21}}}},
        {"Crossing", {
            {{-12, -7}, {-17.4f, -6.5f}, {-17.4f, 5}, {6, 5}, {6, 16}, {4.5f, 21}},
            {{-5, -7}, {-5, 16}, {-8.6f, 21}},
            {{17.4f, -7}, {17.4f, 16}, {15.4f, 21}}}},
        {"Roundabout", {
            {{-7.9f, -4}, {-7.9f, 12}, {-15.4f, 21}},
            {{7.9f, -1.5f}, {7.9f, 9.5f}, {-5.2f, 16}, {-5.2f, 21}},
            {{11.3f, -3}, {11.3f, 11}, {5.2f, 21}},
            {{14.7f, -4}, {14.7f, 12}, {15.4f, 21}}}},
        {"Maze", {
            {{-13.2f, -0.3f}, {-9.5f, 0.8f}, {-9.5f, 8.2f}, {-17.6f, 9.3f}, {-17.6f, 17}, {-15.4f, 21}},
            {{-4.4f, -0.3f}, {-1, 0.8f}, {-1, 8.2f}, {-7, 9.3f}, {-7, 17}, {-5.2f, 21}},
            {{4.4f, -0.3f}, {8, 0.8f}, {8, 8.2f}, {2, 9.3f}, {2, 17}, {5.2f, 21}},
            {{12, -8}, {12, -0.3f}, {17.6f, 0.8f}, {17.6f, 8.2f}, {11.5f, 9.3f}, {11.5f, 17}, {15.4f, 21}}}},
        {"RushHour", {
            {{-10, -12}, {-17, -10}, {-17, -7}, {-13, -7}, {-13, -3.5f}, {-17.4f, -3.5f}, {-17.4f, 6}, {-2.4f, 6}, {-2.4f, 16}, {-5.2f, 21}},
            {{-9, -5}, {-9, 16}, {-15.4f, 21}},
            {{9, 6}, {9, 16}, {5.2f, 21}},
            {{17, -6}, {17, 6}, {13.5f, 6}, {13.5f, -6}, {10, -6}, {9, 6}, {9, 16}, {15.4f, 21}}}}};
    // clang-format on
    return solutions.at(Level().Object().Name());
}

Test::Aim Under(Vector2 point)
{
    // The point's second coordinate becomes z, while y is the height of the drawing. The shift
    // makes up for the offset between finger and pencil.
    return Test::Aim(Vector3(point.x, Level().DrawData.Height, point.y)).Shifted(DrawController::MoveOffset * 25.0f);
}

void Trace(Test::Finger& finger, std::size_t bus, const Way& way, float speed)
{
    // The line begins at the bus itself, so a way's first point is already the end of a stretch.
    // An index without a bus throws.
    finger.Press(Level().BusData.at(bus).Parent->Position());
    for (const Vector2& point : way)
        finger.MoveTo(Under(point), speed);
}

void Draw(Test::Finger& finger, std::size_t bus, const Way& way)
{
    Trace(finger, bus, way, 600);
    finger.Lift();
}

} // namespace Tarmora::BoardingThePlane::Apron
