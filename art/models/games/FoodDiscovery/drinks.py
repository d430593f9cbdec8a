"""Soda, tea and champagne, with what they are drunk from. The templates show them at a tenth of this size."""
from paint import *
from shape import *

from .prints import *

CLEAR = Paint('#EAFBFF', .2, .3)    # the templates make it transparent
LIQUID = Paint('#FFFFFF')           # the game gives it its colour
GOLD = Paint('#F7BE3A', .25, .1)
VELVET = Paint('#C8404E', .6)       # dark enough for the glasses to stand out
CORK = Paint('#DDAE74')


# --- Soda ---

def can():
    """About its middle; the opening lies towards -y."""
    paint = CORAL.main().satin()
    body = lathe([(-.375, .2), (-.355, .235), (-.32, .26), (-.24, .26), (-.19, .26), (.2, .26), (.25, .26), (.3, .252),
                  (.34, .228), (.352, .228), (.362, .24), (.378, .238), (.384, .224), (.374, .212), (.35, .206)],
                 paint, 28, top=False)
    banded(body, (-1, -.32, SILVER), (-.24, -.19, CREAM), (.2, .25, CREAM), (.3, 1, SILVER))
    lid = cutout(circle(.21, 28), STEEL.glossy()).at(0, 0, .352)
    opening = cutout(circle(.075, 16), INK).scale(1.2, .9, 1).at(0, -.122, .355)
    label = roundel(.16, TEAL_DARK) + stars([(-.25, .09, .045), (.25, -.08, .05), (.23, .11, .03), (-.22, -.1, .03)])
    body += lid + opening + join(wrapped(label, .26).turn(z=turn) for turn in (90, -90))
    return Assembly(body).add('Cover', (0, -.122, .356), disc_post(.08, .008, SILVER, 16, .004).scale(1.2, .9, 1))


def can_ring():
    """Lies flat, from its hinge towards +y. The arrow shows the way of the pull."""
    ring = hoop(.072, .024, GRIP, 16, 7).scale(1.12, 1, .7).at(0, .145, 0)
    ring += plate(soften([(-.045, -.04), (.045, -.04), (.075, .1), (-.075, .1)]), .026, GRIP, .008)
    arrow = [(.022, .19), (-.022, .19), (-.022, .06), (-.066, .06), (0, -.045), (.066, .06), (.022, .06)]
    return ring + plate(arrow, .012, CORAL_DARK, .003).at(0, 0, .022)


def tumbler():
    wall = lathe([(0, .22), (.03, .25), (.65, .305), (.65, .28), (.07, .232), (.05, .2)], CLEAR, 24)
    return wall + hoop(.293, .016, WHITE.glowing(1), 24, 5).at(0, 0, .65)


def tumbler_liquid():
    """Its origin is a little above the drink in a full glass."""
    return lathe([(-.53, .2), (-.51, .23), (.04, .275)], LIQUID, 24, top=False)


def ice_cubes():
    ice = Paint('#DDF6FB', .2, .15)
    return join(box(.19, .19, .19, ice, .04, 2).turn(*turn).at(*place) for place, turn in (
        ((-.09, .06, .16), (0, 0, 20)), ((.1, -.05, .17), (12, 0, 55)), ((.05, .1, .35), (25, 15, 10)),
        ((-.09, -.08, .36), (-15, 20, 40)), ((.11, -.04, .52), (20, -25, 15)), ((-.09, .1, .53), (-20, 15, 60))))


# --- Tea ---

BOX_WIDTH, BOX_DEPTH = 1.2, .85


def tea_box():
    paint = CORAL.main().satin()
    levels = [(0, .04), (.04, 0), (.1, 0), (.16, 0), (.5, 0), (.52, .02), (.52, .045), (.05, .05)]
    body = banded(rounded_body(BOX_WIDTH, BOX_DEPTH, .1, levels, paint), (.1, .16, CREAM), (.505, 1, CREAM))
    front = plane(.26, CREAM) + stars([(-.36, 0, .07), (.36, 0, .07)])
    return body + front.turn(90).at(0, -BOX_DEPTH / 2 - .004, .33)


def tea_lid():
    """From its hinge towards -y."""
    paint = CORAL.main().satin()
    levels = [(.1, .05), (-.02, .04), (-.02, 0), (.1, 0), (.14, .02), (.155, .06)]
    lid = rounded_body(BOX_WIDTH + .05, BOX_DEPTH + .05, .12, levels, paint)
    lid.faces[-2].paint = CREAM
    leaves = leaf(.36, GREEN).turn(z=50).at(.08, .01, 0) + leaf(.27, GREEN_DARK).turn(z=125).at(-.11, -.03, 0)
    top = layered(cutout(rounded_outline(BOX_WIDTH - .08, .2, .01, 1), CREAM), cutout(circle(.33, 24), CREAM), leaves)
    top += stars([(x, y, .06) for x in (-.45, .45) for y in (-.25, .25)])
    lip = box(.4, .2, .07, GRIP, .035, 2).at(0, -BOX_DEPTH / 2 - .07, .03)
    inside = roundel(.26).turn(180).at(0, 0, .095)
    return (lid + top.at(0, 0, .159) + lip + inside).at(0, -BOX_DEPTH / 2, 0)


def sachet():
    """Upright about its middle."""
    paper = Paint('#FFF8EA', emission=.08)
    bag = rings([(-.28, .22, .012, 0, 5), (-.24, .235, .042, 0, 4), (-.1, .235, .05, 0, 4), (.06, .23, .034, 0, 4),
                 (.15, .23, .016, 0, 5), (.28, .11, .01, 0, 5)], paper, 16)
    banded(bag, (-.24, -.1, Paint('#B9814E')), (-.1, .06, Paint('#E3C193')))
    return bag + box(.2, .04, .09, CREAM, .012).at(0, 0, .24)


def tea_tag():
    """Hangs from its origin."""
    outline = soften([(-.11, -.26), (.11, -.26), (.11, -.05), (.04, .02), (-.04, .02), (-.11, -.05)])
    tag = plate(outline, .02, GRIP, .006)
    return (tag + leaf(.17, GREEN_DARK).turn(z=50).at(0, -.14, .014)).turn(90)


def tea_string():
    return tube([(0, 0, .28), (.03, -.035, .3), (.06, -.055, .26), (.07, -.06, .2)], .012, WHITE, 5)


def mug():
    china = WHITE.glossy()
    body = lathe([(0, .3), (.025, .38), (.1, .44), (.16, .452), (.24, .46), (.59, .47), (.62, .46), (.62, .435),
                  (.59, .422), (.2, .41), (.1, .36), (.07, .25)], china, 32)
    body.repaint(lambda c: TEAL.glossy() if .16 < c.z < .24 and c.xy.length > .44 else None)
    label = plane(.24, CORAL) + stars([(-.26, 0, .05), (.26, 0, .05)], TEAL)
    return body + wrapped(label, .468).at(0, 0, .41) + hoop(.17, .05, china, 10, 8, -100, 100).turn(90).at(.48, 0, .35)


def water():
    return cutout(circle(.424, 32), LIQUID.glossy())


# --- Champagne ---

def champagne_bottle():
    glass = Paint('#1B8A55', .2)
    body = lathe([(0, .26), (.03, .31), (.09, .33), (.22, .33), (.27, .33), (.75, .33), (.8, .33), (.9, .33),
                  (1.03, .305), (1.16, .245), (1.28, .185), (1.34, .162), (1.4, .147), (1.55, .122), (1.76, .108),
                  (1.78, .128), (1.86, .128), (1.88, .105), (1.88, .075), (1.8, .07)], glass, 28)
    banded(body, (.22, .8, GOLD), (.27, .75, CREAM), (1.28, 1.34, CORAL.satin()), (1.34, 2, GOLD))
    body.faces[-1].paint = INK
    label = layered(cutout(circle(.19, 20), CORAL), cutout(star(.15), GOLD))
    return body + wrapped(label + stars([(-.3, 0, .055), (.3, 0, .055)], GOLD), .33).at(0, 0, .51)


def cork():
    head = lathe([(-.1, .07), (0, .08), (.005, .125), (.09, .14), (.15, .12), (.18, .07)], CORK, 16, smooth=70)
    return head + dome(.085, .085, .03, GOLD, 12).at(0, 0, .17)


BOWL = [(.04, .02), (.05, .06), (.07, .092), (.1, .112), (.14, .12), (.17, .12)]


def coupe():
    """A champagne glass, whose bowl holds from 0.04 to 0.14 above its origin. What glows of it isn't transparent."""
    edge, stem = Paint('#FFFFFF', emission=1), Paint('#FFFFFF', emission=.7)
    glass = lathe([(-.16, .08), (-.152, .08), (-.143, .03), (-.125, .012), (0, .01), (.02, .014), (.032, .03)]
                  + [(z - .008, r + .006) for z, r in BOWL[1:]], CLEAR, 28, top=False)
    banded(glass, (-.145, .02, stem))
    return glass + hoop(.123, .0045, edge, 36, 4).at(0, 0, .168) + hoop(.08, .0045, edge, 24, 4).at(0, 0, -.155)


def coupe_hollow():
    """Where the stream ends: half-way up the bowl, so that it is seen to end in its own glass."""
    return lathe([(.17, .128), (.1, .112), (.098, .01)], CLEAR, 12, bottom=False)


def coupe_liquid():
    """Its bottom lies a little above the level in the empty glass."""
    return lathe([(.041, .021)] + BOWL[1:], LIQUID, 20, top=False)


def salver():
    dish = lathe([(0, .48), (.035, .54), (.05, .55), (.055, .535), (.022, .49), (.02, .42), (.02, .405)], SILVER, 36)
    dish.repaint(lambda c: (VELVET if c.xy.length < .4 else GOLD if c.xy.length < .42 else None) if c.z > .01 else None)
    return dish + join(dome(.022, .022, .018, WHITE.glossy(), 5, 1).at(x, y, .052) for x, y in circle(.54, 24))


MODELS = {
    'Can': can,
    'CanRing': can_ring,
    'Tumbler': tumbler,
    'TumblerLiquid': tumbler_liquid,
    'IceCubes': ice_cubes,
    'TeaBox': tea_box,
    'TeaLid': tea_lid,
    'Sachet': sachet,
    'TeaTag': tea_tag,
    'TeaString': tea_string,
    'TeaMug': mug,
    'Water': water,
    'ChampagneBottle': champagne_bottle,
    'Cork': cork,
    'Coupe': coupe,
    'CoupeHollow': coupe_hollow,
    'CoupeLiquid': coupe_liquid,
    'Salver': salver,
}
