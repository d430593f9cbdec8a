"""Souvenirs that are buildings and monuments, each painted in its owner's colours."""
from paint import *
from shape import *

from .trunks import block, on_front


def square(profile, paint):
    """A four-sided body through (height, half width) pairs."""
    return sheet([[(x * half, y * half, z) for x, y in ((1, -1), (1, 1), (-1, 1), (-1, -1))] for z, half in profile],
                 paint, smooth=20)


def arch(width, height, paint):
    """A flat opening with a round top, standing on the origin."""
    r = width / 2
    return cutout([(-r, 0), (r, 0)]
                  + [(r * cos(radians(a)), height - r + r * sin(radians(a))) for a in range(0, 181, 45)],
                  paint)


def face(paint, size):
    eye = cutout(circle(.13, 6), INK).scale(1, 1.4, 1).at(.38, .12, .03)
    eye += cutout(circle(.14, 6), CHEEK).at(.58, -.28, .03)
    smile = cutout([(-.22, -.35), (-.12, -.52), (.12, -.52), (.22, -.35)], MOUTH).at(0, 0, .03)
    return (plate(circle(1, 12), .3, paint, .1, back=False).at(0, 0, -.15) + both_sides(eye) + smile).scale(size)


def sarcophagus():
    heights = (0, .08, .17, .26, .35, .44, .53, .60, .67, .74, .81, .87, .90)
    widths = (.20, .17, .18, .20, .225, .25, .27, .26, .25, .235, .20, .14, .06)
    body = rings([(z, w, .06 + w * .4, 0, 3) for z, w in zip(heights, widths)], YELLOW.glossy(), 12, smooth=60)
    for i, side in enumerate(body.faces[:144]):
        side.paint = BLUE.satin() if i // 12 % 2 else side.paint
    arms = both_sides(tube([(.24, -.10, .40), (.10, -.17, .42), (-.07, -.18, .50)], .04, ORANGE, 5))
    return body + arms + on_front(face(SKIN_BROWN, .125), 0, .70, -.175) \
        + lump(.035, .03, .05, CORAL, 6, 4).at(0, -.13, .85) \
            + box(.26, .14, .09, YELLOW.glossy(), .03).at(0, -.13, .045)


def big_ben():
    tower = standing_box(.56, .44, .09, WOOD_DARK, .025) + square([(.08, .17), (.42, .15), (.46, .21)], WOOD)
    tower += standing_box(.44, .42, .36, WOOD.satin(), .03).at(0, 0, .44)
    tower += square([(.79, .235), (.83, .235), (.95, .10), (1.0, .085), (1.1, .01)], VIOLET.satin())
    clock = cutout(circle(.17, 16), YELLOW) + cutout(circle(.135, 16), WHITE).at(0, 0, .004)
    clock += block(.03, .12, INK, 0, .045, .008) + block(.10, .03, INK, .035, 0, .008)
    tower += on_front(clock, 0, .62, -.214)
    return tower + join(on_front(arch(.055, .24, YELLOW), x, .13, -.172) for x in (-.09, 0, .09))


def coliseum():
    """Three rings of arches; the upper ones are broken off in front."""
    whole = lathe([(0, .46), (.06, .46)], CORAL.satin(), 16, bottom=False)
    whole += lathe([(.06, .42), (.28, .42)], WHITE, 16, top=False, bottom=False)
    whole += lathe([(.28, .44), (.32, .44), (.32, .33), (.18, .22)], CORAL, 16, bottom=False)
    for level, (first, last) in enumerate(((8, 16), (-2, 9), (1, 7))):
        foot = .06 + .25 * level
        for i in range(first, last + 1):
            opening = on_front(arch(.095, .17, CORAL_DARK), 0, foot + .02, 0)
            # At the back, the camera sees the inside.
            piece = opening.turn(z=180).at(0, -.336, 0) if 0 < i < 8 else opening.at(0, -.424, 0)
            if level:
                piece += standing_box(.17, .08, .21, WHITE, 0).at(0, -.38, foot)
                piece += standing_box(.18, .11, .04, CORAL, 0).at(0, -.385, foot + .21)
            whole += piece.turn(z=90 + 22.5 * i)
    return whole.scale(1, .66, 1)


def statue():
    """On a denim plinth with a red star."""
    copper = Paint('#5FD0B0', .4)
    whole = standing_box(.54, .42, .22, TRACK.satin(), .03) + standing_box(.58, .46, .05, RED, .015).at(0, 0, .21)
    whole += on_front(cutout(star(.095), WHITE) + cutout(star(.06), RED).at(0, 0, .004), 0, .105, -.214)
    whole += lathe([(.25, .18), (.45, .14), (.58, .125), (.63, .06)], copper, 9, smooth=30)
    whole += lump(.125, .115, .115, copper, 9, 6).at(0, 0, .72)
    whole += both_sides(dome(.016, .024, .01, INK, 5, 1).turn(80).at(.045, -.11, .73))
    for turn in range(-64, 65, 32):
        whole += lathe([(.09, .04), (.22, .006)], copper, 4).turn(y=turn).at(0, -.03, .73)
    whole += tube([(-.10, 0, .55), (-.24, 0, .64), (-.28, 0, .80)], .045, copper, 5)
    whole += lathe([(.78, .03), (.87, .075)], YELLOW.glossy(), 7).at(-.28, 0, 0)
    whole += lathe([(.87, .04), (.92, .06), (1.02, .005)], RED.glowing(.3), 7).at(-.28, 0, 0)
    return whole + box(.14, .05, .19, WHITE, .012).turn(y=15).at(.14, -.11, .50)


def eiffel_tower():
    """In a sailor's stripes, with a beret."""
    heights = (.26, .33, .40, .47, .54, .62, .70, .78, .88)
    tower = square([(z, .035 + .15 * ((.88 - z) / .62) ** 2) for z in heights], BLUE.satin())
    for i, side in enumerate(tower.faces[:32]):
        side.paint = WHITE if i // 4 % 2 else side.paint
    leg = tube([(.29, .22, .03), (.14, .12, .26)], [.07, .055], BLUE.satin(), 5)
    tower += both_sides(leg + leg.copy().scale(1, -1, 1))
    tower += hoop(.19, .025, WHITE, 7, 4, 10, 170).turn(80).at(0, -.18, .03)
    tower += box(.48, .44, .055, RED.satin(), .015).at(0, 0, .27) + box(.26, .26, .045, RED.satin(), .012).at(0, 0, .52)
    beret = lump(.13, .13, .045, RED, 9, 4) + tube([(0, 0, .03), (0, 0, .075)], .014, RED, 4)
    return tower + beret.turn(y=14).at(.01, 0, .89)


def hard_hat():
    paint = YELLOW.satin()
    return dome(.13, .13, .13, paint, 10, 3) + disc_post(.17, .025, paint, 10, .008).at(0, -.02, -.02)


def house(wall, trim, tool):
    """Under an orange roof, with a builder's helmet on top and the builder's tool beside the door."""
    whole = on_front(plate([(-.33, 0), (.33, 0), (.33, .40), (0, .64), (-.33, .40)], .42, wall, .02), 0, 0, 0)
    whole += both_sides(box(.52, .50, .07, ORANGE.satin(), .025).turn(y=36).at(.195, 0, .535))
    whole += on_front(arch(.17, .28, trim), -.13, .01, -.214) + on_front(cutout(circle(.07, 10), trim), 0, .43, -.214)
    return whole + hard_hat().turn(y=8).at(0, -.04, .70) + on_front(tool.turn(z=-12), .17, .02, -.24)


def spade():
    blade = plate(soften([(-.085, .2), (.085, .2), (.085, .06), (0, -.02), (-.085, .06)]), .03, STEEL.glossy(), .008)
    return blade + box(.04, .24, .03, WOOD_LIGHT, .01).at(0, .29, 0) + box(.13, .035, .035, INK, .01).at(0, .41, 0)


def spanner():
    return box(.06, .26, .03, GREY_DARK, .012).at(0, .13, 0) + hoop(.065, .028, GREY_DARK, 7, 4, 130, 410).at(0, .31, 0)


LANDMARKS = {
    'Sarcophagus': sarcophagus,
    'BigBen': big_ben,
    'Coliseum': coliseum,
    'StatueLiberty': statue,
    'EiffelTower': eiffel_tower,
    'HouseMan': lambda: house(TRACK, YELLOW, spade()),
    'HouseWoman': lambda: house(CREAM, NAVY, spanner()),
}
