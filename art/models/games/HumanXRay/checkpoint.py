"""The security check's room and its machines. The platform's top is the origin, and the player looks from -y."""
from math import cos, pi, sin

from furniture import belt_post, plane_icon
from luggage import bottle, cactus
from paint import *
from shape import *

from .hidden import currency_sign, grenade, scissors

FLOOR = -.04
WALL = 6.6
LANE_TURN = -18     # so that the passenger on the platform doesn't hide the queue
PANE = (.58, .54)

NEON = Paint('#5FF0F0', .3, .45)
LANE = Paint('#7FA5D0')


def _floor():
    tile, paints = .8, (Paint('#CDEBF0'), Paint('#AEDFE8'))
    return join(panel(tile, tile, paints[(i + j) % 2]).at(tile * i, tile * j, FLOOR) for i in range(-5, 6)
                for j in range(-4, 9))


def _view(width, height):
    """A window on the sky, about its middle."""
    outline = rounded_outline(width, height, .3, 4)
    view = cutout(outline, Paint('#7FD3F0', .9, .22))
    view += tube([(x, y, 0) for x, y in outline], .07, CREAM, 5, closed=True)
    return view + join(dome(r, r * .55, .03, WHITE.glowing(.4), 10, 1).at(x * width, y, .01)
                       for x, y, r in ((-.2, .3, .3), (-.02, .38, .34), (.16, .32, .24)))


def _wall():
    wall = stood_up(panel(30, 10, TEAL_WALL), 0, WALL, 4.9) + box(30, .16, .4, CREAM, .02).at(0, WALL, .12)
    wall += join(stood_up(_view(2.3, 2.7), 2.7 * i, WALL - .02, 2.2) for i in (-1, 0, 1))
    plane = plane_icon().scale(.8).turn(z=-62)
    return wall + join(stood_up(plane.copy(), x, WALL - .06, z) for x, z in ((-1.75, 1.95), (2.3, 1.75)))


def _walkways():
    """As high as the platform: one for the queue, and one across that leads out to both sides."""
    lane = box(1.1, 6.9, .06, LANE, .015).at(0, 3.45, -.036) + box(7, .8, .06, LANE, .015).at(0, 0, -.035)
    lane += cutout(rounded_outline(.9, .07, .03), WHITE).at(0, 1.2, -.003)
    arrow = cutout([(0, -.16), (.1, -.16), (.22, 0), (.1, .16), (0, .16), (.12, 0)], WHITE)
    return lane + both_sides(join(arrow.copy().at(.72 + .3 * i, 0, -.002) for i in range(3)))


def gate():
    """The detector, through which the queue comes to the platform."""
    body = VIOLET.satin()
    post = standing_box(.2, .24, 2, body, .06, 2) + box(.05, .02, 1.5, YELLOW.glowing(.2), .008).at(0, -.125, 1)
    arch = both_sides(post.at(.78, 0, FLOOR)) + box(1.76, .28, .3, body, .08, 2).at(0, 0, 2.02)
    arch += both_sides(join(dome(.04, .04, .03, paint.glowing(.4), 10).turn(90).at(x, -.14, 1.935)
                            for x, paint in ((.12, GREEN), (.27, YELLOW), (.42, CORAL))))
    return arch.at(0, .82, 0).turn(z=LANE_TURN)


def hall():
    return _floor() + _wall() + _walkways().turn(z=LANE_TURN)


def ropes():
    side = join(belt_post().scale(.8).at(.66, 1.3 + 1.6 * i, FLOOR) for i in range(4))
    side = dyed(side, YELLOW.satin())
    return both_sides(side + box(.014, 4.8, .055, CORAL, 0).at(.66, 3.7, .575)).turn(z=LANE_TURN)


def platform():
    deck = lathe([(FLOOR, .65), (-.002, .645), (.001, .63)], WHITE.satin(), 48, bottom=False)
    deck += cutout(circle(.52, 48), AQUA).at(0, 0, .004)
    sole = cutout(rounded_outline(.14, .2, .065), WHITE).at(0, -.12, 0) + cutout(circle(.06), WHITE).at(0, .06, 0)
    return deck + hoop(.55, .028, YELLOW, 48, 5).scale(1, 1, .5) + both_sides(sole.turn(z=8).at(.12, 0, .007))


def _ban(picture):
    """A round sign with a thing crossed out."""
    picture = picture.repaint(lambda centre: INK).scale(1.55, .1, 1.55).turn(-90).at(0, 0, .03)
    # The bar lies behind the thing, whose outline stays whole.
    ring = hoop(.33, .04, RED, 28, 4) + box(.64, .05, .01, RED, 0).turn(z=-45).at(0, 0, .006)
    return cutout(circle(.33, 28), WHITE) + ring + picture


def console():
    """A desk that leans towards the player, about the middle between its buttons. It names what is forbidden."""
    top = plate(rounded_outline(1.04, .64, .13, 5), .08, TEAL.satin(), .025).at(0, -.12, -.045)
    top += plate(rounded_outline(.96, .56, .1, 5), .02, CREAM.satin(), .006, back=False).at(0, -.12, -.008)
    things = (bottle().at(0, 0, -.17), scissors(), grenade(), currency_sign().scale(3).turn(90),
              cactus().at(0, 0, -.17))
    top += join(_ban(thing).scale(.22).at(.176 * (i - 2), -.3, .003) for i, thing in enumerate(things))
    foot = rounded_body(.8, .3, .08, [(-.6, -.04), (-.4, -.04), (-.39, 0), (-.13, 0)], TEAL_DARK)
    return top.turn(28) + foot.at(0, -.06, 0)


def button(sign):
    """The game colours the cap."""
    collar = lathe([(0, .125), (.018, .12), (.024, .1), (.024, .06), (.07, .06)], STEEL.glossy(), 24)
    cap = lathe([(0, .085), (.008, .108), (.028, .11), (.048, .092), (.06, .06), (.064, .02)], WHITE.satin().glowing(.1), 28,
                smooth=180)
    return Assembly(collar).add('Cap', (0, 0, .05), cap).add('Sign', (0, 0, .064), sign.turn(z=180), parent='Cap')


def stroke(start, end):
    return tube([(*start, 0), (*end, 0)], .014, WHITE.glowing(.2), 8)


def frame():
    """The window, about the middle of its pane, with a grip below."""
    width, height = PANE

    def edge(out, z):
        return [(x, y, z) for x, y in rounded_outline(width + 2 * out, height + 2 * out, .06 + out, 5)]
    rim = sheet([edge(.036, -.03), edge(.042, .01), edge(.03, .028), edge(.012, .028)], YELLOW.satin(), bottom=False,
                top=False)
    rim += sheet([edge(.012, .028), edge(-.004, 0)], NEON.glowing(.5), bottom=False, top=False)
    neck = plate(rounded_outline(.2, .1, .03), .05, TEAL_DARK.satin(), .012).at(0, -height / 2 - .06, -.005)
    grip = plate(rounded_outline(.12, .18, .05), .07, YELLOW.satin(), .02).at(0, -height / 2 - .16, -.005)
    return (rim + neck + grip).turn(90)


def pane():
    return cutout(rounded_outline(*PANE, .06, 5), PICTURE).map_flat().turn(90)


def glove():
    """A boxing glove that punches upwards from its cuff."""
    leather = CORAL.satin()
    fist = lump(.095, .08, .1, leather, 12, 7).at(0, 0, .13) + lump(.088, .06, .055, leather, 10, 5).at(0, .035, .175)
    thumb = lump(.036, .04, .062, leather, 8, 5).turn(y=-18).at(-.088, .01, .11)
    mark = plate(star(.04), .012, CREAM, .003, back=False).turn(90).at(0, -.079, .135)
    return fist + thumb + mark + disc_post(.066, .06, CREAM, 12, .014)


def weapon():
    turns = [(.055 * cos(pi * i / 4), .055 * sin(pi * i / 4), -.0115 * i) for i in range(8 * 9)]
    return glove() + tube(turns, .017, GREY_DARK.glossy(), 4)


MODELS = {
    'Hall': facing_the_player(hall),
    'Ropes': facing_the_player(ropes),
    'Platform': facing_the_player(platform),
    'Gate': facing_the_player(gate),
    'Console': facing_the_player(console),
    'RejectButton': lambda: button(both_sides(stroke((-.034, -.034), (.034, .034)))),
    'ApproveButton': lambda: button(stroke((-.044, 0), (-.014, -.032)) + stroke((-.014, -.032), (.044, .034))),
    'Frame': facing_the_player(frame),
    'Pane': facing_the_player(pane),
    'Glove': glove,
    'Weapon': facing_the_player(weapon),
}
