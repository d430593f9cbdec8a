"""The hall behind the desk. Its floor is at height 0; the hall, the gate and the ropes are built where they stand."""
from clips import smooth
from counters import conveyor
from furniture import arrow_icon, belt_post, plane_icon, plant, suitcase_icon
from luggage import suitcase
from paint import *
from shape import *

BACK = 16


def plain(shape):
    """In one material."""
    for face in shape.faces:
        face.paint = face.paint._replace(slot='Colors')
    return shape


def floor():
    tile, paints = 1.25, (ICE, Paint('#C3DDE8'))
    return join(panel(tile, tile, paints[(i + j) % 2]).at(tile * i, tile * j, 0) for i in range(-9, 10)
                for j in range(14))


def back_wall():
    wall = standing_box(24, .4, 9, TEAL_WALL, 0).at(0, BACK + .2, 0)
    wall += standing_box(24, .1, .4, CREAM, .03).at(0, BACK, 0)
    outline = rounded_outline(3, 3.2, .5, 4)
    window = cutout(outline, Paint('#9BE3F4', .9, .26))
    window += tube([(x, y, 0) for x, y in outline], .1, CREAM, 5, closed=True)
    window += join(dome(r, r * .6, .04, WHITE.glowing(.3), 10).at(x, y, .01)
                   for x, y, r in ((-.5, .85, .55), (.1, 1, .6), (.6, .8, .45)))
    return wall + join(window.copy().turn(90).at(3.8 * i, BACK - .02, 2.6) for i in range(-2, 3))


def ropes(*places):
    """A post at each of these places, and a rope from one to the next."""
    feet = [Vector((x, y, 0)) for x, y in places]
    whole = join(belt_post().scale(1.5).at(*foot) for foot in feet)
    for start, end in zip(feet, feet[1:]):
        whole += tube([start.lerp(end, t / 8) + Vector((0, 0, 1.16 - 1.4 * t / 8 * (1 - t / 8))) for t in range(9)],
                      .045, CORAL, 5)
    return whole


def gate():
    """The curtained passage at the right, through which passengers leave."""
    whole = standing_box(4, 2.7, 3.9, TEAL, .12, 2)
    way = tube([(x, y, 0) for x, y in rounded_outline(2.25, 3.75, .3)], .07, YELLOW, 5, closed=True)
    way += join(box(.27, 3.7, .08, (AQUA, TEAL_WALL)[i % 2].glowing(.12), .03).at(.275 * (i - 3.5), 0, 0)
                for i in range(8))
    sign = (plate(rounded_outline(.9, .6, .12), .04, GREEN) + arrow_icon().scale(.55).at(0, 0, .022)).turn(90)
    return (whole + way.turn(90, 0, 90).at(-2, 0, 1.75) + sign.at(-1.35, -1.36, 2.6)).at(4.15, 2.6, 0)


def hall():
    plants = join(plant().scale(2.2).at(x, y, 0) for x, y in ((-5.7, 15), (5.7, 15), (-7, 9)))
    left = ropes(*((-1.3 - 1.4 * i, 7.6 + 1.4 * i) for i in range(5)))
    right = ropes((-1.3, 7.6), (-1.1, 9.8), *((.8 + 2 * i, 10.6) for i in range(5)))
    return plain(floor() + back_wall() + left + right + gate() + plants)


def bin_():
    """Wide, and low in front, so that one sees what lies in it. Its floor is 0.12 high."""
    levels = [(0, .10), (.6, .02), (.62, -.03), (.70, -.03), (.72, .01), (.72, .07), (.68, .10), (.12, .17)]
    tub = rounded_body(1.85, 2.1, .36, levels, ORANGE.satin().glowing(.14), 4, smooth=60)
    tub.repaint(lambda c: Paint('#FFD9A0') if abs(c.z - .12) < .001 else None)
    for point in tub.points:
        if point.z > .5:
            point.z += .2 * point.y
    can = cutout([(-.09, -.13), (.09, -.13), (.11, .07), (-.11, .07)], INK) + floor_patch(-.14, .14, .09, .13, INK) \
        + floor_patch(-.045, .045, .13, .165, INK) \
        + join(floor_patch(x - .01, x + .01, -.095, .035, CREAM).at(0, 0, .002) for x in (-.05, 0, .05))
    # On the inside of the far wall, which faces the player.
    return tub + can.scale(2.1).turn(83).at(0, .86, .45)


def belt():
    """Cases come out of the hood at the origin and ride away to the right."""
    length, paints = 7, (CORAL, VIOLET, YELLOW, GREEN)
    housing = standing_box(.8, 1.36, 1.58, TEAL, .14, 2) + strap(.8, 1.36, .14, .12, YELLOW).at(0, 0, 1.3)
    housing += suitcase_icon().scale(.5).turn(90).at(0, -.685, .88)
    housing += lump(.12, .12, .12, CORAL.glowing(.35)).at(0, 0, 1.6)
    whole = Assembly(plain(conveyor(length).body).turn(z=90).at(length / 2 - .35, 0, 0) + housing.at(-.12, 0, 0))
    for i, paint in enumerate(paints):
        whole.add(f'Case{i}', (0, 0, .75), suitcase(paint, CREAM).at(0, 0, -.4).turn(-90, 0, -90).scale(1.1))

    def ride(t):
        shares = [(t + i / len(paints)) % 1 for i in range(len(paints))]
        return {f'Case{i}': Move(at=(6.4 * share, 0, 0), scale=max(.001, smooth((min(share, 1 - share) - .01) / .04)))
                for i, share in enumerate(shares)}
    return whole.clip('Run', 10, ride)


def board():
    """Two rows of departures, whose flaps turn over one after the other."""
    frame = box(2.3, .14, .92, NAVY.satin(), .05, 2).at(0, 0, 1.36)
    frame += both_sides(disc_post(.05, 1, GREY_DARK, 6).at(.9, 0, 0))
    whole = Assembly(frame)
    rows = (('9:40', 'A1', MINT), ('9:55', 'B7', CORAL))
    for row, (time, gate_name, lamp) in enumerate(rows):
        faces = ((-.85, .36, plane_icon().scale(.27).turn(z=-90).turn(90)),
                 (-.22, .8, lettering(time, .36, YELLOW.glowing(.3))),
                 (.48, .52, lettering(gate_name, .36, WHITE.glowing(.3))),
                 (.91, .26, cutout(circle(.08), lamp.glowing(.4)).turn(90)))
        for column, (x, width, face) in enumerate(faces):
            whole.add(f'Flap{row}{column}', (x, -.09, 1.56 - .39 * row),
                      box(width, .02, .34, INK, 0) + face.at(0, -.014, 0))

    def flip(t):
        return {f'Flap{row}{column}': Move(turn=(360 * smooth((t - .1 - .5 * row - .025 * column) / .1), 0, 0))
                for row in range(2) for column in range(4)}
    return whole.clip('Flip', 6, flip)


MODELS = {
    'Hall': hall,
    'Bin': bin_,
    'Belt': belt,
    'Board': board,
}
