"""The luggage painter's workshop. The table's top lies at height 0, with the suitcase on its origin.

The bucket slides in from the left between y -1.6 and -0.95, and the palette from below: both ways stay free.
"""
import counters
import food
import furniture
from paint import *
from shape import *

EDGE = 2.45
OLD = [Paint(color) for color in ('#FF8570', '#45C2D4', '#FFCB4D', '#A793F0', '#FF9FB6', '#6FAEF5')]
TAGS = [(-1.75 + .35 * i, (CORAL, TEAL, WHITE, BLUE, GREEN, VIOLET)[i % 6]) for i in range(11)]


def painted(shape, paint=None):
    """The part that a game could recolour becomes plain paint, so that the set is drawn in one go."""
    for face in shape.faces:
        if face.paint.slot != 'Colors':
            face.paint = face.paint._replace(color=(paint or face.paint).color, slot='Colors')
    return shape


def blob(radius, seed, sides):
    """The outline of a splash."""
    turns = [2 * pi * i / sides for i in range(sides)]
    lengths = [radius * (.85 + .16 * sin(2 * t + seed) + .12 * sin(3 * t + 2 * seed) + .13 * sin(7 * t + 5 * seed)) for t in turns]
    return [(length * cos(t), length * sin(t)) for length, t in zip(lengths, turns)]


def table():
    return panel(14, 7, PICTURE).at(0, EDGE - 3.5, 0).mapped(lambda p: (p.x / 3, p.y / 1.5))


def drop_cloth():
    """Striped, with a scalloped hem; it lies askew under the suitcase."""
    stripe, length = .24, 2.75
    cloth = Shape()
    for i in range(-6, 7):
        paint = (Paint('#BDEBF0'), WHITE)[i % 2]
        cloth += cutout(rounded_outline(stripe, length, stripe * .49, 5), paint).at(stripe * i, 0, 0)
    return cloth.turn(z=5).at(0, -.26, .0015)


def paw_prints():
    """A cat has been through the coral paint."""
    paw = cutout(circle(.042, 10), OLD[0]).scale(1.15, .95, 1)
    paw += join(cutout(circle(.018, 7), OLD[0]).at(0, .068, 0).turn(z=angle) for angle in (-54, -18, 18, 54))
    return join(paw.copy().at(.06 * (-1) ** i, .19 * i, 0) for i in range(10)).turn(z=-72).at(-.85, -2.12, .005)


def paint_tube(paint):
    """Lies flat enough for the palette to pass over it."""
    body = rings([(0, .07, .004), (.04, .068, .008), (.2, .055, .026), (.25, .05, .028), (.27, .02, .02)], WHITE.satin(), 10)
    body.repaint(lambda p: paint.satin() if .04 < p.z < .2 else None)
    return (body + disc_post(.028, .05, paint.satin(), 8).at(0, 0, .27)).turn(-90).at(0, 0, .02)


def splashes():
    places = ((-.62, -1.22, .13), (.5, -1.5, .16), (-.2, -1.75, .08), (.98, -.95, .09), (-1.05, -.3, .12), (1.08, .3, .13),
              (-.6, 1.85, .16), (.08, 1.9, .1), (-1.25, .95, .1), (.15, -1.08, .06), (-.6, -2.15, .14), (.4, -2.4, .1))
    whole = Shape()
    for i, (x, y, size) in enumerate(places):
        splash = fan(blob(size, i, 48), OLD[i % 6])
        for k in range(3):
            splash += cutout(circle(size * (.08 + .04 * k), 7), OLD[i % 6]).at(size * (1.7 - .15 * k), 0, 0).turn(z=77 * i + 100 * k)
        whole += splash.at(x, y, .003)
    return whole


def tin(radius, height, paint):
    can = lathe([(0, radius), (.2 * height, radius), (.75 * height, radius), (height - .025, radius), (height - .02, radius + .01),
                 (height, radius + .008), (height, radius - .02), (height - .015, radius - .025)], WHITE.glossy(), 14,
                bottom=False, smooth=40)
    can.repaint(lambda p: paint if .2 * height < p.z < .75 * height else None)
    drips = join(lump(.022, .012, length, paint.glossy(), 6, 4).at(0, -radius - .004, height - length).turn(z=angle)
                 for angle, length in ((-35, .045), (-12, .07), (30, .035)))
    return can + drips + fan(circle(radius - .018, 14), paint.glossy()).at(0, 0, height - .008)


def brush(handle, tip):
    stick = lathe([(0, .012), (.26, .022), (.34, .017), (.4, .022), (.44, .034), (.48, .03), (.55, .004)], handle, 6, smooth=70)
    return stick.repaint(lambda p: tip if p.z > .44 else CREAM if p.z > .4 else STEEL if p.z > .34 else None)


def jar(paint):
    pot = lathe([(0, .1), (.02, .125), (.2, .125), (.23, .105), (.26, .115), (.26, .095), (.15, .09)], paint.glossy(), 12)
    sticks = ((WOOD, CORAL), (NAVY, YELLOW), (WOOD_DARK, BLUE), (CORAL_DARK, WHITE))
    return pot + join(brush(*colors).turn(y=15).at(0, 0, .03 * i).turn(z=20 + 95 * i) for i, colors in enumerate(sticks))


def wall():
    """A board with rows of holes, behind a ledge."""
    board = panel(14, 5, Paint('#FFD86B').glowing(.15)).turn(90).at(0, EDGE + .05, 2.5)
    holes = join(cutout(circle(.018, 5), ORANGE).turn(90).at(.25 * i, EDGE + .045, .3 + .25 * j)
                 for i in range(-11, 12) for j in range(9))
    return board + holes + standing_box(14, .1, .12, TEAL, .02).at(0, EDGE, 0)


def string_height(x):
    return .62 + .06 * x * x


def things():
    # The suitcase leans on the first tin after its hop.
    whole = tin(.17, .48, TEAL_WALL).at(.48, 1.04, 0) + tin(.13, .24, PINK).at(.86, 1.12, 0)
    whole += tin(.16, .26, CORAL).at(-.86, 1.16, 0) + tin(.14, .2, YELLOW).at(.14, 1.52, 0) + tin(.15, .3, BLUE).at(1.55, 1.3, 0)
    whole += jar(BLUE).scale(.85).turn(z=50).at(.5, 1.66, 0)
    whole += painted(furniture.plant(), CORAL).scale(.7).at(-1.3, 1.75, 0)
    whole += painted(furniture.table_lamp()).scale(1.8).at(1.95, 1.8, 0)
    whole += painted(food.mug(), CORAL).scale(1.4).turn(z=-50).at(1.3, .72, 0)
    whole += lathe([(0, .13), (.07, .13), (.07, .085), (.004, .085)], SKY, 14, top=False).at(-1.2, -.62, 0)
    whole += brush(WOOD, CORAL).turn(-88).turn(z=-12).at(1.12, -.72, .025)
    whole += painted(counters.luggage_tag(), CREAM).turn(z=62).at(-1.12, .25, .003)
    whole += join(paint_tube(paint).turn(z=angle).at(x, y, 0) for paint, x, y, angle in (
        (BLUE, -.72, -1.86, -62), (YELLOW, .42, -2.05, -48), (VIOLET, -.1, -2.42, 70)))
    xs = [.35 * i for i in range(-8, 9)]
    return whole + tube([(x, EDGE - .12, string_height(x)) for x in xs], .009, CREAM, 4)


def fan_parts():
    """Foot, head and blades; the head blows towards -y."""
    foot = lathe([(0, .15), (.03, .15), (.06, .04), (.34, .03)], WHITE.satin(), 12)
    head = lump(.075, .11, .075, WHITE.satin()).at(0, .02, 0) + hoop(.24, .013, WHITE, 18, 4).turn(90).at(0, -.12, 0)
    head += join(tube([(0, .0, .06), (0, -.04, .19), (0, -.12, .24)], .008, WHITE, 4).turn(y=60 * i) for i in range(6))
    blades = join(lump(.065, .012, .105, TEAL.satin(), 8, 4).turn(z=22).at(0, 0, .115).turn(y=90 * i) for i in range(4))
    return foot, head, blades + lump(.04, .03, .04, YELLOW, 8, 4).at(0, -.015, 0)


def cat_parts():
    """Body, head and tail of the grey cat who made the prints, and still has the paint on its paws."""
    fur, stripe = Paint('#C3CCDE'), Paint('#8792AE')
    body = lump(.2, .18, .22, fur, 14, 8).at(0, 0, .18) + lump(.115, .08, .15, CREAM, 10, 6).at(0, -.12, .2)
    body += both_sides(lump(.1, .13, .09, fur).at(.15, -.02, .07) + lump(.06, .08, .05, OLD[0].glossy()).at(.075, -.2, .04))
    half = lathe([(0, .095), (.16, .014)], fur, 6).scale(1, .6, 1).turn(y=24).at(.13, 0, .12)
    half += lathe([(0, .055), (.1, .008)], PINK, 6).scale(1, .5, 1).turn(y=24).at(.138, -.04, .145)
    eye = dome(.03, .043, .016, INK.glossy(), 10, 3) + dome(.011, .013, .005, WHITE.glowing(.4), 6, 1).at(.007, .016, .013)
    half += eye.turn(86, 0, 20).at(.092, -.172, .015) + dome(.052, .038, .03, CREAM).turn(105).at(.04, -.174, -.06)
    half += dome(.034, .022, .008, CHEEK).turn(100, 0, 38).at(.158, -.136, -.045)
    head = lump(.24, .19, .185, fur, 18, 10) + both_sides(half) + dome(.022, .015, .018, PINK, 6).turn(90).at(0, -.196, -.032)
    head += join(dome(.013, .042, .008, stripe).turn(45).at(x, -.128 + abs(x) * .1, .135) for x in (-.05, 0, .05))
    tail = tube([(0, 0, 0), (.12, 0, .02), (.2, 0, .11), (.21, 0, .23), (.26, 0, .31)], .04, fur, 8)
    return body, head, tail.repaint(lambda p: OLD[0] if p.z > .24 else None)


def workshop():
    def drying(share):
        turn = 2 * pi * share
        moves = {f'Tag{i}': Move(turn=(-7 - 7 * sin(3 * turn + i), 7 * sin(2 * turn + 1.3 * i), 0)) for i in range(len(TAGS))}
        moves |= {'CatHead': Move(turn=(0, 10 * sin(turn), 8 * sin(2 * turn))), 'CatTail': Move(turn=(0, 12 * sin(3 * turn), 0))}
        return moves | {'Head': Move(turn=(0, 0, 24 * sin(turn))), 'Blades': Move(turn=(0, 360 * 10 * share, 0))}

    foot, head, blades = fan_parts()
    whole = Assembly(wall() + drop_cloth() + splashes() + paw_prints() + things() + foot.at(1, 1.55, 0))
    whole.add('Head', (1, 1.55, .38), head, (-14, 0, -22)).add('Blades', (0, -.12, 0), blades, parent='Head')
    body, cat_head, tail = cat_parts()
    whole.add('Cat', (-.34, 1.3, 0), body).add('CatHead', (0, -.05, .48), cat_head, (-24, 0, 6), parent='Cat')
    whole.add('CatTail', (.14, .08, .06), tail, parent='Cat')
    for i, (x, paint) in enumerate(TAGS):
        tag = painted(counters.luggage_tag(), paint).at(-.15, 0, 0).turn(z=90).turn(90).scale(.85)
        whole.add(f'Tag{i}', (x, EDGE - .12, string_height(x)), tag)
    return whole.clip('Drying', 6, drying)


MODELS = {
    'Table': table,
    'Workshop': workshop,
}
