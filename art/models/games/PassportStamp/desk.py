"""The officer's desk with what lies on it, and the hall behind it. The officer sits at -y."""
from furniture import belt_post
from paint import *
from shape import *

PAGE_WIDTH, PAGE_DEPTH = .58, .345
STAMP_PLACE = (.24, -1)


def bar(length, thickness, paint):
    """A flat line with round ends."""
    return cutout(rounded_outline(length, thickness, thickness * .49, 2), paint)


def desk():
    """Its top is at height 0."""
    top = box(5, 2.2, .10, WOOD_LIGHT.satin(), .03, 2).at(0, -1.04, -.056)
    for i in range(11):
        for left, right in ((-2.4, -.3 + i % 3 * .14), (.16 + i % 4 * .09, 2.4)):
            top += bar(right - left, .008, Paint('#DCAB72')).at((left + right) / 2, -.08 - .17 * i, -.005)
    return top + _blotter().at(0, -.362, 0) + box(4.8, 2, .76, TEAL, 0).at(0, -1.04, -.48) \
        + ink_pad(GREEN_DARK, circle(.135, 28)).at(*STAMP_PLACE, 0) \
        + ink_pad(Paint('#A82A35'), rounded_outline(.255, .255, .05)).at(-STAMP_PLACE[0], STAMP_PLACE[1], 0)


def _blotter():
    width, depth = .84, .76
    pad = plate(rounded_outline(width, depth, .06, 4), .012, TRACK, .004).at(0, 0, -.006)
    stitch = bar(.03, .007, Paint('#8DB4D8'))
    for i in range(-6, 7):
        pad += join(stitch.copy().at(i * .058, side * (depth / 2 - .028), .001) for side in (-1, 1))
    for i in range(-6, 7):
        pad += both_sides(stitch.copy().turn(z=90).at(width / 2 - .028, i * .054, .001))
    return pad


def ink_pad(ink, outline):
    tin = plate(outline, .024, STEEL.glossy(), .008, back=False).at(0, 0, .006)
    return tin + cutout([(x * .86, y * .86) for x, y in outline], ink._replace(roughness=.8)).at(0, 0, .019)


def stamp(paint, outline, sign):
    """Its origin is .1 above the rubber."""
    rubber = plate([(x * .92, y * .92) for x, y in outline], .03, INK, .005).at(0, 0, -.082)
    block = plate(outline, .06, paint.satin(), .016).at(0, 0, -.04)
    neck = lathe([(-.012, .056), (.004, .038), (.04, .028), (.075, .034), (.095, .05)], WOOD.satin(), 16, smooth=180)
    knob = lathe([(.085, .04), (.10, .068), (.125, .078), (.148, .073), (.16, .06)], paint.satin(), 24, smooth=55)
    return rubber + block + neck + knob + sign.at(0, 0, .162)


def consent_stamp():
    tick = join(tube([(-.011, -.024, 0), end], .011, WHITE) for end in ((-.034, .002, 0), (.033, .025, 0)))
    return stamp(GREEN, circle(.105, 28), tick)


def rejection_stamp():
    cross = both_sides(tube([(-.027, -.027, 0), (.027, .027, 0)], .011, WHITE))
    return stamp(RED, rounded_outline(.195, .195, .035), cross)


def page():
    """Half a passport. The spine runs along x through the origin; the paper lies towards +y, just below height 0."""
    cover = box(PAGE_WIDTH + .03, PAGE_DEPTH + .016, .012, VIOLET_DARK.main(), .005)
    paper = box(PAGE_WIDTH, PAGE_DEPTH, .014, CREAM, .005).at(0, PAGE_DEPTH / 2, -.009)
    spine = tube([(x * (PAGE_WIDTH / 2 + .002), 0, -.015) for x in (-1, 1)], .011, VIOLET_DARK.main(), 6)
    stitches = join(bar(.03, .005, WOOD_DARK).at(i * .052, .0035, -.0015) for i in range(-5, 6))
    emblem = cutout(star(.085), YELLOW).turn(z=90).at(.06, 0, 0) + bar(.18, .026, YELLOW).turn(z=90).at(-.13, 0, 0)
    return cover.at(0, PAGE_DEPTH / 2 + .008, -.018) + paper + spine + stitches \
        + emblem.turn(y=180).at(0, PAGE_DEPTH / 2, -.0245)


def photo_page():
    """The white edge of the photo, and lines of writing beside it."""
    writing = cutout(rounded_outline(.318, .318, .012), WHITE.glowing(.2)).at(-.115, .178, 0)
    writing += cutout(star(.036), ORANGE).at(.168, .285, 0)
    for y, length in ((.215, .19), (.17, .13), (.125, .17)):
        writing += bar(length, .018, GREY).at(.072 + length / 2, y, 0)
    signature = [(.08 + .016 * i, .06 + (.014, -.012, .006)[i % 3], 0) for i in range(11)]
    return page() + writing.at(0, 0, -.0012) + tube(signature, .004, NAVY, 4).scale(1, 1, .2).at(0, 0, -.001)


def hall():
    """A tiled floor with a runner for the queue, between two lines of posts."""
    floor = box(30, 40, .1, SAND_DARK, 0).at(0, 15, -.053)
    tiles = SAND, Paint('#F2D9B0')
    for i in range(-12, 12):
        floor += join(cutout(circle(.48, 4, 45), tiles[(i + j) % 2]).at(.7 * i + .35, .7 * j + .1, 0)
                      for j in range(-1, 40))
    lane = cutout(rounded_outline(1.06, 26, .1), AQUA).at(0, 13, .003) + bar(.86, .07, CREAM).at(0, .12, .005)
    for i in range(14):
        lane += both_sides(belt_post().scale(.85).at(.66, .75 + 1.3 * i, 0))
    lane += both_sides(box(.014, 16.9, .06, TEAL, 0).at(.66, 9.2, .655))
    return floor + lane.turn(z=37).at(-.34, 1.18, 0)


def mallet():
    """A squeaky toy, held at its origin."""
    head = lathe([(-.15, .06), (-.14, .092), (-.085, .092), (-.07, .074), (-.035, .088), (0, .074), (.035, .088),
                  (.07, .074), (.085, .092), (.14, .092), (.15, .06)], YELLOW.satin(), 12)
    head.repaint(lambda centre: VIOLET.satin() if abs(centre.z) > .08 else None)
    return tube([(0, 0, -.06), (0, 0, .42)], .022, WHITE, 7) + head.turn(90).at(0, 0, .46)


MODELS = {
    'Desk': facing_the_player(desk),
    'Hall': facing_the_player(hall),
    'ConsentStamp': facing_the_player(consent_stamp),
    'RejectionStamp': facing_the_player(rejection_stamp),
    'PhotoPage': facing_the_player(photo_page),
    'StampPage': page,     # it lies towards the officer
    'Mallet': mallet,
}
