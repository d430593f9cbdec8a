"""The passengers' movements as the clerk sees them from above: heads are tilted up, and a fall clears the desk."""
from clips import fall, looking_up, reach, smooth, stand, stand_up, victory, walk, wave

FLING = .95     # how far back a fall throws the figure


def fidget(t):
    pose = stand(t)
    pose.turns['Torso'] = (0, 3 * wave(t), 7 * wave(t + .2))
    pose.air = .025 * max(0, wave(4 * t)) * (t < .5)
    return looking_up(pose)


def aghast(pose, share):
    """Opens the eyes wide and claps both hands over the mouth, which can only smile."""
    for joint, turn in {'UpperArm.L': (-110, 0, -21), 'UpperArm.R': (-110, 0, 21), 'LowerArm.L': (-12, 0, 0),
                        'LowerArm.R': (-12, 0, 0), 'Head': (6, 0, 0)}.items():
        pose.turns[joint] = tuple(a + (b - a) * share for a, b in zip(pose.turns[joint], turn))
    pose.scales['Eyes'] = (1, 1, 1 + .3 * share)
    return pose


def keel_over(t):
    pose = aghast(fall(t), smooth(t / .15))
    pose.shift = (0, FLING * smooth(t / .5))
    return pose


def get_up(t):
    pose = aghast(stand_up(t), 1 - smooth((t - .4) / .6))
    pose.shift = (0, FLING * (1 - smooth((t - .25) / .6)))
    return pose


def carry_off(t):
    pose = walk(t)
    pose.turns.update({'UpperArm.L': (-62, -12, 0), 'UpperArm.R': (-62, 12, 0), 'LowerArm.L': (-20, 0, 0),
                       'LowerArm.R': (-20, 0, 0)})
    return pose


CLIPS = {
    'Stand': (fidget, 3.2),
    'Step': (lambda t: looking_up(walk(t)), .6),
    'Reach': (lambda t: looking_up(reach(t)), 1.6),
    'Victory': (lambda t: looking_up(victory(t)), 1.1),
    'Fall': (keel_over, 1.2),
    'StandUp': (get_up, .7),
    'Walk': (carry_off, .5),
}
