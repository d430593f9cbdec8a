"""The hungry guest who looks over the seat in front, a fork in one fist and a spoon in the other."""
from clips import stand, wave
from dress import moustache, short_hair
from figure import Figure, hairline
from paint import *
from shape import *

CUTLERY = WHITE.glossy()


def fork():
    """Upright, with a sausage on it."""
    whole = tube([(0, 0, -.1), (0, 0, .17)], .024, BLUE.satin(), 8) + box(.13, .025, .06, CUTLERY, .012).at(0, 0, .19)
    whole += join(tube([(x, 0, .2), (x, 0, .33)], .013, CUTLERY) for x in (-.05, 0, .05))
    sausage = tube([(.045 * i, 0, .36 - .005 * i * i) for i in range(-3, 4)], .058, CORAL_DARK.satin(), 10)
    mustard = tube([(.03 * i, -.055, .36 - .0022 * i * i + .018 * (-1) ** i) for i in range(-4, 5)], .012, YELLOW)
    return whole + sausage + mustard


def spoon():
    """Upright, heaped with peas."""
    whole = tube([(0, 0, -.1), (0, 0, .19)], .024, BLUE.satin(), 8) + lump(.1, .03, .125, CUTLERY, 14, 8).at(0, 0, .28)
    peas = [(x, -.035, z) for x, z in circle(.052, 5)] + [(0, -.065, 0)]
    return whole + join(lump(.036, .036, .036, GREEN.satin()).at(*pea) for pea in peas).at(0, 0, .285)


def guest():
    """A gentleman with a great moustache, and a napkin round the neck."""
    f = Figure(SKIN_LIGHT.glowing(.14), belly=1.1)
    f.torso(GREEN)
    f.arms(GREEN, GREEN)
    f.legs(NAVY, WHITE)
    f.head(HAIR_GINGER)
    short_hair(f, HAIR_GINGER, hairline(52, 4, -40))
    f.put('Head', both_sides(lump(.07, .10, .115, HAIR_GINGER, 12, 8).at(.265, .05, .03)))
    moustache(f, HAIR_GINGER, .1, .036, 15, -18, -16)
    f.put('Torso', lump(.16, .05, .13, WHITE, 12, 8).at(0, -.115, .29))
    # The forearms are raised, so what they hold is built upside down.
    f.put('Held.R', fork().scale(.8).turn(y=172))
    f.put('Held.L', spoon().scale(.85).turn(y=188))
    return f


def drum(t):
    """Leans over the seat, and beats time with one fist after the other."""
    pose, beat = stand(t), wave(4 * t)
    pose.turns.update({'Torso': (12, 2 * wave(t), 0), 'Head': (-30 + 2 * wave(4 * t), 7 * wave(t), 0),
                       'UpperArm.L': (0, -104 - 7 * beat, -22), 'LowerArm.L': (0, -62, 0),
                       'UpperArm.R': (0, 104 - 7 * beat, 22), 'LowerArm.R': (0, 62, 0)})
    return pose


MODELS = {'Guest': guest}
CLIPS = {'Drum': (drum, 4)}
