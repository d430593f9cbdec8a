"""The open bus, the plane that fills, and the pencil. All are at the apron's scale: a passenger is 2.8 high."""
from paint import *
from shape import *
from vehicles import wheel


def big_wheel(radius, width):
    return wheel(.2, .2 * width / radius, 10).scale(radius / .2)


def _tub(paint):
    """Open at the top, with a round belly; the floor is at the ground."""
    levels = [(.25, .45), (.55, .10), (1.05, 0), (1.45, .06), (1.7, .34), (1.7, .5), (1.5, .54), (.06, .54)]
    tub = rounded_body(4.4, 6.4, 1.0, levels, paint, 4, smooth=70)
    return tub.repaint(lambda p: CREAM.satin() if p.z > 1.69 else SAND.glowing(.3) if p.z < .1 else None)


def bus():
    """Its bonnet is towards the front. The body widens; the front wheels and the windscreen stay."""
    paint = WHITE.main().satin()
    body = _tub(paint).at(0, .6, 0)
    body += rounded_body(3.5, 2.2, .8, [(.3, .15), (.5, 0), (1.05, 0), (1.35, .2), (1.45, .55)], paint, 4,
                         smooth=80).at(0, -2.9, 0)
    body += join(both_sides(standing_box(1.15, .7, .35, paint, .12).at(1.05, -1.3 + 1.25 * row, 0)) for row in range(4))
    body += box(.7, 1.2, .06, CREAM, .02).at(0, -3.15, 1.45)
    body += box(3.2, .4, .34, STEEL.satin(), .12).at(0, 3.75, .42) + box(2.8, .36, .3, STEEL.satin(), .12).at(0, -4, .42)
    body += box(1.1, .08, .42, CREAM, .03).at(0, 3.8, 1.05)
    side = lump(.34, .3, .3, LAMP, 8, 5).at(1.15, -3.6, 1.25) + lump(.26, .14, .2, YELLOW.glowing(.3), 8, 4).at(1.15, 3.74, 1.1)
    for y in (-.85, .6, 2.05):
        side += box(.07, 1.05, .5, NAVY.glossy(), .03).at(2.18, y, 1.08)
    body += both_sides(side + big_wheel(.68, .5).at(2.05, 2.3, .68))

    frame = tube([(1.5, -2.45, 1.6), (1.4, -2.35, 2.4), (-1.4, -2.35, 2.4), (-1.5, -2.45, 1.6)], .11, CREAM.satin())
    frame += box(2.8, .06, .75, SKY.glossy(), 0).turn(-7).at(0, -2.4, 2)
    frame += both_sides(big_wheel(.68, .6).at(1.9, -3.05, .68))
    return Assembly(frame).add('Body', (0, 0, 0), body)


# From the tail to the nose: (place, half width, half height, lift)
HULL = [(-4.9, .16, .2, .65), (-4.1, .5, .52, .45), (-2.3, 1.05, 1.05, .12), (-.4, 1.28, 1.25, 0), (2.2, 1.28, 1.25, 0),
        (3.4, 1.08, 1.05, -.05), (4.2, .68, .66, -.16), (4.6, .22, .22, -.22)]


def _hull_ring(place):
    for low, high in zip(HULL, HULL[1:]):
        if place <= high[0]:
            share = (place - low[0]) / (high[0] - low[0])
            return tuple(a + (b - a) * share for a, b in zip(low, high))


def _glass(places, start, end, columns):
    """A raised piece of the hull's own surface; 90 degrees is its top."""
    turns = [start + (end - start) * j / columns for j in range(columns + 1)]
    return sheet([[ring_point(_hull_ring(z), turn, .04) for turn in turns] for z in places], NAVY.glossy(), closed=False,
                 smooth=180)


def plane():
    """The white hull with its tail is a part of its own, to be tinted. It swells, and takes its windows along."""
    white = Paint('#FFFFFF').satin()
    hull = rings(HULL, white, 18, smooth=180).turn(90)
    hull += plate(soften([(2.9, .7), (4.1, 2.7), (5, 2.8), (4.8, .6)]), .3, white, .1).turn(90, 0, 90)
    hull += both_sides(plate(soften([(.1, 3.3), (2, 4.3), (2, 5), (.1, 4.7)]), .2, white, .07).at(0, 0, .7))
    glass = _glass((2.85, 3.4, 3.75), 28, 86, 4)
    for i in range(5):
        glass += _glass((-1.9 + .88 * i, -1.38 + .88 * i), 26, 50, 2)
    glass = both_sides(glass.turn(90)) + lump(.2, .2, .16, YELLOW.glowing(.35), 8, 4).at(0, -1, 1.28)

    wing = plate(soften([(.3, -1.7), (4.9, .5), (4.9, 1.6), (.3, 1.3)]), .26, ICE.satin(), .09).at(0, 0, 1.35)
    wing += lump(.2, .55, .2, YELLOW.satin(), 8, 5).at(4.72, 1.05, 1.4)
    engine = lathe([(-.9, .25), (-.3, .52), (.55, .56), (.8, .46)], STEEL.satin(), 12, smooth=60)
    wing += (engine + disc_post(.36, .04, INK, 10).at(0, 0, .79)).turn(90).at(2.7, -.75, .95)
    wing += big_wheel(.45, .4).at(1.3, .5, .45) + standing_box(.2, .2, .9, GREY_DARK).at(1.3, .5, .45)
    gear = big_wheel(.4, .4).at(0, -3.1, .4) + standing_box(.2, .2, .9, GREY_DARK).at(0, -3.1, .4)

    return Assembly(both_sides(wing) + gear).add('Hull', (0, 0, 1.95), hull).add('Windows', (0, 0, 0), glass, parent='Hull')


def pencil():
    """Stands on its point."""
    whole = lathe([(0, .05), (.75, .3)], INK.satin(), 12, top=False)
    whole += lathe([(.75, .3), (2.2, .76)], WOOD_LIGHT, 12, bottom=False, top=False)
    whole += lathe([(2.1, .76), (2.25, .86), (7, .86)], YELLOW.satin(), 6, smooth=20)
    whole += lathe([(7, .9), (7.25, .9), (7.35, .82), (7.45, .9), (7.7, .9)], STEEL.glossy(), 12)
    return whole + lathe([(7.7, .8), (8.5, .8), (8.8, .55)], PINK, 12, bottom=False, smooth=70)


MODELS = {
    'Bus': bus,
    'Plane': plane,
    'Pencil': pencil,
}
