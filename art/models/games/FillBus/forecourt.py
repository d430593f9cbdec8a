"""The kerb in front of the terminal, built where it stands: the vehicles stop at the origin, the crowd waits at -y.
Behind the terminal the quay ends, and the sky begins."""
from paint import *
from shape import *

REACH = 10
ROAD_NEAR, ROAD_FAR = -1.4, 3.4
ASPHALT = Paint('#4470B4')
FRONT, EDGE = 4.2, 5.1     # the terminal's front, and the end of the quay
WALL = CREAM.glowing(.18)
GLASS = Paint('#2E9FDC').glossy().glowing(.25)
GLINT = Paint('#8AD6F4', .25, .25)


def paving(near, far, tile):
    columns, rows = round(REACH / tile), round((far - near) / tile)
    depth = (far - near) / rows
    return join(floor_patch(i * tile, (i + 1) * tile, near + j * depth, near + (j + 1) * depth,
                            Paint('#EFC88E') if (i + j) % 2 else Paint('#F5DAAC'))
                for i in range(-columns, columns) for j in range(rows))


def bay_mark():
    """A bus, painted where the real one stops."""
    paint = Paint('#6F97D4')
    mark = cutout(rounded_outline(3, 1.3, .3, 4), paint).at(0, 0, .003)
    mark += join(cutout(rounded_outline(.52, .46, .09, 2), ASPHALT).at(.68 * i - 1.02, .22, .006) for i in range(4))
    wheel = fan(circle(.36, 16), ASPHALT).at(0, 0, .006) + fan(circle(.26, 16), paint).at(0, 0, .009)
    arrow = cutout([(-.2, -.45), (.05, -.45), (.35, 0), (.05, .45), (-.2, .45), (.1, 0)], YELLOW).at(0, 0, .004)
    return mark + both_sides(wheel.at(.85, -.62, 0)) + join(arrow.copy().at(x, -.05, 0) for x in (-2.25, 2.1))


def road():
    """With a crossing to the terminal's door, and a yellow bay for the vehicle that waits."""
    whole = floor_patch(-REACH, REACH, ROAD_NEAR, ROAD_FAR, ASPHALT)
    whole += both_sides(join(floor_patch(x * 1.1 + .2, x * 1.1 + .8, 2.32, 2.42, CREAM, .004) for x in range(1, 9)))
    whole += join(cutout(rounded_outline(1.5, .2, .09, 2), Paint('#C4D8F0')).at(0, 1.7 + .36 * i, .004) for i in range(5))
    whole += join(floor_patch(x * .4 - .13, x * .4 + .13, 1.33, 1.41, YELLOW, .004) for x in range(-7, 8))
    whole += both_sides(join(floor_patch(2.92, 3, y * .4 - .13, y * .4 + .13, YELLOW, .004) for y in range(-3, 4)))
    whole += bay_mark().at(0, .2, 0)
    for y in (ROAD_NEAR - .08, ROAD_FAR + .08):
        whole += join(floor_patch(x * .5, x * .5 + .5, y - .08, y + .08, (WHITE, YELLOW)[x % 2], .004)
                      for x in range(-2 * REACH, 2 * REACH))
    return whole


def flower_bed():
    """So low that nobody who lands on it seems to sink in."""
    bed = cutout(rounded_outline(2.7, .6, .29, 5), WHITE).at(0, 0, .004)
    bed += cutout(rounded_outline(2.58, .48, .23, 5), GREEN).at(0, 0, .008)
    for i in range(11):
        flower = fan(star(.1, .68), (WHITE, PINK, YELLOW)[i % 3]) + cutout(circle(.035, 6), ORANGE).at(0, 0, .004)
        bed += flower.turn(z=23 * i).at(.22 * (i - 5), .08 * (-1) ** i, .05)
    return bed


def waiting_area():
    """A mosaic between the belts, which shows as the crowd moves up: a plane before the sun, among clouds."""
    def field(width, depth, radius, paint, height):
        return cutout(rounded_outline(width, depth, radius, 4), paint).at(0, 0, height)
    whole = field(3.72, 3.82, .4, WHITE, .004) + field(3.56, 3.66, .32, TEAL_WALL, .008) + field(3.2, 3.3, .2, AQUA, .012)
    whole += join(cutout(circle(.045, 6), WHITE).at(.3 * i, y, .012) for i in range(-5, 6) for y in (-1.74, 1.74))
    whole += both_sides(join(cutout(circle(.045, 6), WHITE).at(1.69, .3 * i, .012) for i in range(-5, 6)))
    sun = fan(star(1.15, .8, 14), CREAM).at(0, 0, .016) + fan(circle(.82, 28), Paint('#FFD873')).at(0, 0, .02)
    half = [(0, .68), (.1, .58), (.11, .2), (.66, -.1), (.66, -.26), (.11, -.12), (.08, -.4), (.27, -.53), (.27, -.64)]
    sun += cutout(half + [(0, -.57)] + [(-x, y) for x, y in half[:0:-1]], TEAL_WALL).at(0, 0, .024)
    cloud = join(fan(circle(radius, 12), WHITE).at(x, y, .016) for x, y, radius in ((-.2, 0, .14), (0, .05, .2), (.2, 0, .14)))
    whole += sun.at(0, -.25, 0) + both_sides(cloud.copy().at(1.12, -1.35, 0) + cloud.at(1.05, 1.05, 0))
    whole = whole.at(0, -3.85, 0) + flower_bed().at(0, -6.25, 0)
    return whole + join(cutout(circle(.045, 6), YELLOW).at(x * .2, -1.76, .004) for x in range(-25, 26))


# ---- The terminal, about the middle of its front's foot

def on_front(outline, paint, x, z, out):
    return stood_up(cutout(outline, paint), x, -out, z)


def clock():
    face = disc_post(.25, .07, YELLOW.satin().glowing(.15), 16, .02) + cutout(circle(.195, 16), WHITE.glowing(.3)).at(0, 0, .073)
    for length, degrees in ((.16, -60), (.11, 55)):
        face += panel(.035, length, INK).at(0, length / 2 - .01, .076).turn(z=degrees)
    return face


def hall():
    """A glass front under a striped vault, with the clock and the door."""
    def bow(y, out=0):
        return [((1.3 + out) * cos(pi * j / 16), y, .45 + (.92 + out) * sin(pi * j / 16)) for j in range(17)]
    whole = Shape()
    for i in range(3):
        whole += sheet([bow(.26 * i + .16, .06), bow(.26 * i - .1, .06)], (CORAL, WHITE)[i % 2].satin(), closed=False)
    whole += on_front([(1.3, 0), *((x, z) for x, _, z in bow(0)), (-1.3, 0)], GLASS, 0, 0, .1)
    whole += tube([(1.32, -.12, 0), *bow(-.12, .02), (-1.32, -.12, 0)], .075, CORAL.satin().glowing(.12))
    for x in (-1.12, -.72, .62):
        whole += on_front([(0, 0), (.1, 0), (.3, .4), (.2, .4)], GLINT, x, .1, .105)
    ray = box(.8, .03, .04, WHITE.glowing(.2), 0)
    whole += join(ray.copy().scale(length, 1, 1).at(.4 * length, 0, 0).turn(y=-degrees).at(0, -.12, .66)
                  for degrees, length in ((0, 1.55), (28, 1.25), (58, .95), (122, .95), (152, 1.25), (180, 1.55)))
    whole += both_sides(standing_box(.04, .03, .66, WHITE.glowing(.2), 0).at(.85, -.12, 0))
    whole += standing_box(.9, .1, .66, YELLOW.satin().glowing(.15), .03).at(0, -.13, 0)
    whole += both_sides(on_front(rounded_outline(.34, .54, .04, 1), NAVY.glossy(), .19, .3, .185))
    return whole + stood_up(clock(), 0, -.14, .97)


def wing(bays=6):
    """To the right of the hall: shop windows under awnings, and a tiled roof."""
    length = .8 * bays
    whole = standing_box(length, .8, .8, WALL, 0).at(length / 2, .4, 0)
    for i in range(bays * 4):
        tile = rings([(0, .105, .06), (.5, .105, .06)], (TEAL, TEAL_WALL)[i % 2].satin(), 6, smooth=80)
        whole += tile.turn(-68).at(.2 * i + .1, -.08, .8)
    whole += tube([(0, .4, 1), (length, .4, 1)], .06, WALL)
    for i in range(bays):
        x = .8 * i + .48
        whole += on_front(arch_outline(.58, .64, 8), VIOLET.glowing(.15), x, .05, .005)
        whole += on_front(arch_outline(.46, .52, 8), GLASS, x, .11, .01)
        whole += on_front([(0, 0), (.07, 0), (.21, .3), (.14, .3)], GLINT, x - .14, .2, .015)
        whole += standing_box(.56, .16, .11, WOOD, .02).at(x, -.08, 0)
        whole += join(dome(.095, .08, .08, paint, 6).at(x + .17 * (j - 1), -.08, .12)
                      for j, paint in enumerate((PINK, GREEN, YELLOW)))
    return whole.at(1.3, 0, 0)


def tower():
    whole = lathe([(0, .36), (.3, .33), (.6, .3), (.9, .27), (1.2, .25), (1.4, .25)], WALL, 14, smooth=60)
    whole.repaint(lambda p: CORAL.satin().glowing(.12) if int(p.z / .3) % 2 else None)
    whole += lathe([(1.32, .25), (1.44, .46), (1.52, .46)], WALL, 14, smooth=40)
    whole += lathe([(1.52, .38), (1.92, .46)], GLASS, 14, smooth=60)
    whole += join(tube([(.39, 0, 1.52), (.47, 0, 1.9)], .02, WHITE, 4).turn(z=45 * i + 22) for i in range(8))
    whole += lathe([(1.92, .5), (1.97, .5), (2.1, .3), (2.18, .05)], CORAL.satin(), 14, smooth=60)
    whole += lump(.08, .08, .08, YELLOW.glowing(.4), 8, 5).at(0, 0, 2.24)
    return whole + on_front(arch_outline(.24, .4, 6), TEAL_DARK, 0, 0, .365)


def terminal():
    return (hall() + both_sides(wing()) + tower().at(-2.72, .05, 0)).at(0, FRONT, 0)


def forecourt():
    return paving(-9.4, ROAD_NEAR, .8) + paving(ROAD_FAR, EDGE, .8) + waiting_area() + road() + terminal()


def gull():
    """Looks about, and pecks."""
    body = lump(.1, .16, .1, WHITE, 8, 5).turn(-12).at(0, .02, .18) + lump(.05, .1, .025, INK, 5, 3).turn(20).at(0, .2, .21)
    body += both_sides(lump(.035, .13, .065, GREY, 6, 4).at(.085, .06, .2) + tube([(.04, 0, .1), (.04, 0, .01)], .012, ORANGE, 4)
                       + cutout([(0, .02), (-.04, -.07), (.04, -.07)], ORANGE).at(.04, 0, .03))
    head = lump(.08, .08, .085, WHITE, 8, 5) + lathe([(0, .032), (.09, .006)], ORANGE, 5).turn(95).at(0, -.06, -.01)
    head += both_sides(lump(.014, .014, .018, INK, 5, 3).at(.052, -.052, .025))

    def peck(t):
        dip = abs(sin(2 * pi * t / .3)) if t < .3 else 0
        glance = 50 * sin(2 * pi * (t - .3) / .7) if t > .3 else 0
        return {'Trunk': Move(turn=(48 * dip, 0, 0)), 'Neck': Move(turn=(20 * dip, 0, glance))}
    whole = Assembly().add('Trunk', (0, 0, 0), body).add('Neck', (0, -.09, .31), head, parent='Trunk')
    return whole.clip('Peck', 3, peck)


def stop_sign():
    whole = disc_post(.17, .06, INK, 10)
    for i in range(6):
        whole += lathe([(i * .2, .045), (i * .2 + .2, .045)], (TEAL, WHITE)[i % 2], 7, bottom=False, top=False)
    board = disc_post(.3, .06, WHITE, 16) + cutout(circle(.25, 16), TEAL).at(0, 0, .063)
    board += cutout(rounded_outline(.34, .19, .04), WHITE).at(0, .02, .066)
    board += join(cutout(rounded_outline(.07, .07, .01, 1), TEAL).at(x, .045, .069) for x in (-.1, 0, .1))
    board += both_sides(cutout(circle(.04, 8), INK).at(.09, -.08, .069))
    return whole + board.turn(66).at(0, -.03, 1.36)


def belt():
    """One unit long, from a belt post towards the front."""
    return box(.03, 1, .09, VIOLET, 0).at(0, -.5, .77)


MODELS = {'Forecourt': forecourt, 'StopSign': stop_sign, 'Belt': belt, 'Gull': gull}
