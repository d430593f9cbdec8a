#include "core/kit/NameGenerator.h"

#include "engine/platform/Random.h"

#include <span>
#include <string_view>

namespace Tarmora
{

namespace
{

constexpr std::string_view MaleNames[] = {
    "aron",  "abdul",  "abe",   "abel",  "abraham", "adam", "adan", "adolfo", "adolph", "adrian",  "Oliver",   "Harry",
    "Jacob", "George", "Oscar", "James", "William", "Jack", "Noah", "Mason",  "Ethan",  "Michael", "Alexander"};
constexpr std::string_view FemaleNames[] = {"abby",  "abigail",  "adele",  "adrian",  "Bonnie", "Carly",  "Christine",
                                            "Dana",  "Donna",    "Eva",    "Hayley",  "Helen",  "Helena", "Molly",
                                            "Nancy", "Patricia", "Sheila", "Vanessa", "Paula"};
constexpr std::string_view LastNames[] = {
    "abbott", "acosta", "adams",  "adkins", "aguilar", "Smith", "Johnson", "Williams", "Jones", "Brown", "Davis",
    "Miller", "Wilson", "Martin", "Lewis",  "Walker",  "Young", "Wright",  "Hill",     "Scott", "Perez", "Turner"};

std::string AnyOf(std::span<const std::string_view> names)
{
    return std::string(names[static_cast<std::size_t>(Engine::Random::Whole(0, static_cast<int>(names.size())))]);
}

} // namespace

std::string NameGenerator::Get(SexType sexType)
{
    const std::string first = sexType == SexType::Man ? AnyOf(MaleNames) : AnyOf(FemaleNames);
    return first + " " + AnyOf(LastNames);
}

} // namespace Tarmora
