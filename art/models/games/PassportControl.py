"""The border gate. The passenger stands at the origin, and the officer sits at -y. The queue runs away to the
right, so that its faces are seen."""
from furniture import arrow_icon, belt_post, plane_icon
from paint import *
from shape import *

WINDOW_Y = 4.6
QUEUE_TURN = -37    # from +y; the scene turns the queue by as much
GAP_X = WINDOW_Y * math.tan(radians(-QUEUE_TURN))     # where it comes through the glass wall
GANGWAY = .62       # half its width
DOOR_TURN = -70     # from the x axis: a door stands aslant, so that the officer sees into it
DOOR_HEIGHT = 1.8


def chevron(paint):
    """Points along +x."""
    return cutout([(-.07, -.15), (.01, -.15), (.11, 0), (.01, .15), (-.07, .15), (.03, 0)], paint)


def floor():
    """Tiles, and the painted lane that forks under the passenger's feet."""
    ground = floor_patch(-9, 9, -4, WINDOW_Y, Paint('#E6C592')).at(0, 0, -.008)
    tile = cutout(rounded_outline(.63, .63, .04, 1), SAND)
    ground += join(tile.copy().at(.66 * i, .66 * j - .1, -.006) for i in range(-6, 7) for j in range(-3, 7))
    lane = floor_patch(-.42, .42, 0, WINDOW_Y, CREAM).at(0, 0, -.004) \
        + floor_patch(-3, 3, -.43, .43, CREAM).at(0, 0, -.004)
    lane += floor_patch(-.36, .36, 0, WINDOW_Y, TRACK).at(0, 0, -.003)
    for side, paint in ((1, GREEN), (-1, CORAL)):
        branch = floor_patch(0, 3, -.37, .37, paint) \
            + join(chevron(CREAM).at(x, 0, .001) for x in (.62, .84, 1.06, 1.28, 1.5))
        lane += branch.scale(side, 1, 1).at(0, 0, -.002)
    return ground + lane.turn(z=QUEUE_TURN) + cutout(circle(.48, 40), CREAM) + cutout(circle(.41, 40), YELLOW).at(0, 0, .001)


def glass_wall():
    """Frames and glints, with a gap for the gangway."""
    half = standing_box(8, .16, .22, TEAL, .03).at(GANGWAY + 4, 0, 0)
    half += box(8, .22, .05, CREAM, .015).at(GANGWAY + 4, 0, .24) + box(8, .06, .05, TEAL, .01).at(GANGWAY + 4, 0, 3.3)
    half += standing_box(.08, .12, 5, TEAL.satin(), .02).at(GANGWAY + .03, 0, 0)
    half += join(standing_box(.06, .08, 5, TEAL.satin(), .015).at(GANGWAY + 1.15 * i, 0, 0) for i in range(1, 7))
    glint = Paint('#E3F7F4', .25, .45)
    glints = join(cutout([(0, 0), (width, 0), (width + length, length * 1.3), (length, length * 1.3)], glint).at(x, y, 0)
                  for x, y, width, length in ((0, 0, .045, .26), (.12, .02, .02, .16))).turn(90)
    return both_sides(half) + join(glints.copy().at(x, 0, z) for x, z in ((-4.3, 3.2), (-3.1, 3.7)))


def queue_line():
    """Posts and belts on both sides of the queue, and the gangway by which it comes in over the clouds."""
    end = 15
    side = join(belt_post().scale(.8).at(.5, 1.4 + 2 * i, 0) for i in range(7))
    side += box(.014, 12, .055, VIOLET, 0).at(.5, 7.4, .615)
    side += box(.1, end - WINDOW_Y, .24, TEAL, 0).at(GANGWAY + .05, (end + WINDOW_Y) / 2, -.08)
    deck = floor_patch(-GANGWAY, GANGWAY, WINDOW_Y, end, CREAM) \
        + floor_patch(-.36, .36, WINDOW_Y, end, TRACK).at(0, 0, .004)
    return both_sides(side) + deck.at(0, 0, -.007)


def hall():
    return floor() + glass_wall().at(GAP_X, WINDOW_Y, 0) + queue_line().turn(z=QUEUE_TURN)


def door_frame(width, paint, dark):
    """An arch with a cream edge, from its far post at the origin along x."""
    middle, radius = width / 2, width / 2 - .1
    spring = DOOR_HEIGHT - .1 - radius * .4
    arch = [(middle + radius * cos(pi * i / 14), spring + radius * .4 * sin(pi * i / 14)) for i in range(15)]
    opening = [(middle + radius, 0), *arch, (middle - radius, 0)]
    outside = [(-.09, 0), (-.09, DOOR_HEIGHT), (width + .09, DOOR_HEIGHT), (width + .09, 0)]
    frame = plate(outside + opening, .12, paint.satin().glowing(.1), .02)
    frame += tube([(x, y, .05) for x, y in opening], .032, CREAM.satin().glowing(.1), 8)
    cornice = standing_box(width + .28, .22, .08, dark.satin(), .03, 2).at(middle, 0, DOOR_HEIGHT - .01)
    return frame.turn(90) + cornice + join(standing_box(.25, .2, .13, dark.satin(), .03).at(x, 0, 0)
                                           for x in (.01, width - .01))


def booth(width, paint, dark, inside):
    """Behind a door's frame: it hides those who have left."""
    near_x, near_y = width * cos(radians(DOOR_TURN)), width * sin(radians(DOOR_TURN))
    back = standing_box(4, .06, DOOR_HEIGHT, inside, 0).at(2.03, 0, 0)
    front = standing_box(4, .08, DOOR_HEIGHT, paint, 0) + standing_box(4, .12, .5, dark, 0)
    roof = plate([(0, .08), (near_x, near_y - .06), (4.6, near_y - .06), (4.6, .08)], .07, dark, .02)
    return back + front.at(near_x + 2, near_y, 0) + roof.at(0, 0, DOOR_HEIGHT + .02)


def door(post, width, paint, dark, inside, sign):
    """The right one, with its far post at the given place. That carries the lamp, clear of the heads-up display,
    and the sign, below the faces of the queue."""
    lamp = disc_post(.085, .04, CREAM, 14) + lump(.075, .075, .1, paint.glossy().glowing(.45), 14, 8).at(0, 0, .08)
    badge = plate(circle(.14, 24), .04, CREAM.satin(), .012) + cutout(circle(.117, 24), dark).at(0, 0, .021)
    badge += sign.scale(.165).at(0, 0, .023)
    whole = door_frame(width, paint, dark).turn(z=DOOR_TURN) + booth(width, paint, dark, inside)
    bracket = box(.26, .2, .045, dark.satin(), .015, 2)
    whole += (bracket + lamp.at(-.03, -.01, .02)).at(-.13, -.06, 1.62) + badge.scale(1.1).turn(84).at(-.06, -.19, 1.08)
    return whole.at(*post, 0)


def doors():
    """Green to the planes, coral back to where they came from. The green lane runs nearer, and so does its door."""
    return door((1.04, .1), 1.85, GREEN, GREEN_DARK, Paint('#8BE0B4', .55, .2), plane_icon().turn(z=-55)) \
        + door((.78, 1.5), 1.15, CORAL, CORAL_DARK, Paint('#FFB4A4', .55, .2), arrow_icon()).scale(-1, 1, 1)


def desk():
    """Its top is at height 0, and its far edge at y 0. The monitor's foot and a keyboard are on it."""
    top = box(5, 1.8, .08, WOOD_LIGHT.satin(), .03, 2).at(0, -.9, -.04) + box(4.9, 1.6, .78, TEAL, 0).at(0, -.9, -.43)
    for i in range(11):
        for left, right in ((-2.4, -.3 + i % 3 * .14), (.16 + i % 4 * .09, 2.4)):
            top += floor_patch(left, right, 0, .005, Paint('#DCAB72')).at(0, -.09 - .13 * i, .001)
    top += box(5, .06, .05, TEAL.satin(), .02, 2).at(0, -.02, .005)
    foot = plate(rounded_outline(.34, .26, .06), .02, VIOLET_DARK.satin(), .006, back=False).at(0, -.55, .01)
    foot += standing_box(.1, .05, .2, VIOLET_DARK.satin(), .012).at(0, -.5, 0)
    return top + foot + keyboard().at(0, -.87, 0)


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
    'Doors': facing_the_player(doors),
    'Desk': facing_the_player(desk),
    'Monitor': facing_the_player(monitor),
    'Runway': runway,
}
