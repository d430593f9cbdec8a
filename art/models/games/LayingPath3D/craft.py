"""The open bus and the seaplane. Each has a clip "Fill" that a float holds at some moment."""
from paint import *
from shape import *
from vehicles import wheel

COAT = Paint('#FFFFFF').satin()     # of parts that are coloured as a whole
GLASS = NAVY.glossy()


def flank():
    """A side of the bus, fully blown up; its origin lies on its inner face."""
    def point(z, out, angle):
        return (.45 + out * cos(radians(angle)), 3.5 * sin(radians(angle)), z)

    def row(z, out):
        return [point(z, out, -90 + 15 * i) for i in range(13)] + [(0, 3.5, z), (0, -3.5, z)]
    whole = sheet([row(.1, .5), row(.6, 1.15), row(1.1, 1.2), row(1.85, .4), row(1.95, .05)], YELLOW.main().satin(),
                  smooth=70)
    for angles in ((-55, -42, -29), (-24, -13, -2), (2, 13, 24), (29, 42, 55)):
        window = [[point(z, out, angle) for angle in angles] for z, out in ((1.3, 1.08), (1.85, .49))]
        whole += sheet(window, SKY.glossy(), closed=False)
    return whole


def cab(paint):
    """Flat-nosed, with a raked windscreen and a sign on its roof."""
    def level(z, rake, inset=0):
        return [(x, y - 4.8 + rake / 2, z) for x, y in rounded_outline(6 - inset, 3 - rake - inset, .7)]
    whole = sheet([level(-.05, 0, .3), level(.2, 0), level(1.5, 0), level(1.75, .35)], paint, smooth=80)
    whole += sheet([level(1.75, .35, .1), level(3, 1.15, .3)], SKY.glossy(), bottom=False, top=False)
    whole += sheet([level(3, 1.05), level(3.25, 1.05), level(3.4, 1.05, .5)], paint, smooth=80)
    sign = box(3.2, 1.15, .3, WHITE, .12) + cutout(soften(star(.5)), CORAL).at(0, 0, .16)
    return whole + sign.turn(18).at(0, -4.25, 3.55)


def bus():
    """Its nose is in front; passengers stand on 4.8 by 6.4 about the origin, and leave by the open back."""
    paint = YELLOW.main().satin()
    body = box(5.8, 7.2, .6, GREY_DARK, .15).at(0, .1, .05)
    body += join(panel(.92, 6.8, (WOOD_LIGHT, SAND_DARK)[i % 2]).at(i - 2, .1, .36) for i in range(5))
    body += cab(paint)
    body += tube([(-2.6, -6.25, .25), (-1.8, -6.6, .25), (1.8, -6.6, .25), (2.6, -6.25, .25)], .28, WHITE, 6)
    body += box(2, .2, .55, INK, .08).at(0, -6.3, .95)
    body += box(4.4, 1.5, .14, STEEL, .05).turn(-14).at(0, 4.3, .1)
    side = dome(.5, .5, .4, LAMP, 10).turn(80).at(1.85, -6.25, 1.05)
    side += wheel(.95, .8).at(3.05, -4.5, .55) + wheel(.95, .8).at(3.15, 2.7, .55)
    side += tube([(2.62, -3.3, 2), (2.62, 3.4, 2), (2.62, 3.6, .5)], .14, WHITE, 6)
    side += lump(.26, .26, .26, RED.glowing(.2), 7, 4).at(2.62, 3.5, 2.15)

    def fill(t):
        return dict.fromkeys(('Flank.L', 'Flank.R'), Move(scale=(.36 + .64 * t, 1, 1)))
    return (Assembly(body + both_sides(side)).add('Flank.L', (2.5, 0, 0), flank())
            .add('Flank.R', (-2.5, 0, 0), flank().scale(-1, 1, 1)).clip('Fill', 1, fill))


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
