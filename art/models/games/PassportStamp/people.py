"""Those who are seen on false photos only, and how passengers move at the desk."""
from math import pi, sin

import clips
from clips import Pose, smooth
from dress import *
from figure import *
from paint import *
from shape import *
from travellers import englishman, french, italian

THROWN = .7     # how far the guard's blow sends a cheat to his left: out from behind the desk


def without(f, *paints):
    """Takes all of these paints off the head."""
    f.shapes['Head'].faces = [face for face in f.shapes['Head'].faces if face.paint not in paints]
    return f


def french_in_a_fez():
    f = without(french(), RED)
    fez = lathe([(0, .20), (.21, .15), (.22, .13)], RED, 16)
    fez += tube([(0, 0, .225), (.15, -.04, .22), (.21, -.07, .10)], [.01, .012, .03], YELLOW, 5)
    f.put('Head', fez.turn(y=-6).at(0, 0, .21))
    return f


def englishman_as_a_wizard():
    f = without(englishman(), INK, VIOLET)
    hat = lathe([(0, .28), (.07, .255)], VIOLET, 16) + lathe([(.07, .255), (.17, .15), (.32, .015)], INK, 16)
    f.put('Head', (hat + plate(star(.06), .02, YELLOW, .006).turn(50).at(0, -.20, .14)).at(0, 0, .13))
    return f


def italians_brother():
    f = italian()
    f.put('Head', on_head(dome(.075, .06, .05, HAIR_BLACK), 0, -52))
    for side in (-1, 1):
        f.put('Head', on_head(hoop(.072, .013, INK, 12, 4), side * 25, -2, out=.02))
    f.put('Head', line_on_head([(-11, 0), (11, 0)], .011, INK, .022))
    return f


def look_up(t):
    """Added to all other movements, so that the officer sees the face."""
    return Pose({'Head': (-24 * smooth(t), 0, 0)})


def hang_head(t):
    """Takes the place of looking up once a passenger was struck: a hat tipped back would go into the guard."""
    return Pose({'Head': (6, 0, 0)})


def hold_out(t):
    """Reaches so high that the passport is clear of the desk, a child's too."""
    pose = clips.reach(t)
    pose.turns.update({'UpperArm.R': (-98, 8, 0), 'LowerArm.R': (-20, 0, 0), 'Torso': (0, 0, 8)})
    return pose


def draw_back(t):
    """From the outstretched hand down to the side, in a bow around the desk: the passport rides above its edge."""
    held, rest = hold_out(0), clips.stand(0)
    aside, back, down = smooth(t / .35), smooth((t - .1) / .5), smooth((t - .45) / .55)
    pose = Pose({joint: [a + (b - a) * back for a, b in zip(held.turns.get(joint, (0, 0, 0)), rest.turns.get(joint, (0, 0, 0)))]
                 for joint in held.turns | rest.turns})
    x, y, z = pose.turns['UpperArm.R']
    pose.turns['UpperArm.R'] = (x, 8 + 77 * aside - 67 * down, z)
    return pose


def reach_out(t):
    """The same way up."""
    return draw_back(1 - t)


def knocked_over(t):
    """Flings the passport up before the chest and lets it come down at the side, so that it misses the desk. He leaves
    the desk before he rises, or what he wears would come through it."""
    pose, flight = clips.fall(t), min(t / .45, 1)
    fling, aside, down = smooth(t / .12), smooth(t / .16), smooth((t - .45) / .3)
    x, y, z = pose.turns['UpperArm.R']
    pose.turns['UpperArm.R'] = (x * down - 105 * fling * (1 - down), y * down + (60 * aside - 30) * (1 - down), z)
    pose.shift = (THROWN * sin(pi / 2 * flight), 0)
    pose.air = (pose.air + .3 * sin(pi * flight)) * smooth(t / .3)
    return pose


def spring_back(t):
    pose, way = clips.stand_up(t), smooth((t - .15) / .85)
    pose.shift = (THROWN * (1 - way), 0)
    pose.air += .15 * sin(pi * way)
    x, y, z = pose.turns['UpperArm.R']
    pose.turns['UpperArm.R'] = (x, y * (1 - smooth(t / .35)), z)
    return pose


MODELS = {
    'Portrait/FrenchInAFez': french_in_a_fez,
    'Portrait/EnglishmanAsAWizard': englishman_as_a_wizard,
    'Portrait/ItaliansBrother': italians_brother,
}
CLIPS = {
    'LookUp': (look_up, .3),
    'HangHead': (hang_head, .3),
    'HoldOut': (hold_out, 1.6),
    'DrawBack': (draw_back, .4),
    'ReachOut': (reach_out, .25),
    'KnockedOver': (knocked_over, .95),
    'SpringBack': (spring_back, .56),
}
