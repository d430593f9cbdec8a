"""The check-in desk and what lies on it, at the size it has in the game: about twice that of life."""
from counters import tray_box
from furniture import plane_icon, stamp
from paint import *
from shape import *

WIDTH, DEPTH = 1.9, 1.15    # of a suitcase
SHELL, LINING = VIOLET.main().satin(), PINK.in_slot('Lining')


def case():
    """The lower half of a suitcase, 0.3 high, with folded clothes up to 0.12 and wheels at its right end."""
    whole = tray_box(WIDTH, DEPTH, .30, SHELL, LINING, .13, .06)
    for i, paint in enumerate((SAND_DARK, AQUA, SAND, AQUA, SAND_DARK, STEEL)):
        whole += standing_box(.56, .48, .06, paint, .028).turn(z=(2, -2, 1)[i % 3]).at(.58 * (i % 3 - 1),
                                                                                       .5 * (i // 3) - .25, .06)
    whole += both_sides(box(.16, .05, .12, YELLOW.glossy(), .02).at(.52, -DEPTH / 2, .21))
    whole += tube([(-.2, 0, 0), (-.18, -.10, 0), (.18, -.10, 0), (.2, 0, 0)], .028, INK, 7).at(0, -DEPTH / 2, .16)
    return whole + join(disc_post(.07, .08, INK, 8).turn(90).at(WIDTH / 2, y, .15) for y in (-.36, .44))


def lid():
    """Shut, its hinge on the origin; 0.22 high."""
    whole = tray_box(WIDTH, DEPTH, .22, SHELL, LINING, .13, .06)
    whole += both_sides(tube([(.80, -.44, .075), (0, 0, .085), (-.80, .44, .075)], .022, CREAM, 5))
    whole += both_sides(box(.10, DEPTH - .05, .012, CREAM, 0).at(.80, 0, 0))
    return whole.turn(180).at(0, -DEPTH / 2, .22)


def keyboard():
    keys = join(standing_box(.092, .092, .03, WHITE, .012).at(.11 * (column - 4.5), .11 * row, 0)
                for row in range(3) for column in range(10))
    keys += standing_box(.64, .092, .03, WHITE, .012).at(0, -.11, 0)
    keys += both_sides(standing_box(.2, .092, .03, AQUA, .012).at(.44, -.11, 0))
    return standing_box(1.2, .54, .05, STEEL, .022, 2) + keys.at(0, -.055, .045)


def clerks_things():
    """Pale, so that nothing here is taken for something to touch."""
    mat = plate(rounded_outline(2.5, 1, .12), .012, SAND_DARK)
    mouse = dome(.09, .13, .08, WHITE, 14) + box(.02, .05, .02, AQUA, .008).at(0, .05, .07)
    pad = standing_box(.34, .44, .025, CREAM, .008) + box(.34, .06, .012, AQUA, .004).at(0, .19, .028)
    pad += join(panel(.26, .012, STEEL).at(0, .1 - .07 * line, .027) for line in range(4))
    return mat + keyboard().at(0, .1, 0) + mouse.turn(z=10).at(.86, .14, 0) + pad.turn(z=8).at(-.92, .14, 0)


def desk():
    """Its top is at height 0, its far edge on the origin."""
    whole = box(10, 5, .16, SAND, .06, 2).at(0, -2.5, -.08) + box(9.8, 4.8, 1.12, TEAL, .04).at(0, -2.5, -.71)
    return whole + clerks_things().at(0, -3.08, 0)


def scales():
    """The plate is 0.14 high. The console in front has a window that the game colours, and a sign for the limit."""
    whole = standing_box(2.26, 1.50, .09, GREY_DARK, .04, 2)
    whole += standing_box(2.12, 1.38, .07, STEEL.satin(), .03).at(0, 0, .07)
    console = box(1.30, .40, .2, GREY_DARK, .06, 2).at(0, 0, -.1) + box(.32, .30, .02, CREAM, .008).at(.44, 0, 0)
    weight = cutout(soften([(-.135, -.125), (-.14, -.11), (-.10, .06), (.10, .06), (.14, -.11), (.135, -.125)]), INK)
    console += (weight + hoop(.036, .012, INK, 8, 4).at(0, .085, 0)).at(.44, 0, .012)
    window = box(.84, .30, .02, RED._replace(roughness=.3, emission=.25).main(), .008)
    return Assembly(whole).add('Console', (0, -.95, .17), console, turn=(30, 0, 0)) \
        .add('Window', (-.17, 0, 0), window, parent='Console')


def accept_stamp():
    """Its pivot is 0.2 above its sole."""
    return stamp().scale(1.75, 2.2, 1.9).at(0, 0, -.2)


def ticket():
    """A luggage tag with room for the limit at the left and the seal at the right. Its upper face is at height 0."""
    outline = [(.31, -.16), (.31, .16), (-.23, .16), (-.31, .08), (-.31, -.08), (-.23, -.16)]
    marks = cutout(circle(.022), INK).at(-.262, 0, 0) + box(.24, .03, 0, TEAL, 0).at(-.09, .10, 0)
    marks += join(box((.008, .016)[i % 3 == 0], .05, 0, INK, 0).at(-.20 + .024 * i, -.10, 0) for i in range(10))
    face = cutout([(x * .955, y * .91) for x, y in outline], WHITE).at(0, 0, .001)
    return plate(outline, .008, SKY, .002).at(0, 0, -.004) + face + marks.at(0, 0, .002)


def seal():
    """A plane in a ring; the stamp enlarges it three times."""
    ink = GREEN_DARK
    ring = sheet([[(x, y, 0) for x, y in circle(radius, 28)] for radius in (.041, .0365)], ink, bottom=False, top=False)
    return ring + cutout(circle(.033, 28), GREEN) + plane_icon().scale(.05).turn(z=45).at(0, 0, .0005)


def briber(curl):
    """An official's hand from the right, palm down over the origin, its fingers bent by that share."""
    skin = SKIN_LIGHT
    hand = lump(.075, .07, .032, skin).at(.02, 0, .02)
    for y in (-.04, -.008, .024, .054):
        hand += tube([(-.02, y * .9, .025), (-.075, y, .025 - .015 * curl),
                      (-.115 + .04 * curl, y * 1.15, .02 - .08 * curl)],
                     .018, skin)
    hand += tube([(.04, -.05, .015), (.01, -.09, .005 - .02 * curl), (-.02, -.11 + .04 * curl, -.06 * curl)], .02, skin)
    sleeve = lathe([(.08, .055), (.12, .058)], WHITE) + lathe([(.115, .07), (.5, .085), (1.6, .095)], NAVY)
    sleeve += join(lathe([(z, .076), (z + .018, .077)], YELLOW, bottom=False, top=False) for z in (.15, .185))
    return (hand + sleeve.turn(y=86).at(0, 0, .02)).turn(z=-28)


MODELS = {
    'Case': case,
    'Lid': lid,
    'Desk': desk,
    'Scales': scales,
    'Stamp': accept_stamp,
    'Ticket': ticket,
    'Seal': seal,
    'OpenHand': lambda: briber(0),
    'GrabbingHand': lambda: briber(1),
}
