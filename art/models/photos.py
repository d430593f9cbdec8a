"""Run by art/build inside Blender: draws head and shoulders of built figures, on nothing: photos or portraits."""
import math
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

import bpy
from look import TO_BLENDER, Matrix, Model, Vector, draw

LENS = 12
WIDTH = 1.02    # of what is seen
SIZE = 160
PORTRAIT_WIDTH, PORTRAIT_SIZE = .88, 288
POSE = {('UpperArm.L', 'rotation'): (0, 0, .17, .985), ('UpperArm.R', 'rotation'): (0, 0, -.17, .985),
        ('LowerArm.L', 'rotation'): (0, 0, 0, 1), ('LowerArm.R', 'rotation'): (0, 0, 0, 1),
        ('Held.L', 'scale'): (.01,) * 3, ('Held.R', 'scale'): (.01,) * 3}     # what is held would be cut off


def shoot(path, size, width, middle, **options):
    distance = width / 2 / math.tan(math.radians(LENS / 2))
    draw(path, size, size, middle + Vector((0, -distance, .06 * distance)), middle, LENS, clear=True, **options)


def photo(path, model):
    """A little from the side, with the whole hat."""
    model.place(Matrix.Rotation(math.radians(14), 4, 'Z'), POSE)
    top = model.size()[1].z * model.document['nodes'][0].get('scale', [1])[0]
    shoot(path, SIZE, WIDTH, Vector((0, 0, top - .48 * WIDTH)))


def portrait(path, model):
    """For a passport: from the front, lit under the brim, every head equally large."""
    model.place(Matrix(), POSE)
    head = next(matrix for index, matrix in model.node_matrices({}).items()
                if model.document['nodes'][index]['name'] == 'Head')
    bpy.context.scene.render.dither_intensity = 0   # noise would double the file
    shoot(path, PORTRAIT_SIZE, PORTRAIT_WIDTH * head.to_scale().x, TO_BLENDER @ head @ Vector((0, .29, 0)),
          to_sun=(-.45, -1, .4), samples=12)


def main(folder, kind, *names):
    for name in names:
        bpy.ops.wm.read_factory_settings(use_empty=True)
        {'photo': photo, 'portrait': portrait}[kind](os.path.join(folder, name + '.png'), Model(name))
        print('PHOTO', name)


main(*sys.argv[sys.argv.index('--') + 1:])
