"""The suitcases of the loops' characters: each in its owner's two colours, with a sign on its front."""
from luggage import suitcase
from paint import *
from shape import *


def bolt():
    return plate([(.035, .10), (-.055, -.012), (-.008, -.012), (-.035, -.10), (.055, .018), (.008, .018)], .03,
                 YELLOW.glossy(), .006, back=False)


def flower():
    petals = join(dome(.042, .042, .026, PINK, 6, 2).at(0, .050, 0).turn(z=72 * i) for i in range(5))
    return petals + dome(.034, .034, .036, YELLOW, 8)


def golden_star():
    return plate(star(.095), .03, CORAL.glossy(), .007, back=False)


def note():
    """Two quavers."""
    notes = both_sides(dome(.034, .026, .020, VIOLET_DARK, 8, 2).turn(z=20).at(.045, 0, 0)).at(-.018, -.065, 0)
    for x in (-.036, .054):
        notes += box(.018, .13, .022, VIOLET_DARK, .004).at(x, -.005, 0)
    return notes + box(.108, .034, .022, VIOLET_DARK, .006).at(.009, .062, 0)


def sun():
    ray = plate([(-.022, .062), (.022, .062), (0, .105)], .022, YELLOW, .004, back=False)
    rays = join(ray.copy().turn(z=45 * i) for i in range(8))
    return rays + disc_post(.055, .034, YELLOW, 12, .008, bottom=False).at(0, 0, -.014)


def chequers():
    tiles = box(.20, .15, .014, WHITE, .004)
    for i in range(12):
        x, y = i % 4, i // 4
        if (x + y) % 2:
            tiles += box(.05, .05, .018, INK, 0).at((x - 1.5) * .05, (y - 1) * .05, 0)
    return tiles


def coin():
    return disc_post(.088, .024, YELLOW.glossy(), 14, .006, bottom=False).at(0, 0, -.012) \
        + disc_post(.068, .010, ORANGE, 14, .002, bottom=False).at(0, 0, .005) + plate(star(.052), .02, YELLOW.glossy(), .004, back=False).at(0, 0, .012)


def top_hat():
    return plate(soften([(-.10, -.070), (.10, -.070), (.10, -.040), (-.10, -.040)]), .026, INK, .005, back=False) \
        + plate([(-.058, -.05), (.058, -.05), (.068, .085), (-.068, .085)], .026, INK, .006, back=False) \
        + box(.124, .026, .034, YELLOW, .004).at(0, -.022, 0)


def case(paint, band, sign):
    return suitcase(paint, band) + sign.turn(90).at(0, -.147, .545)


MODELS = {
    'Case/Lady': lambda: case(CORAL, CREAM, flower()),
    'Case/Rock': lambda: case(DARK, CORAL, bolt()),
    'Case/Velmor': lambda: case(YELLOW, VIOLET, golden_star()),
    'Case/Zumbric': lambda: case(PINK, VIOLET, note()),
    'Case/African': lambda: case(GREEN_DARK, ORANGE, sun()),
    'Case/Korean': lambda: case(RED, WHITE, chequers()),
    'Case/Dastrel': lambda: case(VIOLET_DARK, YELLOW, coin()),
    'Case/Grendox': lambda: case(WHITE, YELLOW, top_hat()),
}
