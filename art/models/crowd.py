"""Light figures for crowds: at most 600 triangles, on the joints of all figures.

They are seen from above and behind, so hair, hats and backpacks tell them apart. Shirt and hat are the slot "Main".
"""
from figure import Figure, hairline, head_point, on_head, shell
from paint import *
from shape import *


class LightFigure(Figure):
    keeps_slots = True

    def __init__(self, color, skin, trousers, **sizes):
        super().__init__(skin, **sizes)
        self.color = color.main()
        body = rings([self.body_ring(z) for z in (-.052, .12, .30, .405)], self.color, 10, bottom=False, smooth=180)
        self.put('Torso', body)
        for side in 'LR':
            self._limbs(side, trousers)
        self._face()

    def _limbs(self, side, trousers):
        sleeve = lathe([(-.18, .064), (0, .078), (.05, .04)], self.color, 5, bottom=False, smooth=180)
        self.put('UpperArm.' + side, sleeve)
        self.put('LowerArm.' + side, lathe([(-.16, .052), (.03, .06)], self.skin, 5, bottom=False, top=False, smooth=180))
        self.put('Hand.' + side, lump(.072, .072, .074, self.skin, 5, 3))
        leg = lathe([(-.42, .088), (-.08, .10), (.03, .07)], trousers, 6, start=.5, bottom=False, top=False, smooth=180)
        shoe = rings([(-.5, .098, .15, -.032), (-.42, .094, .135, -.028)], WHITE, 6, start=.5, smooth=80)
        self.put('Leg.' + side, leg + shoe)

    def _face(self):
        # Sunk at the back, so that it doesn't show through the coarse hair.
        rows = [[head_point(turn, rise, -.035 if abs(turn) > 100 else 0) for turn in range(-180, 180, 30)]
                for rise in (-68, -36, -4, 36)]
        self.put('Head', sheet(rows, self.skin, top=False, smooth=180))
        for side in (-1, 1):
            eye = cutout([(x, 1.5 * y) for x, y in circle(.04, 6, 30)], INK) + cutout(circle(.015, 4), WHITE).at(-.01, .022, .003)
            self.put('Eyes', on_head(eye, 24 * side, -3, out=.002).at(0, 0, .007))
            self.put('Head', on_head(cutout(circle(.04, 5, 90), CHEEK), 43 * side, -21))
        smile = cutout([(-.07, .025), (-.045, -.022), (0, -.04), (.045, -.022), (.07, .025)], MOUTH)
        self.put('Head', on_head(smile + panel(.09, .018, WHITE).at(0, .012, .003), 0, -26))

    def hair(self, paint, back=-38, side=-2):
        self.put('Head', shell(hairline(32, side, back), paint, .042, 12, 3, tuck=.05))

    def hair_under_hat(self, paint):
        """Only what shows at the sides and at the back."""
        edge = hairline(30, -6, -42)
        turns = range(60, 301, 30)
        rows = [[head_point(u, rise(min(u, 360 - u)), out) for u in turns]
                for rise, out in ((edge, -.06), (edge, .015), (lambda u: max(edge(u) + 1, -8), .025), (lambda u: 36, .0))]
        self.put('Head', sheet(rows, paint, closed=False, smooth=180))

    def hat(self, profile, paint):
        """(height above the head's middle, half width) from the lowest up."""
        self.put('Head', rings([(z, r, r * .92) for z, r in profile], paint, 12, bottom=False, smooth=60))

    def pack(self, paint):
        bag = rings([(0, .11, .06), (.05, .16, .10), (.24, .15, .09), (.31, .08, .05)], paint, 6, smooth=180)
        self.put('Torso', bag.at(0, .19, .02))


CROWN = [(.10, .305), (.22, .275), (.31, .14)]


def cap(f, hair):
    f.hair_under_hat(hair)
    f.hat(CROWN, f.color)
    f.put('Head', lump(.20, .20, .03, YELLOW, 8, 2).turn(12).at(0, .33, .14))


def sun_hat(f, hair):
    f.hair_under_hat(hair)
    f.hat([(.13, .26), (.12, .44), (.17, .29)], SAND_DARK)
    f.hat([(.16, .29), (.29, .25), (.33, .14)], f.color)


def bobble_hat(f, hair):
    f.hair_under_hat(hair)
    f.hat([(.09, .315), (.17, .31)], CREAM)
    f.hat([(.17, .30), (.28, .23), (.35, .09)], f.color)
    f.put('Head', lump(.09, .09, .085, CREAM, 6, 3).at(0, 0, .40))


def buns(f, hair):
    f.hair(hair)
    f.put('Head', both_sides(lump(.125, .125, .125, hair, 6, 4).at(.27, .05, .20)))


def ponytail(f, hair):
    f.hair(hair)
    tail = lathe([(-.36, .02), (-.2, .11), (-.04, .115), (.06, .05)], hair, 6, smooth=180).turn(14).at(0, .34, .12)
    f.put('Head', tail + lump(.09, .07, .09, f.color, 5, 3).at(0, .27, .19))


def backpacker(f, hair, pack):
    f.hair(hair)
    f.pack(pack)


def headphones(f, hair):
    f.hair(hair)
    arc = [[head_point(turn, rise, .06) + Vector((0, y, 0)) for turn, rise in
            ((-90, 0), (-90, 35), (-90, 68), (90, 68), (90, 35), (90, 0))] for y in (-.045, .045)]
    f.put('Head', sheet(arc, f.color, closed=False, smooth=180))
    f.put('Head', both_sides(lathe([(0, .12), (.09, .10)], f.color, 7, bottom=False).turn(y=90).at(.28, 0, 0)))


def curls(f, hair):
    f.hair(hair, side=-12)
    f.put('Head', join(dome(.19, .19, .13, hair, 6).turn(48).at(0, -.16, .15).turn(z=turn) for turn in range(0, 360, 72)))


def bob(f, hair):
    f.hair(hair, -52, -38)
    bow = lump(.14, .06, .10, f.color, 5, 3).turn(y=-24).at(.12, .08, .32)
    f.put('Head', both_sides(bow))


def beret(f, hair):
    f.hair_under_hat(hair)
    f.hat([(.13, .28), (.21, .38), (.29, .30), (.32, .10)], f.color)
    f.put('Head', lathe([(.31, .03), (.39, .02)], INK, 4, bottom=False))


def look(color, skin, trousers, dress, *paints, **sizes):
    def make():
        f = LightFigure(color, skin, trousers, **sizes)
        dress(f, *paints)
        return f
    return make


MODELS = {
    'Crowd/CoralCap': look(CORAL, SKIN_BROWN, INK, cap, HAIR_BLACK),
    'Crowd/CoralBuns': look(CORAL, SKIN_PALE, CREAM, buns, HAIR_BROWN, height=.94),
    'Crowd/CoralHeadphones': look(CORAL, SKIN_DARK, NAVY, headphones, HAIR_BLACK, height=1.03),
    'Crowd/TealSunHat': look(TEAL, SKIN_LIGHT, SAND_DARK, sun_hat, HAIR_GREY, belly=1.1),
    'Crowd/TealPonytail': look(TEAL, SKIN_PALE, INK, ponytail, HAIR_BLOND, height=.97),
    'Crowd/TealBackpack': look(TEAL, SKIN_BROWN, NAVY, backpacker, HAIR_BLACK, YELLOW, height=1.04),
    'Crowd/VioletBobbleHat': look(VIOLET, SKIN_PALE, INK, bobble_hat, HAIR_GINGER),
    'Crowd/VioletBow': look(VIOLET, SKIN_LIGHT, CREAM, bob, HAIR_BLACK, height=.94),
    'Crowd/VioletBackpack': look(VIOLET, SKIN_LIGHT, INK, backpacker, HAIR_GINGER, CREAM, wide=1.08),
    'Crowd/GreenBeret': look(GREEN, SKIN_LIGHT, INK, beret, HAIR_BROWN),
    'Crowd/GreenCurls': look(GREEN, SKIN_DARK, CREAM, curls, HAIR_BLACK, height=1.02),
    'Crowd/GreenBackpack': look(GREEN, SKIN_PALE, NAVY, backpacker, HAIR_BLOND, ORANGE, height=.96),
}
