"""Run by art/build inside Blender: builds the models that are asked for, or all of them."""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))

import cases
import cast
import clips
import clothes
import counters
import dioramas
import food
import furniture
import keepsakes
import luggage
import offers
import scenery
import signs
import smileys
import vehicles
from figure import rotation
from glb import Glb
from shape import Assembly

PROPS = (signs, luggage, clothes, food, furniture, counters, vehicles, scenery, dioramas, cases, keepsakes, smileys, offers)


def save_prop(path, thing):
    assembly = thing if isinstance(thing, Assembly) else Assembly(thing)
    glb = Glb()
    root = glb.node(os.path.splitext(os.path.basename(path))[0], mesh=glb.mesh(assembly.body))
    for name, pivot, shape, turn in assembly.parts:
        glb.adopt(root, glb.node(name, pivot, rotation(*turn) if any(turn) else None, mesh=glb.mesh(shape)))
    glb.save(path)


def models():
    """Every model as (name, function that writes it to a path)."""
    yield 'FigureClips', clips.save
    for name, make in cast.CHARACTERS.items():
        yield 'Figure/' + name, lambda path, make=make: make().save(path)
    for module in PROPS:
        for name, make in module.MODELS.items():
            yield name, lambda path, make=make: save_prop(path, make())


def main(folder, wanted):
    for name, write in models():
        if wanted and name not in wanted and name.split('/')[-1] not in wanted:
            continue
        path = os.path.join(folder, name + '.glb')
        os.makedirs(os.path.dirname(path), exist_ok=True)
        write(path)
        print('MODEL', name)


split = sys.argv.index('--')
main(sys.argv[split + 1], set(sys.argv[split + 2:]))
