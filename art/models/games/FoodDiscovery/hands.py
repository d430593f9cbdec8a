"""Gloved hands of the cabin crew. The scene shows them at a tenth of this size."""
from paint import *
from shape import *

GLOVE = WHITE


def finger(points, radius=.062):
    return tube(points, radius, GLOVE, 7)


def cuff(length):
    """Begins at the wrist, and runs up z."""
    band = lathe([(0, .13), (.02, .185), (.09, .195), (.11, .17)], CORAL, 12)
    return band + lathe([(.1, .175), (length - .03, .2), (length, .16)], TEAL, 12)


def pointing_glove(swell=0):
    hand = finger([(0, -.05, 0), (0, -.25, .01), (.01, -.48, .02)], [radius + swell for radius in (.06, .066, .075)])
    hand += lump(.22 + swell, .22 + swell, .135 + swell, GLOVE, 12, 7).at(.11, -.56, 0)
    for x, y in ((.115, -.36), (.215, -.39), (.295, -.45)):
        hand += finger([(x, y - .1, .02), (x, y, .01), (x, y + .01, -.08)], .058 + swell)
    return hand + finger([(-.02, -.62, -.02), (-.14, -.5, -.04), (-.16, -.39, -.06)], .062 + swell)


def pointing_hand():
    """The tip of its finger is the origin, and points along +y. A larger glove, inside out, is its dark outline."""
    outline = pointing_glove(.026)
    for face in outline.faces:
        face.corners, face.paint = face.corners[::-1], INK
    return pointing_glove() + outline + cuff(.2).turn(90).at(.11, -.72, 0)


def carrying_hand():
    """Pinches a rim at the origin, thumb on top. In the game its arm runs along +x."""
    hand = lump(.2, .2, .11, GLOVE, 12, 7).at(-.24, 0, -.05)
    for y, reach in ((-.14, .07), (-.045, .14), (.05, .15), (.14, .09)):
        hand += finger([(-.14, y, -.08), (reach, y * 1.15, -.09)], .052)
    hand += finger([(-.26, .08, 0), (-.13, .07, .1), (.03, .04, .08)])
    return hand + cuff(3.2).turn(y=-90).at(-.38, 0, -.04)


def gripping_hand():
    """Closed round an upright bottle of radius 0.2 at the origin. In the game its arm runs along -x."""
    hand = lump(.13, .19, .23, GLOVE, 12, 7).at(.29, 0, 0)
    for z in (-.16, -.055, .05, .155):
        hand += hoop(.24, .054, GLOVE, 4, 6, -135, -10).at(0, 0, z)
    hand += hoop(.245, .062, GLOVE, 4, 6, 10, 110).at(0, 0, .13)
    return hand + cuff(3.2).turn(y=90).at(.37, 0, 0)


MODELS = {
    'PointingHand': pointing_hand,
    'CarryingHand': carrying_hand,
    'GrippingHand': gripping_hand,
}
