"""The three who write, and their round portraits."""
from functools import partial
from math import radians, sqrt, tan

import bpy
from dress import *
from figure import *
from look import Matrix, Model, Vector, draw
from paint import *
from shape import *

SIZE = 160
LENS = 12
WIDTH = .86     # of what is seen


def bust(skin, top, brows):
    f = Figure(skin)
    f.torso(top)
    f.arms(top, top)
    f.legs(INK, INK)
    f.head(brows)
    return f


def mum():
    """Ginger curls, reading glasses, a scarf."""
    f = bust(SKIN_PALE, GREEN, HAIR_BROWN)
    f.put('Head', shell(hairline(42, -4, -34), HAIR_GINGER, .025))
    for i in range(52):
        turn, rise = (i * 137.5) % 360 - 180, 88 - 98 * sqrt(i / 52)
        if rise > 40 or abs(turn) > 64:
            f.put('Head', on_head(lump(.082, .082, .066, HAIR_GINGER, 9, 5), turn, rise, out=.026))
    for side in (-1, 1):
        f.put('Head', on_head(hoop(.082, .012, VIOLET_DARK, 16, 5), side * 24, -4, out=.026))
    f.put('Head', line_on_head([(-8, 0), (8, 0)], .011, VIOLET_DARK, .026))
    scarf(f, CORAL, CREAM)
    return f


def boyfriend():
    """A quiff that won't lie down, and a hopeful grin."""
    f = bust(SKIN_BROWN, BLUE, HAIR_BLACK)
    short_hair(f, HAIR_BLACK, hairline(40, 4, -34, 5))
    for turn, rise, size in ((-24, 52, .085), (0, 56, .105), (26, 54, .09)):
        f.put('Head', on_head(lump(size, size * .8, size, HAIR_BLACK), turn, rise, out=.03))
    neckerchief(f, WHITE)
    return f


def traveller():
    """The player, who may be anyone: cap and sunglasses."""
    f = bust(SKIN_LIGHT, VIOLET, HAIR_BROWN)
    hair_under_hat(f, HAIR_BROWN, hairline(36, -14, -40))
    visor_cap(f, YELLOW, ORANGE, 180)
    sunglasses(f)
    return f


def cut_round(path, ground):
    """Lays a picture on a disc of that paint, inside a white rim."""
    image = bpy.data.images.load(path)
    pixels = list(image.pixels)
    for i in range(SIZE * SIZE):
        inside = SIZE / 2 - sqrt((i % SIZE + .5 - SIZE / 2) ** 2 + (i // SIZE + .5 - SIZE / 2) ** 2)
        *colour, alpha = pixels[4 * i:4 * i + 4]
        shown = min(max(inside - 7, 0), 1)
        colour = [1 - shown + shown * (c * alpha + g / 255 * (1 - alpha)) for c, g in zip(colour, ground.rgb())]
        pixels[4 * i:4 * i + 4] = *colour, min(max(inside - 1, 0), 1)
    image.pixels = pixels
    image.save()


def portrait(path, person, ground, tilt):
    bpy.ops.wm.read_factory_settings(use_empty=True)
    Model('Dialog/' + person).place(Matrix.Rotation(radians(10), 4, 'Z') @ Matrix.Rotation(radians(tilt), 4, 'Y'))
    middle = Vector((1.17 * tan(radians(tilt)), 0, 1.17))
    bpy.context.scene.render.dither_intensity = 0
    target = str(path.resolve())
    draw(target, SIZE, SIZE, middle + Vector((0, -WIDTH / 2 / tan(radians(LENS / 2)), .1)), middle, LENS, (-.45, -1, .4),
         clear=True, samples=16)
    cut_round(target, ground)


MODELS = {'Mum': mum, 'Boyfriend': boyfriend, 'Traveller': traveller}
PICTURES = {
    'MumAvatar': partial(portrait, person='Mum', ground=MINT, tilt=-4),
    'BoyfriendAvatar': partial(portrait, person='Boyfriend', ground=YELLOW, tilt=7),
    'TravellerAvatar': partial(portrait, person='Traveller', ground=PINK, tilt=0),
}
