"""The pier, its gate and the clouds below. All is built as the player sees it: x to the right, y up the track."""
import random

import vehicles
from paint import *
from shape import *

LENGTH = 18     # of the pieces that are laid end to end
HALF, EDGE = 2.65, 4.7  # from the middle to the kerb, and to the edge of the pier
LAMPS = [(side, y) for side in (-1, 1) for y in (-4.5, 4.5)]
LAMP_X = 3.75
CLOUD = Paint('#E4EFFA', .9, .07)


def patch(width, length, paint):
    return cutout([(x * width / 2, y * length / 2) for x, y in ((-1, -1), (1, -1), (1, 1), (-1, 1))], paint)


def pier():
    side = box(.22, LENGTH, .2, CREAM, 0).at(HALF + .1, 0, .06)
    side += box(.14, LENGTH, .9, TEAL, 0).at(EDGE, 0, -.36)
    for i in range(9):
        side += patch(EDGE - HALF, 1.95, (SAND_DARK, SAND)[i % 3 == 1]).at((EDGE + HALF) / 2, 2 * i - 8, 0)
    side += patch(EDGE - HALF, LENGTH, Paint('#DDBA86')).at((EDGE + HALF) / 2, 0, -.02)
    side += join(patch(.1, 1.2, Paint('#8DB4D8')).at(.85, 3 * i - 7.5, .012) for i in range(6))
    lamp = lathe([(0, .21), (.1, .19), (.13, .08)], INK, 8) + lathe([(.1, .07), (3.5, .06)], WHITE, 6)
    lamp += lump(.31, .31, .31, LAMP, 12, 6).at(0, 0, 3.7)
    return patch(2 * HALF, LENGTH, TRACK) + both_sides(side) + join(lamp.copy().at(x * LAMP_X, y, 0) for x, y in LAMPS)


def pennants(first, second):
    """For the lamps of one piece."""
    flags = Shape()
    for side, y in LAMPS:
        flag = plate([(0, .38), (1.05, 0), (0, -.38)], .03, (first if y < 0 else second).glowing(.12), .005).turn(90)
        flags += flag.at(.05, 0, 2.8).scale(-side, 1, 1).at(side * LAMP_X, y, 0)
    return flags


def stand():
    """Under a suitcase of the choice."""
    return disc_post(1., .16, CREAM, 32, .03) + cutout(circle(.88, 32), VIOLET.main()).at(0, 0, .165)


def gate():
    """From the stop line on: a carpeted platform, the stairs, and the plane on its round apron."""
    top, sill, door = .31, 3.85, 11.4
    whole = disc_post(13.5, .9, TEAL, 40, .1).at(0, 15, -.93)
    whole += cutout(circle(13.1, 40), SAND_DARK).at(0, 15, -.025) + cutout(circle(11, 40), TRACK).at(0, 16.5, -.01)
    for i in range(12):
        for row in range(2):
            whole += patch(HALF / 6, .45, (WHITE, INK)[(i + row) % 2]).at((i - 5.5) * HALF / 6, -1.2 + .45 * row, .03)
    whole += standing_box(9.2, 5.8, top - .01, CREAM, .06, 2).at(0, 3.8, 0)
    whole += patch(8.8, 5.4, TEAL_WALL).at(0, 3.8, top - .005) + patch(1.9, 5.7, CORAL).at(.6, 3.8, top)

    steps, foot, head = 11, 5.1, door - 1.1
    run, rise = (head - foot) / steps, (sill - top) / steps
    flight = join(standing_box(1.8, run, top + rise * (i + 1), WHITE.satin(), .03).at(0, foot + run * (i + .5), 0) +
                  box(1.2, run, .04, CORAL, 0).at(0, foot + run * (i + .5) - .02, top + rise * (i + 1))
                  for i in range(steps))
    flight += standing_box(1.8, 1.8, sill, WHITE.satin(), .03).at(0, head + .9, 0)
    rail = tube([(.88, foot, top), (.88, foot, top + 1.1), (.88, head, sill + .9), (.88, head, sill)], .06,
                YELLOW.satin())
    whole += (flight + both_sides(rail)).at(.6, 0, 0)

    hatch = plate(rounded_outline(1.25, 2.1, .35), .5, CORAL.satin(), .05)
    hatch += plate(rounded_outline(.95, 1.8, .25), .54, NAVY, .02)
    plane = vehicles.plane().scale(6) + hatch.turn(90, 0, 90).at(1.78, -5.1, sill + 1)
    return whole + plane.turn(z=-42).at(2.3, door + 5.2, 0)


def clouds():
    """Both sides of 36 units of the pier: small puffs close by, large ones far out."""
    chance, sea = random.Random(7), Shape()
    for side in (-1, 1):
        for x, radius, count in ((6.4, 2.3, 9), (10.5, 3.3, 6), (17, 5, 4), (28, 8, 2), (46, 12, 2)):
            for i in range(count):
                r = radius * chance.uniform(.85, 1.2)
                puff = lathe([(r * .62 * sin(a), r * cos(a)) for a in map(radians, (-18, 14, 42, 66, 85))], CLOUD,
                             11, smooth=180, bottom=False)
                sea += puff.scale(1, 1.25, 1).at(side * (x + chance.uniform(-.3, .3) * radius),
                                                 36 * (i + chance.uniform(-.2, .2)) / count,
                                                 -4.2 - radius * .22 + chance.uniform(-.5, .5))
    return sea


def haze():
    """Below the clouds, out to the horizon."""
    return patch(900, 700, Paint('#C4DCF2', .9, .05)).at(0, 200, -7)


MODELS = {
    'Pier': pier,
    'Stand': stand,
    'Gate': gate,
    'Clouds': clouds,
    'Haze': haze,
}
