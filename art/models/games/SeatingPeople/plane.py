"""A toy plane with its roof lifted off. It is built with the tail at -y, and turned round at the end, so that x and y
here are x and z in the game. The floor is at height 0, the middle of the aisle at x 0."""
from math import atan2, cos, degrees, radians, sin

from paint import *
from shape import *

TAIL, BACK, FRONT = -9., 3.7, 16.       # the open cabin lies between BACK and FRONT
DOOR_WIDTH, DOOR_HEIGHT = 1.16, 1.85
# The inside of a wall, from the floor up: (x, height). It leans outwards, so that it is seen from above.
WALL = [(1.84, 0), (1.90, .14), (2.02, .42), (2.13, .72), (2.17, .92)]
RIM = WALL[-1][1]
SKY_GLASS = Paint('#3FB2E6').glossy().glowing(.3)
HULL = WHITE.satin()


def along(profile, paint, back=BACK, front=FRONT):
    """A profile of (x, height) drawn along the cabin. One that runs to the right shows its upper side."""
    return sheet([[(x, y, z) for x, z in profile] for y in (back, front)], paint, closed=False)


def floor():
    return turned_round(panel(3.7, FRONT, PICTURE).at(0, FRONT / 2, 0).map_flat('xy', 1.23))


def floor_line():
    """One unit wide. Its picture repeats with every unit of its length."""
    strip = panel(1, FRONT, PICTURE).at(0, FRONT / 2, 0)
    return turned_round(strip.mapped(lambda p: (p.x + .5, p.y)))


def walls():
    """All white: the game gives them their colour and their panels."""
    sides = both_sides(along(WALL, PICTURE).mapped(lambda p: (p.y / 1.2, p.z / RIM)))
    half = [(DOOR_WIDTH / 2, DOOR_HEIGHT), (DOOR_WIDTH / 2, 0)] + WALL \
        + [(2.2 * cos(radians(a)), RIM + 1.3 * sin(radians(a))) for a in range(10, 90, 10)]
    bulkhead = cutout(half + [(-x, z) for x, z in half[::-1]], PICTURE).turn(90, 0, 180).at(0, BACK, 0)
    return turned_round(sides + bulkhead.mapped(lambda p: (p.x / 1.2 + .5, p.z / 2.3)))


def on_wall(shape, y):
    """Lays what shows its upper side onto the right wall."""
    (low_x, low_z), (high_x, high_z) = WALL[1], WALL[3]
    return shape.turn(y=-degrees(atan2(high_z - low_z, high_x - low_x))).at(2.04, y, .52)


def window():
    return fan(circle(.24, 14), SKY_GLASS) + hoop(.25, .045, WHITE.satin().glowing(.15), 14, 4) \
        + fan(circle(.07, 8), WHITE.glowing(.4)).scale(.8, 1.7, 1).at(-.06, .04, .004)


def tail():
    """The part that still has its roof. The queue waits under it."""
    def arch(y):
        return [(2.36 * cos(radians(a)), y, .7 + 1.6 * sin(radians(a))) for a in range(210, -31, -15)]
    shell = sheet([arch(y) for y in (TAIL, BACK - 1.1, BACK - .8, BACK - .5, BACK)], HULL, closed=False)
    shell = shell.repaint(lambda p: TEAL.satin() if p.y > BACK - .5 else CORAL if BACK - 1.1 < p.y < BACK - .8 else None)
    return shell + tube([(x * .975, y, z - .02) for x, y, z in arch(BACK)[2:-2]], .1, TEAL.satin(), 6)


def wing():
    blade = plate(soften([(1.6, 8.3), (7.6, 6.6), (7.8, 8.), (1.6, 12.6)], 2), .22, HULL, .07, back=False)
    stripe = cutout([(3.5, 8.15), (4.1, 7.98), (4.1, 10.5), (3.5, 10.95)], TEAL.satin()).at(0, 0, .113)
    engine = lathe([(0, .25), (.3, .42), (1.2, .46), (1.45, .38), (1.3, .3)], YELLOW.satin(), 14).turn(-90)
    return (blade + stripe + engine.at(3.4, 10.7, -.4)).at(0, 0, -.14)


def curtain():
    """Drawn aside from the doorway that the passengers come through."""
    whole = tube([(-.85, .1, DOOR_HEIGHT), (.85, .1, DOOR_HEIGHT)], .035, YELLOW.glossy())
    for i in range(3):
        fold = tube([(.48 + .13 * i, 0, DOOR_HEIGHT), (.56 + .09 * i, .02, 1.2), (.64 + .05 * i, 0, .7),
                     (.58 + .1 * i, 0, .05)], [.08, .075, .05, .075], (CORAL, CORAL_DARK)[i % 2], 6)
        whole += both_sides(fold).at(0, .1, 0)
    for i in range(-3, 4):
        whole += lump(.13, .07, .27, (CORAL_DARK, CORAL)[i % 2], 8, 5).at(.2 * i, .17, DOOR_HEIGHT - .2)
    return whole


def hull():
    side = along([(2.15, RIM - .02), (2.17, RIM + .04), (2.30, RIM + .04), (2.36, RIM - .04), (2.4, .4),
                  (2.2, -.3)], HULL)
    side += along([(2.20, RIM + .044), (2.27, RIM + .044)], TEAL.satin())
    side += along([(1.78, .002), (1.79, .07), (1.89, .15)], TEAL_DARK) + along([(1.89, .15), (1.925, .24)], CORAL)
    for i in range(8):
        y = 4.4 + 1.2 * i
        side += on_wall(window(), y) + on_wall(dome(.1, .07, .06, LAMP, 8).at(.2, 0, 0), y + .6)
    side += wing()
    return turned_round(both_sides(side) + tail() + curtain().at(0, BACK, 0))


def bag(paint, kind):
    if kind % 3 == 2:
        return lump(.14, .24, .14, paint, 8, 5) + box(.2, .05, .26, CREAM, .02)
    return box(.25, .44, .26, paint.satin(), .05) + box(.265, .06, .275, (YELLOW, CREAM)[kind % 2], .02)


def lockers():
    """Open bins on top of the walls, with their lids turned outwards."""
    paints = (TEAL, YELLOW, PINK, GREEN, BLUE, ORANGE, MINT)
    whole = Shape()
    for i, (side, y) in enumerate((side, y) for side in (-1, 1) for y in (4.9, 7, 9.1, 11.2)):
        locker = rounded_body(.4, 1.8, .1, [(0, .05), (.06, 0), (.24, 0), (.24, .04), (.08, .05)], CREAM, 2)
        locker += box(.2, 1.7, .04, SAND_DARK, .018).turn(y=-50).at(.24, 0, .28)
        for j in range(3):
            stowed = bag(paints[(3 * i + j * 2) % 7], i + j).turn(z=(i * 7 + j * 11) % 14 - 7)
            locker += stowed.at(0, (j - 1) * .54, .22)
        whole += locker.at(2.33, y, RIM).scale(side, 1, 1)
    return turned_round(whole)


def litter():
    """A squashed cup, a peel and crumpled paper."""
    cup = lathe([(0, .06), (.2, .085), (.2, .07), (.05, .05)], WHITE, 8).turn(80, 0, 30).at(.18, .1, .07)
    peel = join(tube([(0, 0, .07), (.09, 0, .03), (.19, 0, .025)], [.035, .04, .015], YELLOW, 4).turn(z=a)
                for a in (0, 110, 230)).at(-.16, -.12, 0)
    paper = lump(.08, .07, .07, CREAM, 5, 3).at(-.12, .24, .06) + lump(.06, .07, .06, PINK, 5, 3).at(.2, -.24, .05)
    return cup + peel + paper


MODELS = {'Floor': floor, 'FloorLine': floor_line, 'Walls': walls, 'Hull': hull, 'Lockers': lockers, 'Litter': litter}
