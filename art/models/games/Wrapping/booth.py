"""The wrapping booth and its machine. The turntable's top is at height 0."""
from math import cos, radians, sin

from paint import *
from shape import *

FLOOR = -.42
LILAC, LILAC_DARK = Paint('#B3A5F2'), Paint('#A696EE')
MACHINE = YELLOW.satin()
BAND, ROLL = .30, .095      # the film's height, and a roll's radius
WINDOW, PANE = (.70, .66), .37


def onto_wall(shape):
    """Bends what was built flat at y 0 onto the curved back wall."""
    for point in shape.points:
        point.y += 1.8 - .15 * (point.x - .2) ** 2
    return shape


def wall_piece(left, right, low, high, paint, out=0):
    steps = max(round((right - left) / .25), 1)
    return sheet([[(left + (right - left) * i / steps, -out, z) for i in range(steps + 1)] for z in (low, high)], paint,
                 closed=False)


def window():
    """A square of wall, 1 wide, with a round hole in a fat frame."""
    turns = [radians(9 * i) for i in range(40)]
    hole = [(PANE * cos(t), 0, PANE * sin(t)) for t in turns]
    square = [tuple(.5 * c / max(abs(x), abs(z)) for c in (x, 0, z)) for x, _, z in hole]
    whole = sheet([square, hole], LILAC, bottom=False, top=False) + hoop(PANE + .02, .045, CREAM, 32, 6).turn(90)
    for i in range(8):
        whole += dome(.016, .016, .014, YELLOW, 6, 1).turn(90).at(PANE + .02, -.043, 0).turn(y=45 * i + 22)
    return whole.at(WINDOW[0], 0, WINDOW[1])


def rack(x, first):
    """Shelves of spare rolls, three on each, paler than those that can be chosen."""
    colours = [Paint(color) for color in ('#FFC2D4', '#B4EBD0', '#B0E2F5', '#FFE3A0', '#FFBBA8')]
    whole = Shape()
    for row, height in enumerate((.22, .70, 1.18)):
        whole += box(.80, .20, .045, CREAM, .018).at(x, -.09, height)
        for i in range(3):
            paint = colours[(first + row * 2 + i) % len(colours)].satin()
            spare = disc_post(.085, .27, paint, 10, .014, bottom=False) + disc_post(.036, .30, WOOD_LIGHT, 7, .004, bottom=False)
            whole += spare.at(x + (i - 1) * .24, -.10, height + .02)
    return whole


def floor_rays():
    """Painted round the machine, like a stage."""
    rays = join(cutout([(0, 0), (1.9 * cos(pi / 12), 1.9 * sin(pi / 12)), (1.9, 0)], (SAND, Paint('#FFD98A'))[i % 2]).turn(z=15 * i)
                for i in range(24))
    rim = fan(circle(2.02, 48), WHITE) + fan(circle(1.96, 48), TEAL_WALL).at(0, 0, .001)
    return (rim + rays.at(0, 0, .002)).at(0, 0, FLOOR + .0005).scale(.92, .92, 1)


def booth():
    left, right, low, high = WINDOW[0] - .5, WINDOW[0] + .5, WINDOW[1] - .5, WINDOW[1] + .5
    wall = window() + wall_piece(left, right, high, 4, LILAC) + wall_piece(left, right, 0, low, LILAC)
    for i in range(4):
        paint = LILAC if i % 2 else LILAC_DARK
        wall += wall_piece(left - i - 1, left - i, 0, 4, paint) + wall_piece(right + i, right + i + 1, 0, 4, paint)
    wall += wall_piece(-3.8, 5.2, FLOOR, .02, VIOLET, .02)
    wall += tube([(-3.8 + i * .3, -.02, .03) for i in range(31)], .03, YELLOW, 5)
    wall += rack(-1.30, 2) + rack(-.30, 0) + rack(1.70, 1)
    for i in range(26):
        flag = cutout([(-.08, 0), (0, -.17), (.08, 0)], (YELLOW, CORAL, CREAM, TEAL_WALL)[i % 4]).turn(90)
        wall += flag.at(-2.3 + i * .2, -.03, 1.95 - .07 * abs(sin(i * .5236)))
    tiles = join(panel(.6, .6, AQUA if (i + j) % 2 else Paint('#B0E3E6')).at(-4 + i * .6, 1.5 - j * .6, FLOOR)
                 for i in range(15) for j in range(9))
    return onto_wall(wall) + tiles + floor_rays()


def pedestal():
    """What the turntable and the mast stand on."""
    base = lathe([(FLOOR, .50), (FLOOR + .04, .53), (FLOOR + .09, .50), (FLOOR + .11, .44), (-.13, .42)],
                 VIOLET_DARK.satin(), 32, bottom=False, top=False)
    base += standing_box(.80, .40, .16, MACHINE, .05, 2).at(.76, .05, FLOOR)
    for i, paint in enumerate((GREEN, CORAL)):
        base += dome(.035, .035, .025, paint.glossy().glowing(.2)).at(.66 + i * .11, -.07, FLOOR + .16)
    mast = standing_box(.11, .11, 1.34, MACHINE, .035, 2) + standing_box(.03, .02, 1.2, ORANGE, .006).at(0, -.052, .05)
    return base + (mast + disc_post(.085, .05, VIOLET_DARK, 12).at(0, 0, 1.33)).at(1.01, .06, FLOOR + .14)


def turntable():
    rim = lathe([(-.14, .48), (-.115, .535), (-.03, .535), (0, .50), (0, .45)], MACHINE, 48, top=False, smooth=40)
    rim.repaint(lambda c: INK.satin() if int(math.degrees(math.atan2(c.y, c.x)) // 15) % 2 else None)
    return rim + fan(circle(.452, 48), STEEL) + hoop(.30, .006, GREY, 32, 4)


def carriage():
    """Slides on the mast; its ball carries the spool's bracket. Its origin is the roll's middle."""
    slider = box(.17, .17, .20, VIOLET.satin(), .045, 2).at(.25, .14, 0)
    arm = tube([(.24, .12, 0), (.16, .05, 0)], .04, VIOLET.satin(), 8)
    return slider + arm + lump(.055, .055, .055, STEEL.glossy()).at(.155, .04, 0)


def bracket():
    """Holds a roll by both ends; the film leaves towards the front."""
    end = BAND / 2 + .045
    arm = tube([(0, 0, -end), (0, .11, -end), (0, .15, .04 - end), (0, .15, end - .04), (0, .11, end), (0, 0, end)],
               .024, CORAL.satin(), 7)
    cups = join(disc_post(.05, .04, CORAL.satin(), 12).at(0, 0, z - .02) for z in (-end, end))
    return arm + cups + disc_post(.044, .07, ICE, 12).at(0, 0, end) + disc_post(.015, 2 * end, STEEL, 6).at(0, 0, -end)


def roll():
    """Upright about its middle, without its outermost film."""
    half, radius = BAND / 2, ROLL - .003
    wound = lathe([(-half, .03), (-half, radius), (half, radius), (half + .004, radius - .012), (half + .004, .03)],
                  Paint('#1E8FE0', .3), 20, bottom=False, top=False, smooth=40)
    core = lathe([(-half - .025, .042), (half + .025, .042), (half + .025, .028), (half - .02, .028)], WOOD_LIGHT, 12,
                 smooth=40).repaint(lambda c: WOOD_DARK if c.xy.length < .03 else None)
    return wound + core + hoop(.066, .003, WHITE, 16, 3).at(0, 0, half + .004)


def roll_film():
    return lathe([(-BAND / 2, ROLL), (BAND / 2, ROLL)], PICTURE, 20, bottom=False, top=False, mapped=True)


def strip():
    """1 by 1. In the game its u grows along x, towards the roll."""
    return panel(1, 1, PICTURE, columns=8).turn(90).scale(-1, 1, 1)


def table():
    """A trolley; its top is at height 0. The mat is dark, for the sake of the clear films."""
    whole = rounded_body(1.26, .38, .10, [(-.07, .02), (-.05, 0), (.005, 0), (.02, .015), (.02, .03), (0, .04)], CREAM, 4)
    whole.repaint(lambda c: VIOLET_DARK.satin() if c.z < -.01 or c.xy.length > .01 else None)
    whole += cutout(rounded_outline(1.17, .29, .06, 4), TEAL).at(0, 0, .001)
    whole += join(panel(.035, .008, AQUA).at(.06 * i, y, .002) for i in range(-8, 9) for y in (-.12, .12))
    whole += box(1.10, .28, .035, VIOLET.satin(), .012).at(0, 0, -.23)
    for x in (-.53, .53):
        for y in (-.12, .12):
            whole += tube([(x, y, -.06), (x, y, -.28)], .022, MACHINE, 6) + lump(.04, .04, .04, INK, 8, 5).at(x, y, -.32)
    return whole


def beacon_shade():
    """Goes round the beacon's lamp."""
    rows = [[(r * cos(radians(a)), r * sin(radians(a)), z) for a in range(0, 141, 20)]
            for z, r in ((.06, .078), (.12, .076), (.165, .04), (.178, .005))]
    return sheet(rows, WHITE.glowing(.45), closed=False)


def parcel():
    """Wrapped, and on its way."""
    whole = standing_box(.32, .22, .24, PINK.main().glossy(), .05, 2)
    for height in (.07, .16):
        whole += strap(.32, .22, .05, .035, WHITE.glossy(), .006).turn(y=8).at(0, 0, height)
    return whole + hoop(.05, .012, INK, 6, 5, 0, 180).turn(90).at(0, 0, .235)


def cutter():
    """A wheel with its lowest point at the origin. It has no tip, and its grip leans aside."""
    def disc(radius, start=0, end=360):
        return [(.05 + radius * cos(radians(a)), radius * sin(radians(a))) for a in range(start, end, 20)]
    wheel = plate(disc(.053), .010, STEEL.glossy(), .004)
    guard = plate(disc(.061, -80, 81), .026, CORAL.satin(), .008)
    grip = plate(soften([(.08, -.030), (.17, -.027), (.27, -.042), (.30, 0), (.27, .042), (.17, .030), (.08, .030)], 2), .044,
                 CORAL.satin(), .014)
    grip += box(.07, .024, .056, YELLOW.satin(), .012, 2).at(.18, 0, 0) + lump(.016, .016, .026, CREAM, 8, 4).at(.26, 0, 0)
    return (wheel + guard + lump(.015, .015, .02, YELLOW, 8, 4).at(.05, 0, 0) + grip).turn(90).turn(y=-112).turn(z=24)


def slit():
    """1 high about its middle: the two edges of a cut, and between them the wedge that hides the film."""
    edges = both_sides(cutout([(0, -.5), (.004, -.5), (.034, .5), (.029, .5)], WHITE.glowing(.3))).turn(90)
    return Assembly(edges.at(0, -.022, 0)).add('Gap', (0, -.02, 0), cutout([(0, -.5), (.036, .6), (-.036, .6)], INK).turn(90))


MODELS = {
    'Booth': booth,
    'Pedestal': pedestal,
    'Turntable': turntable,
    'Carriage': carriage,
    'Bracket': bracket,
    'Roll': roll,
    'RollFilm': roll_film,
    'Strip': strip,
    'Table': table,
    'BeaconShade': beacon_shade,
    'Parcel': parcel,
    'Cutter': cutter,
    'Slit': slit,
    'Square': lambda: panel(1, 1, PICTURE).turn(90),
}
