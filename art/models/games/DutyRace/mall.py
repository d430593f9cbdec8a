"""The mall on the evening of the sale. It is built as it is seen, x to the right and y along the run, and turned in the end."""
from math import cos, pi, sin

from paint import *
from shape import *

from .courses import COURSES, FINISH

SHOP_WIDTH = 3.9
FIELD = 1.288
RAINBOW = (CORAL_DARK, CORAL, ORANGE, YELLOW, Paint('#8FD14F'), GREEN, TEAL, BLUE, VIOLET, VIOLET_DARK)
CARPET = Paint('#F78FB0')
BULB = YELLOW.glowing(.6)
GAY = (CORAL, CREAM, VIOLET, MINT)
HEART = [(.052 * 16 * sin(t) ** 3, .052 * (13 * cos(t) - 5 * cos(2 * t) - 2 * cos(3 * t)) + .1)
         for t in (2 * pi * i / 14 for i in range(14))]


def rectangle(width, height):
    return [(-width / 2, 0), (width / 2, 0), (width / 2, height), (-width / 2, height)]


def upright(*layers):
    """(outline, paint, x, z) from the back to the front, as one flat picture."""
    return join(cutout(outline, paint.glowing(max(paint.emission, .15))).turn(90).at(x, -.012 * (i + 1), z)
                for i, (outline, paint, x, z) in enumerate(layers))


# ---- Shops. What each sells is a flat picture within a circle of 1, in a colour of its choice.

def flask(paint):
    return upright((circle(.58, 8, 22), paint, 0, -.25), (rectangle(.36, .5), ORANGE, 0, .25))


def parcel(paint):
    return upright((rectangle(1.2, 1.1), paint, 0, -.75), (rectangle(.24, 1.1), ORANGE, 0, -.75),
                   ([(0, 0), (.45, .4), (0, .15), (-.45, .4)], ORANGE, 0, .33))


def bear(paint):
    return upright((circle(.27, 6), paint, -.48, .45), (circle(.27, 6), paint, .48, .45), (circle(.68, 9), paint, 0, -.1),
                   (circle(.26, 5, 90), CREAM, 0, -.3))


def note(paint):
    return upright((circle(.36, 7), paint, -.22, -.45), ([(0, -.45), (.16, -.45), (.16, .4), (.6, .25), (.6, .6), (0, .8)],
                                                         paint, -.03, 0))


def frock(paint):
    return upright(([(-.62, -.75), (.62, -.75), (.2, .2), (.34, .75), (0, .55), (-.34, .75), (-.2, .2)], paint, 0, 0))


def heart(paint):
    return upright((HEART, paint, 0, 0))


def awning(paint, stripes=7):
    width = (SHOP_WIDTH - .3) / stripes
    slope = [(-.62, 2.0), (-.5, 2.25), (0, 2.55)]
    scallop = [(width / 2 * cos(pi * i / 4), -.2 * sin(pi * i / 4)) for i in range(5)]
    whole = Shape()
    for i in range(stripes):
        cloth = (CREAM if i % 2 else paint).glowing(.15)
        stripe = sheet([[(-width / 2, y, z), (width / 2, y, z)] for y, z in slope], cloth, closed=False)
        whole += (stripe + upright((scallop, cloth, 0, 2.0)).at(0, -.608, 0)).at((i - stripes // 2) * width, 0, 0)
    return whole


def shop(ware, wall, accent):
    """Two storeys about the foot of its front: a lit window full of its wares under an awning, and its emblem."""
    whole = rounded_body(SHOP_WIDTH, 3.4, .14, [(0, 0), (4.4, 0)], wall.glowing(.2), 1, bottom=False).at(0, 1.7, 0)
    whole += standing_box(SHOP_WIDTH + .16, 3.6, .18, CREAM.glowing(.2), 0).at(0, 1.7, 4.3)
    pane = Paint('#FFE6A6').glowing(.45)
    whole += upright((rectangle(SHOP_WIDTH - .2, .3), accent, 0, 0), (rectangle(3.4, 1.85), WHITE, 0, .3),
                     (rectangle(3.2, 1.7), pane, 0, .39), (rectangle(3.2, .07), WOOD, 0, 1.15))
    for i in range(8):
        paint = (accent, TEAL, CORAL, VIOLET, GREEN)[i % 5]
        whole += ware(paint).scale(.44, .6, .44).at(.77 * (i % 4 - 1.5), -.05, .75 + .8 * (i // 4))
    whole += awning(accent)
    whole += lathe([(0, .86), (.1, .86), (.14, .8)], CREAM.glowing(.4), 14, bottom=False).turn(90).at(0, 0, 3.45)
    whole += ware(accent).scale(.76, 1, .76).at(0, -.14, 3.45)
    whole += both_sides(upright((arch_outline(.66, 1.15, 4), CREAM, 1.38, 2.9), (arch_outline(.5, .99, 4), pane, 1.38, 2.98)))
    return turned_round(whole + upright((arch_outline(2, 1, 6)[1:-1], wall, 0, 4.3),
                                        (star(.3), BULB, 0, 4.85)).at(0, .05, 0))


# ---- Ornaments

def garland(count=17):
    """Lamps and stars across the aisle, above the line of sight to the till. More stars shine high over them."""
    def point(share):
        return 7.2 * (share - .5), 0, 5.2 - .8 * sin(pi * share)
    whole = tube([point(i / 6) for i in range(7)], .016, YELLOW, 3)
    whole += both_sides(tube([(3.6, 0, 0), point(1)], .05, YELLOW.satin(), 4))
    for i in range(count):
        x, _, z = point((i + .5) / count)
        if i % 4 == 0:
            whole += upright((star(.2), BULB, x, z - .2))
        else:
            whole += upright((circle(.085, 6), (PINK, CREAM, MINT)[i % 4 - 1].glowing(.6), x, z - .08))
    for x, z, size in ((-3, 8.2, .3), (-1.5, 9.8, .22), (-.6, 7.4, .18), (.9, 10.6, .26), (1.8, 7.9, .32), (3.2, 9.4, .2)):
        whole += upright((star(size), BULB, x, z))
    return turned_round(whole)


def sunburst():
    """Rises behind the hall, so that the end of the aisle is seen from its start."""
    rays = join(cutout([(0, 0), (-.9, 7), (0, 7.7), (.9, 7)], (YELLOW, ORANGE)[i % 2].glowing(.5)).turn(z=15 * i)
                for i in range(-7, 8))
    disc = upright((circle(3.4, 20), CREAM.glowing(.5), 0, 6), (star(2.6), CORAL, 0, 6.3))
    return turned_round(rays.turn(90).at(0, 0, 3) + disc.at(0, -.1, 0))


def present(size, paint):
    return standing_box(size, size, size * .85, paint.satin(), 0) \
        + standing_box(size * .2, size + .012, size * .85 + .006, CREAM, 0) \
        + standing_box(size + .03, size + .03, size * .14, paint.satin(), 0).at(0, 0, size * .7)


def pyramid():
    paints = (VIOLET, AQUA, PINK)
    return join(present(.34, paints[(i + 2 * level) % 3]).at(.38 * (i - (2 - level) / 2), 0, .29 * level)
                for level in range(3) for i in range(3 - level))


def mannequin():
    whole = lathe([(0, .3), (.1, .3), (.12, .04), (.5, .03)], CREAM.satin(), 9, bottom=False)
    whole += lathe([(.45, .33), (.7, .25), (.92, .11), (1.08, .18), (1.2, .17), (1.27, .04)], VIOLET, 9)
    whole += lathe([(.88, .14), (.96, .135)], CREAM, 9) + lump(.15, .15, .17, CREAM, 8, 4).at(0, 0, 1.43)
    return whole + lathe([(1.52, .3), (1.55, .15), (1.67, .12)], PINK, 9)


def balloon(paint, size=.22, sides=8):
    return lump(size, size, size * 1.15, paint.glossy().glowing(.1), sides, sides * 2 // 3)


def balloons():
    spots = ((-.24, 0, 1.45), (.24, .05, 1.55), (0, -.1, 1.85))
    bunch = join(tube([(0, 0, 0), spot], .008, WHITE, 3) + balloon(paint).at(*spot)
                 for spot, paint in zip(spots, (CORAL, MINT, VIOLET)))
    whole = Assembly(present(.22, PINK)).add('Bunch', (0, 0, .18), bunch)
    return whole.clip('Sway', 2.6, lambda t: {'Bunch': Move(turn=(4 * cos(2 * pi * t), 8 * sin(2 * pi * t), 0))})


def sign():
    """Its faces lie .05 before and behind its middle, 1.5 high."""
    board = lathe([(-.045, .5), (-.06, .56), (.06, .56), (.045, .5)], CREAM.glowing(.2), 16, bottom=False, top=False)
    face = cutout(circle(.5, 16), CORAL_DARK.glowing(.25)).at(0, 0, .045)
    board += face + face.copy().scale(1, 1, -1)
    return board.turn(90).at(0, 0, 1.5) + lathe([(0, .2), (.07, .18), (.1, .035), (.97, .035)], CREAM.satin(), 7)


def entrance():
    """An arch of balloons on two striped poles, so high that the camera passes below it."""
    pole = lathe([(.3 * i, .07) for i in range(11)], CREAM.satin(), 7)
    pole.repaint(lambda p: CORAL.satin() if int(p.z / .3) % 2 else None)
    whole = both_sides((pole + disc_post(.22, .14, YELLOW.satin(), 10, .04)).at(2.9, 0, 0))
    spots = [(2.9 * cos(pi * i / 16), 3 + 1.25 * sin(pi * i / 16)) for i in range(17)]
    return whole + join(balloon((CORAL, YELLOW, CREAM)[i % 3], .25, 10).at(x, 0, z) for i, (x, z) in enumerate(spots))


# ---- The ground

def carpet(course):
    """With a golden border, woven stars and arrows, a medallion at the start, and a disc for each item."""
    stations = range(int(course.start) - 10, FINISH + 3, 2)
    bands = ((-1.62, 1.62, CARPET), (1.62, 1.7, CREAM), (1.7, 1.92, Paint('#D9558A')), (1.92, 2.02, YELLOW))
    bands += tuple((-right, -left, paint) for left, right, paint in bands[1:])
    whole = join(sheet([[(course.middle(z) + x, z, .012) for x in (left, right)] for z in stations], paint, closed=False)
                 for left, right, paint in bands)
    pale = Paint('#FFB4CA')
    for z in stations[:-3]:
        if abs(z + .8 - course.start) > 1.5:
            whole += sheet([[(course.middle(y) + x, y, .017) for x, y in ((-1.62, near), (0, near + .8), (1.62, near))]
                            for near in (z, z + .7)], Paint('#F07CA3'), closed=False)
        whole += join(cutout(star(.15), pale).at(course.middle(z + 1.5) + x, z + 1.5, .021) for x in (-1.2, 1.2))
    medallion = fan(circle(1.3, 48), CREAM) + fan(circle(1.2, 48), TEAL).at(0, 0, .003)
    medallion += fan(star(1.02, .72, 12), TEAL_WALL).at(0, 0, .006)
    medallion += join(cutout(circle(.045, 6), CREAM).at(x, y, .006) for x, y in circle(1.06, 12, 15))
    whole += medallion.scale(.85, .85, 1).at(0, course.start, .025)
    disc = cutout(circle(.41, 16), CREAM.glowing(.25)) + cutout(circle(.35, 16), YELLOW.glowing(.2)).at(0, 0, .006)
    return turned_round(whole + join(disc.copy().at(x, z, .03) for kind, x, z in course.items() if kind != 'Basket'))


def finish_line():
    line = join(panel(.41, .41, INK if (i + j) % 2 else WHITE).at(.41 * (i - 4.5), .41 * (j - 1), .03)
                for i in range(10) for j in range(3))
    post = join(balloon(GAY[i % 3], .27, 12).at(2.9, 1.8, .3 + .46 * i) for i in range(3))
    return line + both_sides(post + plate(star(.4), .16, YELLOW.glossy().glowing(.12), .04).turn(90).at(2.9, 1.8, 1.84))


# ---- The checkout, about the middle of the first field, which is .8 above the floor.

def belt():
    """Each field runs down a slope at the side, which carries its number."""
    profile = [(-.8, -.06), (-.78, 0), (.8, 0), (.88, -.02), (1.86, -.72), (1.9, -.8)]
    whole = Shape()
    for i, paint in enumerate(RAINBOW):
        for start, end, cloth in ((-.5, -.47, CREAM), (-.47, .47, paint.satin().glowing(.08)), (.47, .5, CREAM)):
            whole += sheet([[(x, (i + y) * FIELD, z) for x, z in profile] for y in (start, end)], cloth, closed=False)
    length, middle = 10 * FIELD, 4.5 * FIELD
    whole += box(.24, length, 1.06, CREAM.satin(), .06, 2).at(-.9, middle, -.27)
    whole += tube([(.84, -FIELD / 2, .02), (.84, length - FIELD / 2, .02)], .05, CREAM.satin())
    whole += join(dome(.08, .08, .09, LAMP, 7).at(-.9, FIELD * (i / 2 - .25), .26) for i in range(20))
    cheek = plate([(-1.02, -.8), (2.05, -.8), (2.05, -.68), (.95, .1), (-1.02, .1)], .16, CREAM.satin(), .03).turn(90)
    whole += cheek.copy().at(0, -FIELD / 2 - .06, 0) + cheek.at(0, length - FIELD / 2 + .06, 0)
    whole += panel(1.7, length + 4, CREAM).at(3.05, middle, -.79) + panel(1.4, length + 3.7, CARPET).at(3.05, middle, -.78)
    return turned_round(whole + join(cutout(star(.3), CREAM).turn(z=90).at(3.05, FIELD * i, -.77)
                                     for i in range(-1, 11)))


def backdrop(bays=8):
    """The calm wall behind the belt, against which goods and stars stand out. About the middle of its foot."""
    length = 3 * bays
    whole = standing_box(length, .6, 5.5, TEAL_WALL.glowing(.2), 0).at(0, .3, 0)
    whole += standing_box(length + .16, .76, .18, CREAM.glowing(.2), 0).at(0, .3, 5.4)
    whole += standing_box(length, .1, .4, TEAL_DARK.glowing(.15), 0) + standing_box(length, .14, .1, CREAM, 0).at(0, 0, .4)
    bay = upright((arch_outline(2.3, 3.5, 12), AQUA, 0, .75), (arch_outline(2.06, 3.26, 12), Paint('#33307A'), 0, .87))
    bay += join(upright((star(size), CREAM.glowing(.4), x, z)).at(0, -.03, 0)
                for x, z, size in ((-.5, 3.3, .13), (.45, 3.55, .08), (.55, 2.7, .11), (-.3, 2.3, .07)))
    bay += dome(.16, .16, .14, LAMP, 10).turn(90).at(1.5, 0, 3.6)
    whole += join(bay.copy().at(3 * i - length / 2 + 1.5, 0, 0) for i in range(bays))
    for i in range(bays * 6):
        sag = .4 * sin(pi * (i % 6 + .5) / 6)
        flag = upright(([(-.23, 0), (.23, 0), (0, -.5)], GAY[i % 4], 0, 0)).turn(y=20 * cos(pi * (i % 6 + .5) / 6))
        whole += flag.at((i + .5) / 2 - length / 2, -.05, 5.2 - sag)
    return turned_round(whole)


def end_wall():
    whole = plate(arch_outline(2, 2.9, 10), .2, VIOLET.satin().glowing(.1), .05).turn(90).at(0, .1, -.8)
    return turned_round(whole + plate(star(.62), .16, YELLOW.glossy().glowing(.2), .05).turn(90).at(0, -.06, 1.1))


def till():
    whole = standing_box(3.3, 1, .8, VIOLET.satin(), .06, 2) + box(3.44, 1.14, .1, SAND, .04, 2).at(0, 0, .84)
    whole += join(upright((star(.22), CREAM, x, .42)).at(0, -.5, 0) for x in (-1.1, 0, 1.1))
    register = standing_box(.7, .55, .22, CORAL.satin(), .05) + box(.5, .1, .36, CORAL.satin(), .04).at(0, .1, .42)
    register += upright((rectangle(.38, .22), MINT.glowing(.3), 0, .32)).at(0, .05, 0)
    return turned_round(whole + register.at(.1, 0, .89) + present(.36, PINK).turn(z=20).at(1.15, 0, .89))


SHOPS = {
    'Perfumery': (flask, VIOLET, Paint('#F76C9A')), 'Gifts': (parcel, TEAL, CORAL), 'Toys': (bear, Paint('#FFCB5C'), CORAL_DARK),
    'Music': (note, BLUE, VIOLET_DARK), 'Fashion': (frock, Paint('#FF8E78'), TEAL),
    'Sweets': (heart, Paint('#5FD0A0'), Paint('#F76C9A')),
}

MODELS = {
    **{f'Shops/{name}': lambda look=look: shop(*look) for name, look in SHOPS.items()},
    **{f'Carpets/{name}': lambda course=course: carpet(course) for name, course in COURSES.items()},
    'Floor': lambda: panel(70, 190, PICTURE, 7, 19).map_flat(tile=1.6),
    'Step': lambda: disc_post(.5, .45, VIOLET.satin(), 14, .04),
    'Garland': garland, 'Sunburst': sunburst, 'Pyramid': pyramid, 'Mannequin': mannequin, 'Balloons': balloons,
    'Sign': sign,
    'Entrance': entrance, 'FinishLine': finish_line, 'Belt': belt, 'EndWall': end_wall, 'Till': till,
    'Backdrop': backdrop,
}
