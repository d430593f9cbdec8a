"""What is seen through the window only. The game gives each one colour; only the slot Holes is dark."""
from math import radians, sin

from clips import smooth
from figure import Figure, head_point, on_head
from paint import *
from shape import *

BONE = WHITE
HOLE = INK.in_slot('Holes')


def bone(top, bottom, radius):
    """Upright, with two knobs at each end."""
    shaft = lathe([(bottom, radius), (top, radius)], BONE, 6, bottom=False, top=False, smooth=180)
    knob = lump(radius * 1.15, radius * 1.15, radius * 1.2, BONE, 6, 3).turn(90)
    return shaft + join(both_sides(knob.copy().at(radius * .72, 0, z)) for z in (top, bottom))


def _narrowed(shape):
    """Makes of the head's form a skull: smaller, and slim below the cheekbones."""
    for point in shape.points:
        point.x *= 1 - .1 * smooth((-point.z - .06) / .05)
    return shape.scale(.87)


def skull():
    rises = (-78, -62, -49, -38, -26, -14, 4, 22, 42, 60, 78)
    head = sheet([[head_point(-180 + 20 * j, rise) for j in range(18)] for rise in rises], BONE, smooth=180)
    head += on_head(fan(soften([(-.036, -.022), (.036, -.022), (0, .04)]), HOLE), 0, -14, out=.006)
    across = [sin(radians(angle)) for angle in range(-90, 91, 20)]
    lips = [[head_point(27 * u, -24 - depth * max(1 - u * u, .01) ** .5, .005) for u in across] for depth in (23, 12, 3)]
    head += sheet(lips, HOLE, closed=False, smooth=180)
    tooth = cutout(rounded_outline(.036, .034, .01, 2), BONE)
    head += join(on_head(tooth.copy(), turn, -29 + abs(turn) * .1, out=.011) for turn in (-14, -4.7, 4.7, 14))
    return _narrowed(head)


def sockets():
    def socket(side):
        return on_head(dome(.072, .08, .012, HOLE, 14, 2), side * 23, 3, out=.001) \
            + on_head(dome(.022, .027, .006, BONE, 8, 1), side * 23 - 4, 8, out=.016)
    return (socket(1) + socket(-1)).scale(.87)


def chest():
    cage = join(hoop(1, .13, BONE, 8, 5, 160, 380).scale(width, .09, .15).turn(10).at(0, 0, z)
                for z, width in ((.2, .135), (.265, .145), (.33, .125)))
    spine = join(lump(.036, .03, .026, BONE, 6, 3).at(0, .05, .06 + .052 * i) for i in range(8))
    return cage + spine + lump(.022, .016, .075, BONE, 6, 4).at(0, -.092, .25)


def pelvis():
    wing = lump(.075, .04, .052, BONE, 8, 4).turn(y=-25).at(.075, .02, .005)
    return both_sides(wing) + lump(.04, .035, .045, BONE, 6, 3).at(0, .02, -.025)


def hand():
    fingers = join(lump(.012, .012, .034, BONE, 4, 3).at(0, 0, -.05).turn(y=lean).at(0, 0, .012) for lean in (-34, 0, 34))
    return lump(.034, .026, .03, BONE, 6, 3).at(0, 0, .012) + fingers


def skeleton():
    """On the joints of a figure."""
    f = Figure(BONE)
    f.keeps_slots = True
    f.put('Head', skull())
    f.put('Eyes', sockets().at(0, 0, .007))
    f.put('Torso', chest())
    f.put('Hips', pelvis())
    foot = lump(.058, .11, .034, BONE, 8, 4).at(0, -.04, -.462)
    for side in 'LR':
        f.put('UpperArm.' + side, bone(-.005, -.122, .021))
        f.put('LowerArm.' + side, bone(-.015, -.125, .018))
        f.put('Hand.' + side, hand())
        f.put('Leg.' + side, bone(-.075, -.215, .027) + bone(-.275, -.4, .024) + foot)
    return f


def grenade():
    """A toy one, about its middle."""
    shell = GREEN_DARK.satin()
    body = lump(.078, .078, .098, shell, 12, 7)
    body += join(hoop(radius, .006, shell, 12, 3).at(0, 0, z) for z, radius in ((-.045, .069), (0, .077), (.045, .069)))
    body += join(hoop(.077, .006, shell, 6, 3, -80, 80).scale(1, 1.26, 1).turn(90).turn(z=60 * i) for i in range(6))
    body += disc_post(.03, .06, STEEL, 8).at(0, 0, .085)
    lever = tube([(0, 0, .135), (.05, 0, .128), (.104, 0, .07), (.12, 0, -.02)], .013, STEEL, 5)
    return (body + lever + hoop(.038, .009, YELLOW, 12, 4).turn(90).at(-.066, 0, .125)).at(0, 0, -.03)


def currency_sign():
    """Lies flat, about its middle."""
    bends = [(.024, .022), (0, .032), (-.022, .018), (0, 0), (.022, -.018), (0, -.032), (-.024, -.022)]
    letter = tube([(x * 1.25, y * 1.2, 0) for x, y in bends], .008, HOLE, 5)
    return letter + tube([(0, -.052, 0), (0, .052, 0)], .005, HOLE, 4)


def money():
    """Banknotes fanned out behind one with a currency sign, about their middle."""
    def note():
        edge = cutout(rounded_outline(.24, .135, .012, 1), HOLE)
        return plate(rounded_outline(.23, .125, .012, 1), .022, MINT, .006) + edge
    front = note() + currency_sign().at(0, 0, .012)
    front += both_sides(cutout(circle(.014, 8), HOLE).at(.075, 0, .013))
    behind = join(note().at(.1, 0, 0).turn(z=16 * i).at(-.1, 0, -.024 * i) for i in (1, 2))
    return (front + behind).turn(90).at(0, -.02, -.02)


def scissors():
    """Open, about their middle."""
    blade = plate([(-.013, -.04), (.013, -.04), (.02, .04), (-.006, .145), (-.015, .13)], .018, STEEL.glossy(), .005)
    half = (blade + hoop(.034, .011, CORAL.satin(), 12, 5).at(-.008, -.075, 0)).turn(z=-25)
    return (both_sides(half) + lump(.014, .014, .018, YELLOW, 6, 4)).turn(90).at(0, 0, -.012)


MODELS = {
    'Skeleton': skeleton,
    'Grenade': grenade,
    'Money': money,
    'Scissors': scissors,
}
