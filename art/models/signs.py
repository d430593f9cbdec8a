"""Signs, and the one by which anybody sees at once whether models come in mirrored."""
from paint import *
from shape import *


def lettering_sign():
    """F at the left and R at the right, read from the front; a yellow knob marks the reader's right."""
    sign = standing_box(1.2, .12, .8, TEAL, .05, 2).at(0, 0, .2)
    sign += lettering('F', .62, WHITE).at(-.28, -.063, .61) + lettering('R', .62, CORAL).at(.28, -.063, .61)
    sign += lump(.08, .08, .08, YELLOW.glossy(), 10, 6).at(.6, 0, 1)
    return sign + standing_box(.5, .3, .22, INK, .04)


MODELS = {
    'Lettering': lettering_sign,
}
