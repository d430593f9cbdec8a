#pragma once

#include "base/GameKinds.h"
#include "minigames/LayingPath3D/Domino.h"

#include <vector>

namespace Tarmora::LayingPath3D
{

enum class BusType : std::uint8_t
{
    Yellow,
    Blue
};

// A route from a bus to its plane.
struct PathData
{
    // In walking order. A tile may be in both routes.
    Tiles Dominoes;
    // In the plane's door: passengers vanish here.
    Engine::Ref<Engine::SceneObject> FinalPoint;

    static void Describe(Engine::Fields<PathData>& fields);
};

struct BusData
{
    // Not turned: the seats lie along the world's axes.
    Engine::Ref<Engine::SceneObject> Parent;
    int CountPassengers = 0;
    Engine::Color Color;
    LayingPath3D::BusType BusType{};
    // The last of several is never drawn.
    std::vector<CharacterType> CharacterVariants;

    static void Describe(Engine::Fields<BusData>& fields);
};

struct PlaneData
{
    Engine::Ref<Engine::SceneObject> Parent;
    Engine::Color Color;
    LayingPath3D::BusType BusType{};

    static void Describe(Engine::Fields<PlaneData>& fields);
};

struct ReceptionDeskData
{
    Engine::Ref<Engine::SceneObject> Parent;
    std::shared_ptr<Engine::Material> Material;
    LayingPath3D::BusType BusType{};

    static void Describe(Engine::Fields<ReceptionDeskData>& fields);
};

// Where the routes cross. One of them lists the tile; the other has a gap there until that tile is laid.
struct CommonDominoData
{
    Engine::Ref<LayingPath3D::Domino> Domino;
    Engine::Ref<Engine::ParticleSystem> SplashFx;
    // How many tiles of the other route come before the gap. The last one has its top point out in the gap: that is
    // where passengers fall in.
    int NumberPreviousDominoes = 0;
    Engine::Ref<Engine::SceneObject> DrowningPoint;

    static void Describe(Engine::Fields<CommonDominoData>& fields);
};

// A decoy: a tile that is in no route.
struct UselessDominoData
{
    Engine::Ref<LayingPath3D::Domino> Domino;
    Engine::Color Color;

    static void Describe(Engine::Fields<UselessDominoData>& fields);
};

// What a level's template says of its routes, buses and planes. It has a bus and a plane of each type.
class LevelInstance : public Engine::Component
{
public:
    PathData YellowPathData, BluePathData;
    // A route's first tile is the odd one.
    Engine::Color ColorEvenNumberedDomino, ColorOddDomino;
    Engine::Color SpecularColor;
    // From one seat to the next.
    float GridCellSize = 1;
    std::vector<LayingPath3D::BusData> BusData;
    // No tile can be touched from a route's last one until its passengers are aboard.
    bool IsNeedDelay = false;
    // The game itself sets up no desks.
    std::vector<LayingPath3D::ReceptionDeskData> ReceptionDeskData;
    std::vector<LayingPath3D::PlaneData> PlaneData;

    const PathData& PathOf(BusType type) const { return type == BusType::Blue ? BluePathData : YellowPathData; }

    static void Describe(Engine::Fields<LevelInstance>& fields);
};

class LevelInstanceWithCommonDomino final : public LevelInstance
{
public:
    LayingPath3D::CommonDominoData CommonDominoData;

    static void Describe(Engine::Fields<LevelInstanceWithCommonDomino>& fields);
};

class LevelInstanceWithUselessDomino final : public LevelInstance
{
public:
    std::vector<UselessDominoData> UselessDominoDatas;

    static void Describe(Engine::Fields<LevelInstanceWithUselessDomino>& fields);
};

} // namespace Tarmora::LayingPath3D
