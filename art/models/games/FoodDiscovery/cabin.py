"""The seat in front, its tray, the trolley and the floor. The scene shows them at a tenth of this size.

A seat's heights are the scene's own; y = 0 is the plane of the tray's hinge, and the passenger sits towards -y.
"""
from math import cos, pi, sin

from paint import *
from shape import *

FLOOR = -4
HINGE = -.8
PLASTIC = ICE.satin()
SHADE = Paint('#B9D3DC')
SCREEN = Paint('#3FB2E6', .3, .25)

PLANE = [(1, 0), (.8, .14), (.3, .16), (-.15, .9), (-.42, .9), (-.2, .16), (-.62, .13), (-.8, .42), (-1, .42), (-.88, 0)]
PLANE += [(x, -y) for x, y in PLANE[-2:0:-1]]


def plane_mark(size, paint):
    """A flat plane that flies along x."""
    return cutout([(x * size, y * size) for x, y in PLANE], paint)


def patch(width, depth, radius, paint):
    return cutout(rounded_outline(width, depth, radius), paint)


def frame(outline, y, radius, paint):
    return tube([(x, y, z) for x, z in outline], radius, paint, 6, closed=True)


def seat_cloth():
    """All of a seat that is covered with cloth; the level brings the picture."""
    back = rounded_body(3.7, 5.25, .6, [(-.55, .15), (-.4, 0), (.06, 0), (.16, .04), (.2, .14)], PICTURE, 5)
    head = box(2.3, .8, .85, PICTURE, .32, 4).at(0, .55, 2.42)
    cushion = box(3.5, 2.6, .7, PICTURE, .28, 2).at(0, 2.1, -2.3)
    return (stood_up(back, 0, .35, -.48) + head + cushion).map_sides(.8)


def head_cloth():
    """Hangs over the headrest."""
    path = [(.132, 2.17), (.132, 2.53), (.16, 2.66), (.235, 2.77), (.345, 2.84), (.47, 2.862), (.8, 2.85)]
    cloth = sheet([[(x, y, z) for x in (-.7, .7)] for y, z in path], CREAM, closed=False, smooth=80)
    cloth += both_sides(tube([(.7, y, z) for y, z in path], .028, CORAL, 5))
    for i in range(7):
        cloth += stood_up(fan(circle(.1, 10), CREAM), -.6 + .2 * i, .131, 2.17)
    return cloth + stood_up(patch(1.4, .05, .01, CORAL), 0, .126, 2.23) \
        + plane_mark(.1, TEAL).turn(78).at(0, .135, 2.585)


def net_pocket():
    magazine = box(1.05, .05, 1.2, YELLOW, .02) + stood_up(fan(circle(.27, 14), CORAL), 0, -.03, .2) \
        + stood_up(plane_mark(.2, WHITE).turn(z=25), 0, -.035, .2)
    card = box(.85, .03, 1.1, WHITE, .01) + stood_up(patch(.85, .22, .01, TEAL), 0, -.02, .42)
    pocket = magazine.turn(y=-7).at(-.45, .07, -1.95) + card.turn(y=9).at(.55, .1, -2)
    left, right, low, high, step = -1.3, 1.3, -2.7, -1.9, .26
    for i in range(-3, 10):
        start = left + i * step
        first, last = max(start, left), min(start + high - low, right)
        pocket += both_sides(tube([(x, .01, low + x - start) for x in (first, last)], .016, CREAM, 4))
    outline = [(x, z + (low + high) / 2) for x, z in rounded_outline(right - left + .06, high - low, .12, 2)]
    return pocket + frame(outline, .03, .06, NAVY)


def seat_parts():
    """All of a seat that isn't cloth."""
    recess = frame([(x, z + .19) for x, z in rounded_outline(3.2, 2.2, .3, 4)], .1, .085, PLASTIC)
    hinges = both_sides(disc_post(.115, .42, GREY_DARK.satin(), 10, .03).turn(y=90).at(.85, .03, HINGE - .05))
    latch = stood_up(disc_post(.085, .2, GREY_DARK, 10, .02), 0, .15, 1.31) \
        + box(.4, .08, .13, CORAL.satin(), .04, 2).at(0, -.07, 1.31)
    hook = tube([(1.08, .15, 1.86), (1.08, -.02, 1.86), (1.08, -.06, 1.94)], .03, STEEL.glossy()) \
        + stood_up(disc_post(.09, .04, PLASTIC, 10), 1.08, .15, 1.86)
    keys = stood_up(plate(rounded_outline(.52, .26, .12), .06, PLASTIC, .015, back=False), -1.08, .13, 1.72)
    for x, paint in ((-1.19, YELLOW), (-.97, TEAL)):
        keys += stood_up(dome(.075, .075, .04, paint.satin(), 10), x, .09, 1.72)
    sides = both_sides(box(.2, 2.4, .22, NAVY, .08).at(1.96, 1.5, -1.1) + box(.14, .6, 1.5, GREY, .05).at(1.95, .7, -1.9)
                       + box(.2, .3, 1.2, GREY, .06).at(1.2, .55, FLOOR + .6)
                       + box(.3, 3, .1, GREY_DARK, .04).at(1.2, 1.5, FLOOR + .05))
    return recess + hinges + latch + hook + keys + sides + head_cloth() + net_pocket()


def route(share):
    """A point of the flight on the screen."""
    return -.43 + .86 * share, -.1 + .2 * sin(pi * share)


def seat_screen():
    """Lies on its back, about its middle. The plane creeps along its route."""
    body = plate(rounded_outline(1.34, .68, .12), .16, INK.satin(), .03) + patch(1.2, .55, .07, SCREEN).at(0, 0, .082)
    for x, y, width, depth in ((-.43, -.13, .15, .11), (.42, -.11, .16, .13), (.02, -.17, .09, .05)):
        island = [(width * px * (1 + .15 * (i % 2)), depth * py) for i, (px, py) in enumerate(circle(1, 8))]
        body += cutout(soften(island), MINT.glowing(.25)).at(x, y, .086)
    for i in range(11):
        is_end = i in (0, 10)
        body += fan(circle(.04 if is_end else .016, 8), (CORAL if is_end else WHITE).glowing(.25)).at(*route(i / 10), .09)

    def fly(t):
        return {'Plane': Move((*route(t), 0), (0, 0, 36 * cos(pi * t)), min(1, 25 * t, 25 * (1 - t)))}
    return Assembly(body).add('Plane', (0, 0, .096), plane_mark(.115, YELLOW.glowing(.25))).clip('Fly', 16, fly)


def hanging_tag():
    """Hangs from its origin, and sways."""
    card = plate([(-.13, -.36), (.13, -.36), (.13, -.05), (.06, .03), (-.06, .03), (-.13, -.05)], .025, YELLOW, .008)
    card += fan(circle(.03, 8), INK).at(0, -.03, .015) + plane_mark(.085, CORAL).turn(z=45).at(0, -.21, .015)
    tag = stood_up(card, 0, 0, -.13) + tube([(0, 0, .03), (0, -.02, -.15)], .014, CORAL, 4)
    return Assembly().add('Tag', (0, 0, 0), tag) \
        .clip('Sway', 2.4, lambda t: {'Tag': Move(turn=(0, 11 * sin(2 * pi * t), 0))})


def lunch_poster():
    """A burger on its plate, a drink and an ice cream, over arrows that point the way the tray opens."""
    def layers(*pieces):
        return join(cutout(outline, paint.glowing(.25)).at(x, y, .002 * i) for i, (outline, paint, x, y) in enumerate(pieces))

    def cap(width, height):
        return [(width / 2 * cos(pi * i / 10), height * sin(pi * i / 10)) for i in range(11)]

    def slab(width, height):
        return rounded_outline(width, height, height * .48)

    bun = Paint('#F2A444')
    burger = layers((slab(.74, .16), bun, 0, -.27), (slab(.8, .15), Paint('#7A4327'), 0, -.14),
                    ([(-.36, 0), (0, -.12), (.36, 0)], YELLOW, 0, -.08), (slab(.74, .08), CORAL, 0, -.04),
                    (slab(.86, .09), GREEN, 0, .03), (soften(cap(.8, .34)), bun, 0, .06),
                    *((circle(.024, 6), CREAM, x, y) for x, y in ((-.19, .2), (-.06, .29), (.04, .18), (.18, .25))))
    drink = layers((rounded_outline(.05, .3, .02), YELLOW, .04, .3),
                   ([(-.13, -.3), (.13, -.3), (.18, .18), (-.18, .18)], CORAL, 0, 0),
                   (slab(.42, .08), WHITE, 0, .2), (star(.1), CREAM, 0, -.05))
    ice = layers(([(0, -.34), (.16, .04), (-.16, .04)], bun, 0, 0), (circle(.18, 14), PINK, 0, .14),
                 (slab(.4, .1), PINK, 0, .04), (circle(.05, 8), CORAL, .02, .34))
    chevron = [(-.15, .06), (0, -.03), (.15, .06), (.15, -.03), (0, -.12), (-.15, -.03)]
    ground = layers((rounded_outline(2.6, 1.55, .16), TEAL, 0, 0), (circle(.56, 28), YELLOW, 0, .08),
                    (circle(.5, 28), CREAM, 0, .08), *((chevron, WHITE, x, y) for x in (-.9, .9) for y in (-.42, -.57)))
    return ground + (burger.at(0, .06, 0) + drink.turn(z=9).at(-.9, .14, 0) + ice.turn(z=-11).at(.9, .16, 0)).at(0, 0, .008)


def tray():
    """Its top is z = 0, and it reaches from the hinge to y = -2. Folded up, it shows its underside."""
    board = rounded_body(3, 2, .26, [(-.12, .06), (-.09, .015), (-.04, 0), (.02, 0), (.05, .025), (.05, .06), (0, .11)],
                         PLASTIC, 5, smooth=60).at(0, -1, 0)
    hollow = (fan(circle(.3, 24), SHADE).at(0, 0, .003) + hoop(.31, .02, PLASTIC, 24, 4)).at(.7, -.5, 0)
    grip = box(1, .2, .14, YELLOW.satin(), .06, 2).at(0, -1.9, -.14)
    board += patch(2.64, 1.64, .16, Paint('#FFE3A0')).at(0, -1, .001) + patch(2.52, 1.52, .11, CREAM).at(0, -1, .002)
    return board + hollow + lunch_poster().turn(180).at(0, -.95, -.123) + grip


def trolley():
    """Its origin is the middle of its top. The drawers are pale, since the red notice of a failed video shows over them."""
    paint = CORAL.satin()
    cart = box(3, 1.3, 2.6, paint, .1, 2).at(0, 0, -1.45) + box(3.1, 1.42, .2, paint, .08, 2).at(0, 0, -.115)
    cart += plate(rounded_outline(2.86, 1.08, .08), .03, WHITE, .008, back=False).at(0, 0, -.015)
    for y in (-.46, .46):
        cart += patch(2.7, .035, .01, AQUA).at(0, y, .002)
    for x in (-.72, .72):
        for z in (-.62, -1.38, -2.14):
            cart += box(1.38, .1, .68, SAND.satin(), .04).at(x, -.66, z)
            cart += box(.5, .1, .12, SAND_DARK.satin(), .04).at(x, -.73, z + .05)
    bar = tube([(1.5, -.45, -.15), (1.72, -.45, .05), (1.76, -.33, .1), (1.76, .33, .1), (1.72, .45, .05),
                (1.5, .45, -.15)], .05, STEEL.glossy())
    wheels = join(disc_post(.16, .14, INK, 10, .03).turn(90).at(1.2, y, -2.84) for y in (-.45, .6))
    return cart + both_sides(bar + wheels)


def slippers():
    """The passenger has kicked them off. Their toes point along +y."""
    def slipper():
        sole = plate(rounded_outline(.44, 1.05, .21, 4), .08, SAND, .025, back=False).at(0, 0, .04)
        return sole + dome(.235, .34, .2, SKY, 12, 4).at(0, .21, .08) + lump(.09, .09, .08, WHITE, 8, 5).at(0, .22, .31)
    return slipper().at(-.3, 0, 0) + slipper().turn(z=-22).at(.36, -.12, 0)


def aisle():
    """The trolley's way, between two strips of guide lights."""
    way = patch(30, 2, .01, NAVY).at(0, -2.3, .01)
    for y in (-1.3, -3.3):
        way += patch(30, .2, .01, GREY).at(0, y, .02)
        way += join(patch(.4, .09, .04, CREAM.glowing(.3)).at(x * .8, y, .03) for x in range(-8, 9))
    return way


def curtain():
    """Ends the cabin ahead."""
    pleats = [(i * .2, 12 + .22 * sin(i * pi / 3)) for i in range(-60, 61)]
    return sheet([[(x, y, z) for x, y in pleats] for z in (0, 12)], TEAL, closed=False, smooth=80)


def floor():
    carpet = panel(30, 26, PICTURE).map_flat(tile=1.3).at(0, 1, 0)
    return carpet + aisle() + curtain()


MODELS = {
    'SeatCloth': seat_cloth,
    'SeatParts': seat_parts,
    'SeatScreen': seat_screen,
    'HangingTag': hanging_tag,
    'FoldingTray': tray,
    'Trolley': trolley,
    'Slippers': slippers,
    'Floor': floor,
}
