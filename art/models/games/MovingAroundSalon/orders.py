"""What passengers order, as far as no other game has it. The game's templates bring them all to one size."""
from math import cos, pi, radians, sin

from paint import *
from shape import *

LIME, LEMON, PLUM = Paint('#9BD84A'), Paint('#FFE14D'), Paint('#8443C4')
BROWN, MAGENTA = Paint('#6B3A22'), Paint('#F03C8C')


def upright(flat, y, z):
    """What is drawn flat, stood up on the front of something."""
    return flat.turn(90).at(0, y, z)


def dot(radius, paint, x=0, y=0, z=0, sides=10):
    return fan(circle(radius, sides), paint).at(x, y, z)


def stroke(points, width, paint):
    """A flat line."""
    return tube([(x, y, 0) for x, y in points], width, paint, 4).scale(1, 1, .2)


def eyes(x, y, z, radius=.018):
    return both_sides(lump(radius, radius * .7, radius * 1.25, INK, 6, 4).at(x, y, z))


# ---- Drinks

def can(paint, label):
    body = lathe([(0, .09), (.025, .115), (.29, .115), (.32, .092)], paint.satin(), 14)
    body += lathe([(.315, .098), (.335, .098), (.33, .08)], STEEL.glossy(), 14)
    body += tube([(.03, 0, .32), (.04, 0, .41), (.1, 0, .45)], .016, CORAL if paint != RED else YELLOW)
    return body + upright(label, -.119, .16)


def citrus(paint):
    wedges = join(cutout([(.01, 0), (.058, -.025), (.066, 0), (.058, .025)], paint).turn(z=60 * i) for i in range(6))
    return dot(.082, WHITE, sides=14) + wedges.at(0, 0, .003)


def fizz():
    return dot(.082, WHITE, sides=14) + join(dot(r, BROWN, x, y, .003)
                                             for x, y,
                                             r in ((-.018, -.022, .038), (.034, .022, .024), (-.015, .047, .015)))


def jug():
    """Corked, with three crosses."""
    body = lathe([(0, .12), (.02, .145), (.2, .15), (.27, .11), (.31, .05), (.37, .045), (.375, .058)],
                 SAND_DARK.satin(), 14)
    body.repaint(lambda c: WOOD_DARK.satin() if c.z > .2 else None)
    body += disc_post(.036, .07, WOOD_LIGHT, 8).at(0, 0, .37) + hoop(.06, .02, WOOD_DARK, 8, 5).turn(90).at(.11, 0, .29)
    cross = both_sides(stroke([(-.022, -.03), (.022, .03)], .011, INK))
    return body + join(upright(cross.copy(), -.151, .11).turn(z=turn) for turn in (-30, 0, 30))


# ---- Meals

def container(paint, meal):
    """An open box with its lid folded back."""
    tub = rounded_body(.4, .3, .05, [(0, .035), (.11, .01), (.115, 0), (.13, 0), (.13, .02), (.08, .03)],
                       paint.satin(), 2)
    lid = plate(rounded_outline(.4, .22, .05, 2), .02, paint.satin(), .005) + cutout(star(.06), WHITE).at(0, .02, .012)
    return tub + lid.at(0, .11, 0).turn(68).at(0, .15, .12) + meal.at(0, 0, .11)


def rolled_pancakes():
    rolls = join(tube([(-.13, y, z), (.13, y, z)], .048, Paint('#F5B957'), 8) for y, z in ((-.06, .02), (.05, .03)))
    jam = tube([(.045 * i - .11, .07 * (-1) ** i, .07) for i in range(6)], .014, RED.glossy(), 5)
    return rolls + jam


def dumplings():
    one = lathe([(0, .05), (.03, .066), (.07, .045), (.095, .012), (.115, .024)], CREAM, 8, smooth=30)
    return join(one.copy().at(x, y, 0) for x, y in ((-.12, .055), (0, .06), (.12, .055), (-.065, -.06), (.065, -.06)))


def vegetables():
    broccoli = join(lump(.045, .045, .045, GREEN_DARK, 7, 4).at(x, y, z)
                    for x, y, z in ((-.13, 0, .04), (-.07, .04, .07), (-.12, .07, .08)))
    tomato = lump(.066, .066, .058, RED.satin(), 9, 5) + cutout(star(.035, .4), GREEN).at(0, 0, .06)
    carrot = tube([(-.1, -.09, .03), (.08, -.06, .05)], [.012, .04], ORANGE, 7) \
        + tube([(.1, -.06, .05), (.17, -.05, .09)], [.012, .026], LIME, 5)
    return broccoli + tomato.at(.08, .05, .05) + carrot


def corn():
    radii = (.05, .075, .085, .088, .086, .08, .068, .045)
    cob = lathe([(.04 + .048 * i, r) for i, r in enumerate(radii)], YELLOW, 10, smooth=20)
    cob.repaint(lambda c: LEMON if (int((c.z - .04) / .048)
                                    + int((math.atan2(c.y, c.x) + pi) / (pi / 5))) % 2 else None)
    leaf = tube([(.02, 0, .02), (.085, 0, .09), (.115, 0, .19), (.18, 0, .24)], [.035, .04, .028, .008], GREEN,
                6).scale(1, 1.8, 1)
    return cob + both_sides(leaf) + leaf.copy().scale(.8, .8, .6).turn(z=-90)


def pizza():
    """One slice, its tip in front."""
    def rim(radius):
        return [(radius * sin(radians(a)), radius * cos(radians(a)) - .2) for a in range(-28, 29, 14)]
    piece = plate([(0, -.2)] + rim(.38), .04, YELLOW, .008).at(0, 0, .02) \
        + tube([(x, y, .035) for x, y in rim(.38)], .036, WOOD, 7)
    for x, y in ((-.07, .08), (.065, .07), (0, -.04)):
        piece += disc_post(.042, .014, RED, 10, .004).at(x, y, .038)
    return piece + join(dot(.014, GREEN_DARK, x, y, .043, 5) for x, y in ((0, .12), (-.055, 0), (.05, 0), (0, -.115)))


def ham():
    """On its bone."""
    meat = lathe([(0, .11), (.03, .135), (.1, .14), (.19, .1), (.26, .04)], Paint('#B8532E').satin(), 12, smooth=70)
    cut = dot(.108, PINK, sides=12) + dot(.035, CREAM, z=.003)
    bone = tube([(0, 0, .24), (0, 0, .35)], .028, CREAM, 7) \
        + both_sides(lump(.04, .04, .04, CREAM, 7, 5).at(.03, 0, .37))
    return (meat + cut.turn(180).at(0, 0, -.002) + bone).turn(y=72).turn(z=38)


def ice_cream(paint):
    cone = lathe([(0, .065), (.015, .065), (.025, .04), (.2, .095), (.22, .1)], WOOD, 10, smooth=20)
    scoop = lump(.115, .115, .1, paint, 10, 6).at(0, 0, .26) + lump(.088, .088, .08, paint, 10, 6).at(0, 0, .37)
    return cone + scoop + hoop(.1, .028, paint, 10, 5).at(0, 0, .215) \
        + lump(.03, .03, .03, RED.glossy(), 7, 5).at(0, 0, .465)


# ---- Packets

def packet(paint, picture):
    """Puffed up, with a picture on a pale disc."""
    levels = ((0, .17, .03), (.04, .16, .035), (.1, .155, .06), (.3, .155, .06), (.36, .16, .015), (.4, .17, .012))
    bag = rings([(z, w, d, 0, 6) for z, w, d in levels], paint.satin(), 16)
    bag.repaint(lambda c: YELLOW.satin() if not .04 < c.z < .36 else None)
    return (bag + upright(dot(.125, CREAM, sides=16) + picture.at(0, 0, .004), -.063, .2)).turn(-14)


def sweet():
    wings = both_sides(cutout([(.04, 0), (.115, -.045), (.115, .045)], TEAL))
    return (wings + dot(.06, RED, z=.002) + dot(.032, WHITE, z=.004) + dot(.015, RED, z=.006)).turn(z=25)


def cricket():
    body = dot(.04, GREEN).scale(1.9, .9, 1) + dot(.034, GREEN, -.07, .022) + dot(.011, INK, -.08, .028, .004)
    legs = stroke([(.01, 0), (.055, .07), (.09, -.06)], .011, GREEN_DARK) \
        + stroke([(-.03, -.02), (-.05, -.07)], .008, GREEN_DARK)
    return body + legs.at(0, 0, .003) + stroke([(-.065, .05), (-.04, .095), (0, .1)], .006, GREEN_DARK)


def googly_eyes():
    return join(dot(.062, INK, x, y, z) + dot(.054, WHITE, x, y, z + .002)
                + dot(.027, INK, x + look, y - look, z + .004)
                for x, y, z, look in ((-.052, .015, 0, .014), (.052, -.012, .006, -.014)))


def peanuts():
    one = dot(.036, WOOD, 0, .034) + dot(.04, WOOD, 0, -.03, .001) + dot(.008, WOOD_DARK, .008, .036, .003, 5) \
        + dot(.008, WOOD_DARK, -.008, -.03, .003, 5)
    return one.copy().turn(z=18).at(-.048, 0, 0) + one.turn(z=-22).at(.048, 0, .003)


def hazelnut():
    cap = cutout([(.082 * cos(radians(a)), .015 + .065 * sin(radians(a))) for a in range(0, 181, 30)], BROWN)
    return dot(.072, ORANGE, 0, -.02, sides=12) + cap.at(0, 0, .002) + stroke([(0, .07), (.015, .105)], .01, BROWN)


def spider():
    legs = join(stroke([(0, 0), (.062, y + .025), (.102 - abs(y) * .3, y - .015)], .008, INK)
                for y in (-.06, -.02, .02, .06))
    return both_sides(legs + dot(.016, WHITE, .02, .005, .006, 8) + dot(.007, INK, .018, .002, .008, 6)) \
        + dot(.05, INK, z=.003)


def small_box():
    carton = standing_box(.26, .12, .3, BLUE.satin(), .015) + box(.264, .124, .05, WHITE, .01).at(0, 0, .07)
    return carton + upright(cutout(star(.06), WHITE), -.062, .19)


# ---- Fruit

def grapes(paint):
    bunch = tube([(0, 0, .28), (0, 0, .36), (.04, 0, .4)], .014, WOOD_DARK, 5)
    for z, radius, count in ((.05, 0, 1), (.12, .05, 4), (.2, .085, 6), (.275, .07, 5)):
        for i in range(count):
            bunch += lump(.054, .054, .056, paint.glossy(), 7, 4).at(radius, 0, z).turn(z=360 * i / count + z * 500)
    return bunch + plate(star(.085, .65), .012, GREEN_DARK, .003, back=False).turn(40).at(-.07, -.02, .35)


def dragon_fruit():
    """A whole one, and a half that shows its seeds."""
    fruit = lump(.12, .12, .155, MAGENTA.satin(), 10, 6).at(0, 0, .155)
    for i in range(11):
        z = .08 + .021 * i
        out = .12 * (1 - ((z - .155) / .16) ** 2) ** .5
        scale = tube([(out - .02, 0, z), (out + .02, 0, z + .04), (out + .03, 0, z + .1)], [.03, .022, .004], MAGENTA,
                     4, start_cap=False)
        fruit += scale.repaint(lambda c, z=z: LIME if c.z > z + .045 else None).turn(z=i * 137.5)
    half = lathe([(-.07, .03), (-.045, .08), (0, .1)], MAGENTA, 10) + dot(.083, WHITE, z=.002)
    half += join(dot(.008, INK, .02 * i ** .5, 0, .004, 4).turn(z=i * 137.5) for i in range(1, 12))
    return fruit.at(-.04, .04, 0) + half.turn(52).at(.08, -.11, .085)


def banana():
    arc = [(.2 * sin(radians(a)), 0, .255 - .2 * cos(radians(a))) for a in (-72, -58, -30, 0, 30, 58, 78, 96)]
    fruit = tube(arc, [.014, .04, .056, .06, .056, .042, .018, .017], LEMON, 7)
    fruit.repaint(lambda c: BROWN if c.z > .255 or (c.x < -.182 and c.z > .185) else None)
    return fruit.copy().turn(-12).at(0, -.04, 0) \
        + fruit.repaint(lambda c: YELLOW if c.z < .18 else None).turn(-35).at(0, .05, .03)


# ---- Animals

def poodle():
    def puff(radius, x, y, z, sides=7):
        return lump(radius, radius, radius, PINK, sides, 5).at(x, y, z)
    skin = Paint('#FFDDE2')
    dog = tube([(0, -.04, .17), (0, .14, .17)], .05, skin) + puff(.095, 0, -.03, .19, 9)
    for y in (-.05, .14):
        dog += both_sides(tube([(.045, y, .16), (.05, y, .04)], .018, skin, 4)
                          + lump(.038, .038, .036, PINK, 6, 4).at(.05, y, .036))
    dog += tube([(0, .16, .19), (0, .21, .28)], .012, skin, 4) + puff(.042, 0, .215, .3, 6)
    head = lump(.07, .068, .068, skin, 8, 5) + tube([(0, -.04, -.015), (0, -.1, -.025)], [.036, .026], skin)
    head += lump(.018, .016, .015, INK, 5, 3).at(0, -.122, -.015) + eyes(.032, -.058, .018, .012) \
        + puff(.062, 0, .01, .08)
    head += both_sides(lump(.036, .042, .065, PINK, 6, 4).at(.088, 0, -.02))
    return (dog + head.turn(-12, 0, -35).at(0, -.08, .32)).turn(z=55)


def shark():
    """It rests on its belly and fins, and grins."""
    blue = Paint('#5C9BD6').satin()
    sizes = ((-.24, .02), (-.14, .055), (-.02, .1), (.09, .11), (.17, .085), (.23, .025))
    fish = lathe(sizes, blue, 12, smooth=180).turn(90).repaint(lambda c: WHITE if c.z < -.02 else None)

    def fin(length):
        return plate([(-.05, 0), (.06, 0), (.075, length), (.02, length * .7)], .024, blue, .006).turn(90).turn(z=90)
    fish += fin(.14).at(0, -.02, .09) + fin(.15).at(0, .21, 0) + fin(.09).turn(y=180).at(0, .21, 0)
    fish += both_sides(fin(.14).turn(y=118).at(.08, -.05, -.03)) + eyes(.068, -.16, .048)
    grin = [(.088 * sin(radians(a)), -.13 - .085 * cos(radians(a)), -.025) for a in range(-90, 91, 30)]
    fish += tube(grin, .026, MOUTH, 5)
    fish += join(lathe([(-.034, .002), (0, .016)], WHITE, 4).at(x * 1.24, -.13 + (y + .13) * 1.24, -.004)
                 for x, y, _ in grin)
    return fish.turn(-12).turn(z=-52)


ORDERS = {
    'Cola': lambda: can(RED, fizz()),
    'Lemonade': lambda: can(LIME, citrus(YELLOW)),
    'Orangeade': lambda: can(ORANGE, citrus(CORAL)),
    'Jug': jug,
    'PancakeBox': lambda: container(VIOLET, rolled_pancakes()),
    'DumplingBox': lambda: container(BLUE, dumplings()),
    'VegetableBox': lambda: container(YELLOW, vegetables()),
    'Corn': corn,
    'Pizza': pizza,
    'Ham': ham,
    'GreenIceCream': lambda: ice_cream(LIME),
    'YellowIceCream': lambda: ice_cream(LEMON),
    'Sweets': lambda: packet(MAGENTA, sweet()),
    'Crickets': lambda: packet(GREEN, cricket()),
    'Eyes': lambda: packet(VIOLET, googly_eyes()),
    'Peanuts': lambda: packet(BLUE, peanuts()),
    'Hazelnuts': lambda: packet(RED, hazelnut()),
    'Spiders': lambda: packet(ORANGE, spider()),
    'SmallBox': small_box,
    'RedGrapes': lambda: grapes(RED),
    'PurpleGrapes': lambda: grapes(PLUM),
    'GreenGrapes': lambda: grapes(LIME),
    'DragonFruit': dragon_fruit,
    'Banana': banana,
    'Poodle': poodle,
    'Shark': shark,
}

MODELS = {'Orders/' + name: make for name, make in ORDERS.items()}
