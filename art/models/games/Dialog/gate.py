"""A departure gate at sunset: the hall with its window wall, and what is seen through it."""
from paint import *
from shape import *

WINDOW = 2.2    # how far behind the origin the wall stands


def flat(width, depth, paint, x=0, y=0, z=0):
    return cutout([(sx * width / 2, sy * depth / 2) for sx, sy in ((-1, -1), (1, -1), (1, 1), (-1, 1))], paint).at(x, y, z)


def floor():
    tiles = join(flat(.8, .8, SAND if (i + j) % 2 else SAND_DARK, .8 * i + .4, WINDOW - .4 - .8 * j)
                 for i in range(-5, 5) for j in range(9))
    return tiles + fan(rounded_outline(3.3, 1.9, .5, 5), TEAL_WALL).at(0, .45, .006) \
        + fan(rounded_outline(3, 1.6, .38, 5), AQUA).at(0, .45, .012)


def window_wall():
    wall = standing_box(9, .2, .42, TEAL) + box(9, .34, .08, CREAM).at(0, 0, .45)
    for x in (-3.3, -1.1, 1.1, 3.3):
        wall += standing_box(.1, .12, 7, CREAM, .02).at(x, 0, 0)
    for z in (3.05, 5.2):
        wall += box(9, .1, .08, CREAM, .02).at(0, 0, z)
    return wall.at(0, WINDOW, 0)


def apron():
    """The taxiway below the window, and the evening sun behind a bank of clouds."""
    ground = flat(40, 15, Paint('#8F86C9'), 0, WINDOW + 7.5, -.02) + flat(40, 4, Paint('#6F6BB0'), 0, 10, -.01)
    ground += join(flat(.9, .16, CREAM, 1.8 * i, 10) for i in range(-6, 7))
    ground += join(dome(.09, .09, .14, LAMP).at(1.2 * i, y, 0) for i in range(-7, 8) for y in (7.7, 12.3))
    for radius, y, colour in ((3.6, 30, '#FFC891'), (2.5, 29.8, '#FFE27A')):
        ground += fan(circle(radius, 40), Paint(colour, 1, .45)).turn(90).at(2, y, 1.6)
    for i in range(-7, 8):
        size = 1.1 + .25 * (i * i * 7 % 3)
        ground += lump(size * 1.2, .6, size * .8, Paint('#FFC9C4' if i % 2 else '#F7B3C4', .9, .3), 16, 8) \
            .at(1.6 * i, 19 + i % 2, -.3)
    return ground


def tower():
    whole = lathe([(0, .5), (2.4, .32), (2.6, .7), (2.7, .72)], CREAM, 12)
    whole += lathe([(2.7, .62), (3.2, .76)], LAMP, 12) + lathe([(3.2, .86), (3.3, .86), (3.55, .1)], CORAL, 12)
    return whole + disc_post(.04, .5, CREAM, 6).at(0, 0, 3.5)


MODELS = {'Floor': floor, 'WindowWall': window_wall, 'Apron': apron, 'Tower': tower}
