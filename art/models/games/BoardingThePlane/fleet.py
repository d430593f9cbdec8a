"""The open bus, the plane that fills, and the pencil. All are at the apron's scale: a passenger is 2.8 high."""
from paint import *
from shape import *
from vehicles import wheel


def big_wheel(radius, width):
    return wheel(.2, .2 * width / radius, 10).scale(radius / .2)


def _tub(paint):
    """Open at the top, with a round belly; the floor is at the ground, and nothing lies above it to shade it."""
    levels = [(.25, .45), (.55, .10), (1.05, 0), (1.45, .06), (1.7, .34), (1.7, .5), (1.5, .54), (.06, .54)]
    tub = rounded_body(4.4, 6.4, 1.0, levels, paint, 4, bottom=False, smooth=70)
    return tub.repaint(lambda p: CREAM.satin() if p.z > 1.69 else SAND if p.z < .1 else None)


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
    body += both_sides(side + big_wheel(.8, .55).at(2.16, 2.3, .8))

    frame = tube([(1.5, -3, 1.3), (1.4, -2.3, 2.3), (-1.4, -2.3, 2.3), (-1.5, -3, 1.3)], .11, CREAM.satin())
    frame += box(2.8, .06, 1.15, SKY.glossy().glowing(.4), 0).turn(-35).at(0, -2.65, 1.8)
    frame += both_sides(big_wheel(.8, .75).at(2.45, -2.9, .8))
    return Assembly(frame).add('Body', (0, 0, 0), body)


# From the tail to the nose: (place, half width, half height, lift)
HULL = [(-4.7, .2, .24, .8), (-3.9, .62, .62, .55), (-2.2, 1.35, 1.3, .15), (-.4, 1.75, 1.65, 0), (2, 1.8, 1.7, 0),
        (3, 1.68, 1.58, -.03), (3.8, 1.36, 1.28, -.08), (4.35, .9, .85, -.14), (4.65, .3, .3, -.2)]


def _hull_ring(place):
    for low, high in zip(HULL, HULL[1:]):
        if place <= high[0]:
            share = (place - low[0]) / (high[0] - low[0])
            return tuple(a + (b - a) * share for a, b in zip(low, high))


def _on_hull(outline, paint, place, turn, out=.05):
    """A flat mark bent round the hull; its top is towards the tail."""
    def point(x, y):
        ring = _hull_ring(place - y * .75)
        return ring_point(ring, turn - math.degrees(x / ring[1]), out)
    piece = fan(outline, paint)
    piece.points = [point(p.x, p.y) for p in piece.points]
    return piece


def _face():
    # Flat marks catch the sun as a whole: any gloss would turn an eye grey.
    half = _on_hull([(x, 1.35 * y) for x, y in circle(.33, 10)], INK._replace(roughness=1), 3.4, 65)
    half += _on_hull(circle(.11, 6), WHITE.glowing(.3), 3.27, 67, .09) + _on_hull(circle(.25, 8), CHEEK, 3.95, 38)
    smile = [(.42 * cos(pi * i / 6), .1 - .32 * sin(pi * i / 6)) for i in range(7)]
    return both_sides(half) + _on_hull(smile, MOUTH, 4.27, 90)


def plane():
    """The white hull with its tail is a part of its own, to be tinted. It swells, and takes its windows and its face along."""
    white = Paint('#FFFFFF').satin().glowing(.08)
    hull = rings(HULL, white, 20, smooth=180).turn(90)
    hull += plate(soften([(2.3, .9), (3.6, 3), (4.8, 3.1), (4.6, .7)]), .44, white, .14).turn(90, 0, 90)
    hull += both_sides(plate(soften([(.1, 2.9), (2.3, 3.9), (2.3, 4.9), (.1, 4.5)]), .26, white, .09).at(0, 0, .8))
    blue = Paint('#3FA6E6').glossy()
    glass = join(_on_hull(circle(.3, 8), blue, place, 40) for place in (-1.3, -.35, .6, 1.55))
    glass = (both_sides(glass) + _face()).turn(90) + lump(.34, .8, .34, YELLOW.satin(), 8, 5).at(0, 4.1, 3)

    wing = plate(soften([(.3, -2), (5, -.3), (5, 1.5), (.3, 1.4)], 2), .36, YELLOW.satin(), .12).at(0, 0, 1.6)
    wing += cutout(star(.55), WHITE).at(3.7, .4, 1.8)
    engine = lathe([(-.9, .3), (-.3, .6), (.55, .66), (.8, .56)], WHITE.satin(), 12, smooth=60)
    engine += disc_post(.45, .04, NAVY, 10).at(0, 0, .79) + dome(.2, .2, .25, YELLOW, 6).at(0, 0, .83)
    wing += engine.turn(90).at(3.1, -1.2, 1.05)
    wing += big_wheel(.45, .4).at(1.3, .5, .45) + standing_box(.2, .2, .9, GREY_DARK).at(1.3, .5, .45)
    gear = big_wheel(.4, .4).at(0, -3.1, .4) + standing_box(.2, .2, .9, GREY_DARK).at(0, -3.1, .4)

    return Assembly(both_sides(wing) + gear).add('Hull', (0, 0, 2.35), hull).add('Windows', (0, 0, 0), glass, parent='Hull')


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
