/*
 * Puts a name together from two separate draws: a first name from the list for the sex, and a last
 * name from a list that both share. Nothing remembers earlier draws, so the same full name can
 * come again.
 */
#include "core/kit/NameGenerator.h"

#include "core/kit/AnyOf.h"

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

} // namespace

std::string NameGenerator::Get(SexType sexType)
{
    // Whatever is not Man draws from the female list. The draws are made into strings because +
    // does not join a string_view to a string.
    const std::string first(sexType == SexType::Man ? AnyOf(MaleNames) : AnyOf(FemaleNames));
    return first + " " + std::string(AnyOf(LastNames));
}

} // namespace Tarmora
