"""Suitcases, wide enough to be read on the belt: each in its owner's two colours, with a large sign on its front."""
from cases import bolt, chequers, flower, golden_star, sun
from paint import *
from shape import *
from staff import HEART

DEPTH = .30


def on_front(shape, x, z, y):
    """Stands a flat shape up, at that place on a thing's front."""
    return shape.turn(90).at(x, y, z)


def block(width, height, paint, x=0., y=0., out=0.):
    """A flat rectangle of a sign."""
    return panel(width, height, paint).at(x, y, out)


def grip(top, paint=INK, half=.12):
    return tube([(-half, 0, top - .02), (.02 - half, 0, top + .09), (half - .02, 0, top + .09), (half, 0, top - .02)],
                .028, paint, 5, start_cap=False)


def trunk(paint, band, sign, width=.80, height=.58):
    foot = .05
    middle = foot + height / 2
    case = box(width, DEPTH, height, paint.satin(), .07, 2).at(0, 0, middle) + grip(foot + height)
    side = strap(height, DEPTH, .07, .085, band, .014).turn(y=90).at(width / 2 - .125, 0, middle)
    side += box(.10, DEPTH - .06, .08, INK, .02).at(width / 2 - .125, 0, .04)
    return case + both_sides(side) + on_front(sign, 0, middle, -DEPTH / 2 - .006)


def flagged(paint, band, sign):
    """A taller, narrower case, with a pennant on a stick."""
    pennant = plate([(0, .12), (-.44, 0), (0, -.12)], .03, band, .006) + cutout(circle(.05, 8), paint).at(-.11, 0, .018)
    stick = tube([(0, 0, .5), (0, 0, .98)], .02, WOOD_LIGHT, 5) + on_front(pennant, -.01, .86, 0)
    return trunk(paint, band, sign.scale(.9), .74, .52) + stick.at(.29, .04, 0)


def badge(paint, sign=None, radius=.2):
    return cutout(circle(radius, 16), paint) + (sign.at(0, 0, .005) if sign else Shape())


def stars():
    """Those of the tourist's shirt."""
    return join(cutout(star(radius), paint).at(x, y, 0) for x, y, radius, paint in
                ((-.08, .09, .12, YELLOW), (.10, -.07, .12, CREAM), (-.12, -.13, .07, CREAM), (.13, .15, .06, YELLOW)))


def pyramids():
    return badge(BLUE, cutout([(-.16, -.09), (.02, -.09), (0, .14)], YELLOW)
                 + cutout([(.02, -.09), (.16, -.07), (0, .14)], ORANGE))


def bowler():
    crown = [(.105 * cos(radians(a)), .01 + .11 * sin(radians(a))) for a in range(0, 181, 30)]
    hat = cutout(crown + [(-.105, -.05), (.105, -.05)], INK) + block(.32, .04, INK, y=-.06)
    return badge(YELLOW, hat + block(.21, .035, VIOLET, y=-.022, out=.004))


def sailors_stripes():
    beret = [(.15 * cos(radians(a)), .075 * sin(radians(a))) for a in range(0, 360, 30)]
    return join(block(.46, .05, BLUE, y=.1 * i) for i in (-2, -1, 0, 1, 2)) \
        + (cutout(beret, RED) + block(.03, .06, RED, y=.09)).turn(z=-12).at(0, 0, .005)


def chefs_hat():
    puffs = join(cutout(circle(.065, 10), WHITE).at(x, y, 0) for x, y in ((-.08, .04), (0, .08), (.08, .04)))
    return badge(CORAL, puffs + block(.16, .16, WHITE, y=-.04) + block(.16, .02, GREY, y=-.075, out=.004))


def fur_hat():
    flap = cutout(rounded_outline(.075, .17, .035, 2), HAIR_BROWN).at(.105, -.045, .003)
    crown = cutout(rounded_outline(.21, .14, .06, 2), WOOD).at(0, .07, 0)
    return badge(RED, crown + cutout(rounded_outline(.29, .085, .035, 2), HAIR_BROWN).at(0, .025, .003)
                 + both_sides(flap))


def heart(paint):
    return badge(WHITE, cutout(HEART, paint).scale(3.4))


def stethoscope():
    hose = tube([(.17 * cos(radians(a)), .19 + .30 * sin(radians(a)), 0) for a in range(180, 361, 30)], .016, INK, 4)
    return hose + dome(.05, .05, .03, STEEL.glossy(), 8, 1).at(0, -.15, 0) \
        + cutout(HEART, CORAL).scale(2.2).at(0, .06, 0)


def disguise():
    """The spy's hat and glasses."""
    hat = block(.42, .04, GREY_DARK, y=.05) + cutout([(-.12, .05), (.12, .05), (.09, .21), (-.09, .21)], GREY_DARK)
    glass = cutout(rounded_outline(.16, .12, .05, 2), INK).at(.10, -.08, 0)
    return hat + block(.235, .04, INK, y=.09, out=.004) + both_sides(glass) + block(.08, .025, INK, y=-.05)


def sash_and_medal():
    sash = cutout([(-.23, -.22), (-.23, -.09), (.23, .22), (.23, .09)], RED)
    return sash + badge(YELLOW.glossy(), cutout(star(.07), ORANGE), .1).at(0, 0, .005)


def pearls():
    return sash_and_medal() + join(dome(.03, .03, .025, WHITE.glossy(), 5, 1).at(x, y, .005)
                                   for x, y in circle(.15, 10))


TRUNKS = {
    'LadySuitcase': lambda: trunk(CORAL, CREAM, badge(CREAM, flower().scale(1.9))),
    'RocketSuitcase': lambda: trunk(DARK, CORAL, badge(CORAL, bolt().scale(1.8))),
    'VelmorSuitcase': lambda: trunk(YELLOW, VIOLET, badge(VIOLET, golden_star().scale(1.9))),
    'AfricanSuitcase': lambda: trunk(ORANGE, GREEN_DARK, badge(GREEN_DARK, sun().scale(1.7))),
    'KoreanSuitcase': lambda: trunk(RED, WHITE, chequers().scale(2, 2, 1)),
    'TouristSuitcase': lambda: trunk(TEAL, CORAL, stars()),
    'EnglishSuitcase': lambda: trunk(WOOD, VIOLET, bowler()),
    'FrenchSuitcase': lambda: trunk(WHITE, RED, sailors_stripes()),
    'EgyptianSuitcase': lambda: trunk(YELLOW, BLUE, pyramids()),
    'EgyptianSuitcase_Flag': lambda: flagged(YELLOW, BLUE, pyramids()),
    'ItalianSuitcase': lambda: trunk(WHITE, CORAL, chefs_hat()),
    'ItalianSuitcase_Flag': lambda: flagged(WHITE, CORAL, chefs_hat()),
    'RussianSuitcase': lambda: trunk(CREAM, RED, fur_hat()),
    'RussianSuitcase_Flag': lambda: flagged(CREAM, RED, fur_hat()),
    'AmericanSuitcase': lambda: trunk(TRACK, RED, badge(WHITE, cutout(star(.17), RED))),
    'AmericanSuitcase_Flag': lambda: flagged(TRACK, RED, badge(WHITE, cutout(star(.17), RED))),
    'SuitcaseDoctorMan': lambda: trunk(MINT, GREEN_DARK, heart(CORAL)),
    'SuitcaseDoctorWoman': lambda: trunk(WHITE, TEAL, stethoscope()),
    'SuitcaseSpy': lambda: trunk(SAND_DARK, INK, disguise()),
    'BenchmarkCase': lambda: trunk(INK, WHITE, sash_and_medal()),
    'SuitcaseWoman': lambda: trunk(SKY, WHITE, pearls()),
}
