"""How the passengers move. They are seen from nearly straight above, where an upright figure is only a head."""
from clips import Pose, run, smooth, wave


def wait(t):
    """Turned round in the bus, looks up at the player, bounces, and waves now and then."""
    bounce = abs(wave(2 * t))
    waving = smooth(t / .08) * (1 - smooth((t - .38) / .08))
    blink = max(0, 1 - abs(t - .7) / .03)
    return Pose({'Hips': (-10, 0, 176), 'Torso': (-10, 3 * wave(t), 0), 'Head': (-42, 9 * wave(2 * t - .1), 8 * wave(t)),
                 'Leg.L': (10, 0, 0), 'Leg.R': (10, 0, 0), 'UpperArm.L': (-20, -18, 0), 'LowerArm.L': (-50, 0, 0),
                 'UpperArm.R': (-20 - 95 * waving, 18, -28 * waving), 'LowerArm.R': (-40, 35 * wave(8 * t) * waving, 0)},
                air=.1 * bounce, eyes=1.25 * (1 - .9 * blink), shift=(0, .36))


def sprint(t):
    """Head first and with flying arms, so that back and legs show."""
    pose, stride = run(t), wave(t)
    pose.turns.update({'Hips': (30, 0, 0), 'Head': (-34, 0, 8 * stride),
                       'Leg.L': (-8 - 58 * stride, -8, 0), 'Leg.R': (-8 + 58 * stride, 8, 0),
                       'UpperArm.L': (0, -78, 42 * stride), 'UpperArm.R': (0, 78, 42 * stride),
                       'LowerArm.L': (-25, 0, 0), 'LowerArm.R': (-25, 0, 0)})
    pose.shift = (0, .28)
    return pose


def flail(t):
    """Stopped in the middle of a run, arms and legs spread."""
    row = wave(t)
    return Pose({'UpperArm.L': (0, -100 - 18 * row, 0), 'UpperArm.R': (0, 100 - 18 * row, 0),
                 'Leg.L': (0, -18, 0), 'Leg.R': (0, 18, 0), 'Head': (0, 8 * row, 0)}, eyes=1.3)


CLIPS = {
    'Flail': (flail, .5),
    'Sprint': (sprint, .3),
    'Wait': (wait, 2.6),
}
