"""The reclaim hall, built where it stands: the belt runs along y, and the front passengers stand at about y 0."""
from furniture import plant
from paint import *
from shape import *

BELT = .30      # the height of its surface
CURTAIN = .75
WALL = 5.7
HOOD = VIOLET.satin()


def floor():
    tile, paints = .8, (Paint('#CDEBF0'), Paint('#AEDFE8'))
    return join(panel(tile, tile, paints[(i + j) % 2]).at(tile * (i + .5), WALL - tile * (j + .5), 0)
                for i in range(-8, 8) for j in range(13))


def lanes():
    """Where the queues stand, and the round inlay at the belt's end."""
    lane = cutout(rounded_outline(.84, 6.6, .41, 5), Paint('#C4BDF0')).at(1.16, 2.9, .004)
    inlay = join(fan(circle(radius, 40), paint).at(0, -2.5, .002 * (i + 1))
                 for i, (radius, paint) in enumerate(((1.62, WHITE), (1.54, TEAL_WALL), (1.3, WHITE), (1.24, AQUA))))
    inlay += join(fan(star(.085), CREAM).at(0, 1.42, 0).turn(z=18 * i).at(0, -2.5, .01) for i in range(20))
    inlay += fan(star(.3), CREAM).at(0, -3, .01)
    return both_sides(lane) + inlay


def back_wall():
    """With a window on either side of the shaft, and a third and fourth for wide screens."""
    sill, top, paint = .55, 2.3, TEAL_WALL
    half = standing_box(7, .2, sill, paint, 0).at(3.5, 0, 0) + standing_box(7, .2, 4, paint, 0).at(3.5, 0, top)
    half += standing_box(7, .26, .16, CREAM, .02).at(3.5, 0, 0)
    for left, right in ((0, .85), (3.25, 3.65), (6.05, 7)):
        half += standing_box(right - left, .2, top - sill, paint, 0).at((left + right) / 2, 0, sill)
    frame = tube([(x, 0, z) for x, z in rounded_outline(2.4, top - sill, .12, 2)], .075, CREAM, 5, closed=True)
    half += join(frame.copy().at(x, -.1, (sill + top) / 2) for x in (2.05, 4.85))
    return both_sides(half).at(0, WALL + .1, 0)


def outside():
    """A strip of apron before a painted sky, which hides the far end of the row of items."""
    apron = panel(20, 3, Paint('#8FAED0', .9, .3)).at(0, WALL + 1.7, .3)
    apron += join(panel(.5, .07, YELLOW.glowing(.3)).at(i, WALL + 2.1, .305) for i in range(-8, 9))
    sky = panel(20, 6, Paint('#9BE3F4', .9, .4)).turn(90).at(0, WALL + 2.7, 3)
    for x, z in ((-2.9, 1.05), (-1.4, 1.45), (1.7, 1), (3.2, 1.35), (-5.4, 1.3), (5.6, 1.1)):
        sky += join(dome(r, r * .6, .04, WHITE.glowing(.45), 10).turn(90).at(x + dx, WALL + 2.68, z + dz)
                    for dx, dz, r in ((-.25, 0, .25), (0, .08, .28), (.26, -.01, .2)))
    return apron + sky + standing_box(1.5, 2.6, 2.6, TEAL_DARK, 0).at(0, WALL + 1.5, 0)


def exits():
    """A curtained booth on either side, in which those who have left stay out of sight."""
    booth = standing_box(2.6, 2.8, 2.1, TEAL, .1, 2)
    way = tube([(x, y, 0) for x, y in rounded_outline(2.3, 1.9, .2)], .05, YELLOW, 5, closed=True)
    way += join(box(.22, 1.85, .06, (AQUA, TEAL_WALL)[i % 2].glowing(.12), .02).at(.225 * (i - 4.5), 0, 0)
                for i in range(10))
    return both_sides((booth + way.turn(90, 0, 90).at(-1.3, 0, .97)).at(3.85, 0, 0))


def table():
    foot = lathe([(0, .19), (.03, .18), (.06, .06), (.24, .05)], VIOLET_DARK.satin(), 12)
    return foot + disc_post(.31, .07, HOOD, 24, .025).at(0, 0, .22) \
        + cutout(circle(.23, 24), Paint('#B4A6F2')).at(0, 0, .293)


def swipe_sign():
    """One dashed line with a head at each end: two solid arrows would be taken for buttons."""
    paint = WHITE.glowing(.25)
    dashes = join(cutout(rounded_outline(.11, .06, .025, 2), paint).at(.16 * i, 0, 0) for i in range(-2, 3))
    return dashes + both_sides(cutout([(.42, -.11), (.56, 0), (.42, .11)], paint))


def frame():
    """The belt's bed and rails, and the cap under which the tiles vanish."""
    near, far = -1.6, 3.2
    middle, length = (near + far) / 2, far - near
    whole = standing_box(1.12, length, BELT - .04, INK, 0).at(0, middle, 0)
    rail = standing_box(.13, CURTAIN - near + .1, BELT + .05, ORANGE.satin(), .04, 2).at(.565, (near + CURTAIN) / 2, 0)
    rail += join(dome(.025, .025, .015, CREAM, 6, 1).at(.565, y, BELT + .05) for y in (-1.3, -.7, -.1, .5))
    cap = rounded_body(1.32, .56, .16, [(0, 0), (BELT + .02, 0), (BELT + .06, .015), (BELT + .075, .05)],
                       ORANGE.satin(), 4,
                       smooth=60)
    cap += swipe_sign().at(0, 0, BELT + .079)
    return whole + both_sides(rail) + cap.at(0, near - .17, 0)


def hood():
    """Hollow behind its mouth; the shaft leads from it to the wall."""
    depth, top = 1.1, 1.5
    whole = both_sides(standing_box(.2, depth, top + .1, HOOD, .06, 2).at(.61, 0, 0))
    whole += standing_box(1.46, depth + .1, .36, HOOD, .13, 3).at(0, 0, top - .04)
    lamps = join(dome(.045, .045, .03, LAMP, 8).turn(90).at(.2 * i, -depth / 2 - .05, top + .13)
                 for i in (-2.7, -1.95, 1.95, 2.7))
    whole = (whole + lamps).at(0, CURTAIN + depth / 2 - .1, 0)
    start = CURTAIN + depth - .2
    shaft = rounded_body(1.2, 2.9, .16, [(0, 0), (WALL - start, 0)], VIOLET_DARK.satin(), bottom=False, top=False)
    shaft += join(strap(1.2, 2.9, .16, .14, HOOD, .03, 3).at(0, 0, z) for z in (1, 2, 3, WALL - start - .1))
    darkness = panel(1.1, 1.4, INK).turn(90).at(0, 3, .7)
    darkness += both_sides(panel(1.4, 2.2, INK).turn(y=-90).at(.505, 1.9, .75))
    return whole + shaft.turn(-90).at(0, start, 0) + darkness


def hall():
    plants = both_sides(plant().scale(1.3).at(2.25, 3, 0))
    whole = floor() + lanes() + back_wall() + outside() + exits() + plants + frame() + hood()
    whole += both_sides(table().at(1.1, -.62, 0))
    for face in whole.faces:
        face.paint = face.paint._replace(slot='Colors')
    return whole


def tile():
    """Its length of 0.4 lies along x, and its surface at height 0."""
    return join(box(.2, 1, .06, paint, .014).at(x, 0, -.03)
                for x, paint in ((-.1, Paint('#2B3450')), (.1, Paint('#364264'))))


def beacon():
    """One half of its glass is lit, so that it flashes as it turns."""
    glass = lathe([(.05, .13), (.17, .125), (.24, .085), (.265, .02)], CORAL.glossy().glowing(.15), 12, smooth=60)
    return disc_post(.17, .06, CREAM, 12, .015) \
        + glass.repaint(lambda c: YELLOW.glowing(.45) if c.y < -abs(c.x) * .6 else None)


MODELS = {
    'Hall': hall,
    'Tile': tile,
    'Beacon': beacon,
}
