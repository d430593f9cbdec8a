"""What seated passengers do. They sit on the ground, so that children and grown-ups fit the same cushion."""
from math import cos, exp, pi, sin

from clips import LAP, Pose, looking_up, sit, smooth, wave


def seated(t, turns=None, share=0., air=0., eyes=1.):
    """The shared sitting pose with empty hands, led by a share towards other turns."""
    rest = looking_up(sit(t)).turns
    for joint, turn in (turns or {}).items():
        rest[joint] = tuple(a + (b - a) * share for a, b in zip(rest.get(joint, (0, 0, 0)), turn))
    pose = Pose(rest, air=air, eyes=eyes, legs=(.8, .8), skirt=LAP)
    pose.scales.update({'Held.L': (0, 0, 0), 'Held.R': (0, 0, 0)})
    return pose


def wait(t):
    """Looks up and down the aisle, swings the feet and blinks."""
    blink = max(0, 1 - abs(t - .62) / .018)
    return seated(t, {'Head': (-17, 3 * wave(t), 20 * wave(t) ** 3), 'Leg.L': (-86 + 3 * wave(3 * t), -5, 0),
                      'Leg.R': (-86 - 3 * wave(3 * t), 5, 0)}, 1, eyes=1 - .9 * blink)


def reel(t):
    """Is hit in the face: the head flies back, arms and feet up; then it circles and clears."""
    hit = smooth(t / .04) * (1 - smooth((t - .14) / .22))
    dizzy = smooth((t - .18) / .12) * (1 - smooth((t - .75) / .22))
    flail = sin(46 * t) * exp(-3 * t)
    pose = seated(0, {'Head': (-44, 0, 0), 'Torso': (-5, 0, 0), 'Leg.L': (-122, -20, 0), 'Leg.R': (-112, 20, 0),
                      'UpperArm.L': (0, -112 + 22 * flail, 0), 'UpperArm.R': (0, 112 + 22 * flail, 0),
                      'LowerArm.L': (-8, 0, 0), 'LowerArm.R': (-8, 0, 0)}, hit, air=.07 * hit,
                  eyes=1 - .88 * max(hit, .6 * dizzy))
    x, y, z = pose.turns['Head']
    pose.turns['Head'] = (x + 13 * dizzy * cos(7 * pi * t), y + 19 * dizzy * sin(7 * pi * t), z)
    pose.turns['Torso'] = (pose.turns['Torso'][0], -6 * dizzy * sin(7 * pi * t), 0)
    return pose


def clap(t):
    """Claps widely before the chest, and bounces on the cushion."""
    share = smooth(t / .06) * (1 - smooth((t - .82) / .16))
    apart = abs(wave(4 * t))
    return seated(0, {'Head': (-22, 10 * wave(2 * t), 0), 'Torso': (2, 4 * wave(2 * t), 0),
                      'UpperArm.L': (-80, 0, -24 + 78 * apart), 'UpperArm.R': (-80, 0, 24 - 78 * apart),
                      'LowerArm.L': (-24, 0, 0), 'LowerArm.R': (-24, 0, 0),
                      'Leg.L': (-96 + 12 * wave(4 * t), -8, 0), 'Leg.R': (-96 - 12 * wave(4 * t), 8, 0)}, share,
                  air=.06 * apart * share)


CLIPS = {
    'Wait': (wait, 4.),
    'Reel': (reel, 2.),
    'Clap': (clap, 3.),
}
