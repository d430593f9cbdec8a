"""How the rider and the officer move. Their controllers add the ways up to a deck and down to the track."""
from math import cos, pi, sin

from clips import LAP, Pose, run, smooth, wave


def between(t, start, end):
    """Rises from 0 to 1 and falls again within that time."""
    return sin(pi * (t - start) / (end - start)) if start < t < end else 0


def crouch(t):
    """A surfer's stance, one foot ahead, balancing with both arms."""
    sway, bob = wave(t), wave(2 * t)
    return Pose({'Hips': (0, 0, 28), 'Torso': (13 + 2 * bob, 3 * sway, -14), 'Head': (-11, -4 * sway, -10),
                 'Leg.L': (6, -21, 0), 'Leg.R': (-6, 21, 0),
                 'UpperArm.L': (0, -80 - 11 * sway, 0), 'UpperArm.R': (0, 80 - 11 * sway, 0),
                 'LowerArm.L': (-14, -12 - 9 * wave(t - .12), 0), 'LowerArm.R': (-14, 12 - 9 * wave(t - .12), 0)},
                tall=.97 + .015 * bob, legs=(.9 + .025 * bob,) * 2)


def _jumping(bend, flight, air=0.):
    return Pose({'Torso': (26 * bend - 6 * flight, 0, 0), 'Head': (-18 * bend, 0, 0),
                 'UpperArm.L': (55 * bend, -20 - 105 * flight, 0), 'UpperArm.R': (55 * bend, 20 + 105 * flight, 0),
                 'LowerArm.L': (-30 * (1 - flight), 0, 0), 'LowerArm.R': (-30 * (1 - flight), 0, 0),
                 'Leg.L': (-34 * flight, -16 * flight, 0), 'Leg.R': (22 * flight, 16 * flight, 0)},
                air=air, tall=1 - .1 * bend + .05 * flight, legs=(1 - .3 * bend - .15 * flight,) * 2)


def leap(t):
    """Winds up for a second, flies for one, and lands. The game moves the figure."""
    wind_up = smooth(t / .28) * (1 - smooth((t - .34) / .07))
    return _jumping(wind_up + .8 * between(t, .74, 1), between(t, .37, .78) ** .6, air=.18 * between(t, .38, .76))


def hop(t):
    return _jumping(.5 * between(t, .8, 1.2), between(t, 0, .9), air=.16 * between(t, 0, .9))


def _seated(share):
    """The legs of somebody who sits on the ground."""
    return {'Leg.L': (-88 * share, 0, 20 * share), 'Leg.R': (-88 * share, 0, -20 * share)}


def tumble(t):
    """A somersault backwards that ends on the seat."""
    flail, arms = wave(3 * t), between(t, 0, 1) ** .5
    return Pose({**_seated(smooth(t / .4)), 'Hips': (-360 * smooth(t), 0, 0), 'Torso': (18 * arms, 0, 0),
                 'UpperArm.L': (-35 * flail, -30 - 95 * arms, 0), 'UpperArm.R': (35 * flail, 30 + 95 * arms, 0)},
                air=.45 * between(t, 0, 1), eyes=1.25, skirt=tuple(1 + (size - 1) * t for size in LAP))


def dizzy(t):
    """Sits, propped on both hands, while the head goes round."""
    across, ahead = wave(t), cos(2 * pi * t)
    return Pose({**_seated(1), 'Torso': (-10 + 5 * ahead, 7 * across, 0), 'Head': (-10 + 9 * ahead, 13 * across, 0),
                 'UpperArm.L': (24, -38, 0), 'UpperArm.R': (24, 38, 0)}, eyes=.45 + .2 * wave(2 * t), skirt=LAP)


def chase(t):
    """Runs with both arms out to grab."""
    pose, stride = run(t), wave(t)
    pose.turns.update({'UpperArm.L': (-98 + 12 * stride, 0, 38), 'UpperArm.R': (-98 - 12 * stride, 0, -38),
                       'LowerArm.L': (-14, 0, 0), 'LowerArm.R': (-14, 0, 0)})
    return pose


def skid(t):
    """Leans back on one heel, the arms rowing."""
    row = wave(2 * t)
    return Pose({'Hips': (-20, 0, 0), 'Head': (16, 0, 0), 'Leg.L': (-18, -6, 0), 'Leg.R': (24, 8, 0),
                 'UpperArm.L': (35 * row, -100, 0), 'UpperArm.R': (-35 * row, 100, 0)}, eyes=1.2, legs=(1, .85))


def scold(t):
    """One hand on the hip, the other wagging."""
    wag = wave(3 * t)
    return Pose({'Torso': (9, 0, -8), 'Head': (6, 0, -18 + 7 * wave(t)),
                 'UpperArm.L': (8, -48, 0), 'LowerArm.L': (0, 92, 0),
                 'UpperArm.R': (-62, 0, -52), 'LowerArm.R': (-66 + 22 * wag, 0, 0)})


CLIPS = {
    'Chase': (chase, .42),
    'Crouch': (crouch, 1.3),
    'Dizzy': (dizzy, 1.1),
    'Hop': (hop, .35),
    'Leap': (leap, 2.6),
    'Scold': (scold, 1.2),
    'Skid': (skid, .65),
    'Tumble': (tumble, .5),
}
