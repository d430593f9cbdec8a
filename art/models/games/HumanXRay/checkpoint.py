"""The security check's room and its machines. The platform's top is the origin, and the player looks from -y."""
from furniture import belt_post
from luggage import bottle, cactus
from paint import *
from shape import *

from .hidden import currency_sign, grenade, scissors

FLOOR = -.04
WALL = 6.6
LANE_TURN = -16     # so that the passenger on the platform doesn't hide the queue
PANE = (.45, .41)

DUSK = Paint('#2F4B7E')
DUSK_LIGHT = Paint('#36558A')
DUSK_DARK = Paint('#253C68')
NEON = Paint('#5FF0F0', .3, .45)
BANNED = Paint('#F0384A', emission=.3)


def _floor():
    ground = panel(30, 14, DUSK_DARK).at(0, 0, FLOOR - .004)
    for i in range(-8, 8):
        ground += join(cutout(circle(.55, 4, 45), (DUSK, DUSK_LIGHT)[(i + j) % 2]).at(.8 * i + .4, .8 * j, FLOOR)
                       for j in range(-4, 9))
    return ground


def _doorway():
    frame = plate(rounded_outline(1.7, 4.6, .7, 6), .16, TRACK, .05, back=False)
    frame += cutout(rounded_outline(1.44, 4.34, .58, 6), NEON).at(0, 0, .084)
    frame += cutout(rounded_outline(1.34, 4.24, .54, 6), Paint('#5AA5D6', emission=.2)).at(0, 0, .088)
    cloud = join(cutout(circle(radius, 14), ICE).at(x, radius, 0) for x, radius in ((-.15, .08), (0, .13), (.16, .09)))
    cloud += cutout(rounded_outline(.34, .08, .01), ICE).at(0, .04, 0)
    frame += cloud.copy().at(.2, 1.62, .094) + cloud.scale(.7).at(.3, .95, .094)
    return stood_up(frame, 1.9, WALL - .1, 0)


def _ban(picture):
    """A round sign with a thing crossed out."""
    picture = picture.repaint(lambda centre: INK).scale(1.55, .1, 1.55).at(0, -.04, 0)
    # The bar lies behind the thing, whose outline stays whole.
    ring = hoop(.33, .04, BANNED, 20, 4) + box(.64, .05, .01, BANNED, 0).turn(z=-45).at(0, 0, .006)
    return (cutout(circle(.33, 20), Paint('#DCE8F4', emission=.15)) + ring).turn(90) + picture


def _wall():
    wall = stood_up(panel(30, 10, DUSK), 0, WALL, 4.9)
    wall += box(30, .1, 1.1, DUSK_DARK, 0).at(0, WALL, .5) + box(30, .14, .05, NEON, 0).at(0, WALL, 1.08)
    for i in range(-5, 6):
        for z, height in ((2.3, 2.1), (5, 3)):
            wall += stood_up(cutout(rounded_outline(1.2, height, .12), DUSK_LIGHT), 1.36 * i, WALL - .01, z)
    things = (bottle().at(0, 0, -.17), scissors(), grenade(), currency_sign().scale(3).turn(90),
              cactus().at(0, 0, -.17))
    bans = join(_ban(thing).scale(.8).at(-2.2 + .62 * (i % 3), WALL - .08, 2.05 - .62 * (i // 3))
                for i, thing in enumerate(things))
    return wall + _doorway() + bans


def _walkways():
    """As high as the platform: one for the queue, and one across that leads out to both sides."""
    lane = box(1.1, 6.9, .06, TRACK, .015).at(0, 3.45, -.036) + box(7, .8, .06, TRACK, .015).at(0, 0, -.035)
    lane += cutout(rounded_outline(.9, .07, .03), AQUA).at(0, 1.2, -.003)
    arrow = cutout([(0, -.16), (.1, -.16), (.22, 0), (.1, .16), (0, .16), (.12, 0)], AQUA)
    return lane + both_sides(join(arrow.copy().at(.72 + .3 * i, 0, -.002) for i in range(3)))


def _partition():
    """Hides the guard, and those who have left."""
    return standing_box(4, .16, 5, DUSK_DARK, .05, 2).at(3.32, -.62, FLOOR) \
        + standing_box(.04, .04, 5, NEON, 0).at(1.42, -.7, FLOOR)


def hall():
    return _floor() + _wall() + (_walkways() + both_sides(_partition())).turn(z=LANE_TURN)


def ropes():
    post = belt_post().scale(.8).repaint(lambda centre: AQUA if centre.z > .56 else GREY_DARK)
    side = join(post.copy().at(.66, 1.3 + 1.6 * i, FLOOR) for i in range(4))
    return both_sides(side + box(.014, 4.8, .055, TEAL, 0).at(.66, 3.7, .575)).turn(z=LANE_TURN)


def platform():
    deck = lathe([(FLOOR, .64), (-.012, .63), (0, .6)], STEEL.satin(), 48, bottom=False)
    deck += cutout(circle(.52, 48), Paint('#86B9DC')).at(0, 0, .002)
    sole = cutout(rounded_outline(.17, .24, .08), TRACK).at(0, -.17, 0) + cutout(circle(.075), TRACK).at(0, .05, 0)
    return deck + hoop(.55, .028, NEON, 48, 5).scale(1, 1, .5) + both_sides(sole.turn(z=8).at(.12, 0, .004))


def halo():
    """A ring lamp on three cables, about its middle."""
    ring = lathe([(-.01, .4), (-.01, .52), (.05, .53), (.085, .49), (.085, .43), (.05, .39), (-.01, .4)], STEEL.satin(),
                 40, bottom=False, top=False)
    cable = tube([(0, .46, .08), (0, .3, 3)], .008, GREY_DARK, 4) + disc_post(.03, .06, GREY, 6).at(0, .46, .08)
    return ring + hoop(.46, .05, NEON, 40, 6).at(0, 0, -.02) + join(cable.copy().turn(z=120 * i) for i in range(3))


def light():
    """The halo's beam and its pool on the floor; v says how bright each place is."""
    def part(profile, brightness):
        return lathe(profile, PICTURE, 40, bottom=False, top=False).mapped(lambda p: (0, brightness(p)))
    beam = part([(1.95, .47), (0, .72)], lambda p: .25 + .75 * p.z / 1.95)
    return beam + part([(.006, 1.7), (.006, .64)], lambda p: (1.7 - p.xy.length) / .85)


def console():
    """A desk that leans towards the player, about the middle of its top."""
    top = plate(rounded_outline(1, .48, .12, 5), .08, TEAL.satin(), .025).at(0, -.06, -.045)
    top += plate(rounded_outline(.92, .4, .085, 5), .02, INK.satin(), .006, back=False).at(0, -.06, -.008)
    for i in range(3):
        top += dome(.014, .014, .012, NEON).at(.045 * (i - 1), .05, .002)
    for i in range(4):
        top += cutout(rounded_outline(.11, .012, .005, 2), TRACK).at(0, -.01 - .03 * i, .004)
    return top.turn(28) + rounded_body(.7, .3, .08, [(-.45, -.04), (-.4, -.04), (-.39, 0), (-.13, 0)], TEAL_DARK).at(0, -.06, 0)


def button(sign):
    """The game colours the cap."""
    collar = lathe([(0, .125), (.018, .12), (.024, .1), (.024, .06), (.07, .06)], STEEL.glossy(), 24)
    cap = lathe([(0, .085), (.008, .108), (.028, .11), (.048, .092), (.06, .06), (.064, .02)], WHITE.satin().glowing(.1), 28,
                smooth=180)
    return Assembly(collar).add('Cap', (0, 0, .05), cap).add('Sign', (0, 0, .064), sign.turn(z=180), parent='Cap')


def stroke(start, end):
    return tube([(*start, 0), (*end, 0)], .014, WHITE.glowing(.2), 8)


def frame():
    """The window's tablet, about the middle of its pane."""
    width, height = PANE

    def edge(out, z):
        return [(x, y, z) for x, y in rounded_outline(width + 2 * out, height + 2 * out, .04 + out, 4)]
    rim = sheet([edge(.045, -.03), edge(.048, .01), edge(.038, .028), edge(.012, .028)], NEON.glowing(.15), bottom=False,
                top=False)
    rim += sheet([edge(.012, .028), edge(-.004, 0)], TEAL_DARK, bottom=False, top=False)
    reach = width / 2 + .04
    grip = tube([(reach, y, 0) if abs(y) > .11 else (reach + .05, y, 0) for y in (-.125, -.09, .09, .125)], .016, STEEL)
    grip += tube([(reach + .05, y, 0) for y in (-.065, .065)], .025, YELLOW.satin(), 8)
    brow = plate(rounded_outline(.38, .09, .04), .06, TEAL_DARK.satin(), .012).at(0, height / 2 + .062, 0)
    brow += join(dome(.011, .011, .008, NEON).at(.05 * i, height / 2 + .066, .03) for i in (-1, 0, 1))
    return (rim + both_sides(grip) + brow).turn(90)


def pane():
    return cutout(rounded_outline(*PANE, .04, 4), PICTURE).map_flat().turn(90)


def glove():
    """A boxing glove that punches upwards from its cuff."""
    leather = CORAL.satin()
    fist = lump(.095, .08, .1, leather, 12, 7).at(0, 0, .13) + lump(.088, .06, .055, leather, 10, 5).at(0, .035, .175)
    thumb = lump(.036, .04, .062, leather, 8, 5).turn(y=-18).at(-.088, .01, .11)
    mark = plate(star(.04), .012, CREAM, .003, back=False).turn(90).at(0, -.079, .135)
    return fist + thumb + mark + disc_post(.066, .06, CREAM, 12, .014)


def alarm():
    """A lamp on a pole, about the foot of its glass. Two sides of the glass are lit, so that it flashes as it turns."""
    glass = lathe([(0, .1), (.1, .097), (.16, .07), (.185, .02)], RED.glossy().glowing(.2), 16, smooth=60)
    glass.repaint(lambda c: LAMP.glowing(.7) if abs(c.x) > 1.4 * abs(c.y) and c.z < .15 else None)
    return glass + lathe([(-.06, .07), (-.05, .115), (-.01, .115), (0, .1)], STEEL.satin(), 16) \
        + tube([(0, 0, -.7), (0, 0, -.05)], .03, STEEL.glossy(), 8)


def alarm_beams():
    """To both sides; v says how bright each place is."""
    beam = lathe([(.09, .06), (1.1, .42)], PICTURE, 12, bottom=False, top=False)
    return both_sides(beam.turn(y=90).at(0, 0, .08)).mapped(lambda p: (0, max(0, 1.1 - abs(p.x))))


MODELS = {
    'Hall': facing_the_player(hall),
    'Ropes': facing_the_player(ropes),
    'Platform': facing_the_player(platform),
    'Halo': facing_the_player(halo),
    'Light': light,
    'Console': facing_the_player(console),
    'RejectButton': lambda: button(both_sides(stroke((-.034, -.034), (.034, .034)))),
    'ApproveButton': lambda: button(stroke((-.044, 0), (-.014, -.032)) + stroke((-.014, -.032), (.044, .034))),
    'Frame': facing_the_player(frame),
    'Pane': facing_the_player(pane),
    'Glove': glove,
    'Alarm': alarm,
    'AlarmBeams': alarm_beams,
}
