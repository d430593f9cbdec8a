"""The passengers' movements as the clerk sees them from above: heads are tilted up, and a fall clears the desk."""
from clips import Pose, looking_up, reach, smooth, stand, victory, walk, wave

FLING = .95     # how far back a fall throws the figure


def fidget(t):
    pose = stand(t)
    pose.turns['Torso'] = (0, 3 * wave(t), 7 * wave(t + .2))
    pose.air = .025 * max(0, wave(4 * t)) * (t < .5)
    return looking_up(pose)


def aghast(pose, share):
    """Opens the eyes wide and claps both hands over the mouth, which can only smile."""
    for joint, turn in {'UpperArm.L': (-127, 0, -24), 'UpperArm.R': (-127, 0, 24), 'LowerArm.L': (-14, 0, 0),
                        'LowerArm.R': (-14, 0, 0), 'Head': (-9, 0, 0)}.items():
        pose.turns[joint] = tuple(a + (b - a) * share for a, b in zip(pose.turns[joint], turn))
    pose.scales['Eyes'] = (1, 1, 1 + .3 * share)
    return pose


def seated(share, rock=0., hop=0.):
    """Between standing and sitting on the floor with the legs stretched out; rocking throws the feet up."""
    pose = stand(0)
    legs = -88 * share - 14 * rock
    pose.turns.update({'Hips': (-6 * share - 20 * rock, 0, 0), 'Leg.L': (legs, -9 * share, 0),
                       'Leg.R': (legs, 9 * share, 0)})
    return Pose(pose.turns | {'Skirt': (-86 * share, 0, 0)}, air=hop, legs=(1 - .2 * share,) * 2,
                skirt=(1 - .3 * share, 1 - .2 * share), shift=(0, FLING * share))


def sit_down_hard(t):
    drop = min(max((t - .12) / .33, 0), 1)
    rock = max(0, wave((t - .3) / .8)) if t > .3 else 0
    bounce = max(0, wave((t - .45) / .36)) if .45 < t < .63 else 0
    sob = max(0, wave(6 * t)) * smooth((t - .6) / .1) * (1 - smooth((t - .9) / .1))
    pose = looking_up(seated(drop ** 2, rock, .12 * wave(drop / 2) + .05 * bounce))
    pose.turns['Torso'] = (5 * sob, 0, 0)
    return aghast(pose, smooth(t / .15))


def get_up(t):
    pose = seated(1 - smooth(t / .7), hop=.1 * wave(smooth((t - .2) / .6) / 2))
    return aghast(looking_up(pose), 1 - smooth((t - .4) / .6))


def step(t):
    """A long dress gives way to the shoes, which come towards the clerk."""
    pose = walk(t)
    wide, deep, high = pose.scales['Skirt']
    pose.scales['Skirt'] = (wide, 1 + 1.5 * (deep - 1), high)
    return pose


def both_arms_out(pose, share=1., reach=0.):
    """As they carry a suitcase like a tray; reaching, the arms are higher and wider apart."""
    for joint, turn in {'UpperArm.L': (-62 - 20 * reach, -12, 22 * reach), 'LowerArm.L': (-20, 0, 0),
                        'UpperArm.R': (-62 - 20 * reach, 12, -22 * reach), 'LowerArm.R': (-20, 0, 0)}.items():
        pose.turns[joint] = tuple(a + (b - a) * share for a, b in zip(pose.turns[joint], turn))
    return pose


def take(t):
    """Leans over the scales with both arms out, and comes upright with the suitcase."""
    lean = smooth(t / .35) * (1 - smooth((t - .4) / .35))
    pose = both_arms_out(stand(0), smooth(t / .25), lean)
    pose.turns.update({'Torso': (16 * lean, 0, 0), 'Head': (-14 * lean, 0, 0)})
    return looking_up(pose)


def carry_off(t):
    return both_arms_out(walk(t))


CLIPS = {
    'Stand': (fidget, 3.2),
    'Step': (lambda t: looking_up(step(t)), .6),
    'Reach': (lambda t: looking_up(reach(t)), 1.6),
    'Victory': (lambda t: looking_up(victory(t)), 1.1),
    'Fall': (sit_down_hard, 1.2),
    'StandUp': (get_up, .7),
    'Take': (take, 1.),
    'Walk': (carry_off, .5),
}
