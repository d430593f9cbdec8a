"""The lagoon and its shore. Places are given as the player sees them, x to the right and y away; height 0 is the
walkway's."""
import random

from paint import *
from shape import *

WATER, BEACH = -.75, -.35
FOAM = Paint('#F2FDFC')
WAVE_MARK = Paint('#8FE3E4')
WET_SAND = Paint('#E9C890')
STONES = (Paint('#C9A99A'), Paint('#B39288'))
WAVE_PERIOD = 36    # the marks repeat along x; the scene lets them drift that far


def water():
    return turned_round(panel(160, 150, WHITE).at(0, 45, WATER))


def wave_marks():
    chance = random.Random(4)
    ripple = [(x / 4, .16 * abs(sin(pi * x / 4))) for x in range(-4, 5)]
    mark = sheet([[(x, -y * 1.6 - .09, 0) for x, y in ripple], [(x, -y * 1.6 + .09, 0) for x, y in ripple]], WAVE_MARK,
                 closed=False)
    marks = Shape()
    for row in range(26):   # larger and farther apart towards the open sea
        x, y = (row * 13.7 + chance.uniform(0, 5)) % WAVE_PERIOD, -8 + row * 2 + row * row * .055
        marks += mark.copy().scale(1 + row / 26).at(x, y, WATER + .02)
    return turned_round(join(marks.copy().at(WAVE_PERIOD * i, 0, 0) for i in (-3, -2, -1, 0, 1)))


def shore_band(steps, paint, ripple=0):
    """Follows the shore; steps are (distance out to sea, height), from the land on."""
    def shore(x):
        cove = max(abs(x) - 12, 0)
        return -13.3 + .35 * cos(x * pi / 4) + min(.055 * cove * cove, cove * .8) + ripple * sin(x * 1.7)
    columns = [x * .75 for x in range(-44, 45)]
    return sheet([[(x, shore(x) + out, z) for x in columns] for out, z in steps], paint, closed=False, smooth=180)


def palm(height, lean):
    bend = [(lean * t * t, 0, height * t) for t in (0, .3, .6, .85, 1)]
    crown = join(lump(.42, .42, .45, WOOD_DARK, 6, 4).at(.5, 0, -.35).turn(z=120 * i) for i in range(3))
    for i in range(8):
        spine = ((0, 0, .1), (1.1, .65, .6), (2.3, .7, .8), (3.3, .1, .55), (4, -.8, .04))
        leaf = sheet([[(side * wide, out, z - .3 * wide * abs(side)) for side in (-1, 0, 1)] for out, z, wide in spine],
                     (GREEN, GREEN_DARK)[i % 2], closed=False, smooth=25)
        crown += leaf.scale(1 - .15 * (i % 2)).turn(z=45 * i + 10)
    return tube(bend, [.6, .45, .38, .33, .3], WOOD, 7) + crown.at(*bend[-1])


def parasol(paint):
    shade = lathe([(3, 2.5), (3.6, 1.6), (4, .1)], WHITE, 12, smooth=20, bottom=False)
    shade.repaint(lambda p: paint if int(math.degrees(math.atan2(p.y, p.x)) // 30) % 2 else None)
    return (shade + tube([(0, 0, 0), (0, 0, 4.2)], .11, WOOD, 5)).turn(y=8)


def towel(paint):
    return join(box(2.2, .7, .08, (paint, WHITE)[i % 2], 0).at(0, .7 * (i - 2), .04) for i in range(5))


def starfish(paint):
    return plate(soften(star(.8, .42)), .25, paint, .08, back=False).at(0, 0, .05)


def swim_ring():
    """For a figure, in its measure."""
    ring = hoop(.31, .085, PINK.satin(), 20, 7)
    return ring.repaint(lambda p: WHITE.satin() if int(math.degrees(math.atan2(p.y, p.x)) // 36) % 2 else None)


def beach():
    sand = shore_band([(-45, BEACH), (-1.6, BEACH)], SAND)
    sand += shore_band([(-1.6, BEACH), (-.7, BEACH - .08), (.5, WATER - .1)], WET_SAND)
    return turned_round(sand)


def surf():
    foam = turned_round(shore_band([(-.6, WATER + .04), (.75, WATER + .04)], FOAM, .14))
    line = turned_round(shore_band([(1.35, WATER + .03), (1.52, WATER + .03)], FOAM, .2))

    def lap(t):
        return {'Foam': Move(at=(0, .28 * sin(2 * pi * t), 0)), 'Line': Move(at=(0, .45 * sin(2 * pi * t - .8), 0))}
    return Assembly().add('Foam', (0, 0, 0), foam).add('Line', (0, 0, 0), line).clip('Lap', 3.5, lap)


def beach_things():
    things = parasol(CORAL).at(-.6, -33, 0) + towel(TEAL).turn(z=-20).at(2.8, -31, 0)
    things += parasol(TEAL).at(18.5, -20, 0) + towel(CORAL).turn(z=25).at(-17.5, -19, 0)
    for x, y, turn, height in ((-17.4, -15.4, 110, 6), (17.6, -14.6, 50, 5.5), (-17, -33, 110, 6),
                               (16, -29, 60, 6.5), (-22, -12, 20, 7)):
        things += palm(height, 1.4).turn(z=turn).at(x, y, 0)
    for x, y, paint in ((6, -26.6, PINK), (-7.6, -27, CORAL), (7.6, -32, CORAL)):
        things += starfish(paint).turn(z=x * 30).at(x, y, 0)
    return turned_round(things.at(0, 0, BEACH))


def foam_patch(radius, sides=18):
    outline = [(x * (1 + .05 * sin(i * 2.1)), y * (1 + .05 * cos(i * 1.7)))
               for i, (x, y) in enumerate(circle(radius, sides))]
    return fan(outline, FOAM).at(0, 0, WATER + .05)


def rock():
    """About 2 in radius."""
    chance = random.Random(2)
    whole = foam_patch(2.2)
    for i, (x, y, size) in enumerate(((-.3, .2, 1.5), (1.05, -.6, .9), (-.6, -1.25, .6))):
        stone = lump(size, size * .9, size * 1.1, STONES[i % 2], 7, 5)
        stone.points = [p * chance.uniform(.88, 1.08) for p in stone.points]
        whole += stone.repaint(lambda p: GREEN if i == 0 and p.z > 1.15 else None).at(x, y, WATER + .2)
    return whole


def islet():
    sand = lathe([(WATER - .1, 6), (BEACH, 5.1)], WET_SAND, 18, bottom=False, top=False, smooth=180)
    sand += lathe([(BEACH, 5.1), (.3, 3), (.5, .5)], SAND, 18, bottom=False, smooth=180)
    return sand + foam_patch(6.4, 24) + palm(6, 2).at(.8, 0, 0) + palm(4.4, 2).turn(z=170).at(-1, .6, 0)


def jetty():
    """Begins at its origin, where a walkway ends; its gangway leads up to a plane's door, 7.5 farther out."""
    paint = YELLOW.main().satin()
    whole = join(box(4.4, .76, .3, (ICE, STEEL)[i % 2], .07).at(0, .35 + .8 * i, -.15) for i in range(6))
    whole += box(1.9, 3, .16, paint, .05).turn(10).at(0, 6, .2)
    for y in (.4, 4.4):
        post = disc_post(.3, 1.7, GREY_DARK, 7, .05).at(0, 0, -1) + lump(.42, .42, .36, paint, 8, 4).at(0, 0, .85)
        whole += both_sides((post + foam_patch(.6, 8)).at(2.3, y, 0))
    return turned_round(whole)


MODELS = {
    'Water': water,
    'WaveMarks': wave_marks,
    'Beach': beach,
    'Surf': surf,
    'BeachThings': beach_things,
    'Rock': rock,
    'Islet': islet,
    'Jetty': jetty,
    'SwimRing': swim_ring,
}
