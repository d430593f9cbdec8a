"""The boutique. It is built as it is seen, x to the right, and turned in the end, so that scenes needn't."""
from math import cos, pi, sin

from paint import *
from shape import *

LENGTH, BAY = 2.06, 1.96    # of a segment, and of a bay of the runway
PILLAR = .2
WALL = .2                   # behind the goods
BOARDS = (.48, .88, 1.28)
TINTED = WHITE.satin().main()
SKYLIGHT = SKY.glowing(.12)


def upright(outline, paint, y):
    return cutout(outline, paint).turn(90).at(0, y, 0)


def arch_frame(width, height, thickness, paint):
    return tube([(x, 0, z) for x, z in arch_outline(width, height)], thickness, paint, 6)


def window(width, height, frame=VIOLET, thickness=.024):
    return upright(arch_outline(width, height), SKYLIGHT, WALL - .005) \
        + arch_frame(width, height, thickness, frame.satin()).at(0, WALL - .02, 0) \
        + box(width + .1, .08, thickness * 1.6, frame.satin(), .012).at(0, WALL - .03, 0)


def flat_cloud(size):
    puffs = ((-.3, .13, .15), (-.06, .2, .22), (.2, .15, .17), (.38, .1, .12))
    return join(dome(r, r * .85, .03, WHITE.glowing(.4), 10).turn(90).at(x, 0, z) for x, z, r in puffs) \
        .scale(size, 1, size).at(0, WALL - .012, 0)


def floor(length):
    """Glows a little: the sun is too low for it."""
    side = length / 6
    return join(panel(side, .35, (SAND if (i + j) % 2 else SAND_DARK).glowing(.22)).at((i - 2.5) * side, .1 - .35 * j, 0)
                for i in range(6) for j in range(8))


def pillar(length):
    """Every piece begins with it, which hides the seam."""
    shaft = rounded_body(PILLAR - .05, .32, .05, [(0, 0), (3.2, 0)], CREAM.satin(), 2, bottom=False, top=False)
    bands = join(standing_box(PILLAR, .36, height, VIOLET.satin(), .02).at(0, 0, z) for z,
                 height in ((0, .2), (1.62, .07)))
    return (shaft + bands).at((PILLAR - length) / 2, .04, 0)


def awning(length, stripes=12):
    width = length / stripes
    slope = [(-.19, 1.76), (-.185, 1.81), (-.1, 1.9), (WALL, 2.01)]
    scallop = [(width / 2 * cos(pi * i / 5), -.07 * sin(pi * i / 5)) for i in range(6)]
    whole = Shape()
    for i in range(stripes):
        paint = CREAM if i % 2 else CORAL
        cloth = sheet([[(-width / 2, y, z), (width / 2, y, z)] for y, z in slope], paint, closed=False)
        whole += (cloth + upright(scallop, paint, -.19).at(0, 0, 1.76)).at((i + .5) * width - length / 2, 0, 0)
    return whole


def lamp():
    return lathe([(1.675, .05), (1.72, .035), (1.735, .008), (1.9, .008)], CORAL.satin(), 8) \
        + lump(.034, .034, .034, LAMP, 8, 4).at(0, 0, 1.67)


def upper_wall(length):
    row = join((window(.38, .4) + flat_cloud(.26).at(shift, 0, .09 + shift)).at(x * length + .1, 0, 2.1)
               for x, shift in ((-.3, .03), (0, -.03), (.3, .05)))
    return row + box(length, .06, .07, VIOLET_DARK.satin(), 0).at(0, WALL - .02, 2.66)


def segment():
    """All of a segment that keeps its colours."""
    whole = floor(LENGTH) + pillar(LENGTH) + awning(LENGTH) + upper_wall(LENGTH)
    whole += join(lamp().at(.1 + .465 * (i - 1.5), -.08, 0) for i in range(4))
    tag = upright(rounded_outline(.1, .05, .014, 1), CREAM, 0) \
        + upright(circle(.011, 6), CORAL, -.002).at(-.028, 0, 0) \
        + upright(rounded_outline(.04, .012, .005, 1), GREY_DARK, -.002).at(.016, 0, 0)
    for row, z in enumerate(BOARDS):
        whole += join(tag.copy().at(-.6 + .56 * i + .14 * row, -.124, z - .034) for i in range(3))
    whole += join(both_sides(dome(.016, .016, .02, CREAM.glossy(), 6).turn(90).at(.055, -.105, .3)).at(x, 0, 0)
                  for x in (-.365, .565))
    return turned_round(whole + box(LENGTH, .3, .05, VIOLET_DARK, 0).at(0, .05, .025))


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
    door = window(.62, 1.28, thickness=.04) + flat_cloud(.42).at(-.06, 0, .78) + flat_cloud(.3).at(.1, 0, .3)
    door += box(.025, .03, 1.26, VIOLET.satin(), .006).at(0, WALL - .05, .63)
    door += both_sides(tube([(.05, WALL - .08, .52), (.05, WALL - .08, .68)], .014, CREAM.glossy()))
    sign = plate(rounded_outline(.44, .25, .07), .05, CORAL.satin()).turn(90)
    sign += lettering('DUTY\nFREE', .11, CREAM).at(0, -.028, 0)
    door += sign.scale(.72).at(.06, WALL - .1, 1.12)
    door += plate(rounded_outline(.6, .34, .08), .016, VIOLET, .005, back=False).at(0, -.05, .004)
    tree = lathe([(0, .08), (.2, .11), (.21, .09)], CORAL.satin(), 10) + tube([(0, 0, .2), (0, 0, .7)], .016, WOOD_DARK)
    tree += lump(.15, .15, .14, GREEN).at(0, 0, .46) + lump(.11, .11, .1, GREEN).at(0, 0, .74)
    return turned_round(floor(LENGTH) + pillar(LENGTH) + awning(LENGTH) + upper_wall(LENGTH) + door.at(.63, 0, 0)
                  + tree.at(.05, 0, 0) + rug().at(1.22, -.82, 0))


def bay():
    """Of the runway: tall windows on the sky, and a carpet between lights."""
    whole = floor(BAY) + pillar(BAY) + awning(BAY) + upper_wall(BAY)
    for x, clouds in ((-.34, ((.5, -.08, .2), (.3, .14, .72))), (.54, ((.36, -.1, .66), (.42, .1, .12)))):
        view = window(.76, 1.2, thickness=.034) + join(flat_cloud(size).at(cx, 0, z) for size, cx, z in clouds)
        whole += view.at(x, 0, .47)
    whole += panel(BAY, .56, VIOLET).at(0, -.5, .003)
    for y in (-.22, -.78):
        whole += panel(BAY, .04, CREAM).at(0, y, .005)
        whole += join(dome(.028, .028, .03, LAMP, 6).at(BAY / 6 * (i - 2.5), y, .005) for i in range(6))
    arrow = [(-.1, -.14), (0, -.14), (.12, 0), (0, .14), (-.1, .14), (.02, 0)]
    return turned_round(whole + join(cutout(arrow, CREAM).at(BAY / 3 * (i - 1), -.5, .005) for i in range(3)))


def bench():
    """The runway's low cupboard, in the level's colour."""
    whole = box(BAY - .14, .2, .38, TINTED, 0).at(0, .1, .19) + box(BAY - .14, .26, .05, TINTED, .016).at(0, .07, .4)
    whole += join(box(.4, .05, .26, TINTED, .022).at(.44 * (i - 1.5), -.01, .2) for i in range(4))
    return turned_round(whole.at(PILLAR / 2, 0, 0))


def finish():
    """An arch of balloons round a chequered banner, and a line on the floor."""
    spots = [(s * .4, .09 + .16 * i) for s in (-1, 1) for i in range(8)]
    spots += [(.4 * cos(pi * i / 8), 1.36 + .36 * sin(pi * i / 8)) for i in range(9)]
    paints = (CORAL, CREAM, VIOLET)
    whole = join(lump(.1, .09, .095, paints[i % 3].glossy(), 10, 6).at(x, -.12, z) for i, (x, z) in enumerate(spots))
    chequer = join(panel(.09, .09, INK if (i + j) % 2 else WHITE).at(.09 * (i - 3.5), .09 * j, 0)
                   for i in range(8) for j in range(3))
    line = join(panel(.11, .11, INK if (i + j) % 2 else WHITE).at(.11 * (i - 1), -.1 - .11 * j, .008)
                for i in range(3) for j in range(22))
    return turned_round(whole + chequer.turn(90).at(0, -.1, 1.25) + line)


def claw():
    """About the middle of its grip. The arm runs up out of the picture."""
    paint = CORAL.satin()
    body = lathe([(.06, .04), (.075, .078), (.13, .085), (.175, .06), (.195, .03)], paint, 14)
    body += hoop(.085, .013, CREAM.satin(), 14, 5).at(0, 0, .115)
    body += tube([(0, 0, .19), (0, 0, 3)], .017, STEEL.glossy(), 8)
    body += join(hoop(.024, .011, CORAL_DARK.satin(), 8, 4).at(0, 0, .21 + .028 * i) for i in range(3))
    whole = Assembly(body)
    finger = tube([(0, 0, 0), (.055, 0, -.045), (.068, 0, -.11), (.04, 0, -.17)], [.024, .026, .024, .017], paint, 7)
    finger += lump(.031, .031, .031, CREAM.satin(), 8, 4).at(.055, 0, -.045)
    angles = (15, 165, 270)
    for angle in angles:
        whole.add(f'Finger{angle}', (.05 * cos(angle * pi / 180), .05 * sin(angle * pi / 180), .085), finger.copy(),
                  turn=(0, 0, angle))
    return whole.clip('Snap', .6, lambda t: {f'Finger{a}': Move(turn=(0, 4 + 13 * sin(2 * pi * t), 0)) for a in angles})


MODELS = {
    'Segment': segment, 'Boards': boards, 'Rails': rails, 'Wall': wall, 'Entrance': entrance, 'Bay': bay, 'Bench': bench,
    'Finish': finish, 'Claw': claw,
}
