"""The pictures on the cards: toys in three-quarter view, pressed into low reliefs that lie face up."""
import counters
import food
import furniture
import luggage
import scenery
import vehicles
from paint import *
from shape import *

from .table import captains_cap

WIDTH, HEIGHT, DEPTH = 1, 1.15, .27


def relief(shape, turn, rise):
    """The thing as it is seen when turned and from so far above. Faces that look into the card are left out."""
    shape.turn(z=turn).turn(rise - 90)
    low, high = (Vector([pick(p[axis] for p in shape.points) for axis in range(3)]) for pick in (min, max))
    size, middle = high - low, (low + high) / 2
    scale = min(WIDTH / size.x, HEIGHT / size.y)
    shape.faces = [Face(f.corners, f.paint.in_slot('Colors'), f.smooth) for f in shape.faces
                   if geometry.normal([shape.points[c] for c in f.corners]).z > -.45]
    return shape.at(-middle.x, -middle.y, -low.z).scale(scale, scale, min(scale, DEPTH / size.z)).turn(z=180)


def eye(x, y, z, size):
    glint = dome(size * .3, size * .3, size * .2, WHITE, 5, 1).at(size * .2, size * .45, size * .45)
    return stood_up(dome(size, size * 1.35, size * .6, INK.glossy(), 8) + glint, x, y, z)


def cat():
    fur = HAIR_GINGER
    body = lump(.20, .17, .22, fur).at(0, .03, .2) + stood_up(dome(.10, .13, .05, CREAM), 0, -.115, .2)
    body += tube([(.14, .05, .05), (.29, 0, .08), (.34, 0, .22), (.31, 0, .34)], .042, WOOD_DARK)
    head = lump(.25, .18, .19, fur, 12, 7) + stood_up(dome(.085, .055, .035, CREAM), 0, -.16, -.06)
    head += stood_up(dome(.028, .02, .02, CORAL, 6, 1), 0, -.195, -.035)
    side = lathe([(0, .095), (.18, .01)], fur, 6).scale(1, .5, 1).turn(y=20).at(.135, -.03, .10)
    side += stood_up(cutout([(-.04, 0), (.04, -.025), (.035, .085)], PINK), .16, -.085, .16) + eye(.10, -.16, .02, .03)
    side += join(box(.17, .012, .014, INK, 0).turn(y=tilt).at(.21, -.16, -.06 - tilt / 500) for tilt in (-12, 12))
    return body + (head + both_sides(side)).at(0, -.05, .52) + both_sides(lump(.07, .08, .05, CREAM, 7, 4).at(.09, -.14, .04))


def dog():
    """Stands side on and looks at the player, so that its outline is not the cat's."""
    fur, patch = WOOD, HAIR_BROWN
    body = lump(.29, .14, .15, fur).at(.14, .05, .27) + tube([(.38, .05, .32), (.47, .05, .42), (.47, .05, .53)], .036, patch)
    for x, y in (-.07, -.03), (.06, .1), (.23, -.03), (.35, .1):
        body += tube([(x, y, .24), (x, y, .05)], .052, fur) + lump(.068, .06, .04, CREAM, 6, 4).at(x - .015, y - .02, .03)
    head = lump(.20, .17, .185, fur, 12, 7) + lump(.11, .09, .08, CREAM, 8, 5).at(0, -.14, -.065)
    head += lump(.045, .03, .032, INK.glossy(), 6, 4).at(0, -.225, -.025) + lump(.036, .02, .05, CORAL, 6, 4).at(0, -.2, -.14)
    head += both_sides(lump(.07, .06, .16, patch, 8, 5).turn(y=-18).at(.21, -.04, -.01) + eye(.085, -.15, .05, .027))
    return body + head.turn(y=-8).at(-.10, -.08, .52) + hoop(.115, .03, TEAL, 8, 4).at(-.08, -.04, .345)


def people():
    def person(shirt, skin, hair):
        figure = lathe([(0, .2), (.2, .19), (.33, .11)], shirt, 10, smooth=180) + lump(.19, .17, .18, skin).at(0, 0, .47)
        figure += dome(.205, .19, .16, hair, 10, 3).turn(-28).at(0, .025, .54)
        smile = cutout([(-.05, 0), (-.025, -.035), (.025, -.035), (.05, 0)], MOUTH)
        return figure + both_sides(stood_up(dome(.022, .032, .015, INK, 6, 1), .07, -.158, .47)) \
            + stood_up(smile, 0, -.172, .415)
    return (person(TEAL, SKIN_BROWN, HAIR_BLACK).at(-.22, .15, .2) + person(VIOLET, SKIN_PALE, HAIR_GINGER).at(.22, .15, .16)
            + person(CORAL, SKIN_LIGHT, HAIR_BROWN).scale(.85).at(0, -.15, -.03))


def tower():
    shaft = lathe([(0, .24), (.08, .24), (.08, .17)], GREY_DARK, 10)
    for i in range(3):
        shaft += lathe([(.08 + .15 * i, .17 - .015 * i), (.23 + .15 * i, .155 - .015 * i)], (CORAL, WHITE)[i % 2], 10)
    cabin = lathe([(.5, .13), (.58, .29), (.63, .29)], CORAL, 10) + lathe([(.63, .25), (.80, .31)], SKY.glossy(), 10)
    cabin += join(tube([(.25, 0, .63), (.31, 0, .80)], .016, NAVY, 4).turn(z=36 * i) for i in range(5, 11))
    roof = lathe([(.80, .35), (.84, .35), (.92, .08)], NAVY, 10) + tube([(0, 0, .9), (0, 0, 1.03)], .018, GREY_DARK, 5)
    return shaft + cabin + roof + lump(.045, .045, .045, RED, 6, 4).at(0, 0, 1.05)


def radar():
    dish = lathe([(-.14, .06), (-.08, .27), (.02, .39), (.04, .39), (.04, .34)], TEAL.satin(), 16, top=False)
    dish += lathe([(.04, .34), (-.04, .22), (-.08, .01)], WHITE, 16, bottom=False)
    dish += tube([(0, 0, -.08), (0, 0, .3)], .024, INK, 5) + lump(.06, .06, .06, CORAL, 8, 5).at(0, 0, .33)
    mast = lathe([(0, .27), (.07, .27), (.07, .17), (.45, .06)], NAVY, 8)
    return mast + dish.turn(58).turn(z=48).at(0, -.04, .6)


def tickets():
    def ticket(paint):
        paper = plate(rounded_outline(.56, .28, .035), .02, paint, .006)
        paper += furniture.plane_icon().scale(.25).turn(z=-90).at(-.09, 0, .014)
        return paper + join(panel(width, .19, INK).at(x, 0, .014) for x, width in ((.14, .02), (.18, .012), (.22, .028)))
    return (ticket(ORANGE).turn(z=32).at(-.02, .14, 0) + ticket(TEAL).turn(z=6).at(0, -.04, .05)).turn(90)


def conveyor():
    """From the side, with a case on its way into the hood."""
    band = plate(rounded_outline(1.1, .24, .119, 4), .44, INK).turn(90).at(0, 0, .3)
    rollers = join(stood_up(disc_post(.075, .03, STEEL, 10), x, -.22, .3) for x in (-.42, -.14, .14, .42))
    legs = both_sides(standing_box(.09, .36, .2, GREY_DARK, .02).at(.33, 0, 0))
    hood = box(.26, .54, .62, TEAL, .06).at(.42, 0, .72) + box(.02, .38, .46, NAVY, 0).at(.285, 0, .66)
    case = standing_box(.42, .2, .3, CORAL, .05) + standing_box(.07, .21, .305, YELLOW, .01)
    return band + rollers + legs + hood + (case + hoop(.08, .02, INK, 6, 4, 0, 180).turn(90).at(0, 0, .3)).at(-.18, 0, .42)


def scales():
    """With a dial: the flat scales of the counters are no more than a tray from so far away."""
    body = rounded_body(.56, .34, .1, [(0, 0), (.06, 0), (.54, .06)], RED.satin()) + disc_post(.05, .12, GREY_DARK, 6).at(0, 0, .52)
    pan = lathe([(.62, .16), (.72, .40), (.745, .40), (.68, .15)], GREY.satin())
    dial = disc_post(.2, .04, WHITE, 16) + join(panel(.02, .045, INK).at(0, .15, .045).turn(z=45 * i) for i in range(8))
    dial += cutout([(-.03, -.03), (.03, -.03), (0, .15)], INK).turn(z=-35).at(0, 0, .05)
    return body + pan + stood_up(dial, 0, -.16, .28)


def belt():
    """Two posts of a waiting line."""
    post = furniture.belt_post().scale(1.3, 1.3, 1).at(.42, 0, 0)
    return both_sides(post) + tube([(.42 * (i / 3 - 1), 0, .76 - .16 * sin(pi * i / 6)) for i in range(7)], .05, RED)


def windsock():
    """On a short pole."""
    pole = disc_post(.15, .06, GREY_DARK, 10) + disc_post(.035, .85, GREY_DARK, 6)
    sock = join(lathe([(.14 * i, .19 - .022 * i), (.14 * i + .14, .168 - .022 * i)], (RED, WHITE)[i % 2], 10) for i in range(5))
    return pole + sock.turn(y=102).at(.04, 0, .68)


# What it shows, how far that is turned, and from how far above it is seen.
RELIEFS = {
    'WomanCase': (luggage.suitcase, -24, 12),
    'Cap': (captains_cap, -14, 12),
    'Passport': (lambda: counters.passport().scale(1, 1, 1.8).turn(90).turn(y=10), -20, 14),
    'Airliner': (lambda: vehicles.plane().scale(.85, .85, 1.25), -48, 32),
    'Tickets': (tickets, -10, 10),
    'ManCase': (luggage.hand_case, -24, 14),
    'Camera': (luggage.camera, -22, 16),
    'Coffee': (food.mug, 8, 28),
    'Cat': (cat, -8, 4),
    'Truck': (vehicles.tug, -56, 18),
    'Food': (food.burger, 0, 18),
    'People': (people, 0, 4),
    'Armchair': (furniture.armchair, -26, 20),
    'ConveyorBelt': (conveyor, 18, 18),
    'Bottle': (lambda: luggage.bottle().scale(1.15, 1.15, 1).turn(y=22), 0, 12),
    'Guitar': (lambda: luggage.guitar().scale(1.25, 1, 1).turn(90).turn(y=36), -12, 10),
    'Scales': (scales, -16, 14),
    'Planet': (furniture.globe, 0, 12),
    'Tower': (tower, 0, 10),
    'WaitingRoom': (lambda: scenery.waiting_seats().scale(.8, 1, 1.1), -22, 22),
    'Belt': (belt, -14, 16),
    'WindMeter': (windsock, 14, 12),
    'Dog': (dog, 6, 6),
    'Radar': (radar, 0, 10),
}

MODELS = {'Pictures/' + name: lambda make=make, turn=turn, rise=rise: relief(make(), turn, rise)
          for name, (make, turn, rise) in RELIEFS.items()}
