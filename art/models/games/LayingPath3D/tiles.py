"""The tile, upright about its middle, and the pips that tiles wear on both faces."""
from functools import partial

from paint import *
from shape import *

WIDTH, LENGTH, THICKNESS = 1, 1.25, .3
CORNERS = [(-1, -1), (1, 1), (-1, 1), (1, -1)]
PIPS = {1: [(0, 0)], 2: CORNERS[:2], 3: CORNERS[:2] + [(0, 0)], 4: CORNERS, 5: CORNERS + [(0, 0)],
        6: CORNERS + [(0, -1), (0, 1)]}


def tile():
    """White: the game colours it."""
    half = THICKNESS / 2
    levels = [(-half, .07), (-half + .06, 0), (half - .06, 0), (half - .018, .022), (half, .07)]
    return rounded_body(WIDTH, LENGTH, .19, levels, Paint('#FFFFFF').glossy(), smooth=180).turn(90)


def pips(upper, lower):
    face = cutout(rounded_outline(.7, .035, .015, 1), INK)
    for count, middle in ((upper, .29), (lower, -.29)):
        face += join(cutout(circle(.082, 10), INK).at(.24 * x, middle + .135 * y, 0) for x, y in PIPS[count])
    face.at(0, 0, THICKNESS / 2 + .006)
    return (face + face.copy().turn(y=180)).turn(90)


MODELS = {'Tile': tile}
MODELS.update({f'Pips{a}{b}': partial(pips, a, b) for a, b in ((1, 3), (3, 2), (2, 5), (5, 4), (4, 1))})
