"""The kerb in front of the terminal, built where it stands: the vehicles stop at the origin, the crowd waits at -y."""
from paint import *
from shape import *

REACH = 10
ROAD_NEAR, ROAD_FAR = -1.4, 3.6
ASPHALT = Paint('#3F74C0')
FRONT = 4.5     # of the terminal


def paving(near, far, tile):
    columns, rows = round(REACH / tile), round((far - near) / tile)
    depth = (far - near) / rows
    return join(floor_patch(i * tile, (i + 1) * tile, near + j * depth, near + (j + 1) * depth,
                      SAND_DARK if (i + j) % 2 else Paint('#F3DAB1'))
                for i in range(-columns, columns) for j in range(rows))


def road():
    whole = floor_patch(-REACH, REACH, ROAD_NEAR, ROAD_FAR, ASPHALT)
    whole += join(floor_patch(x * 1.25 - .35, x * 1.25 + .35, 1.3, 1.42, CREAM, .004) for x in range(-7, 8))
    for y in (ROAD_NEAR - .1, ROAD_FAR + .1):
        whole += join(floor_patch(x * .5, x * .5 + .5, y - .1, y + .1, (WHITE, CORAL)[x % 2], .004)
                      for x in range(-2 * REACH, 2 * REACH))
    return whole


def flower_bed():
    """So low that nobody who lands on it seems to sink in."""
    bed = cutout(rounded_outline(2.7, .6, .29, 5), WHITE).at(0, 0, .004)
    bed += cutout(rounded_outline(2.58, .48, .23, 5), GREEN).at(0, 0, .008)
    for i in range(11):
        flower = fan(star(.1, .68), (WHITE, PINK, YELLOW)[i % 3]) + cutout(circle(.035, 6), ORANGE).at(0, 0, .004)
        bed += flower.turn(z=23 * i).at(.22 * (i - 5), .08 * (-1) ** i, .05)
    return bed


def waiting_area():
    """Painted on the paving between the belts: its arrows show as the crowd moves up."""
    def field(width, depth, radius, paint, height):
        return cutout(rounded_outline(width, depth, radius, 4), paint).at(0, -3.85, height)
    whole = field(3.66, 3.76, .36, WHITE, .004) + field(3.5, 3.6, .28, AQUA, .008)
    arrow = [(-.95, -.3), (-.95, .02), (0, .58), (.95, .02), (.95, -.3), (0, .24)]
    whole += join(cutout(arrow, WHITE).at(0, y, .012) for y in (-2.9, -3.6, -4.3, -5))
    whole += flower_bed().at(0, -6.25, 0)
    return whole + join(cutout(circle(.045, 6), YELLOW).at(x * .2, -1.76, .004) for x in range(-25, 26))


def airfield():
    whole = floor_patch(-2 * REACH, 2 * REACH, FRONT, 30, Paint('#62CC80'))
    whole += floor_patch(-2 * REACH, 2 * REACH, 7.2, 9.7, ASPHALT, .004)
    return whole + join(floor_patch(x * 1.6 - .4, x * 1.6 + .4, 8.39, 8.51, WHITE, .008) for x in range(-8, 9))


def terminal():
    glass = Paint('#2E9FDC').glossy().glowing(.25)
    whole = standing_box(2 * REACH, .5, 1.1, glass, 0).at(0, .3, 0)
    whole += standing_box(2 * REACH, .56, .12, ICE, 0).at(0, .3, 0)
    for i in range(-12, 12):
        x = i * .8 + .4
        whole += standing_box(.07, .08, 1.1, WHITE, 0).at(x, .04, 0)
        whole += cutout([(.14, .2), (.26, .2), (.56, .9), (.44, .9)], Paint('#6CC6EE', .25, .25)).turn(90).at(x, .045, 0)
        vault = rings([(-.12, .42, .2), (.7, .42, .2)], (CORAL, ORANGE)[i % 2].satin(), 10, smooth=60)
        whole += vault.turn(-90).at(x - .4, 0, 1.16)
    for x in (-2.4, 0, 2.4):
        whole += box(.86, .1, .9, TEAL_DARK, .03).at(x, 0, .45)
        whole += both_sides(box(.33, .02, .74, glass, 0).at(.19, -.055, .41)).at(x, 0, 0)
    return whole.at(0, FRONT, 0)


def forecourt():
    return paving(-9.4, ROAD_NEAR, .8) + paving(ROAD_FAR, FRONT, .8) + waiting_area() + road() + airfield() \
        + terminal()


def stop_sign():
    whole = disc_post(.17, .06, INK, 10)
    for i in range(6):
        whole += lathe([(i * .2, .045), (i * .2 + .2, .045)], (TEAL, WHITE)[i % 2], 7, bottom=False, top=False)
    board = disc_post(.3, .06, WHITE, 16) + cutout(circle(.25, 16), TEAL).at(0, 0, .063)
    board += cutout(rounded_outline(.34, .19, .04), WHITE).at(0, .02, .066)
    board += join(cutout(rounded_outline(.07, .07, .01, 1), TEAL).at(x, .045, .069) for x in (-.1, 0, .1))
    board += both_sides(cutout(circle(.04, 8), INK).at(.09, -.08, .069))
    return whole + board.turn(66).at(0, -.03, 1.36)


def belt():
    """One unit long, from a belt post towards the front."""
    return box(.03, 1, .09, VIOLET, 0).at(0, -.5, .77)


MODELS = {'Forecourt': forecourt, 'StopSign': stop_sign, 'Belt': belt}
