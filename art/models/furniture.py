"""What stands about in halls, lounges and cabins, and what hangs on their walls.

Things on walls have their origin on the wall, in their middle; all others stand on the ground.
"""
from math import cos, radians, sin

from paint import *
from shape import *


def plant():
    """Long leaves in a pot."""
    pot = lathe([(0, .16), (.02, .18), (.30, .23), (.31, .25), (.38, .25), (.385, .21), (.36, .205)], CORAL.main(),
                smooth=40, top=False)
    pot += cutout(circle(.206, 14), WOOD_DARK).at(0, 0, .36)
    for i in range(8):
        tilt, length = (22 + i * 6 if i < 7 else 4), .62 + .05 * (i % 3)
        leaf = tube([(0, 0, 0), (0, -.01, length * .35), (0, -.05, length * .7), (0, -.14, length)],
                    [.016, .055, .06, .012], (GREEN, GREEN_DARK)[i % 2], 5, start_cap=False)
        pot += leaf.scale(1.5, .5, 1).turn(tilt).turn(z=i * 137.5).at(0, 0, .36)
    return pot


def palm():
    """A thin stem with a crown of hanging leaves."""
    pot = lathe([(0, .15), (.02, .17), (.26, .20), (.30, .20), (.305, .17)], YELLOW.main(), smooth=40)
    pot += tube([(0, 0, .28), (.03, 0, .60), (.0, 0, .98)], [.045, .035, .03], WOOD_DARK, 7)
    for i in range(7):
        leaf = tube([(0, 0, 0), (0, -.16, .10), (0, -.32, .05), (0, -.42, -.10)], [.02, .06, .055, .01],
                    (GREEN, GREEN_DARK)[i % 2], 5, start_cap=False)
        pot += leaf.scale(1.3, 1, .55).turn(z=i * 360 / 7).at(0, 0, .97)
    return pot


def vase():
    """Three flowers in a round vase."""
    pot = lathe([(0, .05), (.02, .08), (.09, .10), (.16, .07), (.20, .045), (.22, .055)], SKY.main().satin(), 12,
                smooth=180)
    for x, y, height, paint in ((-.05, 0, .44, CORAL), (.06, -.01, .40, YELLOW), (.01, .03, .52, PINK)):
        pot += tube([(x * .3, y, .18), (x, y, height)], .011, GREEN_DARK, 4)
        flower = join(dome(.032, .032, .03, paint, 6, 1).at(.036 * cos(radians(72 * i)), .036 * sin(radians(72 * i)), 0)
                      for i in range(5)) + dome(.024, .024, .036, WHITE, 6, 1)
        pot += flower.turn(50).at(x, y - .01, height)
    return pot


def floor_lamp():
    lamp = disc_post(.15, .04, INK, 14) + disc_post(.022, 1.05, STEEL, 6, .004)
    shade = lathe([(.95, .20), (.96, .21), (1.25, .13), (1.255, .12)], YELLOW.main().glowing(.35), 14, smooth=40)
    return lamp + shade


def table_lamp():
    lamp = lathe([(0, .08), (.02, .09), (.05, .03), (.18, .025)], WOOD, 10, smooth=60)
    return lamp + lathe([(.16, .14), (.165, .145), (.33, .08), (.335, .07)], YELLOW.main().glowing(.35), 12, smooth=40)


def clock(hour, minute=0):
    """A wall clock that shows the time with hands one can read on a phone."""
    face = lathe([(0, .20), (.05, .20), (.065, .185)], CORAL.main().satin(), 24, bottom=False, top=False)
    face += lathe([(.060, .186), (.045, .165), (.0455, .001)], WHITE, 24, bottom=False, smooth=30)
    for i in range(0, 360, 90):
        face += box(.018, .034, .008, INK, 0).at(0, .14, .049).turn(z=i)

    def hand(length, width, angle, height, paint):
        return box(width, length, .012, paint, .004).at(0, length / 2 - .02, height).turn(z=-angle)
    face += hand(.105, .030, hour * 30 + minute / 2, .056, INK) + hand(.145, .020, minute * 6, .064, INK)
    return (face + dome(.02, .02, .014, CORAL, 8, 1).at(0, 0, .068)).turn(90)


def seat(paint=TEAL.main(), wide=1.):
    """A passenger's seat; its cover can be recoloured."""
    width = .52 * wide
    chair = box(width, .50, .16, paint, .06, 2).at(0, -.03, .40)
    chair += box(width, .15, .76, paint, .06, 2).turn(-9).at(0, .24, .74)
    chair += box(width * .8, .09, .20, CREAM, .04, 2).turn(-9).at(0, .205, 1)
    return chair + both_sides(box(.095, .48, .07, INK, .025).at(width / 2 + .03, -.02, .60)
                              + box(.06, .40, .58, GREY_DARK, .02).at(width / 2 + .028, 0, .29))


def business_seat():
    return seat(CORAL.main(), 1.25)


def armchair():
    paint = CORAL.main()
    chair = box(.62, .56, .22, paint, .07, 2).at(0, -.02, .26)
    chair += box(.74, .18, .62, paint, .08, 2).turn(-8).at(0, .28, .48)
    for y in (-.2, .2):
        chair += both_sides(disc_post(.03, .12, WOOD_DARK, 6, .004).at(.32, y, 0))
    return chair + both_sides(box(.15, .60, .36, paint, .07, 2).at(.36, 0, .32))


def cushion():
    """Leans against what is behind it."""
    return box(.32, .12, .30, YELLOW.main(), .058, 2).turn(-14).at(0, 0, .15)


def side_table():
    table = disc_post(.30, .05, SAND, 20, .02).at(0, 0, .36) + disc_post(.04, .36, WOOD_DARK, 8, .004)
    return table + disc_post(.17, .03, WOOD_DARK, 14)


def waste_bin():
    outside = lathe([(0, .14), (.02, .155), (.40, .18), (.41, .195), (.45, .195), (.452, .17), (.12, .14)],
                    GREEN.main(), 16, smooth=40)
    return outside + plate(star(.06), .01, WHITE, .003, back=False).turn(93).at(0, -.168, .24)


def belt_post():
    """A post of a waiting line."""
    post = disc_post(.15, .04, INK, 14) + disc_post(.044, .86, YELLOW.main().satin(), 8, .004)
    return post + lump(.068, .068, .068, YELLOW.main().satin(), 8, 6).at(0, 0, .88) \
        + disc_post(.055, .10, CORAL, 8).at(0, 0, .72)


def bell():
    """A reception bell."""
    dome_ = lathe([(.02, .09), (.05, .085), (.09, .05), (.105, .015)], YELLOW.main().glossy(), 14, smooth=180)
    return disc_post(.10, .025, INK, 14) + dome_ + disc_post(.016, .03, INK, 6, .004).at(0, 0, .10)


def stamp():
    pad = standing_box(.26, .18, .05, INK, .02, 2) + standing_box(.23, .15, .045, GREEN.main(), .012).at(0, 0, .045)
    return pad + lathe([(.08, .06), (.12, .035), (.18, .032), (.23, .065), (.28, .062), (.305, .03)], WOOD.satin(), 12,
                       smooth=180)


def monitor(picture):
    """A desk screen that shows a white picture."""
    screen = standing_box(.46, .05, .32, INK, .02, 2).at(0, 0, .14) + disc_post(.025, .16, GREY_DARK, 6, .004)
    screen += standing_box(.22, .16, .025, GREY_DARK, .01)
    screen += box(.41, .01, .27, BLUE.main().glowing(.25), 0).at(0, -.022, .30)
    return screen + picture.scale(.26).turn(90).at(0, -.029, .30)


def plane_icon():
    """A plane seen from above, one unit long."""
    half = [(0, .5), (.06, .42), (.075, .16), (.46, -.08), (.46, -.18), (.07, -.06), (.05, -.32), (.18, -.42),
            (.18, -.5), (0, -.46)]
    return cutout(half + [(-x, y) for x, y in half[-2:0:-1]], WHITE.glowing(.25))


def suitcase_icon():
    white = WHITE.glowing(.25)
    return cutout([(x, y - .09) for x, y in rounded_outline(.9, .62, .12)], white) \
        + cutout([(-.2, .2), (-.2, .42), (.2, .42), (.2, .2), (.11, .2), (.11, .33), (-.11, .33), (-.11, .2)], white)


def arrow_icon():
    """Points to the reader's right."""
    return cutout([(-.45, -.13), (.05, -.13), (.05, -.4), (.5, 0), (.05, .4), (.05, .13), (-.45, .13)],
                  WHITE.glowing(.25))


def wall_sign(picture, paint):
    board = box(.52, .05, .38, paint.main().satin(), .02, 2).at(0, -.025, 0)
    return board + picture.scale(.29).turn(90).at(0, -.0525, 0)


def framed_picture(inside):
    frame = box(.58, .05, .46, WOOD.main(), .02, 2).at(0, -.025, 0) + box(.48, .01, .36, SKY, 0).at(0, -.047, 0)
    return frame + inside.turn(90).at(0, -.054, 0)


def mountains():
    return cutout([(-.24, -.18), (-.09, .08), (0, -.03), (.10, .12), (.24, -.10), (.24, -.18)], TRACK) \
        + cutout([(-.133, .005), (-.09, .08), (-.045, .025), (-.09, -.005)], WHITE).at(0, 0, .002) \
        + cutout([(.05, .05), (.10, .12), (.15, .043), (.10, .03)], WHITE).at(0, 0, .002) \
        + cutout(circle(.04), YELLOW).at(-.16, .12, .002)


def balloon_ride():
    """A hot-air balloon over a hill."""
    hill = cutout([(-.24, -.18), (-.24, -.10), (-.08, -.06), (.10, -.11), (.24, -.07), (.24, -.18)], GREEN)
    hill += cutout(circle(.10, 14), CORAL).at(.02, .07, .002)
    hill += cutout(circle(.10, 14), YELLOW).scale(.4, 1, 1).at(.02, .07, .004)
    return hill + cutout([(-.03, -.07), (.07, -.07), (.055, -.13), (-.015, -.13)], WOOD_DARK).at(0, 0, .002)


def service_cart():
    """What is pushed through a cabin; its top, 0.86 high, carries cups and pots."""
    cart = standing_box(.50, .62, .74, TEAL.main().satin(), .03, 2).at(0, 0, .09)
    cart += standing_box(.56, .68, .05, STEEL, .02).at(0, 0, .81)
    for z in (.20, .42, .64):
        cart += box(.42, .02, .16, STEEL, .01).at(0, -.305, z) + box(.14, .03, .03, INK, .008).at(0, -.318, z + .04)
    for y in (-.22, .22):
        cart += both_sides(lump(.05, .05, .05, INK, 8, 5).at(.19, y, .05))
    return cart


def gift():
    carton = standing_box(.30, .30, .22, CORAL.main(), .02)
    carton += standing_box(.33, .33, .07, CORAL.main(), .02).at(0, 0, .20)
    ribbon = standing_box(.06, .335, .275, YELLOW, .006) + standing_box(.335, .06, .275, YELLOW, .006)
    bow = both_sides(hoop(.055, .018, YELLOW, 8, 5).scale(1.2, .7, 1).turn(90, 0, 0).turn(y=-25).at(.06, 0, .31))
    return carton + ribbon + bow


def globe():
    stand = disc_post(.09, .03, WOOD_DARK, 12) + disc_post(.016, .08, WOOD_DARK, 6, .004).at(0, 0, .02)
    world = lump(.13, .13, .13, BLUE.main().satin(), 14, 9).at(0, 0, .24)
    for turn, rise, size in ((0, 20, .075), (55, -15, .06), (-70, 5, .07), (150, 25, .085), (-140, -20, .06)):
        land = dome(size, size * .8, .012, GREEN, 7, 2).at(0, 0, .126).turn(90 - rise).turn(z=turn)
        world += land.at(0, 0, .24)
    return stand + world + hoop(.15, .012, YELLOW.satin(), 12, 5, -80, 100).turn(90).at(0, 0, .24)


MODELS = {
    'Plant': plant,
    'Palm': palm,
    'Vase': vase,
    'FloorLamp': floor_lamp,
    'TableLamp': table_lamp,
    'ClockThree': lambda: clock(3),
    'ClockEight': lambda: clock(8),
    'Seat': seat,
    'BusinessSeat': business_seat,
    'Armchair': armchair,
    'Cushion': cushion,
    'SideTable': side_table,
    'WasteBin': waste_bin,
    'BeltPost': belt_post,
    'Bell': bell,
    'Stamp': stamp,
    'MonitorPlane': lambda: monitor(plane_icon()),
    'MonitorSuitcase': lambda: monitor(suitcase_icon()),
    'SignRight': lambda: wall_sign(arrow_icon(), CORAL),
    'SignLeft': lambda: wall_sign(arrow_icon().turn(z=180), CORAL),
    'PictureMountains': lambda: framed_picture(mountains()),
    'PictureBalloon': lambda: framed_picture(balloon_ride()),
    'ServiceCart': service_cart,
    'Gift': gift,
    'Globe': globe,
}
