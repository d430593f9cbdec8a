"""The toy phone in two mitten hands, in the units of the interface. The origin is the middle of its screen."""
from paint import *
from shape import *

WIDTH, HEIGHT = 18.3, 28.2
CASE = CORAL.satin()


def case():
    """Lies on its back."""
    body = rounded_body(WIDTH, HEIGHT, 2.5, [(-1.6, .5), (-1.1, 0), (-.2, 0), (.15, .12), (.32, .38), (.2, .62), (0, .66)],
                        CASE, 8, top=False, smooth=180)
    body += fan(rounded_outline(WIDTH - 1.2, HEIGHT - 1.2, 1.9, 8), INK)
    for side, y, length in ((1, 7.5, 3), (-1, 8.6, 1.9), (-1, 6.2, 1.9)):
        body += box(.8, length, .8, YELLOW.satin(), .25, 2).at(side * WIDTH / 2, y, -.7)
    return body


def hand():
    """The right one: palm and fingers behind the case, the thumb on its rim, and a sleeve that leaves every screen."""
    skin = SKIN_LIGHT
    whole = lump(3, 4.5, 1.5, skin, 18, 10).turn(z=8).at(8.1, -11.6, -2.4)
    whole += lump(1.7, 2.9, 1, skin, 14, 8).turn(z=-10).at(8.9, -6.4, -2.8)
    whole += tube([(9.5, -14, -1.6), (9.85, -12.2, -.2), (9.6, -10.4, .6), (9.2, -9, .9), (9.05, -8.4, .9)],
                  [1.3, 1.25, 1.02, .9, .76], skin, 14)
    arm = lathe([(-2.2, 2.1), (1.5, 1.9)], skin, 18)
    arm += lathe([(-3.1, 2.4), (-2.8, 2.8), (-1.5, 2.8), (-1.2, 2.4), (-1.2, 1.8)], CREAM, 18, smooth=180)
    arm += lathe([(-18, 3.7), (-4.5, 3.2), (-3, 2.6)], VIOLET, 18, smooth=180)
    return whole + arm.turn(-90).turn(z=16).at(8.7, -14.8, -3.2)


def phone():
    return (case() + both_sides(hand())).turn(90)


MODELS = {'Phone': phone}
