"""Planes, buses and what stands on the apron."""
from paint import *
from shape import *


def wheel(radius, width, sides=12):
    """Rolls along y, about its middle."""
    tyre = lathe([(-width / 2, radius * .85), (-width / 2 + .01, radius), (width / 2 - .01, radius),
                  (width / 2, radius * .85)], INK, sides, smooth=60)
    hub = dome(radius * .45, radius * .45, .02, STEEL, 8, 1).at(0, 0, width / 2)
    return (tyre + hub + hub.copy().scale(1, 1, -1)).turn(y=90)


def plane():
    """Short and fat, on its wheels, its nose towards the front. Tail, engines and tips can be recoloured."""
    line = CORAL.main().satin()
    body_rings = [(-1.55, .05, .07, .20), (-1.3, .14, .15, .14), (-.7, .29, .29, .04), (0, .34, .34), (.8, .34, .34),
                  (1.15, .28, .28, -.02), (1.38, .16, .17, -.05), (1.46, .05, .06, -.07)]
    whole = rings(body_rings, WHITE.satin(), 18, smooth=180)
    nose = body_rings[4:7]
    for start in (128, 182):
        whole += _pane(nose, start, start + 50)
    whole.turn(90)
    side = plate(soften([(.2, -.35), (1.75, .45), (1.75, .68), (.2, .35)]), .07, STEEL.satin(), .025).at(0, 0, -.10)
    side += plate(soften([(.05, 1.15), (.62, 1.42), (.62, 1.55), (.05, 1.5)]), .05, line, .018).at(0, 0, .20)
    side += lathe([(-.24, .10), (-.2, .13), (.12, .135), (.18, .11)], line, 14, smooth=60).turn(90).at(.72, -.12, -.25)
    side += disc_post(.095, .02, INK, 12, .004).turn(90).at(.72, -.29, -.25)
    for i in range(7):
        side += dome(.048, .058, .02, NAVY.glossy(), 7, 1).turn(y=78).at(.325, -.68 + i * .2, .09)
    side += tube([(.42, .2, -.2), (.42, .2, -.62)], .03, GREY_DARK, 5) + wheel(.12, .10, 9).at(.42, .2, -.68)
    whole += both_sides(side)
    whole += plate(soften([(1.02, .25), (1.30, .82), (1.56, .85), (1.5, .2)]), .06, line, .02).turn(90, 0, 90)
    whole += tube([(0, -1, -.2), (0, -1, -.62)], .03, GREY_DARK, 5) + wheel(.12, .10, 9).at(0, -1, -.68)
    return whole.at(0, 0, .80)


def _pane(profile, start, end):
    """A cockpit window: a raised piece of the body's own surface."""
    def ring(height):
        for low, high in zip(profile, profile[1:]):
            if height <= high[0]:
                t = (height - low[0]) / (high[0] - low[0])
                return tuple(a + (b - a) * t for a, b in zip((low + (0,))[:4], (high + (0,))[:4]))
    turns = [start - 90 + (end - start) * j / 4 for j in range(5)]
    rows = [[ring_point(ring(z), turn, .010) for turn in turns] for z in (1.0, 1.15, 1.24)]
    return sheet(rows, NAVY.glossy(), closed=False, smooth=180)


def bus():
    """2.4 long, its front towards the viewer; the body can be recoloured."""
    paint, glass = VIOLET.main().satin(), NAVY.glossy()
    whole = rounded_body(1.06, 2.4, .24, [(.18, .06), (.24, 0), (1.02, 0), (1.08, .03)], paint, smooth=80)
    whole += rounded_body(1.06, 2.4, .24, [(1.06, .005), (1.10, .01), (1.16, .05), (1.19, .12)], WHITE, smooth=80,
                          bottom=False)
    whole += strap(1.06, 2.4, .24, .06, CREAM, .012, 3).at(0, 0, .47)
    side = dome(.075, .075, .04, LAMP).turn(90).at(.27, -1.20, .34)
    for i in range(4):
        side += box(.03, .38, .34, glass, .012).at(.525, -.69 + i * .46, .80)
    for y in (-.70, .70):
        side += wheel(.19, .14).at(.47, y, .19)
    return whole + both_sides(side) + box(.66, .03, .40, glass, .012).at(0, -1.195, .80)


def baggage_cart():
    """An open trailer."""
    bed = standing_box(.80, 1.2, .09, YELLOW.main().satin(), .025).at(0, 0, .20)
    for y in (-.56, .56):
        bed += tube([(-.34, y, .28), (-.34, y, .62), (.34, y, .62), (.34, y, .28)], .025, GREY_DARK, 5)
    for y in (-.36, .36):
        bed += both_sides(wheel(.12, .09).at(.33, y, .12))
    return bed + tube([(0, -.6, .24), (0, -.85, .14)], .025, INK, 5)


def tug():
    """The small tractor that pulls carts."""
    paint = CORAL.main().satin()
    car = rounded_body(.62, 1.0, .12, [(.14, .03), (.18, 0), (.40, 0), (.44, .04)], paint, smooth=80)
    car += standing_box(.50, .12, .30, INK, .04).turn(8).at(0, .22, .42)
    car += standing_box(.50, .30, .08, INK, .03).at(0, .05, .42)
    car += tube([(0, -.22, .42), (0, -.14, .60)], .018, GREY_DARK, 5)
    car += hoop(.10, .018, INK, 10, 5).turn(60).at(0, -.12, .62)
    car += lump(.06, .06, .05, ORANGE.glowing(.35), 8, 5).at(.2, .36, .47)
    side = dome(.055, .055, .03, LAMP, 8, 1).turn(90).at(.19, -.50, .30)
    for y in (-.30, .30):
        side += wheel(.15, .11).at(.29, y, .15)
    return car + both_sides(side)


def cone():
    body = standing_box(.46, .46, .06, INK, .02)
    body += lathe([(.05, .19), (.07, .175), (.22, .135)], ORANGE.glowing(.08), top=False, smooth=60)
    body += lathe([(.22, .137), (.38, .098)], WHITE, bottom=False, top=False)
    return body + lathe([(.38, .098), (.55, .055), (.57, .03)], ORANGE.glowing(.08), bottom=False, smooth=60)


def barrier():
    """Coral and white, with a lamp on each leg."""
    whole, width = Shape(), 1.3
    for i in range(6):
        whole += box(width / 6, .09, .22, (CORAL, WHITE)[i % 2], 0).at(-width / 2 + width / 6 * (i + .5), 0, .62)
    leg = standing_box(.07, .10, .74, GREY_DARK, .02) + standing_box(.12, .5, .07, GREY_DARK, .02)
    return whole + both_sides((leg + lump(.07, .07, .06, ORANGE.glowing(.35)).at(0, 0, .79)).at(width / 2 - .12, 0, 0))


def wet_floor_sign():
    paint = YELLOW.satin()
    leaf = standing_box(.46, .03, .74, paint, .014)
    leaf += cutout([(0, .16), (.17, -.12), (-.17, -.12)], INK).turn(90).at(0, -.0165, .42)
    leaf += box(.03, .006, .10, paint, 0).at(0, -.018, .43) + box(.03, .006, .03, paint, 0).at(0, -.018, .35)
    leaf.turn(-14).at(0, -.16, 0)
    return leaf + leaf.copy().turn(z=180)


def windsock():
    pole = disc_post(.12, .04, GREY_DARK, 10) + disc_post(.025, 1.3, WHITE, 6, .004)
    for i in range(4):
        near, far = .15 - i * .02, .13 - i * .02
        part = lathe([(0, near), (.19, far)], (CORAL.main(), WHITE)[i % 2], 10, bottom=i == 0, top=i == 3, smooth=60)
        pole += part.turn(y=96).at(.03 + i * .188, 0, 1.22 - i * .02)
    return pole


def cloud():
    whole = Shape()
    for x, z, r in ((-.30, .13, .16), (-.06, .20, .23), (.20, .15, .19), (.38, .11, .12)):
        whole += lump(r, r * .7, r * .8, WHITE.glowing(.25), 12, 7).at(x, 0, z)
    return whole


def beacon():
    """A lamp beside the runway."""
    return disc_post(.09, .06, GREY_DARK, 10) + lump(.07, .07, .08, BLUE.main().glowing(.4), 10, 6).at(0, 0, .09)


def hot_air_balloon():
    skin = lathe([(1.2, .3), (2, 1.05), (2.8, 1.5), (3.5, 1.5), (4.2, 1.05), (4.6, .3)], CREAM, 16, smooth=180)
    skin.repaint(lambda p: CORAL if math.atan2(p.y, p.x) // (pi / 4) % 2 else None)
    return skin + standing_box(.6, .6, .5, WOOD, .06) + both_sides(tube([(.27, 0, .5), (.3, 0, 1.25)], .03, INK, 4))


MODELS = {
    'HotAirBalloon': hot_air_balloon,
    'Plane': plane,
    'Bus': bus,
    'BaggageCart': baggage_cart,
    'Tug': tug,
    'Cone': cone,
    'Barrier': barrier,
    'WetFloorSign': wet_floor_sign,
    'Windsock': windsock,
    'Cloud': cloud,
    'Beacon': beacon,
}
