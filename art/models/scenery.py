"""Larger things that make places: the home screen's room, the pier of the runner, halls."""
from paint import *
from shape import *


def menu_room():
    """The room behind the home screen's stage: a plank floor, two empty shelves, and a round window that is a hole."""
    room = _plank_floor() + _wainscot().at(0, 2.2, 0) + _window_wall().turn(90).at(-.62, 2.2, 1.66)
    for height in (1.44, 2.20):
        room += box(1.24, .50, .075, WOOD, .025, 2).at(.93, 1.95, height)
        for x in (.50, 1.36):
            room += plate(soften([(0, 0), (-.38, 0), (-.38, -.05), (0, -.24)]), .055, WOOD_DARK, .012) \
                .turn(90, 0, 90).at(x, 2.22, height - .02)
    return room


def _plank_floor():
    floor = box(7, 12, .2, Paint('#DDB684'), 0).at(0, -3.6, -.104)
    for i in range(-5, 6):
        wood = Paint(('#F0CFA0', '#F3D5AA', '#EDCA98')[i % 3])
        joint = (-1.9, .9, -.6, 1.5)[i % 4]
        for near, far in ((-9, joint - .015), (joint + .015, 2.2)):
            floor += cutout([(-.32, near), (.32, near), (.32, far), (-.32, far)], wood).at(i * .66, 0, 0)
    return floor


def _wainscot():
    boards = box(7, .04, .56, TEAL_DARK, 0).at(0, 0, .28)
    for i in range(-10, 11):
        boards += box(.31, .06, .56, Paint('#1FA3B3'), .012).at(i * .33, -.01, .28)
    return boards + box(7, .14, .16, CREAM, .02).at(0, 0, .08) + box(7, .16, .07, CREAM, .02).at(0, 0, .58)


def _window_wall():
    """Lies flat, about the middle of its window: a porthole with rivets."""
    rows = [[(x, y, 0) for x, y in circle(radius, 48)] for radius in (14, .80)]
    wall = sheet(rows, TEAL_WALL, bottom=False, top=False)
    wall += lathe([(0, .93), (.07, .92), (.10, .88), (.10, .78), (.07, .745), (-.10, .74)], CREAM.satin(), 48,
                  smooth=60, bottom=False, top=False)
    return wall + join(dome(.026, .026, .02, YELLOW.glossy()).at(x, y, .10) for x, y in circle(.83, 12, 15))


def podium():
    """Round and flat, for the figure that is presented."""
    base = rings([(0, 1.12, .98, 0, 2), (.02, 1.16, 1.02, 0, 2), (.12, 1.16, 1.02, 0, 2), (.14, 1.12, .98, 0, 2)],
                 CREAM, 48, smooth=60)
    return base + cutout([(x, y * .87) for x, y in circle(1, 48)], CORAL.main()).at(0, 0, .143)


def pier(length=8.):
    """A piece of the track above the clouds; pieces join along its length. The track is 4 wide, at height 0."""
    half = 2.0
    piece = box(2 * half, length, .2, TRACK, 0).at(0, 0, -.1)
    piece += box(2 * half + 2.6, length, .5, SAND_DARK, 0).at(0, 0, -.31)
    for x in (-half / 3, half / 3):
        for i in range(int(length / 2)):
            piece += box(.08, .85, .01, Paint('#8DB4D8'), 0).at(x, 1 + 2 * i - length / 2, .006)
    side = box(.18, length, .22, CREAM, 0).at(half + .08, 0, .05)
    side += box(.10, length, .60, TEAL, 0).at(half + 1.32, 0, -.34)
    for i in range(int(length / 1.6)):
        side += box(1.1, .03, .01, Paint('#DDBA86'), 0).at(half + .72, .8 + 1.6 * i - length / 2, -.058)
    return piece + both_sides(side)


def cloud_bank():
    """A wide, soft cloud to stand behind and below things; two units wide."""
    bank = Shape()
    for x, y, z, r in ((-.62, .25, .16, .26), (-.18, .30, .34, .34), (.30, .25, .28, .30), (.66, .25, .12, .22)):
        bank += lump(r, r * .6, r, Paint('#CFEAF3', .8, .15), 20, 9).at(x, y, z)
    for x, z, r in ((-.80, .05, .20), (-.42, .12, .27), (.05, .14, .32), (.48, .09, .25), (.82, .03, .17)):
        bank += lump(r, r * .6, r, WHITE.glowing(.12), 20, 9).at(x, 0, z)
    return bank


def lamp_post():
    """With a pennant that can be recoloured."""
    post = disc_post(.16, .10, INK, 10) + disc_post(.055, 2.7, WHITE, 8)
    post += lump(.25, .25, .25, LAMP, 12, 8).at(0, 0, 2.85)
    pennant = cutout([(0, .31), (.85, 0), (0, -.31)], CORAL.main()).turn(90).at(.05, 0, 2.14)
    return post + pennant + pennant.copy().scale(1, -1, 1)


def waiting_seats():
    """A bench of three."""
    cover = TEAL.main()
    bench = box(1.68, .08, .08, GREY_DARK, .02).at(0, .05, .30)
    for x in (-.56, 0, .56):
        bench += box(.50, .46, .10, cover, .045, 2).at(x, -.04, .40)
        bench += box(.50, .10, .50, cover, .045, 2).turn(-10).at(x, .20, .66)
    return bench + both_sides(box(.06, .40, .30, GREY_DARK, .02).at(.64, 0, .15))


MODELS = {
    'MenuRoom': menu_room,
    'Podium': podium,
    'Pier': pier,
    'CloudBank': cloud_bank,
    'LampPost': lamp_post,
    'WaitingSeats': waiting_seats,
}
