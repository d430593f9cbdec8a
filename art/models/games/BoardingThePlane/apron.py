"""The airfield above the clouds, like a play mat: a mown lawn with a runway across it, the planes' apron behind and the
buses' forecourt before it. Whatever lies between the hedges is flat, so that nobody takes it for an obstacle."""
import random

from paint import *
from shape import *

from .obstacles import as_seen, flower

LAWNS = [Paint(color, .8) for color in ('#9AD672', '#8ACC66')]
TUFT = Paint('#6DBA58', .8)
PAVING = [Paint(color, .8) for color in ('#F5DCAE', '#EFCF98')]
PAD = Paint('#4A88D4', .8)
TARMAC = Paint('#6FA4E2', .8)
RUNWAY = Paint('#7189B8', .8)
ROAD = Paint('#3F6CB0', .8)
MARK = Paint('#F4F4F4', .8)
HALF_WIDTH, FAR_EDGE, ROAD_EDGE = 26, 31.5, -28.8
FORECOURT_EDGE, APRON_EDGE = -15.6, 15.6
RUNWAY_MIDDLE, RUNWAY_HALF = 4, 4.4


def mark(width, depth, x, y, paint=MARK):
    return cutout(rounded_outline(width, depth, min(width, depth) * .49, 2), paint).at(x, y, .06)


def _chequers(near, far, size, paints):
    columns, rows = round(HALF_WIDTH / size), round((far - near) / size)
    width, depth = HALF_WIDTH / columns, (far - near) / rows
    return join(floor_patch(i * width, (i + 1) * width, near + j * depth, near + (j + 1) * depth, paints[(i + j) % 2])
                for i in range(-columns, columns) for j in range(rows))


def _meadow(near, far, count):
    """Daisies and tufts, one in each of count strips."""
    dice = random.Random(count)
    tuft = cutout([(-.25, 0), (.25, 0), (.6, .7), (.2, .4), (0, .95), (-.2, .4), (-.6, .7)], TUFT)
    whole = Shape()
    for i in range(count):
        x, y = 38 * ((i + .5) / count - .5), near + (far - near) * (i * .618 % 1)
        plant = tuft.copy() if i % 2 else flower(dice.choice((WHITE, WHITE, PINK, CREAM)), dice.uniform(.45, .65)).turn(z=17 * i)
        whole += plant.at(x, y, .01)
    return whole


def _runway():
    whole = panel(2 * HALF_WIDTH, 2 * RUNWAY_HALF + 1.2, PAVING[0]).at(0, 0, .02)
    whole += panel(2 * HALF_WIDTH, 2 * RUNWAY_HALF, RUNWAY).at(0, 0, .04)
    pale = Paint('#94A9D0', .8)
    whole += join(mark(1.9, .4, 3.4 * i, 0, pale) for i in range(-3, 4))
    whole += both_sides(join(mark(3.6, .62, 16.4, 1.25 * (i - 2.5), pale) for i in range(6)))
    return (whole + join(cutout(circle(.24, 6), ORANGE.glowing(.2)).at(2.6 * i, side * (RUNWAY_HALF + .3), .06)
                         for i in range(-9, 10) for side in (-1, 1))).at(0, RUNWAY_MIDDLE, 0)


def _kerb(y, paints):
    return join(panel(HALF_WIDTH / 17, .7, paints[i % 2]).at(HALF_WIDTH / 17 * (i - 16.5), y, .02) for i in range(34))


def tree(leaves):
    crown = lump(2, 2, 1.7, leaves, 10, 6).at(0, 0, 3.3)
    crown += join(lump(1.2, 1.2, 1.1, leaves, 7, 4).at(1.35, 0, 2.7).turn(z=turn) for turn in (20, 140, 260))
    return disc_post(.4, 2.2, WOOD, 6) + crown


def _terminal():
    """The pavement beyond the service road, and the roof that tall screens show."""
    kerb = ROAD_EDGE - 4.6
    whole = box(80, 20, .5, LAWNS[0], .12).at(0, kerb - 10, 0)
    whole += join(mark(3.2, .45, 0, ROAD_EDGE - 1 - .85 * i) for i in range(4))
    whole += standing_box(31, 16, 2.6, CREAM, .4, 2).at(0, kerb - 11.6, 0)
    whole += standing_box(29, 14, 2.7, TEAL_WALL, .1).at(0, kerb - 11.6, 0)
    awning = join(box(.9, 3, .3, (CORAL, WHITE)[i % 2].satin(), .12).at(.88 * i, 0, 0) for i in range(-3, 4))
    whole += awning.turn(-14).at(0, kerb - 2.3, 2)
    skylight = box(5.4, 3.4, .5, WHITE, .15) + join(box(1.45, 2.8, .56, SKY.glossy(), 0).at(1.65 * i, 0, 0) for i in (-1, 0, 1))
    whole += join(skylight.copy().at(6.8 * (i - 1.5), kerb - 7.2, 2.8) for i in range(4))
    shrub = disc_post(.95, .8, WHITE, 10, .12) + lump(.8, .8, .7, GREEN_DARK, 8, 4).at(0, 0, 1.1)
    return whole + both_sides(join(shrub.copy().at(x, kerb - 1.8, 0) for x in (5.2, 9.4, 13.6, 17.8)))


def apron():
    """A pier that reaches out from the terminal, with a service road between the two."""
    length = FAR_EDGE - ROAD_EDGE
    whole = _chequers(ROAD_EDGE, FORECOURT_EDGE, 2.4, PAVING) + _kerb(FORECOURT_EDGE, (CREAM, CREAM))
    whole += _chequers(FORECOURT_EDGE, APRON_EDGE, 3.9, LAWNS) + _meadow(-14.4, -2.4, 44) + _meadow(9.8, 14.2, 24) + _runway()
    whole += floor_patch(-HALF_WIDTH, HALF_WIDTH, APRON_EDGE, FAR_EDGE, TARMAC) + _kerb(APRON_EDGE, (YELLOW, MARK))
    whole += box(80, 20, 2, PAVING[1], 0).at(0, ROAD_EDGE - 10, -1.04) + panel(80, 4.6, ROAD).at(0, ROAD_EDGE - 2.3, 0)
    whole += join(mark(2, .25, 4 * i, ROAD_EDGE - 2.3) for i in range(-9, 10) if i)
    whole += join(mark(80, .22, 0, ROAD_EDGE - y) for y in (.3, 4.3)) + _terminal()
    whole += box(2 * HALF_WIDTH + 1.4, 1.4, 1, CREAM, .25).at(0, FAR_EDGE, 0)
    return whole + both_sides(box(1.4, length, .98, CREAM, .25).at(HALF_WIDTH, ROAD_EDGE + length / 2, 0))


def stand():
    """Round, under a plane whose nose is towards the viewer."""
    whole = fan(circle(4.95, 36), MARK).at(0, 0, .03) + fan(circle(4.7, 36), PAD).at(0, 0, .045)
    return whole + join(mark(.8, .2, 0, 4.15, YELLOW).turn(z=20 * i) for i in range(18))


def bay():
    rim = cutout(rounded_outline(6.9, 8.9, 1.2), MARK).at(0, 0, .03)
    return rim + cutout(rounded_outline(6.5, 8.5, 1), Paint('#C4DCF0', .8)).at(0, 0, .045)


def _arrow(x, y, degrees, size=1, paint=MARK):
    return cutout([(0, 1.1), (-1, -.6), (0, -.2), (1, -.6)], paint).scale(size).turn(z=degrees).at(x, y, .085)


def guides():
    """Two paths with arrows, from the buses of the first level to its planes."""
    def place(share):
        return Vector((7 + 4.2 * sin(pi * share ** 1.3) ** 2, -16 + 32 * share))

    def way(share):
        return (place(share + .01) - place(share)).normalized()

    def band(half_width, paint, height):
        rows = [[(*(place(i / 24) + way(i / 24).orthogonal() * out), height) for out in (half_width, -half_width)]
                for i in range(25)]
        return sheet(rows, paint, closed=False)

    side = band(2.15, CREAM, .065) + band(1.8, Paint('#F2C77E', .8), .075)
    for share in (i / 9 + .06 for i in range(1, 9)):
        side += _arrow(*place(share), math.degrees(math.atan2(-way(share).x, way(share).y)), 1.15)
    return both_sides(side)


def radar_tower():
    return lathe([(0, 1.5), (.5, 1.5), (.6, 1), (2.2, .6), (2.3, .8), (2.6, .8)], WHITE.satin(), 12, smooth=40)


def radar_dish():
    dish = lathe([(0, .3), (.3, 1.3), (.9, 2), (1, 1.9), (.5, 1.2), (.3, .1)], WHITE.satin(), 16, smooth=60)
    dish.repaint(lambda p: YELLOW.satin() if p.z > .9 else None)
    dish += tube([(0, 0, .3), (0, 0, 1.7)], .09, INK) + lump(.26, .26, .26, ORANGE.glowing(.35), 8, 5).at(0, 0, 1.8)
    return dish.turn(50).at(0, 0, .8) + disc_post(.35, .9, GREY_DARK, 8)


MODELS = {
    'Apron': as_seen(apron),
    'Stand': as_seen(stand),
    'Bay': as_seen(bay),
    'Guides': as_seen(guides),
    'Tree': lambda: tree(GREEN),
    'BlossomTree': lambda: tree(PINK),
    'RadarTower': radar_tower,
    'RadarDish': radar_dish,
}
