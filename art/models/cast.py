"""The characters. Each has one silhouette on the head, one thing in the hand and two colours, so that one can tell them
apart when they are a finger's breadth high, from behind too.
"""
from math import sqrt

from clothes import straw_hat
from figure import *
from luggage import camera, guitar
from paint import *
from shape import *


def band(width, depth, height, paint, at=0., out=.012, sides=14):
    """A belt round a body part; width and depth are the part's half sizes."""
    return rings([(at, width - .01, depth - .01), (at + .004, width + out, depth + out),
                  (at + height - .004, width + out, depth + out), (at + height, width - .01, depth - .01)], paint,
                  sides, bottom=False, top=False)


def short_hair(f, paint, edge=None, **options):
    f.put('Head', shell(edge or hairline(38, -2, -38), paint, .022, **options))


def hair_under_hat(f, paint, edge=None):
    f.put('Head', shell(edge or hairline(34, -4, -40), paint, .030, levels=3, crown=52))


def moustache(f, paint, width=.045, height=.013, turn=9, rise=-23, roll=12):
    for s in (-1, 1):
        f.put('Head', on_head(dome(width, height, height + .003, paint, 7), s * turn, rise, s * roll, .012))


def sunglasses(f, paint=INK.glossy()):
    for s in (-1, 1):
        f.put('Head', on_head(dome(.074, .062, .014, paint, 10), s * 25, 0, out=.016))
        f.put('Head', line_on_head([(s * 42, 2), (s * 60, 1), (s * 88, 0)], .007, paint, .014, 3))
    f.put('Head', line_on_head([(-12, 3), (12, 3)], .008, paint, .02, 3))


def hold(f, side, thing):
    """Puts an upright thing into a hand: it leans forward in a hanging arm, and the resting figure lifts it."""
    f.put('Hand.' + side, thing.turn(60))
    f.pose['LowerArm.' + side] = (-58, 0, 0)


def french():
    """Red beret, blue stripes, baguette."""
    f = Figure(SKIN_PALE, height=.98)
    f.torso(WHITE, lambda z, turn: BLUE if int((z + .07) / .05) % 2 else None,
            seams=(-.02, .03, .08, .13, .18, .23, .28, .33))
    f.arms(WHITE, WHITE)
    f.legs(INK, WOOD_DARK)
    f.head(HAIR_BLACK)
    short_hair(f, HAIR_BLACK, hairline(36, -4, -40, -6))
    moustache(f, HAIR_BLACK)
    beret = rings([(-.02, .25, .23), (0, .30, .28), (.05, .33, .31), (.10, .26, .245), (.13, .08, .08)], RED, 18,
                  smooth=180)
    beret += tube([(0, 0, .12), (.01, 0, .165)], .014, RED, 4)
    f.put('Head', beret.turn(-8, 14).at(.03, .02, .19))
    f.put('Torso', rings([(.345, .14, .115), (.365, .165, .14), (.41, .13, .11)], RED, 12, bottom=False, smooth=180))
    bread = tube([(0, 0, -.16), (0, 0, -.08), (0, 0, .10), (0, 0, .30), (0, 0, .38)], [.03, .048, .052, .048, .03],
                 WOOD, 9)
    for i in range(4):
        bread += box(.07, .016, .026, CREAM, .006).turn(y=30).at(0, -.047, .09 * i)
    hold(f, 'L', bread)
    return f


def cosmonaut():
    """White suit with coral trim, open round helmet."""
    f = Figure(SKIN_PALE, height=1.04, wide=1.1, belly=1.08)
    f.torso(WHITE)
    f.arms(WHITE, WHITE, CORAL)
    f.legs(WHITE, CORAL, INK)
    f.head(HAIR_GINGER, ears=False)
    hair_under_hat(f, HAIR_GINGER, hairline(40, 8, -30, 5))

    def opening(turn):
        a = abs(turn)
        return 46 - 58 * min(max((a - 30) / 26, 0), 1) if a < 56 else -12 - 30 * min((a - 56) / 20, 1)
    f.put('Head', shell(opening, WHITE.satin(), .062, 20, tuck=0))
    f.put('Head', tube([head_point(u, opening(u) - 1, .056) for u in (-72, -56, -46, -36, -18, 0, 18, 36, 46, 56, 72)],
                       .024, CORAL, 5))
    f.put('Head', both_sides(dome(.07, .07, .05, CORAL).turn(y=90).at(.325, 0, -.02)))
    f.put('Torso', rings([(.355, .15, .13), (.375, .215, .195), (.41, .21, .19), (.43, .15, .13)], CORAL, 14,
                         bottom=False, top=False, smooth=180))
    f.put('Torso', box(.38, .18, .40, STEEL, .05).at(0, .22, .20))
    f.put('Torso', cutout(star(.10), YELLOW).turn(90, 0, 180).at(0, .313, .22))
    f.put('Torso', box(.17, .05, .11, STEEL, .02).turn(-3).at(0, -.185, .17))
    for i, paint in enumerate((RED, YELLOW, GREEN)):
        f.put('Torso', dome(.018, .018, .014, paint.glowing(.3), 6, 1).turn(90).at(-.045 + .045 * i, -.210, .175))
    for side in 'LR':
        f.put('Leg.' + side, band(.093, .097, .04, SKY, -.32, sides=9))
    return f


def pirate():
    """Wide black hat, eye patch and beard, spyglass."""
    f = Figure(SKIN_LIGHT, height=1.05, belly=1.06)

    def shirt(z, turn):
        return VIOLET_DARK if abs(turn) > 50 - z * 50 else CORAL if int((z + .04) / .07) % 2 else None
    f.torso(WHITE, shirt, seams=(.03, .10, .17, .24, .31))
    f.arms(WHITE, WHITE)
    f.legs(INK, WOOD_DARK)
    f.head(HAIR_BLACK, mouth=None, eyes='L')
    hair_under_hat(f, HAIR_BLACK)
    f.put('Head', on_head(dome(.17, .10, .05, HAIR_BLACK, 10), 0, -42))
    moustache(f, HAIR_BLACK, .065, .026, 13, -24, 16)
    f.put('Head', on_head(dome(.056, .060, .014, DARK, 10), -25, -2, out=.012))
    f.put('Head', line_on_head([(-60, 14), (-30, 14), (0, 24), (25, 32)], .008, DARK, .010, 3))
    hat = rings([(0, .27, .25), (.10, .27, .25), (.17, .20, .18)], INK, 12, bottom=False, smooth=180)
    hat += plate(soften([(-.42, .04), (0, -.04), (.42, .04), (.28, .20), (0, .29), (-.28, .20)]), .05, INK,
                 .016).turn(84).at(0, -.245, .02)
    hat += plate(soften([(-.40, .06), (0, -.03), (.40, .06), (0, .24)]), .05, INK, .016).turn(98).at(0, .24, .02)
    hat += cutout(star(.085), YELLOW).turn(84).at(0, -.276, .13)
    f.put('Head', hat.turn(-7).at(0, 0, .13))
    f.put('Torso', band(.218, .174, .05, WOOD_DARK, -.052))
    f.put('Torso', box(.08, .03, .065, YELLOW.glossy(), .012).at(0, -.195, -.005))
    spyglass = disc_post(.038, .16, WOOD_DARK.satin(), 10, .008).at(0, 0, -.04)
    spyglass += disc_post(.052, .14, YELLOW.glossy(), 10).at(0, 0, .11)
    hold(f, 'R', spyglass + disc_post(.062, .03, ORANGE.glossy(), 10, .008).at(0, 0, .24))
    return f


def lady():
    """Wide cream hat with a flower, dark glasses, coral dress, handbag."""
    f = Figure(SKIN_BROWN, wide=.92)
    f.put('Skirt', rings([(-.35, .275, .245), (-.31, .272, .24), (-.12, .235, .195), (0, .208, .162),
                         (.07, .162, .130)], CORAL, 16, top=False, smooth=60))
    f.put('Torso', rings([(.03, .158, .126), (.07, .162, .130), (.25, .178, .142), (.345, .15, .118), (.385, .11, .09)],
                         CORAL, 16, bottom=False, top=False, smooth=60))
    f.put('Torso', band(.166, .134, .055, CREAM, .055))
    f.arms(None)
    f.legs(SKIN_BROWN, INK, CORAL_DARK)
    f.head(HAIR_BLACK, mouth=None, eyes='')
    hair_under_hat(f, HAIR_BLACK, hairline(40, -4, -50))
    f.put('Head', lump(.25, .13, .22, HAIR_BLACK, 10, 5).at(0, .15, -.14))
    hat = rings([(-.02, .42, .40), (-.002, .46, .44), (.02, .43, .41), (.04, .26, .24)], CREAM, 18, bottom=False,
                top=False, smooth=180)
    hat += rings([(-.02, .42, .40), (.02, .26, .24)][::-1], CREAM, 18, bottom=False, top=False).scale(1, 1, -1)
    hat += rings([(.02, .255, .24), (.11, .245, .23), (.155, .15, .145)], CREAM, 14, bottom=False)
    hat += band(.254, .239, .05, CORAL, .03)
    flower = join(dome(.05, .05, .035, PINK, 6, 1).at(0, .052, 0).turn(z=72 * i) for i in range(5))
    hat += (flower + dome(.034, .034, .045, YELLOW, 6, 1)).turn(90, 0, 20).at(.16, -.245, .075)
    f.put('Head', hat.turn(-6, 9).at(.01, .02, .15))
    sunglasses(f)
    f.put('Head', line_on_head([(-9, -29), (0, -32), (9, -29)], .014, RED))
    bag = box(.19, .09, .13, YELLOW.satin(), .03, 2).at(0, 0, -.19)
    bag += box(.04, .02, .035, CREAM, .008).at(0, -.045, -.18)
    f.put('Hand.L', (bag + hoop(.07, .011, WOOD, 8, 4, 0, 180).turn(90).at(0, 0, -.13)).turn(z=80))
    return f


def zumbric():
    """Violet hair, yellow headphones, pink hoodie."""
    f = Figure(SKIN_BROWN, height=.94)
    f.torso(PINK, lambda z, turn: VIOLET if abs(turn) < 32 and .02 < z < .17 else None, seams=(.02, .17))
    f.arms(PINK, PINK)
    f.legs(DARK, WHITE, VIOLET)
    f.head(VIOLET_DARK)
    f.put('Head', shell(hairline(38, 8, -30, 8), VIOLET._replace(roughness=.5), .030, peak=.05))
    f.put('Head', on_head(dome(.13, .06, .05, VIOLET), -14, 40, 14, .03))
    f.put('Head', on_head(dome(.11, .05, .05, VIOLET), 14, 46, -12, .03))
    f.put('Head', tube([(.325 * cos(radians(a)), 0, .345 * sin(radians(a))) for a in range(5, 180, 17)], .026, WHITE,
                       5))
    cup = lathe([(0, .10), (.055, .112), (.08, .085)], YELLOW.satin(), 12, bottom=False, smooth=60)
    f.put('Head', both_sides(cup.turn(y=90).at(.275, 0, -.01)))
    f.put('Torso', lump(.15, .10, .06, PINK, 8, 4).at(0, .11, .36))
    f.put('Torso', both_sides(tube([(.045, -.13, .36), (.05, -.162, .29), (.05, -.172, .25)], .009, WHITE, 4)))
    phone = box(.11, .025, .19, INK, .012) + box(.09, .004, .15, SKY.glowing(.25), 0).at(0, -.0135, 0)
    hold(f, 'R', phone.at(0, -.05, .06))
    return f


def security_man():
    """Peaked cap, navy uniform with a star, moustache."""
    f = Figure(SKIN_PALE, height=1.08, wide=1.16, belly=1.12)
    f.torso(NAVY)
    f.badge([(-.085, .07), (0, .085), (.085, .07), (0, -.075)], 0, .29, WHITE, .010)
    f.arms(NAVY, NAVY)
    f.legs(INK, DARK, INK)
    f.head(HAIR_BROWN, mouth=None)
    hair_under_hat(f, HAIR_BROWN, hairline(30, 4, -28))
    moustache(f, HAIR_BROWN, .068, .030, 11, -24, 14)
    peaked_cap(f, NAVY)
    f.put('Torso', band(.266, .198, .05, DARK, -.052) + box(.075, .03, .055, YELLOW.glossy(), .01).at(0, -.205, -.003))
    f.put('Torso', tube([(0, -.156, .33), (0, -.182, .24), (0, -.198, .12)], [.016, .024, .030], CORAL, 5))
    f.badge(star(.052), 26, .225, YELLOW.glossy())
    for side in 'LR':
        f.put('UpperArm.' + side, band(.068, .068, .022, YELLOW, -.07, .008, 9))
    radio = standing_box(.065, .045, .14, DARK, .012) + tube([(.018, 0, .14), (.018, 0, .21)], .010, DARK, 4)
    radio += box(.04, .004, .05, GREEN.glowing(.2), 0).at(0, -.024, .09)
    hold(f, 'R', radio.at(0, -.05, -.03))
    return f


def peaked_cap(f, paint):
    cap = band(.282, .258, .085, INK)
    cap += rings([(.07, .28, .26), (.13, .355, .33, -.02), (.165, .34, .32, -.02), (.195, .18, .17)], paint, 16,
                 bottom=False, smooth=180)
    cap += plate(soften([(-.22, .05), (-.19, -.09), (0, -.14), (.19, -.09), (.22, .05)]), .022, DARK.glossy(),
                 .009).turn(14).at(0, -.265, .005)
    cap += plate(star(.06), .02, YELLOW.glossy(), .006, back=False).turn(75).at(0, -.315, .105)
    f.put('Head', cap.turn(-5).at(0, 0, .12))


def tourist():
    """Straw hat, shirt full of stars, shorts, a camera round the neck."""
    f = Figure(SKIN_LIGHT, height=1.02, belly=1.1)
    f.torso(TEAL)
    f.arms(TEAL)
    f.legs(WOOD_LIGHT, CORAL, short=True)
    f.head(HAIR_BROWN)
    hair_under_hat(f, HAIR_BROWN, hairline(36, 2, -34))
    f.put('Head', straw_hat().scale(1.28).turn(-8).at(0, .01, .105))
    for i, (turn, height) in enumerate(((-62, .07), (-40, .24), (-24, .03), (40, .06), (62, .20), (24, .28), (100, .10),
                                        (-100, .15), (140, .20), (180, .10), (-140, .25))):
        f.badge(star(.046), turn, height, (CREAM, YELLOW)[i % 2])
    f.put('Torso', camera().scale(.70).at(0, -.235, .075))
    f.put('Torso',
          both_sides(tube([(.07, -.20, .17), (.11, -.17, .25), (.115, -.10, .355), (.09, .02, .40)], .010, CORAL, 4)))
    return f


def builder():
    """Yellow helmet with a pony-tail, orange vest, spanner."""
    f = Figure(SKIN_LIGHT, height=.96, wide=.97)
    f.torso(CREAM, lambda z, turn: WHITE if .05 < z < .10 else None if abs(turn) < z * 75 else ORANGE, seams=(.05, .10))
    f.arms(CREAM, CREAM)
    f.legs(NAVY, WOOD)
    f.head(HAIR_GINGER)
    hair_under_hat(f, HAIR_GINGER, hairline(34, -6, -40))
    f.put('Head', tube([(0, .24, 0), (0, .33, -.03), (0, .385, -.12), (0, .37, -.24)], [.05, .085, .085, .035],
                       HAIR_GINGER, 7))
    helmet = shell(lambda turn: 24 if abs(turn) < 70 else 24 - 14 * min((abs(turn) - 70) / 40, 1), YELLOW.satin(), .055,
                   18, peak=.02)
    helmet += rings([(-.012, .32, .34, -.03), (.002, .345, .375, -.04), (.02, .32, .345, -.04), (.03, .27, .26, -.01)],
                    YELLOW.satin(), 16, bottom=False, top=False, smooth=180).turn(-9).at(0, -.02, .135)
    ridge = [head_point(0, a, .07) if a <= 90 else head_point(180, 180 - a, .07) for a in range(38, 150, 18)]
    f.put('Head', helmet + tube(ridge, .030, YELLOW.satin(), 5))
    spanner = box(.05, .03, .26, STEEL.glossy(), .012).at(0, 0, .09)
    spanner += hoop(.058, .024, STEEL.glossy(), 10, 5, -50, 230).turn(90).at(0, 0, .27)
    hold(f, 'R', spanner)
    return f


def rock():
    """Coral spikes, dark jacket with a star on the back, yellow guitar on a strap."""
    f = Figure(SKIN_PALE, height=1.03)
    f.torso(DARK, lambda z, turn: WHITE if abs(turn) < 24 + z * 30 else None)
    f.arms(DARK, DARK)
    f.legs(VIOLET_DARK, CORAL)
    f.head(HAIR_BLACK)
    hair = CORAL._replace(roughness=.45)
    f.put('Head', shell(hairline(40, 10, -34), hair, .020))
    for tilt, fans, length in ((64, (-60, -30, 0, 30, 60), .19), (112, (-42, 0, 42), .18), (152, (-24, 24), .13)):
        for fan in fans:    # tilt runs from the front over the crown to the back, fan to the sides
            t, a = radians(tilt), radians(fan)
            out = Vector((sin(a), -cos(t) * cos(a), sin(t) * cos(a)))
            tip = out * (.28 + length * (1.12 - .35 * abs(fan) / 62)) + Vector((0, 0, .02))
            f.put('Head', tube([out * .24, out * .29, tip], [.080, .074, .024], hair, 6, start_cap=False))
    f.badge(star(.115), 180, .20, YELLOW)
    f.put('Torso', band(.208, .168, .05, YELLOW, -.055))
    for side in 'LR':
        f.put('LowerArm.' + side, band(.06, .06, .04, YELLOW, -.14, sides=9))
    f.put('Torso', guitar().at(0, 0, -.035).scale(.70).turn(86, -58).at(-.07, -.235, .06))
    f.put('Torso', tube([(-.16, -.18, .03), (-.08, -.19, .15), (.04, -.178, .28), (.115, -.08, .375)], .016, VIOLET, 4))
    f.pose = {'UpperArm.L': (-38, -40, 0), 'LowerArm.L': (-62, 0, -8), 'UpperArm.R': (-2, 34, 0),
              'LowerArm.R': (-52, 0, 30)}
    return f


def footballer():
    """Curls in a coral headband, blue and white stripes, a ball under the arm."""
    f = Figure(SKIN_DARK, height=1.04)
    f.torso(BLUE, lambda z, turn: WHITE if round(turn / 22.5) % 2 == 0 else None)
    f.arms(BLUE)
    f.legs(WHITE, YELLOW, short=True)
    f.head(HAIR_BLACK)
    f.put('Head', shell(hairline(42, 14, -28), HAIR_BLACK, .022, peak=.02))
    for i in range(18):     # curls on a spiral from the crown, none on the forehead
        turn, rise = i * 137.5 - 180, 88 - 50 * sqrt(i / 18)
        if rise > 46 or abs((turn + 180) % 360 - 180) > 60:
            f.put('Head', on_head(dome(.070, .070, .045, HAIR_BLACK, 6), turn, rise, out=.026))
    f.put('Head', band(.288, .258, .055, CORAL, .105, sides=16))
    for side in 'LR':
        f.put('Leg.' + side, band(.064, .064, .12, BLUE, -.40, sides=8))
    ball = lump(.11, .11, .11, WHITE, 10, 7)
    for turn, rise in ((0, 0), (72, 30), (-72, 30), (40, -50), (-40, -50), (0, 85), (144, 0), (-144, 0)):
        ball += dome(.045, .045, .010, INK, 5, 1).at(0, 0, .109).turn(90 - rise).turn(z=turn)
    f.put('Hand.L', ball.at(.02, -.10, -.01))
    return f


def doctor():
    """Bun with a mint band, white coat with a heart, clipboard."""
    f = Figure(SKIN_DARK)
    f.torso(WHITE, lambda z, turn: TEAL if z > .2 and abs(turn) < 40 else None)
    f.arms(WHITE, WHITE)
    f.legs(TEAL_DARK, WHITE, TEAL)
    f.head(HAIR_BLACK)
    short_hair(f, HAIR_BLACK, hairline(38, -2, -40, 4))
    f.put('Head', lump(.12, .12, .11, HAIR_BLACK, 10, 5).at(0, .04, .31))
    f.put('Head', band(.085, .085, .04, MINT, .245, sides=10).at(0, .04, 0))
    f.put('Torso', rings([(-.25, .226, .185), (-.1, .222, .18), (.05, .218, .177), (.12, .19, .15)], WHITE, 16,
                         top=False, smooth=60))
    f.put('Torso', box(.008, .01, .36, STEEL, 0).turn(-1).at(0, -.187, -.06))
    stethoscope = [(-.105, -.05, .40), (-.10, -.13, .32), (-.06, -.178, .22), (0, -.19, .17), (.06, -.178, .22),
                   (.10, -.13, .32), (.105, -.05, .40)]
    f.put('Torso', tube(stethoscope, .013, INK, 4) + tube([(0, -.192, .17), (.01, -.2, .08)], .012, INK, 4))
    f.put('Torso', dome(.032, .032, .02, STEEL.glossy(), 8, 1).turn(90).at(.01, -.196, .06))
    heart = [(0, -.046), (.040, -.004), (.044, .020), (.026, .036), (.008, .032), (0, .020), (-.008, .032),
             (-.026, .036), (-.044, .020), (-.040, -.004)]
    f.badge(heart, -34, .09, CORAL, .018)
    board = box(.17, .02, .23, WOOD, .01).at(0, 0, .05) + box(.14, .012, .19, WHITE, .004).at(0, -.012, .04)
    board += box(.06, .02, .03, STEEL, .006).at(0, -.015, .155)
    for i in range(3):
        board += box(.09, .006, .012, SKY, 0).at(0, -.02, .09 - .04 * i)
    hold(f, 'L', board.at(0, -.06, .02))
    return f


def girl():
    """Two buns, one bright yellow shirt, a lollipop."""
    f = Figure(SKIN_LIGHT, height=.76, head=1.12)
    f.torso(YELLOW)
    f.arms(YELLOW)
    f.legs(CORAL, WHITE, CORAL)
    f.head(HAIR_BROWN)
    short_hair(f, HAIR_BROWN, hairline(38, -4, -40))
    f.put('Head', both_sides(lump(.095, .095, .11, HAIR_BROWN, 9, 6).at(.345, .04, .10)))
    f.put('Head', both_sides(dome(.055, .055, .03, CORAL, 8, 1).turn(y=90).at(.272, .03, .09)))
    candy = tube([(0, 0, -.05), (0, 0, .22)], .014, WHITE, 5)
    candy += disc_post(.13, .05, PINK.glossy(), 14, .015).turn(90).at(0, .025, .34)
    for i in range(5):
        swirl = cutout([(0, 0), (.05, -.03), (.11, .02), (.09, .06), (.045, .015)], RED)
        candy += swirl.turn(90, 72 * i).at(0, -.027, .34)
    hold(f, 'R', candy)
    return f


CHARACTERS = {
    'French': french,
    'Cosmonaut': cosmonaut,
    'Pirate': pirate,
    'Lady': lady,
    'Zumbric': zumbric,
    'SecurityMan': security_man,
    'Tourist': tourist,
    'Builder': builder,
    'Rock': rock,
    'Footballer': footballer,
    'Doctor': doctor,
    'Girl': girl,
}
