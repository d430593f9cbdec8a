"""How the passengers wait in their bus."""
from clips import stand, wave


def wait(t):
    """Leans back to look up at the player, and sways."""
    pose = stand(t)
    pose.turns.update({'Hips': (-10, 0, 0), 'Torso': (-8, 3 * wave(2 * t), 0), 'Head': (-32, 6 * wave(2 * t - .1), 0)})
    return pose


CLIPS = {'Wait': (wait, 3.2)}
