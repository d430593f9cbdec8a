"""The movements that all figures share. A clip is a pose for each moment, sampled often enough to look smooth."""
from math import cos, pi, sin

from figure import JOINTS, rotation
from glb import Glb, rotation_to_gltf, to_gltf
from mathutils import Vector

SAMPLES = 24    # a second


class Pose:
    """Turns of joints in degrees, the lift of the hips, the heights of torso and eyes as shares."""

    def __init__(self, turns, lift=0., tall=1., eyes=1.):
        self.turns, self.lift, self.tall, self.eyes = turns, lift, tall, eyes


def wave(share):
    return sin(2 * pi * share)


def smooth(share):
    """Eases a share between 0 and 1 in and out."""
    share = min(max(share, 0), 1)
    return share * share * (3 - 2 * share)


def stand(t):
    """Breathes twice, looks about a little and blinks."""
    breath = (1 - cos(4 * pi * t)) / 2
    blink = max(0, 1 - abs(t - .62) / .022)
    return Pose({'Head': (1.5 * wave(2 * t), 2 * wave(t), 4 * wave(t)),
                 'UpperArm.L': (-4, -18 - 3 * breath, 0), 'UpperArm.R': (-4, 18 + 3 * breath, 0),
                 'LowerArm.L': (-32, 0, 0), 'LowerArm.R': (-32, 0, 0)}, tall=1 + .015 * breath, eyes=1 - .9 * blink)


def walk(t):
    """Two steps; the body rises on each, and the head lags behind."""
    swing = wave(t)
    return Pose({'Leg.L': (-40 * swing, 0, 0), 'Leg.R': (40 * swing, 0, 0),
                 'UpperArm.L': (35 * swing, -14, 0), 'UpperArm.R': (-35 * swing, 14, 0),
                 'LowerArm.L': (-38 + 14 * swing, 0, 0), 'LowerArm.R': (-38 - 14 * swing, 0, 0),
                 'Torso': (4, 0, -5 * swing), 'Head': (-4 + 3 * wave(2 * t - .1), 2 * wave(t - .08), 5 * swing)},
                lift=.03 * abs(cos(2 * pi * t)))


def cheer(t):
    """Crouches, hops with both arms up, lands softly."""
    arms = smooth(t / .25) * (1 - smooth((t - .78) / .22))
    hop = max(0, sin(pi * (t - .2) / .5)) if .2 < t < .7 else 0
    crouch = smooth(t / .12) * (1 - smooth((t - .14) / .1)) + smooth((t - .66) / .05) * (1 - smooth((t - .74) / .14))
    wiggle = 12 * wave(3 * t) * arms
    return Pose({'UpperArm.L': (0, -20 - 128 * arms + wiggle, 0), 'UpperArm.R': (0, 20 + 128 * arms + wiggle, 0),
                 'LowerArm.L': (-32 * (1 - arms), -12 * arms, 0), 'LowerArm.R': (-32 * (1 - arms), 12 * arms, 0),
                 'Leg.L': (0, -16 * hop, 0), 'Leg.R': (0, 16 * hop, 0), 'Head': (-8 * arms, 0, 0)},
                lift=.15 * hop, tall=1 - .09 * crouch)


def dance(t):
    """Sways from foot to foot, one arm up and then the other."""
    sway, beat = wave(t), abs(wave(2 * t))
    left, right = smooth((sway + .6) / 1.2), smooth((.6 - sway) / 1.2)
    return Pose({'Hips': (0, 7 * sway, 10 * sway), 'Torso': (0, -4 * sway, 8 * sway), 'Head': (0, -9 * sway, -8 * sway),
                 'UpperArm.L': (0, -35 - 95 * left, 0), 'LowerArm.L': (0, -55 + 20 * left, 0),
                 'UpperArm.R': (0, 35 + 95 * right, 0), 'LowerArm.R': (0, 55 - 20 * right, 0),
                 'Leg.L': (-22 * max(0, -sway) * beat, -7 * sway, 0),
                 'Leg.R': (-22 * max(0, sway) * beat, -7 * sway, 0)}, lift=.035 * beat, tall=1 - .03 * (1 - beat))


CLIPS = {'Stand': (stand, 3.2), 'Walk': (walk, .7), 'Cheer': (cheer, 1.1), 'Dance': (dance, 1.4)}


def save(path):
    """Writes all clips on the figure's joints, without a mesh. Each starts and ends in the same pose."""
    glb = Glb()
    nodes = {}
    for name, (parent, place) in JOINTS.items():
        nodes[name] = glb.node(name, Vector(place) - Vector(JOINTS[parent][1] if parent else (0, 0, 0)))
        if parent:
            glb.adopt(nodes[parent], nodes[name])
    glb.document['animations'] = []
    for clip, (pose_at, seconds) in CLIPS.items():
        count = round(seconds * SAMPLES)
        poses = [pose_at(i / count) for i in range(count + 1)]
        times = glb.accessor([(seconds * i / count,) for i in range(count + 1)], 'SCALAR', bounds=True)
        channels, samplers = [], []

        def track(joint, path, kind, values):
            samplers.append({'input': times, 'output': glb.accessor(values, kind), 'interpolation': 'LINEAR'})
            channels.append({'sampler': len(samplers) - 1, 'target': {'node': nodes[joint], 'path': path}})

        for joint in JOINTS:
            if joint not in ('Root', 'Eyes', 'Hand.L', 'Hand.R'):
                turns = [rotation(*pose.turns.get(joint, (0, 0, 0))) for pose in poses]
                for before, after in zip(turns, turns[1:]):
                    if before.dot(after) < 0:
                        after.negate()
                track(joint, 'rotation', 'VEC4', [rotation_to_gltf(q) for q in turns])
        track('Hips', 'translation', 'VEC3', [to_gltf((0, 0, .5 + pose.lift)) for pose in poses])
        track('Torso', 'scale', 'VEC3', [(1, pose.tall, 1) for pose in poses])
        track('Eyes', 'scale', 'VEC3', [(1, pose.eyes, 1) for pose in poses])
        glb.document['animations'].append({'name': clip, 'channels': channels, 'samplers': samplers})
    glb.save(path)
