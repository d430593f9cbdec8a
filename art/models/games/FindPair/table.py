"""The card table in the pilots' lounge, and the parts of a card. They are laid out as the player sees them: x to the
right, y away."""
from clothes import pilot_cap, sunglasses
from offers import premium_card
from paint import *
from shape import *

CARD_WIDTH, CARD_DEPTH, CARD_CORNER, CARD_THICKNESS, CARD_EDGE = .30, .38, .036, .024, .004
FELT_WIDTH, FELT_DEPTH = 1.24, 1.92


def card_edge():
    half = CARD_THICKNESS / 2
    levels = [(-half, CARD_EDGE), (-half + CARD_EDGE, 0), (half - CARD_EDGE, 0), (half, CARD_EDGE)]
    return rounded_body(CARD_WIDTH, CARD_DEPTH, CARD_CORNER, levels, CREAM, 4, bottom=False, top=False)


def card_side():
    """The upper one; the template turns a second one over."""
    outline = rounded_outline(CARD_WIDTH - 2 * CARD_EDGE, CARD_DEPTH - 2 * CARD_EDGE, CARD_CORNER - CARD_EDGE, 4)
    return cutout(outline, PICTURE).map_flat().at(0, 0, CARD_THICKNESS / 2)


def rim():
    """Round the felt, which lies at height 0. Its far and near ends are wide enough to put things on."""
    def line(side, end, height):
        outline = rounded_outline(FELT_WIDTH + 2 * side, FELT_DEPTH + 2 * end, .11 + side * .6, 6)
        return [(x, y + (end - side) * .25, height) for x, y in outline]

    def band(paint, *lines):
        return sheet([line(*each) for each in lines], paint, bottom=False, top=False)

    wood = band(WOOD_DARK, (.21, .48, -.10), (.23, .50, -.07), (.23, .50, 0), (.215, .485, .02))
    wood += band(WOOD, (.215, .485, .02), (.195, .46, .02)) + band(CREAM, (.195, .46, .02), (.185, .448, .02))
    wood += band(PICTURE, (.185, .448, .02), (.035, .035, .02)).map_flat(tile=.7)
    wood += band(CREAM.satin(), (.035, .035, .02), (.026, .026, .032), (.006, .006, .032), (-.006, -.006, -.002))
    legs = join(disc_post(.06, .6, WOOD_DARK, 8).at(.6, y, -.62) for y in (-1.05, 1.2))
    return wood + both_sides(legs)


def captains_cap():
    """With a bright crown, a gold cord and a large star: the plain cap is a dark blot at this size."""
    cap = pilot_cap().scale(1, 1, 1.4)
    cap.faces = [Face(f.corners, BLUE if f.paint.color == NAVY.color else f.paint, f.smooth) for f in cap.faces]
    badge = plate(star(.085), .02, YELLOW.glossy(), .006, back=False).turn(82).at(0, -.285, .165)
    return cap + badge + hoop(.203, .022, YELLOW.glossy(), 14, 4).at(0, 0, .05)


def tipped_cap():
    """Rests on the back of its crown and shows its band; pressed low, which can't be seen from above."""
    cap = captains_cap().turn(-42)
    return cap.at(0, 0, -min(p.z for p in cap.points)).scale(.56, .56, .27)


def folded_sunglasses():
    glasses = sunglasses()
    for point in glasses.points:
        behind = max(point.y - .02, 0)
        point.x -= math.copysign(behind * .9, point.x)
        point.y -= behind * .85
    return glasses.turn(-78).at(0, -.075, .05)


def desk_fan():
    """Low, with its head tipped far back, so that it stays below the dimmer of the premium stage."""
    shell = TEAL.satin()
    foot = lathe([(0, .085), (.014, .085), (.024, .03), (.05, .025)], shell, 14)
    head = hoop(.125, .011, shell, 20, 5) + lump(.04, .04, .025, shell, 8, 4).at(0, 0, -.025)
    head += join(tube([(.03, 0, -.03), (.09, 0, -.026), (.125, 0, 0)], .005, shell, 4).turn(z=60 * i) for i in range(6))
    blades = join(lump(.052, .036, .005, WHITE.satin(), 8, 4).turn(16).at(.06, 0, 0).turn(z=120 * i) for i in range(3))
    blades += dome(.026, .026, .018, YELLOW.satin())
    return Assembly(foot).add('Head', (0, 0, .075), head, (20, 0, 0)).add('Blades', (0, 0, 0), blades, parent='Head')


def toy_palm():
    leaves = join(lump(.036, .014, .006, (GREEN, GREEN_DARK)[i % 2], 8, 4).turn(y=18).at(.03, 0, 0).turn(z=60 * i)
                  for i in range(6))
    return tube([(0, 0, 0), (.004, .02, .04), (.006, .04, .07)], .008, WOOD) + leaves.at(.006, .04, .08)


def toy_mountain(size):
    hill = lathe([(0, .05), (.04, .026), (.065, .012), (.075, .002)], GREEN_DARK, 7, smooth=20)
    return hill.repaint(lambda p: WHITE if p.z > .04 else None).scale(size)


def toy_lighthouse():
    tower = lathe([(.025 * i, .028 - .0025 * i) for i in range(5)], WHITE.satin(), 10)
    tower.repaint(lambda p: VIOLET.satin() if int(p.z / .025) % 2 else None)
    return tower + lathe([(.1, .014), (.12, .014)], LAMP, 10) + lathe([(.12, .024), (.14, .002)], VIOLET_DARK, 10)


def toy_boat(paint):
    sail = plate([(0, 0), (.045, 0), (0, .075)], .006, WHITE, .002) + plate([(-.008, 0), (-.008, .06), (-.036, 0)], .006, paint, .002)
    return lump(.052, .021, .016, WOOD.satin()) + sail.turn(48).at(0, 0, .014)


def toys():
    """They stand on the chart's edges, out of the way of turning cards, and lean back to be seen from above."""
    whole = toy_lighthouse().turn(-38).at(.555, .76, 0)
    whole += join(toy_palm().scale(size).turn(z=turn).at(x, y, 0) for x, y, size, turn in (
        (-.56, .7, 1.1, 10), (-.555, -.2, 1.1, 0), (-.55, -.88, 1.2, 20), (.565, .12, 1, -10), (.33, -.93, 1, 0)))
    whole += join(toy_mountain(size).turn(-20).at(x, y, .004) for x, y, size in (
        (-.53, .86, 1.2), (-.43, .88, .9), (-.565, -.05, .9), (.54, -.85, 1.3), (.44, -.88, 1)))
    return whole + toy_boat(YELLOW).at(-.55, .38, .004) + toy_boat(VIOLET).at(.555, -.42, .004) \
        + toy_boat(PINK).at(-.05, -.915, .004)


MODELS = {
    'Toys': facing_the_player(toys),
    'CardEdge': card_edge,
    'CardSide': facing_the_player(card_side),
    'BadgeCard': premium_card,
    'Rim': facing_the_player(rim),
    'Felt': facing_the_player(lambda: cutout(rounded_outline(FELT_WIDTH, FELT_DEPTH, .11, 6), PICTURE).map_flat()),
    'Carpet': lambda: panel(8, 8, PICTURE).map_flat(tile=.4),
    'Sunglasses': folded_sunglasses,
    'Cap': tipped_cap,
    'Fan': desk_fan,
}
