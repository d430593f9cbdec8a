"""Suitcases and what travels in them. Everything stands or lies on the ground."""
from math import cos, pi, radians, sin

from paint import *
from shape import *


def suitcase(paint=CORAL.main(), band=YELLOW, width=.46, depth=.24, height=.62):
    """Upright on its wheels, with the handle drawn out."""
    case = _shell(paint.satin(), band, width, depth, height)
    top = .06 + height
    return case + tube([(-.10, 0, top - .02), (-.10, 0, top + .19), (-.08, 0, top + .215), (.08, 0, top + .215),
                        (.10, 0, top + .19), (.10, 0, top - .02)], .015, GREY_DARK, 5, start_cap=False)


def hand_case():
    """A wide, low case with a short handle."""
    return _shell(VIOLET.main().satin(), CREAM, .56, .24, .42) + _handle(.48)


def _handle(top):
    return tube([(-.08, 0, top - .01), (-.07, 0, top + .05), (.07, 0, top + .05), (.08, 0, top - .01)], .016, INK, 5,
                start_cap=False)


def _shell(paint, band, width, depth, height):
    foot = .06
    case = box(width, depth, height, paint, .07, 3).at(0, 0, foot + height / 2)
    for x in (-.25, 0, .25):
        for y in (-1, 1):
            case += box(.028, .03, height - .16, paint, .012).at(x * width, y * depth / 2, foot + height / 2)
    case += strap(width, depth, .07, .05, band, .018).at(0, 0, foot + height / 2)
    for x in (-1, 1):
        for y in (-1, 1):
            case += lump(.036, .036, .04, INK, 7, 4).at(x * (width / 2 - .07), y * (depth / 2 - .05), .04)
    return case


def backpack():
    paint = TEAL.main()
    bag = rounded_body(.42, .26, .10, [(0, .04), (.03, 0), (.36, 0), (.48, .03), (.54, .10)], paint, smooth=80)
    bag += box(.30, .10, .20, paint, .04, 2).at(0, -.15, .15)
    bag += box(.31, .03, .03, YELLOW, .01).at(0, -.195, .22)
    bag += tube([(-.05, 0, .52), (-.04, 0, .59), (.04, 0, .59), (.05, 0, .52)], .015, INK, 5)
    return bag + both_sides(tube([(.12, .12, .50), (.15, .20, .36), (.13, .19, .14), (.11, .12, .06)], .022, INK, 5))


def teddy():
    fur, belly = WOOD.main(), SAND
    bear = lump(.11, .10, .12, fur, 11, 6).at(0, 0, .11) + lump(.10, .09, .09, fur, 12, 7).at(0, -.01, .29)
    bear += dome(.07, .08, .04, belly).turn(90).at(0, -.083, .10)
    bear += dome(.045, .036, .04, belly).turn(90).at(0, -.088, .27)
    bear += dome(.018, .014, .014, INK, 6, 1).turn(80).at(0, -.122, .283)
    limb = lump(.038, .025, .038, fur, 7, 4).at(.075, 0, .365)
    limb += dome(.013, .017, .010, INK, 7, 1).turn(78, 0, 16).at(.038, -.092, .315)
    limb += lump(.04, .045, .08, fur, 8, 5).turn(y=-35).at(.12, -.03, .15)
    limb += lump(.05, .07, .045, fur, 8, 5).at(.07, -.10, .04)
    limb += dome(.03, .03, .012, belly, 7, 1).turn(90).at(.07, -.165, .045)
    return bear + both_sides(limb)


def duck():
    paint = YELLOW.main().satin()
    body = lump(.11, .14, .08, paint).at(0, 0, .075) + lump(.075, .075, .075, paint).at(0, -.07, .19)
    body += lump(.045, .05, .018, ORANGE, 8, 5).at(0, -.145, .18)
    body += tube([(0, .10, .10), (0, .16, .15)], [.05, .02], paint, 8)
    return body + both_sides(lump(.013, .010, .017, INK, 6, 4).at(.035, -.133, .215)
                             + lump(.03, .08, .045, paint, 8, 5).at(.10, .02, .09))


def camera():
    body = standing_box(.24, .10, .16, INK, .03, 2) + box(.05, .02, .035, WHITE.glowing(.2), .008).at(.08, -.048, .13)
    body += disc_post(.06, .07, STEEL, 14).turn(90).at(0, -.04, .075)
    body += disc_post(.043, .012, SKY.glossy().glowing(.1), 12, .003).turn(90).at(0, -.105, .075)
    return body + box(.05, .05, .03, CORAL, .008).at(.07, 0, .17)


def shoe():
    sole = rings([(0, .062, .14, 0, 2.5), (.03, .066, .145, 0, 2.5), (.035, .058, .13, 0, 2.5)], WHITE, 14, smooth=40)
    upper = rings([(.03, .06, .135), (.07, .058, .125, .005), (.11, .05, .08, .045, 2.2), (.145, .046, .06, .065, 2.2)],
                  BLUE.main(), 14, bottom=False, top=False, smooth=60)
    inside = rings([(.145, .046, .06, .065, 2.2), (.10, .03, .045, .065, 2.2)], INK, 14, bottom=False)
    for i in range(2):
        upper += box(.07, .014, .014, WHITE, .005).turn(-25).at(0, -.035 + .04 * i, .092 + .018 * i)
    return sole + upper + inside


def bottle():
    glass = lathe([(0, .05), (.012, .062), (.20, .062), (.26, .03), (.30, .026)], GREEN.main().glossy(), smooth=60)
    label = lathe([(.06, .064), (.15, .064)], CREAM, bottom=False, top=False)
    return glass + label + disc_post(.032, .045, CREAM, 10, .008).at(0, 0, .295)


def cactus():
    pot = lathe([(0, .06), (.09, .08), (.092, .09), (.12, .09), (.122, .07)], CORAL.main(), smooth=40)
    plant = lump(.062, .062, .12, GREEN).at(0, 0, .21)
    plant += tube([(.05, 0, .18), (.11, 0, .19), (.12, 0, .25)], .026, GREEN, 7)
    plant += tube([(-.05, 0, .22), (-.10, 0, .23), (-.108, 0, .28)], .022, GREEN, 7)
    for i in range(5):
        plant += dome(.022, .022, .02, PINK, 6, 1).at(.02 * cos(i * 1.257), .02 * sin(i * 1.257), .325)
    return pot + plant


def folded_shirt():
    paint = TEAL.main()
    shirt = standing_box(.42, .34, .075, paint, .03, 2) + standing_box(.41, .33, .07, paint, .03, 2).at(0, 0, .062)
    return shirt + both_sides(box(.10, .07, .02, WHITE, .008).turn(z=25).at(.05, -.12, .134))


def headphones():
    arch = tube([(.15 * cos(radians(a)), 0, .17 + .17 * sin(radians(a))) for a in range(-12, 193, 17)], .022,
                VIOLET.main().satin(), 7)
    cup = lathe([(-.035, .075), (-.02, .09), (.02, .09), (.04, .07)], YELLOW.satin(), smooth=50)
    return arch + both_sides(cup.turn(y=90).at(.145, 0, .10))


def drum():
    body = lathe([(0, .10), (.03, .107), (.10, .085), (.20, .13), (.32, .165)], WOOD.main(), 16, smooth=60)
    body += lathe([(.30, .168), (.31, .178), (.345, .178), (.355, .15)], CREAM, 16)
    for i in range(8):
        a = i * pi / 4
        body += tube([(.165 * cos(a), .165 * sin(a), .30), (.095 * cos(a + .39), .095 * sin(a + .39), .13)], .009,
                     CORAL, 4)
    return body


def trophy():
    gold = YELLOW.glossy().glowing(.05)
    cup = lathe([(.02, .11), (.05, .05), (.12, .03), (.16, .06), (.22, .125), (.36, .145), (.37, .12), (.30, .10)],
                gold)
    cup += standing_box(.24, .24, .06, WOOD_DARK, .015)
    cup += both_sides(hoop(.065, .015, gold, 8, 5, -100, 100).turn(90).at(.13, 0, .27))
    return cup + plate(star(.06), .02, CORAL, .005, back=False).turn(92).at(0, -.138, .28)


def guitar():
    """Lies on its back, its neck pointing away."""
    outline = [(-.02, .19), (-.15, .24), (-.17, .10), (-.11, .02), (-.19, -.10), (-.13, -.22), (0, -.24), (.13, -.22),
               (.19, -.10), (.11, .02), (.15, .18), (.06, .12)]
    body = plate(soften(outline), .07, YELLOW.main().glossy(), .02) + box(.045, .5, .035, WOOD, .012).at(0, .38, .022)
    body += plate([(-.05, .62), (-.065, .78), (.055, .82), (.05, .62)], .04, INK, .012).at(0, 0, .02)
    body += plate([(-.07, -.12), (-.06, .10), (.06, .10), (.08, -.12)], .012, CREAM, .004, back=False).at(0, 0, .036)
    for y in (-.06, .04):
        body += box(.09, .022, .02, INK, .006).at(0, y, .052)
    return body.at(0, 0, .035)


def ball():
    """A football."""
    radius, golden = .13, (1 + 5 ** .5) / 2
    whole = lump(radius, radius, radius, WHITE, 14, 9)
    for a in (-1, 1):
        for b in (-golden, golden):
            for direction in (Vector((0, a, b)), Vector((a, b, 0)), Vector((b, 0, a))):
                patch = dome(.056, .056, .012, INK, 5, 1).at(0, 0, radius + .003)
                whole += patch.by(direction.to_track_quat('Z', 'Y').to_matrix().to_4x4())
    return whole.at(0, 0, radius)


def book():
    cover = BLUE.main()
    pages = standing_box(.21, .28, .045, CREAM, .004).at(.008, 0, .012)
    for height in (0, .055):
        pages += standing_box(.23, .30, .014, cover, .005).at(0, 0, height)
    return pages + box(.02, .30, .06, cover, .008).at(-.108, 0, .035) + cutout(star(.06), YELLOW).at(.01, 0, .0695)


def umbrella():
    """Closed, standing on its tip."""
    cloth = lathe([(.04, .012), (.14, .05), (.42, .062), (.56, .03)], CORAL.main(), 8, smooth=30)
    stick = tube([(0, 0, .0), (0, 0, .70), (.02, 0, .75), (.06, 0, .76), (.09, 0, .72)], .015, WOOD_DARK, 6)
    return cloth + stick + strap(.10, .10, .045, .03, YELLOW, .014).at(0, 0, .30)


MODELS = {
    'Suitcase': suitcase,
    'HandCase': hand_case,
    'Backpack': backpack,
    'Teddy': teddy,
    'Duck': duck,
    'Camera': camera,
    'Shoe': shoe,
    'Bottle': bottle,
    'Cactus': cactus,
    'Headphones': headphones,
    'Drum': drum,
    'Trophy': trophy,
    'Guitar': guitar,
    'Ball': ball,
    'Book': book,
}
