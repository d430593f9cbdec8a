"""The cabin on an evening flight. The aisle runs along +y, as it runs along +z in the game after a half turn."""
from math import atan2, cos, degrees, hypot, pi, sin

from food import mug
from furniture import plane_icon, seat
from paint import *
from shape import *

BAY = 1.15              # from one window to the next; a row of seats has two
BAYS = 17
NEAR = -3.05            # where the first bay begins
FAR = NEAR + BAYS * BAY
# The wall with the windows leans outwards, so that a camera in the aisle sees through them.
SILL, LINTEL = (1.44, .42), (2.06, 1.72)
BAND = hypot(LINTEL[0] - SILL[0], LINTEL[1] - SILL[1])
CLOUDS_REPEAT = 4.3

CARPET, RUNNER = Paint('#5F52B4', .9), Paint('#8272DA', .9)
WALL = CREAM.glowing(.16)
TRAY_TOP, PLATE_TOP = .9, .98


def on_wall(shape):
    """Lays what is drawn flat on the right wall: x runs back along the aisle, y up from the sill, z into the cabin."""
    lean = degrees(atan2(LINTEL[1] - SILL[1], LINTEL[0] - SILL[0]))
    return shape.turn(lean).turn(z=-90).at(SILL[0], 0, SILL[1])


def along_aisle(profile, paint):
    """A strip through (x, z) from one end of the cabin to the other; it shows the side to the left of its way."""
    return sheet([[(x, FAR, z), (x, NEAR, z)] for x, z in profile], paint, closed=False)


def window():
    """One bay of the wall, about its middle, with a hole in a thick frame. It looks round from down the aisle."""
    angles = [2 * pi * j / 24 for j in range(24)]

    def oval(size, z):
        return [(.46 * size * cos(t), .25 * size * sin(t), z) for t in angles]
    reach = [max(abs(cos(t)), abs(sin(t))) for t in angles]
    edge = [(BAY / 2 * cos(t) / r, BAND / 2 * sin(t) / r, 0) for t, r in zip(angles, reach)]
    ends = dict(bottom=False, top=False)
    return sheet([edge, oval(1.17, 0)], WALL, **ends) \
        + sheet([oval(1.18, 0), oval(1.1, .022), oval(1, 0)], WHITE.satin().glowing(.15), **ends)


def sky():
    colors = ('#FFC45A', '#FFAE52', '#FF9558', '#FF7F68', '#FA6F86', '#E867A4', '#C866BE')
    edges = [.15, .53, .59, .65, .71, .78, .85, BAND]
    return join(panel(FAR - NEAR, high - low, Paint(color, 1, .42)).at(-(NEAR + FAR) / 2, (low + high) / 2, -.05)
                for color, low, high in zip(colors, edges, edges[1:]))


def lockers():
    """Above the windows, each with a handle and a reading lamp."""
    whole = along_aisle([LINTEL, (2.08, 1.86)], CORAL) + along_aisle([(2.08, 1.86), (2.12, 2.6), (2.12, 5.5)], WALL)
    for bay in range(0, BAYS - 1, 2):
        locker = box(.5, 2 * BAY - .06, .56, SAND.satin().glowing(.1), .13, 2) \
            + box(.05, .4, .07, TEAL, .02).at(-.25, 0, -.04)
        locker += dome(.1, .13, .09, LAMP.glowing(.9), 8, 2).turn(y=-125).at(-.2, .6, -.22)
        whole += locker.at(2.14, NEAR + (bay + 1.5) * BAY, 2.25)
    return whole


def walls():
    windows = join(window().at(-NEAR - (bay + .5) * BAY, BAND / 2, 0) for bay in range(BAYS))
    skirting = along_aisle([(1.42, 0), (1.42, .34)], VIOLET_DARK) + along_aisle([(1.42, .34), SILL], CORAL)
    return both_sides(on_wall(windows + sky()) + skirting + lockers())


def clouds():
    """Flat, between the windows and their sky. The row looks the same after it has moved by CLOUDS_REPEAT."""
    paint = Paint('#FFEFE2', 1, .45)
    cloud = join(fan(circle(r, 10), paint).at(x, y, 0)
                 for x, y, r in ((-.2, 0, .08), (-.06, .04, .12), (.1, .02, .1), (.22, 0, .07)))
    row = join(cloud.copy().scale(1.3 * size, size, 1).at(-NEAR - lap * CLOUDS_REPEAT - along, height, -.03)
               for lap in range(-1, 5) for along, height, size in ((.3, .6, .8), (1.7, .76, .6), (3., .67, .7)))
    return both_sides(on_wall(row))


def floor():
    middle, length = (NEAR + FAR) / 2, FAR - NEAR
    whole = panel(3, length, CARPET).at(0, middle, 0) + panel(.84, length, RUNNER).at(0, middle, .004)
    for step in range(BAYS * 3):
        whole += both_sides(fan(circle(.035, 8), LAMP.glowing(.9)).at(.49, NEAR + step * BAY / 3, .006))
    for bay in range(BAYS):
        whole += cutout(star(.15), Paint('#9C8EE8', .9)).at(0, NEAR + bay * BAY, .008)
    return whole


def galley():
    """The wall at the end of the aisle, with a curtain in its door."""
    whole = standing_box(4.6, .1, 5.5, SAND_DARK, 0).at(0, .1, 0) \
        + standing_box(4.6, .1, .36, VIOLET_DARK, 0).at(0, .08, 0)
    whole += box(4.6, .1, .08, CORAL, 0).at(0, .075, .39) + standing_box(1.66, .1, 2.12, WOOD, .04).at(0, .05, 0)
    folds = [[(.74 * (j / 14 - 1), -.05 - depth * cos(j * pi / 2), z) for j in range(29)]
             for z, depth in ((.05, .055), (1.95, .025))]
    curtain = sheet(folds, TEAL, closed=False, smooth=180).repaint(lambda c: TEAL_DARK if abs(c.x) < .05 else None)
    whole += curtain + tube([(-.8, -.08, 1.97), (.8, -.08, 1.97)], .04, YELLOW.glossy(), 8)
    sign = plate(rounded_outline(.8, .46, .14), .06, VIOLET.glowing(.25)) \
        + plane_icon().scale(.42).turn(z=-90).at(0, 0, .034)
    for z in (.72, 1.14):
        whole += both_sides((box(.5, .08, .36, STEEL.satin(), .03)
                             + box(.2, .05, .05, TEAL_DARK, .015).at(0, -.05, .07)).at(1.2, .03, z))
    whole += join(box(4.6, .1, height, paint, 0).at(0, .08, z)
                  for height, z, paint in ((.14, 2.9, CORAL), (.06, 3.08, YELLOW)))
    lamp = dome(.13, .17, .12, LAMP.glowing(.45), 12, 3).turn(90) + hoop(.14, .025, WOOD, 12, 5).turn(90)
    return whole + sign.turn(90).at(0, .02, 2.45) + both_sides(lamp.at(1.25, .05, 1.7))


def place():
    """A seat, and its table with a lamp; 0.73 high, where what is thrown lands. The aisle lies towards -x."""
    table = rounded_body(.66, .48, .12, [(.67, .03), (.69, 0), (.72, 0), (.73, .015)], WOOD_LIGHT.satin())
    table += disc_post(.04, .67, GREY, 8, .004) + disc_post(.17, .03, GREY_DARK, 12)
    table += fan(circle(.19, 16), CREAM).at(-.08, 0, .733)
    lamp = lathe([(0, .05), (.02, .015), (.12, .012)], YELLOW.glossy(), 8) \
        + lathe([(.1, .075), (.2, .045)], LAMP.glowing(.6), 10)
    wings = box(.86, .16, .62, CORAL, .075, 2).turn(-9).at(0, .37, 1.1)
    return seat(CORAL, 1.4) + wings + (table + lamp.at(.24, .1, .73)).at(-.02, -.85, 0)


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
    body = standing_box(.94, 1.78, .72, TEAL.satin(), .05, 2).at(0, .33, .1)
    body += rounded_body(1.04, 1.9, .16, [(.8, .03), (.84, 0), (.92, 0), (.935, .02), (.92, .045),
                                          (TRAY_TOP - .01, .055)],
                         TEAL.satin(), 4, smooth=60).at(0, .33, 0)
    body += plate(rounded_outline(.9, 1.16, .1), .02, AQUA, .005, back=False).at(0, .04, TRAY_TOP - .01)
    # A mat under each cell of the game's tray.
    mat = fan(circle(.115, 16), ICE) + fan(circle(.095, 16), Paint('#B9E6E8')).at(0, 0, .001)
    body += join(mat.copy().at(.29 * (column - 1), .29 * row - .395, TRAY_TOP + .002)
                 for row in range(4) for column in range(3))
    body += lathe([(.89, .12), (.95, .15), (PLATE_TOP + .01, .27), (PLATE_TOP + .02, .26), (PLATE_TOP - .005, .2)],
                  WHITE.satin(), 28).at(0, .95, 0)
    body += hoop(.245, .009, YELLOW, 28, 4).at(0, .95, PLATE_TOP + .015)
    for y in (-.4, 1.05):
        body += both_sides(lump(.05, .07, .07, INK, 8, 5).at(.4, y, .07))
    body += tube([(-.42, -.58, .86), (-.42, -.7, .98), (-.36, -.72, 1), (.36, -.72, 1), (.42, -.7, .98),
                  (.42, -.58, .86)],
                 .035, YELLOW.satin(), 8)
    whole = Assembly(body + both_sides(glove().at(.22, -.72, 1)))
    cups = {'CupA': (-.38, 1.1), 'CupB': (-.38, .8), 'CupC': (.38, 1.1), 'CupD': (.38, .8)}
    for name, (x, y) in cups.items():
        cup = mug().scale(.62).turn(z=y * 400)
        for face in cup.faces:
            face.paint = CREAM.satin() if face.paint.slot == 'Main' else face.paint
        whole.add(name, (x, y, TRAY_TOP - .01), cup)
    return whole.clip('Tremble', 1, lambda t: {
        name: Move(turn=(3 * sin(2 * pi * 5 * t + 2 * i), 3 * cos(2 * pi * 6 * t + i), 0))
                      for i, name in enumerate(cups)})


MODELS = {
    'Walls': walls,
    'Clouds': clouds,
    'Floor': floor,
    'Galley': galley,
    'LeftPlace': lambda: place().scale(-1, 1, 1),
    'RightPlace': place,
    'Trolley': trolley,
}
