"""Hot meals, pizzas and nuts, with what they come in. All lie flat, and are opened to the right or away from the
player."""
import random
from math import cos, pi, radians, sin

from paint import *
from shape import *

from .prints import *

TOMATO = Paint('#E2432F', .35)
CHEESE = Paint('#FFD968', .45)
HERB = Paint('#3DAE4F', .45)
ROAST = Paint('#C9702C', .35)


def scattered(shape, places, seed):
    dice = random.Random(seed)
    return join(shape.copy().turn(z=dice.uniform(0, 360)).at(*place) for place in places)


def spiral(count, radius):
    """Points that cover a disc evenly."""
    return [(radius * ((i + .5) / count) ** .5 * cos(i * 2.4), radius * ((i + .5) / count) ** .5 * sin(i * 2.4))
            for i in range(count)]


def chain(thing, name, strips, first, step):
    """Adds strips that hang on each other, each hinged `step` from the one before."""
    for i, strip in enumerate(strips):
        thing.add(f'{name}{i}', step if i else first, strip, parent=f'{name}{i - 1}' if i else None)
    return thing


def peeled(share, index, count):
    """How far a strip of a chain is bent, 0 to 1, when that share is peeled off from the chain's free end."""
    return min(max(share * count - (count - 1 - index), 0), 1)


# --- Hot meals ---

DISH_WIDTH, DISH_DEPTH, DISH_HEIGHT = 2, 1.4, .46
FOIL_STRIPS = 12


def dish():
    levels = [(0, .24), (.05, .17), (.38, .09), (.385, .01), (.42, 0), (.45, .015), (.45, .12), (.42, .14), (.14, .19)]
    body = rounded_body(DISH_WIDTH, DISH_DEPTH, .3, levels, CORAL.satin(), 5)
    for face in body.faces[-2 - 2 * 24:-2] + body.faces[-1:]:
        face.paint = CREAM
    return body


def drumstick():
    meat = lathe([(0, .05), (.05, .14), (.16, .195), (.3, .185), (.45, .11), (.56, .06)], ROAST, 12, smooth=180)
    bone = tube([(0, 0, .52), (0, 0, .7)], .04, WHITE, 7)
    bone += both_sides(lump(.055, .055, .055, WHITE, 8, 5).at(.04, 0, .73))
    return (meat + bone).turn(90).scale(1, 1, .75)


def chicken_meal():
    rice = dome(.36, .46, .25, WHITE, 14, 4).at(-.44, 0, .16)
    grains = [(-.44 + .33 * x, .43 * y, .165 + .25 * (1 - x * x - y * y) ** .5) for x, y in spiral(46, .95)]
    rice += scattered(dome(.05, .022, .025, CREAM, 5, 1), grains, 1) + leaf(.2, HERB).turn(z=40).at(-.44, 0, .445)
    peas = scattered(lump(.06, .06, .06, HERB, 7, 4), [(.53 + x, -.2 + y * 1.15, .3 - .35 * (x * x + y * y) ** .5)
                                                      for x, y in spiral(17, .22)], 2)
    carrots = join(disc_post(.11, .05, ORANGE.satin(), 10, .015).turn(25, -15).at(x, y, z)
                   for x, y, z in ((.62, .36, .22), (.5, .27, .22), (.64, .19, .21)))
    gravy = dome(.33, .46, .05, WOOD_DARK.glossy(), 12).at(.1, 0, .15)
    return dish() + rice + gravy + drumstick().turn(z=-6).at(.13, .42, .29) + peas + carrots


def pasta_meal():
    dice = random.Random(3)
    pasta = dome(.76, .48, .14, Paint('#EDB94E'), 14, 3).at(0, 0, .15)
    for x, y in spiral(17, 1):
        start = dice.uniform(0, 360)
        pasta += hoop(dice.uniform(.11, .16), .033, CHEESE, 8, 4, start, start + 290).turn(-12 * y, 12 * x).at(
            .62 * x, .33 * y, .31 - .07 * (x * x + y * y))
    sauce = join(dome(r, r * .8, .07, TOMATO, 10).at(x, y, .32)
                 for x, y, r in ((0, 0, .3), (-.27, .05, .18), (.28, -.04, .19)))
    balls = scattered(lump(.13, .13, .11, Paint('#8E4B2A', .4), 10, 6),
                      [(-.26, -.06, .335), (.03, .15, .34), (.25, -.1, .335)], 4)
    basil = leaf(.22, HERB).turn(z=20).at(.02, -.1, .41) + leaf(.18, GREEN_DARK).turn(z=110).at(-.06, -.14, .405)
    return dish() + (pasta + sauce + balls + basil).scale(1.08, 1.12, 1)


def foil():
    """Curls back from the left. Its clips follow how shut it is. 'Steam' marks a place that grows as it opens."""
    half, step = DISH_WIDTH / 2, DISH_WIDTH / FOIL_STRIPS
    outline = rounded_outline(DISH_WIDTH, DISH_DEPTH, .3, 4)
    tip = [(-half - .2 * sin(pi * i / 8), -.26 * cos(pi * i / 8)) for i in range(9)]
    tab = cutout([(-half + .3, .26), (-half + .3, -.26)] + tip, GRIP)
    arrow = cutout([(-1.06, .13), (-1.06, -.13), (-.86, 0)], CORAL_DARK).at(0, 0, .004)
    top = layered(cutout(outline, SILVER),
                  cutout(rounded_outline(DISH_WIDTH - .18, DISH_DEPTH - .18, .22, 4), TEAL.satin()),
                  cutout(rounded_outline(DISH_WIDTH - .18, .26, .01, 1), CREAM)
                  + stars([(x, y, .085) for x in (-.62, .62) for y in (-.37, .37)]),
                  roundel(.44, CORAL) + tab + arrow)
    whole = top + (cutout(outline, SILVER) + tab.copy().at(0, 0, -.01)).scale(1, 1, -1).at(0, 0, -.004)
    edges = [half - i * step for i in range(FOIL_STRIPS)] + [-2 * half]
    strips = [between(whole, low, high).at(-high, 0, 0) for high, low in zip(edges, edges[1:])]

    def pose(share):
        # The outer turns of the roll are wider than the inner ones.
        moves = {f'Foil{i}': Move(turn=(0, (34 + 3.2 * i) * peeled(share, i, FOIL_STRIPS), 0))
                 for i in range(1, FOIL_STRIPS)}
        return moves | {'Steam': Move(scale=max(2 * share - 1, .001))}
    thing = chain(Assembly(), 'Foil', strips, (half, 0, DISH_HEIGHT), (-step, 0, 0)).add('Steam', (-.1, 0, DISH_HEIGHT))
    return thing.clip('Idle', 1, lambda shut: pose(.13 * (1 - shut))).clip('Open', 1, lambda shut: pose(1 - shut))


# --- Pizzas ---

BOX_SIDE, BOX_HEIGHT = 1.8, .24
CARD = Paint('#F3DDB4')


def pizza(topping):
    levels = [(0, .03), (.03, 0), (BOX_HEIGHT, 0), (BOX_HEIGHT, .045), (.04, .045)]
    whole = rounded_body(BOX_SIDE, BOX_SIDE, .08, levels, CARD, 2)
    arc = [radians(-30 + 10 * i) for i in range(7)]

    def sector(radius, thickness, paint):
        outline = [(0, 0)] + [(radius * cos(a * .97), radius * sin(a * .97)) for a in arc]
        return plate(outline, thickness, paint, .008, False)
    for i in range(6):
        piece = sector(.72, .08, TOMATO).at(0, 0, .08) + sector(.62, .04, CHEESE).at(0, 0, .12)
        piece += tube([(.73 * cos(a * .87), .73 * sin(a * .87), .115) for a in arc], .07, Paint('#E5A04B'), 7)
        whole += (piece + topping(i).at(0, 0, .14)).at(.022, 0, 0).turn(z=60 * i + 15)
    return whole


def salami(index):
    side = 1 if index % 2 else -1
    slices = scattered(disc_post(.095, .025, Paint('#CF3339', .35), 10, .01, bottom=False),
                       [(.5, .12 * side, 0), (.27, -.02 * side, 0)], index)
    return slices + leaf(.17, HERB).turn(z=50 * index).at(.48, -.13 * side, .012)


def garden(index):
    side = 1 if index % 2 else -1
    cap = [(.1 * cos(a), .085 * sin(a)) for a in (pi * i / 5 for i in range(6))]
    mushroom = plate(cap + [(-.03, 0), (-.04, -.08), (.04, -.08), (.03, 0)], .03, Paint('#B98F6B'), .008, False)
    pepper = hoop(.085, .022, HERB, 5, 4, 0, 220).turn(z=80 * index).at(.48, -.13 * side, .01)
    olive = hoop(.04, .022, DARK.glossy(), 8, 4).at(.24, 0, .01)
    return mushroom.turn(z=65 * index).at(.47, .12 * side, .015) + pepper + olive


def pizza_lid():
    """From its hinge towards -y."""
    paint = CORAL.main()
    levels = [(.005, .022), (-.1, .022), (-.1, 0), (.02, 0), (.045, .03)]
    lid = rounded_body(BOX_SIDE + .05, BOX_SIDE + .05, .1, levels, paint, 2)
    lid.faces[-2].paint = CARD
    wedge = layered(cutout([(0, -.42), (.3, .22), (-.3, .22)], CHEESE),
                    cutout(rounded_outline(.72, .16, .075), ORANGE).at(0, .26, 0)
                    + join(cutout(circle(.06, 10), TOMATO).at(x, y, 0) for x, y in ((-.1, .08), (.1, .03), (0, -.15))))
    top = layered(cutout(rounded_outline(BOX_SIDE - .02, .36, .01, 1), CREAM), cutout(circle(.62, 28), CREAM),
                  cutout(circle(.54, 28), TEAL_DARK), wedge.turn(z=-18))
    top += stars([(-.66, -.62, .11), (.66, -.62, .11), (-.66, .62, .11)]) + plane(.32, CREAM).turn(z=25).at(.64, .63, 0)
    lip = box(.56, .26, .08, GRIP, .04, 2).at(0, -BOX_SIDE / 2 - .09, 0)
    inside = roundel(.45).turn(180)
    return (lid + top.at(0, 0, .049) + lip + inside).at(0, -BOX_SIDE / 2, 0)


# --- Nuts. These are built at the size that the game's numbers ask for. ---

BAG_END, BAG_MOUTH, BAG_HALF = -.36, .3, .3
TOP_STRIPS = 8


def puff(x, y):
    """Half the thickness of the bag."""
    along = min(max((x - BAG_END) / (BAG_MOUTH + .03 - BAG_END), 0), 1)
    return .008 + .125 * sin(pi * along) ** .6 * max(1 - (y / BAG_HALF) ** 2, 0) ** .5


def crimp(width, length, ridges, paint):
    """A pressed seam from the origin along +x and +y."""
    section = (0, .012), (width, .008), (width, -.012), (0, -.016)
    rows = [[(x, length * i / (2 * ridges), z + .007 * (i % 2)) for x, z in section] for i in range(2 * ridges + 1)]
    return sheet(rows, paint, smooth=10)


def nut_bag(nut):
    paint = CORAL.main().satin()
    ends = [BAG_END + (BAG_MOUTH - BAG_END) * (1 - cos(pi * i / 14)) / 2 for i in range(15)]
    turns = [2 * pi * j / 24 for j in range(24)]
    rows = [[(x, BAG_HALF * cos(t) * (1 - .3 * puff(x, 0)), puff(x, BAG_HALF * cos(t)) * (1 if t < pi else -1))
             for t in turns] for x in ends]
    bag = sheet(rows, paint, smooth=70)
    bag.repaint(lambda c: CREAM if ends[3] < c.x < ends[4] or ends[10] < c.x < ends[11] else None)
    bag.faces[-1].paint = INK
    label = layered(cutout(circle(.165, 20), CREAM).at(0, -.04, 0), plane(.13, CREAM).at(0, .185, 0))
    face = bent(sliced(sliced(label, .05), .04, 1), lambda p: (p.x - .03, p.y, puff(p.x - .03, p.y / .96) + .004))
    for x, y, turn in ((-.095, -.03, 20), (.035, -.05, -25)):
        face += nut().turn(-90).scale(.44, .44, .16).turn(z=turn).at(x, y, puff(x, y) + .006)
    return bag + face + face.copy().turn(180) + crimp(.06, 2 * BAG_HALF, 12, paint).at(BAG_END - .05, -BAG_HALF, 0)


def bag_top():
    """Tears off from the far end."""
    step = 2 * BAG_HALF / TOP_STRIPS
    strips = [crimp(.12, step, 2, GRIP) for _ in range(TOP_STRIPS)]
    strips[-1] += plate(circle(.085, 12), .045, GRIP, .012).at(.065, step, 0)
    arrow = [(0, .016), (0, -.016), (.07, -.016), (.07, -.046), (.135, 0), (.07, .046), (.07, .016)]
    strips[-1] += cutout(arrow, CORAL_DARK).at(0, step, .027)

    def pose(share):
        bends = [peeled(share, i, TOP_STRIPS) for i in range(TOP_STRIPS)]
        return {f'Strip{i}': Move(turn=(14 * bend, 0, -17 * bend)) for i, bend in enumerate(bends)}
    thing = chain(Assembly(), 'Strip', strips, (BAG_MOUTH - .01, -BAG_HALF, 0), (0, step, 0))
    return thing.clip('Idle', 1, lambda t: pose(.25 * t)).clip('Open', 1, lambda t: pose(t / .9))


def peanut():
    """Upright about its middle, as is the almond."""
    return lathe([(-.24, .05), (-.19, .125), (-.11, .15), (0, .112), (.11, .145), (.19, .12), (.24, .05)],
                 Paint('#E2A85E'), 8, smooth=180)


def almond():
    nut = rings([(-.23, .06, .05), (-.17, .135, .11), (-.06, .165, .13), (.08, .13, .11), (.19, .065, .06),
                 (.25, .015, .015)], Paint('#B5672F'), 8, smooth=180)
    for face in nut.faces[:-2:2]:
        face.paint = Paint('#C4793C')
    return nut


def nut_plate():
    bowl = lathe([(0, .27), (.03, .33), (.15, .44), (.185, .47), (.2, .455), (.18, .415), (.07, .32), (.04, .26)],
                 WHITE.glossy(), 28)
    return bowl.repaint(lambda c: TEAL.glossy() if c.z > .16 else None)


def nut_plate_hollow():
    """Never seen: what the nuts meet. Its wall goes on above the rim, so that none bounces out."""
    return lathe([(1, .4), (.18, .4), (.045, .28)], WHITE, 10, bottom=False)


MODELS = {
    'ChickenMeal': chicken_meal,
    'PastaMeal': pasta_meal,
    'Foil': foil,
    'SalamiPizza': lambda: pizza(salami),
    'GardenPizza': lambda: pizza(garden),
    'PizzaLid': pizza_lid,
    'PeanutBag': lambda: nut_bag(peanut),
    'AlmondBag': lambda: nut_bag(almond),
    'BagTop': bag_top,
    'Peanut': peanut,
    'Almond': almond,
    'NutPlate': nut_plate,
    'NutPlateHollow': nut_plate_hollow,
}
