"""How the crowd waits: turned round to the player, who is to let it go."""
from clips import cheer, dance, greet, stand, wave


def facing_back(move, degrees, sway=0):
    def pose_at(t):
        pose = move(t)
        x, y, z = pose.turns.get('Head', (0, 0, 0))
        pose.turns.update({'Hips': (0, 0, degrees + sway * wave(t)), 'Head': (x - 26, y, z)})
        return pose
    return pose_at


def fidget(t):
    """Bobs up on the toes, to see whether the bus comes."""
    pose = stand(t)
    pose.air = .05 * abs(wave(2 * t))
    return pose


CLIPS = {
    'Look': (facing_back(fidget, 170, 18), 2.6),
    'Wave': (facing_back(greet, -170), 2.2),
    'Hop': (facing_back(cheer, 176), 1.1),
    'Sway': (facing_back(dance, -176, 10), 1.4),
}
