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


def faded(make, color):
    """What the orders don't name: nearly as pale as the wall. Its main part would have that colour."""
    shape = dyed(make(), Paint(color))
    for face in shape.faces:
        mixed = [.27 * own + .73 * pale for own, pale in zip(face.paint.rgb(), (252, 246, 238))]
        face.paint = Paint('#' + ''.join(f'{round(part):02X}' for part in mixed))
    return shape


def bottle():
    glass = lathe([(0, .052), (.012, .062), (.19, .062), (.225, .05), (.26, .03), (.30, .026)], GREEN.main().glossy(),
                  smooth=70, top=False, bottom=False)
    label = lathe([(.06, .064), (.15, .064)], CREAM, 14, bottom=False, top=False)
    return article((glass + label + disc_post(.034, .05, YELLOW.satin(), 10, .008, bottom=False).at(0, 0, .29))
                   .scale(1.2, 1.2, 1))


def sunglasses():
    """On a dummy's head."""
    dummy = lathe([(0, .1), (.03, .1), (.05, .045), (.22, .035)], VIOLET_DARK.satin(), 10)
    dummy += lump(.15, .13, .19, CREAM, 11, 7).at(0, 0, .37)
    dummy += tube([(-.045, -.108, .285), (0, -.11, .262), (.045, -.108, .285)], .011, MOUTH, 4)
    return article(dummy + clothes.sunglasses().scale(1.05, .8, 1.05).at(0, -.14, .32), .185)


def shirt():
    """Folded round a card, and stood up."""
    front = -.034
    cloth = rounded_body(.155, .066, .03, [(0, .014), (.012, 0), (.205, 0), (.232, .014), (.245, .034)], BLUE.main(), 3,
                         bottom=False)
    wing = [(.002, -.036), (.05, -.016), (.052, .016), (.03, .026), (.002, .004)]
    cloth += both_sides(plate(wing, .014, WHITE, .004, back=False).turn(90).at(0, front - .004, .232))
    cloth += disc_post(.036, .03, WHITE, 10, .006, bottom=False).at(0, .004, .232)
    cloth += plate([(0, .215), (-.014, .2), (-.02, .085), (0, .06), (.02, .085), (.014, .2)], .012, YELLOW, .003,
                   back=False).turn(90).at(0, front, 0)
    return article(cloth, .165)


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


def perfume():
    return article(food.perfume().scale(.9, 1, 1), .165)


MODELS = {
    'Bottle': bottle,
    'Perfume': perfume,
    'Sunglasses': sunglasses,
    'Shirt': shirt,
    'WaterPistol': water_pistol,
    'BottlePale': lambda: faded(bottle, '#2DBE78'),
    'PerfumePale': lambda: faded(perfume, '#F5649B'),
    'SunglassesPale': lambda: faded(sunglasses, '#8A74E6'),
    'ShirtPale': lambda: faded(shirt, '#3C82E8'),
    'WaterPistolPale': lambda: faded(water_pistol, '#F28A1F'),
    'Poo': swirl,
    'Cactus': lambda: article(luggage.cactus(), .2),
}
