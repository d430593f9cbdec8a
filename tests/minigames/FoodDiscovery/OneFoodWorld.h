#pragma once

#include "tests/minigames/FoodDiscovery/LunchWorld.h"

namespace Tarmora::FoodDiscovery
{

// A lunch in which one real food is tried, beside plain ones that are never eaten.
class OneFoodWorld : public LunchWorld
{
protected:
    // Ends with the trolley at its stop. The food's path counts from the game's own templates: "Drinks/Cola".
    Food& Offer(const std::string& field, const std::string& path)
    {
        std::string option = '"' + field + R"(": "/MiniGames/FoodDiscovery/)" + path + R"(",)";
        if (field != "_sodaOrTea")
            option += R"("_sodaOrTea": "/Plain/Tea",)";
        if (field != "_packetOrGrapes")
            option += R"("_packetOrGrapes": "/Plain/Grapes",)";
        Serve(option);
        Guest.CallTrolley();
        for (const Engine::Ref<Food>& food : Player::Foods())
            if (path.ends_with('/' + food->Object().Name()))
                _food = food;
        Finished = 0;
        _food->FoodRemoved.Add(Mode(), [this] { ++Finished; });
        return *_food;
    }

    // Takes it from the trolley first, and ends with the tap that opens it.
    void Open()
    {
        std::vector<Engine::Ref<Food>> foods = Player::Foods();
        std::iter_swap(foods.begin(), std::ranges::find(foods, _food));
        Guest.Choose(foods);
        Guest.Open(*_food);
    }
    Food& Open(const std::string& field, const std::string& path)
    {
        Offer(field, path);
        Open();
        return *_food;
    }

    // Plays the opened food to its end.
    void Finish()
    {
        Food& food = *_food;
        WaysToEat().at(typeid(food))(Thumb, food);
        Thumb.Lift();
        Thumb.WaitUntil([this] { return Finished > 0; });
    }

    // The topmost object of that name in the level.
    static Engine::SceneObject& Named(std::string_view name)
    {
        std::vector<Engine::SceneObject*> objects(Engine::Scene::Active().Roots().begin(),
                                                  Engine::Scene::Active().Roots().end());
        for (std::size_t i = 0; i < objects.size(); ++i) {
            Engine::SceneObject& object = *objects[i];
            if (object.Name() == name)
                return object;
            objects.insert(objects.end(), object.Children().begin(), object.Children().end());
        }
        throw std::runtime_error("Nothing is called " + std::string(name));
    }

    // How often the food has said so.
    int Finished = 0;

private:
    Engine::Ref<Food> _food;
};

} // namespace Tarmora::FoodDiscovery
