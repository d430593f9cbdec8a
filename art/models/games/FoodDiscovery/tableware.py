"""Dishes and tools of the foods that end on a plate.

Like those foods they are built as the player sees them, with y leading away, and turned round by turned_round().
Dishes have a radius of 1; the tools are shown at a tenth of their size.
"""
from mathutils import Vector
from paint import *
from shape import *

CHINA = WHITE.satin()
BLADE = Paint('#DDE6EE', .3)


def seen_at(x, y, z):
    return (-x, -y, z)


def leaf(length, width, paint, rib, arch=.2, steps=6):
    """Runs along +x from the origin, and arches upwards."""
    def row(t):
        half, height = width / 2 * max(sin(pi * t ** .75), .05), arch * length * sin(pi * t)
        across = ((-1, .3), (-.12, .1), (.12, .1), (1, .3), (0, -.15))
        return [(length * t, half * y, height + half * z) for y, z in reversed(across)]
    blade = sheet([row(i / steps) for i in range(steps + 1)], paint, smooth=70)
    for face in blade.faces[2:5 * steps:5]:
        face.paint = rib
    return blade


def dish(outside, inside, sides=40):
    """White with a teal rim. Its profile leads up the outside to the rim, and down the inside."""
    (height, _) = outside[-1]
    rim = [outside[-1], (height + .03, 1), (height + .06, .97), (height + .05, .9), inside[0]]
    open_ends = {'bottom': False, 'top': False}
    return (lathe(outside, CHINA, sides, top=False) + lathe(rim, TEAL.satin(), sides, smooth=80, **open_ends)
            + lathe(inside, CHINA, sides, bottom=False))


def flat_plate():
    return dish([(0, .62), (.04, .72), (.2, .98)], [(.23, .87), (.11, .74), (.08, .66)])


def deep_plate():
    return dish([(0, .55), (.05, .68), (.25, .87), (.5, .99)], [(.52, .89), (.28, .8), (.12, .68), (.08, .58)])


def sundae_dish():
    """With a wafer, a cherry and mint around the place of the ball."""
    cup = dish([(0, .55), (.05, .55), (.12, .3), (.2, .4), (.28, .78), (.42, .98)], [(.45, .88), (.36, .78), (.33, .68)])
    wafer = lathe([(i * .13, .1) for i in range(10)], WOOD_LIGHT, 8)
    wafer.repaint(lambda p: WOOD_DARK if int(p.z / .13) % 2 else None)
    cherry = lump(.17, .17, .16, RED.glossy()) + tube([(0, 0, .1), (.03, .02, .26), (.12, .05, .36)], .022, GREEN_DARK, 5)
    mint = join(leaf(.42, .26, GREEN, MINT).turn(y=-20, z=turn) for turn in (125, 190))
    return turned_round(cup + wafer.turn(-25, 28).at(.42, .38, .35) + cherry.at(.58, -.42, .52)
                        + mint.at(-.5, -.25, .42))


def table_knife():
    """Its edge lies along y through the origin, and its handle points at the player."""
    outline = [(-.3, 0), (.14, 0), (.25, .025), (.33, .08), (.37, .16), (-.3, .16)]
    blade = plate(outline, .016, BLADE, .006) + plate([(-.3, -.004), (.14, -.004), (.25, .021), (.2, .035), (-.3, .035)], .019, WHITE, .006)
    handle = box(.33, .095, .065, CORAL.satin(), .028, 2).at(-.46, .11, 0) + box(.035, .125, .075, GREY.glossy(), .014).at(-.3, .105, 0)
    handle += join(lump(.016, .016, .037, CREAM, 6, 4).at(x, .11, 0) for x in (-.42, -.53))
    return turned_round((blade + handle).turn(90, 0, 90))


def scoop():
    """A bowl about the origin that opens along +y."""
    def arc(radius, angles):
        return [(-radius * cos(radians(a)), radius * sin(radians(a))) for a in angles]
    angles = (6, 22, 38, 54, 68, 80)
    bowl = lathe(arc(.106, angles) + [(-.012, .1)] + arc(.096, angles[::-1]), BLADE, 24, smooth=100).turn(-90)
    along = Vector((-.82, -.28, .5))
    neck = tube([along * .105, along * .2], .014, BLADE, 8)
    grip = tube([along * t for t in (.17, .19, .29, .33)], [.02, .026, .03, .027], CORAL.satin(), 10)
    return turned_round(bowl + neck + grip)


def oil_bottle():
    """Its mouth is the origin."""
    glass = lathe([(-.4, .07), (-.38, .09), (-.2, .09), (-.12, .035), (-.04, .03)], YELLOW.glossy(), 12)
    label = lathe([(-.34, .093), (-.24, .093)], CREAM, 12)
    return glass + label + lathe([(-.05, .037), (-.02, .037), (0, .015)], CORAL.satin(), 12)


MODELS = {
    'FlatPlate': flat_plate,
    'DeepPlate': deep_plate,
    'SundaeDish': sundae_dish,
    'TableKnife': table_knife,
    'Scoop': scoop,
    'OilBottle': oil_bottle,
}
