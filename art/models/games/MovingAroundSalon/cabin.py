"""The cabin on a day flight. The aisle runs along +y, as it runs along +z in the game after a half turn."""
from math import atan2, copysign, cos, degrees, hypot, pi, sin

from food import mug
from furniture import plane_icon, seat
from paint import *
from shape import *

ROW = 2.3               # from one row of seats to the next; each has a window
ROWS = 9
NEAR = -4.3             # where the first panel of the walls begins
FAR = NEAR + ROWS * ROW
# The wall with the windows leans outwards, so that a camera in the aisle sees through them.
SILL, LINTEL = (1.5, .86), (1.74, 1.86)
BAND = hypot(LINTEL[0] - SILL[0], LINTEL[1] - SILL[1])
CLOUDS_REPEAT = 4.6

CARPET, RUNNER = Paint('#5C86B8', .9), Paint('#7FA5D0', .9)
CEILING = Paint('#D3EEF4', .8, .35)
WALL, WAINSCOT = CREAM.glowing(.25), Paint('#A6DCE4').glowing(.12)
SEAT = VIOLET
TRAY_TOP, PLATE_TOP, PLATE_AT = .9, .98, .84


def on_wall(shape):
    """Lays what is drawn flat on the right wall: x runs back along the aisle, y up from the sill, z into the cabin."""
    lean = degrees(atan2(LINTEL[1] - SILL[1], LINTEL[0] - SILL[0]))
    return shape.turn(lean).turn(z=-90).at(SILL[0], 0, SILL[1])


def along_aisle(profile, paint, smooth=50):
    """A strip through (x, z) from one end of the cabin to the other; it shows the side to the left of its way."""
    return sheet([[(x, FAR, z), (x, NEAR, z)] for x, z in profile], paint, closed=False, smooth=smooth)


def window():
    """One panel of the wall, about its middle, with a hole in a thick frame, and the groove to the next panel."""
    width, height = 1.66, .64

    def hole(wider, z):
        return [(x, y, z) for x, y in rounded_outline(width + wider, height + wider, .3 + wider / 2, 4)]

    edge = []
    for x, y, _ in hole(.2, 0):
        # 0 in the middle of a round corner, which belongs to the panel's corner.
        beyond = abs(x) - abs(y) - (width - height) / 2
        edge.append((copysign(ROW / 2, x) if beyond > -.001 else x, copysign(BAND / 2, y) if beyond < .001 else y, 0))
    ends = dict(bottom=False, top=False)
    return sheet([edge, hole(.2, 0)], WALL, **ends) \
        + sheet([hole(.2, 0), hole(.1, .03), hole(0, 0)], WHITE.satin().glowing(.15), **ends) \
        + panel(.05, BAND, SAND_DARK).at(ROW / 2 - .025, 0, .004)


def sky():
    """Lighter towards the horizon."""
    colors = ('#BDEBF7', '#A0DFF3', '#84D2EE')
    edges = [.1, .42, .62, BAND]
    return join(panel(FAR - NEAR, high - low, Paint(color, 1, .4)).at(-(NEAR + FAR) / 2, (low + high) / 2, -.05)
                for color, low, high in zip(colors, edges, edges[1:]))


def lockers():
    """Above the windows, each with a handle."""
    whole = along_aisle([LINTEL, (1.8, 2.1)], WALL)
    for row in range(ROWS):
        locker = box(.5, ROW - .06, .5, ICE.satin().glowing(.1), .12, 2) \
            + box(.05, .5, .06, TEAL, .02).at(-.25, 0, -.06)
        whole += locker.at(1.86, NEAR + (row + .5) * ROW, 2.26)
    return whole


def ceiling():
    """With a strip of light on either side."""
    arch = [(2 * cos(i * pi / 24), 4 + 1.15 * sin(i * pi / 24)) for i in range(13)]
    return along_aisle([(1.95, 2.5), (2, 4)], CEILING) + along_aisle(arch[:3], WHITE.glowing(.4)) \
        + along_aisle(arch[2:], CEILING)


def walls():
    windows = join(window().at(-NEAR - (row + .5) * ROW, BAND / 2, 0) for row in range(ROWS))
    lower = along_aisle([(1.48, 0), (1.48, .1)], TEAL_DARK) + along_aisle([(1.48, .1), (1.48, .8)], WAINSCOT)
    lower += along_aisle([(1.48, .8), (1.44, .8), (1.44, .86), SILL], WHITE, 10)
    return both_sides(on_wall(windows + sky()) + lower + lockers() + ceiling())


def clouds():
    """Flat, between the windows and their sky. The row looks the same after it has moved by CLOUDS_REPEAT."""
    paint = Paint('#FFFFFF', 1, .45)
    cloud = join(fan(circle(r, 10), paint).at(x, y, 0)
                 for x, y, r in ((-.2, 0, .08), (-.06, .04, .12), (.1, .02, .1), (.22, 0, .07)))
    row = join(cloud.copy().scale(2 * size, .8 * size, 1).at(-NEAR - lap * CLOUDS_REPEAT - along, height, -.03)
               for lap in range(-1, 5) for along, height, size in ((.9, .42, 1), (3.4, .6, .75)))
    return both_sides(on_wall(row))


def floor():
    middle, length = (NEAR + FAR) / 2, FAR - NEAR
    whole = panel(3, length, CARPET).at(0, middle, 0) + panel(.84, length, RUNNER).at(0, middle, .004)
    return whole + both_sides(panel(.05, length, CREAM).at(.42, middle, .006))


def galley():
    """The wall at the end of the aisle, with a curtain in its door."""
    whole = standing_box(4.6, .1, 5.5, Paint('#8FD3DE'), 0).at(0, .1, 0) \
        + standing_box(4.6, .1, .8, WAINSCOT, 0).at(0, .08, 0)
    # A painted sky above the door.
    whole += join(fan(circle(r, 20), Paint('#A9E0E9')).turn(90).at(x + dx, .048, z + dz)
                  for x, z in ((-1.15, 3), (1.05, 3.55), (-.55, 4.2))
                  for dx, dz, r in ((-.3, 0, .15), (-.08, .09, .24), (.2, .02, .19), (.4, -.03, .11)))
    whole += box(4.6, .1, .06, WHITE, 0).at(0, .06, .83)
    whole += standing_box(1.66, .1, 2.12, WHITE.satin(), .04).at(0, .05, 0)
    folds = [[(.74 * (j / 14 - 1), -.08 - depth * cos(j * pi / 2), z) for j in range(29)]
             for z, depth in ((.02, .055), (1.95, .025))]
    curtain = sheet(folds, TEAL, closed=False, smooth=180).repaint(lambda c: TEAL_DARK if abs(c.x) < .05 else None)
    whole += curtain + tube([(-.8, -.1, 1.97), (.8, -.1, 1.97)], .04, YELLOW.glossy(), 8)
    sign = plate(rounded_outline(.56, .25, .1), .06, VIOLET.glowing(.2)) \
        + plane_icon().scale(.24).turn(z=-90).at(0, 0, .034)
    for z in (1.12, 1.54):
        whole += both_sides((box(.5, .08, .36, STEEL.satin(), .03)
                             + box(.2, .05, .05, TEAL_DARK, .015).at(0, -.05, .07)).at(1.2, .03, z))
    return whole + sign.turn(90).at(0, .02, 2.28)


def place():
    """A seat, and its table; 0.73 high, where what is thrown lands. The aisle lies towards -x."""
    table = rounded_body(.64, .54, .14, [(.67, .03), (.69, 0), (.72, 0), (.73, .015)], WOOD_LIGHT.satin())
    table += disc_post(.04, .67, GREY, 8, .004) + disc_post(.17, .03, GREY_DARK, 12)
    table += fan(circle(.23, 24), CREAM).at(-.02, 0, .733)
    wings = box(.86, .16, .62, SEAT, .075, 2).turn(-9).at(0, .37, 1.1)
    return seat(SEAT, 1.4) + wings + table.at(-.08, -.85, 0)


def glove():
    """Closed round a bar along x; the sleeve goes back and up."""
    hand = lump(.105, .1, .075, WHITE).at(0, -.06, .04)
    for x in (-.07, -.024, .024, .07):
        hand += tube([(x, -.03, .07), (x, .04, .06), (x, .06, -.01)], .027, WHITE, 6)
    hand += tube([(-.07, -.09, .03), (-.135, -.05, .01), (-.14, 0, -.02)], .03, WHITE, 6)
    hand += tube([(.01, -.16, .05), (.02, -.21, .06)], .088, YELLOW, 10)
    return hand + tube([(.02, -.22, .06), (.16, -1.1, .4)], [.09, .12], NAVY, 10)


def trolley():
    """Its origin lies below the tray; the plate is at its front, between two cups that tremble."""
    back, front, wide = -.08, 1.3, 1.1
    middle, length = (back + front) / 2, front - back
    body = standing_box(wide - .1, length - .12, .72, TEAL.satin(), .05, 2).at(0, middle, .1)
    body += rounded_body(wide, length, .18, [(.8, .03), (.84, 0), (.92, 0), (.935, .02), (.92, .045),
                                             (TRAY_TOP - .01, .055)],
                         TEAL.satin(), 4, smooth=60).at(0, middle, 0)
    body += plate(rounded_outline(.98, .42, .1), .02, AQUA, .005, back=False).at(0, .2, TRAY_TOP - .01)
    body += lathe([(.89, .18), (.95, .22), (PLATE_TOP + .01, .4), (PLATE_TOP + .02, .385), (PLATE_TOP - .005, .3)],
                  WHITE.satin(), 32).at(0, PLATE_AT, 0)
    body += hoop(.365, .012, YELLOW, 32, 4).at(0, PLATE_AT, PLATE_TOP + .015)
    for y in (back + .2, front - .2):
        body += both_sides(lump(.05, .07, .07, INK, 8, 5).at(.4, y, .07))
    bar = [(-.46, back + .04, .86), (-.46, back - .09, .98), (-.4, back - .11, 1)]
    body += tube(bar + [(-x, y, z) for x, y, z in reversed(bar)], .035, YELLOW.satin(), 8)
    whole = Assembly(body + both_sides(glove().at(.24, back - .11, 1)))
    for name, x in (('CupA', -.43), ('CupB', .43)):
        cup = dyed(mug().scale(.62).turn(z=200 * x), CREAM.satin())
        whole.add(name, (x, front - .14, TRAY_TOP - .01), cup)
    return whole.clip('Tremble', 1, lambda t: {
        name: Move(turn=(3 * sin(2 * pi * 5 * t + 2 * i), 3 * cos(2 * pi * 6 * t + i), 0))
                      for i, name in enumerate(('CupA', 'CupB'))})


MODELS = {
    'Walls': walls,
    'Clouds': clouds,
    'Floor': floor,
    'Galley': galley,
    'LeftPlace': lambda: place().scale(-1, 1, 1),
    'RightPlace': place,
    'Trolley': trolley,
}
