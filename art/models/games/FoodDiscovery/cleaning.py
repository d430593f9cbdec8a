"""The dirt on a tray, and what cleans it. The scene shows them at a tenth of this size."""
from math import cos, pi, sin, sqrt

from paint import *
from shape import *


def spray_bottle():
    """Its nozzle is 0.85 high, and points along +x in the game."""
    paint = TEAL.satin()
    bottle = lathe([(0, .15), (.03, .19), (.12, .2)], paint, 14, top=False)
    bottle += lathe([(.12, .2), (.36, .195)], WHITE, 14, bottom=False, top=False)
    bottle += lathe([(.36, .195), (.46, .17), (.58, .085), (.68, .075)], paint, 14, bottom=False)
    drop = [(0, .1), (-.045, .02), (-.06, -.03), (-.035, -.075), (.035, -.075), (.06, -.03), (.045, .02)]
    bottle += join(cutout(drop, TEAL, 2.5).turn(90).at(0, -.203, .235).turn(z=a) for a in (0, 90, 180, 270))
    bottle += disc_post(.1, .09, YELLOW.satin(), 12, .02).at(0, 0, .66)
    bottle += box(.42, .17, .18, CORAL.satin(), .06, 2).at(-.03, 0, .84)
    bottle += disc_post(.065, .09, YELLOW.satin(), 10, .02).turn(y=-90).at(-.23, 0, .85)
    return bottle + tube([(-.16, 0, .77), (-.19, 0, .66), (-.25, 0, .58)], [.04, .036, .03], CORAL_DARK.satin())


def sponge():
    pad = rounded_body(.66, .44, .1, [(0, .02), (.02, 0), (.07, 0)], GREEN)
    foam = rounded_body(.66, .44, .1, [(.07, 0), (.19, 0), (.23, .02), (.245, .06)], YELLOW, bottom=False)
    for x, y, radius in ((-.18, .06, .045), (-.05, -.08, .03), (.08, .07, .035), (.19, -.05, .045), (-.2, -.09, .02),
                         (-.05, .1, .018), (.07, -.05, .016)):
        foam += fan(circle(radius, 9), ORANGE).at(x, y, .247)
    return (pad + foam).turn(z=90)


def wobble(angle, waves):
    """How far an outline reaches that is 1 on average; waves are (count, height, shift)."""
    return 1 + sum(height * sin(count * angle + shift) for count, height, shift in waves)


def mound(width, depth, height, waves, paint, sides, levels):
    """A low heap with a wavy outline, whose rings enclose equal areas."""
    rows = []
    for i in range(levels):
        share = sqrt(1 - i / (levels - .7))
        angles = (2 * pi * j / sides for j in range(sides))
        rows.append([(width * share * wobble(a, waves) * cos(a), depth * share * wobble(a, waves) * sin(a),
                      height * sqrt(1 - share ** 6)) for a in angles])
    return sheet(rows, paint, bottom=False, smooth=180)


def drops(paint, *places):
    return join(dome(radius, radius, radius * .8, paint, 8).at(x, y, 0) for x, y, radius in places)


def gravy():
    paint = WOOD_DARK.glossy()
    return mound(.19, .17, .07, [(5, .2, 0), (2, .1, 1)], paint, 30, 4) + drops(paint, (.27, .12, .04), (-.2, -.19, .03))


def yoghurt():
    paint = PINK.glossy()
    return mound(.2, .14, .065, [(3, .2, 1), (7, .13, 0)], paint, 35, 4) \
        + drops(paint, (-.27, .08, .04), (.1, -.21, .035), (.25, .14, .025))


def mashed_peas():
    paint = Paint('#8DB63C').satin()
    return mound(.17, .17, .05, [(4, .16, .5), (6, .08, 0)], paint, 24, 3) \
        + drops(GREEN.satin(), (.04, .04, .055), (-.06, 0, .05), (.03, -.07, .045)).at(0, 0, .05) \
        + drops(GREEN.satin(), (.25, -.08, .045))


def puddle():
    """Its many vertices sink one by one under the sponge."""
    return mound(.56, .38, .035, [(3, .13, .6), (5, .08, 2), (2, .06, 0)], ORANGE.glossy(), 40, 13)


MODELS = {
    'SprayBottle': spray_bottle,
    'Sponge': sponge,
    'Gravy': gravy,
    'Yoghurt': yoghurt,
    'MashedPeas': mashed_peas,
    'Puddle': puddle,
}
