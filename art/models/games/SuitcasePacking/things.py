"""What is packed. Each thing is built on the ground about its middle, and fills its cells to the edges."""
from math import cos, hypot, pi, sin

import food
import luggage
from paint import *
from shape import *

from .quilt import CELL

HEIGHT = .2
GOLD = YELLOW.glossy()
HOT_PINK = Paint('#F2609C')


def span(cells):
    return cells * CELL - .025


def painted(shape, main):
    """A shared model in one material, its recolourable part in this paint."""
    for face in shape.faces:
        if face.paint.slot == 'Main':
            face.paint = face.paint._replace(color=main.color, slot='Colors')
    return shape


def fitted(shape, width, depth, height):
    """Stretched to this size, on the ground about its middle."""
    low, high = (Vector([pick(p[axis] for p in shape.points) for axis in range(3)]) for pick in (min, max))
    size = high - low
    return shape.at(-(low.x + high.x) / 2, -(low.y + high.y) / 2, -low.z).scale(width / size.x, depth / size.y,
                                                                              height / size.z)


def slab(width, depth, height, paint, radius=.06, edge=.03):
    levels = [(0, edge * .6), (edge * .6, 0), (height - edge, 0), (height - edge * .3, edge * .3), (height, edge)]
    return rounded_body(width, depth, radius, levels, paint, 2, smooth=180)


def block(columns, rows, height, paint, **options):
    return slab(span(columns), span(rows), height, paint, **options)


def tray(columns, rows, paint, lining, height=.11):
    """An open box; what is in it lies at height .05."""
    width, depth = span(columns), span(rows)
    walls = rounded_body(width, depth, .05, [(0, .012), (.012, 0), (height - .01, 0), (height, .01), (height, .028),
                                             (.05, .034)], paint, 2, top=False)
    return walls + patch(width - .06, depth - .06, lining, .02).at(0, 0, .05)


def patch(width, depth, paint, radius=.02):
    return fan(rounded_outline(width, depth, min(radius, width / 2.1, depth / 2.1), 2), paint)


def spot(radius, paint, sides=12):
    return fan(circle(radius, sides), paint)


def knob(radius, paint, height=.025, sides=10):
    return lathe([(0, radius), (height * .6, radius), (height, radius * .75)], paint, sides, bottom=False)


def heart(size, paint):
    turns = [2 * pi * i / 18 for i in range(18)]
    return cutout([(size * sin(t) ** 3, size * (13 * cos(t) - 5 * cos(2 * t) - 2 * cos(3 * t) - cos(4 * t)) / 16)
                   for t in turns], paint)


def rolled(columns, stripes):
    """A roll of cloth that lies along x, in stripes of equal width."""
    half, count = span(columns) / 2, len(stripes)
    edges = [-half + .025, *(half * (2 * i / count - 1) for i in range(1, count)), half - .025]
    profile = [(-half, .07, .16), *((z, .098, .187) for z in edges), (half, .07, .16)]
    body = rings([(*ring, 0, 2.8) for ring in profile], stripes[0], 16, smooth=60)
    return body.repaint(lambda p: stripes[min(int((p.z / half + 1) / 2 * count), count - 1)]).turn(y=90).at(0, 0, .098)


def folded(lower, upper):
    """Two folded garments; the top is at height .17."""
    return block(2, 2, .09, lower, radius=.09, edge=.04) + slab(.76, .74, .09, upper, .09, .04).at(0, .012, .08)


def collar(paint, inside):
    wing = plate([(0, .16), (.10, .09), (.19, .25), (.13, .34), (.10, .27)], .026, paint, .008, back=False)
    return (both_sides(wing) + box(.26, .045, .026, paint, .01).at(0, .335, 0)).at(0, 0, .182) \
        + cutout([(0, .16), (.12, .32), (-.12, .32)], inside).at(0, 0, .173)


# --- The lady's ---

def hat_box():
    hat = lathe([(.06, .345), (.085, .335), (.08, .305), (.085, .285), (.08, .235), (.135, .175), (.165, .16), (.188, .11),
                 (.192, .09), (.2, .01)], HAIR_BLOND, 24, bottom=False, smooth=70)
    hat.repaint(lambda p: CORAL if .18 < p.xy.length < .23 else ORANGE if .28 < p.xy.length < .30 else None)
    for angle in (-8, 22):
        hat += plate([(-.025, 0), (-.04, -.15), (0, -.125), (.04, -.15), (.025, 0)], .016, CORAL, .005,
                     back=False).turn(z=angle + 35).at(.15, -.15, .10)
    petals = join(dome(.038, .038, .02, WHITE, 6, 1).at(0, .046, 0).turn(z=72 * i) for i in range(5))
    return tray(2, 2, HOT_PINK, PINK) + hat + (petals + dome(.028, .028, .028, CORAL, 6, 1)).at(.14, -.14, .14)


def towel():
    hem = tube([(-.35, -.085, .178), (.35, -.085, .178)], .018, SKY, 6)
    return rolled(2, [BLUE, BLUE, WHITE, BLUE, WHITE, BLUE, WHITE, BLUE, BLUE]) + hem


def flippers():
    blade = plate(soften([(-.055, -.36), (.055, -.36), (.06, -.05), (.082, .15), (.082, .38), (0, .32), (-.082, .38),
                          (-.082, .15), (-.06, -.05)]), .05, YELLOW.satin(), .014).at(0, 0, .10)
    blade += both_sides(tube([(.025, .02, .125), (.05, .29, .12)], [.014, .009], ORANGE, 4))
    blade += dome(.066, .19, .06, CORAL.satin(), 10, 3).at(0, -.14, .13) + spot(.036, INK, 8).scale(1, 1.7, 1).at(0, -.18, .192)
    return tray(1, 2, GREEN, GREEN_DARK, .09) + both_sides(blade.scale(1, .97, 1).at(.085, 0, 0))


def duck():
    bird = fitted(painted(luggage.duck(), YELLOW).turn(-28).turn(z=-35), .30, .31, .19)
    return tray(1, 1, VIOLET, SKY, .09) + bird.at(0, 0, .01)


def camera():
    body = block(1, 1, .13, CORAL.satin()) + panel(.36, .19, INK).at(0, -.03, .131).scale(.87, 1, 1)
    lens = knob(.115, STEEL.glossy(), .055, 16) + knob(.08, INK, .06, 14) + dome(.058, .058, .018, SKY.glossy(), 10).at(0, 0, .052)
    return body + lens.at(0, -.03, .13) + slab(.08, .05, .02, WHITE, .015, .006).at(.10, .12, .128) \
        + knob(.026, YELLOW).at(-.11, .12, .128)


# --- The stunt performer's ---

def helmet():
    # Its rings run from ear to ear, so that some of them make the stripe.
    shell = lathe([(x, (.335 ** 2 - x * x) ** .5) for x in (-.33, -.29, -.21, -.13, -.09, -.05, .05, .09, .13, .21, .29, .33)],
                  WHITE.glossy(), 18, smooth=180).turn(y=90)
    shell.faces = [face for face in shell.faces if any(shell.points[c].z > .01 for c in face.corners)]
    shell.repaint(lambda p: INK.glossy() if p.y < -.45 * hypot(p.y, p.z) and abs(p.x) < .29 else
                  RED.glossy() if abs(p.x) < .05 or .09 < abs(p.x) < .13 else None)
    for point in shell.points:
        point.z = max(point.z, 0) * .44 + .05
    return tray(2, 2, BLUE, NAVY) + shell + both_sides(cutout(star(.06), BLUE).turn(y=20).at(.215, .04, .172))


def racing_suit():
    suit = folded(INK, RED) + collar(WHITE, INK) + panel(.022, .48, STEEL).at(0, -.08, .172)
    suit += both_sides(panel(.06, .62, WHITE).at(.28, .012, .171))
    for i in range(12):
        suit += panel(.055, .055, (WHITE, INK)[(i + i // 4) % 2]).at(-.215 + .055 * (i % 4) - .01, -.10 - .055 * (i // 4), .171)
    return suit + cutout(star(.08), YELLOW).at(.13, -.03, .171)


def bomb():
    sticks = join(disc_post(.066, span(2), VIOLET.satin(), 10, .02).turn(y=90).at(-span(2) / 2, y, .066)
                  for y in (-.122, 0, .122))
    tapes = both_sides(slab(.05, span(1), .14, INK, .015, .02).at(.31, 0, 0))
    board = slab(.54, .25, .06, YELLOW.satin(), .05, .015) + both_sides(knob(.092, INK, .012, 14).at(.16, 0, .058))
    face = spot(.055, WHITE) + panel(.012, .045, INK).at(0, .018, .001) + panel(.035, .012, INK).at(.014, 0, .001)
    return sticks + tapes + board.at(0, 0, .09) + face.at(0, 0, .152)


def lamp():
    return dome(.078, .078, .042, Paint('#FFFFFF', .25, .4), 14, 3)


def first_aid():
    kit = block(2, 1, .17, GREEN.satin()) + spot(.125, WHITE, 18).at(0, 0, .171) + heart(.085, RED).at(0, .008, .172)
    return kit + both_sides(slab(.06, span(1), .18, WHITE, .015, .02).at(.26, 0, 0))


def extinguisher():
    tank = lathe([(0, .11), (.03, .16), (.16, .16), (.32, .16), (.46, .16), (.54, .11), (.57, .05)], RED.glossy(), 14)
    tank.repaint(lambda p: CREAM if .16 < p.z < .32 else None)
    tank += disc_post(.055, .08, STEEL, 8).at(0, 0, .56) + box(.22, .09, .05, INK, .015).turn(y=-10).at(.04, 0, .67)
    flame = cutout(soften([(0, .09), (.06, -.01), (.03, -.06), (-.04, -.06), (-.06, .02), (-.02, .01)]), ORANGE)
    return tray(1, 2, INK, GREY_DARK, .08) + fitted(tank.turn(-90), .30, .70, .17).at(0, 0, .026) + flame.at(0, -.11, .198)


def trainers():
    shoe = fitted(painted(luggage.shoe(), BLUE).turn(z=180), .165, .66, .14) + dome(.062, .085, .05, WHITE).at(0, .235, .045)
    shoe += join(box(.09, .022, .02, WHITE, .007).at(0, .125 - .05 * i, .10 + .013 * i) for i in range(3))
    return tray(1, 2, ORANGE, CREAM, .09) + both_sides(shoe.at(.082, 0, .05))


# --- The golfer's ---

def golf_bag():
    bag = slab(.80, span(1), .17, RED.satin(), .09, .06).at(-.187, 0, 0) + slab(.08, span(1), .185, WHITE, .03, .04).at(.19, 0, 0)
    bag += slab(.34, .21, .05, WHITE, .05, .02).at(-.24, 0, .148) + panel(.26, .016, INK).at(-.24, .03, .199)
    bag += slab(.46, span(1), .06, GREEN, .05, .02).at(.357, 0, 0)
    for y, length, paint in ((-.125, .47, STEEL), (0, .53, INK), (.125, .49, GOLD)):
        bag += tube([(.2, y * .8, .10), (length, y, .10)], .018, GREY_DARK, 5)
        bag += lump(.058, .064, .07, paint.glossy(), 8, 5).at(length, y, .10)
    return bag


def umbrella():
    closed = painted(luggage.umbrella(), VIOLET).repaint(
        lambda p: WHITE if .05 < p.z < .55 and p.xy.length > .02 and abs(p.z - .3) > .03 and p.x * p.y > 0 else None)
    return tray(3, 1, NAVY, SKY, .08) + fitted(closed.turn(z=90).turn(y=90), 1.10, .30, .16).at(0, 0, .04)


def shirts():
    shirt = folded(WHITE, SKY) + collar(WHITE, BLUE) + patch(.15, .15, BLUE).at(.21, -.04, .171)
    tie = plate([(0, -.31), (.075, -.21), (.03, .10), (.05, .17), (-.05, .17), (-.03, .10), (-.075, -.21)], .02, CORAL, .006,
                back=False)
    return shirt + tie.at(0, 0, .18)


def golf_balls():
    balls = join(dome(.074, .074, .11, YELLOW if (i, y) == (2, -.078) else WHITE, 9, 3).at(.172 * (i - 1.5), y, .09)
                 for i in range(4) for y in (-.078, .078))
    return tray(2, 1, GREEN, GREEN_DARK) + balls


def chocolates():
    return fitted(painted(food.chocolates(), HOT_PINK), span(2), span(1), HEIGHT) + heart(.09, CREAM).at(.14, .01, .136)


def perfume():
    flask = fitted(painted(food.perfume(), ORANGE).turn(-90), .27, .62, .14).at(0, 0, .05)
    return tray(1, 2, GOLD, INK) + flask + (patch(.17, .19, CREAM) + heart(.055, CORAL).at(0, .005, .002)).at(0, -.09, .195)


# --- The drummer's ---

def blanket():
    return rolled(3, [ORANGE, ORANGE, INK, YELLOW, GREEN_DARK, RED, YELLOW, RED, GREEN_DARK, YELLOW, INK, ORANGE, ORANGE])


def jumpers():
    jumper = folded(YELLOW, VIOLET) + hoop(.12, .028, CREAM, 12, 5).scale(1.1, .8, 1).at(0, .24, .172)
    jumper += spot(.11, VIOLET_DARK).scale(1.1, .8, 1).at(0, .24, .171)
    for y in (.04, -.20):
        jumper += panel(.68, .03, CREAM).at(0, y, .171)
    return jumper + join(spot(.066, (YELLOW, PINK)[i % 2], 4).at(.135 * (i - 2), -.08, .171) for i in range(5))


def xylophone():
    toy = block(2, 1, .12, WOOD_DARK)
    for i, paint in enumerate((RED, ORANGE, YELLOW, GREEN, BLUE)):
        length = .34 - .03 * i
        bar = box(.115, length, .06, paint.satin(), .018) + join(spot(.014, WHITE, 6).at(0, s * (length / 2 - .05), .031)
                                                               for s in (-1, 1))
        toy += bar.at(.138 * (i - 2), 0, .15)
    return toy


def wash_bag():
    bag = block(1, 2, .18, CORAL, radius=.10, edge=.07) + panel(.035, .63, INK).at(0, 0, .181)
    bag += both_sides(join(spot(.026, CREAM, 8).at(.075, .14 * (i - 2), .181) for i in range(5)))
    return bag + slab(.06, .11, .02, GOLD, .02, .006).at(0, .2, .18)


def teddy():
    bear = fitted(painted(luggage.teddy(), WOOD).turn(-75), .31, .35, .17)
    return rounded_body(span(1), span(1), .06, [(0, 0), (.05, 0), (.07, .03)], HOT_PINK, 1) + bear.at(0, 0, .03)


def book():
    return fitted(painted(luggage.book(), BLUE), span(1), span(1), .17)


# --- The musicians' ---

def guitar_outline():
    """Four cells by two, without the two at the far right."""
    x, y, gap = span(4) / 2, span(2) / 2, .0125
    return [(-x, -y), (x, -y), (x, -gap), (-gap, -gap), (-gap, y), (-x, y)]


def guitar_case(outline, height, paint):
    return plate(outline, height, paint, .015).at(0, 0, height / 2)


def guitar(paint, case, plush):
    corners = guitar_outline()
    rim = [tuple(Vector(corner) + (Vector(neighbour) - Vector(corner)).normalized() * .045)
           for i, corner in enumerate(corners) for neighbour in (corners[i - 1], corners[(i + 1) % 6])]
    inside = [(-.745, -.345), (.745, -.345), (.745, -.055), (-.055, -.055), (-.055, .345), (-.745, .345)]
    axe = painted(luggage.guitar(), paint).scale(1.62, 1.42, 1.05)
    axe += join(panel(.008, 1.0, CREAM).at(x, .39, .08) for x in (-.018, .018))
    return guitar_case(rim, .10, case) + cutout(inside, plush).at(0, 0, .101) + axe.turn(z=-100.5).at(-.41, .015, .093)


def skateboard():
    deck = rounded_body(span(3), span(1), .15, [(.11, .012), (.125, 0), (.16, 0), (.175, .015)], GREEN.satin(), 4)
    flash = cutout([(.30, .07), (-.03, -.10), (-.03, -.02), (-.30, -.07), (.03, .10), (.03, .02)], YELLOW)
    wheels = both_sides(join(disc_post(.062, .09, ORANGE, 10, .015).turn(90).at(.36, y, .062) for y in (-.095, .185)))
    return deck + (flash + both_sides(panel(.05, .33, INK).at(.40, 0, 0))).at(0, 0, .176) + wheels


def speaker(radius):
    return knob(radius, STEEL, .016, 16) + spot(radius * .72, INK, 16).at(0, 0, .017) \
        + dome(radius * .3, radius * .3, .014, GREY_DARK).at(0, 0, .018)


def amplifier():
    amp = block(2, 2, .165, ORANGE.satin()) + patch(.66, .48, DARK, .04).at(0, -.09, .166) + speaker(.21).at(0, -.09, .166)
    amp += patch(.66, .13, CREAM).at(0, .25, .166)
    return amp + join(knob(.036, RED if i == 4 else INK, .03, 8).at(.125 * (i - 2), .25, .166) for i in range(5))


def radio():
    player = block(2, 1, .165, BLUE.satin()) + both_sides(speaker(.115).at(.235, -.02, .165))
    player += patch(.19, .13, CREAM).at(0, -.04, .166) + both_sides(spot(.024, INK, 8).at(.045, -.04, .167))
    return player + join(box(.05, .05, .03, paint, .008).at(.062 * (i - 1), .10, .17)
                         for i, paint in enumerate((RED, YELLOW, WHITE)))


def headphones():
    phones = fitted(painted(luggage.headphones(), VIOLET_DARK).turn(-90).turn(z=90), .31, .68, .15)
    return tray(1, 2, HOT_PINK, CREAM, .09) + phones.at(0, 0, .05)


def keyboard():
    piano = block(3, 1, .15, RED.satin(), radius=.04)
    piano += join(box(.098, .24, .04, WHITE, 0).at(.106 * (i - 4.5), -.045, .15) for i in range(10))
    piano += join(box(.055, .13, .03, INK, 0).at(.106 * (i - 4), .01, .18) for i in (0, 1, 3, 4, 5, 7, 8))
    return piano + join(knob(.024, paint, .02, 8).at(-.46 + .08 * i, .125, .15) for i, paint in enumerate((YELLOW, SKY, MINT)))


def boa():
    return rolled(3, [HOT_PINK, PINK] * 5 + [HOT_PINK]) + join(cutout(star(.07), YELLOW).at(x, 0, .198) for x in (-.42, 0, .42))


# Large flat faces that are dark are matt: a gloss turns them all white when they lie so that they reflect the sun.
def record_player():
    record = knob(.30, INK, .02, 24) + spot(.20, DARK, 20).at(0, 0, .021) + spot(.10, CORAL, 14).at(0, 0, .022)
    record += spot(.016, WHITE, 6).at(0, 0, .023)
    arm = tube([(.29, .28, .18), (.29, -.02, .18), (.17, -.15, .18)], .014, STEEL, 5) + knob(.05, GOLD, .05).at(.29, .28, .145)
    return block(2, 2, .145, BLUE.satin()) + record.at(-.045, 0, .145) + arm + knob(.035, GOLD).at(.29, -.29, .145)


def sunglasses():
    rim = plate(star(.15, .66), .05, GOLD, .012, back=False) + cutout(star(.10, .66), INK).at(0, 0, .026)
    glasses = both_sides(rim.turn(z=-8).at(.175, -.005, 0)) + box(.12, .035, .035, GOLD, .01).at(0, .035, 0)
    return tray(2, 1, GREEN, CREAM) + glasses.at(0, 0, .12)


def microphone():
    handle = lathe([(0, .045), (.02, .06), (.38, .085), (.40, .10), (.44, .10)], INK.satin(), 12)
    handle.repaint(lambda p: GOLD if p.z > .38 else None)
    mike = handle + lump(.145, .145, .145, STEEL.glossy(), 14, 8).at(0, 0, .55)
    return tray(1, 2, ORANGE, YELLOW) + fitted(mike.turn(-90), .28, .68, .17).at(0, 0, .03)


def pivoted(shape, columns):
    """About the point that the game places: halfway up, and to the left of the middle of what is three or four wide."""
    return shape.at(max(columns - 2, 0) * .1, 0, -HEIGHT / 2)


def thing(make, columns):
    def model():
        shape = make()
        height = max(p.z for p in shape.points)
        return pivoted(shape.scale(1, 1, min(HEIGHT / height, 1)), columns)
    return model


BY_COLUMNS = {
    1: {'Flippers': flippers, 'Duck': duck, 'Camera': camera, 'Extinguisher': extinguisher, 'Trainers': trainers,
        'Perfume': perfume, 'WashBag': wash_bag, 'Teddy': teddy, 'Book': book, 'Headphones': headphones,
        'Microphone': microphone},
    2: {'HatBox': hat_box, 'Towel': towel, 'Helmet': helmet, 'RacingSuit': racing_suit, 'Bomb': bomb,
        'FirstAid': first_aid, 'Shirts': shirts, 'GolfBalls': golf_balls, 'Chocolates': chocolates, 'Jumpers': jumpers,
        'Xylophone': xylophone, 'Amplifier': amplifier, 'Radio': radio, 'RecordPlayer': record_player,
        'Sunglasses': sunglasses},
    3: {'GolfBag': golf_bag, 'Umbrella': umbrella, 'Blanket': blanket, 'Skateboard': skateboard, 'Keyboard': keyboard,
        'Boa': boa},
    4: {'Guitar': lambda: guitar(YELLOW, INK, RED), 'GlamGuitar': lambda: guitar(MINT, VIOLET_DARK, VIOLET)},
}

MODELS = {
    **{f'Things/{name}': thing(make, columns) for columns, things in BY_COLUMNS.items() for name, make in things.items()},
    'Things/Lamp': lamp,
    # What is touched of a guitar.
    'Things/GuitarShape': lambda: pivoted(guitar_case(guitar_outline(), HEIGHT, INK), 4),
}
