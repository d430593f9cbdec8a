"""The reclaim hall, built where it stands: the belt runs along y, and the front passengers stand at about y -0.4."""
from furniture import plane_icon, plant, suitcase_icon
from luggage import teddy
from paint import *
from shape import *

BELT = .30      # the height of its surface
CURTAIN = .75
WALL = 6.4
OPENING = 1.30  # the height under the hood
HOOD = VIOLET.satin()
HOOD_FRONT, HOOD_DEPTH = CURTAIN - .12, .62


def floor():
    tile, paints = .8, (Paint('#CDEBF0'), Paint('#AEDFE8'))
    return join(panel(tile, tile, paints[(i + j) % 2]).at(tile * (i + .5), WALL - tile * (j + .5), 0)
                for i in range(-6, 6) for j in range(14))


def cart():
    """An empty luggage cart; the suitcase on its bed says that a piece is put here."""
    width, depth = .74, .86
    whole = rounded_body(width, depth, .16, [(.07, .02), (.09, 0), (.17, 0), (.19, .02), (.19, .065), (.14, .075)],
                         CORAL.satin(), 4, smooth=60, top=False)
    whole += cutout(rounded_outline(width - .15, depth - .15, .09, 4), CREAM).at(0, 0, .14)
    whole += suitcase_icon().scale(.44).repaint(lambda c: CORAL).at(0, -.03, .143)
    return whole + both_sides(join(lump(.05, .09, .09, INK, 7, 3).at(width / 2 - .01, y, .09) for y in (-.27, .27)))


def trolley():
    """A loaded one, before the belt's end: tall screens show it."""
    top = .23
    whole = rounded_body(1.9, .8, .2, [(.06, 0), (top - .03, 0), (top, .03)], TEAL.satin(), 3, smooth=60)
    whole += cutout(rounded_outline(1.72, .62, .14), AQUA).at(0, 0, top + .002)
    lying = standing_box(.64, .48, .22, CORAL.satin(), .07, 2)
    lying += join(strap(.22, .48, .07, .08, YELLOW.satin(), .015, 3).turn(y=90).at(x, 0, .11) for x in (-.21, .13))
    upright = standing_box(.52, .24, .38, VIOLET.satin(), .07, 2)
    upright += strap(.52, .24, .07, .06, CREAM, .015, 3).at(0, 0, .16)
    upright += tube([(-.08, 0, .36), (-.07, 0, .43), (.07, 0, .43), (.08, 0, .36)], .018, INK, 5, start_cap=False)
    return whole + lying.turn(z=6).at(.5, .04, top) + upright.turn(z=-10).at(-.56, .06, top) \
        + dyed(teddy(), WOOD).turn(z=8).at(-.04, .04, top)


def back_wall():
    """With two windows on either side of the shaft. The widest picture shows the edge of the outer ones."""
    sill, top, paint = .55, 2.3, TEAL_WALL
    half = standing_box(6.4, .2, sill, paint, 0).at(3.2, 0, 0) + standing_box(6.4, .2, 4, paint, 0).at(3.2, 0, top)
    half += standing_box(6.4, .26, .16, CREAM, .02).at(3.2, 0, 0)
    for left, right in ((0, .85), (3.25, 3.65), (6.05, 6.4)):
        half += standing_box(right - left, .2, top - sill, paint, 0).at((left + right) / 2, 0, sill)
    frame = tube([(x, 0, z) for x, z in rounded_outline(2.4, top - sill, .12, 2)], .075, CREAM, 5, closed=True)
    half += join(frame.copy().at(x, -.1, (sill + top) / 2) for x in (2.05, 4.85))
    return both_sides(half).at(0, WALL + .1, 0)


def outside():
    """A strip of apron before a painted sky, which hides the far end of the row of items."""
    apron = panel(26, 3, Paint('#8FAED0', .9, .3)).at(0, WALL + 1.7, .3)
    apron += join(panel(.5, .07, YELLOW.glowing(.3)).at(i, WALL + 2.1, .305) for i in range(-11, 12))
    sky = panel(26, 6, Paint('#9BE3F4', .9, .4)).turn(90).at(0, WALL + 2.7, 3)
    for x, z in ((-2.9, 1.05), (-1.4, 1.45), (1.7, 1), (3.2, 1.35)):
        sky += join(dome(r, r * .6, .04, WHITE.glowing(.45), 10).turn(90).at(x + dx, WALL + 2.68, z + dz)
                    for dx, dz, r in ((-.25, 0, .25), (0, .08, .28), (.26, -.01, .2)))
    return apron + sky + standing_box(1.5, 2.6, 2.6, TEAL_DARK, 0).at(0, WALL + 1.5, 0)


def cat():
    """Curled up asleep, with the tail round its front."""
    def sleeping(share):
        breath, flick = sin(4 * pi * share), max(sin(2 * pi * share), 0) ** 6
        return {'Body': Move(scale=(1, 1 + .015 * breath, 1 + .045 * breath)), 'Tail': Move(turn=(0, 0, 16 * flick))}

    fur, stripe = Paint('#C3CCDE'), Paint('#8792AE')
    body = lump(.40, .29, .2, fur, 16, 6).repaint(lambda p: stripe if p.z > .06 and int(p.x * 11 + 9) % 2 else None)
    half = lathe([(0, .085), (.16, .012)], fur, 5).turn(y=26).at(.11, .03, .1)
    half += lathe([(0, .05), (.1, .008)], PINK, 5).turn(y=26).at(.115, -.012, .125)
    half += hoop(.036, .011, INK, 5, 4, 200, 340).turn(45).at(.085, -.115, .105)
    head = lump(.21, .18, .155, fur, 12, 6) + both_sides(half)
    head += dome(.022, .017, .017, PINK, 6).turn(55).at(0, -.165, .06)
    tail = tube([(0, 0, 0), (.02, -.21, -.02), (-.14, -.36, -.02), (-.34, -.39, -.02)], .05, fur, 6)
    whole = Assembly(head.turn(-14, 0, 14).at(-.3, -.2, .22)).add('Body', (0, 0, 0), body.at(0, 0, .16))
    return whole.add('Tail', (.34, .05, .16), tail).clip('Sleep', 6, sleeping)


def swipe_sign():
    """One dashed line with a head at each end: two solid arrows would be taken for buttons."""
    paint = WHITE.glowing(.25)
    dashes = join(cutout(rounded_outline(.11, .06, .025, 2), paint).at(.16 * i, 0, 0) for i in range(-2, 3))
    return dashes + both_sides(cutout([(.42, -.11), (.56, 0), (.42, .11)], paint))


def frame():
    """The belt's bed and rails, and the cap under which the tiles vanish."""
    near, far = -1.6, 3.2
    middle, length = (near + far) / 2, far - near
    whole = standing_box(1.04, length, BELT - .04, INK, 0).at(0, middle, 0)
    rail = standing_box(.09, CURTAIN - near + .1, BELT + .05, YELLOW.satin(), .04, 2).at(.535, (near + CURTAIN) / 2, 0)
    cap = rounded_body(1.2, .56, .16, [(0, 0), (BELT + .02, 0), (BELT + .06, .015), (BELT + .075, .05)],
                       YELLOW.satin(), 4, smooth=60)
    cap += swipe_sign().at(0, 0, BELT + .079)
    cap += strap(1.2, .56, .16, .1, INK, .03, 4).at(0, 0, .06)
    return whole + both_sides(rail) + cap.at(0, near - .17, 0)


def hood():
    """A huge suitcase, open towards the belt, out of which the luggage comes."""
    depth, width, top = HOOD_DEPTH, 1.3, 1.62
    whole = both_sides(standing_box(.15, depth, OPENING + .1, HOOD, .05, 2).at(.575, 0, 0))
    whole += standing_box(width, depth, top - OPENING, HOOD, .12, 3).at(0, 0, OPENING)
    band = standing_box(.13, depth + .03, top - OPENING + .015, YELLOW.satin(), .05, 2)
    handle = tube([(-.17, 0, -.02), (-.16, 0, .1), (.16, 0, .1), (.17, 0, -.02)], .04, INK, 8, start_cap=False)
    badge = disc_post(.13, .04, CREAM, 20, .012)
    badge += plane_icon().scale(.2).repaint(lambda c: CORAL).turn(z=-35).at(0, 0, .043)
    whole += both_sides(band.at(.4, 0, OPENING)) + handle.at(0, 0, top)
    whole += badge.turn(90).at(0, -depth / 2 + .01, (OPENING + top) / 2 - .02)
    return whole.at(0, HOOD_FRONT + depth / 2, 0)


def shaft():
    """Leads from the wall to the hood, and is dark inside."""
    start, height = HOOD_FRONT + HOOD_DEPTH - .05, OPENING + .04
    whole = rounded_body(1.16, height, .1, [(0, 0), (WALL - start, 0)], TEAL_WALL, bottom=False, top=False)
    whole = whole.turn(-90).at(0, start, height / 2)
    whole += join(standing_box(1.2, .1, .05, CREAM, .02).at(0, y, OPENING + .02) for y in (2.9, 4.6, 6.3))
    whole += panel(1.1, OPENING, INK).turn(90).at(0, 3, OPENING / 2)
    return whole + both_sides(panel(OPENING, 2.2, INK).turn(y=-90).at(.505, 1.9, OPENING / 2))


def hall():
    whole = floor() + back_wall() + outside() + frame() + hood() + shaft()
    whole += both_sides(cart().at(1.04, -1.25, 0) + plant().scale(1.2).at(1.2, WALL - .6, 0))
    for face in whole.faces:
        face.paint = face.paint._replace(slot='Colors')
    return whole


def tile():
    """Its length of 0.4 lies along x, and its surface at height 0. The luggage moves towards +x."""
    whole = join(box(.2, 1, .06, paint, .014).at(x, 0, -.03)
                 for x, paint in ((-.1, Paint('#9DB9DD')), (.1, Paint('#AECAE9'))))
    return whole + cutout([(.1, 0), (-.02, .2), (-.1, .2), (.02, 0), (-.1, -.2), (-.02, -.2)], WHITE).at(0, 0, .002)


def beacon():
    """One half of its glass is lit, so that it flashes as it turns."""
    glass = lathe([(.05, .13), (.17, .125), (.24, .085), (.265, .02)], CORAL.glossy().glowing(.15), 12, smooth=60)
    return disc_post(.17, .06, CREAM, 12, .015) \
        + glass.repaint(lambda c: YELLOW.glowing(.45) if c.y < -abs(c.x) * .6 else None)


MODELS = {
    'Hall': hall,
    'Tile': tile,
    'Trolley': trolley,
    'Cat': cat,
    'Beacon': beacon,
}
