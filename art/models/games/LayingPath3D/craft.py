"""The open bus and the seaplane. Each has a clip "Fill" that a float holds at some moment."""
from paint import *
from shape import *
from vehicles import wheel

from .lagoon import BEACH

COAT = Paint('#FFFFFF').satin()     # of parts that are coloured as a whole
GLASS = NAVY.glossy()
BUS_LENGTH, BUS_DEPTH, BUS_HEIGHT = 13.6, 5.8, 5.4


def leaning_back(shape):
    """The player looks almost straight down on a bus, so it is slanted backwards to show its side."""
    return shape.by(Matrix(((1, 0, 0, 0), (0, 1, .74, -.74 * BUS_HEIGHT), (0, 0, .55, BEACH), (0, 0, 0, 1))))


def bus_side():
    """Windows, door, lamps and wheels, on the plane y = 0."""
    def pane(width, height, colour, x, z, out=.04):
        return stood_up(cutout(rounded_outline(width, height, min(.35, height / 2 - .01)), colour), x, -out, z)

    def window(width, height, x, z):
        glint = cutout([(-.45, -.5), (-.15, -.5), (.45, .5), (.15, .5)], WHITE)
        return (pane(width + .3, height + .3, INK, x, z) + pane(width, height, SKY.glossy(), x, z, .08) +
                stood_up(glint, x, -.12, z))
    side = pane(12.4, .4, WHITE, 0, 2.45, .02) + window(1.8, 1.8, -5, 3.95)
    side += join(window(1.6, 1.5, -.4 + 1.85 * i, 4.1) for i in range(4))
    side += pane(2, 3.9, INK, -2.65, 3.05) + join(pane(.75, 3.5, SKY.glossy(), x, 3.05, .08) for x in (-3.08, -2.22))
    for x in (-4.9, 3.9):
        side += stood_up(cutout(circle(1.35, 16), DARK), x, -.06, 1.25)
        side += wheel(1.15, .6, 16).turn(z=90).at(x, -.15, 1.05)
        side += stood_up(dome(.6, .6, .15, WHITE, 12), x, -.48, 1.05)
    side += lump(.4, .4, .42, LAMP, 8, 4).at(-6.35, .1, 1.9) + lump(.25, .3, .4, RED, 8, 4).at(6.45, .1, 1.9)
    return side + both_sides(box(.9, 1.2, .5, WHITE, .2).at(6.45, .45, 1))


def bus_door():
    """In the far side, open to both sides. From above the player sees the gap, the sill and the leaves' upper ends."""
    width, edge = 2.7, BUS_DEPTH / 2
    door = floor_patch(-width / 2, width / 2, edge - .5, edge + .05, NAVY)
    door += box(width, .5, .1, YELLOW.glowing(.2), .03).at(0, edge + .2, -.02)
    arrow = cutout([(-.7, 0), (0, .6), (.7, 0), (.7, .45), (0, 1.05), (-.7, .45)], SKY.glowing(.3))
    door += arrow.copy().at(0, edge - 1.7, .01) + arrow.at(0, edge - 2.7, .01)
    leaf = box(.22, 1.5, 1.3, WHITE.satin(), .08) + box(.26, 1.1, .9, GLASS, .04)
    return door + both_sides(leaf.at(width / 2 + .1, edge + .6, 0))


def bus():
    """Side on, its nose to the left. Passengers stand in its open top, and leave it by a door on the far side."""
    paint = YELLOW.main().satin()
    levels = [(.8, .25), (1.1, 0), (BUS_HEIGHT - .2, 0), (BUS_HEIGHT, .15)]
    body = rounded_body(BUS_LENGTH, BUS_DEPTH, .8, levels, paint, smooth=80)
    body += bus_side().at(0, -BUS_DEPTH / 2, 0)
    body += cutout(rounded_outline(10.3, BUS_DEPTH - .8, .4), NAVY).at(1.25, 0, BUS_HEIGHT + .03)
    body += join(box(2, .5, .9, CORAL.satin(), .2).at(-2.5 + 2.5 * i, y, BUS_HEIGHT + .3)
                 for i in range(4) for y in (-.5, 2) if (i, y) != (1, 2))
    body += bus_door().at(0, 0, BUS_HEIGHT + .04)
    body += box(2.3, BUS_DEPTH - .7, .7, WHITE.satin(), .3, 2).at(-5.35, 0, BUS_HEIGHT + .1)
    body += cutout(soften(star(.85)), CORAL).at(-5.35, 0, BUS_HEIGHT + .48)

    def fill(t):
        return {'Coach': Move(scale=(.9 + .1 * t, .8 + .2 * t, .8 + .2 * t))}
    return Assembly().add('Coach', (0, 0, 0), leaning_back(body)).clip('Fill', 1, fill)


# From the tail to the nose, before the hull is laid down.
HULL = [(-5.2, .25, .35, 1), (-4.3, .7, .8, .75), (-2.4, 1.65, 1.65, .15), (-.5, 2, 2, 0), (2.7, 2, 2, 0),
        (3.9, 1.6, 1.55, -.2), (4.7, 1.05, 1, -.4), (4.95, .5, .5, -.45)]


def on_hull(stations, first, last, paint, out=.04):
    """A piece of the hull's own skin, between two angles; 90 is on top."""
    def ring(at):
        low, high = next(pair for pair in zip(HULL, HULL[1:]) if at <= pair[1][0])
        share = (at - low[0]) / (high[0] - low[0])
        return tuple(a + (b - a) * share for a, b in zip(low, high))
    steps = round((last - first) / 20)
    return sheet([[ring_point(ring(at), first + (last - first) * i / steps, out) for i in range(steps + 1)]
                  for at in stations], paint, closed=False, smooth=180).turn(90)


def hull():
    fin = plate(soften([(3, 1), (4.3, 3.6), (5.5, 3.6), (5.2, .8)]), .35, COAT, .1).turn(90, 0, 90)
    return rings(HULL, COAT, 18, smooth=180).turn(90) + fin


def hull_trim():
    trim = on_hull((2.9, 3.4, 3.9), 40, 140, GLASS) + on_hull((4.25, 4.7, 4.95), 0, 360, WHITE)
    trim += on_hull((.95, 2.7), -40, 60, WHITE) + on_hull((1.15, 2.5), -40, 52, INK, .09)
    trim += on_hull((-3.5, -3), 0, 360, WHITE)
    side = plate(soften([(.1, 3.8), (2.5, 4.5), (2.5, 5.4), (.1, 5.2)]), .26, WHITE.satin(), .08).at(0, 0, 1.1)
    for x, y in ((1.93, .1), (1.76, 1.4)):
        side += dome(.4, .4, .16, SKY.glossy(), 8, 1).turn(y=72).at(x, y, .6)
    return trim + both_sides(side)


def wing_trim():
    stripe = box(.6, 2.36, .46, WHITE.satin(), .12).at(4.1, 0, 0)
    return both_sides(stripe + tube([(3.2, 0, -.1), (2.6, 0, -4.4)], .12, WHITE, 5))


def floats():
    body = lathe([(-3.9, .1), (-2.6, .6), (0, .75), (2.4, .7), (3.5, .4), (3.8, .1)], WHITE.satin(), 10, smooth=180)
    side = body.turn(90).scale(1, 1, .75).at(2.6, 0, -.75)
    for y in (-.6, 1.6):
        side += tube([(2.6, y, -.4), (1.2, y, 1.1)], .15, GREY_DARK, 5)
    return both_sides(side)


def propeller():
    return lump(1.6, .12, .3, INK, 8, 4) + lump(.45, .55, .45, CORAL.satin(), 8, 4)


def seaplane():
    """Its door is on its left, ahead of the wing. It is full in the middle of "Fill"."""
    def fill(t):
        full = min(2 * t, 1)
        return {'Hull': Move(scale=(1 + .32 * full, 1 + .04 * full, 1 + .2 * full)), 'Wing': Move(at=(0, 0, .4 * full))}

    def rock(t):
        return {'Airframe': Move(at=(0, 0, .07 * sin(4 * pi * t)),
                                 turn=(1.2 * cos(2 * pi * t), 2 * sin(2 * pi * t), 0)),
                'Propeller': Move(turn=(0, 1080 * t, 0))}
    wing = plate(rounded_outline(11.4, 2.3, 1), .4, COAT, .14)
    return (Assembly().add('Airframe', (0, 0, 0), floats())
            .add('Hull', (0, 0, 2.2), hull(), parent='Airframe').add('Trim', (0, 0, 0), hull_trim(), parent='Hull')
            .add('Propeller', (0, -5.15, -.45), propeller(), parent='Hull')
            .add('Wing', (0, .55, 4.25), wing, parent='Airframe').add('Struts', (0, 0, 0), wing_trim(), parent='Wing')
            .clip('Fill', 1, fill).clip('Rock', 4, rock))


MODELS = {'Bus': bus, 'Seaplane': seaplane}
