"""How the crowd waits: turned round to the player, who is to let it go. Stills, since waiting starts anew in every step."""
from clips import cheer, greet, stand


def still(pose, degrees):
    x, y, z = pose.turns.get('Head', (0, 0, 0))
    pose.turns.update({'Hips': (0, 0, degrees), 'Head': (x - 24, y, z)})
    return lambda t: pose, .1


CLIPS = {
    'Look': still(stand(0), 158),
    'Wave': still(greet(.25), -162),
    'Hop': still(cheer(.3), 176),
}
