"""Three shells, each a bottom and a cover, and the stickers for them. The part "Skin" shows the level's pattern.

A bottom stands on the table about its middle, its wheels towards the player. A cover is shut, its hinge on the origin.
"""
import cases
from paint import *
from shape import *

from .quilt import *

WIDTH, DEPTH, WALL = 1.80, 1.04, .075
BOTTOM_HEIGHT, COVER_HEIGHT = .42, .30
INSIDE = .23
SKIN = PICTURE.satin()
BRASS = YELLOW.glossy()


def skin(height, radius, edge):
    """The outside of an open tub, and its rim."""
    levels = [(0, edge), (edge * .3, edge * .3), (edge, 0), (height - .018, 0), (height, .018), (height, WALL - .02)]
    return rounded_body(WIDTH, DEPTH, radius, levels, SKIN, 4, top=False, smooth=180)


def lining(height, radius, piping):
    floor = height - INSIDE - .012
    rim = rounded_body(WIDTH, DEPTH, radius, [(height, WALL - .02), (height, WALL - .004), (height - .012, WALL)], piping,
                       4, bottom=False, top=False)
    walls = rounded_body(WIDTH, DEPTH, radius, [(height - .012, WALL), (floor, WALL)], TEAL, 4, bottom=False, top=False)
    return rim + walls + cutout(rounded_outline(WIDTH - 2 * WALL, DEPTH - 2 * WALL, radius - WALL, 4),
                                TEAL_DARK).at(0, 0, floor)


def net_pocket():
    """On the floor of an open cover, with a postcard in it."""
    width, depth, mesh = 1.56, .48, .12
    pocket = panel(1.60, .84, TEAL)
    card = panel(.46, .32, CREAM) + panel(.42, .28, SKY).at(0, 0, .001) + panel(.42, .10, SAND).at(0, -.09, .002)
    pocket += (card + fan(circle(.05), YELLOW).at(.11, .06, .002)).turn(z=12).at(.34, -.04, .002)
    net = Shape()
    for step in range(-3, round(width / mesh)):
        start, end = max(step * mesh, 0), min(step * mesh + depth, width)
        net += panel((end - start) * 2 ** .5, .012, AQUA).turn(z=45).at((start + end - width) / 2,
                                                                       (start + end) / 2 - step * mesh, 0)
    pocket += both_sides(net).at(0, -.39, .007)
    return pocket + box(width + .04, .05, .02, CREAM, .008).at(0, depth - .39, .008)


def band(height, radius, paint, thickness=.05):
    return strap(WIDTH, DEPTH, radius, thickness, paint, .010, 4).at(0, 0, height)


class Hard:
    """A ribbed hard case."""
    radius, edge, piping, handle = .15, .09, CREAM, INK

    def relief(self):
        return join(both_sides(box(.075, DEPTH - .26, .05, SKIN, .024).at(x, 0, 0)) for x in (.50, .66))

    def trim(self, height):
        return band(height - .04, self.radius, CREAM, .035)


class Trunk:
    """A leather trunk with straps and brass corners."""
    radius, edge, piping, handle = .10, .04, WOOD_LIGHT, WOOD_DARK

    def relief(self):
        return Shape()

    def trim(self, height):
        corner = box(.22, .22, .17, BRASS, .055).at(WIDTH / 2 - .10, DEPTH / 2 - .10, .076)
        # Pressed into the shell's wall, so that nothing of it shows inside.
        corner = corner.scale(1, 1, min((height - INSIDE - .02) / .16, 1))
        side = box(.13, .03, height - .02, HAIR_BROWN, .01).at(.55, DEPTH / 2, height / 2)
        half = both_sides(corner + side)
        return half + half.copy().turn(z=180) + both_sides(box(.13, DEPTH, .03, HAIR_BROWN, .01).at(.55, 0, .006))


class Soft:
    """A soft case with piping."""
    radius, edge, piping, handle = .14, .12, YELLOW, NAVY

    def relief(self):
        return Shape()

    def trim(self, height):
        seam = [(x, y, .03) for x, y in rounded_outline(WIDTH - .07, DEPTH - .07, .12)]
        return tube(seam, .022, YELLOW, 5, closed=True) + band(height - .04, self.radius, INK, .035)


def fittings(style):
    wheel = disc_post(.075, .11, INK, 10, .025) + disc_post(.035, .12, STEEL, 8).at(0, 0, -.005)
    wheels = both_sides(wheel.turn(y=90).at(.62, -DEPTH / 2 + .01, .14))
    catches = both_sides(box(.15, .04, .12, BRASS, .016).at(.32, -DEPTH / 2 - .008, BOTTOM_HEIGHT - .075))
    handle = tube([(-.24, -.02, 0), (-.21, .10, 0), (-.14, .13, 0), (.14, .13, 0), (.21, .10, 0), (.24, -.02, 0)], .036,
                  style.handle.satin(), 6)
    return wheels + catches + handle.at(0, DEPTH / 2, .13)


def bottom(style):
    quilt = join(quilted_column(TEAL_WALL, AQUA).at(column_middle(c), .025, BOTTOM_HEIGHT - INSIDE)
                 for c in range(COLUMNS))
    body = lining(BOTTOM_HEIGHT, style.radius, style.piping) + quilt + style.trim(BOTTOM_HEIGHT) + fittings(style)
    return Assembly(body).add('Skin', (0, 0, 0), skin(BOTTOM_HEIGHT, style.radius, style.edge).map_sides(.5))


def cover(style):
    def shut(shape):
        return shape.at(0, DEPTH / 2 + .005, -COVER_HEIGHT).turn(180)
    body = lining(COVER_HEIGHT, style.radius, style.piping) + net_pocket().at(0, 0, COVER_HEIGHT - INSIDE - .01)
    hinges = both_sides(disc_post(.028, .22, STEEL.glossy(), 8).turn(y=90).at(.36, 0, 0))
    outside = shut(skin(COVER_HEIGHT, style.radius, style.edge) + style.relief())
    return Assembly(shut(body + style.trim(COVER_HEIGHT)) + hinges).add('Skin', (0, 0, 0), outside.map_sides(.5))


def sticker(sign, ground):
    """Taller than wide, since it is seen from above when the case stands."""
    edge = [((.335 + .02 * (i % 2)) * x, (.335 + .02 * (i % 2)) * y) for i, (x, y) in enumerate(circle(1, 32))]
    paper = fan(edge, WHITE.glowing(.3)) + fan(circle(.29, 24), ground.glowing(.3)).at(0, 0, .003)
    for face in sign.faces:
        face.paint = face.paint.glowing(.3)
    return (paper + sign.scale(2.2, 2.2, .8).turn(z=-8).at(0, 0, .006)).scale(1.1, 1.2, 1)


MODELS = {
    'Shells/HardBottom': lambda: bottom(Hard()),
    'Shells/HardCover': lambda: cover(Hard()),
    'Shells/TrunkBottom': lambda: bottom(Trunk()),
    'Shells/TrunkCover': lambda: cover(Trunk()),
    'Shells/SoftBottom': lambda: bottom(Soft()),
    'Shells/SoftCover': lambda: cover(Soft()),
    'Stickers/Flower': lambda: sticker(cases.flower(), TEAL),
    'Stickers/Chequers': lambda: sticker(cases.chequers(), YELLOW),
    'Stickers/TopHat': lambda: sticker(cases.top_hat(), MINT),
    'Stickers/Sun': lambda: sticker(cases.sun(), CORAL_DARK),
    'Stickers/Bolt': lambda: sticker(cases.bolt(), CORAL_DARK),
    'Stickers/Star': lambda: sticker(cases.golden_star(), VIOLET_DARK),
}
