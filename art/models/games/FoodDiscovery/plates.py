"""Corn, grapes, melon, ice cream and steak. The templates show them at a tenth of this size."""
from mathutils import Vector
from paint import *
from shape import *

from .tableware import leaf, seen_at

# --- Corn ---

HUSK, HUSK_PALE = Paint('#7ACB4E', .4), Paint('#C2E88A', .4)


def kernel():
    """Its crown points up."""
    profile = [(-.03, .036, .042), (.012, .047, .06), (.034, .038, .05), (.044, .018, .026)]
    shape = rings([ring + (0, 2.8) for ring in profile], Paint('#FFD23F', .25, .14), 8, smooth=180)
    return shape.repaint(lambda p: ORANGE.glossy().glowing(.12) if p.z < -.02 else None)


def cob():
    """Bare, along x; the leaves are turned back from its -x end."""
    profile = [(-.5, .09)] + [(-.46 + .046 * i, .153 - .036 * max(0, i / 10 - 1) ** 2.2 - .015 * max(0, 1 - i / 4)) for i in range(20)]
    core = lathe(profile + [(.46, .085), (.5, .04)], CREAM, 20, smooth=80)
    core.repaint(lambda p: SAND_DARK if int((p.z + .46) / .046) % 2 and int(math.atan2(p.y, p.x) % (2 * pi) / pi * 10) % 2 else None)
    husk = tube([(0, 0, -.46), (0, 0, -.54), (0, 0, -.59), (0, 0, -.65)], [.15, .11, .06, .06], HUSK_PALE, 10)
    for i in range(6):
        paint, length, flare = (HUSK, .38, -8) if i % 2 else (GREEN.satin(), .32, 10)
        husk += leaf(length, .27, paint, HUSK_PALE, .26, 9).turn(180, flare).at(.05, 0, -.49).turn(z=60 * i)
    return turned_round((core + husk).turn(y=90))


# --- Grapes ---

BUNCH = ([(x, y, .1) for y, xs in ((.26, (-.19, 0, .19)), (.09, (-.285, -.095, .095, .285)), (-.08, (-.19, 0, .19)),
                                   (-.25, (-.095, .095)), (-.42, (0,))) for x in xs]
         + [(-.1, .2, .25), (.11, .19, .25), (-.12, 0, .25), (.1, -.01, .26), (0, -.19, .25)])


def grape():
    return lump(.098, .108, .098, WHITE.glossy().glowing(.1).main(), 14, 9)


def grape_stalk():
    """Lies flat with its stem away from the player. Its parts mark the places of the grapes."""
    twig = Paint('#8FAE4A')
    wood = tube([(-.07, .56, .14), (0, .45, .13), (.01, .3, .13), (-.01, 0, .13), (0, -.33, .11)], [.032, .028, .024, .019, .012], WOOD, 7)
    for x, y, z in BUNCH:
        fork, tip = Vector((0, y + .09 + abs(x) * .25, .13)), Vector((x, y + .03, z))
        wood += tube([fork, fork.lerp(tip, .6) + Vector((0, .02, 0)), tip], [.013, .01, .011], twig, 5)
        wood += lump(.02, .02, .02, twig, 6, 3).at(*tip)
    lobes = join(leaf(length, .21, GREEN.satin(), MINT, .08).turn(z=turn).at(0, 0, -abs(turn) * .0002)
                 for turn, length in ((-75, .21), (-38, .28), (0, .34), (38, .28), (75, .21)))
    stalk = Assembly(turned_round(wood + lobes.turn(y=-12, z=22).at(.04, .43, .2)))
    for i, place in enumerate(BUNCH):
        stalk.add(f'Grape{i + 1}', seen_at(*place), turn=(0, 0, -place[0] * 90))
    return stalk


# --- Melon ---

MELON_FACE = .3
FLESH = Paint('#F8505A', .4, .1)


def drop_outline(size):
    return [(size * .62 * sin(t) * (1 - .42 * cos(t)), size * cos(t)) for t in (2 * pi * i / 12 for i in range(12))]


def melon_seed():
    """Its point lies along +y."""
    rows = [[(x, y, z) for x, y in drop_outline(size)[::-1]] for z, size in ((-.01, .03), (.003, .044), (.017, .033), (.024, .012))]
    return sheet(rows, Paint('#3A2630', .25), smooth=180)


def half_melon():
    """Its parts mark the places of the seeds."""
    rind = lathe([(MELON_FACE * (1 - cos(radians(a))), .38 * sin(radians(a))) for a in (14, 30, 45, 60, 75, 88)], GREEN.satin(), 48, top=False)
    rind.repaint(lambda p: GREEN_DARK.satin() if (math.atan2(p.y, p.x) / pi * 24 + int(p.z * 22) % 2) % 4 < 2 else None)
    bands = ((GREEN_DARK, .38, .362), (MINT, .362, .345), (CREAM, .345, .325), (Paint('#FF8E8A', .4, .1), .325, .302), (FLESH, .302, .001))
    body = rind + join(lathe([(MELON_FACE - (.011 if outer == .38 else 0), outer), (MELON_FACE, inner)], paint, 48, bottom=False, top=False)
                       for paint, outer, inner in bands)
    places = [(radius, 360 * (i + start) / count) for radius, count, start in ((.11, 5, 0), (.228, 9, .3)) for i in range(count)]
    for radius, turn in places:
        for size, paint, lift in ((.034, Paint('#FF8E8A', .4, .1), .001), (.028, Paint('#E03C4C', .4, .1), .002)):
            body += fan(drop_outline(size), paint).at(0, -radius, MELON_FACE + lift).turn(z=turn)
    melon = Assembly(body)
    for i, (radius, turn) in enumerate(places):
        melon.add(f'Seed{i + 1}', (radius * sin(radians(turn)), -radius * cos(radians(turn)), MELON_FACE + .004), turn=(0, 0, turn))
    return melon


# --- Ice cream. Its colours come from its material. ---

CREAM_PAINT = Paint('#FFFFFF', .45, .14)


def tub():
    wall = lathe([(0, .25), (.015, .27), (.3, .325)], WHITE.satin(), 48, top=False)
    wall.repaint(lambda p: TEAL.satin() if math.atan2(p.y, p.x) / pi * 12 % 2 < 1 else None)
    lip = [(.28, .32), (.29, .34), (.315, .342), (.326, .328), (.318, .312), (.24, .308)]
    return wall + lathe(lip, CREAM.satin(), 48, bottom=False, top=False, smooth=100)


def cream_surface(cells):
    """A flat disc of even squares, for the groove to be pressed into."""
    def point(u, v):
        return (.314 * u * math.sqrt(1 - v * v / 2), .314 * v * math.sqrt(1 - u * u / 2), 0)
    steps = [2 * i / cells - 1 for i in range(cells + 1)]
    return sheet([[point(u, v) for u in steps] for v in steps], CREAM_PAINT, closed=False, smooth=180)


def cream_ball():
    """A ridged curl about the x axis. In 'Rolling' it comes from the far end of the groove and grows."""
    ball = lump(1, 1, 1, CREAM_PAINT, 54, 22)
    for point in ball.points:
        turn, round_share = math.atan2(point.y, point.x), point.xy.length
        ridges = abs(sin(turn * 4.5 + point.z * 1.6 + .3 * sin(point.z * 7))) - .6
        point *= .085 * (1 + .2 * ridges * round_share ** .6)

    def rolling(t):
        size = max(t, .002) ** .62
        return {'Curl': Move(seen_at(0, .43 * (1 - t) - .035 * (1 - size), -.06 * (1 - size)), (620 * (1 - t), 0, 0), (size ** .55, size, size))}
    return Assembly().add('Curl', (0, 0, 0), ball.turn(y=90)).clip('Rolling', 2, rolling)


# --- Steak ---

SLICES, SLICE = 8, .0775
STEAK_HEIGHT = .17
CRUST, CHAR, FAT = Paint('#B0622F', .35), Paint('#5C2E1C', .5), Paint('#F3CD8E', .35)


def steak_sides(x):
    """Its near and far edge, and how much is left of its height, at a length from its left end."""
    u = min(abs(2 * x / (SLICES * SLICE) - 1), .995)
    half = (.185 + .05 * x) * (1 - u ** 3) ** .42
    dent = .045 * math.exp(-((x - .27) / .1) ** 2)
    return -half + dent, half, (1 - u ** 16) ** .25


def steak_section(x, share=1):
    near, far, height = steak_sides(x)
    depth, height = far - near, STEAK_HEIGHT * height
    outline = rounded_outline(depth, height, min(.045, depth * .45), 3)
    inset = (1 - share) * height
    return [(x, (near + far) / 2 + y * max(1 - inset / depth, .1), height / 2 + z * share) for y, z in outline]


def grill_marks(xs):
    marks = Shape()
    for slope, lift in ((1, .001), (-1, .0015)):
        for line in range(-5, 6):
            for pair in zip(xs, xs[1:]):
                corners = []
                for x, side in zip(pair + pair[::-1], (-1, -1, 1, 1)):
                    near, far, height = steak_sides(x)
                    y = slope * (x - .3) + line * .19 + side * (.022 if slope > 0 else .012)
                    corners.append((x, min(max(y, near + .04), far - .045), STEAK_HEIGHT * height + lift))
                if max(corners[3][1] - corners[0][1], corners[2][1] - corners[1][1]) > .004:
                    marks += Shape(corners, [Face([0, 1, 2, 3], CHAR, 180)])
    return marks


def steak():
    """Slices from left to right. Each turns about its lower left edge, and has a pink face where it was cut."""
    slices = Assembly()
    for i in range(SLICES):
        shares = (0, .06, .2, .5, 1) if i == 0 else (0, .5, .8, .94, 1) if i == SLICES - 1 else (0, .33, .66, 1)
        xs = [(i + share) * SLICE for share in shares]
        piece = sheet([steak_section(x) for x in xs], CRUST, bottom=i == 0, top=i == SLICES - 1, smooth=70)
        piece.repaint(lambda p: FAT if p.y > steak_sides(p.x)[1] - .025 and .1 < p.x < .55 else None)
        for x, way in ((xs[0], 1), (xs[-1], -1))[i == 0:2 - (i == SLICES - 1)]:
            for outer, inner, color in ((1, .86, '#8F4A26'), (.86, .64, '#E8A08C'), (.64, .02, '#F7808A')):
                rows = [steak_section(x, outer), steak_section(x, inner)]
                piece += sheet(rows[::-way], Paint(color, .4, .12), bottom=False, top=False)
        slices.add(f'Slice{i + 1}', (0, 0, 0), turned_round((piece + grill_marks(xs)).at(-xs[0], 0, 0)))
    return slices


def steak_board():
    """With a sprig and tomatoes. Its top is at 0.06."""
    board = rounded_body(1.08, .66, .12, [(0, .015), (.012, 0), (.048, 0), (.06, .015)], WOOD_LIGHT, 5)
    board += tube([(x, y, .056) for x, y in rounded_outline(.98, .56, .08)], .009, WOOD, 4, closed=True)
    sprig = tube([(0, 0, 0), (.36, 0, 0)], .008, GREEN_DARK, 5)
    for i in range(11):
        sprig += leaf(.085, .036, GREEN if i % 3 else GREEN_DARK, GREEN, steps=3).turn(y=-15, z=(38 if i % 2 else -38) * (i < 10)).at(.04 + .032 * i, 0, 0)
    tomato = lump(.052, .052, .046, RED.glossy()) + plate(star(.03, .4), .008, GREEN_DARK, .002).at(0, 0, .046)
    return turned_round(board + sprig.turn(z=176).at(.1, -.245, .075) + tomato.copy().at(-.42, -.235, .1)
                        + tomato.at(.43, .245, .1))


MODELS = {
    'Kernel': kernel,
    'Cob': cob,
    'Grape': grape,
    'GrapeStalk': grape_stalk,
    'MelonSeed': melon_seed,
    'HalfMelon': half_melon,
    'Tub': tub,
    'CreamSurface': lambda: cream_surface(58),
    'CreamDisc': lambda: cream_surface(10),
    'CreamBall': cream_ball,
    'SoftBall': lambda: lump(.078, .078, .078, CREAM_PAINT, 24, 20),
    'Steak': steak,
    'SteakBoard': steak_board,
    'OilPool': lambda: dome(.4, .26, .008, YELLOW.glossy(), 20),
}
