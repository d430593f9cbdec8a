"""Run by art/build inside Blender: draws head and shoulders of built figures, on nothing."""
import math
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

import bpy
from look import Matrix, Model, Vector, draw

LENS = 12
WIDTH = 1.02    # of what is seen
SIZE = 160
POSE = {('UpperArm.L', 'rotation'): (0, 0, .17, .985), ('UpperArm.R', 'rotation'): (0, 0, -.17, .985),
        ('LowerArm.L', 'rotation'): (0, 0, 0, 1), ('LowerArm.R', 'rotation'): (0, 0, 0, 1),
        ('Held.L', 'scale'): (.01,) * 3, ('Held.R', 'scale'): (.01,) * 3}     # what is held would be cut off


def take(path, name):
    bpy.ops.wm.read_factory_settings(use_empty=True)
    model = Model('Figure/' + name)
    model.place(Matrix.Rotation(math.radians(14), 4, 'Z'), POSE)
    top = model.size()[1].z * model.document['nodes'][0].get('scale', [1])[0]
    middle = Vector((0, 0, top - .48 * WIDTH))
    distance = WIDTH / 2 / math.tan(math.radians(LENS / 2))
    draw(path, SIZE, SIZE, middle + Vector((0, -distance, .06 * distance)), middle, LENS, clear=True)


split = sys.argv.index('--')
for person in sys.argv[split + 2:]:
    take(os.path.join(sys.argv[split + 1], person + '.png'), person)
    print('PHOTO', person)
