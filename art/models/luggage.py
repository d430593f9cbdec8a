"""Suitcases and what travels in them."""
from paint import *
from shape import *


def suitcase(paint=CORAL.main(), band=YELLOW, width=.46, depth=.24, height=.62, handle=True):
    """Stands on its wheels; its shell can be recoloured."""
    shell, foot = paint.satin(), .06
    case = box(width, depth, height, shell, .07, 3).at(0, 0, foot + height / 2)
    for x in (-.25, 0, .25):
        for y in (-1, 1):
            case += box(.028, .03, height - .16, shell, .012).at(x * width, y * depth / 2, foot + height / 2)
    case += strap(width, depth, .07, .05, band, .018).at(0, 0, foot + height / 2)
    for x in (-1, 1):
        for y in (-1, 1):
            case += lump(.036, .036, .04, INK, 7, 4).at(x * (width / 2 - .07), y * (depth / 2 - .05), .04)
    top = foot + height
    if handle:
        return case + tube([(-.10, 0, top - .02), (-.10, 0, top + .19), (-.08, 0, top + .215), (.08, 0, top + .215),
                            (.10, 0, top + .19), (.10, 0, top - .02)], .015, GREY_DARK, 5, start_cap=False)
    return case + tube([(-.08, 0, top - .01), (-.07, 0, top + .05), (.07, 0, top + .05), (.08, 0, top - .01)], .016, INK,
                       5, start_cap=False)


MODELS = {
    'Suitcase': suitcase,
}
