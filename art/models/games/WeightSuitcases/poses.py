"""The passengers' movements as the clerk sees them from above: heads are tilted up, and a fall clears the desk."""
from clips import fall, looking_up, reach, smooth, stand, stand_up, victory, walk, wave

FLING = .95     # how far back a fall throws the figure


def fidget(t):
    pose = stand(t)
    pose.turns['Torso'] = (0, 3 * wave(t), 7 * wave(t + .2))
    pose.air = .025 * max(0, wave(4 * t)) * (t < .5)
    return looking_up(pose)


def arms_in(pose, share):
    """Between the queue and the bin there is no room to spread them."""
    for joint in ('UpperArm.L', 'UpperArm.R'):
        x, y, z = pose.turns[joint]
        pose.turns[joint] = (x - 50 * share, y * (1 - .75 * share), z)
    return pose


def keel_over(t):
    pose = arms_in(fall(t), smooth(t / .4))
    pose.shift = (0, FLING * smooth(t / .5))
    return pose


def get_up(t):
    pose = arms_in(stand_up(t), 1 - smooth(t / .7))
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
