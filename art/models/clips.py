"""The movements that all figures share. A clip is a pose for each moment, sampled often enough to look smooth."""
from math import cos, pi, sin

from figure import JOINTS
from glb import Glb, moments, rotation
from mathutils import Vector

# What can touch the ground: corners of a shoe on its leg, the back and seat of the body on the hips.
SOLE = [Vector((x, y, -.5)) for x in (-.085, .085) for y in (-.177, .113)]
BODY = [Vector((0, y, z)) for y in (-.165, .165) for z in (-.05, .08, .17)]

LAP = (.8, .7)      # height and depth of a skirt that lies on the thighs of somebody who sits


class Pose:
    """Turns of joints in degrees; heights of torso, eyes and legs as shares; height and depth of a skirt.

    The figure stands on the ground, or the given height above it, with whatever of it is lowest. A skirt follows the
    legs unless it is told otherwise.
    """

    def __init__(self, turns, air=0., tall=1., eyes=1., legs=(1., 1.), skirt=None, shift=(0, 0)):
        left, right = (turns.get(leg, (0, 0, 0))[0] for leg in ('Leg.L', 'Leg.R'))
        self.turns, self.air = {'Skirt': ((left + right) / 2, 0, 0), **turns}, air
        self.shift = shift      # of the hips along x and y
        self.legs = dict(zip(('Leg.L', 'Leg.R'), legs))
        self.scales = {joint: (1, 1, height) for joint, height in {'Torso': tall, 'Eyes': eyes, **self.legs}.items()}
        height, depth = skirt or (1, 1 + abs(left - right) / 120)
        astride = max(side * (self.turn(leg) @ Vector((0, 0, -1))).x for leg, side in (('Leg.L', 1), ('Leg.R', -1)))
        self.scales['Skirt'] = (1 + 1.6 * max(0, astride - .14), depth, height)

    def turn(self, joint):
        return rotation(*self.turns.get(joint, (0, 0, 0)))

    def hips(self):
        points = list(BODY)
        for leg, scale in self.legs.items():
            joint = Vector(JOINTS[leg][1]) - Vector(JOINTS['Hips'][1])
            points += [joint + self.turn(leg) @ Vector((x, y, z * scale)) for x, y, z in SOLE]
        return self.air - min((self.turn('Hips') @ point).z for point in points)


def wave(share):
    return sin(2 * pi * share)


def smooth(share):
    """Eases a share between 0 and 1 in and out."""
    share = min(max(share, 0), 1)
    return share * share * (3 - 2 * share)


def looking_up(pose):
    """For a camera that looks down on the figure."""
    x, y, z = pose.turns.get('Head', (0, 0, 0))
    pose.turns['Head'] = (x - 20, y, z)
    return pose


def stand(t):
    """Breathes twice, looks about a little and blinks."""
    breath = (1 - cos(4 * pi * t)) / 2
    blink = max(0, 1 - abs(t - .62) / .022)
    return Pose({'Head': (1.5 * wave(2 * t), 2 * wave(t), 4 * wave(t)),
                 'UpperArm.L': (-4, -18 - 3 * breath, 0), 'UpperArm.R': (-4, 18 + 3 * breath, 0),
                 'LowerArm.L': (-32, 0, 0), 'LowerArm.R': (-32, 0, 0)}, tall=1 + .015 * breath, eyes=1 - .9 * blink)


def greet(t):
    """Stands, and waves the right hand for half of the time."""
    pose, lifted = stand(t), smooth(t / .1) * (1 - smooth((t - .5) / .1))
    pose.turns.update({'UpperArm.R': (-4 - 12 * lifted, 18 + 100 * lifted, 0), 'Torso': (0, 5 * lifted, 0),
                       'LowerArm.R': (-32 * (1 - lifted), (10 + 24 * wave(7 * t)) * lifted, 0)})
    return pose


def walk(t):
    """Two steps. The foot on the ground moves back evenly; the other one is lifted past it."""
    stride = (wave(t) - wave(3 * t) / 9) * .9
    rise, left, right = cos(4 * pi * t), max(0, cos(2 * pi * t)), max(0, -cos(2 * pi * t))
    return Pose({'Leg.L': (-35 * stride, 0, 0), 'Leg.R': (35 * stride, 0, 0),
                 'UpperArm.L': (32 * stride, -16, 0), 'UpperArm.R': (-32 * stride, 16, 0),
                 'LowerArm.L': (-38 + 14 * stride, 0, 0), 'LowerArm.R': (-38 - 14 * stride, 0, 0),
                 'Torso': (4, 0, -6 * stride), 'Head': (-4 + 3 * wave(2 * t - .1), 2 * wave(t - .08), 6 * stride)},
                legs=(1 + .03 * rise - .15 * left, 1 + .03 * rise - .15 * right))


def run(t):
    """Two long steps with a leap in each, leaning forward, the bent arms pumping."""
    stride, leap = wave(t), wave(t) ** 2
    left, right = max(0, cos(2 * pi * t)), max(0, -cos(2 * pi * t))
    return Pose({'Hips': (7, 0, 0), 'Leg.L': (-4 - 48 * stride, 0, 0), 'Leg.R': (-4 + 48 * stride, 0, 0),
                 'Skirt': (4 * abs(stride), 0, 0),
                 'UpperArm.L': (4 + 52 * stride, -20, 0), 'UpperArm.R': (4 - 52 * stride, 20, 0),
                 'LowerArm.L': (-80 + 14 * stride, 0, 0), 'LowerArm.R': (-80 - 14 * stride, 0, 0),
                 'Torso': (7, 0, -10 * stride), 'Head': (-11 + 3 * wave(2 * t - .1), 2 * wave(t - .08), 10 * stride)},
                air=.11 * leap, tall=.98 + .04 * leap, legs=(1 - .3 * left - .06 * right, 1 - .3 * right - .06 * left),
                skirt=(1, 1 + abs(stride)))


def cheer(t):
    """Crouches, hops with both arms up, lands softly."""
    arms = smooth(t / .25) * (1 - smooth((t - .78) / .22))
    hop = max(0, sin(pi * (t - .2) / .5)) if .2 < t < .7 else 0
    crouch = smooth(t / .12) * (1 - smooth((t - .14) / .1)) + smooth((t - .66) / .05) * (1 - smooth((t - .74) / .14))
    wiggle = 9 * wave(3 * t) * arms
    return Pose({'UpperArm.L': (0, -20 - 108 * arms + wiggle, 0), 'UpperArm.R': (0, 20 + 108 * arms + wiggle, 0),
                 'LowerArm.L': (-32 * (1 - arms), -12 * arms, 0), 'LowerArm.R': (-32 * (1 - arms), 12 * arms, 0),
                 'Hand.L': (0, 110 * arms, 0), 'Hand.R': (0, -110 * arms, 0),
                 'Leg.L': (0, -16 * hop, 0), 'Leg.R': (0, 16 * hop, 0), 'Head': (-8 * arms, 0, 0)},
                air=.16 * hop, tall=1 - .07 * crouch, legs=(1 - .12 * crouch,) * 2)


def victory(t):
    """Pumps one fist and then the other, with a little hop on each."""
    side, beat = wave(t), abs(wave(t))
    left, right = smooth(max(0, side) * 1.4), smooth(max(0, -side) * 1.4)
    return Pose({'Hips': (0, 0, -10 * side), 'Torso': (-3 * beat, 5 * side, -8 * side),
                 'Head': (-6 * beat, -4 * side, 12 * side),
                 'UpperArm.L': (-25, -25 - 105 * left, 0), 'LowerArm.L': (-85 + 75 * left, 0, 0),
                 'UpperArm.R': (-25, 25 + 105 * right, 0), 'LowerArm.R': (-85 + 75 * right, 0, 0),
                 'Hand.L': (0, 100 * left, 0), 'Hand.R': (0, -100 * right, 0),
                 'Leg.L': (0, -6 * beat, 0), 'Leg.R': (0, 6 * beat, 0)},
                air=.07 * beat, tall=1 - .04 * (1 - beat), legs=(.93 + .07 * beat,) * 2)


def dance(t):
    """Sways from foot to foot, one arm up and then the other."""
    sway, beat = wave(t), abs(wave(2 * t))
    left, right = smooth((sway + .6) / 1.2), smooth((.6 - sway) / 1.2)
    return Pose({'Hips': (0, 5 * sway, 10 * sway), 'Torso': (0, -2 * sway, 8 * sway), 'Head': (0, -9 * sway, -8 * sway),
                 'UpperArm.L': (0, -35 - 80 * left, 0), 'LowerArm.L': (0, -55 + 45 * left, 0),
                 'UpperArm.R': (0, 35 + 80 * right, 0), 'LowerArm.R': (0, 55 - 45 * right, 0),
                 'Hand.L': (0, 60 + 35 * left, 0), 'Hand.R': (0, -60 - 35 * right, 0),
                 'Leg.L': (-22 * max(0, -sway) * beat, -5 * sway, 0),
                 'Leg.R': (-22 * max(0, sway) * beat, -5 * sway, 0)}, tall=1 - .03 * (1 - beat),
                legs=(1 - .12 * max(0, -sway) * beat, 1 - .12 * max(0, sway) * beat))


def carry(t):
    """Holds something before the chest with both hands."""
    breath = (1 - cos(2 * pi * t)) / 2
    return Pose({'UpperArm.L': (-58 - 2 * breath, 0, 8), 'UpperArm.R': (-58 - 2 * breath, 0, -8),
                 'LowerArm.L': (-24, 0, 0), 'LowerArm.R': (-24, 0, 0), 'Torso': (-3, 0, 0),
                 'Head': (3 + breath, 0, 0)}, tall=1 + .012 * breath)


def reach(t):
    """Holds the right hand out, to give or to take."""
    breath = (1 - cos(2 * pi * t)) / 2
    return Pose({'UpperArm.R': (-78 - 3 * breath, 6, 0), 'LowerArm.R': (-8, 0, 0), 'UpperArm.L': (4, -18, 0),
                 'LowerArm.L': (-32, 0, 0), 'Torso': (5, 0, 10), 'Head': (-3, 0, -8)}, tall=1 + .012 * breath)


def carry_off(t):
    """Walks with the right hand held out, so that what hangs on it doesn't swing through the body."""
    pose, held = walk(t), reach(0)
    pose.turns.update({joint: held.turns[joint] for joint in ('UpperArm.R', 'LowerArm.R', 'Torso')})
    return pose


def throw(t):
    """From the outstretched hand back over the shoulder by .23, then down to the side."""
    back, down = smooth(t / .23) * (1 - smooth((t - .23) / .5)), smooth((t - .23) / .6)
    return Pose({'UpperArm.R': (-78 * (1 - down) - 92 * back, 6 + 12 * down - 52 * back, 0),
                 'LowerArm.R': (-8 - 45 * back - 24 * down, 0, 0), 'UpperArm.L': (4 - 45 * back, -18, 0),
                 'LowerArm.L': (-32, 0, 0), 'Torso': (5 * (1 - down) - 12 * back, 0, 10 * (1 - down) - 26 * back),
                 'Head': (-3 + 8 * back, 0, -8 * (1 - down) + 22 * back)})


def strike(t):
    """Lifts the right hand and brings it down."""
    lift, hit = smooth(t / .45) * (1 - smooth((t - .45) / .2)), smooth((t - .45) / .2) * (1 - smooth((t - .75) / .25))
    return Pose({'UpperArm.R': (-150 * lift - 62 * hit, 18 - 64 * lift - 12 * hit, 0),
                 'LowerArm.R': (-32 - 30 * lift + 22 * hit, 0, 0),
                 'UpperArm.L': (30 * hit - 20 * lift, -20, 0), 'LowerArm.L': (-32, 0, 0),
                 'Torso': (16 * hit - 8 * lift, 0, 16 * hit - 12 * lift), 'Head': (-8 * hit, 0, -10 * hit)})


def sit(t):
    """Sits on a seat that is .48 high and looks about a little."""
    breath = (1 - cos(4 * pi * t)) / 2
    return Pose({'Leg.L': (-84, -5, 0), 'Leg.R': (-84, 5, 0), 'Torso': (-4, 0, 0),
                 'Head': (4 + 1.5 * wave(2 * t), 2 * wave(t), 7 * wave(t)),
                 'UpperArm.L': (-28, -10 - 2 * breath, 0), 'UpperArm.R': (-28, 10 + 2 * breath, 0),
                 'LowerArm.L': (-38, 0, 0), 'LowerArm.R': (-38, 0, 0)}, air=.48, tall=1 + .012 * breath,
                legs=(.8, .8), skirt=LAP)


def fear(t):
    """Cowers and trembles, hands before the mouth."""
    shake = wave(6 * t)
    return Pose({'Torso': (8, 0, 1.5 * shake), 'Head': (-4 + 2 * wave(t), 0, 3 * wave(6 * t + .2)),
                 'UpperArm.L': (-86, 0, -27 + 2 * shake), 'UpperArm.R': (-86, 0, 27 + 2 * shake),
                 'LowerArm.L': (-58, 0, 0), 'LowerArm.R': (-58, 0, 0),
                 'Leg.L': (0, 5 + shake, 0), 'Leg.R': (0, -5 + shake, 0)}, tall=.95, eyes=1.18, legs=(.93, .93))


def fall(t):
    """Loses the ground, lands on the back and stays there."""
    start, drop = smooth(t / .15), min(max((t - .12) / .33, 0), 1) ** 2
    bounce = max(0, sin(pi * (t - .45) / .2)) if .45 < t < .65 else 0
    flail = wave(3 * t) * start * (1 - smooth((t - .4) / .3))
    arms = start * (1 - .45 * smooth((t - .45) / .3))
    return Pose({'Hips': (-86 * drop + 10 * bounce, 0, 0), 'Torso': (6 * bounce, 0, 0),
                 'Head': (24 * drop, 0, 6 * wave(2 * t) * smooth((t - .6) / .1) * (1 - smooth((t - .85) / .15))),
                 'UpperArm.L': (-30 * flail, -18 - 100 * arms, 0), 'UpperArm.R': (30 * flail, 18 + 100 * arms, 0),
                 'LowerArm.L': (-32 * (1 - start), 0, 0), 'LowerArm.R': (-32 * (1 - start), 0, 0),
                 'Leg.L': (-45 * drop * (1 - smooth((t - .45) / .25)) + 8 * flail, -8 * drop, 0),
                 'Leg.R': (-38 * drop * (1 - smooth((t - .5) / .25)) - 8 * flail, 8 * drop, 0)},
                air=.10 * sin(pi * min(t / .45, 1)) + .05 * bounce)


def stand_up(t):
    """From where the fall has ended back on the feet."""
    lie, up = 1 - smooth(t / .75), smooth(t / .5)
    hop = max(0, sin(pi * (t - .35) / .4)) if .35 < t < .75 else 0
    arms = 1 - smooth((t - .3) / .6)
    return Pose({'Hips': (-86 * lie, 0, 0), 'Torso': (34 * up * (1 - smooth((t - .4) / .5)), 0, 0),
                 'Head': (24 * lie, 0, 0),
                 'UpperArm.L': (-50 * up * arms, -18 - 55 * arms, 0),
                 'UpperArm.R': (-50 * up * arms, 18 + 55 * arms, 0),
                 'LowerArm.L': (-32 * (1 - arms), 0, 0), 'LowerArm.R': (-32 * (1 - arms), 0, 0),
                 'Leg.L': (0, -8 * lie, 0), 'Leg.R': (0, 8 * lie, 0)}, air=.06 * hop,
                legs=(1 - .25 * wave(smooth(t) / 2),) * 2)


# Each with its seconds. All but Fall, StandUp and Throw can be repeated.
CLIPS = {
    'Greet': (greet, 3.2),
    'Carry': (carry, 1.6),
    'CarryOff': (carry_off, .5),
    'Cheer': (cheer, 1.1),
    'Dance': (dance, 1.4),
    'Fall': (fall, 1.2),
    'Fear': (fear, 1.),
    'Reach': (reach, 1.6),
    'Run': (run, .5),
    'Sit': (sit, 3.2),
    'Stand': (stand, 3.2),
    'StandUp': (stand_up, .7),
    'Strike': (strike, .5),
    'Throw': (throw, 1.),
    'Victory': (victory, 1.1),
    'Walk': (walk, .7),
}


def save(path, name, pose_at, seconds):
    """Writes one clip on the figure's joints, without a mesh."""
    glb = Glb()
    nodes = {}
    for joint, (parent, place) in JOINTS.items():
        nodes[joint] = glb.node(joint, Vector(place) - Vector(JOINTS[parent][1] if parent else (0, 0, 0)))
        if parent:
            glb.adopt(nodes[parent], nodes[joint])
    poses = [pose_at(share) for share in moments(seconds)]
    tracks = [(nodes[joint], 'rotation', [pose.turn(joint) for pose in poses])
              for joint in JOINTS if joint not in ('Root', 'Eyes', 'Held.L', 'Held.R')]
    tracks.append((nodes['Hips'], 'translation', [(*pose.shift, pose.hips()) for pose in poses]))
    tracks += [(nodes[joint], 'scale', [pose.scales[joint] for pose in poses]) for joint in poses[0].scales]
    glb.clip(name, seconds, tracks)
    glb.save(path)
