#pragma once

#include "base/GameKinds.h"
#include "minigames/SeatingPeople/PassengerSeat.h"

#include <memory>
#include <vector>

namespace Engine
{

class Sprite;

} // namespace Engine

namespace Tarmora::SeatingPeople
{

// What a level's template says: where the seats are, and who sits where.
class LevelInstance : public Engine::Component
{
public:
    struct CharacterData
    {
        CharacterType Type = CharacterType::None;
        SeatingPeople::PlaceNumber PlaceNumber{};

        static void Describe(Engine::Fields<CharacterData>& fields);
    };

    // The photos of the feed.
    struct InstagramData
    {
        std::shared_ptr<Engine::Sprite> LeftTopSprite, RightTopSprite, CenterSprite;

        static void Describe(Engine::Fields<InstagramData>& fields);
    };

    // Of two with the same number only the first is used.
    std::vector<Engine::Ref<PassengerSeat>> Seats;
    // The queue, its head first.
    std::vector<CharacterData> CharactersData;
    // Those who sit from the start.
    std::vector<CharacterData> PresetData;
    // The business seat, with the parts "Colors" and "Main".
    std::shared_ptr<Engine::Mesh> MeshChair;
    // Whether the feed follows an upgrade.
    bool ShowInstagram = false;
    InstagramData InstagramDatas;

    static void Describe(Engine::Fields<LevelInstance>& fields);
};

} // namespace Tarmora::SeatingPeople
