"""The airline's print shop. The belt runs along y towards the blade, which stands at the origin."""
from clips import stand, wave
from dress import hair_under_hat, moustache, neckerchief
from figure import Figure, line_on_head, on_head
from paint import *
from shape import *

DESK, BELT, MOUTH_Y, WALL_Y = -.23, .015, .52, .86
MACHINE, TRIM, METAL = TEAL.satin(), TEAL_DARK.satin(), STEEL.glossy()


def block(xs, ys, zs, paint, bevel=.008, segments=1):
    """A box from and to, along each axis."""
    spans = (xs, ys, zs)
    return box(*(abs(b - a) for a, b in spans), paint, bevel, segments).at(*((a + b) / 2 for a, b in spans))


def axle(radius, length, paint, sides=14, bevel=.005):
    """A cylinder along x, about its middle."""
    return disc_post(radius, length, paint, sides, bevel).at(0, 0, -length / 2).turn(y=90)


def paper(edge):
    """One sheet of five tickets. Its top takes the print; all else shows the colour of its edge."""
    body = box(.28, .6, .00497, edge, 0).repaint(lambda centre: Paint('#FFFFFF') if centre.z > .002 else None)
    return body.map_flat()


def room():
    """The desk ends beside the press, where the printer stands."""
    wall, stripe = Paint('#BDF0F2').glowing(.2), Paint('#CFF6F6').glowing(.2)
    shop = block((-1.8, 2.6), (-1.6, .29), (DESK - .04, DESK), WOOD_LIGHT, .012, 2)
    shop += cutout(rounded_outline(1.0, 1.3, .06, 4), Paint('#6A58C4')).at(.02, -.42, DESK + .0006)
    shop += panel(4.4, 1.2, SAND_DARK).at(.4, .7, -.31)
    shop += join(panel(.11, 2, (wall, stripe)[i % 2]).turn(x=90).at(.11 * i, WALL_Y, .5) for i in range(-14, 24))
    shop += block((-1.8, 2.6), (WALL_Y - .01, WALL_Y), (-.31, -.08), AQUA, 0)
    return shop + block((-1.8, 2.6), (WALL_Y - .022, WALL_Y), (-.09, -.06), CREAM, .006)


def press():
    """Reaches through the wall, and so hides the place where stacks appear."""
    front = MOUTH_Y
    body = block((-.215, .215), (front, 1.95), (-.31, .19), MACHINE, .04, 3)
    body += block((-.17, .17), (front - .002, front + .02), (0, .15), INK, 0)
    body += both_sides(block((.165, .205), (front - .085, front + .02), (-.02, .195), TRIM, .016, 2))
    body += block((-.16, .16), (front + .05, front + .16), (.18, .2), CREAM.satin(), .008)
    for i, paint in enumerate((CORAL, VIOLET, GREEN)):
        body += disc_post(.026, .02, paint.satin(), 14, .007).at(-.02 + .065 * i, front + .105, .198)
    return body + lamp(ORANGE.glossy(), 1)


def lamp(paint, size):
    return lathe([(0, .034), (.03, .034), (.05, .024), (.06, .006)], paint, 12, smooth=80).scale(.9 * size) \
        .at(-.105, MOUTH_Y + .105, .198)


def printer():
    """Paper hat, round glasses, a ginger moustache and an apron."""
    f = Figure(SKIN_PALE, wide=1.12, belly=1.08)
    f.torso(WHITE, lambda z, turn: NAVY if z < .27 and abs(turn) < 50 else None, seams=(.27,))
    f.arms(WHITE, WHITE)
    f.legs(NAVY, WOOD)
    f.head(HAIR_GINGER)
    hair_under_hat(f, HAIR_GINGER)
    moustache(f, HAIR_GINGER, .068, .024, 12, -19, 14)
    neckerchief(f, CORAL)
    hat = rings([(0, .275, .25), (.07, .27, .225), (.19, .21, .03)], WHITE, 18, bottom=False, smooth=40)
    hat += rings([(-.01, .29, .265), (.06, .295, .255)], CORAL, 18, bottom=False, top=False)
    f.put('Head', hat.turn(-14, 6).at(0, .02, .155))
    for side in (-1, 1):
        f.put('Head', on_head(hoop(.088, .008, WOOD_DARK, 18, 4), side * 25, -1, out=.016))
    f.put('Head', line_on_head([(-8, 2), (8, 2)], .008, WOOD_DARK, .02, 4))
    return f


def watch(t):
    """Leans towards the belt, and beats its time with head and fist."""
    pose = stand(t)
    pose.turns.update({'Torso': (-4, -4 + 2 * wave(t), 0), 'Head': (-23 + 3 * wave(3 * t), -5, 7 * wave(t)),
                       'UpperArm.R': (-8, 12, 0), 'LowerArm.R': (-20, 0, 0),
                       'UpperArm.L': (-30, -14, 0), 'LowerArm.L': (-75 + 12 * wave(3 * t), 0, 0)})
    return pose


def roller():
    def stripes(centre):
        return CREAM.satin() if abs(centre.x) < .17 and centre.y * centre.z > 0 else None
    return axle(.036, .335, YELLOW.satin(), 16).repaint(stripes)


def bench():
    """What carries the belt, with the anvil and the post on which the blade's hinge slides."""
    body = block((-.19, .19), (.008, MOUTH_Y + .02), (-.075, BELT - .004), TRIM, .006)
    body += block((-.19, .19), (.045, MOUTH_Y + .02), (-.31, -.07), TRIM, 0)
    side = block((.165, .205), (.002, MOUTH_Y), (-.075, BELT + .006), MACHINE, .014, 2)
    side += join(axle(.016, .012, CREAM.satin(), 8, .003).at(.207, .16 + .14 * i, -.028) for i in range(3))
    side += block((.178, .235), (.012, .085), (DESK, .022), MACHINE, .016, 2)
    post = block((-.212, -.15), (.016, .06), (0, .2), MACHINE, .016, 2)
    # A beam at the height of the top sheet shows where the cut will be before a stack has come.
    post += block((.178, .205), (-.014, .016), (0, .126), MACHINE, .01, 2) + axle(.012, .014, LAMP, 10).at(.175, 0, .116)
    post += block((-.17, .17), (-.013, .013), (.114, .116), INK, 0)
    post += block((-.17, .17), (-.008, .008), (.116, .118), Paint('#4DFF88').glowing(.7), 0)
    return body + both_sides(side) + post + block((-.17, .17), (.002, .04), (-.03, BELT + .0003), METAL, .002)


def belt():
    return panel(.34, MOUTH_Y - .03, PICTURE).at(0, MOUTH_Y / 2 + .015, BELT - .001) \
        .mapped(lambda p: (p.x / .34 + .5, p.y / .09))


def knife():
    """A paper cutter's arm, lying level. Its origin is its hinge, left of the belt and a little above the edge."""
    def upright(outline, depth, paint, bevel=.001):
        return plate(outline, depth, paint, bevel).turn(x=90)
    steps = [i / 8 for i in range(9)]
    edge = [(-.02 - .355 * t, -.03 - .012 * sin(pi * t)) for t in steps]
    ground = [(x + .018 * t, z + .026) for t, (x, z) in zip(steps, edge)]
    arm = upright(edge + ground[::-1], .003, WHITE.glowing(.35), .0004)
    arm += upright(ground + [(-.335, .066), (-.02, .066)], .005, Paint('#B4C6D8').glossy().glowing(.12))
    for x, width in ((-.13, .03), (-.175, .011)):
        arm += upright([(x, -.012), (x - width, -.012), (x - width - .035, .06), (x - .035, .06)], .0062, ICE.glowing(.2))
    arm += tube([(0, 0, .02), (-.025, 0, .062), (-.06, 0, .07), (-.36, 0, .07)], .013, INK.satin(), 8)
    arm += tube([(-.345, 0, .07), (-.37, 0, .07), (-.43, 0, .07), (-.45, 0, .07)], [.02, .022, .028, .022], CORAL.satin(), 12)
    hinge = disc_post(.042, .026, CORAL.satin(), 18, .008) + dome(.017, .017, .01, YELLOW.satin(), 10).at(0, 0, .026)
    return (arm + hinge.turn(x=90).at(0, .014, 0)).scale(-.92, 1, .9)


def ticket(ink):
    whole = cutout(rounded_outline(.2, .085, .01), WHITE) + cutout(rounded_outline(.14, .073, .007), ink).at(-.024, 0, .0007)
    whole += fan(star(.026), WHITE).at(-.06, 0, .0014) + panel(.055, .012, WHITE).at(.005, 0, .0014)
    return whole + join(panel(.032, .006, INK).at(.073, .014 * k, .0007) for k in range(-2, 3))


def basket():
    """Of lined wicker, as long as a whole sheet. It reaches under the anvil, so that the thinnest strip falls inside it,
    and its floor lies a little below the height at which the first strips come to rest."""
    width, length, floor = .35, .655, -.215
    whole = rounded_body(width, length, .04, [(DESK, .012), (-.15, .004), (-.15, .012), (floor, .016)], WOOD, 2)
    checks = (Paint('#FFE9B4'), Paint('#FFDD8C'), Paint('#FFD166'))
    whole += join(panel(.045, .045, checks[column % 2 + row % 2]).at(.045 * (column - 3), .045 * (row - 6.5), floor + .001)
                  for column in range(7) for row in range(14))
    for i, (ink, turn) in enumerate(((BLUE, -9), (GREEN, 13), (CORAL, -14), (VIOLET, 8), (ORANGE, -5))):
        whole += ticket(ink).turn(z=turn).at(.015 * (-1) ** i, .22 - .088 * i, floor + .002 + .0022 * i)

    def round_the_wall(z, wave):
        along = [(width / 2, .065 * i) for i in range(-4, 5)] + [(width / 2 - .008, length / 2 - .024)]
        across = [(.0725 * i, length / 2) for i in range(2, -3, -1)] + [(.008 - width / 2, length / 2 - .024)]
        half = along + across
        places = half + [(-x, -y) for x, y in half]
        return [(x * (.96 + wave * (-1) ** i), y * (.98 + wave / 2 * (-1) ** i), z) for i, (x, y) in enumerate(places)]

    for i, z in enumerate((-.213, -.19, -.167)):
        whole += tube(round_the_wall(z, .022 * (-1) ** i), .0135, (WOOD, WOOD_LIGHT)[i % 2], 5, closed=True)
    whole += tube(round_the_wall(-.146, 0), .015, CREAM, 6, closed=True)
    return whole.at(0, -.297, 0)


def spent():
    """The foot of the pile: strips that nobody counts any more. Its origin is on top, at the blade's side."""
    strips = join(box(.272 - .006 * (i % 3), .11, .0046, (CREAM, Paint('#E9DFCB'))[i % 2], 0).at(.002 * (i % 2), -.06, -.005 * i)
                  for i in range(30))
    return strips.at(0, 0, -.0023)


def chute():
    """Takes spent stacks off to the side. It is the part of the ramp that can be seen."""
    slide = block((0, .66), (-.68, .01), (-.014, -.002), AQUA.satin(), .004)
    slide += join(block((0, .66), (y - .006, y + .006), (-.004, 0), TEAL_WALL, .002) for y in (-.06 - .09 * i for i in range(7)))
    slide += join(block((0, .66), (y, y + .022), (-.02, .022), MACHINE, .008) for y in (-.70, .012))
    legs = join(disc_post(.012, .135, TRIM, 8, .002).at(.235, y, DESK) for y in (-.689, -.33))
    return slide.turn(y=13).at(.2, 0, -.07) + legs


def ink_pot():
    pot = lathe([(0, .04), (.008, .048), (.06, .048), (.075, .026), (.085, .026)], VIOLET.main().glossy(), 14, smooth=70)
    pot += lathe([(.018, .0492), (.048, .0492)], CREAM, 14, bottom=False, top=False)
    return pot + disc_post(.031, .024, INK.satin(), 12, .005).at(0, 0, .083)


def as_built(make, *arguments):
    """Turned so that x and y here are x and z in the game."""
    return lambda: make(*arguments).turn(z=180)


MODELS = {
    'Sheet': as_built(paper, Paint('#FFFBF0')),
    'SheetDarker': as_built(paper, Paint('#E4D9C6')),
    'Room': as_built(room),
    'Printer': printer,
    'Press': as_built(press),
    'LampGlow': as_built(lamp, LAMP.glowing(.8), 1.06),
    'Roller': roller,
    'Bench': as_built(bench),
    'Belt': as_built(belt),
    'Knife': as_built(knife),
    'Basket': as_built(basket),
    'Spent': as_built(spent),
    'Chute': as_built(chute),
    'InkPot': ink_pot,
}
CLIPS = {'Watch': (watch, 3.6)}
