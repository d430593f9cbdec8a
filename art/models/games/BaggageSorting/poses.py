"""The passengers' movements as seen from above: heads are tilted up, and a throw is a heave before the body."""
from clips import Pose, looking_up, reach, smooth, stand, walk, wave


def beg(t):
    """Holds the right hand out and waves with the left, bobbing up and down."""
    pose = reach(t)
    pose.turns.update({'UpperArm.L': (-35, -85 - 12 * wave(3 * t), 0), 'LowerArm.L': (0, -30, 0)})
    pose.air = .03 * abs(wave(2 * t))
    return pose


def heave(t):
    """From the outstretched hand into a crouch, leaning back, by .23; then back to standing."""
    back, down = smooth(t / .23) * (1 - smooth((t - .23) / .4)), smooth((t - .23) / .7)
    return Pose({'UpperArm.R': (-78 * (1 - down) - 14 * back, 6 + 12 * down + 30 * back, 0),
                 'LowerArm.R': (-8 - 24 * down, 0, 0), 'UpperArm.L': (4 - 30 * back, -18 - 80 * back, 0),
                 'LowerArm.L': (-32, 0, 0), 'Torso': (5 * (1 - down) - 16 * back, 0, 10 * (1 - down) - 30 * back),
                 'Head': (-3 + 14 * back, 0, -8 * (1 - down) + 26 * back)}, eyes=1 - .7 * back,
                legs=(1 - .16 * back,) * 2)


def refuse(t):
    """Shakes the head, hands up: that was somebody else's."""
    far = smooth(t / .15) * (1 - smooth((t - .8) / .2))
    return Pose({'Head': (4 * far, 0, 30 * far * wave(3 * t)), 'Torso': (-4 * far, 0, -5 * far * wave(3 * t)),
                 'UpperArm.L': (-4 - 30 * far, -18 - 22 * far, 0), 'LowerArm.L': (-32 - 70 * far, -20 * far, 0),
                 'UpperArm.R': (-4 - 30 * far, 18 + 22 * far, 0), 'LowerArm.R': (-32 - 70 * far, 20 * far, 0)},
                eyes=1 - .45 * far)


CLIPS = {
    'Stand': (lambda t: looking_up(stand(t)), 3.2),
    'Step': (lambda t: looking_up(walk(t)), .5),
    'Reach': (lambda t: looking_up(beg(t)), 1.6),
    'Heave': (lambda t: looking_up(heave(t)), 1.),
    'Refuse': (lambda t: looking_up(refuse(t)), 1.1),
}
