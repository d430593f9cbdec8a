"""The seat in front, its tray, the trolley, floor and wall. The scene shows them at a tenth of this size.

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
    back = rounded_body(3.7, 4.6, .5, [(-.25, .15), (-.1, 0), (.06, 0), (.16, .04), (.2, .14)], PICTURE, 5)
    cushion = box(3.5, 2.6, .7, PICTURE, .28, 2).at(0, 1.8, -2.3)
    return (stood_up(back, 0, .35, -.8) + cushion).map_sides(.8)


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
    hook = tube([(1.58, .17, -1.2), (1.58, -.02, -1.2), (1.58, -.06, -1.12)], .03, STEEL.glossy()) \
        + stood_up(disc_post(.09, .04, PLASTIC, 10), 1.58, .15, -1.2)
    sides = both_sides(box(.2, 2.4, .22, NAVY, .08).at(1.96, 1.5, -1.1) + box(.14, .6, 1.5, GREY, .05).at(1.95, .7, -1.9)
                       + box(.2, .3, 1.2, GREY, .06).at(1.2, .55, FLOOR + .6)
                       + box(.3, 3, .1, GREY_DARK, .04).at(1.2, 1.5, FLOOR + .05))
    return recess + hinges + hook + sides + net_pocket()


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


def pull_sign():
    """For the tray's underside, about its middle: a handle, and an arrow that nods the way the tray opens."""
    ground = patch(2.72, 1.72, .18, CORAL.glowing(.3))
    handle = tube([(-.75, .78, 0), (-.75, .8, .12), (-.66, .81, .2), (.66, .81, .2), (.75, .8, .12), (.75, .78, 0)],
                  .1, YELLOW.satin().glowing(.2), 10)
    outline = [(-.3, .55), (-.3, .02), (-.78, .02), (0, -.66), (.78, .02), (.3, .02), (.3, .55)]
    arrow = plate(outline, .05, CREAM.glowing(.45), .015, back=False)
    return Assembly(ground + handle).add('Arrow', (0, -.06, .025), arrow) \
        .clip('Nod', 1, lambda t: {'Arrow': Move((0, .1 * cos(2 * pi * t), 0))})


def tray():
    """Its top is z = 0, and it reaches from the hinge to y = -2. Folded up, it shows its underside."""
    board = rounded_body(3, 2, .26, [(-.12, .06), (-.09, .015), (-.04, 0), (.02, 0), (.05, .025), (.05, .06), (0, .11)],
                         PLASTIC, 5, smooth=60).at(0, -1, 0)
    hollow = (fan(circle(.3, 24), SHADE).at(0, 0, .003) + hoop(.31, .02, PLASTIC, 24, 4)).at(.7, -.5, 0)
    board += patch(2.64, 1.64, .16, Paint('#FFE3A0')).at(0, -1, .001) + patch(2.52, 1.52, .11, CREAM).at(0, -1, .002)
    return board + hollow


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


def bulkhead():
    """Ends the cabin ahead. A sun is painted on it, behind the head of the child in front."""
    def ray(i):
        corners = [(14 * cos(pi * k / 14), 14 * sin(pi * k / 14)) for k in (i, i + 1)]
        return cutout([(0, 0), *corners], Paint(('#7FD3EA', '#A4E2F2')[i % 2]).glowing(.3))
    sun = fan(circle(1.95, 40), CREAM.glowing(.35)).at(0, 0, .01) + fan(circle(1.7, 40), YELLOW.glowing(.3)).at(0, 0, .02)
    return stood_up(join(ray(i) for i in range(28)) + sun, 0, 5.6, 4.5) + box(30, .1, 1.6, TEAL, .03).at(0, 5.55, .8)


def floor():
    carpet = panel(30, 26, PICTURE).map_flat(tile=1.3).at(0, 1, 0)
    return carpet + aisle() + bulkhead()


MODELS = {
    'SeatCloth': seat_cloth,
    'SeatParts': seat_parts,
    'SeatScreen': seat_screen,
    'HangingTag': hanging_tag,
    'FoldingTray': tray,
    'PullSign': pull_sign,
    'Trolley': trolley,
    'Slippers': slippers,
    'Floor': floor,
}
