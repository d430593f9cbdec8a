"""The five open vehicles, in the pieces that swell and fly apart.

They are built as they are seen: driving along +x, the door towards -y. All have the same cabin, whose middle is the
origin of the chassis. A wall's origin is the middle of its inner foot, so that scaling it makes it belly outwards.
"""
from math import cos, pi, sin
from typing import Callable, NamedTuple

from paint import *
from shape import *

HALF_LENGTH, HALF_WIDTH, HALF_DOOR = 1.8, 1.08, .65
SILL = .17
BODY = WHITE.main().satin().glowing(.08)
GLASS = Paint('#3FA6E6').glossy().glowing(.15)
GOLD = YELLOW.glossy().glowing(.12)


class Style(NamedTuple):
    height: float
    band: Paint
    window: Paint
    windows: int            # along a whole side
    window_corners: float   # 2 is round, more is boxier
    floor: Paint
    extras: Callable        # what the chassis has beside the floor
    wheel: Callable
    rail: Paint = None


def pane(width, height, paint, corners):
    """A lens that looks towards +y."""
    profile = [(.006, width / 2, height / 2, 0, corners), (.035, width * .34, height * .34, 0, corners)]
    return rings(profile, paint, 8, start=.5, bottom=False, smooth=180).turn(-90)


def inner_pane(width, height, paint, corners):
    """Flat, and looks towards -y."""
    rim = [ring_point((0, width / 2, height / 2, 0, corners), 22.5 + 45 * i)[:2] for i in range(8)]
    return cutout(rim, paint).turn(90)


def wall(style, start, end, span, windows):
    """The stretch from start to end of a wall that reaches from -span to span. Its outside looks towards +y."""
    top = style.height

    def inner(x):
        return .045 * (1 - (x / span) ** 2)

    def outer(x):
        return .09 + .115 * (1 - (x / span) ** 2)

    def row(z, inset):
        steps = max(round((end - start) / .6), 2)
        places = [start + .06 + (end - start - .12) * i / steps for i in range(steps + 1)]
        return ([(x, inner(x) + inset * .6, z) for x in places]
                + [(end - inset / 2, (inner(end) + outer(end)) / 2, z)]
                + [(x, outer(x) - inset, z) for x in reversed(places)]
                + [(start + inset / 2, (inner(start) + outer(start)) / 2, z)])
    levels = [(SILL, .04), (.30, 0), (.40, 0), (top - .07, 0), (top, .035)]
    whole = sheet([row(*level) for level in levels], BODY, smooth=80)
    whole.repaint(lambda p: style.band.satin() if p.z < .40 else None)

    pitch = (end - start - .16) / windows
    height = (top - .40) * .6
    for i in range(windows):
        x, z = start + .08 + pitch * (i + .5), (top + .40) / 2
        window = (pitch * (.5 if style.rail else .88), height, style.window, style.window_corners)
        glass, inside = pane(*window).at(x, 0, z), inner_pane(*window).at(x, 0, z)
        for p in glass.points:
            p.y += outer(p.x)
        for p in inside.points:
            p.y = inner(p.x) - .012
        whole += glass + inside

    if style.rail:
        places = [start + .05 + (end - start - .1) * i / (2 * windows) for i in range(2 * windows + 1)]
        whole += tube([(x, (inner(x) + outer(x)) / 2, top + (.09 if i % 2 else 0)) for i, x in enumerate(places)], .04,
                      style.rail, 4)
    return whole


def beside_door(style):
    """The wall on the left of the door, with its grab pole."""
    middle = (HALF_LENGTH + HALF_DOOR) / 2
    piece = wall(style, HALF_DOOR, HALF_LENGTH, HALF_LENGTH, max(style.windows // 3, 1))
    piece += tube([(HALF_DOOR + .02, .12, SILL), (HALF_DOOR + .02, .12, style.height + .06)], .05, GOLD, 5)
    return piece.at(-middle, 0, 0).turn(z=180)


def end_wall(style, lamp, windows):
    """Looks towards +y."""
    return wall(style, -HALF_WIDTH + .04, HALF_WIDTH - .04, HALF_WIDTH, windows) \
        + both_sides(dome(.13, .09, .06, lamp, 6).turn(-90).at(.7, .15, .34))


def chassis(style):
    floor = standing_box(2 * HALF_LENGTH - .1, 2 * HALF_WIDTH - .14, .02, style.floor, 0)
    step = standing_box(2 * HALF_DOOR, .26, .028, YELLOW, 0).at(0, -HALF_WIDTH + .06, 0)
    skirt = standing_box(2 * HALF_LENGTH - .1, .06, .26, GREY_DARK, 0).at(0, .98, 0)
    skirt += both_sides(standing_box(.06, 1.96, .26, GREY_DARK, 0).at(1.69, 0, 0))
    skirt += both_sides(standing_box(1.05, .06, .26, GREY_DARK, 0).at(1.2, -.98, 0))
    return floor + step + skirt + style.extras()


def across(shape):
    """The shape and its mirror image across the vehicle."""
    return shape + shape.copy().scale(1, -1, 1)


def bumper(x, paint=STEEL):
    return box(.16, 1.9, .14, paint.glossy(), .05).at(x, 0, .2)


def lamp(x, y, z, size=.12):
    return across(lump(size * .8, size, size, LAMP, 7, 4).at(x, y, z))


def bench(paint):
    """Flat, along the far wall, so that those who stand on it don't sink in."""
    seat = cutout(rounded_outline(.5, .38, .08, 2), paint)
    return join(seat.copy().at(x * .54, .72, .03) for x in (-2.5, -1.5, -.5, .5, 1.5, 2.5))


def apron_extras():
    stripes = join(panel(.25, 1.2, CREAM).at(x * .5, -.15, .026) for x in range(-3, 4))
    return bumper(-1.92, YELLOW) + bench(TEAL) + stripes


def shuttle_extras():
    return bumper(-1.9) + bench(VIOLET) + cutout(star(.42), CREAM).at(0, -.2, .026)


def cab(length, rake, top, band, trim):
    """The driver's open cab ahead of the cabin, with a raked windscreen and the steering wheel."""
    def level(z, inset=0):
        outline = rounded_outline(length - 2 * inset, 2.06 - 2 * inset, .3 - inset, 3)
        return [(x + HALF_LENGTH - .06 + length / 2, y, z) for x, y in outline]
    nose = HALF_LENGTH - .06 + length
    whole = sheet([level(SILL, .04), level(.3), level(.4), level(.56), level(.62, .04), level(.62, .1), level(.45, .12)], BODY,
                  bottom=False, smooth=80)
    whole.repaint(lambda p: band.satin() if p.z < .46 else None)
    foot, head = nose - .08, nose - .08 - rake
    whole += tube([(foot, -.78, .6), (head, -.7, top), (head, .7, top), (foot, .78, .6)], .045, trim.glossy(), 5)
    screen = sheet([[(foot, y, .6) for y in (-.78, .78)], [(head, y, top) for y in (-.7, .7)]],
                   SKY.glossy().glowing(.25), closed=False)
    whole += screen + screen.copy().scale(1, -1, 1)
    whole += hoop(.15, .03, INK, 10, 4).turn(y=-50).at(nose - .24, -.42, .72)
    whole += standing_box(.46, .6, .3, ORANGE.satin(), .06).at(nose - .5, .45, .45)
    whole += standing_box(.48, .1, .31, CREAM, .03).at(nose - .5, .45, .45)
    whole += cutout(star(.13), GOLD).turn(90).at(nose - length / 2, -1.035, .42)
    return whole + lamp(nose - .02, .6, .44) + bumper(nose + .02, trim)


def old_extras():
    bonnet = rings([(0, .42, .62), (.5, .38, .54), (.82, .32, .44), (.9, .22, .32)], BODY, 10, smooth=80)
    wing = lump(.46, .26, .26, GREEN.satin(), 8, 4).at(2.1, .72, .28)
    grille = box(.06, .5, .4, STEEL.glossy(), .025).at(2.6, 0, .46)
    return bonnet.turn(y=90).at(1.7, 0, .46) + across(wing) + grille + lamp(2.42, .68, .56, .14) + bumper(2.6) \
        + bench(WOOD)


def limousine_extras():
    levels = [(.15, .04), (.21, 0), (.46, 0), (.56, .1)]
    whole = rounded_body(1.2, 2.0, .3, levels, BODY, smooth=80).at(2.25, 0, 0)
    whole += rounded_body(.6, 2.0, .25, levels, BODY, steps=2, smooth=80).at(-1.95, 0, 0)
    whole += plate(star(.36), .09, GOLD, .025, back=False).turn(22).at(2.36, 0, .72)
    whole += lamp(2.8, .66, .42) + bumper(2.86, GOLD) + bumper(-2.26, GOLD)
    for i, (x, y) in enumerate(((-1.3, .6), (-.65, .66), (0, .6), (.65, .66), (1.3, .6), (-1.3, 0), (1.3, 0))):
        cushion = rings([(0, .2, .2, 0, 4), (.06, .27, .27, 0, 4), (.13, .16, .16, 0, 4)], (PINK, CREAM, YELLOW)[i % 3],
                        8, start=.5, bottom=False, smooth=180)
        whole += cushion.turn(z=i * 23).at(x, y, 0)
    return whole


def carriage_extras():
    whole = tube([(1.7, 0, .35), (3.0, 0, .5)], .04, GOLD, 5) + tube([(2.75, -.5, .52), (2.75, .5, .52)], .035, GOLD, 5)
    lantern = tube([(0, 0, .2), (0, 0, 1.0)], .04, GOLD, 4) + lump(.11, .11, .13, LAMP, 6, 3).at(0, 0, 1.1)
    whole += both_sides(across(lantern.at(1.74, 1.0, 0)))
    return whole + bench(VIOLET) + cutout(star(.42), GOLD).at(0, -.15, .026)


def tyre(hub):
    """Its axle lies along y, and it shows the same on both sides."""
    cap = cutout(circle(.17, 10), hub).at(0, 0, .114)
    rubber = lathe([(-.11, .27), (-.08, .33), (.08, .33), (.11, .27)], INK, 12, smooth=60)
    return (rubber + cap + cap.copy().scale(1, 1, -1)).turn(90)


def spoked_wheel():
    spokes = join(box(.84, .045, .045, CREAM, 0).turn(z=45 * i) for i in range(4))
    return (hoop(.43, .05, GOLD, 12, 4) + spokes + lump(.1, .1, .09, GOLD, 6, 3)).turn(90)


STYLES = {
    'Apron': Style(1.0, TEAL, GLASS, 6, 7, Paint('#FFD873'), apron_extras, lambda: tyre(YELLOW)),
    'Shuttle': Style(.96, VIOLET, GLASS, 4, 5, MINT, shuttle_extras, lambda: tyre(STEEL)),
    'OldBus': Style(.96, GREEN, GLASS, 7, 2, WOOD_LIGHT, old_extras, lambda: tyre(CREAM)),
    'Limousine': Style(.78, GOLD, INK.glossy(), 4, 7, SKY.glossy(), limousine_extras, lambda: tyre(GOLD)),
    'Carriage': Style(.8, GOLD, VIOLET.glossy(), 4, 2, AQUA, carriage_extras, spoked_wheel, BODY),
}

PIECES = {
    'Chassis': chassis,
    'Far': lambda style: wall(style, -HALF_LENGTH, HALF_LENGTH, HALF_LENGTH, style.windows),
    'Left': beside_door,
    'Right': lambda style: beside_door(style).scale(-1, 1, 1),
    'Front': lambda style: end_wall(style, LAMP, 1).turn(z=-90),
    'Back': lambda style: end_wall(style, ORANGE.glowing(.35), 2).turn(z=90),
    'Wheel': lambda style: style.wheel(),
}


def horse():
    """Faces the front like any other thing, since it is moved by clips."""
    coat, mane = WHITE, VIOLET
    body = lump(.22, .44, .23, coat, 8, 5).at(0, 0, .6) + lump(.235, .2, .2, TEAL, 8, 4).at(0, 0, .66)
    body += tube([(0, .38, .7), (0, .53, .66), (0, .56, .38)], [.04, .08, .04], mane, 5)
    head = tube([(0, 0, 0), (0, -.14, .32)], [.15, .115], coat, 6)
    head += lump(.135, .22, .135, coat, 7, 4).turn(24).at(0, -.26, .36) + lump(.1, .08, .085, PINK, 6, 3).at(0, -.44, .28)
    head += tube([(0, .13, .06), (0, .0, .36), (0, -.14, .49)], .07, mane, 4)
    head += both_sides(lump(.035, .03, .08, coat, 4, 2).at(.08, -.14, .52) + lump(.025, .03, .035, INK, 4, 2).at(.12, -.29, .4))
    head += lump(.05, .07, .13, GOLD, 5, 3).at(0, -.19, .62)
    leg = lathe([(-.42, .055), (0, .08)], coat, 5, top=False, smooth=180) + lathe([(-.5, .075), (-.41, .062)], GOLD, 5)

    whole = Assembly().add('Trunk', (0, 0, 0), body).add('Neck', (0, -.3, .68), head, parent='Trunk')
    legs = {'LegA': (.12, -.26, 1), 'LegB': (-.12, -.26, -1), 'LegC': (.12, .26, -1), 'LegD': (-.12, .26, 1)}
    for name, (x, y, _) in legs.items():
        whole.add(name, (x, y, .5), leg.copy(), parent='Trunk')

    def trot(t):
        moves = {name: Move(turn=(38 * side * sin(2 * pi * t), 0, 0)) for name, (_, _, side) in legs.items()}
        return moves | {'Trunk': Move(at=(0, 0, .03 - .03 * cos(4 * pi * t))), 'Neck': Move(turn=(7 * sin(4 * pi * t), 0, 0))}
    return whole.clip('Trot', .4, trot).clip('Stand', 2.4, lambda t: {'Neck': Move(turn=(4 - 4 * cos(2 * pi * t), 0, 0))})


def unturned(piece, style):
    """So that the game shows it as it was built without turning it: wheels are reset to no rotation."""
    return lambda: piece(style).turn(z=180)


MODELS = {f'{vehicle}/{name}': unturned(piece, style) for vehicle, style in STYLES.items() for name, piece in PIECES.items()}
MODELS['Apron/Cab'] = lambda: cab(.9, .1, 1.06, TEAL, YELLOW).turn(z=180)
MODELS['Shuttle/Cab'] = lambda: cab(.96, .2, .98, VIOLET, STEEL).turn(z=180)
MODELS['Horse'] = horse
