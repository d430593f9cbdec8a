"""The table on the morning before the journey, and what goes on beside the suitcase."""
from math import cos, pi, sin

import counters
import food
import furniture
from paint import *
from shape import *

from .things import painted

FUR, STRIPES = Paint('#8E9BB0'), GREY_DARK
TAIL_LINKS = 6


def top():
    """Its picture has four planks side by side."""
    return panel(12, 12, PICTURE).mapped(lambda p: (p.x / 2.2 + .125, p.y / 2.6))


def tablecloth():
    """Checked, under the suitcase. Its scalloped hem ends before the things that wait to be packed."""
    check, tones = .24, (Paint('#CFE6FA'), Paint('#A9D2F6'), Paint('#86BCF2'))
    cloth = join(panel(check, check, tones[i % 2 + j % 2]).at(check * i, check * (j + .5), .001)
                 for i in range(-13, 14) for j in range(22))
    cloth += join(cutout(circle(check / 2, 14), BLUE).at(check * i, 0, 0) for i in range(-13, 14))
    return cloth.turn(z=3).at(0, -.27, .001)


def cat():
    """Curled up asleep, its head on the left."""
    body = lump(.56, .40, .26, FUR, 20, 8).repaint(lambda p: STRIPES if p.z > .08 and int(p.x * 7 + 9) % 2 else None)
    half = lathe([(0, .10), (.19, .015)], FUR, 5).turn(y=28).at(.14, .04, .13)
    half += lathe([(0, .055), (.12, .01)], PINK, 5).turn(y=28).at(.145, -.015, .16)
    half += hoop(.045, .010, INK, 5, 4, 200, 340).turn(45).at(.105, -.14, .135)
    half += dome(.06, .045, .03, CREAM).turn(65).at(.045, -.205, .03)
    head = lump(.26, .23, .20, FUR, 14, 8) + both_sides(half) + dome(.026, .02, .02, PINK, 6).turn(55).at(0, -.215, .075)
    return body.at(0, 0, .20) + head.turn(-18, 0, 12).at(-.46, -.24, .26)


def plane_outline():
    """Flies far above the camera: only its shadow is seen."""
    half = [(0, .62), (.07, .52), (.085, .18), (.62, -.10), (.62, -.21), (.085, -.10), (.05, -.40), (.24, -.52),
            (.24, -.60), (0, -.55)]
    return plate(half + [(-x, y) for x, y in half[-2:0:-1]], .05, WHITE).scale(.7)


def morning():
    def living(share):
        turn = 2 * pi * share
        flick = max(sin(4 * turn), 0) ** 4
        moves = {f'Tail{i}': Move(turn=(0, 0, 5 * sin(6 * turn - .8 * i) + 5 * i * flick * sin(28 * turn)))
                 for i in range(TAIL_LINKS)}
        moves['Cat'] = Move(scale=(1, 1 + .015 * sin(6 * turn), 1 + .03 * sin(6 * turn)))
        moves['Plant'] = Move(turn=(3 * sin(5 * turn), 2.5 * cos(3 * turn), 0))
        flown = min(max(share * 4 - 2, 0), 1)
        moves['Plane'] = Move(at=(8 * flown, 3 * flown, 0), scale=1 if 0 < flown < 1 else 0)
        return moves

    papers = painted(counters.ticket(), CORAL).turn(z=68).at(-1.11, 1.04, 0)
    papers += painted(counters.passport(), NAVY).scale(.85).turn(z=-10).at(-1.11, .82, .016)
    plant = painted(furniture.plant(), CORAL)
    pot = Shape(plant.points, [face for face in plant.faces if face.paint not in (GREEN, GREEN_DARK)])
    leaves = Shape(plant.points, [face for face in plant.faces if face.paint in (GREEN, GREEN_DARK)]).at(0, 0, -.36)
    saucer = lathe([(0, .12), (.025, .19), (.03, .18), (.015, .11)], CREAM, 18)
    mug = saucer + painted(food.mug(), CORAL).scale(1.4).turn(z=-70).at(0, 0, .015)

    whole = Assembly(tablecloth() + papers.at(0, 0, .003) + pot.scale(.7).at(-1.25, 1.72, 0) + mug.at(1.13, .80, 0))
    whole.add('Plant', (-1.25, 1.72, .25), leaves.scale(.7))
    whole.add('Steam', (1.13, .80, .26))
    whole.add('Cat', (1.54, 1.60, 0), cat().scale(.78))
    for i in range(TAIL_LINKS):
        link = tube([(0, 0, 0), (0, -.15, 0)], .052, CREAM if i == TAIL_LINKS - 1 else (FUR, STRIPES)[i % 2], 8)
        whole.add(f'Tail{i}', (0, -.15, 0) if i else (1.90, 1.50, .06), link, (0, 0, (-20, -35, -25, -10, 5, -15)[i]),
                  f'Tail{i - 1}' if i else None)
    whole.add('Plane', (-6.1, -3, 6), plane_outline().turn(z=-69))
    return whole.clip('Morning', 20, living)


MODELS = {
    'Table': top,
    'Morning': morning,
}
