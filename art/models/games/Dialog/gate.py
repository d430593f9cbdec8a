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
    """One wide pane in the middle, so that no bar runs behind the head above the phone."""
    wall = standing_box(9, .2, .42, TEAL) + box(9, .34, .08, CREAM).at(0, 0, .45)
    wall += both_sides(standing_box(.12, .14, 7, TEAL.satin(), .03).at(1.95, 0, 0)
                       + join(box(2.5, .1, .08, TEAL.satin(), .02).at(3.2, 0, z) for z in (2.1, 3.7)))
    return (wall + pennants(4.62, .34) + pennants(5.2, .3)).at(0, WINDOW, 0)


def pennants(height, sag):
    """A string of them across the middle pane."""
    def place(x):
        return x, -.1, height - sag * (1 - (x / 1.95) ** 2)
    string = tube([place(.39 * i) for i in range(-5, 6)], .012, CREAM, 4)
    for i in range(-5, 6):
        flag = cutout([(-.13, 0), (0, -.26), (.13, 0)], (CREAM, YELLOW, AQUA)[i % 3].glowing(.2))
        string += flag.turn(90, -3.5 * i).at(*place(.33 * i))
    return string


def apron():
    """The taxiway below the window, and the evening sun behind banks of clouds."""
    ground = flat(40, 15, Paint('#9C93DA'), 0, WINDOW + 7.5, -.02) + flat(40, 4, Paint('#6F6BB8'), 0, 10, -.01)
    ground += join(flat(.9, .16, CREAM, 1.8 * i, 10) for i in range(-6, 7))
    ground += join(dome(.09, .09, .14, LAMP).at(1.2 * i, y, 0) for i in range(-7, 8) for y in (7.7, 12.3))
    ground += evening_sky()
    for row, (y, z, paint) in enumerate(((19, -.3, Paint('#F7A8C0', .9, .3)), (23, .1, Paint('#FFD0C8', .9, .4)))):
        for i in range(-6, 7):
            size = 1.1 + .25 * ((i * i * 7 + row) % 3)
            ground += lump(size * 1.25, .6, size * .8, paint, 16, 6).at(1.9 * i + row, y + i % 2 * .6, z)
    return ground


def evening_sky():
    """Rings of light round the sun, which stands behind the head above the phone."""
    colours = ('#FFE3A0', '#F5C272', '#F0A57A', '#E58C8C', '#CC7FAB', '#A478C8', '#8074D6')
    return join(fan(circle(radius, 56), Paint(colour, 1, .4)).turn(90).at(0, 30 + .1 * i, 2.6)
                for i, (radius, colour) in enumerate(zip((3.9, 4.7, 6, 7.5, 9.2, 11.2, 13.6), colours)))


def tower():
    whole = lathe([(0, .5), (2.4, .32), (2.6, .7), (2.7, .72)], CREAM, 12)
    whole += lathe([(1.1, .43), (1.5, .4)], CORAL, 12) + lathe([(1.9, .37), (2.3, .34)], CORAL, 12)
    whole += lathe([(2.7, .62), (3.2, .76)], NAVY.glossy(), 12) + lathe([(3.2, .86), (3.3, .86), (3.55, .1)], CORAL, 12)
    return whole + disc_post(.04, .5, CREAM, 6).at(0, 0, 3.5)


MODELS = {'Floor': floor, 'WindowWall': window_wall, 'Apron': apron, 'Tower': tower}
