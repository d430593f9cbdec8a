"""Passengers whose costume tells their trade, and what gives others away. What is held has its origin in the hand."""
from dress import *
from figure import *
from paint import *
from shape import *
from staff import politician

FIELD = Paint('#7FA552')
FIELD_DARK = Paint('#4C7A41')
HELMET = Paint('#3F8F4F')


def soldier(f, hair, *, tail=False, beard=False):
    """Helmet with a star, spotted uniform, field glasses."""
    f.torso(FIELD, lambda z, turn: FIELD_DARK if (round(turn / 22.5) * 5 + round(z / .08) * 3) % 7 < 3 else None)
    f.arms(FIELD, FIELD_DARK)
    f.legs(FIELD, INK, INK)
    f.put('Torso', band(f.body[1][1] + .002, f.body[1][2] + .002, .05, WOOD_DARK, -.03))
    f.put('Torso', box(.075, .03, .055, YELLOW.glossy(), .01).at(0, -f.body[1][2] - .014, -.003))
    f.head(hair, mouth=None if beard else 'open')
    hair_under_hat(f, hair, hairline(34, -6, -40))
    if beard:
        f.put('Head', on_head(dome(.20, .12, .06, hair, 10), 0, -46))
        moustache(f, hair, .07, .03, 13, -24, 16)
    if tail:
        f.put('Head', tube([(0, .24, 0), (0, .34, -.03), (0, .40, -.14), (0, .37, -.28)], [.05, .09, .085, .03], hair, 7))
    f.put('Head', helmet().turn(-7).at(0, 0, .10))
    for s in (-1, 1):
        f.put('Head', line_on_head([(s * 84, 20), (s * 78, -10), (s * 60, -42), (s * 30, -62), (0, -66)], .011, WOOD_DARK))
    hold(f, 'L', both_sides(disc_post(.040, .10, INK.satin(), 9, .008).at(.045, 0, 0)
                            + disc_post(.052, .07, INK.satin(), 9, .008).at(.045, 0, .09)
                            + disc_post(.040, .006, SKY.glossy(), 9, .001).at(.045, 0, .16)))
    return f


def helmet():
    """Its rim is at height 0."""
    paint = HELMET.satin()
    cap = rings([(-.045, .33, .315), (-.02, .345, .335), (.02, .325, .305), (.10, .315, .295), (.18, .26, .245),
                 (.235, .15, .14)], paint, 18, bottom=False, smooth=180)
    cap += band(.322, .302, .035, FIELD_DARK, .005, .01, 18)
    return cap + plate(star(.085), .02, YELLOW.glossy(), .006, back=False).turn(80).at(0, -.318, .105)


def minister_man():
    """Brown hair, blue suit with a red sash, papers."""
    f = Figure(SKIN_PALE, height=1.04)
    politician(f, TRACK, 'L')
    f.legs(TRACK, INK, INK)
    f.put('Torso', tube([(0, -.135, .35), (0, -.165, .26), (0, -.185, .16)], [.014, .022, .026], YELLOW, 5))
    f.head(HAIR_BROWN, mouth='smile')
    short_hair(f, HAIR_BROWN, hairline(40, 4, -34, -8))
    return f


def minister_woman():
    """A bun, violet costume with a red sash, papers."""
    f = Figure(SKIN_DARK)
    politician(f, VIOLET, 'L')
    f.legs(SKIN_DARK, INK, INK)
    skirt(f, VIOLET, .26, .225, .195)
    f.head(HAIR_BLACK)
    short_hair(f, HAIR_BLACK, hairline(38, -2, -40, 4))
    f.put('Head', lump(.12, .12, .11, HAIR_BLACK, 10, 5).at(0, .04, .31))
    f.put('Head', both_sides(lump(.028, .028, .028, YELLOW.glossy(), 6, 4).at(.30, -.02, -.08)))
    return f


def trumpet():
    """Held up beside its player, seen from the side."""
    gold = YELLOW.glossy()
    horn = tube([(0, 0, -.24), (0, 0, .20)], .020, gold, 7)
    horn += lathe([(.19, .021), (.27, .036), (.33, .066), (.37, .125), (.38, .125), (.36, .09)], gold, 14, smooth=180)
    horn += lathe([(-.29, .034), (-.27, .034), (-.23, .014)], STEEL.glossy(), 8, smooth=60)
    horn += tube([(0, 0, .17), (.08, 0, .16), (.12, 0, .11), (.12, 0, -.10), (.08, 0, -.15), (0, 0, -.16)], .018, gold, 6)
    for z in (-.06, .01, .08):
        horn += tube([(-.055, 0, z), (.13, 0, z)], .025, gold, 7) + lump(.016, .027, .027, CORAL, 6, 4).at(-.068, 0, z)
    return horn.scale(1.1).turn(y=-38).turn(26)


MODELS = {
    'SoldierMan': lambda: soldier(Figure(SKIN_PALE, height=1.08, wide=1.16, belly=1.06), HAIR_BROWN),
    'SoldierWoman': lambda: soldier(Figure(SKIN_LIGHT, height=.97), HAIR_BLOND, tail=True),
    'Sergeant': lambda: soldier(Figure(SKIN_PALE, height=1.06, wide=1.16, belly=1.1), HAIR_GINGER, beard=True),
    'Recruit': lambda: soldier(Figure(SKIN_DARK, height=1.), HAIR_BLACK),
    'Corporal': lambda: soldier(Figure(SKIN_BROWN, height=.96, wide=.97), HAIR_BLACK, tail=True),
    'MinisterMan': minister_man,
    'MinisterWoman': minister_woman,
    'Trumpet': trumpet,
    # Near enough not to reach through the curtain.
    'Helmet': lambda: helmet().scale(.72).turn(30).at(.08, .02, -.10),
}
