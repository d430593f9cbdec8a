"""How the passengers wait in their bus, and in the water."""
from clips import stand, wave


def wait(t):
    """Leans back to look up at the player, and sways."""
    pose = stand(t)
    pose.turns.update({'Hips': (-10, 0, 0), 'Torso': (-8, 3 * wave(2 * t), 0), 'Head': (-32, 6 * wave(2 * t - .1), 0)})
    return pose


def swim(t):
    """Waves from a swim ring with both arms."""
    pose = wait(t)
    for side, sign in (('L', 1), ('R', -1)):
        pose.turns.update({f'UpperArm.{side}': (0, -sign * 115 + 12 * wave(4 * t), 0),
                           f'LowerArm.{side}': (0, -sign * 12, 0), f'Hand.{side}': (0, sign * 110, 0)})
    return pose


CLIPS = {'Wait': (wait, 3.2), 'Swim': (swim, 3.2)}
