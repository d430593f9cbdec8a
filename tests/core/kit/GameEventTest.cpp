/*
 * Raises an event stored as an asset and checks which observers in a room answer. The observers
 * and their calls are written as JSON, so the event, its listeners and the operations they run are
 * joined by loading and not by code. The calls light lamps, ring a bell or switch observers off,
 * which makes the order of the answers visible.
 */
#include "core/kit/GameEvent.h"

#include "core/Register.h"
#include "engine/objects/ComponentType.h"
#include "engine/objects/Values.h"
#include "tests/engine/objects/AssetFolder.h"

namespace Tarmora::Dialog
{

namespace
{

using GameEventTest = Engine::AssetFolder;

} // namespace

class Bell final : public Engine::Component
{
public:
    int Rings = 0;

    void Ring() { ++Rings; }
    // Offers Ring to the data, where the Ringer's call names it as its operation.
    static void Describe(Engine::Fields<Bell>& fields) { fields.AddOperations<&Bell::Ring>(); }
};

// Each observer lights a lamp, some switch others off.
TEST_F(GameEventTest, AnswersAreWiredInData)
{
    RegisterCore();
    Engine::ComponentTypes::Add<Bell>();
    Write("Events/Chosen.json", R"({"type": "Tarmora.Dialog.GameEvent"})");
    const auto observer = [](const std::string& name, const std::string& calls) {
        return R"({"name": ")" + name + R"(", "components": [{"type": "Tarmora.Dialog.GameEventObserver",
                  "GameEvent": "/Events/Chosen", "Response": [)" +
               calls + "]}]}";
    };
    const auto call = [](const std::string& target, const std::string& isActive) {
        return R"({"target": ")" + target + R"(", "operation": "SetActive", "value": )" + isActive + "}";
    };
    // Targets are paths from the room itself: the Ringer's "." finds the Bell there. Answers run
    // from the last observer to the first, so Last switches Pair off before A could put out the
    // second lamp again.
    Write(
        "Room.json",
        R"({"components": [{"type": "Tarmora.Dialog.Bell"}], "children": [
        {"name": "First lamp", "active": false}, {"name": "Second lamp", "active": false},)" +
            observer("First", call("First lamp", "true")) + "," + observer("Group", "") +
            R"(,{"name": "Pair", "children": [)" + observer("A", call("Second lamp", "false")) + "," +
            observer("B", "") + "]}," +
            observer("Ringer", R"({"target": ".", "operation": "Ring"},)" + call("Group", "false")) + "," +
            observer("Last", call("Second lamp", "true") + "," + call("Pair", "false") + "," + call("Last", "false")) +
            "]}");
    Engine::SceneObject& room = Copy(*Engine::Assets::Get<Engine::SceneObject>("Room"));
    const Engine::Ref<GameEvent> chosen = Engine::Assets::Get<GameEvent>("Events/Chosen");

    // The last one comes first; those that it switches off hear nothing, all others do.
    chosen->Raise();
    EXPECT_TRUE(room.At("First lamp")->IsActive());
    EXPECT_TRUE(room.At("Second lamp")->IsActive());
    EXPECT_EQ(room.Get<Bell>()->Rings, 1);

    room.At("First lamp")->SetActive(false);
    room.At("Second lamp")->SetActive(false);
    // Last switched itself off in the first round and has to be on again to answer. Pair stays
    // off.
    room.At("Last")->SetActive(true);
    room.At("First")->SetActive(false);
    chosen->Raise();
    EXPECT_FALSE(room.At("First lamp")->IsActive());
    EXPECT_TRUE(room.At("Second lamp")->IsActive());
    // The event outlives the room, so raising it again must not reach the destroyed observers.
    DestroyNow(Engine::Ref<Engine::SceneObject>(room));
    chosen->Raise();
}

} // namespace Tarmora::Dialog
