"""Stage boxes for levels in which small scenes are looked at closely.

A stage is 3.2 wide, 2 deep and 2 high, open to the front and above. Its origin is the middle of the floor. What players
compare stands in it as separate things, so the stage itself stays calm. Two stages are the decks of an airship.
"""
from math import atan2, cos, pi, radians, sin

from furniture import plane_icon
from paint import *
from shape import *

WIDTH, DEPTH, HEIGHT = 3.2, 2.0, 2.0
BACK, SIDE = DEPTH / 2, WIDTH / 2       # where the inner faces of the walls are


def stage(floor, wall, side=None, edge=CREAM):
    """Floor, back wall, and side walls that slope down to the front."""
    base = box(WIDTH + .16, DEPTH + .16, .14, edge, .04, 2).at(0, 0, -.075)
    base += box(WIDTH, DEPTH, .02, floor, 0).at(0, 0, -.01)
    back = box(WIDTH + .16, .08, HEIGHT + .02, wall, .02).at(0, BACK + .04, HEIGHT / 2)
    slope = soften([(-BACK - .04, -.12), (BACK + .06, -.12), (BACK + .06, HEIGHT + .02), (BACK - .10, HEIGHT + .02),
                    (BACK - .45, .80), (-BACK + .25, .26), (-BACK - .04, .24)])
    wing = plate(slope, .08, side or wall, .02).turn(90, 0, 90).at(SIDE + .04, 0, 0)
    return base + back + both_sides(wing)


def skirting(paint=CREAM):
    return box(WIDTH, .04, .12, paint, .01).at(0, BACK - .02, .06)


def panelling(height, paint, rail=CREAM):
    """The lower part of the wall in another colour, with a rail on top."""
    return box(WIDTH, .03, height, paint, 0).at(0, BACK - .005, height / 2) \
        + box(WIDTH, .05, .05, rail, .01).at(0, BACK - .015, height)


def on_wall(flat, x, height, out=0.):
    """Something flat, a little in front of the back wall."""
    return flat.turn(90).at(x, BACK - .006 - out, height)


def tiles(paint, size=.4):
    """Every second tile of a chequered floor."""
    squares = Shape()
    across, along = round(WIDTH / size), round(DEPTH / size)
    for i in range(across):
        for j in range(along):
            if (i + j) % 2:
                corner = size * i - WIDTH / 2, size * j - DEPTH / 2
                squares += cutout([corner, (corner[0] + size, corner[1]), (corner[0] + size, corner[1] + size),
                                   (corner[0], corner[1] + size)], paint).at(0, 0, .004)
    return squares


def stripes(count, width, paint, along_x=False):
    """Narrow joints across the floor."""
    lines = Shape()
    for i in range(1, count):
        if along_x:
            lines += box(WIDTH, width, .006, paint, 0).at(0, DEPTH * (i / count - .5), .002)
        else:
            lines += box(width, DEPTH, .006, paint, 0).at(WIDTH * (i / count - .5), 0, .002)
    return lines


def window(width, height, frame=CREAM, radius=.12):
    """Upright on a wall, about its middle: blue sky behind a soft frame."""
    glass = cutout(rounded_outline(width, height, radius, 4), Paint('#6CC8F0', .9, .2))
    outline = rounded_outline(width, height, radius, 4)
    rim = tube([(x, y, 0) for x, y in outline], .045, frame, 6, closed=True)
    return (glass.at(0, 0, .01) + rim).turn(90)


def white_cloud(width):
    """Flat, to lie on a window."""
    puffs = ((-.30, 0, .17), (-.05, .07, .24), (.22, .02, .19))
    return join(cutout(circle(r * width, 12), WHITE.glowing(.35)).at(x * width, y * width, .002 * i)
                for i, (x, y, r) in enumerate(puffs)).turn(90)


def counter(width, depth, height, front, top=SAND):
    """A board that overhangs a coloured body."""
    return standing_box(width - .08, depth - .08, height - .06, front, .03) \
        + box(width, depth, .07, top, .025, 2).at(0, 0, height - .035)


def check_in():
    """A counter with scales beside it; the bags leave through a hatch in the wall."""
    hall = stage(ICE, Paint('#FFDF9A')) + tiles(AQUA) + panelling(.62, TEAL_WALL) + skirting()
    for i in range(7):      # the trail of a plane, painted on the wall
        dash = box(.09, .024, .004, TEAL, 0).turn(z=20 - i * 3)
        hall += on_wall(dash, -.12 + i * .16, 1.02 + .26 * sin(radians(90 * i / 7)))
    hall += on_wall(plane_icon().repaint(lambda _: TEAL).scale(.3).turn(z=-84), 1.10, 1.30)
    hall += counter(1.25, .46, .56, CORAL).at(.55, .22, 0) + box(.9, .02, .05, YELLOW, 0).at(.55, .018, .28)
    hall += standing_box(.62, .90, .15, GREY_DARK, .03).at(-.62, .45, 0)
    hall += box(.54, .82, .04, STEEL.satin(), .015).at(-.62, .45, .165)
    for i in range(5):
        hall += box(.46, .03, .012, GREY, 0).at(-.62, .15 + i * .15, .188)
    hall += box(.76, .06, .80, STEEL, .03).at(-.62, BACK - .02, .46)
    hall += box(.60, .02, .66, INK, 0).at(-.62, BACK - .055, .47)
    for i in range(5):
        strip = box(.105, .02, .44, GREY_DARK, 0).turn(y=(-3, 4, 0, 5, -4)[i])
        hall += strip.at(-.62 + (i - 2) * .118, BACK - .07, .60)
    board = box(1.5, .06, .42, INK.satin(), .03).at(.0, 0, 0)
    for row in range(3):
        for x, length, paint in ((-.52, .24, YELLOW), (-.14, .38, WHITE), (.30, .30, WHITE),
                                 (.60, .14, (GREEN, CORAL, GREEN)[row])):
            board += box(length, .01, .05, paint.glowing(.25), 0).at(x, -.033, .12 - row * .12)
    return hall + board.at(.62, BACK - .04, 1.70)


def cabin():
    """Looking across a plane: a curtain in the middle, windows and lockers left and right of it."""
    hall = stage(Paint('#7FB4E6'), Paint('#D5C9FA'), edge=CREAM) + box(.50, DEPTH, .008, CORAL, 0).at(0, 0, .004)
    hall += both_sides(box(.03, DEPTH, .010, YELLOW, 0).at(.26, 0, .004))
    hall += both_sides(box(1.16, .04, .10, STEEL, .01).at(1.0, BACK - .02, .05))
    for x in (.70, 1.26):
        hall += both_sides(window(.34, .42, WHITE, .14).at(x, BACK - .03, 1.14))
    # So flat that their shadow ends above the windows, however a room leans.
    lockers = rounded_body(1.14, .20, .08, [(1.58, .05), (1.64, 0), (1.90, 0), (1.96, .05)], STEEL.satin(),
                           smooth=80).at(1.0, BACK - .08, 0)
    for x in (.72, 1.28):
        lockers += box(.50, .02, .24, WHITE.satin(), .01).at(x, BACK - .185, 1.77)
        lockers += box(.14, .02, .035, TEAL, .008).at(x, BACK - .20, 1.70)
    hall += both_sides(lockers) + cutout(rounded_outline(.72, 1.42, .12), TEAL_DARK).turn(90).at(0, BACK - .006, .72)
    for i in range(6):
        fold = rings([(0, .065, .03), (1.38, .055, .025)], (TEAL, TEAL_DARK)[i % 2], 8, bottom=False)
        hall += fold.at(-.30 + i * .12, BACK - .03, .02)
    return hall + box(.82, .08, .08, STEEL, .02).at(0, BACK - .04, 1.44)


def cockpit():
    """Two pilots' places before a wide view; cups and lamps stand on the ledge and the middle console."""
    hall = stage(Paint('#8FC4EA'), Paint('#79CFD6'))
    for x, width in ((-.98, .92), (0, .96), (.98, .92)):
        hall += window(width, .74, CREAM, .12).at(x, BACK - .05, 1.45)
    hall += white_cloud(.8).at(-1.02, BACK - .07, 1.28) + white_cloud(.5).at(.25, BACK - .07, 1.62)
    hall += white_cloud(.7).at(1.08, BACK - .07, 1.30)
    hall += standing_box(3.0, .42, .80, TRACK, .05, 2).at(0, .76, 0)
    hall += box(3.06, .50, .07, CREAM.satin(), .03, 2).at(0, .72, .82)
    panel = box(2.9, .05, .46, GREY_DARK, .02).at(0, 0, 0)
    for x in (-1.05, 1.05):
        panel += box(.42, .02, .30, SKY.glowing(.2), 0).at(x, -.026, .01)
        panel += box(.42, .022, .13, GREEN.glowing(.1), 0).at(x, -.027, -.075)
    for x in (-.58, -.30, .30, .58):
        panel += disc_post(.095, .02, INK, 14, .004).turn(90).at(x, -.024, .03)
        panel += cutout(circle(.075, 14), WHITE.glowing(.2)).turn(90).at(x, -.046, .03)
        panel += box(.016, .004, .07, CORAL, 0).at(0, 0, .026).turn(y=x * 90).at(x, -.049, .03)
    hall += panel.turn(-14).at(0, .50, .54)
    hall += standing_box(.46, 1.0, .40, TRACK, .04, 2).at(0, .10, 0) + box(.40, .92, .03, GREY_DARK, .01).at(0, .10, .41)
    for x in (-.86, .86):
        hall += tube([(x, .50, .30), (x, .26, .46)], .03, INK, 6)
        hall += tube([(x - .17, .25, .56), (x - .14, .24, .44), (x + .14, .24, .44), (x + .17, .25, .56)], .030, INK, 6)
    return hall


def duty_free():
    """Three long shelves on the wall and a till in front."""
    hall = stage(SAND_DARK, VIOLET, VIOLET) + stripes(8, .014, Paint('#DDB684')) + skirting()
    hall += both_sides(standing_box(.10, .44, 1.76, WHITE, .03).at(1.42, .78, 0))
    hall += standing_box(2.84, .03, 1.84, Paint('#B9ABF2'), 0).at(0, .98, 0)
    for height in (.10, .62, 1.14):
        hall += box(2.78, .42, .07, WHITE, .02).at(0, .78, height) + box(2.76, .02, .035, YELLOW, 0).at(0, .562, height)
    # So deep that its shadow covers the wall behind the top shelf, however a room leans.
    hall += box(2.94, .51, .26, CORAL, .05, 2).at(0, .755, 1.79)
    for x in (-.9, -.45, 0, .45, .9):
        hall += cutout(star(.075), YELLOW.glowing(.12)).turn(90).at(x, .496, 1.79)
    hall += cutout(star(.11), YELLOW.glowing(.12)).turn(90).at(.92, -.715, .21)
    return hall + counter(1.05, .42, .46, TEAL).at(.92, -.52, 0)


def lounge():
    """A quiet corner before a window onto the apron."""
    hall = stage(WOOD_LIGHT, Paint('#F3B3A2'), Paint('#F3B3A2')) + stripes(9, .014, WOOD)
    for i in range(8):      # wallpaper
        hall += box(.2, .004, HEIGHT, Paint('#F7C1B1'), 0).at(-1.4 + i * .4, BACK - .002, HEIGHT / 2)
    hall += panelling(.50, Paint('#E99A8B')) + skirting()
    hall += window(1.5, .95, WHITE, .16).at(-.55, BACK - .04, 1.25) + white_cloud(.62).at(-.92, BACK - .07, 1.46)
    hall += white_cloud(.42).at(-.12, BACK - .07, 1.32)
    hall += cutout([(-.68, -.40), (.68, -.40), (.68, -.10), (.40, -.02), (.05, -.14), (-.30, -.04), (-.68, -.16)],
                   MINT).turn(90).at(-.55, BACK - .065, 1.25)
    hall += cutout([(-.68, -.40), (.68, -.40), (.68, -.20), (.25, -.15), (-.20, -.22), (-.68, -.14)],
                   GREEN).turn(90).at(-.55, BACK - .075, 1.25)
    hall += rings([(0, 1.05, .62, 0, 2), (.016, 1.03, .60, 0, 2)], TEAL, 36, smooth=30, bottom=False).at(0, -.18, 0)
    return hall + rings([(0, .82, .46, 0, 2), (.022, .82, .46, 0, 2)], AQUA, 32, smooth=30, bottom=False).at(0, -.18, 0)


def runway():
    """A strip between meadows; hills, a tower and a hangar behind it."""
    sky = Paint('#8FD8F0', .9, .25)
    field = stage(Paint('#8ED49A'), sky, sky, CREAM) + box(WIDTH, 1.05, .012, TRACK, 0).at(0, -.28, .004)
    for i in range(5):
        field += box(.34, .06, .008, WHITE, 0).at(-1.28 + i * .64, -.28, .012)
    for y in (-.78, .22):
        field += box(WIDTH, .03, .008, WHITE, 0).at(0, y, .012)
    for i, (height, wave, paint) in enumerate(((.66, 230, Paint('#A6DFC0')), (.45, 330, Paint('#7CCB8E')))):
        ridge = [(.16 * j, height + .08 * sin(radians(wave * .16 * j))) for j in range(10, -11, -1)]
        field += on_wall(cutout([(-1.6, 0), (1.6, 0)] + ridge, paint), 0, 0, i * .004)
    field += rainbow()
    for x, y, size in ((-.72, .84, .9), (-.50, .90, 1.1), (-.28, .82, .8), (.30, .88, 1.), (1.46, .60, .9)):
        field += tree().scale(size).at(x, y, 0)
    tower = rings([(0, .17, .17, 0, 2), (.85, .12, .12, 0, 2)], CREAM, 20)
    tower += rings([(.60, .145, .145, 0, 2), (.70, .138, .138, 0, 2)], CORAL, 20, bottom=False, top=False)
    tower += lathe([(.84, .14), (.90, .24), (1.10, .27)], NAVY.glossy(), 20, smooth=30)
    tower += lathe([(.885, .245), (.93, .262)], WHITE, 20, smooth=30)
    tower += lathe([(1.10, .29), (1.14, .29), (1.20, .12)], CORAL, 20, smooth=30)
    tower += tube([(0, 0, 1.2), (0, 0, 1.42)], .018, WHITE, 5)
    tower += lump(.035, .035, .035, RED.glowing(.3), 8, 5).at(0, 0, 1.42)
    field += tower.at(-1.18, .68, 0)
    arch = [(.55 * cos(radians(a)), .62 * sin(radians(a))) for a in range(0, 181, 12)]
    hangar = plate(arch, .52, STEEL, .03).turn(90).at(0, 0, 0)
    hangar += cutout([(x * .78, y * .80) for x, y in arch], NAVY).turn(90).at(0, -.263, .01)
    return field + hangar.at(.85, .66, 0)


def rainbow():
    """Rises behind the hills."""
    def bow(radius):
        return [(radius * cos(radians(a)), radius * sin(radians(a))) for a in range(0, 181, 10)]
    paints = (Paint('#FFA79A'), Paint('#FFE08A'), Paint('#A9E8C4'), Paint('#B9B4F5'))
    return join(on_wall(cutout(bow(1.05 - .08 * i) + bow(.97 - .08 * i)[::-1], paint.glowing(.15)), .3, .35, -.003)
                for i, paint in enumerate(paints))


def tree():
    return disc_post(.022, .14, WOOD_DARK, 6, .004) + lump(.10, .10, .13, GREEN, 10, 6).at(0, 0, .24)


def gondola():
    """The airship's dark hull, behind both stages. Like the rest of the ship, it is measured in hundreds of pixels of
    a screen that is 540 wide, from that screen's middle."""
    outline = rounded_outline(4.72, 7.2, .34, 4)
    hull = plate(outline, .2, NAVY, .05, back=False) + tube([(x, y, .1) for x, y in outline], .085, YELLOW.satin(), 8,
                                                            closed=True)
    hull += join(box(4.6, .03, .01, INK, 0).at(0, .42 * i, .1) for i in range(-8, 9))
    keel = rings([(-5.25, .5, .1), (-5.05, 1.35, .25), (-4.7, 1.95, .35), (-4.15, 2.3, .4)], TEAL.satin(), 24, smooth=80)
    for x in (-1.2, -.4, .4, 1.2):
        porthole = fan(circle(.15, 14), LAMP) + hoop(.16, .04, CREAM.satin(), 14, 5)
        keel += stood_up(porthole, x, -.42, -4.48)
    engine = lump(.2, .5, .2, CORAL.satin(), 12, 8).at(2.46, .1, -.6)
    return stood_up(hull, 0, 0, -.62) + keel.at(0, .45, 0) + both_sides(engine)


def envelope():
    """The striped balloon, and the ropes by which the gondola hangs from it."""
    def stripe(p):
        return (CORAL, CREAM)[int(atan2(p.y, p.x) % (2 * pi) / (pi / 12)) % 2].satin().glowing(.12)
    balloon = lump(3.5, 2.2, 1.75, CORAL, 48, 14).repaint(stripe).at(0, 1.2, 5.05)
    return balloon + both_sides(tube([(2.3, 0, 2.9), (2.75, .2, 4.5)], .035, CREAM, 5)
                                + tube([(2.3, 0, 2.9), (1.9, 0, 4.)], .035, CREAM, 5))


def propeller():
    blades = join(lump(.06, .03, .13, CREAM.satin(), 8, 5).at(0, 0, .15).turn(y=120 * i) for i in range(3))
    return blades + lump(.09, .1, .09, YELLOW.satin(), 10, 6)


MODELS = {
    'Airship': lambda: gondola() + envelope(),
    'Propeller': propeller,
    'CheckIn': check_in,
    'Cabin': cabin,
    'Cockpit': cockpit,
    'DutyFree': duty_free,
    'Lounge': lounge,
    'Runway': runway,
}
