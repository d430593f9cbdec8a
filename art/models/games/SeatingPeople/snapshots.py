"""The photos of the feed: a character in the business seat, lounging, with a drink, and at the window."""
from functools import partial
from math import radians

import bpy
from glb import rotation, rotation_to_gltf
from look import TO_BLENDER, Matrix, Model, Vector, draw
from paint import *
from shape import *

SIZE = 288
PEOPLE = ('Lady', 'Grendox', 'Rock', 'Zumbric', 'Dastrel')

# Each with the turns of joints that differ from sitting, and where the camera stands and looks.
SHOTS = {
    'Lounging': ({'Torso': (-12, 0, 0), 'Head': (2, 8, 8), 'UpperArm.L': (-20, -125, 0), 'UpperArm.R': (-20, 125, 0),
                  'LowerArm.L': (0, -25, 0), 'LowerArm.R': (0, 25, 0), 'Leg.L': (-105, 0, -8)},
                 (.9, -3.7, 1.7), (0, 0, 1.02)),
    'Drink': ({'Head': (-4, -9, -8), 'UpperArm.R': (-70, 0, -40), 'LowerArm.R': (-35, 0, 0)},
              (-.9, -2.7, 1.35), (-.1, 0, 1.16)),
    'Window': ({'Head': (0, 6, 24), 'UpperArm.L': (-30, -95, 0), 'LowerArm.L': (0, -25, 0)},
               (.8, -3.1, 1.35), (.38, 0, 1.16)),
}


def backdrop():
    """A piece of wall with two windows, behind the seat."""
    cloud = join(fan(circle(r, 12), WHITE.glowing(.3)).at(x, y, .01)
                 for x, y, r in ((-.13, -.1, .1), (0, -.05, .14), (.14, -.1, .09)))
    window = fan(circle(.38, 24), SKY.glowing(.3)) + hoop(.4, .055, WHITE, 24, 5) + cloud
    window += fan(circle(.08, 12), YELLOW.glowing(.4)).at(.14, .17, .005)
    wall = panel(8, 4, TEAL_WALL.glowing(.1)).at(0, 2, 0) + panel(8, .6, CREAM).at(0, .3, .01)
    wall += window.copy().at(.78, 1.3, .02) + window.at(-1, 1.3, .02)
    return wall.turn(90).at(0, .7, 0) + panel(8, 6, NAVY)


def take(path, person, shot):
    turns, eye, target = SHOTS[shot]
    bpy.ops.wm.read_factory_settings(use_empty=True)
    figure = Model('Figure/' + person)
    pose = figure.moment('Sit', 0) | {('Held.L', 'scale'): (.01,) * 3, ('Held.R', 'scale'): (.01,) * 3}
    pose |= {(joint, 'rotation'): rotation_to_gltf(rotation(*turn)) for joint, turn in turns.items()}
    figure.place(Matrix(), pose)
    for name in ('Throne', 'PhotoBackdrop'):
        Model('SeatingPeople/' + name).place(Matrix())
    if shot == 'Drink':
        names = [node['name'] for node in figure.document['nodes']]
        hand = (TO_BLENDER @ figure.node_matrices(pose)[names.index('Hand.R')]).translation
        tilt = Matrix.Rotation(radians(-8), 4, 'Y')
        Model('Drink').place(Matrix.Translation(hand + Vector((-.05, -.08, -.1))) @ tilt)
    render = bpy.context.scene.render
    render.dither_intensity, render.image_settings.compression = 0, 100
    draw(str(path.resolve()), SIZE, SIZE, Vector(eye), target, 26, (-.4, -1, .8), clear=True)


MODELS = {'PhotoBackdrop': backdrop}
PICTURES = {f'Feed/{person}{shot}': partial(take, person=person, shot=shot) for person in PEOPLE for shot in SHOTS}
