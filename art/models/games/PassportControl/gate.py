"""The border gate. The passenger stands at the origin, the officer sits at -y, and the queue runs away along +y."""
from furniture import arrow_icon, plane_icon
from paint import *
from shape import *

WINDOW_Y = 2.3
GANGWAY = .52       # half its width
GANGWAY_HEIGHT = 1.96
GANGWAY_Y = .41     # of its mouth, where a curtain hangs between the passenger and the next one
DOOR_X = .77        # of a door's middle
DOOR_SLANT = .36    # its near post stands further out, so that the officer sees into it
DOOR_HALF_WIDTH = .55
DOOR_HEIGHT = 1.72


def chevron(paint):
    """Points along +x."""
    return cutout([(-.07, -.15), (.01, -.15), (.11, 0), (.01, .15), (-.07, .15), (.03, 0)], paint)


def arch_points(half_width, height):
    """From the right foot over the crown to the left one."""
    spring = height - half_width
    bow = [(half_width * cos(pi * i / 16), spring + half_width * sin(pi * i / 16)) for i in range(17)]
    return [(half_width, 0), (half_width, spring - .1), *bow, (-half_width, spring - .1), (-half_width, 0)]


def open_sheet(rows, paint):
    return sheet(rows, paint, closed=False)


def floor():
    """Tiles, and the painted lane that forks under the passenger's feet."""
    ground = floor_patch(-9, 9, -4, WINDOW_Y, Paint('#86CDD4')).at(0, 0, -.008)
    tile = cutout(rounded_outline(.63, .63, .04, 1), AQUA)
    ground += join(tile.copy().at(.66 * i, .66 * j - .1, -.006) for i in range(-6, 7) for j in range(-3, 4))
    lane = floor_patch(-.42, .42, 0, WINDOW_Y, CREAM).at(0, 0, -.004) \
        + floor_patch(-3, 3, -.43, .43, CREAM).at(0, 0, -.004)
    lane += floor_patch(-.36, .36, 0, WINDOW_Y, TRACK).at(0, 0, -.003)
    for side, paint in ((1, GREEN), (-1, CORAL)):
        branch = floor_patch(0, 3, -.37, .37, paint) \
            + join(chevron(CREAM).at(x, 0, .001) for x in (.62, .84, 1.06, 1.28, 1.5))
        lane += branch.scale(side, 1, 1).at(0, 0, -.002)
    return ground + lane + cutout(circle(.48, 40), CREAM) + cutout(circle(.41, 40), YELLOW).at(0, 0, .001)


def glass_wall():
    """A sill and frames, with a gap for the gangway."""
    half = standing_box(8, .16, .22, TEAL, .03).at(GANGWAY + 4, 0, 0)
    half += box(8, .22, .05, CREAM, .015).at(GANGWAY + 4, 0, .24)
    half += join(standing_box(.06, .08, 5, TEAL.satin(), .015).at(GANGWAY + 1.15 * i, 0, 0) for i in range(1, 7))
    return both_sides(half)


def gangway():
    """The covered way by which the queue comes in over the clouds. It hides all but the one who is judged."""
    def rib(y, out=0):
        bow = [(GANGWAY - .2 + (.2 + out) * cos(pi * i / 12), GANGWAY_HEIGHT - .2 + (.2 + out) * sin(pi * i / 12)) for i in range(7)]
        half = [(GANGWAY + out, 0), (GANGWAY + out, 1), *bow]
        return [(x, y, z) for x, z in half] + [(-x, y, z) for x, z in half[::-1]]

    def stretch(start, end, out, paint):
        return open_sheet([rib(end, out), rib(start, out)] if out else [rib(start), rib(end)], paint)
    whole = join(stretch(GANGWAY_Y + .5 * i, GANGWAY_Y + .5 * i + .5, .04, TEAL if i % 2 else TEAL_WALL) for i in range(28))
    whole += stretch(GANGWAY_Y, 15, 0, NAVY) + tube(rib(GANGWAY_Y, .03), .07, YELLOW.satin().glowing(.1), 10)
    return whole + floor_patch(-GANGWAY, GANGWAY, GANGWAY_Y, 15, NAVY).at(0, 0, .002)


def curtain():
    """The right half, pleated. Its origin is where it is drawn to."""
    def row(height):
        return [(-(GANGWAY + .01) * i / 16, .018 * sin(i * pi / 2 + .8), height) for i in range(17)]
    heights = (GANGWAY_HEIGHT - .02, .16, .03)
    cloth = open_sheet([row(z) for z in heights], CREAM)
    for i, face in enumerate(cloth.faces):
        face.paint = CREAM if i >= 16 else Paint('#CFC6F6') if i // 2 % 2 else Paint('#C2B7F2')
    return cloth


def hall():
    return floor() + glass_wall().at(0, WINDOW_Y, 0) + gangway()


def arch(x, out=0):
    """The outline of the right door's opening from its far foot to its near one, x further along its passage."""
    return [(DOOR_X + x - DOOR_SLANT * y, y, z) for y, z in arch_points(DOOR_HALF_WIDTH + out, DOOR_HEIGHT + out)]


def passage(paint, inside):
    """A striped tunnel, lit from within. It hides those who have left."""
    def stretch(start, end, out, color):
        rows = [arch(start, out), arch(end, out)]
        return open_sheet(rows if out else rows[::-1], color)
    roof = join(stretch(.22 * i, .22 * i + .22, .03, CREAM if i % 2 else paint) for i in range(16))
    return roof + stretch(0, 3.5, 0, inside)


def door(paint, dark, inside, sign):
    """The right one: an arch set with lamps, and its sign on top."""
    outline = arch(0, .03)
    frame = tube(outline, .075, paint.satin().glowing(.1), 10)
    frame += join(disc_post(.11, .12, dark.satin(), 14, .025).at(*foot) for foot in (outline[0], outline[-1]))
    lamps = [*outline[2:-2:2], *((x, y, z) for x, y, _ in (outline[0], outline[-1]) for z in (.35, .64, .93))]
    frame += join(lump(.032, .032, .032, LAMP, 8, 4).at(x - .02, y - .06, z + .02) for x, y, z in lamps)
    badge = plate(circle(.2, 28), .05, CREAM.satin(), .015) + cutout(circle(.168, 28), dark).at(0, 0, .026)
    badge += sign.scale(.24).at(0, 0, .029)
    return frame + passage(paint, inside) + badge.scale(.92).turn(65).at(DOOR_X + .06, -.24, DOOR_HEIGHT + .27)


def doors():
    """Green to the planes, coral back to where they came from."""
    return door(GREEN, GREEN_DARK, Paint('#8BE0B4', .55, .3), plane_icon().turn(z=-55)) \
        + door(CORAL, CORAL_DARK, Paint('#FFB4A4', .55, .3), arrow_icon()).scale(-1, 1, 1)


def desk():
    """Its top is at height 0, and its far edge at y 0. The monitor's foot and a keyboard are on it."""
    top = box(5, 2, .08, WOOD_LIGHT.satin(), .03, 2).at(0, -1, -.04) + box(4.9, 1.6, .78, TEAL, 0).at(0, -.9, -.43)
    for i in range(14):
        for left, right in ((-2.4, -.3 + i % 3 * .14), (.16 + i % 4 * .09, 2.4)):
            top += floor_patch(left, right, 0, .005, Paint('#DCAB72')).at(0, -.09 - .13 * i, .001)
    top += box(5, .06, .05, TEAL.satin(), .02, 2).at(0, -.02, .005)
    foot = plate(rounded_outline(.34, .26, .06), .02, VIOLET_DARK.satin(), .006, back=False).at(0, -.85, .01)
    foot += standing_box(.1, .05, .2, VIOLET_DARK.satin(), .012).at(0, -.8, 0)
    return top + foot + keyboard().at(0, -1.13, 0)


def keyboard():
    board = standing_box(.56, .19, .022, STEEL.satin(), .01, 2)
    key = rounded_body(.042, .04, .01, [(.02, 0), (.032, .004)], WHITE.satin(), 1, bottom=False)
    board += join(key.copy().at(.051 * (i - 4.5), y, 0) for i in range(10) for y in (.055, .005))
    for x, width, paint in ((-.2, .1, CORAL), (0, .27, WHITE), (.2, .1, GREEN)):
        board += standing_box(width, .044, .014, paint.satin(), .005).at(x, -.05, .02)
    return board


def wallpaper():
    """What the screen shows under the card: a plane on its way over the clouds."""
    def lit(color):
        return Paint(color, .8, .25)
    cloud = join(fan(circle(radius, 14), lit('#F7FAFB')).at(x, y, 0)
                 for x, y, radius in ((-.045, 0, .03), (0, .012, .042), (.048, 0, .03)))
    layers = [cutout(rounded_outline(.76, .394, .03, 5), lit('#3FB2E6')),
              fan(circle(.15, 32), lit('#62C4EE')), fan(circle(.115, 32), lit(YELLOW.color)),
              join(cloud.copy().scale(size).at(x, y, 0) for x, y, size in ((-.26, .1, .9), (.25, -.11, 1.15), (.28, .12, .6)))
              + join(fan(circle(.007, 8), lit(CREAM.color)).at(-.33 + .03 * i, -.14 + .0016 * i * i, 0) for i in range(7)),
              plane_icon().scale(.19).turn(z=-58)]
    return join(layer.at(0, 0, .0003 * i) for i, layer in enumerate(layers))


def monitor():
    """Upright about the middle of its face, which lies just behind y 0."""
    case = plate(rounded_outline(.82, .47, .05, 5), .05, VIOLET_DARK.satin(), .012).at(0, -.008, -.028)
    face = wallpaper().at(0, 0, -.0025)
    return (case + face + dome(.007, .007, .003, MINT.glowing(.45)).at(.33, -.219, -.002)).turn(90)


def runway():
    """A strip above the clouds, along x."""
    strip = box(40, 3.4, .35, CREAM, 0).at(0, 0, -.18) + floor_patch(-20, 20, -1.5, 1.5, TRACK)
    strip += join(floor_patch(-.35, .35, -.08, .08, CREAM).at(1.4 * i, 0, .01) for i in range(-10, 11))
    light = dome(.08, .08, .1, YELLOW.glowing(.4), 6)
    return strip + join(light.copy().at(1.1 * i, y, 0) for i in range(-7, 8) for y in (-1.6, 1.6))


MODELS = {
    'Hall': facing_the_player(hall),
    'Curtain': facing_the_player(curtain),
    'Doors': facing_the_player(doors),
    'Desk': facing_the_player(desk),
    'Monitor': facing_the_player(monitor),
    'Runway': runway,
}
