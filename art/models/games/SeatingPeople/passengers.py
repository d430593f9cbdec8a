"""The passengers look up a little, so that the player sees faces and not only hats."""
from clips import sit, stand, wave


def wait(t):
    """Stands in the queue, and waves to be shown to the seat."""
    pose = stand(t)
    pose.turns.update({'Torso': (-5, 0, 0), 'Head': (-17, 4 * wave(t), 5 * wave(t)),
                       'UpperArm.R': (-20, 88 + 6 * wave(4 * t), 0), 'LowerArm.R': (0, 30 + 22 * wave(4 * t - .1), 0)})
    return pose


def settled(t):
    """Sits, looks about, swings the feet and blinks."""
    pose = sit(t)
    pose.turns.update({'Head': (-15, 3 * wave(t), 14 * wave(t) ** 3),
                       'Leg.L': (-84 + 4 * wave(3 * t), -5, 0), 'Leg.R': (-84 - 4 * wave(3 * t), 5, 0)})
    pose.scales['Eyes'] = (1, 1, 1 - .9 * max(0, 1 - abs(t - .7) / .02))
    return pose


CLIPS = {'Wait': (wait, 3.2), 'Settled': (settled, 5.)}
