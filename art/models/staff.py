"""Those who are here to work."""
from dress import *
from figure import *
from furniture import bell
from paint import *
from shape import *

HEART = [(0, -.046), (.040, -.004), (.044, .020), (.026, .036), (.008, .032), (0, .020), (-.008, .032), (-.026, .036),
         (-.044, .020), (-.040, -.004)]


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


def builder_woman():
    """Yellow helmet with a pony-tail, orange vest, spanner."""
    f = Figure(SKIN_LIGHT, height=.96, wide=.97)
    f.torso(CREAM, lambda z, turn: WHITE if .05 < z < .10 else None if abs(turn) < z * 75 else ORANGE, seams=(.05, .10))
    f.arms(CREAM, CREAM)
    f.legs(NAVY, WOOD)
    f.head(HAIR_GINGER)
    hair_under_hat(f, HAIR_GINGER, hairline(34, -6, -40))
    f.put('Head', tube([(0, .24, 0), (0, .33, -.03), (0, .385, -.12), (0, .37, -.24)], [.05, .085, .085, .035],
                       HAIR_GINGER, 7))
    hard_hat(f, YELLOW.satin())
    spanner = box(.05, .03, .26, STEEL.glossy(), .012).at(0, 0, .09)
    spanner += hoop(.058, .024, STEEL.glossy(), 10, 5, -50, 230).turn(90).at(0, 0, .27)
    hold(f, 'R', spanner)
    return f


def doctor_woman():
    """Bun with a mint band, white coat with a heart, clipboard."""
    f = Figure(SKIN_DARK)
    f.torso(WHITE, lambda z, turn: TEAL if z > .2 and abs(turn) < 40 else None)
    f.arms(WHITE, WHITE)
    f.legs(TEAL_DARK, WHITE, TEAL)
    f.head(HAIR_BLACK)
    short_hair(f, HAIR_BLACK, hairline(38, -2, -40, 4))
    f.put('Head', lump(.12, .12, .11, HAIR_BLACK, 10, 5).at(0, .04, .31))
    f.put('Head', band(.085, .085, .04, MINT, .245, sides=10).at(0, .04, 0))
    skirt(f, WHITE, .25, .235, .195)
    f.put('Skirt', box(.008, .01, .22, STEEL, 0).turn(-5).at(0, -.188, -.125))
    f.put('Torso', box(.008, .01, .16, STEEL, 0).at(0, -.170, .06))
    stethoscope = [(-.105, -.05, .40), (-.10, -.13, .32), (-.06, -.178, .22), (0, -.19, .17), (.06, -.178, .22),
                   (.10, -.13, .32), (.105, -.05, .40)]
    f.put('Torso', tube(stethoscope, .013, INK, 4) + tube([(0, -.192, .17), (.01, -.2, .08)], .012, INK, 4))
    f.put('Torso', dome(.032, .032, .02, STEEL.glossy(), 8, 1).turn(90).at(.01, -.196, .06))
    f.badge(HEART, -34, .09, CORAL, .008)
    board = box(.17, .02, .23, WOOD, .01).at(0, 0, .05) + box(.14, .012, .19, WHITE, .004).at(0, -.012, .04)
    board += box(.06, .02, .03, STEEL, .006).at(0, -.015, .155)
    for i in range(3):
        board += box(.09, .006, .012, SKY, 0).at(0, -.02, .09 - .04 * i)
    hold(f, 'L', board.at(0, -.06, .02))
    return f


def cosmonaut(f, trim, hair):
    """White suit, open round helmet."""
    f.torso(WHITE)
    f.arms(WHITE, WHITE, trim)
    f.legs(WHITE, trim, INK)
    f.head(hair, ears=False)
    hair_under_hat(f, hair, hairline(40, 8, -30, 5))
    opening = face_opening(46, -12, -42, 30, 56)
    f.put('Head', shell(opening, WHITE.satin(), .062, 20, tuck=0))
    f.put('Head', tube([head_point(u, opening(u) - 1, .056) for u in (-72, -56, -46, -36, -18, 0, 18, 36, 46, 56, 72)],
                       .024, trim, 5))
    f.put('Head', both_sides(dome(.07, .07, .05, trim).turn(y=90).at(.325, 0, -.02)))
    f.put('Torso', rings([(.355, .15, .13), (.375, .215, .195), (.41, .21, .19), (.43, .15, .13)], trim, 14,
                         bottom=False, top=False, smooth=180))
    f.put('Torso', box(.38, .18, .40, STEEL, .05).at(0, .22, .20))
    f.put('Torso', cutout(star(.10), YELLOW).turn(90, 0, 180).at(0, .313, .22))
    f.put('Torso', box(.17, .05, .11, STEEL, .02).turn(-3).at(0, -.185, .17))
    for i, paint in enumerate((RED, YELLOW, GREEN)):
        f.put('Torso', dome(.018, .018, .014, paint.glowing(.3), 6, 1).turn(90).at(-.045 + .045 * i, -.210, .175))
    for side in 'LR':
        f.put('Leg.' + side, band(.093, .097, .04, SKY, -.32, sides=9))
    return f


def cosmonaut_man():
    """Open round helmet, white suit with coral trim, a star from the sky."""
    f = cosmonaut(Figure(SKIN_PALE, height=1.04, wide=1.1, belly=1.08), CORAL, HAIR_GINGER)
    hold(f, 'R', plate(star(.13), .07, YELLOW.glossy().glowing(.12), .02).turn(90).at(0, -.05, .12))
    return f


def security_woman():
    """Peaked cap over a blond pony-tail, navy uniform with a star, torch."""
    f = Figure(SKIN_LIGHT, height=.97)
    f.torso(NAVY)
    f.badge([(-.075, .07), (0, .085), (.075, .07), (0, -.06)], 0, .29, WHITE, .010)
    f.arms(NAVY, NAVY)
    f.legs(INK, DARK, INK)
    f.head(HAIR_BLOND)
    hair_under_hat(f, HAIR_BLOND, hairline(34, -6, -40))
    tail = [(0, .24, .03), (0, .35, .02), (0, .42, -.10), (0, .40, -.26), (0, .36, -.36)]
    f.put('Head', tube(tail, [.05, .095, .105, .08, .03], HAIR_BLOND, 7) + hoop(.06, .022, CORAL, 7, 3).turn(90)
          .at(0, .29, .03))
    peaked_cap(f, NAVY)
    f.put('Torso', band(.208, .168, .05, DARK, -.052) + box(.07, .03, .055, YELLOW.glossy(), .01).at(0, -.175, -.003))
    f.badge(star(.05), 28, .22, YELLOW.glossy())
    for side in 'LR':
        f.put('UpperArm.' + side, band(.068, .068, .022, YELLOW, -.07, .008, 9))
    torch = disc_post(.035, .20, YELLOW.satin(), 9).at(0, 0, -.08) + lathe([(.10, .035), (.16, .062), (.20, .062)], INK, 10)
    hold(f, 'R', torch + disc_post(.05, .012, LAMP, 10, .004).at(0, 0, .195))
    return f


def politician(f, suit, hand):
    f.arms(suit, suit)
    f.torso(suit, lambda z, turn: WHITE if abs(turn) < z * 70 - 4 else None)
    f.put('Torso', both_sides(tube([(.045, -.135, .36), (.03, -.17, .24), (.006, -.186, .13)], .012, suit, 4)))
    sash(f, RED)
    f.put('Torso', dome(.042, .042, .02, YELLOW.glossy(), 8, 1).turn(90).at(-.13, -.165, .04))
    papers = box(.18, .012, .24, WHITE, 0).turn(y=6).at(.012, .012, .07) + box(.18, .02, .24, CREAM, .004).at(0, 0, .06)
    for i in range(3):
        papers += box(.11, .006, .014, GREY, 0).at(0, -.011, .12 - .045 * i)
    hold(f, hand, papers.at(0, -.06, .02))


def politic_man():
    """Neat grey hair, dark suit with a red sash, papers."""
    f = Figure(SKIN_LIGHT, height=1.06, wide=1.08, belly=1.06)
    politician(f, INK, 'L')
    f.legs(INK, DARK, INK)
    f.put('Torso', tube([(0, -.135, .35), (0, -.165, .26), (0, -.185, .16)], [.014, .022, .026], RED, 5))
    f.head(HAIR_GREY, mouth='smile')
    short_hair(f, HAIR_GREY, hairline(40, 2, -36, 10), peak=.03)
    f.put('Head', on_head(lump(.17, .07, .05, HAIR_GREY, 9, 5), -8, 50, 8, .03))
    return f


def politic_woman():
    """Grey hair put up in a roll, light blue costume with a red sash, papers."""
    f = Figure(SKIN_PALE, height=.99)
    politician(f, SKY, 'L')
    f.legs(SKIN_PALE, INK, INK)
    skirt(f, SKY, .26, .225, .195)
    f.head(HAIR_GREY)
    short_hair(f, HAIR_GREY, hairline(38, -6, -40, -10))
    f.put('Head', lump(.27, .23, .12, HAIR_GREY, 12, 6).turn(10).at(0, .05, .235))
    f.put('Head', both_sides(lump(.028, .028, .028, YELLOW.glossy(), 6, 4).at(.30, -.02, -.08)))
    f.put('Torso', join(lump(.02, .02, .02, WHITE.glossy(), 5, 3).at(.115 * sin(radians(a)), -.115 * cos(radians(a)) - .02, .375)
                        for a in range(-75, 90, 25)))
    return f


def receptionist(f):
    """Small round cap, coral neckerchief, teal uniform, bell."""
    f.torso(TEAL)
    f.arms(TEAL, TEAL, WHITE)
    cap = rings([(0, .175, .165), (.10, .185, .175), (.115, .16, .15)], TEAL, 14, bottom=False, smooth=40)
    cap += band(.175, .165, .035, YELLOW, .012) + dome(.03, .03, .03, YELLOW, 6).at(0, 0, .115)
    f.put('Head', cap.turn(-4, 12).at(.05, -.01, .245))
    neckerchief(f, CORAL)
    hold(f, 'R', bell().scale(1.25).at(0, -.06, .03))


def reception_female():
    f = Figure(SKIN_BROWN, height=.98)
    receptionist(f)
    f.legs(SKIN_BROWN, CORAL, INK)
    skirt(f, TEAL, .25, .225, .195, YELLOW)
    f.head(HAIR_BLACK)
    short_hair(f, HAIR_BLACK, hairline(38, -6, -42, 8))
    f.put('Head', lump(.125, .11, .12, HAIR_BLACK, 9, 6).at(0, .28, -.04))
    f.put('Head', hoop(.085, .022, CORAL, 9, 4).turn(90).at(0, .255, -.04))
    buttons(f, YELLOW, (.07, .16, .25))
    return f


def reception_man():
    f = Figure(SKIN_PALE, height=1.04)
    receptionist(f)
    f.legs(TEAL_DARK, INK, INK)
    f.head(HAIR_BROWN)
    short_hair(f, HAIR_BROWN, hairline(40, 4, -34, -8))
    buttons(f, YELLOW, (.05, .13, .21, .29), (-28, 28))
    f.put('Torso', both_sides(box(.11, .12, .03, YELLOW, .012).turn(y=18).at(.165, 0, .375)))
    return f


def builder_man():
    """Yellow helmet, full beard, orange vest, spade."""
    f = Figure(SKIN_PALE, height=1.06, wide=1.16, belly=1.1)
    f.torso(TRACK, lambda z, turn: WHITE if .05 < z < .10 else None if abs(turn) < z * 75 else ORANGE, seams=(.05, .10))
    f.arms(TRACK, TRACK, YELLOW)
    f.legs(TRACK, WOOD)
    f.head(HAIR_BROWN, mouth=None)
    hair_under_hat(f, HAIR_BROWN)
    f.put('Head', on_head(dome(.20, .12, .06, HAIR_BROWN, 10), 0, -46))
    moustache(f, HAIR_BROWN, .07, .03, 13, -24, 16)
    hard_hat(f, YELLOW.satin())
    spade = tube([(0, 0, -.26), (0, 0, .28)], .018, WOOD_LIGHT, 6) + box(.13, .03, .03, INK, .01).at(0, 0, -.27)
    blade = plate(soften([(-.085, 0), (.085, 0), (.085, .14), (0, .21), (-.085, .14)]), .022, STEEL.glossy(), .008)
    hold(f, 'L', spade + blade.turn(90).at(0, 0, .26))
    return f


def doctor_man():
    """Mint cap and scrubs, glasses, thermometer."""
    f = Figure(SKIN_LIGHT, height=1.04)
    f.torso(MINT, lambda z, turn: WHITE if abs(turn) > 50 else None)
    f.arms(WHITE, WHITE)
    f.legs(MINT, WHITE, GREEN_DARK)
    coat = rings([(-.24, .20, .16), (-.25, .235, .195), (0, .215, .175), (.05, .196, .155), (0, .19, .15),
                  (-.24, .20, .16)], WHITE, 16, start=.5, top=False, bottom=False, smooth=60)
    coat.faces = [face for i, face in enumerate(coat.faces) if not 9 <= i % 16 <= 13]    # open in front
    f.put('Skirt', coat)
    f.head(HAIR_GINGER)
    hair_under_hat(f, HAIR_GINGER)
    cap = rings([(0, .29, .268), (.06, .30, .28), (.14, .27, .25), (.19, .16, .15)], MINT, 14, bottom=False, smooth=180)
    f.put('Head', (cap + band(.286, .264, .045, GREEN_DARK, 0)).turn(-8).at(0, 0, .11))
    for s in (-1, 1):
        f.put('Head', on_head(hoop(.068, .0095, INK, 10, 4), s * 25, -2, out=.02))
    f.put('Head', line_on_head([(-11, 0), (11, 0)], .009, INK, .022, 4))
    f.badge(HEART, 0, .17, CORAL, .008)
    stick = disc_post(.034, .30, WHITE, 9).at(0, 0, -.08) + lump(.05, .05, .05, RED, 8, 5).at(0, 0, -.09)
    hold(f, 'R', stick + box(.02, .012, .18, RED, 0).at(0, -.033, .05))
    return f


def cosmonaut_woman():
    """Open round helmet with two aerials, white suit with violet trim, flag with a star."""
    f = cosmonaut(Figure(SKIN_DARK, height=.98), VIOLET, HAIR_BLACK)
    f.put('Head', both_sides(tube([(.13, .02, .29), (.19, .02, .42)], .014, STEEL, 4)
                             + lump(.038, .038, .038, YELLOW.glossy(), 6, 4).at(.20, .02, .44)))
    flag = tube([(0, 0, -.10), (0, 0, .42)], .014, STEEL, 5) + box(.24, .016, .16, VIOLET, .004).at(.13, 0, .33)
    for turn in (0, 180):
        flag += cutout(star(.055), YELLOW).turn(90).at(0, -.0095, 0).turn(z=turn).at(.13, 0, .33)
    hold(f, 'L', flag)
    return f


CHARACTERS = {
    'PoliticMan': politic_man,
    'PoliticWoman': politic_woman,
    'SecurityMan': security_man,
    'SecurityWoman': security_woman,
    'ReceptionFemale': reception_female,
    'ReceptionMan': reception_man,
    'BuilderMan': builder_man,
    'BuilderWoman': builder_woman,
    'CosmonautMan': cosmonaut_man,
    'CosmonautWoman': cosmonaut_woman,
    'DoctorMan': doctor_man,
    'DoctorWoman': doctor_woman,
}
