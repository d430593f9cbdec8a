"""The passenger's puppy, who sits in its basket under the tray and hopes for a bite. It looks up, towards -y."""
from math import pi, sin

from paint import *
from shape import *

FUR, PATCH = Paint('#F6C478'), Paint('#B8703A')


def basket():
    wall = lathe([(0, .62), (.1, .74), (.3, .78)], TEAL_DARK, 24, bottom=False, top=False)
    rim = hoop(.72, .14, TEAL, 24, 8).repaint(
        lambda c: CREAM if int(math.degrees(math.atan2(c.y, c.x)) // 15) % 3 == 0 else None)
    return (wall + rim.at(0, 0, .3) + dome(.68, .68, .14, CORAL, 16).at(0, 0, .14)).scale(1.12, .92, 1)


def body():
    trunk = lump(.34, .36, .42, FUR, 14, 8).at(0, .05, .55) + lump(.2, .12, .26, CREAM).at(0, -.22, .58)
    side = lump(.17, .24, .17, FUR).at(.3, .02, .33) + tube([(.18, -.18, .66), (.22, -.5, .5)], .1, FUR, 8)
    return trunk + both_sides(side + lump(.125, .15, .1, CREAM).at(.23, -.62, .49))


def head():
    eye = dome(.056, .08, .03, INK.glossy(), 10, 3) + dome(.02, .025, .008, WHITE.glowing(.4), 6, 1).at(.012, .03, .025)
    side = eye.turn(80, 0, 22).at(.175, -.345, .08) + dome(.06, .04, .012, CHEEK).turn(100, 0, 42).at(.3, -.275, -.06)
    side += lump(.125, .12, .1, CREAM).at(.075, -.35, -.1)
    whole = lump(.44, .38, .37, FUR, 18, 12) + both_sides(side) + lump(.075, .05, .052, INK.glossy()).at(0, -.46, -.03)
    return whole + lump(.065, .035, .11, CORAL.satin()).turn(-20).at(0, -.39, -.23)


def puppy():
    def begging(share):
        turn = 2 * pi * share
        flap = 7 * sin(6 * turn)
        return {'Head': Move((0, 0, .012 * sin(12 * turn)), (0, 14 * sin(turn), 0)),
                'LeftEar': Move(turn=(0, flap, 0)), 'RightEar': Move(turn=(0, -flap, 0)),
                'Tail': Move(turn=(0, 24 * sin(10 * turn), 0))}

    ear = lump(.13, .16, .27, PATCH).at(0, 0, -.2)
    tail = tube([(0, 0, 0), (.16, .03, .08), (.28, .04, .25), (.3, .04, .42)], [.07, .075, .07, .045], PATCH, 8)
    whole = Assembly(basket() + body()).add('Head', (0, -.02, 1.08), head(), (-48, 0, 0))
    whole.add('LeftEar', (.36, 0, .24), ear, (0, -28, 0), 'Head').add('RightEar', (-.36, 0, .24), ear.copy(), (0, 28, 0), 'Head')
    return whole.add('Tail', (.36, .12, .42), tail, (0, 28, 0)).clip('Beg', 4, begging)


MODELS = {'Puppy': puppy}
