"""The passengers turn round and look up, so that the player sees faces and not only hats."""
from functools import partial

from clips import sit, stand, wave


def wait(t):
    """Has turned round in the queue, and waves to be shown to the seat."""
    pose = stand(t)
    pose.turns.update({'Hips': (0, 0, 112), 'Torso': (-6, 0, 24), 'Head': (-28, 4 * wave(t), 22 + 5 * wave(t)),
                       'UpperArm.R': (-20, 88 + 6 * wave(4 * t), 0), 'LowerArm.R': (0, 30 + 22 * wave(4 * t - .1), 0)})
    return pose


def look_back(t, side):
    """Sits, and looks over a shoulder: 1 is the left one."""
    pose = sit(t)
    pose.turns.update({'Torso': (-4, 0, 55 * side), 'Head': (-17 + 2 * wave(2 * t), 3 * wave(t), side * 78 + 8 * wave(t))})
    pose.scales['Eyes'] = (1, 1, 1 - .9 * max(0, 1 - abs(t - .5 - .2 * side) / .02))
    return pose


CLIPS = {'Wait': (wait, 3.2), 'LookLeft': (partial(look_back, side=1), 4.4),
         'LookRight': (partial(look_back, side=-1), 5.)}
