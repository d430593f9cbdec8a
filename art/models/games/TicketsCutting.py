"""The airline's print shop. The belt runs along y towards the blade, which stands at the origin."""
import random

from paint import *
from shape import *

DESK, BELT, MOUTH_Y, WALL_Y = -.23, .015, .72, 1.22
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


def cutting_mat():
    """Lies under the guillotine and the basket, with a grid and a scale along its edge."""
    width, length, cell = 1.04, 1.36, .08
    ruling = Paint('#A396E8')
    mat = cutout(rounded_outline(width, length, .05, 4), Paint('#8573D8'))
    mat += join(panel(.004, length - cell, ruling).at(cell * i, 0, .0004) for i in range(-6, 7))
    mat += join(panel(width - cell, .004, ruling).at(0, cell * i, .0004) for i in range(-8, 9))
    mat += both_sides(join(panel(.014 if i % 4 else .026, .004, CREAM).at(width / 2 - .022, cell / 4 * i, .0004)
                           for i in range(-32, 33)))
    return mat.turn(z=-3).at(.03, -.06, DESK + .0006)


def ticket(ink):
    whole = panel(.23, .11, WHITE) + panel(.085, .085, ink).at(-.06, 0, .0005) + fan(star(.03), WHITE).at(-.06, 0, .001)
    return whole + join(panel(.09 - .02 * k, .012, INK).at(.045 - .01 * k, .025 - .026 * k, .0005) for k in range(3))


def leftovers():
    """Fans of finished tickets, and what the punch has dropped."""
    inks = (BLUE, GREEN, ORANGE, CORAL)
    spread = join(ticket(ink).scale(.72).turn(z=180).at(.06, 0, .0015 * i).turn(z=24 * i) for i, ink in enumerate(inks))
    whole = spread.copy().turn(z=-40).at(-.44, -.53, 0) + spread.turn(z=-10).at(.42, .27, 0)
    dice = random.Random(3)
    for i in range(46):
        x, y = (dice.uniform(-.5, -.2), dice.uniform(-.9, .35)) if i % 3 else (dice.uniform(.28, .75), dice.uniform(.06, .6))
        scrap = fan(star(.016) if i % 4 == 0 else circle(.008, 7), (YELLOW, WHITE, PINK, MINT, SKY)[i % 5])
        whole += scrap.turn(z=31 * i).at(x, y, -.0003)
    return whole.at(0, 0, DESK + .002)


def room():
    tones = (Paint('#F7DBB0'), Paint('#F3D3A4'), Paint('#FAE2BC'))
    shop = panel(4.4, 3.4, WOOD).at(.4, -.3, DESK - .004)
    for i in range(13):
        y = WALL_Y - .24 * i
        shop += block((-1.8, 2.6), (y - .238, y), (DESK - .03, DESK), tones[i % 3], .003)
    shop += block((-1.8, 2.6), (WALL_Y, WALL_Y + .05), (DESK, 1.4), AQUA, 0)
    shop += cutting_mat() + leftovers()
    return shop + block((-1.8, 2.6), (WALL_Y - .015, WALL_Y), (DESK, DESK + .045), CREAM, .005)


def pinboard():
    board = block((.42, 1.34), (-.02, 0), (-.15, .5), WOOD, .008)
    board += block((.445, 1.315), (-.023, 0), (-.125, .475), SAND_DARK, 0)
    inks = (CORAL, VIOLET, TEAL, GREEN, ORANGE, BLUE)
    for i in range(9):
        pinned = ticket(inks[i % 6]) + dome(.013, .013, .014, inks[(i + 2) % 6].satin(), 7, 1).at(0, .05, .003)
        board += pinned.turn(z=(7, -6, 3, -9)[i % 4]).turn(x=90).at(.6 + .28 * (i % 3), -.027, -.03 + .19 * (i // 3))
    return board.at(0, WALL_Y, 0)


def press():
    """Reaches through the wall, and so hides the place where stacks appear."""
    front = MOUTH_Y
    body = block((-.29, .29), (front, 1.95), (DESK, .27), MACHINE, .045, 3)
    body += block((-.19, .19), (front - .002, front + .02), (0, .19), INK, 0)
    body += both_sides(block((.18, .235), (front - .175, front + .02), (-.02, .215), TRIM, .018, 2))
    body += block((-.22, .22), (front + .06, front + .30), (.26, .282), CREAM.satin(), .01)
    for i, paint in enumerate((CORAL, YELLOW, VIOLET, GREEN, BLUE)):
        body += disc_post(.026, .022, paint.satin(), 12, .007).at(-.15 + .075 * i, front + .12, .28)
    body += join(block((-.17, .17), (y, y + .014), (.28, .285), GREY_DARK, 0)
                 for y in (front + .20, front + .23, front + .26))
    body += disc_post(.034, .02, GREY_DARK, 12, .004).at(-.207, front - .055, .208)
    body += lamp(ORANGE.glossy(), 1)
    # The stands of the paper reels.
    body += block((.27, .50), (.70, 1.16), (DESK, DESK + .03), TRIM, .01)
    for y, z in ((.80, -.07), (1.03, .03)):
        body += block((.475, .50), (y - .025, y + .025), (DESK, z + .03), MACHINE, .01)
    return body


def lamp(paint, size):
    return lathe([(0, .034), (.03, .034), (.05, .024), (.06, .006)], paint, 12, smooth=80).scale(.8 * size) \
        .at(-.207, MOUTH_Y - .055, .226)


def roller():
    def stripes(centre):
        return CREAM.satin() if abs(centre.x) < .17 and centre.y * centre.z > 0 else None
    return axle(.036, .365, YELLOW.satin(), 16).repaint(stripes)


def reel():
    roll = axle(.10, .15, WHITE, 20) + axle(.032, .20, CORAL.satin(), 10)
    for i in range(3):
        roll += box(.152, .022, .05, SKY, 0).at(0, 0, .0755).turn(x=120 * i)
    return roll


def bench():
    """What carries the belt, with the anvil and the posts of the guillotine."""
    body = block((-.2, .2), (.008, MOUTH_Y + .02), (-.075, BELT - .004), TRIM, .006)
    body += block((-.2, .2), (.045, MOUTH_Y + .02), (DESK, -.07), TRIM, 0)
    side = block((.18, .235), (.002, MOUTH_Y), (-.075, BELT + .006), MACHINE, .014, 2)
    side += join(axle(.016, .012, CREAM.satin(), 8, .003).at(.237, .16 + .15 * i, -.028) for i in range(4))
    side += block((.182, .262), (.001, .085), (DESK, .045), MACHINE, .016, 2)
    side += disc_post(.013, .29, METAL, 10, .002).at(.215, .026, .04)
    side += lump(.022, .022, .02, YELLOW.satin(), 10, 6).at(.215, .026, .34)
    return body + both_sides(side) + block((-.18, .18), (.002, .04), (-.03, BELT + .0003), METAL, .002)


def belt():
    return panel(.36, MOUTH_Y - .03, PICTURE).at(0, MOUTH_Y / 2 + .015, BELT - .001) \
        .mapped(lambda p: (p.x / .36 + .5, p.y / .09))


def holder():
    """Like the edge and the guard, it counts from the blade's edge."""
    bar = block((-.2, .2), (-.008, .022), (.128, .166), CORAL.satin(), .011, 2)
    bar += both_sides(disc_post(.031, .058, CORAL.satin(), 14, .009).at(.215, .026, .118))
    bar += both_sides(block((.156, .17), (-.004, .004), (0, .135), CORAL_DARK.satin(), .003))
    return bar + join(dome(.007, .007, .004, CREAM, 7, 1).turn(x=90).at(x, -.008, .147) for x in (-.12, 0, .12))


def edge():
    """Ground bright below a dark back, so that it is seen over any print."""
    wedge = plate([(0, 0), (.0022, .012), (-.0022, .012)], .32, WHITE.glowing(.25), .0002).turn(x=90).turn(z=90)
    return wedge + block((-.16, .16), (-.0022, .0022), (.012, .021), GREY_DARK.glossy(), 0)


def guard():
    return panel(.315, .116, Paint('#FFFFFF').glossy()).turn(x=90).at(0, 0, .072)


def basket():
    """Of lined wicker, as long as a whole sheet. It reaches under the anvil, so that the thinnest strip falls inside it,
    and its floor lies a little below the height at which the first strips come to rest."""
    width, length, floor = .35, .655, -.215
    whole = rounded_body(width, length, .04, [(DESK, .012), (-.15, .004), (-.15, .012), (floor, .016)], WOOD, 2)
    checks = (Paint('#FFE9B4'), Paint('#FFDD8C'), Paint('#FFD166'))
    whole += join(panel(.045, .045, checks[column % 2 + row % 2]).at(.045 * (column - 3), .045 * (row - 6.5), floor + .001)
                  for column in range(7) for row in range(14))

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


def chute():
    """Takes spent stacks off to the side. It is the part of the ramp that can be seen."""
    slide = block((0, .66), (-.68, .01), (-.014, -.002), ICE.satin(), .004)
    slide += join(block((0, .66), (y - .006, y + .006), (-.004, 0), METAL, .002) for y in (-.06 - .09 * i for i in range(7)))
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
    'Pinboard': as_built(pinboard),
    'Press': as_built(press),
    'LampGlow': as_built(lamp, LAMP.glowing(.8), 1.06),
    'Roller': roller,
    'Reel': reel,
    'Bench': as_built(bench),
    'Belt': as_built(belt),
    'Holder': as_built(holder),
    'Edge': edge,
    'Guard': as_built(guard),
    'Basket': as_built(basket),
    'Chute': as_built(chute),
    'InkPot': ink_pot,
}
