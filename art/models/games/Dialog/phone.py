"""The toy phone in two mitten hands, in the units of the interface. The origin is the middle of its screen."""
from paint import *
from shape import *

WIDTH, HEIGHT = 18.3, 24.8
CASE = CORAL.satin()


def case():
    """Lies on its back."""
    body = rounded_body(WIDTH, HEIGHT, 2.5, [(-1.6, .5), (-1.1, 0), (-.2, 0), (.15, .12), (.32, .38), (.2, .62), (0, .66)],
                        CASE, 8, top=False, smooth=180)
    body += fan(rounded_outline(WIDTH - 1.2, HEIGHT - 1.2, 1.9, 8), INK)
    for side, y, length in ((1, 6.3, 3), (-1, 7.4, 1.9), (-1, 5, 1.9)):
        body += box(.8, length, .8, YELLOW.satin(), .25, 2).at(side * WIDTH / 2, y, -.7)
    return body


def hand():
    """The right one: the palm behind the case, the thumb on its rim, and a sleeve that leaves every screen."""
    skin = SKIN_LIGHT
    whole = lump(3.1, 3.5, 1.6, skin, 20, 12).turn(z=8).at(8.5, -11, -2.4)
    whole += lump(1.25, 2.5, 1.1, skin, 16, 10).turn(z=16).at(9.6, -9.2, .5)
    whole += lump(.55, .7, .2, SKIN_PALE.satin(), 12, 6).turn(z=16).at(9.2, -7.75, 1.3)
    arm = lathe([(-2.2, 2.1), (1.5, 1.9)], skin, 18)
    arm += lathe([(-2.6, 2.4), (-2.3, 2.9), (-.9, 2.9), (-.6, 2.4), (-.6, 1.8)], YELLOW, 18, smooth=180)
    arm += lathe([(-18, 3.7), (-4, 3.3), (-2.5, 2.7)], VIOLET, 18, smooth=180)
    return whole + arm.turn(-90).turn(z=16).at(9, -13.1, -3.2)


def charm():
    """A star on a string of beads, from the upper left corner."""
    beads = join(lump(.3, .3, .3, paint.satin(), 10, 6).at(-9.2 - x, 11.4 - y, .5)
                 for x, y, paint in ((-.5, -.1, CREAM), (.1, -.1, TEAL), (.62, .2, CREAM), (.95, .72, VIOLET),
                                     (1.1, 1.32, CREAM), (1.15, 1.92, TEAL)))
    return beads + plate(soften(star(1.3)), .6, YELLOW.glossy().glowing(.12), .2).at(-10.35, 8.2, .7)


def phone():
    return (case() + charm() + both_sides(hand())).turn(90)


MODELS = {'Phone': phone}
