"""Seven trolleys, open on top, that travel towards +x. The game turns "Caster" and "Key" parts; clips do the rest."""
from math import cos, pi, sin

from paint import *
from shape import *

RIM = .31   # the load lies a little below it
TRACK = .125


def tub(length, width, bottom, paint, inside=CREAM, taper=.03, radius=.06, steps=3):
    levels = [(bottom, taper + .015), (bottom + .02, taper), (RIM - .008, 0), (RIM, .008)]
    return rounded_body(length, width, radius, levels, paint.satin(), steps, top=False) \
        + rounded_body(length, width, radius, [(RIM, .008), (RIM - .004, .02), (.235, .028)], inside, steps,
                       bottom=False)


def rim(length, width, paint, z=RIM, thickness=.013, radius=.06, sides=5):
    return tube([(x, y, z) for x, y in rounded_outline(length, width, radius, 3)], thickness, paint.satin(), sides,
                closed=True)


def disc(radius, width, paint, sides=16):
    """Faces the side, about its middle."""
    return lathe([(-width / 2, radius), (width / 2 - .006, radius), (width / 2, radius - .008)], paint, sides).turn(90)


def wheel(radius, tyre, hub, width=.04):
    """With a star on its hub, by which it is seen to turn."""
    return disc(radius, width, tyre) + cutout(star(radius * .68), hub).turn(90).at(0, -width / 2 - .002, 0)


def axle(one, track=TRACK):
    return one.copy().at(0, -track, 0) + one.copy().scale(1, -1, 1).at(0, track, 0)


def key(paint):
    """Sticks out towards -x."""
    wing = hoop(.028, .011, paint.glossy(), 7, 4).turn(90).at(-.075, 0, .032)
    return tube([(0, 0, 0), (-.07, 0, 0)], .011, paint.glossy(), 5) + wing + wing.copy().scale(1, 1, -1)


def propeller(paint):
    blade = lump(.008, .022, .042, paint.satin(), 6, 3).at(-.04, 0, .042)
    return tube([(0, 0, 0), (-.045, 0, 0)], .011, CREAM, 5) + join(blade.copy().turn(x=120 * i) for i in range(3))


def on_casters(body, spread):
    whole = Assembly(body)
    for name, x in (('CasterBack', -spread), ('CasterFront', spread)):
        whole.add(name, (x, 0, .032), axle(disc(.034, .028, INK) + disc(.014, .036, STEEL, 10), .1))
    return whole


def on_wheels(body, axles, turning, place):
    """Axles are (x, height, shape). What is turning sits at that place on the back."""
    whole = Assembly(body).add('Key', place, turning)
    names = [f'Axle{i}' for i in range(len(axles))]
    for name, (x, z, shape) in zip(names, axles):
        whole.add(name, (x, 0, z), shape)
    whole.clip('Rest', .1, lambda t: {name: Move() for name in names})
    return whole.clip('Roll', .5, lambda t: {name: Move(turn=(0, 360 * t, 0)) for name in names})


def standard():
    wire = CORAL.satin()
    body = tub(.43, .26, .14, CREAM, taper=.035, radius=.07, steps=4)
    body += rim(.44, .27, CORAL, thickness=.017, radius=.07, sides=7)
    body += rim(.405, .235, CORAL, .225, .008, sides=4) + rim(.37, .2, CORAL, .15, .012)
    for i in range(-2, 3):
        body += axle(tube([(.06 * i, .03, .15), (.073 * i, -.002, RIM)], .008, wire, 4, start_cap=False), .133)
    bend = [(-.13, 0, .062), (-.16, 0, .075), (-.172, 0, .11)]
    frame = tube([(.17, 0, .062), *bend, (-.225, 0, RIM), (-.265, 0, .37)], .012, STEEL.glossy(), 6)
    body += axle(frame, .1) + tube([(-.265, -.125, .372), (-.265, .125, .372)], .021, TEAL.satin(), 10)
    return on_casters(body, .145)


def magnet():
    bend = [(.2 * cos(a), 0, .25 + .15 * sin(a)) for a in (pi + pi * i / 8 for i in range(9))]
    shoe = tube([(-.2, 0, .37)] + bend + [(.2, 0, .37)], .056, RED.satin(), 8)
    shoe += both_sides(disc_post(.06, .085, WHITE.glossy(), 8).at(.2, 0, .37))
    bolt = [(.012, .05), (-.03, -.008), (-.004, -.008), (-.012, -.05), (.03, .01), (.004, .01)]
    body = shoe.scale(1, 1.9, 1) + tub(.33, .25, .14, VIOLET, taper=.04) + rim(.33, .25, CREAM)
    body += cutout(bolt, CREAM).turn(104).at(0, -.113, .235) + box(.3, .2, .024, GREY_DARK.satin(), .01).at(0, 0, .056)
    return on_casters(body, .12)


def swarm():
    body = tub(.38, .25, .11, WOOD_LIGHT, WOOD, .05, .09) + rim(.385, .255, WOOD, thickness=.017, radius=.09)
    body += rim(.35, .22, CORAL, .24, .009, .075) + rim(.315, .185, WOOD, .18, .009, .06)
    bee = lump(.04, .04, .058, ORANGE.satin(), 7, 7).repaint(lambda c: INK if -.045 < c.z < -.012 or .012 < c.z < .03 else None)
    bee = bee.turn(y=90) + axle(dome(.008, .008, .006, INK, 5, 1).turn(90).at(.042, 0, .008), .026)
    wings = axle(lump(.024, .006, .036, WHITE.glowing(.3), 6, 3).at(0, 0, .034).turn(x=25, y=-15), .008)
    places = [(-.21, -.06, .45), (.21, -.06, .46), (0, .12, .5)]
    body += join(tube([(x * .85, y, RIM), (x, y, z)], .005, CREAM, 3, start_cap=False) for x, y, z in places)
    whole = Assembly().add('Basket', (0, 0, 0), body).add('Key', (-.16, 0, .22), propeller(CORAL), parent='Basket')
    for i, place in enumerate(places):
        whole.add(f'Bee{i}', place, bee.copy(), parent='Basket').add(f'Wings{i}', (-.005, 0, .028), wings.copy(),
                                                                     parent=f'Bee{i}')

    def fly(beats):
        return lambda t: {'Basket': Move(at=(0, 0, .012 * sin(2 * pi * t))),
                          **{f'Wings{i}': Move(scale=(1, 1, .7 + .4 * cos(2 * pi * (beats * t + i / 3)))) for i in range(3)}}
    return whole.clip('Rest', 1, fly(3)).clip('Roll', .6, fly(5))


def car():
    paint = CORAL.glossy()
    body = rounded_body(.52, .25, .09, [(.045, .02), (.07, 0), (.14, 0), (.185, .025), (.2, .07)], paint, 3)
    body += (tub(.32, .25, .13, CORAL, taper=0) + rim(.32, .25, CREAM)).at(-.085, 0, 0)
    body += box(.15, .05, .012, CREAM, .004).at(.14, 0, .198)
    body += plate(rounded_outline(.15, .22, .04, 2), .014, SKY.glossy(), .004).turn(y=55).at(.11, 0, .275)
    body += axle(lump(.022, .026, .024, LAMP, 7, 4).at(.243, 0, .135), .07)
    body += cutout(circle(.046), CREAM).turn(90).at(-.04, -.128, .21) + lettering('1', .075, INK).at(-.04, -.131, .21)
    tyres = axle(wheel(.068, INK, CREAM, .05))
    return on_wheels(body, [(-.155, .068, tyres), (.15, .068, tyres.copy())], key(STEEL), (-.235, 0, .2))


def railcar():
    body = tub(.44, .27, .11, TEAL, TEAL_DARK, .045, .035) + rim(.445, .275, GREY_DARK, thickness=.018, radius=.035)
    for x in (-.11, .11):
        body += box(.04, .014, .19, GREY_DARK.satin(), .005).turn(x=14).at(x, -.113, .215)
        body += join(dome(.009, .009, .008, STEEL, 5, 1).turn(90).at(x, y, z) for y, z in ((-.134, .27), (-.117, .2)))
    body += box(.44, .17, .04, WOOD_DARK, .01).at(0, 0, .1) + lump(.03, .034, .034, LAMP, 7, 4).at(.235, 0, .25)
    wheels = axle(wheel(.052, CORAL.satin(), CREAM, .035))
    return on_wheels(body, [(-.12, .074, wheels), (.12, .074, wheels.copy())], key(STEEL), (-.195, 0, .21))


def coach():
    trim = CREAM.glossy()
    levels = [(.085, .07, .05), (.12, .15, .1), (.19, .2, .128), (.26, .212, .135), (RIM, .2, .128)]
    body = rings(levels, PINK.satin(), 14, top=False) \
        + rings([(RIM, .2, .128), (.235, .18, .11)], VIOLET, 14, bottom=False)
    body += tube([ring_point(levels[-1], 360 * i / 14) for i in range(14)], .014, trim, 4, closed=True)
    heart = [(.0028 * 16 * sin(t) ** 3, .0028 * (13 * cos(t) - 5 * cos(2 * t) - 2 * cos(3 * t)))
             for t in (2 * pi * i / 16 for i in range(16))]
    body += cutout(heart, CORAL).turn(94).at(.01, -.139, .24)
    body += both_sides(tube([(.1, 0, .11), (.21, 0, .15), (.25, 0, .25), (.225, 0, .36)], .01, trim, 4)
                       + lump(.026, .026, .034, LAMP, 7, 4).at(.225, 0, .385))

    def spoked(radius):
        spokes = join(box(2 * radius - .02, .008, .01, trim, 0).turn(y=60 * i) for i in range(3))
        return axle(hoop(radius - .011, .011, VIOLET.satin(), 11, 4).turn(90) + spokes, .142)
    return on_wheels(body, [(-.135, .092, spoked(.092)), (.15, .07, spoked(.07))], key(VIOLET), (-.205, 0, .22))


def tank():
    body = tub(.36, .25, .16, GREEN, taper=0, radius=.09) + rim(.36, .25, CREAM, radius=.09)
    body += box(.45, .25, .09, GREEN_DARK.satin(), .03).at(0, 0, .14)
    body += axle(plate(rounded_outline(.48, .125, .06), .06, INK, .01).turn(90).at(0, 0, .063), .11)
    body += tube([(.16, 0, .25), (.26, 0, .28)], .026, GREEN.satin(), 7) \
        + lump(.026, .034, .034, CORAL.satin(), 7, 4).at(.275, 0, .285)
    body += cutout(star(.05), CREAM).turn(90).at(0, -.128, .24)
    axles = [(x, .063, axle(wheel(.045, CORAL.satin(), CREAM, .016), .143)) for x in (-.172, -.057, .057, .172)]
    return on_wheels(body, axles, key(STEEL), (-.18, 0, .245))


MODELS = {
    'Standard': standard, 'Magnet': magnet, 'Swarm': swarm, 'Car': car, 'Railcar': railcar, 'Coach': coach, 'Tank': tank,
}
