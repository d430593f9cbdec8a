"""The characters: one silhouette on the head, one thing in the hand, two colours."""
from figure import *
from paint import *
from shape import *


def french():
    """Red beret, blue stripes, baguette."""
    f = Figure(SKIN_PALE, height=.98)
    f.torso(WHITE, lambda z, turn: BLUE if int((z + .07) / .05) % 2 else None,
            seams=(-.02, .03, .08, .13, .18, .23, .28, .33))
    f.arms(WHITE, WHITE)
    f.legs(INK, WOOD_DARK)
    f.head(HAIR_BLACK)
    f.put('Head', shell(hairline(36, -4, -40, -6), HAIR_BLACK, .022))
    f.put('Head', on_head(dome(.045, .013, .016, HAIR_BLACK), -9, -23, -12, .012))
    f.put('Head', on_head(dome(.045, .013, .016, HAIR_BLACK), 9, -23, 12, .012))
    beret = rings([(-.02, .25, .23), (0, .30, .28), (.05, .33, .31), (.10, .26, .245), (.13, .08, .08)], RED, 18, smooth=180)
    beret += tube([(0, 0, .12), (.01, 0, .165)], .014, RED, 4)
    f.put('Head', beret.turn(-8, 14).at(.03, .02, .19))
    f.put('Torso', rings([(.345, .14, .115), (.365, .165, .14), (.41, .13, .11)], RED, 12, bottom=False, smooth=180))
    f.put('Hand.L', baguette().turn(x=70))
    return f


def baguette():
    """Held at its lower third."""
    bread = tube([(0, 0, -.16), (0, 0, -.08), (0, 0, .10), (0, 0, .30), (0, 0, .38)], [.03, .048, .052, .048, .03], WOOD, 10)
    for i in range(4):
        bread += box(.07, .016, .026, CREAM, .006).turn(y=30).at(0, -.047, .09 * i)
    return bread


CHARACTERS = {
    'French': french,
}
