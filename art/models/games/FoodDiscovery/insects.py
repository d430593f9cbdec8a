"""Toy pests with big eyes. The scene shows them at a tenth of this size."""
from math import cos, degrees, pi, radians, sin

from mathutils import Matrix
from paint import *
from shape import *


def eye(radius):
    """Looks up and towards -y."""
    return lump(radius, radius, radius, WHITE.glossy(), 8, 5) \
        + dome(radius * .55, radius * .55, radius * .4, INK.glossy(), 7).at(0, 0, radius * .74).turn(35)


def cockroach():
    """About its middle; its feet are at z = -0.06."""
    shell = WOOD_DARK.satin()
    body = lump(.095, .15, .04, WOOD_LIGHT, 8, 4).at(0, .04, -.01)
    body += both_sides(lump(.066, .155, .055, shell, 8, 5).turn(z=-7).at(.045, .05, .02))
    body += lump(.085, .07, .055, HAIR_GINGER.satin(), 8, 5).at(0, -.11, .01)
    body += both_sides(eye(.058).at(.054, -.135, .06)
                       + tube([(.02, -.16, .03), (.04, -.24, .08), (.1, -.28, .07)], .009, HAIR_BROWN, 3))

    def leg(side, y):
        return tube([(side * .06, y, -.01), (side * .13, y * 1.3, 0), (side * .16, y * 1.7, -.05)], .016, HAIR_BROWN, 4)
    # Three legs step while the other three stand.
    first = leg(1, -.06) + leg(-1, .005) + leg(1, .07)

    def walk(t):
        swing = 17 * sin(2 * pi * t)
        return {'LegsA': Move(turn=(0, 0, swing)), 'LegsB': Move(turn=(0, 0, -swing))}
    return Assembly(body).add('LegsA', (0, 0, 0), first).add('LegsB', (0, 0, 0), first.copy().scale(-1, 1, 1)) \
        .clip('Walk', .2, walk)


# The centipede's way, in the scene's own coordinates: along the tray's front edge, round its right end, back beneath
# it, and up again round its left end.
HALF_RUN, BEND, TOP, LANE = 1.46, .15, -.72, -.5
LAP = 4 * HALF_RUN + 2 * pi * BEND
SEGMENTS, SPACING = 9, .125


def way(distance):
    """The place after so much of a lap, and how far the body is tipped forward there. A lap begins at the left end,
    beneath the tray."""
    half, along = divmod(distance % LAP, LAP / 2)
    side = -1 if half else 1
    angle, run = min(along / BEND, pi), max(along - pi * BEND, 0)
    x, z = -HALF_RUN - BEND * sin(angle) + run, -BEND * cos(angle)
    # Beneath the tray it keeps farther back, out of sight.
    y = LANE + (.4 * min(1, run / .4, (2 * HALF_RUN - run) / .4) if half else .03 * sin(run * 2 * pi / HALF_RUN))
    return (side * x, y, TOP - BEND + side * z), degrees(angle) + (0 if half else 180)


def centipede():
    """Its pieces face +x. Touch marks the middle of its body, and is tiny while that is beneath the tray."""
    def legs():
        one = tube([(0, .04, -.01), (0, .12, 0), (0, .15, -.07)], .014, YELLOW, 3)
        return one + one.copy().scale(1, -1, 1)
    feeler = tube([(.02, -.02, .06), (.06, -.11, .14), (.11, -.17, .14)], .01, INK, 3)
    head = lump(.105, .1, .085, CORAL.satin(), 10, 6) + both_sides(eye(.052).at(.052, -.04, .075) + feeler)
    thing = Assembly().add('Head', (0, 0, 0), head.turn(z=90)).add('Touch', (0, 0, 0))
    for i in range(1, SEGMENTS):
        size = .085 - .025 * (i / SEGMENTS) ** 3
        paint = (GREEN if i % 2 else GREEN_DARK).satin()
        thing.add(f'Segment{i}', (0, 0, 0), lump(size, size, size * .85, paint, 8, 5) + legs())

    def crawl(t):
        moves = {}
        for i in range(SEGMENTS):
            place, tip = way(t * LAP - i * SPACING - .2)
            wriggle = (20 if i else 6) * sin(2 * pi * 42 * t - i * 1.9)
            turn = Matrix.Rotation(radians(tip), 3, 'Y') @ Matrix.Rotation(radians(wriggle), 3, 'Z')
            moves[f'Segment{i}' if i else 'Head'] = Move(place, tuple(map(degrees, turn.to_euler())))
        middle = moves[f'Segment{SEGMENTS // 2}'].at
        return {**moves, 'Touch': Move(middle, scale=1 if middle[2] > TOP - BEND else .01)}
    return thing.clip('Crawl', 11, crawl)


MODELS = {
    'Cockroach': cockroach,
    'Centipede': centipede,
}
