"""Food and drink, twice as large as it would really be."""
from math import cos, pi, sin

from paint import *
from shape import *


def burger():
    bun = lathe([(0, .13), (.02, .16), (.06, .165)], WOOD, smooth=180)
    salad = sheet([[((r + .014 * (j % 2)) * cos(2 * pi * j / 16), (r + .014 * (j % 2)) * sin(2 * pi * j / 16),
                     z + .01 * (j % 2)) for j in range(16)] for z, r in ((.055, .165), (.068, .182), (.08, .16))],
                     GREEN, bottom=False, top=False)
    patty = lathe([(.075, .155), (.09, .172), (.125, .172), (.135, .15)], WOOD_DARK, smooth=180)
    cheese = box(.26, .26, .014, YELLOW, .005).turn(z=45).at(0, 0, .142)
    bun += lathe([(.145, .165), (.165, .178), (.22, .155), (.265, .10), (.28, .04)], WOOD, smooth=180)
    for i in range(8):
        a, r = i * 137.5, .035 + .012 * i
        bun += dome(.011, .016, .008, CREAM, 5, 1).turn(z=a).at(r * cos(a), r * sin(a), .279 - r * r * 2.6)
    return bun + salad + patty + cheese


def drink():
    """A paper cup with lid and straw."""
    paper = CORAL.main()
    cup = lathe([(0, .065), (.01, .072), (.24, .098)], paper, smooth=50)
    cup += lathe([(.08, .081), (.17, .0925)], WHITE, bottom=False, top=False)
    cup += lathe([(.235, .105), (.26, .105), (.275, .085)], WHITE, smooth=40)
    return cup + tube([(.02, 0, .27), (.02, 0, .37), (.07, 0, .42)], .012, YELLOW)


def mug():
    """A cup of cocoa."""
    paint = YELLOW.main().satin()
    cup = lathe([(0, .07), (.012, .085), (.17, .09), (.175, .076), (.14, .074)], paint, top=False, smooth=50)
    cup += lathe([(.14, .075), (.1405, .001)], WOOD_DARK, bottom=False)
    return cup + hoop(.05, .015, paint, 8, 5, -100, 100).turn(90).at(.09, 0, .09)


def teapot():
    paint = TEAL.main().satin()
    pot = lathe([(0, .09), (.02, .12), (.10, .15), (.18, .12), (.21, .08)], paint, smooth=180)
    pot += lathe([(.205, .085), (.23, .07), (.245, .03)], CREAM, 12)
    pot += lump(.025, .025, .025, YELLOW, 8, 5).at(0, 0, .26)
    pot += tube([(-.12, 0, .08), (-.19, 0, .12), (-.22, 0, .20)], [.038, .028, .02], paint, 7)
    return pot + hoop(.07, .017, paint, 9, 5, -110, 110).turn(90).at(.13, 0, .11)


def donut():
    ring = hoop(.10, .055, WOOD_LIGHT, 15, 7).at(0, 0, .05)
    ring += hoop(.10, .057, PINK.main(), 15, 7).scale(1, 1, .85).at(0, 0, .062)
    for i in range(10):
        a, r = i * 2 * pi / 10, .10 + .02 * (-1) ** i
        sprinkle = dome(.008, .020, .007, (WHITE, YELLOW, TEAL, VIOLET)[i % 4], 5, 1)
        ring += sprinkle.turn(z=i * 77).at(r * cos(a), r * sin(a), .109)
    return ring


def cupcake():
    cake = lathe([(0, .065), (.09, .095)], CORAL.main(), 12, smooth=30) + lathe(
        [(.085, .105), (.11, .115), (.15, .085), (.165, .088), (.20, .05), (.215, .01)], PINK, 12, smooth=180)
    return cake + lump(.03, .03, .03, RED.glossy(), 8, 5).at(0, 0, .23)


def fruit_bowl():
    bowl = lathe([(0, .07), (.015, .08), (.10, .18), (.115, .18), (.10, .16)], SKY.main().satin(), 16, smooth=60,
                 top=False)
    for x, y, z, paint in ((-.07, .02, .12, RED), (.06, .05, .12, GREEN), (.02, -.07, .12, ORANGE),
                           (0, .01, .20, YELLOW)):
        bowl += lump(.065, .065, .062, paint, 10, 6).at(x, y, z)
    return bowl


def tray():
    return rounded_body(.74, .48, .07, [(0, .03), (.03, 0), (.045, .005), (.045, .02), (.02, .04)], GREY.main(),
                        smooth=60)


def chocolates():
    """A flat box with a bow."""
    sweets = standing_box(.34, .24, .07, VIOLET.main(), .015)
    sweets += standing_box(.05, .245, .075, YELLOW, .004).at(-.08, 0, 0)
    return sweets \
        + join(dome(.045, .028, .03, YELLOW, 7, 2).turn(z=a).at(-.08 + x, 0, .08) for a, x in ((20, .04), (-20, -.04)))


def perfume():
    flask = rounded_body(.17, .09, .03, [(0, .008), (.01, 0), (.16, 0), (.18, .02)], PINK.main().glossy(), 2)
    return flask + disc_post(.026, .04, YELLOW.glossy(), 8, .004).at(0, 0, .175) \
        + standing_box(.07, .06, .055, INK, .012).at(0, 0, .21) + cutout(star(.045), WHITE).turn(90).at(0, -.047, .09)


MODELS = {
    'Burger': burger,
    'Drink': drink,
    'Mug': mug,
    'Teapot': teapot,
    'Donut': donut,
    'Cupcake': cupcake,
    'FruitBowl': fruit_bowl,
    'Tray': tray,
    'Chocolates': chocolates,
    'Perfume': perfume,
}
