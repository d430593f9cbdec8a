"""The five races: their bends, their rows of goods and their shops.

The carpets in mall.py are built from this. `python3 courses.py` writes the levels' templates to match them.
Places are the game's, counted from the floor in the middle of the aisle: x to the right, z along the run.
"""
import json
from math import pi, sin
from pathlib import Path
from typing import Callable, NamedTuple

ORIGIN = (-14.2, 2.2, 0)    # in the world, where the checkout's camera expects it
FINISH = 72
AISLE_END = 60              # from here on the camera needs room to swing
LEFT, MIDDLE, RIGHT = -1, 0, 1
HERE = '/MiniGames/DutyRace'


def row(kind, lane, count):
    """A stretch of road: for each step along it, what lies across."""
    return [[(kind, lane)]] * count


def slant(kind, start, end, count):
    return [[(kind, start + (end - start) * i / (count - 1))] for i in range(count)]


def wave(kind, swing, count):
    return [[(kind, swing * sin(pi * i / (count - 1)))] for i in range(count)]


def choice(left, right, count):
    return [[(left, LEFT), (right, RIGHT)]] * count


def bend(share, start, end):
    t = min(max((share - start) / (end - start), 0), 1)
    return t * t * (3 - 2 * t)


class Course(NamedTuple):
    length: float
    step: float         # from one item of a row to the next
    stretches: list
    shops: tuple
    sway: Callable = lambda share: 0    # the road's x at a share of its length; 0 at the end

    @property
    def start(self):
        return FINISH - self.length

    def middle(self, z):
        return self.sway((z - self.start) / self.length)

    def items(self):
        """(kind, x, z) of all that can be picked up. The stretches have equal gaps between them."""
        z, last = self.start + 5, FINISH - 4
        gap = (last - z - sum(len(s) - 1 for s in self.stretches) * self.step) / (len(self.stretches) - 1)
        for stretch in self.stretches:
            for across in stretch:
                yield from ((kind, self.middle(z) + lane, z) for kind, lane in across)
                z += self.step
            z += gap - self.step


COURSES = {
    'Straight': Course(84, 1.3, [
        row('Gift', MIDDLE, 8), row('Perfume', LEFT, 8), row('Teddy', RIGHT, 8), row('Headphones', LEFT, 8),
        row('Chocolates', RIGHT, 8)], ('Gifts', 'Perfumery', 'Toys', 'Music')),
    'Waves': Course(102, 1.2, [
        wave('Camera', LEFT, 10), wave('Shoe', RIGHT, 10), wave('Bottle', LEFT, 10), row('Basket', MIDDLE, 1),
        wave('Headphones', RIGHT, 10), wave('Perfume', LEFT, 10), wave('Gift', RIGHT, 10)],
        ('Music', 'Fashion', 'Sweets', 'Toys')),
    'Choices': Course(96, 1.4, [
        row('StrawHat', MIDDLE, 6), choice('Perfume', 'Shoe', 6), choice('Sunglasses', 'Chocolates', 6),
        choice('Gift', 'Bottle', 6), choice('Shoe', 'Teddy', 6), row('Perfume', MIDDLE, 6)],
        ('Fashion', 'Perfumery', 'Sweets', 'Gifts'), lambda s: 4 * (bend(s, .15, .42) - bend(s, .52, .8))),
    'Zigzags': Course(114, 1, [
        slant('Headphones', MIDDLE, RIGHT, 10), slant('Bottle', RIGHT, LEFT, 10), slant('Camera', LEFT, RIGHT, 10),
        slant('Chocolates', RIGHT, LEFT, 10), row('Basket', 1.2, 1), slant('Shoe', RIGHT, LEFT, 10),
        slant('Perfume', LEFT, RIGHT, 10), slant('Gift', RIGHT, LEFT, 10), slant('Bottle', LEFT, MIDDLE, 10)],
        ('Toys', 'Music', 'Gifts', 'Sweets')),
    'Serpent': Course(128, 1.1, [
        row('Bottle', MIDDLE, 10), row('Perfume', LEFT, 10), wave('Chocolates', RIGHT, 10), row('Camera', RIGHT, 10),
        row('Basket', MIDDLE, 1), row('Gift', RIGHT, 10), row('StrawHat', LEFT, 10), wave('Perfume', LEFT, 10),
        row('Chocolates', MIDDLE, 10)], ('Perfumery', 'Fashion', 'Music', 'Gifts'),
        lambda s: 3 * bend(s, .08, .3) - 6 * bend(s, .34, .62) + 3 * bend(s, .66, .86)),
}

SHOPPER = object()
EXHIBIT = object()
SIGN = f'{HERE}/Scenery/Sign'
ORNAMENTS = (SHOPPER, EXHIBIT, '/models/DutyRace/Pyramid', SHOPPER, SIGN, f'{HERE}/Scenery/Balloons',
             '/models/DutyRace/Mannequin')
SHOPPERS = ('CoralBuns', 'VioletBow', 'GreenBeret', 'TealSunHat')
FIRST_SHOP = 4.5    # from the start
BAY = 5.5           # from one shop to the next
SHOP_LINE = 4.5     # from the middle of the aisle to that of a shop's front
TILL = 75.6


def placed(template, x, z, y=0, turn=0):
    spot = {'template': template, 'position': [round(v, 2) for v in (x, y, z)]}
    return {**spot, 'rotation': [0, turn, 0]} if turn else spot


def shop_x(course, z, side):
    """In a bend, shops stand back until the till is seen past them from all of the road before. Nothing that stands in
    their line is in reach of the runner's bags."""
    sights = [course.middle(eye) * (TILL - z) / (TILL - eye) for eye in range(int(course.start) - 6, int(z))]
    beside = [course.middle(near) for near in (z - 1.5, z, z + 1.5)]
    return side * max([*(side * x + SHOP_LINE for x in beside), *(side * x + SHOP_LINE - .3 for x in sights)])


def scenery(course):
    """Counted from the start. Shops stand at an angle, so that the runner sees their windows."""
    for i in range(-1, int((AISLE_END - course.start - FIRST_SHOP) / BAY) + 1):
        z = course.start + FIRST_SHOP + BAY * i
        for side in (LEFT, RIGHT):
            shop = course.shops[(i + side + 1) % len(course.shops)]
            yield placed(f'/models/DutyRace/Shops/{shop}', shop_x(course, z, side), z, turn=58 * side)
            if i < 0:
                continue
            ornament = ORNAMENTS[(2 * i + (side + 1) // 2) % len(ORNAMENTS)]
            # Beyond the shop; only a sign stands before it, where no awning hides its word.
            y = z - .4 if ornament is SIGN else z + 2.5
            x = shop_x(course, y, side) - 1.3 * side
            if ornament is SHOPPER:
                yield placed(f'{HERE}/Scenery/{SHOPPERS[i % len(SHOPPERS)]}', x, y, turn=180 + 30 * side)
            elif ornament is EXHIBIT:
                yield placed(f'{HERE}/Scenery/Exhibit', x + .15 * side, y, turn=25 * side)
            else:
                yield placed(ornament, x, y)
        if i % 2 == 0 and i > 0:
            yield placed(f'{HERE}/Scenery/Garland', course.middle(z + 3.6), z + 3.6)


def lines(entries):
    return ',\n'.join(' ' * 12 + json.dumps(entry) for entry in entries)


def level(name, course):
    path = [[round(ORIGIN[0] + course.middle(z), 3), ORIGIN[1], z] for z in range(int(course.start), FINISH + 4, 2)]
    goods = (placed(f'{HERE}/Basket', x, z, .42) if kind == 'Basket' else placed(f'{HERE}/Goods/{kind}', x, z, .38)
             for kind, x, z in course.items())
    return f'''// Written by art/models/games/DutyRace/courses.py.
{{
    "template": "{HERE}/Mall",
    "changes": {{
        "Floor/Entrance": {{"position": [0, 0, {course.start + FIRST_SHOP + BAY}]}},
        "Floor/Start": {{"position": [0, 0, {course.start}]}},
        "Floor/Goods": {{"children": [
{lines(goods)}
        ]}},
        "Floor/Aisle": {{"children": [
{lines([placed(f'/models/DutyRace/Carpets/{name}', 0, 0), *scenery(course)])}
        ]}},
        ":LevelInstance": {{"RoadPath": [
{lines(path)}
        ]}}
    }}
}}
'''


if __name__ == '__main__':
    for name, course in COURSES.items():
        (Path(__file__).resolve().parents[4] / f'assets{HERE}/Levels/{name}.json').write_text(level(name, course))
