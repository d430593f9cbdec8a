"""The apron above the clouds, what is painted on it, and the radar at its edge."""
import random

from paint import *
from shape import *

from .obstacles import as_seen

SLABS = [Paint(color, .8) for color in ('#F2D49E', '#F5DCAE', '#EECB90', '#F7E2BA')]
JOINT = Paint('#DDB06C', .8)
PAD = Paint('#4A88D4', .8)
ROAD = Paint('#3F6CB0', .8)
LAWN = Paint('#5CC878', .8)
MARK = Paint('#F4F4F4', .8)
SLAB = 5.875
HALF_WIDTH, FAR_EDGE, ROAD_EDGE = 4 * SLAB, 32, -26.75


def mark(width, depth, x, y, paint=MARK):
    return cutout(rounded_outline(width, depth, min(width, depth) * .49, 2), paint).at(x, y, .04)


def _slabs(columns, far, rows):
    dice = random.Random(rows)
    return join(cutout(rounded_outline(SLAB - .14, SLAB - .14, .2, 1), dice.choice(SLABS))
                .at(SLAB * (i + .5 - columns / 2), far - SLAB * (j + .5), 0) for i in range(columns) for j in range(rows))


def _compass():
    """Inlaid in pale colours, so that nobody takes it for an obstacle."""
    clay, pale, peach = Paint('#E8925C', .8), Paint('#F8EEDC', .8), Paint('#F2B85A', .8)
    whole = fan(circle(10.4, 48), clay) + fan(circle(9.7, 48), pale).at(0, 0, .004) + fan(circle(8.3, 48), Paint('#F9DDB4', .8)).at(0, 0, .008)
    whole += join(cutout(circle(.3, 8), clay).at(9, 0, .008).turn(z=15 * i) for i in range(24))
    for i in range(8):
        length, paint, z = (6.2, peach, .012) if i % 2 else (8.2, clay, .016)
        point = cutout([(0, 0), (1.5, 1.5), (0, length)], paint) + cutout([(0, 0), (-1.5, 1.5), (0, length)], pale)
        whole += point.turn(z=45 * i).at(0, 0, z)
    return whole.at(0, 0, .005)


def _bed(length, seed):
    """A strip of lawn along x, with bushes and flowers."""
    dice = random.Random(seed)
    bed = box(length, 2.1, .3, CREAM, .1) + box(length - .5, 1.6, .4, LAWN, .1)
    places = int(length / 1.25)
    for i in range(places):
        x = 1.25 * (i + .5 - places / 2)
        if i % 4 == 1:
            bed += dome(.95, .9, 1.2, (GREEN, GREEN_DARK)[i // 4 % 2], 8).at(x, 0, .2)
        else:
            flower = fan(star(.5, .68), dice.choice((WHITE, PINK, YELLOW))) + cutout(circle(.17, 5), ORANGE).at(0, 0, .02)
            bed += flower.turn(z=dice.uniform(0, 72)).at(x, dice.uniform(-.3, .3), .3)
    return bed


def _taxiway():
    """The band on which the planes stand, with a chequered edge."""
    near = 16.6
    band = panel(2 * HALF_WIDTH, FAR_EDGE - near, Paint('#6FB0E8', .8)).at(0, (FAR_EDGE + near) / 2, .008)
    return band + join(panel(SLAB / 4, .7, (PAD, MARK)[i % 2]).at(SLAB / 4 * (i - 15.5), near, .014) for i in range(32))


def _terminal():
    """The pavement beyond the service road, and the roof that tall screens show."""
    kerb = ROAD_EDGE - 5.5
    whole = box(80, 20, .5, LAWN, .12).at(0, kerb - 10, 0)
    whole += join(mark(3.2, .5, 0, ROAD_EDGE - 1.1 - .85 * i).at(0, 0, .01) for i in range(5))
    whole += standing_box(31, 16, 2.6, CREAM, .4, 2).at(0, kerb - 11.6, 0)
    whole += standing_box(29, 14, 2.7, TEAL_WALL, .1).at(0, kerb - 11.6, 0)
    awning = join(box(.9, 3, .3, (CORAL, WHITE)[i % 2].satin(), .12).at(.88 * i, 0, 0) for i in range(-3, 4))
    whole += awning.turn(-14).at(0, kerb - 2.3, 2)
    skylight = box(5.4, 3.4, .5, WHITE, .15) + join(box(1.45, 2.8, .56, SKY.glossy(), .05).at(1.65 * i, 0, 0) for i in (-1, 0, 1))
    whole += join(skylight.copy().at(6.8 * (i - 1.5), kerb - y, 2.8) for i in range(4) for y in (7.2, 11.8))
    shrub = disc_post(.95, .8, WHITE, 12, .12) + lump(.8, .8, .7, GREEN_DARK, 9, 5).at(0, 0, 1.1)
    return whole + both_sides(join(shrub.copy().at(x, kerb - 1.8, 0) for x in (5.2, 9.4, 13.6, 17.8)))


def apron():
    """A pier that reaches out from the terminal, with a service road between the two."""
    length = FAR_EDGE - ROAD_EDGE
    whole = _slabs(8, FAR_EDGE, 10) + _terminal()
    whole += _taxiway() + _compass().scale(.6, .6, 1).at(0, -8.6, 0)
    whole += both_sides(_bed(40, 2).turn(z=90).at(HALF_WIDTH - 1.6, -4.4, 0))
    whole += box(2 * HALF_WIDTH, length, 2, JOINT, 0).at(0, ROAD_EDGE + length / 2, -1.04)
    whole += box(80, 20, 2, JOINT, 0).at(0, ROAD_EDGE - 10, -1.04) + box(80, 5.4, .04, ROAD, 0).at(0, ROAD_EDGE - 2.75, -.02)
    whole += join(mark(2, .25, 4 * i, ROAD_EDGE - 2.75) for i in range(-9, 10) if i)
    whole += join(mark(80, .22, 0, ROAD_EDGE - y) for y in (.35, 5.15))
    whole += box(2 * HALF_WIDTH + 1.4, 1.4, 1, SAND, .25).at(0, FAR_EDGE, 0)
    whole += both_sides(box(1.4, length, .98, SAND, .25).at(HALF_WIDTH, ROAD_EDGE + length / 2, 0))
    return whole + both_sides(rounded_body(7.4, 4.6, 2, [(-1, 0), (.35, 0), (.55, .2)], SAND).at(HALF_WIDTH - 2.9, FAR_EDGE - 1.5, 0))


def stand():
    """Round a plane whose nose is towards the viewer."""
    corner = mark(2, .22, 3.8, 5.6) + mark(.22, 2, 4.7, 4.7)
    pad = cutout(rounded_outline(9.9, 11.9, .5), PAD).at(0, 0, .02)
    return (pad + both_sides(corner + corner.copy().scale(1, -1, 1)) + mark(.26, 11, 0, -.4, YELLOW)
            + mark(2.6, .26, 0, -5.9, YELLOW).at(0, 0, .01))


def bay():
    pad = cutout(rounded_outline(6.8, 9, .1, 1), PAD).at(0, -.2, .02)
    return pad + both_sides(mark(.22, 9, 3.4, -.2)) + mark(7, .22, 0, -4.7).at(0, 0, .01)


def _arrow(x, y, degrees, size=1):
    return cutout([(0, 1.1), (-1, -.6), (0, -.2), (1, -.6)], ROAD).scale(size).turn(z=degrees).at(x, y, .04)


def guides():
    """Dashes from the two buses of the first level to its planes."""
    def place(share):
        return Vector((5 + share + 5.5 * sin(pi * share) ** 2, -15 + 31 * share))

    side = Shape()
    for i in range(11):
        here, way = place(i / 10.4), place(i / 10.4 + .01) - place(i / 10.4)
        degrees = math.degrees(math.atan2(-way.x, way.y))
        side += _arrow(*here, degrees, 1.2) if i == 10 else mark(.5, 1.7, 0, 0, ROAD).turn(z=degrees).at(*here, 0)
    return both_sides(side)


def roundabout():
    """Dashes and arrows that lead anticlockwise round the fuel truck."""
    whole = Shape()
    for i in range(24):
        t = 2 * pi * i / 24
        x, y, degrees = 7.9 * cos(t), 7.9 * sin(t), math.degrees(t)
        whole += _arrow(x, y, degrees, .9) if i % 4 == 0 else mark(.28, 1.1, 0, 0, ROAD).turn(z=degrees).at(x, y, 0)
    return whole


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
    'Roundabout': as_seen(roundabout),
    'RadarTower': radar_tower,
    'RadarDish': radar_dish,
}
