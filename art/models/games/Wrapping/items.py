"""What is wrapped, and for each thing the sleeve that its film lies on."""
from math import cos, pi, sin

from mathutils.bvhtree import BVHTree

import keepsakes
import luggage
from paint import *
from shape import *


def handle(half, height, paint=INK):
    return tube([(-half, 0, -.01), (-half * .85, 0, height), (half * .85, 0, height), (half, 0, -.01)], .02, paint, 6,
                start_cap=False)


def hatbox():
    body = lathe([(0, .31), (.025, .335), (.50, .335)], CREAM.satin(), 32, top=False)
    body.repaint(lambda c: PINK.satin() if int(math.degrees(math.atan2(c.y, c.x)) // 22.5) % 2 else None)
    lid = lathe([(.47, .335), (.475, .355), (.58, .355), (.605, .33)], CORAL.satin(), 32, bottom=False)
    loop = lump(.10, .05, .06, YELLOW.satin(), 8, 5).turn(y=-22).at(.10, 0, .665)
    ribbon = box(.66, .08, .012, YELLOW.satin(), .004).at(0, 0, .606)
    return body + lid + ribbon + ribbon.copy().turn(z=90) + both_sides(loop) + lump(.045, .05, .045, ORANGE, 8, 5).at(0, 0, .645)


def loudspeaker():
    def cone(radius):
        ring = lathe([(0, radius), (.022, radius * .95), (.022, radius * .82)], YELLOW.satin(), 16, bottom=False, top=False)
        dish = lathe([(.022, radius * .82), (.004, radius * .3)], INK, 16, bottom=False, top=False)
        return (ring + dish + dome(radius * .32, radius * .32, .024, PINK.glossy())).turn(90)
    whole = standing_box(.54, .42, .82, TEAL.satin(), .06, 2).at(0, 0, .04) + box(.46, .02, .72, NAVY, .01).at(0, -.205, .45)
    whole += cone(.19).at(0, -.214, .32) + cone(.11).at(0, -.214, .66) + handle(.10, .06).at(0, 0, .86)
    for i in range(4):
        whole += box(.30, .02, .03, NAVY, 0).at(0, .205, .30 + i * .10)
    return whole + both_sides(join(disc_post(.04, .05, INK, 6, .004).at(.19, y, 0) for y in (-.13, .13)))


def safe():
    whole = standing_box(.60, .52, .66, GREEN_DARK.satin(), .07, 2).at(0, 0, .05)
    whole += box(.46, .04, .52, GREEN.satin(), .02).at(0, -.255, .38)
    dial = disc_post(.095, .025, CREAM, 14, .006, bottom=False) + disc_post(.05, .045, INK, 10, .008, bottom=False)
    whole += (dial + box(.012, .03, .01, RED, 0).at(0, .073, .025)).turn(90).at(-.06, -.272, .47)
    whole += box(.17, .035, .045, YELLOW.glossy(), .014).at(-.04, -.288, .26)
    for height in (.24, .52):
        whole += disc_post(.022, .10, YELLOW.glossy(), 6, .005).at(.225, -.272, height - .05)
    whole += plate(star(.11), .02, YELLOW.glossy(), .005, back=False).at(0, 0, .712)
    return whole + both_sides(join(disc_post(.05, .06, INK, 6, .004).at(.21, y, 0) for y in (-.17, .17)))


def hamper():
    """Wicker, with a cloth and a jar of jam that has lost its lid."""
    levels = [(0, .06)] + [(.02 + i * .06, .045 - i * .005) for i in range(9)]
    basket = rounded_body(.70, .48, .15, levels, WOOD, 4, top=False, smooth=60)
    for i, face in enumerate(basket.faces[:-1]):
        face.paint = WOOD_LIGHT if i // 20 % 2 else WOOD
    lid = rounded_body(.73, .51, .16, [(.49, .02), (.50, 0), (.55, 0), (.575, .03)], WOOD_DARK, 4)
    cloth = join(box(.10, .10, .012, WHITE if (i + j) % 2 else CORAL, 0).at(i * .1, j * .1, 0) for i in range(3) for j in range(3))
    jar = lathe([(0, .05), (.015, .068), (.11, .068), (.13, .052), (.15, .052)], Paint('#6B2FA0', .25), 10)
    jar += lathe([(.04, .07), (.09, .07)], CREAM, 10, bottom=False, top=False)
    arch = hoop(.215, .024, WOOD, 10, 6, 0, 180).turn(90, 0, 90).at(0, 0, .56)
    return basket + lid + cloth.at(-.27, -.10, .578) + arch + jar.at(.19, 0, .575)


def guitar_case():
    half = [(.16, 0), (.31, .10), (.32, .30), (.21, .46), (.25, .60), (.18, .74), (.075, .80), (.075, .98), (.10, 1.02),
            (.09, 1.14)]
    outline = soften(half + [(-x, z) for x, z in reversed(half)])
    whole = plate(outline, .24, RED.satin(), .035) + plate([(x * 1.03, .57 + (z - .57) * 1.005) for x, z in outline], .03, CREAM, .004)
    whole += plate(star(.12), .02, YELLOW.glossy(), .005, back=False).at(0, .28, .12)
    return whole.turn(90) + both_sides(box(.03, .07, .07, STEEL.glossy(), .01).at(.315, 0, .22))


def sleeve(thing, low, high, margin=.018, sides=48, levels=10):
    """A smooth convex hull between two heights. Its u runs once round, evenly by length; v runs from low to high."""
    mesh = bmesh.new()
    for point in thing.points:
        if low - .06 <= point.z:
            mesh.verts.new((point.x, point.y, min(point.z, high + .02)))
    bmesh.ops.convex_hull(mesh, input=mesh.verts)
    hull = BVHTree.FromBMesh(mesh)
    mesh.free()

    rows = []
    for level in range(levels + 1):
        height = low + (high - low) * level / levels
        ways = [Vector((cos(t), sin(t), 0)) for t in (pi / 2 + 2 * pi * i / 120 for i in range(120))]
        line = [hull.ray_cast(way * 2 + Vector((0, 0, height)), -way)[0] + way * margin for way in ways]
        for _ in range(4):
            line = [(line[i - 1] + point * 2 + line[(i + 1) % 120]) / 4 for i, point in enumerate(line)]
        rows.append(_evenly(line, sides))
    return sheet(rows, PICTURE, bottom=False, top=False, smooth=180, mapped=True)


def _evenly(line, count):
    """Points at equal distances along a closed line."""
    pieces = list(zip(line, line[1:] + line[:1]))
    step = sum((b - a).length for a, b in pieces) / count
    points, due = [], 0
    for a, b in pieces:
        length = (b - a).length
        while due < length and len(points) < count:
            points.append(a.lerp(b, due / length))
            due += step
        due -= length
    return points


def case_body():
    """With room for any owner's sign."""
    return (luggage.suitcase() + box(.16, .33, .16, INK, 0).at(0, 0, .545)).scale(1.3)


# What the game shows of the shared models stands here at the size that its templates give them.
MODELS = {
    'Hatbox': hatbox,
    'Loudspeaker': loudspeaker,
    'Safe': safe,
    'Hamper': hamper,
    'GuitarCase': guitar_case,
    'Sleeve/Case': lambda: sleeve(case_body(), .09, .87),
    'Sleeve/HandCase': lambda: sleeve(luggage.hand_case().scale(1.25), .085, .585),
    'Sleeve/Hatbox': lambda: sleeve(hatbox(), .02, .59),
    'Sleeve/Loudspeaker': lambda: sleeve(loudspeaker(), .05, .845),
    'Sleeve/Safe': lambda: sleeve(safe(), .06, .695),
    'Sleeve/Hamper': lambda: sleeve(hamper(), .02, .56),
    'Sleeve/GuitarCase': lambda: sleeve(guitar_case(), .03, 1),
    'Sleeve/Drum': lambda: sleeve(luggage.drum().scale(2.15), .02, .75),
    'Sleeve/Teddy': lambda: sleeve(luggage.teddy().scale(2.2).at(0, .07, 0), .04, .80),
    'Sleeve/Backpack': lambda: sleeve(luggage.backpack().scale(1.55), .03, .78),
    'Sleeve/MoneyBag': lambda: sleeve(keepsakes.money_bag().scale(1.75), .03, .59),
}
