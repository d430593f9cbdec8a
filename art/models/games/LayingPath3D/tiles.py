"""A section of the walkway, upright about its middle: its planks, its floats, and the balloons that it hangs from."""
from paint import *
from shape import *

WIDTH, LENGTH, THICKNESS = 1.1, 1.25, .3
PLANKS = 4
ROUTE = CORAL.main().satin().glowing(.15)
GLEAM = WHITE.glowing(.4)
EYELET, KNOT = (WIDTH / 2 + .07, 0, LENGTH / 2), 1.1


def planks():
    """White: the game colours them."""
    pitch = LENGTH / PLANKS
    plank = box(WIDTH, THICKNESS, pitch - .05, Paint('#FFFFFF'), .03)
    return join(plank.copy().at(0, 0, pitch * (i + .5) - LENGTH / 2) for i in range(PLANKS))


def floats():
    """One on each side, and the dark board that shows between the planks."""
    profile = [(-.62, .06), (-.54, .14), (.54, .14), (.62, .06)]
    side = lathe(profile, ROUTE, 8, smooth=180).scale(1.1, 1, 1).at(WIDTH / 2 + .07, 0, 0)
    return both_sides(side) + box(WIDTH - .04, THICKNESS - .03, LENGTH - .1, WOOD_DARK, 0)


def balloon():
    """Its origin is its knot."""
    profile = [(-.07, .06), (0, .025), (.1, .14), (.27, .26), (.43, .3), (.58, .26), (.69, .15), (.73, .03)]
    return lathe(profile, ROUTE.glossy(), 12, smooth=180) + lump(.06, .04, .08, GLEAM, 6, 3).at(-.1, -.19, .6)


def one_balloon():
    """Tied to the upper ends of both floats. It leans back, so that its outline shows from above."""
    return balloon().scale(1.15).turn(35).at(0, 0, KNOT) + both_sides(tube([EYELET, (0, 0, KNOT)], .025, GLEAM, 4))


def two_balloons():
    """For a large tile with room beside it. They lean outwards and back, so that their strings show."""
    side = tube([(0, 0, 0), (0, 0, .6)], .02, GLEAM, 4) + balloon().at(0, 0, .62)
    return both_sides(side.turn(18, 22).at(*EYELET))


MODELS = {'Planks': planks, 'Floats': floats, 'OneBalloon': one_balloon, 'TwoBalloons': two_balloons}
