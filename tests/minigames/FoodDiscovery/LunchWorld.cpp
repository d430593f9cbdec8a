/*
 * Builds a lunch from an option that the test spells out and starts the game with it. Serve keeps
 * the option just while the level starts. BeforeGame finds it there, moves the game to a borrowed
 * asset folder and writes the foods and the level settings into it. The foods are of a plain kind
 * that needs a single tap once it has risen, and the player learns here how to eat it.
 */
#include "tests/minigames/FoodDiscovery/LunchWorld.h"

#include "engine/objects/ComponentType.h"
#include "engine/platform/Files.h"

#include <filesystem>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

// Uses the common way of rising and returning, and puts one wait for a tap between them.
class PlainFood final : public Food
{
public:
    bool IsWaiting() const { return _isWaiting; }

private:
    void PlayAnimationSelectedFood() override
    {
        Food::PlayAnimationSelectedFood();
        // Notes the wait and hands the same true to the collider's state, so the two can't differ.
        SetStateCollider(_isWaiting = true);
    }

    void OnPointerPressed() override
    {
        // Clears the wait as it asks for it, so a second press goes the common way and can't
        // return the food twice.
        if (!std::exchange(_isWaiting, false))
            return Food::OnPointerPressed();
        KillAnimations();
        ReturnFood(0.5f).Forget();
    }

    bool _isWaiting = false;
};

namespace
{

void Eat(Test::Finger& thumb, PlainFood& food)
{
    // Waits for the flag, since a tap before the food has risen would count as an ordinary press.
    thumb.WaitUntil([&] { return food.IsWaiting(); });
    thumb.Wait(30);
    thumb.Tap(food);
}

const Eating<PlainFood> eating(Eat);

void Write(const std::string& path, const std::string& text)
{
    // Fails loudly, because a missing file would otherwise show up much later as a puzzling scene.
    if (!Files::Replace(Files::AssetFolder() + "/" + path + ".json", text))
        throw std::runtime_error("Can't write " + path);
}

// The badge is always among the children but active just for a premium food. WriteFood("Corn",
// "Cupcake", true) gives a food of type Corn that looks like a cupcake and shows its badge.
void WriteFood(const std::string& type, const std::string& model, bool isPremium = false)
{
    Write("Plain/" + type, R"({"components": [
            {"type": "Engine.BoxCollider", "_center": [0, 0.02, 0], "_size": [0.06, 0.04, 0.06]},
            {"type": "Tarmora.FoodDiscovery.PlainFood", "_scale": 2, "_punchScale": [0.1, 0.1, 0.1],
             "_premiumItem": "Badge", "_foodType": ")" +
                               type + R"(", "_isPremium": )" + (isPremium ? "true" : "false") + R"(}],
        "children": [{"name": "Model", "template": "/models/)" +
                               model + R"(", "scale": 0.17},
            {"name": "Badge", "template": "/MiniGames/FoodDiscovery/Badge", "active": )" +
                               (isPremium ? "true" : "false") + "}]}");
}

// The game's own assets, in a folder whose level settings may be overwritten.
void BorrowAssets()
{
    namespace fs = std::filesystem;
    const fs::path own = Files::DataFolder() + "/assets";
    fs::create_directories(own);
    // The paths must be absolute, as a relative target of a link is looked up from the folder in
    // which the link lies.
    for (const fs::directory_entry& entry : fs::directory_iterator(fs::absolute(Files::AssetFolder()))) {
        const fs::path name = entry.path().filename();
        // Copied, since the settings are written anew below. The other entries are links, so
        // writing into one of those folders would change the game's own assets.
        if (name == "LevelsConfig")
            fs::copy(entry, own / name);
        else
            fs::create_symlink(entry, own / name);
    }
    Files::SetAssetFolder(own);
    Assets::Reset();
}

} // namespace

void LunchWorld::Serve(std::string_view foods, std::string_view more)
{
    _option = std::string(foods) + std::string(more);
    Start(GameModes::FoodDiscovery);
    // A level that starts later without Serve must not write the assets again.
    _option.reset();
}

void LunchWorld::BeforeGame()
{
    if (!_option)
        return;
    // Has to be known before the scene loads a food that names this type.
    ComponentTypes::Add<PlainFood>();
    // Must come before the first Write, which goes to whatever asset folder is set at the time.
    BorrowAssets();
    WriteFood("Pizza", "Burger");
    WriteFood("Tea", "Drink");
    WriteFood("Grapes", "FruitBowl");
    WriteFood("Corn", "Cupcake", true);
    const std::string cloth = R"("_seatTexture": "/sprites/FoodDiscovery/ClothDots")";
    // The cloth comes last in each option and has no comma, which is why the fields before it end
    // with one. The second option is the lunch that follows the test's own.
    Write("LevelsConfig/GameModeConfigs", R"({"type": "Tarmora.GameModeConfigs", "_gameModes": {"FoodDiscovery": {
        "type": "Tarmora.FoodDiscovery.GameModeConfig", "_gameMode": "FoodDiscovery", "_scene": "FoodDiscovery",
        "_insectDatas": [{"InsectType": "Cockroach", "Insect": "/MiniGames/FoodDiscovery/Insects/Cockroach"},
                         {"InsectType": "Scolopendra", "Insect": "/MiniGames/FoodDiscovery/Insects/Centipede"}],
        "_options": [{)" + *_option + cloth + "}, {" +
                                              std::string(TwoFoods) + cloth + "}]}}}");
}

} // namespace Tarmora::FoodDiscovery
