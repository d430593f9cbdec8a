"""The cloth between the layers, its straps and their buckles. The cloth is grey: the game dyes it.

The origin is the middle of the suitcase's inside, on the cloth; the roll's lies under the roll.
"""
from math import atan2, cos, degrees, hypot, pi, sin

from paint import *
from shape import *

from .quilt import *

PAD, SEAM, THREAD, BAND = Paint('#EBEBEB'), Paint('#B4B4B4'), Paint('#FFFFFF', emission=.35), Paint('#8C8C8C')
HALF_WIDTH, DEPTH = .825, .89
ROLL_START, ROLL_RADIUS = .70, .115
# How far from the middle a buckle begins; the locks' paths say the same.
BUCKLE_START = .70
# From the catch, as it waits, to where it takes the buckle.
SNAP = .085


def backing(left, right):
    return panel(right - left, DEPTH, SEAM).at((left + right) / 2, 0, -.011)


def column():
    return quilted_column(PAD, THREAD).at(0, .025, 0)


def drum():
    """About its axis, with stripes along it that show it turn, and a tape near each end."""
    half = DEPTH / 2 - .012
    shape = lathe([(-half, .02), (-half, .09), (-half + .02, ROLL_RADIUS), (half - .02, ROLL_RADIUS), (half, .09),
                   (half, .02)], PAD, 16)
    shape.repaint(lambda p: SEAM if int((atan2(p.y, p.x) + pi) / (2 * pi) * 16) % 4 == 0 else None)
    for y in (-.27, .27):
        shape += lathe([(y - .025, ROLL_RADIUS + .003), (y + .025, ROLL_RADIUS + .003)], THREAD, 16, bottom=False, top=False)
    spiral = [(.0075 * i * cos(i * .9), .0075 * i * sin(i * .9), half) for i in range(1, 14)]
    return (shape + tube(spiral, .008, BAND, 4)).turn(90)


def roll():
    """Runs from right to left; each column of the cloth comes out from under it."""
    def unrolling(share):
        x = ROLL_START - (ROLL_START + HALF_WIDTH) * share
        size = (1 - share) ** .4
        moves = {'Drum': Move((x - ROLL_START, 0, ROLL_RADIUS * size), (0, -900 * share, 0), (size, share < 1, size)),
                 'Backing': Move(scale=((HALF_WIDTH - x) / (2 * HALF_WIDTH) if share else 0, 1, 1))}
        for c in range(COLUMNS):
            spread = min(max((column_middle(c) + CELL / 2 - x) / CELL, 0), 1) if share else 0
            moves[f'Column{c}'] = Move(scale=(spread, 1, 1))
        return moves

    # The hem at the wall, from which the cloth comes.
    whole = Assembly(backing(HALF_WIDTH - .02, HALF_WIDTH).at(-ROLL_START, 0, -.001))
    whole.add('Drum', (0, 0, 0), drum())
    whole.add('Backing', (HALF_WIDTH - ROLL_START, 0, 0), backing(-2 * HALF_WIDTH, 0))
    for c in range(COLUMNS):
        whole.add(f'Column{c}', (column_middle(c) + CELL / 2 - ROLL_START, 0, 0), column().at(-CELL / 2, 0, 0))
    return whole.clip('Take 001', 2, unrolling)


def band():
    """One unit long from the origin along x, arched as it is when slack."""
    def ribbon(half_width, paint, lift):
        return sheet([[(i / 8, y, .09 * sin(pi * i / 8) + lift) for i in range(9)] for y in (-half_width, half_width)],
                     paint, closed=False)
    return ribbon(.04, BAND, 0) + ribbon(.008, THREAD, .02)


def strap_on_cloth(columns, side, end):
    """Two bands from the corners of one side (-1 left, 1 right) to a buckle that goes from that side to x = end.

    Bands and catch come out with the first pull: until then this looks like the roll's last moment. The catch snaps on
    once the buckle is at its end, so one that isn't lies clearly apart from it. A band holds it at the far edge.
    """
    anchors = {'NearBand': -.31, 'FarBand': .36}
    wall = side * (HALF_WIDTH - .01)
    left = -HALF_WIDTH if columns[0] == 0 else 0
    right = HALF_WIDTH if columns[-1] == COLUMNS - 1 else 0
    far_edge, closed = right if side < 0 else left, end - side * .145

    def pulling(share):
        pulled, snap = min(share / .9, 1), max(share - .9, 0) * 10
        way = side * BUCKLE_START + (end - side * BUCKLE_START) * pulled - wall
        slack = .08 + (.35 + .5 * pulled) * (1 - snap) ** 2
        grown = min(share / .06, 1)
        moves = {name: Move(turn=(0, 0, degrees(atan2(.025 - y, way))), scale=(hypot(way, .025 - y) * grown, grown, slack))
                 for name, y in anchors.items()}
        apart = SNAP * (1 - snap)
        moves['CatchBand'] = Move(turn=(0, 0, 0 if side > 0 else 180),
                                  scale=((abs(closed - far_edge) - apart) * grown, grown, .08))
        return {**moves, 'Catch': Move((-side * apart, 0, 0), scale=grown)}

    whole = Assembly(backing(left, right) + join(column().at(column_middle(c), 0, 0) for c in columns))
    for name, y in anchors.items():
        whole.add(name, (wall, y, .003), band())
    whole.add('CatchBand', (far_edge, .025, .003), band())
    whole.add('Catch', (closed, .025, 0), catch())
    return whole.clip('Pull', 1, pulling)


def buckle():
    """Its tongue is its front."""
    body = rounded_body(.21, .19, .05, [(-.012, 0), (.008, 0), (.018, .014)], YELLOW.glossy().glowing(.1), bottom=False)
    arrow = cutout([(-.06, .02), (0, -.05), (.06, .02), (.035, .045), (0, .003), (-.035, .045)], WHITE)
    return body + arrow.at(0, 0, .019) + box(.11, .08, .014, STEEL.glossy(), .005).at(0, -.115, -.004)


def catch():
    """What the buckles snap into."""
    body = rounded_body(.10, .25, .035, [(0, 0), (.022, 0), (.032, .012)], Paint('#505050').satin(), bottom=False)
    return body + fan(circle(.03), THREAD).at(0, 0, .033)


MODELS = {
    'Cloth/Roll': roll,
    'Cloth/Strap': lambda: strap_on_cloth(range(4), -1, .47),
    'Cloth/LeftStrap': lambda: strap_on_cloth((0, 1), -1, -.28),
    'Cloth/RightStrap': lambda: strap_on_cloth((2, 3), 1, .28),
    'Cloth/Buckle': buckle,
}
