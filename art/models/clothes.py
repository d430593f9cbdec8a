"""Hats and glasses that lie about."""
from paint import *
from shape import *


def straw_hat():
    hat = rings([(0, .32, .30), (.012, .335, .315), (.03, .32, .30), (.035, .21, .20)], HAIR_BLOND, 18, smooth=180,
                top=False)
    hat += rings([(.025, .21, .20), (.13, .20, .19), (.175, .15, .14)], HAIR_BLOND, 14, bottom=False, smooth=60)
    return hat \
        + rings([(.03, .212, .202), (.035, .222, .212), (.075, .219, .209), (.08, .205, .195)], CORAL.main(), 14,
                bottom=False, top=False)


def pilot_cap():
    cap = rings([(0, .20, .19), (.08, .20, .19)], INK, 14, top=False)
    cap += rings([(.07, .20, .19), (.13, .27, .26, -.02), (.16, .26, .25, -.02), (.185, .15, .14)], NAVY.main(), 16,
                 bottom=False, smooth=180)
    cap += plate(soften([(-.17, .05), (-.14, -.07), (0, -.11), (.14, -.07), (.17, .05)]), .02, INK.glossy(),
                 .008).turn(14).at(0, -.20, .01)
    return cap + plate(star(.05), .02, YELLOW.glossy(), .006, back=False).turn(78).at(0, -.225, .095)


def baseball_cap():
    paint = BLUE.main()
    cap = rings([(0, .19, .19), (.07, .19, .19), (.14, .14, .14), (.17, .05, .05)], paint, 14, smooth=180)
    return cap + rings([(0, .17, .17, -.15), (.012, .18, .18, -.15), (.024, .16, .16, -.15)], YELLOW, 14, smooth=60) \
        + lump(.02, .02, .014, YELLOW, 6, 4).at(0, 0, .175)


def sunglasses():
    frame = CORAL.main().satin()
    lens = disc_post(.075, .02, INK.glossy(), 12, .006).turn(90).at(.09, 0, .075)
    lens += hoop(.077, .014, frame, 12, 5).turn(90).at(.09, -.01, .075)
    return both_sides(lens + tube([(.165, 0, .09), (.17, .20, .08), (.16, .25, .03)], .012, frame, 5)) \
        + tube([(-.03, -.01, .10), (.03, -.01, .10)], .014, frame, 5)


MODELS = {
    'StrawHat': straw_hat,
    'PilotCap': pilot_cap,
}
