"""What stands on the shelves: each about its middle, as high as a row allows, and facing the camera."""
from math import cos, pi, sin

import clothes
import food
import luggage
from paint import *
from shape import *

HEIGHT = .29


def article(shape, width=.175):
    """Fits a thing that stands on the ground into its place on a board."""
    low, high = ([extreme(p[axis] for p in shape.points) for axis in range(3)] for extreme in (min, max))
    size = min(HEIGHT / (high[2] - low[2]), width / (high[0] - low[0]))
    return shape.at(-(low[0] + high[0]) / 2, 0, -low[2]).scale(size).at(0, 0, -.13).turn(z=180)


def sunglasses():
    """On a dummy's head."""
    dummy = lathe([(0, .1), (.03, .1), (.05, .045), (.22, .035)], VIOLET_DARK.satin(), 10)
    dummy += lump(.15, .13, .19, CREAM, 11, 7).at(0, 0, .37)
    dummy += tube([(-.045, -.108, .285), (0, -.11, .262), (.045, -.108, .285)], .011, MOUTH, 4)
    return article(dummy + clothes.sunglasses().scale(1.05, .8, 1.05).at(0, -.14, .32), .185)


def shirt():
    """Folded round a card, and stood up."""
    front = -.036
    cloth = rounded_body(.17, .07, .025, [(0, .01), (.012, 0), (.225, 0), (.255, .02)], BLUE.main(), 2)
    cloth += both_sides(box(.062, .02, .042, WHITE, .008).turn(y=-32).at(.03, front, .232))
    cloth += disc_post(.038, .035, WHITE, 8, .006).at(0, 0, .245)
    cloth += plate([(0, .2), (-.012, .185), (-.024, .08), (0, .05), (.024, .08), (.012, .185)], .012, NAVY, .003,
                   back=False).turn(90).at(0, front, 0)
    return article(cloth)


def water_pistol():
    """Leans on a stand, its nozzle up."""
    paint = ORANGE.main().satin()
    pistol = tube([(-.08, 0, 0), (.06, 0, 0), (.11, 0, 0)], [.042, .038, .024], paint, 8)
    pistol += tube([(.11, 0, 0), (.15, 0, 0)], .026, WHITE.satin(), 8)
    pistol += tube([(-.055, 0, -.01), (-.085, 0, -.115)], .03, paint, 7)
    pistol += lump(.062, .036, .036, SKY.glossy(), 8, 5).at(-.02, 0, .058)
    pistol += hoop(.03, .008, WHITE, 8, 4).turn(90).at(-.012, 0, -.052)
    stand = disc_post(.06, .02, WHITE.satin(), 10) + tube([(0, .035, .02), (0, .035, .18)], .012, WHITE, 5)
    return article(stand + pistol.turn(y=-28).at(-.01, 0, .2), .2)


def swirl():
    brown = WOOD_DARK.satin()
    turns = [i / 27 for i in range(28)]
    coil = tube([(.068 * (1 - t) * cos(t * 6 * pi), .068 * (1 - t) * sin(t * 6 * pi), .04 + .2 * t) for t in turns],
                [.044 - .026 * t * t for t in turns], brown, 7)
    coil += lathe([(0, .085), (.04, .09), (.2, .015)], brown, 10)
    eye = lump(.026, .016, .031, WHITE.glossy(), 8, 5) + lump(.013, .01, .017, INK.glossy(), 6, 4).at(0, -.011, 0)
    smile = tube([(-.04, -.093, .083), (-.02, -.107, .062), (.02, -.107, .062), (.04, -.093, .083)], .009, WHITE, 4)
    return article(coil + both_sides(eye.at(.029, -.077, .14)) + smile, .2)


MODELS = {
    'Bottle': lambda: article(luggage.bottle().scale(1.2, 1.2, 1)),
    'Perfume': lambda: article(food.perfume().scale(.9, 1, 1)),
    'Sunglasses': sunglasses,
    'Shirt': shirt,
    'WaterPistol': water_pistol,
    'Poo': swirl,
    'Cactus': lambda: article(luggage.cactus(), .2),
}
