"""The stewardess looks up to the player, and waves the passengers in."""
from clips import Pose, wave


def welcome(t):
    blink = max(0, 1 - abs(t - .7) / .025)
    return Pose({'Torso': (-6, 0, 3 * wave(t)), 'Head': (-20, 4 * wave(t), 0),
                 'UpperArm.L': (-10, -20, 0), 'LowerArm.L': (-50, 0, 0),
                 'UpperArm.R': (-20, 85 + 6 * wave(3 * t), 0), 'LowerArm.R': (0, 40 + 22 * wave(3 * t - .1), 0)},
                eyes=1 - .9 * blink)


CLIPS = {'Welcome': (welcome, 2.8)}
