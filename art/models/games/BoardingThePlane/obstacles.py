"""What stands in the way of a line. Each fills a rectangle about its middle, is long along x, and keeps clear of the
buses' colours, since those mean a crowd."""
from paint import *
from shape import *
from vehicles import cone

from .fleet import big_wheel

BODY = YELLOW.satin()
METAL = STEEL.satin()


def _axles(places, track, radius):
    return join(big_wheel(radius, radius * .8).turn(z=90).at(x, y, radius) for x in places for y in (-track, track))


def _striped_bar(length, thickness, height, count):
    step = length / count
    return join(box(step, thickness, height, (BODY, INK)[i % 2], 0).at(step * (i + .5) - length / 2, 0, 0)
                for i in range(count))


def _case(width, depth, height, paint, band):
    return (standing_box(width, depth, height, paint, .15) + standing_box(.2, depth + .05, height + .03, band, .03)
            + box(.55, .16, .14, INK, .04).at(0, -depth / 2 - .06, height * .6))


def cart():
    """3.8 by 2.4, with its drawbar."""
    whole = standing_box(3.6, 2.3, .35, BODY, .1).at(0, 0, .55) + _axles((-1.05, 1.05), 1.05, .42)
    for x in (-1.68, 1.68):
        whole += tube([(x, -1, .9), (x, -1, 1.8), (x, 1, 1.8), (x, 1, .9)], .1, BODY, 5)
    whole += _case(1.4, 1.8, .9, WOOD.satin(), CREAM).at(-.75, 0, .9) + _case(1.35, 1.7, 1.3, PINK.satin(), CREAM).at(.78, 0, .9)
    whole += _case(1.3, 1.05, .7, WHITE.satin(), ORANGE).turn(z=14).at(-.6, .1, 1.8)
    return whole + box(4.5, .22, .16, INK, .04).at(0, 0, .5)


def tractor():
    """3.8 by 2.4; it pulls towards -x."""
    whole = rounded_body(3.8, 2.1, .5, [(.4, .1), (.55, 0), (1.2, 0), (1.4, .2)], BODY, smooth=80)
    whole += _axles((-1.1, 1.1), 1.05, .55) + standing_box(.9, 1.4, .2, INK, .08).at(.7, 0, 1.4)
    whole += standing_box(.3, 1.4, .9, INK, .12).at(1.25, 0, 1.4)
    whole += hoop(.36, .07, INK, 10, 5).turn(y=30).at(-.1, 0, 1.85) + standing_box(.14, .14, .5, GREY_DARK).at(-.15, 0, 1.35)
    whole += join(box(.14, 1.1, .05, INK, 0).at(x, 0, 1.41) for x in (-1.4, -1.1, -.8))
    return whole + lump(.24, .24, .24, ORANGE.glowing(.35), 8, 5).at(1.55, .7, 1.55)


def container(paint, trim):
    """3.9 by 2.4, ribbed between its corner posts."""
    whole = standing_box(3.8, 2.3, 1.8, paint, .1)
    whole += join(standing_box(.26, 2.42, 1.72, paint, .07).at(-1.2 + .6 * i, 0, .16) for i in range(5))
    return whole + both_sides(standing_box(.3, 2.46, 1.92, trim, .08).at(1.82, 0, 0))


def block():
    """A piece of wall, 4.2 by 2.2: a concrete foot under a striped board."""
    foot = rounded_body(4.2, 2.2, .2, [(0, 0), (.4, 0), (.75, .4)], WHITE, 1, smooth=30)
    board = _striped_bar(3.9, 1.1, 1.15, 5).at(0, 0, 1.3)
    return foot + board + both_sides(lump(.24, .24, .24, ORANGE.glowing(.35), 8, 4).at(1.56, 0, 2))


def fuel_truck():
    """12.2 by 4.2; its cab is at -x."""
    whole = standing_box(11.8, 3.2, .5, INK, .12).at(0, 0, .6) + _axles((-4.2, 2, 4.1), 1.75, .85)
    whole += rounded_body(3.3, 3.9, .6, [(.8, .1), (1, 0), (2.1, 0)], BODY, smooth=80).at(-4.4, 0, 0)
    whole += rounded_body(2.7, 3.7, .6, [(2.1, 0), (3, .2)], NAVY.glossy(), smooth=80).at(-4.15, 0, 0)
    whole += rounded_body(2.6, 3.6, .6, [(3, 0), (3.15, 0), (3.3, .3)], BODY, smooth=80).at(-4.15, 0, 0)
    whole += lump(.35, .35, .3, ORANGE.glowing(.35), 8, 5).at(-4.15, 0, 3.4)
    profile = [(-4.25, .6), (-4.05, 1.35), (-3.6, 1.95), (-2.7, 1.95), (-2, 1.95), (2, 1.95), (2.7, 1.95), (3.6, 1.95),
               (4.05, 1.35), (4.25, .6)]
    tank = lathe(profile, WHITE.satin(), 16, smooth=60).repaint(lambda p: BODY if 2 < abs(p.z) < 2.7 else None)
    whole += tank.turn(y=90).scale(1, 1, .7).at(1.8, 0, 2.2)
    drop = soften([(0, 1.3), (-.75, -.1), (-.5, -.7), (.5, -.7), (.75, -.1)])
    return whole + plate(drop, .5, ORANGE.satin(), .05, back=False).at(1.8, -.15, 3.38)


def hangar():
    """11.8 by 9.4, its doors towards the viewer."""
    def arch(y, out=0):
        return [((5.7 + out) * bulge(cos(pi * j / 14), 2.6), y, (3.8 + out) * bulge(sin(pi * j / 14), 2.6))
                for j in range(15)]

    def band(near, far, out, paint):
        return sheet([arch(far), arch(far, out), arch(near, out), arch(near)], paint, closed=False)

    whole = sheet([arch(4.6), arch(-4.6)], CREAM) + band(-4.7, -4, .2, BODY) + band(4, 4.7, .2, BODY)
    whole += join(band(y - .12, y + .12, .12, ORANGE) for y in (-2, 0, 2))
    whole += join(box(2.6, 1, .2, NAVY.glossy(), .06).at(0, y, 3.76) for y in (-3, -1, 1, 3))
    whole += join(standing_box(1.75, .16, 2.8, GREY_DARK, .05).at(x, -4.65, 0) for x in (-2.85, -.95, .95, 2.85))
    return whole + _striped_bar(7.6, .24, .45, 9).at(0, -4.68, .3)


def _blob(width, depth, swing):
    """An uneven outline that nearly fills its rectangle."""
    turns = [2 * pi * j / 28 for j in range(28)]
    return [(width / 2 * bulge(cos(t), 3.2) * (1 - swing * (1 + sin(5 * t + 1))),
             depth / 2 * bulge(sin(t), 3.2) * (1 - swing * (1 + sin(4 * t)))) for t in turns]


def hole():
    """7.2 by 7.2, with its fence."""
    def ring(size, z):
        return [(x, y, z) for x, y in _blob(size, size, .035)]

    whole = sheet([ring(6.7, 0), ring(5.9, .6), ring(5.3, .55)], GREY, bottom=False, top=False, smooth=30)
    whole += sheet([ring(5.3, .55), ring(4.4, .08)], Paint('#46536B'), bottom=False, top=False)
    whole += cutout(_blob(4.5, 4.5, .035), INK).at(0, 0, .12)
    ladder = both_sides(tube([(.45, .4, .1), (.45, 2.7, 1.3)], .09, METAL, 5))
    whole += (ladder + join(box(.9, .14, .12, METAL, 0).at(0, .8 + .5 * i, .31 + .26 * i) for i in range(4))).turn(z=-20)
    side = _striped_bar(6.8, .34, .5, 9).at(0, 3.4, 1.15) + standing_box(.5, .5, 1.55, METAL, .1).at(3.4, 3.4, 0)
    side += lump(.26, .26, .26, ORANGE.glowing(.35), 8, 4).at(3.4, 3.4, 1.7)
    return whole + join(side.copy().turn(z=90 * i) for i in range(4))


def puddle():
    """8.8 by 6, with a cone in each corner. It lies well above the runway's marks."""
    whole = cutout(_blob(9.1, 6.3, .025), Paint('#3F86C8')).at(0, 0, .1)
    whole += cutout(_blob(8.5, 5.7, .03), Paint('#7CC8F0').glossy()).at(0, 0, .14)
    for x, y, length in ((-1.3, 1.1, 2.8), (1.3, 1.1, .9), (-2, .3, 1.2)):
        whole += cutout(rounded_outline(length, .3, .14), WHITE).at(x, y, .18)
    whole += join(hoop(radius, .06, ICE, 16, 4).at(1.2, -.8, .16) for radius in (.45, 1))
    return whole + join(cone().scale(2.7).at(x, y, 0) for x in (-3.8, 3.8) for y in (-2.4, 2.4))


def flower(paint, radius):
    return fan(star(radius, .66), paint) + cutout(circle(radius * .36, 6), YELLOW).at(0, 0, .02)


def hedge():
    """The side of the field: 44 long and 2 thick, in bloom."""
    whole = rounded_body(44, 2.3, .9, [(0, 0), (.35, 0), (.45, .15)], CREAM, 2, smooth=30)
    for i in range(22):
        x, height = 1.98 * (i - 10.5), 1.5 + .3 * (i % 2)
        whole += dome(1.35, 1.05, height, (GREEN_DARK, Paint('#2AAA68'))[i % 2], 7, 3).at(x, 0, .5)
        whole += flower((PINK, WHITE, CORAL)[i % 3], .45).at(x, .2 * (-1) ** i, height + .52)
    return whole


def pond():
    """7.6 by 5.4, with a stone rim and water lilies."""
    def ring(less, z):
        return [(x, y, z) for x, y in _blob(7.9 - less, 5.7 - less, .02)]

    whole = sheet([ring(0, 0), ring(.2, .55), ring(.9, .55), ring(1.1, .25)], CREAM, bottom=False, top=False, smooth=60)
    whole += cutout(_blob(7, 4.8, .02), Paint('#4DBDF0').glossy().glowing(.1)).at(0, 0, .28)
    whole += hoop(1.45, .07, ICE, 16, 4).at(-.6, 0, .28)
    for x, y in ((2.2, .9), (-2.5, -1.1), (2.4, -1)):
        whole += cutout(circle(.6, 9), GREEN).at(x, y, .31) + flower(PINK, .36).at(x, y, .35)
    return whole


def as_seen(make, *paints):
    """Built as it is seen, x to the right and y away from the viewer, and then turned to stand so in the game."""
    return lambda: make(*paints).turn(z=180)


MODELS = {
    'Cart': as_seen(cart),
    'Tractor': as_seen(tractor),
    'SteelContainer': as_seen(container, WHITE.satin(), NAVY),
    'YellowContainer': as_seen(container, BODY, NAVY),
    'Block': as_seen(block),
    'FuelTruck': as_seen(fuel_truck),
    'Hangar': as_seen(hangar),
    'Hole': as_seen(hole),
    'Puddle': as_seen(puddle),
    'Hedge': as_seen(hedge),
    'Pond': as_seen(pond),
}
