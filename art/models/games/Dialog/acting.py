"""What the one who writes does above the phone. Its rim is just below the shoulders."""
from math import pi, sin

from clips import Pose, smooth, wave


def on_the_rim(head, torso=(0, 0, 0), **rest):
    return Pose({'Torso': torso, 'Head': head,
                 'UpperArm.L': (-84, 0, 52), 'LowerArm.L': (-4, 26, 0),
                 'UpperArm.R': (-84, 0, -52), 'LowerArm.R': (-4, -26, 0)}, **rest)


def lean(t):
    """Waits for an answer: tilts the head from side to side, and blinks."""
    blink = max(0, 1 - abs(t - .35) / .018, 1 - abs(t - .85) / .018)
    return on_the_rim((2 + 2 * wave(2 * t), 8 * wave(t), 6 * wave(t - .1)), tall=1 + .015 * wave(2 * t),
                      eyes=1 - .9 * blink)


def talk(t):
    """Nods along with the words, and waves a hand."""
    share = smooth(t / .15) * (1 - smooth((t - .85) / .15))
    pose = on_the_rim((2 + 5 * wave(4 * t) * share, 7 * share, 0), (0, 3 * share, 0), air=.02 * abs(wave(2 * t)))
    pose.turns['UpperArm.R'] = (-84 + 70 * share, 98 * share, -52 * (1 - share))
    pose.turns['LowerArm.R'] = (-4, -26 + (62 + 20 * wave(4 * t)) * share, 0)
    return pose


def cheer(t):
    swing = 12 * wave(t)
    return Pose({'Head': (-6, 6 * wave(t), 0), 'UpperArm.L': (-10, -112 + swing, 0), 'LowerArm.L': (0, -20, 0),
                 'UpperArm.R': (-10, 112 + swing, 0), 'LowerArm.R': (0, 20, 0)}, air=.06 * sin(pi * t))


def sulk(t):
    """Turns away with closed eyes and the nose in the air, so far that the smile is out of sight."""
    return Pose({'Torso': (-3, 0, 58), 'Head': (-16, -6, 56 + 4 * wave(2 * t)),
                 'UpperArm.L': (-50, 0, -10), 'LowerArm.L': (-20, 80, 0),
                 'UpperArm.R': (-56, 0, 10), 'LowerArm.R': (-20, -80, 0)}, eyes=.16, tall=1 + .02 * wave(t))


CLIPS = {'Lean': (lean, 5.), 'Talk': (talk, 1.8), 'Cheer': (cheer, .45), 'Sulk': (sulk, 1.4)}
