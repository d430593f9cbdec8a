"""What is printed on the airline's packs, and how flat prints are laid on round things."""
from math import cos, floor, pi, sin

from paint import *
from shape import *

from .cabin import plane_mark

SILVER = Paint('#D9E2EA').glossy()
GRIP = YELLOW.satin().glowing(.12)  # what the finger must take


def _clipped(corners, axis, limit, side):
    kept = []
    for a, b in zip(corners, corners[1:] + corners[:1]):
        here, there = side * (a[axis] - limit), side * (b[axis] - limit)
        if here >= 0:
            kept.append(a)
        if here * there < 0:
            kept.append(a.lerp(b, here / (here - there)))
    return kept


def between(shape, low, high, axis=0):
    """The part of a flat shape that lies between two limits."""
    part = Shape()
    for face in shape.faces:
        corners = _clipped(_clipped([shape.points[c] for c in face.corners], axis, low, 1), axis, high, -1)
        if len(corners) > 2 and max(c[axis] for c in corners) - min(c[axis] for c in corners) > 1e-5:
            start = len(part.points)
            part.points += [c.copy() for c in corners]
            part.faces.append(Face(list(range(start, len(part.points))), face.paint, face.smooth))
    return part


def sliced(shape, step, axis=0):
    """A flat shape cut into strips, so that it can bend."""
    steps = [floor(p[axis] / step) for p in shape.points]
    return join(between(shape, i * step, (i + 1) * step, axis) for i in range(min(steps), max(steps) + 1))


def bent(shape, place):
    shape.points = [Vector(place(p)) for p in shape.points]
    return shape


def wrapped(shape, radius):
    """Lays a flat print on the front of an upright cylinder."""
    return bent(sliced(shape, radius / 4), lambda p: ((radius + .004 + p.z) * sin(p.x / radius),
                                                      -(radius + .004 + p.z) * cos(p.x / radius), p.y))


def layered(*shapes, gap=.004):
    return join(shape.at(0, 0, i * gap) for i, shape in enumerate(shapes))


def banded(shape, *bands):
    """Paints the faces between heights: (low, high, paint)."""
    return shape.repaint(lambda c: next((paint for low, high, paint in bands if low < c.z < high), None))


def stars(places, paint=CREAM):
    return join(cutout(star(radius), paint).turn(z=70 * x).at(x, y, 0) for x, y, radius in places)


def roundel(radius, paint=TEAL, gap=.004):
    """The airline's sign."""
    return layered(cutout(circle(radius, 20), CREAM), cutout(circle(radius * .84, 20), paint),
                   plane(radius * 1.25, CREAM).turn(z=25), gap=gap)


def plane(length, paint):
    mark = plane_mark(1, paint)
    low, high = min(p.x for p in mark.points), max(p.x for p in mark.points)
    return mark.at(-(low + high) / 2, 0, 0).scale(length / (high - low))


def leaf(length, paint):
    side = [(length * (i / 6 - .5), length * .27 * sin(pi * i / 6)) for i in range(7)]
    return cutout(side + [(x, -y) for x, y in side[-2:0:-1]], paint)
