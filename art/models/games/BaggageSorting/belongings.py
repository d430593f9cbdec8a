"""What else the travellers have checked in, each piece in its owner's colours."""
from cases import chequers, coin, flower, golden_star, note, top_hat
from keepsakes import band_round, handbag, painted_drum
from luggage import backpack, guitar
from paint import *
from shape import *

from .landmarks import face
from .trunks import block, on_front

GOLD = YELLOW.glossy()


def recoloured(shape, paint):
    """Its main part in that paint."""
    for side in shape.faces:
        if side.paint.slot == 'Main':
            side.paint = paint
    return shape


def guitar_and_amplifier():
    amplifier = standing_box(.50, .26, .50, CORAL.satin(), .04, 2)
    amplifier += on_front(cutout(circle(.17, 14), DARK) + dome(.07, .07, .03, YELLOW), 0, .22, -.134)
    spikes = join(lathe([(0, .05), (.13, .008)], CORAL, 5).at(x, 0, .49) for x in (-.16, 0, .16))
    instrument = guitar().repaint(lambda c: CREAM if c.y > .62 else None)
    return (amplifier + spikes).at(.20, .12, 0) + instrument.scale(1.25, .92, 1.25).turn(82, 10).at(-.17, -.08, .22)


def kangaroo():
    """On holiday: in the tourist's shirt and straw hat."""
    whole = lump(.20, .18, .24, TEAL, 10, 6).at(0, 0, .30) + lump(.125, .12, .115, WOOD, 9, 5).at(0, -.04, .62)
    whole += lump(.065, .11, .06, WOOD_LIGHT, 7, 4).at(0, -.15, .59)
    whole += dome(.03, .022, .02, INK, 5, 1).turn(70).at(0, -.25, .61)
    whole += dome(.13, .10, .07, WOOD_LIGHT).turn(90).at(0, -.14, .21)
    whole += lump(.055, .05, .055, WOOD, 6, 4).at(0, -.20, .32)
    whole += tube([(.05, .10, .14), (.27, .13, .06), (.42, .10, .17)], [.09, .06, .025], WOOD, 5)
    whole += lathe([(0, .17), (.015, .08), (.07, .07)], HAIR_BLOND, 9).at(0, -.04, .71)
    whole += lathe([(.014, .085), (.04, .082)], CORAL, 9, top=False, bottom=False).at(0, -.04, .71)
    side = lump(.04, .025, .12, WOOD, 5, 4).turn(y=22).at(.135, 0, .80)
    side += lump(.07, .19, .05, WOOD, 6, 4).at(.16, -.10, .05)
    side += dome(.018, .025, .012, INK, 5, 1).turn(80, 0, 25).at(.06, -.14, .655)
    side += tube([(.15, -.06, .44), (.17, -.20, .37)], .035, WOOD, 4)
    return whole + both_sides(side + cutout(star(.045), YELLOW).turn(70, 0, 20).at(.07, -.15, .43))


def doll():
    body = lathe([(0, .17), (.08, .24), (.24, .275), (.40, .24), (.52, .185), (.66, .195), (.78, .15), (.85, .05)],
                 RED.glossy(), 12, smooth=180)
    apron = dome(.19, .19, .07, CREAM, 10) + cutout(star(.10, .6, 6), RED).at(0, 0, .072) \
        + cutout(circle(.04, 6), YELLOW).at(0, 0, .076)
    return body + on_front(apron, 0, .25, -.235) + face(SKIN_PALE, .125).turn(80).at(0, -.205, .65)


def matryoshka():
    return doll().at(-.14, .04, 0) + doll().scale(.58).at(.28, -.08, 0)


def samovar():
    """With a red scarf, and a teapot on top."""
    pot = lathe([(0, .20), (.05, .19), (.10, .08), (.16, .12), (.26, .26), (.50, .28), (.60, .17), (.66, .12)], GOLD,
                12,
                smooth=60)
    pot += both_sides(hoop(.11, .03, HAIR_BROWN, 6, 4, -90, 90).turn(90).at(.27, 0, .42))
    pot += tube([(0, -.22, .28), (0, -.35, .27), (0, -.36, .19)], .03, GOLD, 5)
    pot += band_round(.26, .09, RED).at(0, 0, .53)
    pot += box(.11, .04, .24, RED, .015).turn(y=-10).at(.13, -.27, .40) + lump(.14, .14, .11, CREAM, 9, 5).at(0, 0, .74)
    return pot + tube([(-.11, 0, .72), (-.22, 0, .81)], [.04, .022], CREAM, 5) \
        + dome(.06, .06, .05, RED, 6).at(0, 0, .84)


def rocket(trim, fins, top):
    body = lathe([(.08, .11), (.14, .17), (.34, .235), (.54, .225), (.68, .17), (.82, .08), (.88, .015)],
                 WHITE.satin(), 12,
                 smooth=60)
    body.repaint(lambda c: trim.satin() if c.z > .68 or c.z < .14 else None)
    fin = plate(soften([(.14, .38), (.36, .22), (.40, -.03), (.26, .04), (.12, .14)]), .07, fins.satin(), .015).turn(90)
    window = plate(circle(.125, 10), .06, trim, .015, back=False) + dome(.085, .085, .03, SKY.glossy()).at(0, 0, .03)
    return body + both_sides(fin) + fin.turn(z=90) + on_front(window, 0, .47, -.215) + top


def sky_star():
    return on_front(plate(star(.12), .05, GOLD, .012), 0, .94, 0)


def aerials():
    return both_sides(tube([(.06, 0, .76), (.19, 0, .92)], .016, STEEL, 4)
                      + lump(.045, .045, .045, GOLD, 6, 4).at(.2, 0, .94))


def microphone():
    """On a stage in the stripes of its owner's jacket."""
    stage = disc_post(.34, .15, YELLOW.satin(), 16, .02)
    for i, side in enumerate(stage.faces[:48]):
        side.paint = VIOLET.satin() if i % 2 else side.paint
    mic = lathe([(0, .06), (.40, .11), (.42, .09)], VIOLET.satin(), 12) + disc_post(.135, .06, GOLD, 12).at(0, 0, .39)
    mic += lump(.19, .19, .18, STEEL, 12, 7).at(0, 0, .59) + band_round(.19, .04, GOLD).at(0, 0, .59)
    return stage.scale(1, .8, 1) + (mic + on_front(golden_star().scale(1.35), 0, .22, -.11)).turn(y=10).at(-.04, 0, .13)


def bottle():
    """In a striped basket, with a baguette."""
    basket = rings([(.06 * i, .29 + .012 * i, .2 + .006 * i) for i in range(6)], WHITE, 12)
    basket.repaint(lambda c: WOOD_DARK if c.z > .29 else BLUE if int(c.z / .06) % 2 == 0 else None)
    glass = lathe([(.28, .14), (.52, .14), (.64, .06), (.78, .05)], GREEN_DARK.glossy(), 10, smooth=60)
    glass += lathe([(.34, .144), (.48, .144)], CREAM, 10, top=False, bottom=False)
    glass += disc_post(.068, .12, RED, 10).at(0, 0, .74)
    bread = tube([(0, 0, 0), (0, 0, .44), (0, 0, .54)], [.07, .075, .05], WOOD, 7)
    bread += join(box(.10, .02, .03, CREAM, 0).turn(y=30).at(0, -.068, z) for z in (.2, .31, .42))
    return basket + glass.at(-.12, 0, 0) + bread.turn(y=18).at(.12, 0, .22)


def cup():
    """With a football in it, on a plinth in the team's stripes."""
    whole = standing_box(.52, .36, .18, BLUE.satin(), .025)
    whole += join(on_front(block(.07, .13, WHITE), x, .09, -.184) for x in (-.15, 0, .15))
    whole += lathe([(.18, .15), (.23, .06), (.31, .05), (.38, .17), (.48, .24), (.62, .26), (.62, .2)], GOLD, 12)
    whole += both_sides(hoop(.11, .028, GOLD, 6, 4, -100, 100).turn(90).at(.24, 0, .49))
    ball = lump(.2, .2, .2, WHITE, 12, 7)
    for turn, rise in ((0, 22), (62, 10), (-62, 10), (50, 62), (-50, 62), (180, 55)):
        ball += dome(.07, .07, .012, INK, 5, 1).at(0, 0, .198).turn(90 - rise).turn(z=turn)
    return whole + ball.at(0, 0, .70)


def hockey_sticks():
    """Two of them, crossed in a kit bag in the club's colours."""
    bag = lathe([(-.36, .10), (-.33, .17), (-.2, .18), (-.08, .18), (.08, .18), (.2, .18), (.33, .17), (.36, .10)],
                GREEN.satin(), 10, smooth=60)
    bag.repaint(lambda c: WHITE if .08 < abs(c.z) < .2 else None)
    stick = plate([(-.04, 0), (.04, 0), (.04, .58), (.27, .66), (.25, .78), (-.04, .68)], .06, WHITE, .012)
    stick += join(box(.095, .08, .075, GREEN, .01).at(0, y, 0) for y in (.34, .5))
    stick = stick.turn(90, 20).at(-.09, 0, .16)
    return bag.turn(y=90).at(0, 0, .18) + stick.copy().at(0, -.035, 0) + stick.scale(-1, 1, 1).at(0, .035, 0) \
        + on_front(plate(star(.085), .02, YELLOW, .004, back=False), 0, .19, -.18)


def small_bag(paint, clasp):
    bag = rounded_body(.40, .20, .07, [(0, .02), (.03, 0), (.22, .03), (.25, .05)], paint.satin(), 1, smooth=60)
    return bag + hoop(.10, .018, clasp, 5, 4, 0, 180).turn(90).at(0, 0, .24) \
        + on_front(dome(.045, .045, .03, clasp, 6, 1), 0, .15, -.085)


def heap_of_bags():
    heap = small_bag(CORAL, CREAM).at(-.21, -.06, 0) + small_bag(YELLOW, CORAL).turn(z=-10).at(.21, -.06, 0)
    heap += small_bag(CREAM, CORAL).turn(y=-9).at(-.15, .07, .26)
    heap += small_bag(PINK, CREAM).scale(.85).turn(y=14).at(.2, .07, .27)
    return heap + small_bag(CORAL, YELLOW).turn(y=6).at(0, .05, .52)


def fireworks():
    crate = standing_box(.72, .38, .36, RED.satin(), .03) + on_front(chequers().scale(1.8, 1.7, 1), 0, .18, -.19)
    crate += both_sides(standing_box(.07, .40, .37, WHITE, .01).at(.28, 0, 0))
    for x, height, paint, tip in ((-.2, .26, WHITE, RED), (0, .36, RED, YELLOW), (.2, .22, WHITE, RED)):
        shot = lathe([(0, .07), (height, .07)], paint, 8) + lathe([(height, .105), (height + .17, .008)], tip, 8)
        crate += shot.turn(y=70 * x).at(x, 0, .33)
    return crate


def golf_case():
    bag = lathe([(0, .21), (.04, .24), (.44, .23), (.46, .255), (.54, .255), (.54, .2)], GOLD, 12)
    bag.repaint(lambda c: INK if c.z > .535 else WHITE if c.z > .44 or c.z < .04 else None)
    for x, turn, height in ((-.11, 180, .24), (0, 0, .34), (.12, 0, .2)):
        club = tube([(0, 0, 0), (0, 0, height)], .02, STEEL, 4)
        club += box(.18, .07, .10, GOLD, .025).at(.06, 0, height + .03)
        bag += club.turn(z=turn).turn(y=110 * x).at(x, 0, .52)
    pocket = box(.30, .10, .30, WHITE.satin(), .035).at(0, -.21, .24)
    return bag + pocket + on_front(top_hat().scale(1.2), 0, .24, -.262) \
        + lump(.085, .085, .085, WHITE, 8, 5).at(.31, -.1, .085)


def costume():
    """A hooded coat on a hanger and its stand."""
    stand = disc_post(.22, .04, WOOD_DARK, 10) + tube([(0, .1, 0), (0, .1, .9), (0, 0, .93)], .02, WOOD_DARK, 4)
    stand += hoop(.04, .014, GOLD, 5, 4, -90, 180).turn(90).at(0, 0, .90)
    stand += tube([(-.3, 0, .66), (0, 0, .76), (.3, 0, .66)], .022, WOOD_LIGHT, 4)
    coat = rings([(.12, .28, .13), (.17, .275, .128), (.45, .21, .11), (.64, .22, .10), (.71, .10, .07)],
                 VIOLET_DARK, 10)
    coat.repaint(lambda c: YELLOW if c.z < .17 else None)
    coat += both_sides(tube([(.2, 0, .62), (.33, -.02, .36)], .068, VIOLET_DARK, 6))
    coat += lump(.14, .11, .13, VIOLET_DARK, 8, 4).at(0, 0, .76)
    coat += hoop(.085, .02, YELLOW, 8, 3).turn(75).at(0, -.095, .77)
    coat += cutout(circle(.085, 8), INK).turn(75).at(0, -.11, .775)
    coat += box(.05, .03, .52, YELLOW, 0).turn(-3).at(0, -.11, .41)
    return stand + coat


def rackets():
    racket = hoop(.17, .03, PINK.satin(), 10, 4).scale(1, 1.2, 1).at(0, .52, 0)
    racket += box(.06, .34, .05, VIOLET, .015).at(0, .16, 0)
    racket += join(box(.012, .34, .012, WHITE, 0).at(x, .52, 0) + box(.29, .012, .012, WHITE, 0).at(0, .52 + x, 0)
                   for x in (-.08, 0, .08))
    bag = standing_box(.54, .28, .32, PINK.satin(), .06, 2) + on_front(note().scale(1.3), 0, .16, -.14)
    return bag + racket.copy().turn(90, 20).at(.02, .04, .17) + racket.turn(90, -20).at(-.02, -.03, .17) \
        + lump(.085, .085, .085, YELLOW, 8, 5).at(.35, -.08, .085)


def school_bag():
    return recoloured(backpack(), GREEN).scale(1.2, 1, 1) \
        + on_front(plate(star(.095), .02, YELLOW, .005, back=False), 0, .37, -.135)


def bunny():
    """In the three girls' colours: a yellow shirt, a violet bow, sky-blue feet."""
    whole = lump(.21, .18, .2, YELLOW, 9, 5).at(0, 0, .2) + lump(.2, .17, .165, WHITE, 10, 6).at(0, -.02, .5)
    whole += dome(.028, .02, .02, PINK, 5, 1).turn(80).at(0, -.188, .49)
    ear = lump(.065, .04, .18, WHITE, 6, 4) + on_front(dome(.035, .12, .02, PINK, 6, 1), 0, 0, -.028)
    side = ear.turn(y=14).at(.11, 0, .77) + dome(.022, .032, .014, INK, 6, 1).turn(78, 0, 20).at(.08, -.168, .54)
    side += lump(.085, .13, .07, SKY, 6, 4).turn(z=20).at(.17, -.14, .07)
    side += lump(.055, .06, .11, WHITE, 6, 4).turn(y=-40).at(.23, -.05, .26)
    return whole + both_sides(side + lump(.075, .035, .055, VIOLET, 5, 4).at(.07, -.16, .34))


def chest():
    """Too full of gold to shut, under the pirate's hat."""
    whole = standing_box(.78, .44, .34, WOOD_DARK, .03) + dome(.35, .19, .12, GOLD, 10).at(0, 0, .34)
    half = [(.22 * cos(radians(a)), .18 * sin(radians(a))) for a in range(0, 181, 30)]
    lid = plate(half, .78, WOOD_DARK, .02)
    lid += join(plate(half, .08, GOLD, .01).scale(1.06, 1.08, 1).at(0, 0, z) for z in (-.27, .27))
    whole += lid.turn(90, 0, 90).at(0, -.22, 0).turn(-28).at(0, .22, .34)
    whole += both_sides(standing_box(.08, .465, .345, GOLD, .01).at(.27, 0, 0))
    hat = cutout(soften([(-.24, -.09), (.24, -.09), (.2, .04), (0, .16), (-.2, .04)]), INK)
    hat += cutout(star(.07), YELLOW).at(0, 0, .004)
    return whole + on_front(hat, 0, .15, -.226) + coin().scale(.8).turn(60).at(.1, -.17, .40)


BELONGINGS = {
    'Guitar': guitar_and_amplifier,
    'Kangaroo': kangaroo,
    'Matryoshka': matryoshka,
    'Samovar': samovar,
    'Rocket': lambda: rocket(CORAL, VIOLET, Shape()),
    'RocketMan': lambda: rocket(CORAL, CORAL, sky_star()),
    'RocketWoman': lambda: rocket(VIOLET, VIOLET, aerials()),
    'Drum': lambda: painted_drum().scale(1.15, 1, 1),
    'VelmorItem': microphone,
    'Bottle': bottle,
    'Cup': cup,
    'HockeyStick': hockey_sticks,
    'BagLady': lambda: handbag() + on_front(flower().scale(.6), .1, .2, -.09),
    'LotsLadyBags': heap_of_bags,
    'KoreanWeaponSet': fireworks,
    'GoldenGolfCase': golf_case,
    'DastrelCostume': costume,
    'Rackets': rackets,
    'Backpack': school_bag,
    'Bunny': bunny,
    'Chest': chest,
}
