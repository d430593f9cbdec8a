/*
 * Teaches the tests' finger to open a packed meal, a packet and a pizza. Each is opened by one
 * pull on the Handle found in the food, along PeelPull or, for the pizza's lid, LidPull.
 */
#include "minigames/FoodDiscovery/Packs/Container.h"
#include "minigames/FoodDiscovery/Packs/Packet.h"
#include "minigames/FoodDiscovery/Packs/Pizza.h"
#include "tests/minigames/FoodDiscovery/Player.h"
#include "tests/minigames/FoodDiscovery/Pulling.h"

namespace Tarmora::FoodDiscovery
{

namespace
{

const Eating<Container> eatingMeal([](Test::Finger& thumb, Container& food) {
    Pull(thumb, *food.Object().Find<Handle>(), PeelPull);
});
const Eating<Packet> eatingNuts([](Test::Finger& thumb, Packet& food) {
    Pull(thumb, *food.Object().Find<Handle>(), PeelPull);
});
const Eating<Pizza> eatingPizza([](Test::Finger& thumb, Pizza& food) {
    Pull(thumb, *food.Object().Find<Handle>(), LidPull);
});

} // namespace

} // namespace Tarmora::FoodDiscovery
