#pragma once

namespace Tarmora::Wrapping
{

// The kinds of film. Analytics knows them by these names. The four "Blooded" ones are smeared with jam.
enum class FilmTypes : int
{
    SimpleFilm,
    BubbleWrap,
    Marvessa,
    Bucks1,
    Bucks2,
    Unicorn,
    Loli,
    Foil,
    SimpleBlooded1,
    SimpleBlooded1Puddle,
    SimpleBlooded2,
    SimpleBlooded2Puddle,
    Gold,
    Kitchen,
    RedSilk,
    Stone,
    Zebra,
    Army,
    Caution,
    GrendoxGold
};

} // namespace Tarmora::Wrapping
