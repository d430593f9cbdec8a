"""What stands beside one piece of the pier, with the pennants of its lamps: one model for each track."""
import furniture
import scenery
from paint import *
from shape import *

from .pier import LAMP_X, pennants


def wayside(colours, *things):
    """Four things between the lamps, left and right by turns, each with its front to the track."""
    whole = pennants(*colours)
    for thing, (side, y) in zip(things, ((-1, -9), (1, -9), (-1, 0), (1, 0))):
        whole += thing.turn(z=-side * 90).at(side * LAMP_X, y, 0)
    return whole


def bench(paint):
    return dyed(scenery.waiting_seats(), paint).scale(1.35)


def plant(paint):
    return dyed(furniture.plant(), paint).scale(1.75)


def palm(paint):
    return dyed(furniture.palm(), paint).scale(2.5)


def shop(paint, goods):
    stall = standing_box(2.6, 1.1, .9, paint, .05) + box(2.75, 1.25, .1, CREAM, .03).at(0, 0, .93)
    stall += both_sides(standing_box(.09, .09, 2.3, WHITE, 0).at(1.22, .45, 0))
    for i in range(7):
        awning = plate([(-.85, 0), (-.85, .2), (.2, .75), (.7, .2), (.7, 0)], .42, (paint, WHITE)[i % 2], .005)
        stall += awning.turn(90, 0, 90).at((i - 3) * .42, 0, 2)
    return stall + join(lump(.2, .2, .22, goods.satin(), 7, 4).at(x, -.2, 1.15) for x in (-.9, -.3, .3, .9))


def tyres(paint):
    def stack(count):
        return join(disc_post(.45, .32, (paint, WHITE)[i % 2], 10, .09).at(0, 0, .32 * i) for i in range(count)) + \
            cutout(circle(.24, 10), INK).at(0, 0, .32 * count + .01)
    return stack(2).at(-.95, 0, 0) + stack(3) + stack(2).at(.95, 0, 0)


def chequered_flag():
    cloth = join(box(.04, .3, .3, (INK, WHITE)[(i + j) % 2], 0).at(0, -.2 - .3 * i, 1.5 + .3 * j)
                 for i in range(4) for j in range(3))
    return (disc_post(.3, .14, RED, 8) + disc_post(.05, 2.35, STEEL, 6) + cloth).at(0, .5, 0)


def hedge(bloom):
    bed = standing_box(3.6, 1.1, .3, CREAM, .05) + standing_box(3.4, .9, .7, GREEN, .2, 2).at(0, 0, .2)
    return bed + join(dome(.15, .15, .12, (bloom, WHITE)[i % 3 == 1], 6, 1).at(.36 * i - 1.44, .2 * (-1) ** i, .9)
                      for i in range(9))


def tree(crown):
    whole = disc_post(.5, .45, CREAM, 10, .05) + disc_post(.1, 1.6, WOOD_DARK, 6)
    return whole + lump(.8, .8, .7, crown, 10, 6).at(0, 0, 1.9) + lump(.5, .5, .45, crown, 9, 5).at(0, 0, 2.7)


def balloons(*paints):
    bunch = disc_post(.22, .2, INK, 8)
    for paint, top in zip(paints, ((-.45, .2, 2), (.4, -.3, 1.8), (0, .35, 2.6), (.1, -.35, 2.5))):
        bunch += tube([(0, 0, .2), top], .015, WHITE, 3) + lump(.34, .34, .42, paint.glossy(), 9, 6).at(*top)
    return bunch


def drum(paint):
    shell = disc_post(.7, .9, paint.satin(), 14) + cutout(circle(.64, 14), CREAM).at(0, 0, .965)
    shell += join(disc_post(.74, .12, WHITE, 14).at(0, 0, z) for z in (0, .84))
    cords = [(x, y, .12 + .72 * (i % 2)) for i, (x, y) in enumerate(circle(.79, 14))]
    return shell + tube(cords, .025, WHITE, 3, closed=True)


def crates():
    crate = standing_box(1, 1, 1, WOOD_LIGHT, .03)
    crate += join(strap(1, 1, .03, .16, WOOD, .03, 1).at(0, 0, z) for z in (.1, .9))
    return crate.copy().at(-.6, 0, 0) + crate.copy().turn(z=8).at(.6, 0, 0) + crate.scale(.85).turn(z=-14).at(0, 0, 1)


def container(paint):
    ribs = join(standing_box(.12, 1.38, 1.3, paint, 0).at(.45 * i - 1.35, 0, .1) for i in range(7))
    return standing_box(3.4, 1.3, 1.5, paint.satin(), .05) + ribs + box(3.46, .7, .4, CREAM, 0).at(0, 0, .9)


def tent(paint):
    canvas = lathe([(0, .85), (1.3, .8), (1.32, .95), (1.8, .35), (2.4, .03)], CREAM, 12, smooth=30)
    canvas.repaint(lambda p: paint if math.atan2(p.y, p.x) // (pi / 6) % 2 else None)
    return canvas + lump(.11, .11, .11, ORANGE.glossy(), 6, 4).at(0, 0, 2.45)


def barrels():
    barrel = lathe([(0, .34), (.2, .42), (.28, .44), (.72, .44), (.8, .42), (1, .34)], WOOD, 10)
    barrel.repaint(lambda p: GREY_DARK if .2 < p.z < .28 or .72 < p.z < .8 else None)
    return barrel.copy().at(-.5, 0, 0) + barrel.copy().at(.5, 0, 0) + barrel.scale(.85).at(0, 0, 1)


def putting_green(paint):
    lawn = disc_post(.8, .12, GREEN, 14, .05).scale(2.6, 1, 1) + cutout(circle(.16), INK).at(0, 0, .125)
    flag = plate([(0, .25), (-.7, 0), (0, -.25)], .03, paint, .005).turn(90, 0, 90).at(0, 0, 1.6)
    return lawn + disc_post(.035, 1.9, WHITE, 6) + flag + lump(.13, .13, .13, WHITE, 8, 5).at(.9, -.2, .24)


MODELS = {
    'Promenade': lambda: wayside((CORAL, VIOLET), bench(TEAL), plant(CORAL), bench(ORANGE), plant(VIOLET)),
    'Shops': lambda: wayside((PINK, VIOLET), shop(CORAL, GREEN), shop(TEAL, PINK), shop(VIOLET, ORANGE),
                             shop(PINK, SKY)),
    'Paddock': lambda: wayside((RED, WHITE), tyres(RED), chequered_flag(), chequered_flag(), tyres(BLUE)),
    'Gardens': lambda: wayside((PINK, MINT), hedge(CORAL), tree(PINK), tree(GREEN), hedge(VIOLET)),
    'Parade': lambda: wayside((VIOLET, TEAL), balloons(CORAL, TEAL, PINK, VIOLET), drum(CORAL), drum(VIOLET),
                              balloons(GREEN, PINK, SKY, CORAL)),
    'Cargo': lambda: wayside((ORANGE, GREEN), crates(), container(TEAL), container(CORAL), crates()),
    'Fair': lambda: wayside((GREEN_DARK, CORAL), tent(CORAL), barrels(), barrels(), tent(TEAL)),
    'Links': lambda: wayside((WHITE, TEAL), palm(WHITE), putting_green(CORAL), putting_green(VIOLET), palm(WHITE)),
}
