"""People from everywhere. Where they come from shows in their dress and trade."""
from clothes import straw_hat
from dress import *
from figure import *
from luggage import camera, drum, umbrella
from paint import *
from shape import *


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
    neckerchief(f, RED)
    bread = tube([(0, 0, -.16), (0, 0, -.08), (0, 0, .10), (0, 0, .30), (0, 0, .38)], [.03, .048, .052, .048, .03],
                 WOOD, 9)
    for i in range(4):
        bread += box(.07, .016, .026, CREAM, .006).turn(y=30).at(0, -.047, .09 * i)
    hold(f, 'L', bread)
    return f


def egyptian():
    """Headcloth in blue and gold stripes, golden collar, scroll."""
    f = Figure(SKIN_BROWN, height=1.01)
    f.torso(WHITE)
    f.arms(None)
    f.legs(SKIN_BROWN, YELLOW, WOOD)
    skirt(f, WHITE, .24, .225, .195, YELLOW)
    f.head(HAIR_BLACK)
    cloth = shell(hairline(40, -14, -50), YELLOW, .055, 16, 5)
    for i, face in enumerate(cloth.faces):
        face.paint = BLUE if i // 16 % 2 else YELLOW
    f.put('Head', cloth)
    lappet = rings([(-.062 * i, .062 + .004 * i, .034, 0, 4) for i in range(6)][::-1], YELLOW, 8, smooth=60)
    for i, face in enumerate(lappet.faces):
        face.paint = BLUE if i // 8 % 2 else YELLOW
    f.put('Head', both_sides(lappet.turn(-8, -4).at(.25, -.09, -.03)))
    f.put('Head', on_head(dome(.035, .055, .03, CORAL, 6, 1), 0, 44, out=.05))
    collar = rings([(.235, .205, .175), (.25, .212, .18), (.31, .205, .172), (.37, .165, .14), (.41, .11, .09)], YELLOW,
                   16, bottom=False, top=False, smooth=180)
    f.put('Torso', collar.repaint(lambda c: BLUE if .26 < c.z < .32 else None))
    f.put('Torso', band(.216, .176, .05, BLUE, -.01))
    for side in 'LR':
        f.put('LowerArm.' + side, band(.06, .06, .05, YELLOW, -.13, sides=9))
    scroll = disc_post(.05, .30, CREAM, 10, .008).at(0, 0, -.10) + disc_post(.028, .42, WOOD_DARK, 8, .008).at(0, 0, -.16)
    hold(f, 'R', scroll + disc_post(.055, .05, CORAL, 10, .008).at(0, 0, .03))
    return f


def russian():
    """Fur hat with ear flaps, red scarf, golden samovar."""
    f = Figure(SKIN_PALE, height=1.03, wide=1.12, belly=1.08)
    f.torso(CREAM)
    f.arms(CREAM, CREAM, RED)
    f.legs(INK, RED, RED)
    skirt(f, CREAM, .14, .268, .215, HAIR_BROWN)
    f.head(HAIR_BROWN)
    hair_under_hat(f, HAIR_BROWN)
    fur = HAIR_BROWN._replace(roughness=.8)
    hat = rings([(-.02, .29, .27), (0, .335, .315), (.09, .345, .325), (.13, .29, .27)], fur, 16, bottom=False,
                top=False, smooth=180)
    hat += rings([(.11, .30, .28), (.19, .285, .265), (.235, .17, .16)], WOOD, 16, bottom=False, smooth=180)
    f.put('Head', hat.turn(-5).at(0, 0, .115))
    f.put('Head', both_sides(lump(.055, .10, .15, fur, 8, 5).at(.305, .01, -.03)))
    scarf(f, RED)
    f.put('Torso', band(.259, .192, .05, RED, -.01))
    gold = YELLOW.glossy()
    pot = lathe([(-.13, .07), (-.11, .075), (-.09, .04), (-.06, .06), (.02, .105), (.10, .105), (.14, .06), (.16, .05),
                 (.19, .06), (.20, .04)], gold, 12, smooth=60)
    pot += both_sides(hoop(.05, .014, gold, 7, 4, -90, 90).turn(90).at(.10, 0, .07))
    pot += tube([(0, -.09, .0), (0, -.15, -.005), (0, -.155, -.04)], .016, gold, 5)
    hold(f, 'L', pot.at(0, -.10, 0))
    return f


def korean():
    """Red stunt helmet with a star stripe, striped racing suit, chequered flag."""
    f = Figure(SKIN_PALE, height=.99)
    f.torso(RED, lambda z, turn: WHITE if 34 < abs(turn) < 60 else None)
    f.arms(RED, WHITE, INK)
    f.legs(RED, WHITE, INK)
    f.head(HAIR_BLACK, ears=False)
    hair_under_hat(f, HAIR_BLACK, hairline(40, 8, -30, 5))
    opening = face_opening(30, -22, -42, 44, 60)
    helmet = shell(opening, RED.glossy(), .065, 20, tuck=0)
    f.put('Head', helmet.repaint(lambda c: WHITE if abs(c.x) < .10 and c.z > .1 else None))
    shade = rings([(0, .27, .10, -.26), (.02, .29, .13, -.27), (.04, .26, .10, -.25)], INK.glossy(), 14, smooth=180)
    f.put('Head', shade.turn(-14).at(0, .04, .12))
    f.put('Head', both_sides(dome(.05, .05, .03, YELLOW, 8, 1).turn(y=90).at(.335, 0, .04)))
    f.badge(star(.10), 180, .20, YELLOW)
    f.put('Torso', band(.213, .172, .05, INK, -.01))
    neckerchief(f, INK)
    flag = tube([(0, 0, -.10), (0, 0, .42)], .014, WOOD_LIGHT, 5)
    for x in range(4):
        for z in range(3):
            flag += box(.07, .016, .07, INK if (x + z) % 2 else WHITE, 0).at(.045 + .07 * x, -.02 * x * (x - 3) * .4,
                                                                            .21 + .07 * z)
    hold(f, 'L', flag)
    return f


def englishman():
    """Bowler, tweed with a yellow waistcoat, umbrella."""
    f = Figure(SKIN_PALE, height=1.05)
    f.torso(WOOD, lambda z, turn: YELLOW if abs(turn) < 24 and z < .28 else WHITE if abs(turn) < 24 else
            WOOD_DARK if round(turn / 22.5) % 3 == 0 else None, seams=(.28,))
    f.arms(WOOD, WOOD)
    f.legs(WOOD_DARK, INK, INK)
    f.head(HAIR_GINGER, mouth='smile')
    hair_under_hat(f, HAIR_GINGER)
    moustache(f, HAIR_GINGER, .072, .024, 12, -22, -10)
    hat = brim(.365, .335, INK, up=.05) + rings([(0, .272, .252), (.09, .275, .255), (.17, .225, .205), (.21, .11, .10)],
                                              INK, 16, bottom=False, smooth=180)
    f.put('Head', (hat + band(.268, .248, .04, VIOLET, .025)).turn(-6).at(0, 0, .125))
    f.put('Torso', both_sides(dome(.045, .026, .03, VIOLET, 7).turn(90).at(.045, -.128, .375)))
    buttons(f, INK, (.03, .11, .19))
    hold(f, 'R', umbrella().repaint(lambda c: VIOLET if c.z < .56 and abs(c.x) + abs(c.y) > .03 else None)
         .scale(.95).turn(180).at(0, 0, .50))
    return f


def italian():
    """Tall white chef's hat, coral neckerchief, ladle."""
    f = Figure(SKIN_LIGHT, height=1.02, wide=1.14, belly=1.16)
    f.torso(WHITE)
    f.arms(WHITE, WHITE)
    f.legs(GREY_DARK, INK, INK)
    skirt(f, CORAL, .22, .262, .225)
    f.put('Torso', band(.282, .203, .06, CORAL, -.02))
    f.head(HAIR_BLACK)
    hair_under_hat(f, HAIR_BLACK)
    moustache(f, HAIR_BLACK, .060, .022, 11, -22, -14)
    hat = rings([(0, .272, .252), (.15, .282, .262), (.17, .33, .31), (.25, .375, .355), (.33, .34, .32), (.37, .16, .15)],
                WHITE, 16, bottom=False, smooth=50)
    f.put('Head', hat.turn(-6, 5).at(0, 0, .12))
    neckerchief(f, CORAL)
    buttons(f, CORAL, (.10, .18, .26), (-20, 20))
    ladle = tube([(0, 0, -.12), (0, 0, .26)], .017, STEEL.glossy(), 6)
    ladle += lathe([(-.06, .03), (-.045, .06), (0, .085), (0, .07), (-.03, .045)], STEEL.glossy(), 12).turn(80) \
        .at(0, -.03, .31)
    hold(f, 'R', ladle)
    return f


def african():
    """Round cap and long tunic in orange, green and yellow, drum."""
    f = Figure(SKIN_DARK, height=1.03)

    def weave(c, bottom):
        row = int((c.z - bottom) / .05)
        return (GREEN_DARK, YELLOW, GREEN_DARK)[row] if row < 3 else None
    f.torso(ORANGE, lambda z, turn: GREEN_DARK if abs(turn) < 12 and z > .17 else YELLOW if abs(turn) < 35 and z > .17
            else None, seams=(.17,))
    f.arms(ORANGE, ORANGE)
    f.legs(GREEN_DARK, WOOD)
    skirt(f, ORANGE, .27, .245, .21, GREEN_DARK)
    f.put('Skirt', band(.242, .208, .035, YELLOW, -.22, .006, 16))
    f.head(HAIR_BLACK)
    hair_under_hat(f, HAIR_BLACK)
    cap = rings([(0, .285, .265), (.05, .285, .265), (.10, .28, .26), (.15, .27, .25), (.175, .20, .19)], ORANGE, 16,
                bottom=False, smooth=40)
    f.put('Head', cap.repaint(lambda c: weave(c, 0)).scale(1.08).turn(-7).at(0, 0, .11))
    for side in 'LR':
        f.put('LowerArm.' + side, band(.06, .06, .035, GREEN_DARK, -.14, sides=9))
    f.put('Held.L', drum().scale(.85).at(0, 0, -.16).turn(20, 24).at(.08, -.10, 0))
    f.pose['UpperArm.L'], f.pose['LowerArm.L'] = (0, -30, 0), (-20, 0, 0)
    return f


def american():
    """Red baseball cap, denim jacket, skateboard."""
    f = Figure(SKIN_LIGHT, height=.99)
    f.torso(TRACK, lambda z, turn: WHITE if abs(turn) < 24 + z * 30 else None)
    f.arms(TRACK, TRACK)
    f.legs(SAND_DARK, RED)
    f.head(HAIR_BLOND)
    hair_under_hat(f, HAIR_BLOND, hairline(34, -8, -44))
    visor_cap(f, RED, WHITE)
    f.put('Torso', band(.208, .168, .04, INK, -.055))
    f.badge(star(.10), 180, .20, RED)
    f.badge(star(.07), 0, .18, RED)
    board = plate(soften([(-.085, -.33), (.085, -.33), (.085, .33), (-.085, .33)], 2), .03, YELLOW.satin(), .01)
    for y in (-.19, .19):
        board += box(.13, .035, .03, STEEL, .006).at(0, y, -.03)
        board += both_sides(disc_post(.034, .035, CORAL, 8, .008).turn(y=90).at(.05, y, -.045))
    f.put('Held.L', board.turn(90).turn(y=14).at(.10, .02, -.04))
    return f


CHARACTERS = {
    'Tourist': tourist,
    'Egyptian': egyptian,
    'Russian': russian,
    'Korean': korean,
    'Englishman': englishman,
    'Italian': italian,
    'African': african,
    'American': american,
    'French': french,
}
