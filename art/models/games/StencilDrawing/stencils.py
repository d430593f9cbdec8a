"""What each drawing becomes: for every layer a card and the rectangle that shows its paint, and one surface for the
roller's ray. All have the texture coordinates of the picture's masks."""
from collections import Counter
from functools import partial

from paint import *
from shape import *

from .drawings import DRAWINGS, SPAN, rectangle

CARD, EDGE, TAPE = Paint('#F3DFB6'), WOOD_LIGHT, SKY
THICKNESS = .012
# Round the picture. A wider card would overhang the lid.
CARD_MARGIN, REACH_MARGIN = .055, .1


def on_lid(shape, picture):
    return shape.mapped(lambda p: (p.x / SPAN + .5, p.y / SPAN + .5)).at(*picture.place, 0)


def surface(picture, bounds):
    left, bottom, right, top = bounds
    return on_lid(cutout([(left, bottom), (right, bottom), (right, top), (left, top)], WHITE), picture)


def card(picture, layer):
    left, bottom, right, top = picture.bounds(CARD_MARGIN)
    outlines = [rectangle((left + right) / 2, (bottom + top) / 2, right - left, top - bottom, .025, 2)]
    outlines += [outline for outline, _ in layer.steps]
    points, edges = [], []
    for outline in outlines:
        edges += [(len(points) + i, len(points) + (i + 1) % len(outline)) for i in range(len(outline))]
        points += map(Vector, outline)
    points, _, triangles, *_ = geometry.delaunay_2d_cdt(points, edges, [], 0, 1e-5)
    triangles = [t for t in triangles if not layer.covers(sum((points[c] for c in t), Vector((0, 0))) / 3)]

    sides = [(t[i - 1], t[i]) for t in triangles for i in range(3)]
    uses, count = Counter(map(frozenset, sides)), len(points)
    walls = [Face([b, a, a + count, b + count], EDGE, 40) for a, b in sides if uses[frozenset((a, b))] == 1]
    whole = Shape([(*p, z) for z in (THICKNESS, 0) for p in points], [Face(t, CARD, 10) for t in triangles] + walls)

    tape = cutout([(-.065, -.022), (.065, -.022), (.057, 0), (.065, .022), (-.065, .022), (-.057, 0)], TAPE)
    for x, y, turn in (left, bottom, -42), (right, bottom, 48), (right, top, -47), (left, top, 40):
        whole += tape.copy().turn(z=turn).at(x - math.copysign(.03, x), y - math.copysign(.03, y), THICKNESS + .002)
    return on_lid(whole, picture)


def pieces():
    for name, picture in DRAWINGS.items():
        yield f'{name}/Reach', partial(surface, picture, picture.bounds(REACH_MARGIN))
        for layer in picture.layers:
            yield f'{name}/{layer.name}', partial(surface, picture, layer.bounds())
            yield f'{name}/{layer.name}Card', partial(card, picture, layer)


MODELS = dict(pieces())
