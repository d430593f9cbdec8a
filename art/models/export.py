"""Run by art/build inside Blender: finds the models and clips that are asked for, or all of them, and builds them."""
import importlib
import os
import re
import sys
from functools import partial
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path.insert(0, str(HERE))

import clips
from figure import Figure
from glb import Glb, moments, rotation
from mathutils import Vector
from shape import Assembly, Move
from wanted import is_wanted


def tracks_of(assembly, nodes, moves_at, seconds):
    """What a clip changes: one track for each part and each of place, turn and size that ever leaves its rest."""
    frames = [moves_at(share) for share in moments(seconds)]
    parts = {part.name: part for part in assembly.parts}
    for name in dict.fromkeys(name for frame in frames for name in frame):
        part, moves = parts[name], [frame.get(name, Move()) for frame in frames]
        scales = [(m.scale,) * 3 if isinstance(m.scale, (int, float)) else tuple(m.scale) for m in moves]
        is_shifted, is_scaled = any(any(m.at) for m in moves), any(s != (1, 1, 1) for s in scales)
        if is_shifted:
            yield nodes[name], 'translation', [Vector(part.pivot) + Vector(m.at) for m in moves]
        if is_scaled:
            yield nodes[name], 'scale', scales
        # A part that only rests needs a track too: it gives the clip its length.
        if any(any(m.turn) for m in moves) or not (is_shifted or is_scaled):
            yield nodes[name], 'rotation', [rotation(*part.turn) @ rotation(*m.turn) for m in moves]


def save_assembly(path, assembly):
    glb = Glb()

    def mesh(shape):
        return {'mesh': glb.mesh(shape)} if shape and shape.faces else {}
    nodes = {None: glb.node(path.stem, **mesh(assembly.body))}
    for name, pivot, shape, turn, parent in assembly.parts:
        nodes[name] = glb.node(name, pivot, rotation(*turn) if any(turn) else None, **mesh(shape))
        glb.adopt(nodes[parent], nodes[name])
    for name, (moves_at, seconds) in assembly.clips.items():
        glb.clip(name, seconds, tracks_of(assembly, nodes, moves_at, seconds))
    glb.save(path)


def save_model(path, make):
    thing = make()
    if isinstance(thing, Figure):
        thing.save(path)
    else:
        save_assembly(path, thing if isinstance(thing, Assembly) else Assembly(thing))


def sources(wanted):
    """The files that may hold what is wanted, each as (file, folder of its models, folder of its clips).

    A game's files are read only when it is named, and the shared ones only when something else is.
    """
    games = {entry.stem for entry in (HERE / 'games').iterdir() if entry.stem != '__pycache__'}
    asked = {name.split('/')[0] for name in wanted}
    if not wanted or asked - games:
        for file in sorted(HERE.glob('*.py')):
            yield file, '', 'FigureClips/'
    for game in sorted(asked & games if wanted else games):
        for file in sorted([*HERE.glob(f'games/{game}.py'), *HERE.glob(f'games/{game}/**/*.py')]):
            yield file, game + '/', game + '/Clips/'


def models(wanted):
    """Models, clips and pictures of models as (name, function that writes it to a path, whether it is a picture)."""
    for file, model_folder, clip_folder in sources(wanted):
        # By the text, since a table may also have come in with an import of *.
        tables = re.findall(r'^(MODELS|CLIPS|PICTURES) =', file.read_text(), re.MULTILINE)
        if not tables:
            continue
        module = importlib.import_module('.'.join(file.relative_to(HERE).with_suffix('').parts))
        if 'MODELS' in tables:
            for name, make in module.MODELS.items():
                yield model_folder + name, partial(save_model, make=make), False
        if 'CLIPS' in tables:
            for name, (pose_at, seconds) in module.CLIPS.items():
                yield clip_folder + name, partial(clips.save, name=name, pose_at=pose_at, seconds=seconds), False
        if 'PICTURES' in tables:
            for name, take in module.PICTURES.items():
                yield model_folder + name, take, True


def strip_notes(path):
    """Takes the date and the drawing's times out of a PNG file, so that the same picture always has the same bytes."""
    data = path.read_bytes()
    kept, start = [data[:8]], 8
    while start < len(data):
        # A chunk is its length, its kind, that many bytes and a checksum.
        end = start + 12 + int.from_bytes(data[start:start + 4], 'big')
        if data[start + 4:start + 8] != b'tEXt':
            kept.append(data[start:end])
        start = end
    path.write_bytes(b''.join(kept))


def main(folder, *wanted):
    built = set()
    for name, write, is_picture in models(wanted):
        if not is_wanted(name, wanted):
            continue
        if name in built:
            raise ValueError(f'two models are called {name}')
        built.add(name)
        path = Path(folder).with_name('sprites') / f'{name}.png' if is_picture else Path(folder, name + '.glb')
        os.makedirs(path.parent, exist_ok=True)
        write(path)
        if is_picture:
            strip_notes(path)
        print('MODEL', name)


main(*sys.argv[sys.argv.index('--') + 1:])
