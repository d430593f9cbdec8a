"""The boutique. It is built as it is seen, x to the right, and turned in the end, so that scenes needn't."""
from math import cos, pi, sin

from paint import *
from shape import *

LENGTH, BAY = 2.06, 1.96    # of a segment, and of a bay of the runway
PILLAR = .2
WALL = .2                   # behind the goods
BOARDS = (.48, .88, 1.28)
TINTED = WHITE.satin().main()
TRIM = WOOD_LIGHT.satin()
SKYLIGHT = SKY.glowing(.12)


def upright(outline, paint, y):
    return cutout(outline, paint).turn(90).at(0, y, 0)


def arch_frame(width, height, thickness, paint, steps):
    """Stands out from the wall."""
    edges = ((thickness, 0), (.7 * thickness, -thickness), (-.7 * thickness, -thickness), (-thickness, 0))
    rows = [[(x, y, z) for x, z in arch_outline(width + 2 * out, height + out, steps)] for out, y in edges]
    return sheet(rows, paint, closed=False, smooth=80)


def window(width, height, thickness=.03, steps=14):
    return upright(arch_outline(width, height, steps), SKYLIGHT, WALL - .005) \
        + arch_frame(width, height, thickness, TRIM, steps).at(0, WALL, 0) \
        + box(width + .1, .08, thickness * 1.4, TRIM, .3 * thickness if steps > 10 else 0).at(0, WALL - .03, 0)


def flat_cloud(size):
    """The line over its puffs, and a straight lower edge."""
    puffs = ((-.3, .02, .15), (-.06, .06, .22), (.2, .03, .17), (.4, 0, .11))
    steps = [-.44 + .95 * i / 17 for i in range(18)]
    line = [(x, max(z + (max(r * r - (x - middle) ** 2, 0)) ** .5 for middle, z, r in puffs)) for x in steps]
    return upright(line + [(.5, -.03), (-.43, -.03)], WHITE.glowing(.4), WALL - .012).scale(size, 1, size)


def floor(length):
    """Glows a little: the sun is too low for it."""
    side = length / 6
    return join(panel(side, .35, (SAND if (i + j) % 2 else SAND_DARK).glowing(.22)).at((i - 2.5) * side, .1 - .35 * j, 0)
                for i in range(6) for j in range(8))


def pillar(length):
    """A round column before the seam with which every piece begins."""
    shaft = lathe([(.1, .078), (3.2, .078)], CREAM.satin(), 18, bottom=False, top=False)
    bands = [(0, .1), (.17, .1), (.2, .08)], [(1.6, .08), (1.63, .1), (1.69, .1)]
    whole = shaft + join(lathe(band, TRIM, 18, bottom=False, smooth=30) for band in bands)
    return whole.at((PILLAR - length) / 2, -.03, 0)


def awning(length, stripes=12):
    width = length / stripes
    slope = [(-.19, 1.76), (-.185, 1.81), (-.1, 1.9), (WALL, 2.01)]
    scallop = [(width / 2 * cos(pi * i / 5), -.07 * sin(pi * i / 5)) for i in range(6)]
    whole = Shape()
    for i in range(stripes):
        paint = CREAM if i % 2 else TEAL_WALL
        cloth = sheet([[(-width / 2, y, z), (width / 2, y, z)] for y, z in slope], paint, closed=False)
        whole += (cloth + upright(scallop, paint, -.19).at(0, 0, 1.76)).at((i + .5) * width - length / 2, 0, 0)
    return whole


def upper_wall(length):
    row = join((window(.38, .4, steps=10) + flat_cloud(.26).at(shift, 0, .09 + shift)).at(x * length + .1, 0, 2.1)
               for x, shift in ((-.3, .03), (0, -.03), (.3, .05)))
    return row + box(length, .06, .07, TRIM, 0).at(0, WALL - .02, 2.66)


def segment():
    """All of a segment that keeps its colours."""
    whole = floor(LENGTH) + pillar(LENGTH) + awning(LENGTH) + upper_wall(LENGTH)
    tag = upright(rounded_outline(.1, .05, .014, 1), CREAM, 0) \
        + upright(circle(.011, 8), TEAL_WALL, -.002).at(-.028, 0, 0) \
        + upright(rounded_outline(.04, .012, .005, 1), GREY, -.002).at(.016, 0, 0)
    for row, z in enumerate(BOARDS):
        whole += join(tag.copy().at(-.6 + .56 * i + .14 * row, -.124, z - .034) for i in range(3))
    whole += join(both_sides(dome(.016, .016, .02, CREAM.glossy(), 6).turn(90).at(.055, -.105, .3)).at(x, 0, 0)
                  for x in (-.365, .565))
    return turned_round(whole + box(LENGTH, .3, .05, WOOD, 0).at(0, .05, .025))


def boards():
    """What takes the level's colour: three boards over a cupboard."""
    length = LENGTH - PILLAR + .06
    whole = join(box(length, .32, .062, TINTED, .016, 2).at(0, .04, z - .031) for z in BOARDS)
    whole += box(length, .27, .42, TINTED, 0).at(0, .065, .21)
    whole += join(box(.42, .05, .3, TINTED, .022).at(.465 * (i - 1.5), -.08, .235) for i in range(4))
    return turned_round(whole.at(PILLAR / 2, 0, 0))


def rails():
    whole = join(standing_box(.085, .42, .012, WOOD, 0).at(LENGTH / 10 * (i - 4.5), 0, 0) for i in range(10))
    return whole + join(standing_box(LENGTH, .03, .03, GREY_DARK.glossy(), 0).at(0, y, 0) for y in (-.155, .155))


def wall():
    return turned_round(upright([(-3, -.1), (3, -.1), (3, 3.4), (-3, 3.4)], WHITE.main(), WALL))


def rug():
    """The two trolleys of a choice stand on its far half, and the caption lies over the near one."""
    layers = ((0, CORAL), (.045, CREAM), (.07, TEAL_WALL), (.15, CREAM), (.165, TEAL_WALL))
    whole = join(cutout(rounded_outline(1.36 - 2 * inset, 1.3 - 2 * inset, .24 - inset, 5), paint.glowing(.22))
                 .at(0, 0, .002 * (i + 1)) for i, (inset, paint) in enumerate(layers))
    return whole + join(cutout(star(size), YELLOW.glowing(.22)).at(x, -.43, .012)
                        for x, size in ((-.15, .03), (0, .045), (.15, .03)))


def entrance():
    """Stands left of the first segment: a glass door with the shop's name."""
    door = window(.62, 1.28, thickness=.05) + flat_cloud(.42).at(-.06, 0, .78) + flat_cloud(.3).at(.1, 0, .3)
    door += box(.025, .03, 1.26, CREAM.satin(), .006).at(0, WALL - .05, .63)
    door += both_sides(tube([(.05, WALL - .08, .52), (.05, WALL - .08, .68)], .014, STEEL.glossy()))
    sign = plate(rounded_outline(.44, .25, .07), .05, CORAL.satin()).turn(90)
    sign += lettering('DUTY\nFREE', .11, CREAM).at(0, -.028, 0)
    door += sign.scale(.72).at(.06, WALL - .1, 1.03)
    door += plate(rounded_outline(.6, .34, .08), .016, TEAL_DARK, .005, back=False).at(0, -.05, .004)
    tree = lathe([(0, .08), (.2, .11), (.21, .09)], CORAL.satin(), 10) + tube([(0, 0, .2), (0, 0, .7)], .016, WOOD_DARK)
    tree += lump(.15, .15, .14, GREEN).at(0, 0, .46) + lump(.11, .11, .1, GREEN).at(0, 0, .74)
    return turned_round(floor(LENGTH) + pillar(LENGTH) + awning(LENGTH) + upper_wall(LENGTH) + door.at(.63, 0, 0)
                  + tree.at(.05, 0, 0) + rug().at(1.22, -.82, 0))


def present(size, paint, ribbon):
    """One unit wide until it is scaled."""
    carton = standing_box(1, 1, .75, paint, .06) + standing_box(1.1, 1.1, .22, paint, .05).at(0, 0, .68)
    bands = standing_box(.2, 1.13, .92, ribbon, 0) + standing_box(1.13, .2, .92, ribbon, 0)
    bow = both_sides(lump(.2, .09, .13, ribbon, 6, 3).turn(y=-25).at(.17, 0, 1))
    return (carton + bands + bow).scale(size)


def airship():
    """A balloon far away, flat on the sky."""
    bag = [(.13 * sin(t), .13 * cos(t) * (1 if cos(t) > 0 else 1.25)) for t in (2 * pi * i / 20 for i in range(20))]
    stripe = [(.4 * x, z) for x, z in bag]
    return upright(bag, VIOLET.glowing(.2), 0) + upright(stripe, CREAM.glowing(.2), -.002) \
        + upright([(-.035, -.25), (.035, -.25), (.04, -.2), (-.04, -.2)], WOOD.glowing(.2), 0)


def bay():
    """Of the runway: tall windows on the sky, presents on the cupboard, and a carpet between lights."""
    whole = floor(BAY) + pillar(BAY) + awning(BAY) + upper_wall(BAY)
    for x, clouds in ((-.34, ((.5, -.06, .12), (.3, .16, .52))), (.54, ((.36, -.16, .5), (.42, .1, .16)))):
        view = window(.76, 1.2, thickness=.04) + join(flat_cloud(size).at(cx, 0, z) for size, cx, z in clouds)
        whole += view.at(x, 0, .47)
    whole += airship().at(.66, WALL - .01, 1.24)
    for x, size, paint, ribbon in ((-.56, .2, CORAL, CREAM), (-.34, .15, TEAL, YELLOW), (.6, .21, VIOLET, YELLOW)):
        whole += present(size, paint.satin(), ribbon.satin()).turn(z=25 * x).at(x, .06, .425)
    whole += panel(BAY, .5, TEAL_WALL.glowing(.1)).at(0, -.62, .003)
    for y in (-.37, -.87):
        whole += panel(BAY, .035, CREAM).at(0, y, .005)
    arrow = [(-.1, -.14), (0, -.14), (.12, 0), (0, .14), (-.1, .14), (.02, 0)]
    return turned_round(whole + join(cutout(arrow, CREAM).at(BAY / 3 * (i - 1), -.62, .005) for i in range(3)))


def bench():
    """The runway's low cupboard, in the level's colour."""
    whole = box(BAY - .14, .2, .38, TINTED, 0).at(0, .1, .19) + box(BAY - .14, .26, .05, TINTED, .016).at(0, .07, .4)
    whole += join(box(.4, .05, .26, TINTED, .022).at(.44 * (i - 1.5), -.01, .2) for i in range(4))
    return turned_round(whole.at(PILLAR / 2, 0, 0))


def finish():
    """An arch of balloons round a chequered banner, and a line on the floor. The arch stands on the cupboard, behind the
    stars and the claw, and ends below the awning."""
    spots = [(s * .36, .52 + .21 * i) for s in (-1, 1) for i in range(3)]
    spots += [(.36 * cos(pi * i / 6), 1.16 + .42 * sin(pi * i / 6)) for i in range(7)]
    paints = (CORAL, YELLOW, TEAL_WALL, CREAM)
    whole = join(lump(r, r, r * 1.04, paints[i % 4].glossy(), 12, 8).at(x, .04, z)
                 for i, (x, z) in enumerate(spots) for r in (.115 if i % 2 else .1,))
    chequer = join(panel(.09, .09, INK if (i + j) % 2 else WHITE).at(.09 * (i - 3.5), .09 * j, 0)
                   for i in range(8) for j in range(3))
    line = join(panel(.11, .11, INK if (i + j) % 2 else WHITE).at(.11 * (i - 1), -.1 - .11 * j, .008)
                for i in range(3) for j in range(22))
    return turned_round(whole + chequer.turn(90).at(0, 0, 1.16) + line)


def claw():
    """About the middle of its grip, with a face for the player. The arm runs up out of the picture."""
    paint, tip = CORAL.glossy(), CREAM.satin()
    body = lathe([(-.008, .05), (-.006, .09), (.012, .122), (.026, .13)], CORAL_DARK.satin(), 20, top=False)
    body += lathe([(.022, .134), (.03, .14), (.044, .14), (.052, .134)], tip, 20, bottom=False, top=False)
    body += lathe([(.05, .13), (.085, .127), (.118, .112), (.146, .083), (.164, .048), (.17, .02)], paint, 20,
                  bottom=False)
    eye = lump(.019, .009, .028, INK.glossy(), 10, 6) + lump(.006, .005, .008, WHITE, 5, 3).at(-.005, -.007, .012)
    body += join(eye.copy().turn(x=-14).at(0, -.122, .102).turn(z=angle) for angle in (-24, 24))
    body += tube([(.026 * x, -.131 + .004 * x * x, .074 + .008 * x * x) for x in (-1, -.5, 0, .5, 1)], .005, INK, 5)
    body += lathe([(.165, .04), (.19, .04), (.2, .03)], STEEL.glossy(), 14, bottom=False)
    body += tube([(0, 0, .19), (0, 0, 3)], .021, STEEL.glossy(), 10)
    whole = Assembly(body)
    curve = [(0, 0, 0), (.036, 0, -.012), (.064, 0, -.045), (.073, 0, -.087), (.062, 0, -.126)]
    finger = tube(curve, [.027, .029, .029, .028, .026], paint, 9)
    finger += tube([(.069, 0, -.108), (.056, 0, -.139), (.03, 0, -.166)], [.031, .031, .022], tip, 9)
    finger += lump(.04, .036, .036, tip, 10, 6)
    angles = (0, 180, 90)
    for angle in angles:
        whole.add(f'Finger{angle}', (.104 * cos(angle * pi / 180), .104 * sin(angle * pi / 180), .012), finger.copy(),
                  turn=(0, 0, angle))
    return whole.clip('Snap', .8, lambda t: {f'Finger{a}': Move(turn=(0, 2 + 10 * sin(2 * pi * t), 0)) for a in angles})


MODELS = {
    'Segment': segment, 'Boards': boards, 'Rails': rails, 'Wall': wall, 'Entrance': entrance, 'Bay': bay, 'Bench': bench,
    'Finish': finish, 'Claw': claw,
}
