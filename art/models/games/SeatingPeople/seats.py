"""The seats. They are seen from the front. Cushions are .48 high."""
from paint import *
from shape import *

GOLD = YELLOW.glossy()


def seat(width):
    """A high back with a soft pad, a pale cushion, and two arms on white sides."""
    cover, pad = VIOLET.main(), Paint('#B9ABF5')
    back = plate(rounded_outline(width, .84, .2, 4), .18, cover, .06).turn(90)
    back += box(width * .72, .1, .26, pad, .045, 2).at(0, -.08, -.13)
    chair = box(width, .66, .2, cover, .07).at(0, -.04, .3) + back.turn(-14).at(0, .39, .77)
    chair += box(width * .84, .6, .15, pad, .07, 2).at(0, -.08, .41)
    return chair + both_sides(box(.13, .6, .1, VIOLET_DARK.satin(), .04).at(width / 2 + .01, .02, .66)
                              + box(.08, .52, .62, WHITE.satin(), .03).at(width / 2 + .01, .03, .31))


def throne():
    """Business class: a winged headrest, gold piping and a lamp. The offer shows it large."""
    cover = CORAL.main()
    back = box(.84, .2, .78, cover, .09, 4)
    back += both_sides(box(.16, .32, .34, cover, .07, 3).turn(z=16).at(.42, -.08, .22))
    back += tube([(-.36, .1, -.3), (-.36, .1, .26), (-.27, .08, .37), (.27, .08, .37), (.36, .1, .26), (.36, .1, -.3)],
                 .028, GOLD, 4)
    back += plate(star(.19), .04, GOLD, .012, back=False).turn(90, 0, 180).at(0, .11, .02)
    back += box(.6, .08, .58, CREAM, .035, 3).at(0, -.1, .05)
    chair = box(.8, .62, .22, cover, .08, 4).at(0, -.06, .38) + back.turn(-10).at(0, .3, .73)
    chair += standing_box(.86, .6, .28, CORAL_DARK, .04, 2)
    chair += both_sides(standing_box(.17, .66, .56, cover, .07, 3).at(.47, -.02, .08)
                        + tube([(.47, .24, .645), (.47, -.3, .645), (.47, -.355, .58), (.47, -.355, .16)],
                               .028, GOLD, 4))
    lamp = tube([(0, 0, .6), (0, 0, 1.26)], .018, GOLD, 4) + lathe([(1.2, .13), (1.36, .07)], LAMP, 8)
    return chair + lamp.at(.53, .3, 0)


MODELS = {'Seat': lambda: seat(.8), 'NarrowSeat': lambda: seat(.53), 'Throne': lambda: seen_close(throne)}
