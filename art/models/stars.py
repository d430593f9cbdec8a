"""Stars, and those who would like to be seen as such."""
from math import sqrt

from dress import *
from figure import *
from luggage import guitar
from paint import *
from shape import *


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


def lady():
    """Wide cream hat with a flower, dark glasses, coral dress, handbag."""
    f = Figure(SKIN_BROWN, wide=.92)
    f.put('Skirt', rings([(-.35, .275, .245), (-.31, .272, .24), (-.16, .245, .207), (0, .208, .162),
                         (.07, .162, .130)], CORAL, 16, smooth=60))
    bodice = rings([(.03, .158, .126), (.07, .162, .130), (.25, .178, .142), (.345, .15, .118), (.385, .11, .09)],
                   CORAL, 16, bottom=False, top=False, smooth=60)
    f.put('Torso', bodice + f.neck(bodice.points[-16:]))
    f.put('Torso', band(.166, .134, .055, CREAM, .055))
    f.arms(None)
    f.legs(SKIN_BROWN, INK, INK)
    slim_legs(f, .35)
    f.head(HAIR_BLACK, mouth=None, eyes='')
    hair_under_hat(f, HAIR_BLACK, hairline(40, -4, -50))
    f.put('Head', lump(.25, .11, .22, HAIR_BLACK, 10, 5).at(0, .19, -.14))
    f.put('Head', ladys_hat().turn(-6, 9).at(.01, .02, .15))
    sunglasses(f)
    f.put('Head', line_on_head([(-9, -29), (0, -32), (9, -29)], .014, RED))
    bag = box(.19, .09, .13, YELLOW.satin(), .03, 2).at(0, 0, -.19)
    bag += box(.04, .02, .035, CREAM, .008).at(0, -.045, -.18)
    bag += hoop(.07, .011, WOOD, 8, 4, 0, 180).turn(90).at(0, 0, -.13)
    f.put('Held.L', bag.scale(1.2).turn(z=45).turn(y=16).at(.06, 0, .03))
    return f


def ladys_hat():
    hat = rings([(-.012, .20, .18), (-.02, .42, .40), (-.002, .46, .44), (.02, .43, .41), (.04, .26, .24)], CREAM, 18,
                top=False, smooth=180)
    hat += rings([(.02, .255, .24), (.11, .245, .23), (.155, .15, .145)], CREAM, 14, bottom=False)
    hat += band(.254, .239, .05, CORAL, .03)
    flower = join(dome(.05, .05, .035, PINK, 6, 1).at(0, .052, 0).turn(z=72 * i) for i in range(5))
    hat += (flower + dome(.034, .034, .045, YELLOW, 6, 1)).turn(90, 0, 20).at(.16, -.245, .075)
    return hat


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
    hat = rings([(-.01, .27, .25), (.02, .43, .33), (.12, .46, .34), (.20, .33, .25), (.27, .14, .11)], INK, 14,
                smooth=40)
    for point in hat.points:
        point.z += .05 * (point.x / .46) ** 2
    hat += plate(star(.085), .03, YELLOW, .008, back=False).turn(78).at(0, -.325, .11)
    f.put('Head', hat.turn(-7).at(0, 0, .13))
    f.put('Torso', band(.218, .174, .05, WOOD_DARK, -.052))
    f.put('Torso', box(.08, .03, .065, YELLOW.glossy(), .012).at(0, -.195, -.005))
    spyglass = disc_post(.038, .16, WOOD_DARK.satin(), 10, .008).at(0, 0, -.04)
    spyglass += disc_post(.052, .14, YELLOW.glossy(), 10).at(0, 0, .11)
    hold(f, 'R', spyglass + disc_post(.062, .03, ORANGE.glossy(), 10, .008).at(0, 0, .24))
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
    f.put('Held.L', ball.at(.02, -.10, -.01))
    return f


def velmor():
    """High blond quiff, star-shaped glasses, striped stage jacket, microphone."""
    f = Figure(SKIN_LIGHT, height=1.02)
    f.torso(YELLOW, lambda z, turn: INK if abs(turn) < 12 + z * 30 else VIOLET if round(turn / 22.5) % 2 else None)
    f.arms(YELLOW, VIOLET)
    f.legs(INK, YELLOW, VIOLET)
    f.head(HAIR_BROWN)
    short_hair(f, HAIR_BLOND, hairline(40, 2, -34))
    quiff = tube([(0, .16, .14), (0, .06, .26), (0, -.08, .32), (0, -.22, .32), (0, -.32, .25)],
                 [.12, .15, .15, .125, .05], HAIR_BLOND, 9).scale(1.65, 1, 1)
    f.put('Head', quiff)
    for s in (-1, 1):
        f.put('Head', on_head(plate(star(.108), .022, CORAL.glossy(), .006, back=False), s * 25, -2, out=.022))
        f.put('Head', on_head(cutout(star(.070), INK.glossy()), s * 25, -2, out=.036))
        f.put('Head', line_on_head([(s * 44, 2), (s * 60, 1), (s * 88, 0)], .010, CORAL, .014, 4))
    f.badge(star(.12), 180, .20, CORAL)
    for side in 'LR':
        f.put('LowerArm.' + side, band(.06, .06, .04, YELLOW, -.14, sides=9))
    hold(f, 'R', microphone().at(0, 0, -.10))
    return f


def microphone():
    stick = lathe([(0, .022), (.01, .028), (.20, .038), (.21, .03)], INK.satin(), 10, smooth=50)
    stick += disc_post(.045, .03, YELLOW.glossy(), 10, .006).at(0, 0, .20)
    return stick + lump(.065, .065, .065, STEEL, 10, 6).at(0, 0, .27)


def grendox():
    """Golden top hat, white suit, golf club."""
    f = Figure(SKIN_PALE, height=1.06, wide=1.14, belly=1.14)
    f.torso(WHITE, lambda z, turn: INK if abs(turn) < 14 + z * 20 else None)
    f.arms(WHITE, WHITE, YELLOW)
    f.legs(WHITE, YELLOW, INK)
    f.head(HAIR_GREY, mouth='smile')
    hair_under_hat(f, HAIR_GREY)
    moustache(f, HAIR_GREY, .070, .026, 12, -22, 12)
    gold = YELLOW.glossy()
    hat = brim(.385, .355, gold, up=.05) + rings([(0, .262, .242), (.10, .255, .235), (.30, .285, .265),
                                                (.315, .27, .25)], gold, 16, bottom=False, smooth=40)
    f.put('Head', (hat + band(.262, .242, .06, INK, .025)).turn(-6, 4).at(0, 0, .125))
    f.put('Torso', both_sides(dome(.050, .03, .03, YELLOW, 7).turn(90).at(.05, -.128, .37)))
    buttons(f, YELLOW, (.04, .13))
    club = tube([(0, 0, -.16), (0, 0, .46)], .014, STEEL.glossy(), 5) + tube([(0, 0, -.18), (0, 0, 0)], .022, INK, 6)
    hold(f, 'L', club + box(.14, .055, .075, gold, .018).turn(y=-15).at(.045, 0, .50))
    return f


def dastrel():
    """Hood, long dark coat with a golden edge, bag of coins."""
    f = Figure(SKIN_LIGHT, height=1.04)
    f.torso(VIOLET_DARK, lambda z, turn: YELLOW if abs(turn) < 12 else None)
    f.arms(VIOLET_DARK, VIOLET_DARK, INK)
    f.legs(INK, INK, YELLOW)
    skirt(f, VIOLET_DARK, .34, .262, .225, YELLOW)
    f.head(HAIR_BLACK, mouth='smile')
    hair_under_hat(f, HAIR_BLACK)

    def edge(turn):
        a = abs(turn)
        return -22 + 62 * (1 - (a / 64.3) ** 3) ** .5 if a < 64.2 else -22 - 30 * min((a - 64.2) / 13, 1)
    f.put('Head', shell(edge, VIOLET_DARK, .060, 28, 6, tuck=0, peak=.10))
    f.put('Head', tube([(0, .08, .21), (0, .19, .245), (0, .28, .235), (0, .35, .19), (0, .385, .12)],
                       [.15, .135, .105, .07, .035], VIOLET_DARK, 10))
    f.put('Head', tube([head_point(u, edge(u) - 1, .052) for u in (90 * j / 7 for j in range(-6, 7))], .024, YELLOW, 5))
    f.put('Torso', rings([(.31, .18, .155), (.36, .225, .20), (.41, .20, .18), (.43, .14, .12)], VIOLET_DARK, 14,
                         bottom=False, top=False, smooth=180))
    bag = lathe([(-.27, .05), (-.255, .09), (-.19, .115), (-.12, .08), (-.09, .04), (-.06, .055), (-.045, .045)], WOOD, 11,
                smooth=180)
    bag += hoop(.042, .014, YELLOW, 8, 4).at(0, 0, -.09)
    f.put('Held.L', bag + disc_post(.055, .014, YELLOW.glossy(), 10, .004).turn(90).at(0, -.105, -.18))
    return f


def fanat():
    """Striped bobble hat, stripes on the cheeks, scarf, big foam hand."""
    f = Figure(SKIN_LIGHT, height=1.01, wide=1.06)
    f.torso(GREEN, lambda z, turn: WHITE if .10 < z < .19 else None, seams=(.10, .19))
    f.arms(GREEN)
    f.legs(TRACK, WHITE, GREEN)
    f.head(HAIR_BROWN, cheeks=False)
    hair_under_hat(f, HAIR_BROWN)
    for s in (-1, 1):
        for i, paint in enumerate((GREEN, WHITE)):
            f.put('Head', on_head(dome(.042, .013, .006, paint, 6, 1), s * 43, -16 - 7 * i, out=.002))
    hat = rings([(-.01, .285, .265), (0, .31, .29), (.07, .31, .29), (.08, .29, .27), (.14, .27, .25), (.20, .21, .20),
                 (.25, .11, .10)], GREEN, 16, bottom=False, smooth=60)
    hat.repaint(lambda c: WHITE if c.z < .075 or .14 < c.z < .20 else None)
    f.put('Head', (hat + lump(.085, .085, .08, WHITE, 9, 5).at(0, 0, .30)).turn(-7).at(0, 0, .115))
    scarf(f, GREEN, WHITE)
    foam = plate(soften([(-.12, -.10), (.12, -.10), (.13, .10), (.055, .12), (.055, .34), (-.035, .34), (-.05, .12),
                         (-.19, .13), (-.19, .05), (-.12, .02)]), .09, YELLOW, .02)
    foam += cutout(star(.06), GREEN).at(0, 0, .048)
    hold(f, 'R', foam.scale(1.45).turn(90).at(-.03, -.02, .10))
    return f


def spy():
    """Hat with a wide brim, dark glasses, trench coat with its collar up, case."""
    f = Figure(SKIN_PALE, height=1.05)
    f.torso(SAND_DARK, lambda z, turn: INK if abs(turn) < z * 60 - 8 else None)
    f.arms(SAND_DARK, SAND_DARK, INK)
    f.legs(INK, INK, INK)
    skirt(f, SAND_DARK, .29, .25, .215)
    f.head(HAIR_BLACK, mouth='flat', eyes='')
    hair_under_hat(f, HAIR_BLACK, levels=2, crown=16)   # up to the brim
    sunglasses(f)
    hat = brim(.43, .385, GREY_DARK, up=-.05)
    hat += rings([(0, .27, .25), (.11, .255, .235), (.17, .20, .19), (.15, .08, .08)], GREY_DARK, 16, bottom=False,
                 smooth=60)
    f.put('Head', (hat + band(.264, .244, .05, INK, .022)).turn(-4).at(0, -.01, .125))
    collar = rings([(.31, .165, .14), (.36, .215, .185), (.45, .245, .215), (.44, .20, .17), (.38, .15, .13)], SAND_DARK, 14,
                   start=.5, bottom=False, top=False, smooth=50)
    collar.faces = [face for face in collar.faces
                    if sum(collar.points[c].y for c in face.corners) > -.13 * len(face.corners)]
    f.put('Torso', collar)
    f.put('Torso', band(.212, .172, .05, WOOD_DARK, -.01) + box(.06, .03, .055, YELLOW.glossy(), .01).at(0, -.18, .015))
    buttons(f, WOOD_DARK, (.10, .19), (-20, 20))
    case = box(.30, .09, .22, INK, .03).at(0, 0, -.20) + box(.05, .10, .035, YELLOW, .008).at(0, 0, -.13)
    case += hoop(.05, .013, INK, 7, 4, 0, 180).turn(90).at(0, 0, -.09)
    f.put('Held.L', case.turn(z=55).turn(y=16).at(.07, 0, .02))
    return f


CHARACTERS = {
    'Rock': rock,
    'Velmor': velmor,
    'Footballer': footballer,
    'Lady': lady,
    'Grendox': grendox,
    'Fanat': fanat,
    'Zumbric': zumbric,
    'Dastrel': dastrel,
    'PirateMan': pirate,
    'Spy': spy,
}
