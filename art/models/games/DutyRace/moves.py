"""The runner's movements. The arms are spread so far that a bag in the hand clears the floor."""
from clips import run, smooth, stand, wave


def with_arms(pose, spread, forward=0., swing=0., elbow=-10.):
    pose.turns.update({'UpperArm.L': (-forward + swing, -spread, 0), 'UpperArm.R': (-forward - swing, spread, 0),
                       'LowerArm.L': (elbow, 0, 0), 'LowerArm.R': (elbow, 0, 0)})
    return pose


def stretched_out(pose, share=1.):
    """From raised arms to hands on the basket's grip."""
    return with_arms(pose, 100 * (1 - share), 88 * share)


def race(t):
    """Runs. A dress flies up and swings from side to side: a still one would hide the feet from behind."""
    pose = run(t)
    lean, _, turn = pose.turns['Skirt']
    width, depth, _ = pose.scales['Skirt']
    pose.turns['Skirt'] = (lean, 9 * wave(t), turn)
    pose.scales['Skirt'] = (width, depth, .64)
    return pose


def hand_over(t):
    """Flings both arms up, and catches the basket."""
    pose = stretched_out(run(0), smooth((t - .35) / .5))
    fling = 40 * smooth(t / .25) * (1 - smooth((t - .3) / .3))
    for joint, side in (('UpperArm.L', -1), ('UpperArm.R', 1)):
        x, y, z = pose.turns[joint]
        pose.turns[joint] = (x, y + side * fling, z)
    return pose


def ready(t):
    """Turned round to the player, he bobs on his toes until he is sent off."""
    pose = with_arms(stand(t), 64)
    pose.turns.update({'Hips': (0, 0, 170 + 7 * wave(t)), 'Head': (-14, 5 * wave(2 * t), 8)})
    pose.air = .05 * abs(wave(3 * t))
    return pose


CLIPS = {
    'Ready': (ready, 3.2),
    'StandLaden': (lambda t: with_arms(stand(t), 64 + 2 * wave(2 * t)), 3.2),
    'RunLaden': (lambda t: with_arms(race(t), 58 + 5 * wave(2 * t), swing=16 * wave(t)), .5),
    'RunOutstretched': (lambda t: stretched_out(race(t)), .5),
    'LightArms': (lambda t: with_arms(run(0), 100 + 4 * wave(t)), 1.),
    'HandOver': (hand_over, .8),
}
