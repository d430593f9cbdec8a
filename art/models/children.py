"""Children: smaller, with larger heads, each in one bright colour."""
from dress import *
from figure import *
from luggage import teddy
from paint import *
from shape import *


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


def girl_with_plaits():
    """Ginger plaits, sky-blue dress, teddy."""
    f = Figure(SKIN_PALE, height=.78, head=1.12)
    f.torso(SKY)
    f.arms(SKY)
    f.legs(WHITE, BLUE, WHITE)
    skirt(f, SKY, .25, .265, .235, WHITE)
    f.head(HAIR_GINGER)
    short_hair(f, HAIR_GINGER, hairline(38, -4, -40, 6))
    for s in (-1, 1):
        plait(f, HAIR_GINGER, s, BLUE)
    f.put('Held.L', teddy().scale(.62).at(.02, -.06, -.22))
    return f


def girl_with_bow():
    """Black bob with a large violet bow, violet dungarees, balloon."""
    f = Figure(SKIN_PALE, height=.77, head=1.12)
    f.torso(WHITE, lambda z, turn: VIOLET if z < .2 else None, seams=(.2,))
    f.arms(WHITE)
    f.legs(VIOLET, VIOLET_DARK, WHITE)
    f.head(HAIR_BLACK)
    short_hair(f, HAIR_BLACK, hairline(28, -30, -42))
    bow = lump(.125, .05, .085, VIOLET, 8, 5).turn(y=-24).at(.115, 0, .03)
    f.put('Head', (both_sides(bow) + lump(.05, .06, .05, VIOLET_DARK, 7, 4)).at(0, 0, .31))
    balloon = tube([(0, 0, -.05), (-.08, 0, .30), (-.24, 0, .72)], .009, WHITE, 4)
    balloon += (lump(.17, .17, .20, PINK.glossy(), 12, 8).at(0, 0, .19) + lump(.03, .03, .02, PINK, 5, 3)) \
        .turn(y=-18).at(-.24, 0, .72)
    f.put('Held.R', balloon.turn(36, -22))
    f.pose['LowerArm.R'] = (-36, 0, 0)
    return f


def boy():
    """Green cap worn backwards, green shirt with a star, toy plane."""
    f = Figure(SKIN_BROWN, height=.79, head=1.12)
    f.torso(GREEN)
    f.badge(star(.09), 0, .17, YELLOW)
    f.arms(GREEN)
    f.legs(INK, YELLOW, short=True)
    f.head(HAIR_BLACK)
    hair_under_hat(f, HAIR_BLACK)
    visor_cap(f, GREEN, YELLOW, 180)
    plane = lump(.055, .19, .055, RED.satin(), 9, 6) + box(.46, .10, .022, WHITE, .01).at(0, -.02, .01)
    plane += box(.18, .06, .018, WHITE, .008).at(0, .15, .01) + box(.02, .07, .10, YELLOW, .008).at(0, .155, .06)
    hold(f, 'R', plane.turn(-90).turn(z=160).at(-.05, -.08, .10))
    return f


CHARACTERS = {
    'Girl1': girl,
    'Girl2': girl_with_plaits,
    'Girl3': girl_with_bow,
    'Boy1': boy,
}
