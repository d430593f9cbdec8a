"""The daily wheel: a jet engine seen from the front, with the radius 1, and what belongs to it.

All of it is drawn lying on its back, and then stood up.
"""
from paint import *
from shape import *

GOLD = YELLOW.glossy().glowing(.15)
GOLD_EDGE = Paint('#C9741A')

# The places of a heap's stars, from the lowest row up, and the least prize for a heap of each size.
HEAPS = {
    0: [(0, 0)],
    10: [(-.5, 0), (.5, 0)],
    20: [(-.55, 0), (.55, 0), (0, .8)],
    30: [(-1, 0), (1, 0), (0, 0), (0, .85)],
    50: [(-1, 0), (1, 0), (0, 0), (-.5, .8), (.5, .8)],
    70: [(-1.5, 0), (1.5, 0), (-.5, 0), (.5, 0), (-.5, .8), (.5, .8)],
    75: [(-1.5, 0), (1.5, 0), (-.5, 0), (.5, 0), (-1, .75), (1, .75), (0, .8)],
    100: [(-1.5, 0), (1.5, 0), (-.5, 0), (.5, 0), (-1, .7), (1, .7), (0, .7), (0, 1.4)],
    150: [(-2, 0), (2, 0), (-1, 0), (1, 0), (0, 0), (-1.4, .7), (1.4, .7), (-.5, .7), (.5, .7), (0, 1.4)],
}


def polar(radius, degrees):
    """Clockwise from the top."""
    return radius * sin(radians(degrees)), radius * cos(radians(degrees))


def cowling(shell, band):
    lip = [(-.05, .985), (.04, 1), (.11, .985), (.16, .95), (.175, .91), (.16, .87), (.12, .845)]
    whole = lathe(lip, shell, 56, smooth=180, bottom=False, top=False)
    whole += lathe([(.12, .848), (.125, .825), (.09, .805), (-.12, .80)], band, 56, smooth=180, bottom=False, top=False)
    return whole + fan(circle(.82, 28), INK).at(0, 0, -.12)


def plain_cowling():
    rivets = (dome(.016, .016, .01, GREY.glossy(), 8, 1).at(*polar(.915, 15 + 30 * i), .175) for i in range(12))
    return (cowling(WHITE.satin().glowing(.1), STEEL.glossy()) + join(rivets)).turn(90)


def vip_cowling():
    """With twelve sockets for lamps."""
    sockets = (fan(circle(.056, 16), VIOLET_DARK.satin()).at(*polar(.915, 15 + 30 * i), .178) for i in range(12))
    return (cowling(GOLD, ORANGE.glossy()) + join(sockets)).turn(90)


def lamp():
    return dome(.043, .043, .03, LAMP.glowing(.45).main(), 14, 3).turn(90)


def blade(paint):
    """Points up. It is swept near the hub, and dips to one side as a fan's does."""
    rows = []
    for radius in (.82, .7, .58, .46, .36, .27, .14):
        sweep = 150 * max(.5 - radius, 0) ** 2
        half = 30 - .4 / radius
        rows.append([(*polar(radius, sweep + half * across), radius * rise)
                     for across, rise in ((1, -.13), (.92, -.085), (.6, -.03), (.2, 0), (-.3, .015), (-.88, .02),
                                          (-.97, .005), (-1, -.03))])
    return sheet(rows, paint.satin().glowing(.08), closed=False, smooth=180)


def heap(prize):
    places = HEAPS[max(least for least in HEAPS if least <= prize)]
    stars = Shape()
    for i, (x, y) in enumerate(reversed(places)):
        outline = soften(star(.07, .5))
        one = fan(outline, GOLD_EDGE).scale(1.22).at(0, -.004, 0) + fan(outline, GOLD).at(0, 0, .002)
        stars += one.turn(z=-14 * x).at(.108 * x, .085 * y, .004 * i)
    return stars


def blades(prizes, paints, hub, swirl):
    """Each prize has a blade, clockwise from the top. The game writes the numbers below the heaps."""
    whole = join((blade(paints[k % len(paints)]) + heap(prize).at(0, .6, .03)).turn(z=-60 * k)
                 for k, prize in enumerate(prizes))
    cone = [(0, .185), (.06, .17), (.12, .125), (.165, .06), (.18, .01)]
    whole += lathe(cone, hub, 28, smooth=180, bottom=False)
    turns = range(0, 541, 20)
    spiral = [(*polar(.012 + .125 * t / 540, t), .19 - .07 * (t / 540) ** 2) for t in turns]
    return (whole + tube(spiral, [.008 + .014 * sin(pi * t / 640) for t in turns], swirl, 6)).turn(90)


def pointer():
    """A little plane that dives at the prize; its nose is its origin."""
    paint, wing = RED.satin().glowing(.1), NAVY.satin().glowing(.1)
    body = [(0, .012), (.02, .04), (.06, .06), (.12, .066), (.2, .056), (.29, .028), (.31, .01)]
    whole = lathe(body, paint, 14, smooth=180).turn(-90)
    half = plate(soften([(0, .06), (.27, .15), (.27, .215), (0, .19)], 2), .03, wing, .01, back=False)
    half += plate(soften([(0, .24), (.115, .28), (.115, .325), (0, .31)], 2), .025, wing, .008, back=False)
    whole += both_sides(half) + dome(.04, .02, .018, SKY.glossy().glowing(.25), 10, 2).at(0, .065, .055)
    return (whole + lump(.012, .045, .045, WHITE, 6, 4).at(0, .265, .04)).turn(90)


def button_base(rim):
    """The button's parts have the radius 1, too."""
    collar = [(-.3, .98), (-.26, 1), (-.04, 1), (.02, .97), (.04, .92), (.02, .84), (-.2, .83)]
    return lathe(collar, rim, 40, smooth=180, bottom=False).turn(90)


def button_cap():
    cap = [(-.2, .8), (.2, .8), (.27, .78), (.31, .73), (.33, .64)]
    whole = lathe(cap, CORAL.satin().glowing(.1), 40, smooth=60, bottom=False)
    return whole.repaint(lambda p: CORAL_DARK.satin() if p.z < .2 else None).turn(90)


def button_shine():
    return hoop(.885, .045, AQUA.glowing(.6), 40, 5).at(0, 0, .035).turn(90)


MODELS = {
    'Wheel/Cowling': plain_cowling,
    'Wheel/VipCowling': vip_cowling,
    'Wheel/Blades': lambda: blades((75, 5, 20, 10, 30, 50), (TEAL, CORAL, BLUE), WHITE.satin().glowing(.1), TEAL_DARK),
    'Wheel/VipBlades': lambda: blades((150, 50, 90, 70, 30, 100), (VIOLET, VIOLET_DARK), GOLD, VIOLET_DARK),
    'Wheel/Lamp': lamp,
    'Wheel/Pointer': pointer,
    'Wheel/ButtonBase': lambda: button_base(TEAL.main().satin()),
    'Wheel/ButtonCap': button_cap,
    'Wheel/ButtonShine': button_shine,
}
