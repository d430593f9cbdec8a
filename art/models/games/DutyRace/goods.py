"""What is collected, and what it is carried in."""
from math import pi, sin

import clothes
import food
import furniture
import luggage
from paint import *
from shape import *

SIZE = .74


def item(shape, paint=None):
    """About its middle, facing the camera, in one material with the paint in place of its main colour."""
    low, high = ([extreme(p[axis] for p in shape.points) for axis in range(3)] for extreme in (min, max))
    for face in shape.faces:
        own = paint.satin() if paint and face.paint.slot == 'Main' else face.paint
        face.paint = own.in_slot('Colors').glowing(.14)
    size = SIZE / max(h - l for h, l in zip(high, low))
    shape.at(-(low[0] + high[0]) / 2, -(low[1] + high[1]) / 2, -low[2])
    return shape.scale(size).at(0, 0, -.34).turn(z=180)


def bag():
    """Hangs from its grip. The paper is painted by the game."""
    levels = [(-.4, .05), (-.375, .015), (-.27, 0), (-.13, .002), (-.03, .022), (0, .018)]
    paper = rounded_body(.3, .2, .07, levels, VIOLET.main(), 2, top=False)
    paper += rounded_body(.3, .2, .07, [(0, .018), (-.09, .035)], VIOLET.main(), 2, bottom=False)
    mark = cutout(star(.075), CREAM).turn(90).at(0, -.103, -.2)
    trim = mark + mark.copy().turn(z=180) + strap(.264, .164, .05, .035, CREAM, .007).at(0, 0, -.012)
    cord = [(-.07, .08, -.12), (-.055, .04, -.04), (0, 0, 0), (.055, .04, -.04), (.07, .08, -.12)]
    handle = tube(cord, .012, CREAM, 4)
    whole = Assembly().add('Handles', (0, 0, 0), handle + handle.copy().scale(1, -1, 1))
    whole.add('Paper', (0, 0, -.11), paper, parent='Handles').add('Trim', (0, 0, 0), trim, parent='Paper')
    whole.add('Items', (0, 0, -.1), parent='Handles')
    whole.clip('Fill', 1, lambda t: {'Paper': Move(scale=(1 + 1.15 * t, 1 + 1.7 * t, 1 + .3 * t)),
                                     'Items': Move(scale=.35 + .25 * t)})
    return whole.clip('Swing', .67, lambda t: {'Handles': Move(turn=(11 * sin(2 * pi * t), 4 * sin(4 * pi * t), 0))})


def basket():
    """About the middle of its rim."""
    width, depth, paint = 1.3, .86, CORAL.satin()
    whole = rounded_body(width, depth, .16, [(-.42, .1), (-.39, .06), (0, 0)], paint, 2, top=False)
    whole += rounded_body(width, depth, .16, [(0, .01), (-.29, .07)], CORAL_DARK, 2, bottom=False)
    whole += tube([(x, y, 0) for x, y in rounded_outline(width, depth, .16, 2)], .04, CREAM.satin(), 6, closed=True)
    slot = cutout(rounded_outline(.07, .22, .03, 2), CREAM).turn(98.7)
    side = join(slot.copy().at(.16 * i, -depth / 2 + .027, -.2) for i in range(-3, 4))
    end = join(slot.copy().at(.16 * i, -width / 2 + .027, -.2) for i in range(-1, 2)).turn(z=90)
    grip = tube([(-.2, .42, 0), (-.17, .52, -.02), (.17, .52, -.02), (.2, .42, 0)], .028, VIOLET.satin())
    return whole + side + side.copy().turn(z=180) + both_sides(end) + grip


MODELS = {
    'Bag': bag, 'Basket': basket,
    'Goods/Perfume': lambda: item(food.perfume().scale(1.1, 1.2, 1), VIOLET_DARK),
    'Goods/Bottle': lambda: item(luggage.bottle().scale(1.5, 1.5, 1), GREEN),
    'Goods/Chocolates': lambda: item(food.chocolates().scale(1, 1.2, 1.3).turn(65), RED),
    'Goods/Sunglasses': lambda: item(clothes.sunglasses().scale(1, .7, 1.3), BLUE),
    'Goods/Headphones': lambda: item(luggage.headphones(), RED),
    'Goods/Camera': lambda: item(luggage.camera()),
    'Goods/Teddy': lambda: item(luggage.teddy(), ORANGE),
    'Goods/Gift': lambda: item(furniture.gift().turn(z=30), BLUE),
    'Goods/Shoe': lambda: item(luggage.shoe().scale(1.2, 1, 1.4).turn(z=65), RED),
    'Goods/StrawHat': lambda: item(clothes.straw_hat().scale(1, 1, 1.5).turn(35), GREEN),
}
