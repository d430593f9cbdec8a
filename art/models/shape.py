"""Shapes: painted faces, and the few solids that everything is made of.

Models are built as Blender does it: z is up and the front looks towards -y. Lengths are units of the game
(a grown-up is 1.5 high), angles are degrees.
"""
import math
from math import cos, pi, radians, sin
from typing import NamedTuple

import bmesh
import bpy
from mathutils import Euler, Matrix, Vector, geometry


class Face:
    __slots__ = ('corners', 'paint', 'smooth', 'uvs')

    def __init__(self, corners, paint, smooth, uvs=None):
        self.corners = corners
        self.paint = paint
        self.smooth = smooth    # shaded as one surface with neighbours that turn by less than this angle
        self.uvs = uvs          # each corner's place in a picture, from its lower left corner; or None


class Shape:
    """Points and faces. Moving a shape changes it and returns it, so that steps can be chained; a + b joins two."""

    def __init__(self, points=(), faces=()):
        self.points = [Vector(p) for p in points]
        self.faces = list(faces)

    def __add__(self, other):
        start = len(self.points)
        joined = Shape(self.points, self.faces)
        joined.points += [p.copy() for p in other.points]
        joined.faces += [Face([c + start for c in f.corners], f.paint, f.smooth, f.uvs) for f in other.faces]
        return joined

    def by(self, matrix):
        self.points = [matrix @ p for p in self.points]
        if matrix.determinant() < 0:
            self.faces = [Face(f.corners[::-1], f.paint, f.smooth, f.uvs and f.uvs[::-1]) for f in self.faces]
        return self

    def at(self, x, y, z):
        return self.by(Matrix.Translation((x, y, z)))

    def turn(self, x=0, y=0, z=0):
        """Turns about the origin: first about x, then y, then z."""
        return self.by(Euler((radians(x), radians(y), radians(z))).to_matrix().to_4x4())

    def scale(self, x, y=None, z=None):
        return self.by(Matrix.Diagonal((x, x if y is None else y, x if z is None else z, 1)))

    def copy(self):
        return Shape() + self

    def repaint(self, choose):
        """choose(centre of a face) gives its paint, or None to keep it."""
        for face in self.faces:
            centre = sum((self.points[c] for c in face.corners), Vector()) / len(face.corners)
            face.paint = choose(centre) or face.paint
        return self

    def mapped(self, place):
        """Gives texture coordinates: place(point) is the (u, v) of a point."""
        return self._mapped(lambda points: [place(p) for p in points])

    def map_flat(self, axes='xy', tile=None):
        """Casts a picture along the third axis: 'xy' from above, 'xz' from the front. It covers the shape once, or
        repeats every tile units."""
        u, v = ('xyz'.index(axis) for axis in axes)
        if tile:
            return self.mapped(lambda p: (p[u] / tile, p[v] / tile))
        across, up = self._share(u), self._share(v)
        return self.mapped(lambda p: (across(p), up(p)))

    def map_round(self):
        """Wraps a picture once round the z axis, over the whole height; its middle is in front."""
        up = self._share(2)

        def places(points):
            middle = sum(points, Vector())
            turn = math.atan2(middle.x, -middle.y)
            # Corners stay on their face's side of the seam.
            turns = [turn + math.remainder(math.atan2(p.x, -p.y) - turn, 2 * pi) if p.xy.length > 1e-6 else turn
                     for p in points]
            return [(.5 + t / (2 * pi), up(p)) for t, p in zip(turns, points)]
        return self._mapped(places)

    def map_sides(self, tile):
        """Repeats a picture every tile units on all sides, upright on those that stand."""
        def places(points):
            n = geometry.normal(points)
            if abs(n.z) >= max(abs(n.x), abs(n.y)):
                return [(p.x / tile, math.copysign(1, n.z) * p.y / tile) for p in points]
            right = Vector((0, math.copysign(1, n.x), 0) if abs(n.x) > abs(n.y) else (math.copysign(1, -n.y), 0, 0))
            return [(p.dot(right) / tile, p.z / tile) for p in points]
        return self._mapped(places)

    def _share(self, axis):
        low, high = min(p[axis] for p in self.points), max(p[axis] for p in self.points)
        return lambda p: (p[axis] - low) / (high - low or 1)

    def _mapped(self, places):
        self.faces = [Face(f.corners, f.paint, f.smooth, places([self.points[c] for c in f.corners]))
                      for f in self.faces]
        return self


class Part(NamedTuple):
    name: str
    pivot: tuple
    shape: Shape
    turn: tuple
    parent: str


class Move(NamedTuple):
    """A part in one moment of a clip: shifted from its pivot, turned on from its rest, scaled along its own axes."""
    at: tuple = (0, 0, 0)
    turn: tuple = (0, 0, 0)
    scale: tuple = 1    # one number or three


class Assembly:
    """A thing with parts that the game moves: each is a node of its own that turns about its pivot."""

    def __init__(self, body=None):
        self.body = body
        self.parts = []
        self.clips = {}

    def add(self, name, pivot, shape=None, turn=(0, 0, 0), parent=None):
        """The shape's origin lies on the pivot, which counts from the parent's: an earlier part, or else the body.
        A part without a shape marks a place."""
        self.parts.append(Part(name, pivot, shape, turn, parent))
        return self

    def clip(self, name, seconds, moves):
        """moves(share of the clip, 0 to 1) gives {name of a part: Move}."""
        self.clips[name] = (moves, seconds)
        return self


def join(shapes):
    return sum(shapes, Shape())


def both_sides(shape):
    """The shape and its mirror image across x."""
    return shape + shape.copy().scale(-1, 1, 1)


def turned_round(shape):
    """What was built as the player sees it needn't be turned in its scene."""
    return shape.turn(z=180)


def stood_up(flat, x, y, z):
    """Something that was built lying, there, with its top towards the front."""
    return flat.turn(90).at(x, y, z)


def dyed(shape, paint):
    """Gives the part that could be recoloured its colour for good."""
    for face in shape.faces:
        if face.paint.slot == 'Main':
            face.paint = paint
    return shape


_fineness = 1


def seen_close(make):
    """What make() builds, with twice the sides on all that is round: for a small thing that fills the screen."""
    global _fineness
    _fineness = 2
    try:
        return make()
    finally:
        _fineness = 1


def sheet(rows, paint, closed=True, bottom=True, top=True, smooth=50, mapped=False):
    """Joins rows of points by quads. Rows that run anticlockwise, the first one lowest, show their outside.

    A mapped one is covered by one picture: u runs along the rows, v from the first row to the last.
    """
    count = len(rows[0])
    points = [p for row in rows for p in row]
    faces = []
    columns, levels = count if closed else count - 1, len(rows) - 1
    for i in range(levels):
        for j in range(columns):
            a, b = i * count + j, i * count + (j + 1) % count
            uvs = [((j + u) / columns, (i + v) / levels) for u, v in ((0, 0), (1, 0), (1, 1), (0, 1))]
            faces.append(Face([a, b, b + count, a + count], paint, smooth, uvs if mapped else None))
    if closed and bottom:
        faces.append(Face(list(range(count))[::-1], paint, smooth))
    if closed and top:
        faces.append(Face(list(range(len(points) - count, len(points))), paint, smooth))
    return Shape(points, faces)


def panel(width, depth, paint, columns=1, rows=1):
    """A flat rectangle about its middle that shows its upper side, covered by one picture whose top lies at +y."""
    return sheet([[(width * (j / columns - .5), depth * (i / rows - .5), 0) for j in range(columns + 1)]
                  for i in range(rows + 1)], paint, closed=False, mapped=True)


def bulge(value, exponent):
    """Turns a sine or cosine into that of a super-ellipse: 2 is round, more is boxier."""
    return math.copysign(abs(value) ** (2 / exponent), value)


def ring_point(ring, angle, out=0):
    """A point on a ring (height, half width, half depth, shift along y, exponent); angle 0 looks along x."""
    height, width, depth = ring[:3]
    shift = ring[3] if len(ring) > 3 else 0
    exponent = ring[4] if len(ring) > 4 else 2.3
    t = radians(angle)
    return Vector(((width + out) * bulge(cos(t), exponent), shift + (depth + out) * bulge(sin(t), exponent), height))


def rings(profile, paint, sides=16, start=0, **options):
    """A body through rings (height, half width, half depth[, shift along y[, exponent]]) from the lowest up."""
    sides, start = sides * _fineness, start * _fineness
    return sheet([[ring_point(r, 360 * (j + start) / sides) for j in range(sides)] for r in profile], paint, **options)


def lathe(profile, paint, sides=14, **options):
    """A round body through (height, radius) pairs. Where the profile runs down again it shows the inside."""
    return rings([(z, r, r, 0, 2) for z, r in profile], paint, sides, **options)


def disc_post(radius, height, paint, sides=12, bevel=.01, **options):
    """An upright cylinder with a soft rim, standing on the ground."""
    bevel = min(bevel, height * .45, radius * .9)
    return lathe([(0, radius - bevel), (bevel, radius), (height - bevel, radius), (height, radius - bevel)], paint,
                 sides, **options)


def box(width, depth, height, paint, bevel=.03, segments=1):
    """A box with round edges about its centre. Two segments for what fills the screen."""
    mesh = bmesh.new()
    bmesh.ops.create_cube(mesh, size=1)
    for vertex in mesh.verts:
        vertex.co = Vector((vertex.co.x * width, vertex.co.y * depth, vertex.co.z * height))
    if bevel:
        bmesh.ops.bevel(mesh, geom=mesh.edges[:], offset=min(bevel, min(width, depth, height) * .49), segments=segments,
                        profile=.5, affect='EDGES')
    mesh.verts.index_update()
    shape = Shape([v.co for v in mesh.verts],
                  [Face([v.index for v in f.verts], paint, 180 if bevel else 30) for f in mesh.faces])
    mesh.free()
    return shape


def standing_box(width, depth, height, paint, bevel=.03, segments=1):
    return box(width, depth, height, paint, bevel, segments).at(0, 0, height / 2)


def tube(points, radius, paint, sides=6, closed=False, start_cap=True):
    """A round bar along points; radius may be a list with one value a point."""
    points = [Vector(p) for p in points]
    count, sides = len(points), sides * _fineness
    radii = radius if isinstance(radius, (list, tuple)) else [radius] * count
    rows, up = [], None
    for i, point in enumerate(points):
        before = points[i - 1] if closed or i else point
        after = points[(i + 1) % count] if closed or i < count - 1 else point
        along = (after - before).normalized()
        up = along.orthogonal().normalized() if up is None else (up - along * up.dot(along)).normalized()
        side = along.cross(up)

        def row(centre, r):
            return [centre + (up * cos(t) + side * sin(t)) * r for t in (2 * pi * j / sides for j in range(sides))]
        if i == 0 and start_cap and not closed:
            rows.append(row(point - along * radii[0] * .6, radii[0] * .5))
        rows.append(row(point, radii[i]))
        if i == count - 1 and not closed:
            rows.append(row(point + along * radii[-1] * .7, radii[-1] * .55))
    if closed:
        rows.append(rows[0])
    return sheet(rows, paint, bottom=start_cap and not closed, top=not closed, smooth=80)


def hoop(radius, thickness, paint, sides=16, bar_sides=6, start=0, end=360):
    """A bar bent to a circle that lies flat, or to a part of one."""
    whole, sides = end - start >= 360, sides * _fineness
    steps = sides if whole else sides + 1
    angles = [radians(start + (end - start) * i / sides) for i in range(steps)]
    return tube([(radius * cos(t), radius * sin(t), 0) for t in angles], thickness, paint, bar_sides, closed=whole)


def _latitude(width, depth, height, rise, sides):
    """A ring of points on an ellipsoid, so many radians above its middle."""
    return [(width * cos(rise) * cos(a), depth * cos(rise) * sin(a), height * sin(rise))
            for a in (2 * pi * j / sides for j in range(sides))]


def lump(width, depth, height, paint, sides=10, levels=6):
    """An ellipsoid, given by its half sizes."""
    sides, levels = sides * _fineness, levels * _fineness
    rows = [_latitude(width, depth, height, -pi / 2 + pi * i / levels, sides) for i in range(1, levels)]
    shape = sheet(rows, paint, bottom=False, top=False, smooth=180)
    shape.points += [Vector((0, 0, -height)), Vector((0, 0, height))]
    last = len(rows) * sides
    for j in range(sides):
        k = (j + 1) % sides
        shape.faces.append(Face([k, j, last], paint, 180))
        shape.faces.append(Face([last - sides + j, last - sides + k, last + 1], paint, 180))
    return shape


def dome(width, depth, height, paint, sides=8, levels=2):
    """The outer half of a lump, to sit on a surface; its rim dips a little under it."""
    sides *= _fineness
    rows = [_latitude(width, depth, height, radians(-28 + 90 * i / max(levels - 1, 1)), sides) for i in range(levels)]
    shape = sheet(rows, paint, bottom=False, top=False, smooth=180)
    shape.points.append(Vector((0, 0, height)))
    last = (levels - 1) * sides
    shape.faces += [Face([last + j, last + (j + 1) % sides, last + sides], paint, 180) for j in range(sides)]
    return shape


def soften(outline, cuts=1):
    """Cuts the corners of an outline."""
    for _ in range(cuts):
        corners = [Vector(p) for p in outline]
        outline = []
        for a, b in zip(corners, corners[1:] + corners[:1]):
            outline += [a * .78 + b * .22, a * .22 + b * .78]
    return [(p[0], p[1]) for p in outline]


def cutout(outline, paint, bend=0):
    """A flat piece in the xy plane that shows its upper side. bend lowers it towards the sides, to lie on a body."""
    outline = _anticlockwise(outline)
    triangles = geometry.tessellate_polygon([[Vector((x, y, 0)) for x, y in outline]])
    faces = []
    for a, b, c in triangles:
        (ax, ay), (bx, by), (cx, cy) = outline[a], outline[b], outline[c]
        upward = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax) > 0
        faces.append(Face([a, b, c] if upward else [a, c, b], paint, 180))
    return Shape([(x, y, -bend * x * x) for x, y in outline], faces)


def floor_patch(left, right, near, far, paint, height=0):
    return cutout([(left, near), (right, near), (right, far), (left, far)], paint).at(0, 0, height)


def fan(outline, paint):
    """Like a cutout, with its middle as a corner of all triangles."""
    outline = _anticlockwise(outline)
    count = len(outline)
    return Shape([(x, y, 0) for x, y in outline] + [(0, 0, 0)],
                 [Face([i, (i + 1) % count, count], paint, 180) for i in range(count)])


def _anticlockwise(outline):
    area = sum(a[0] * b[1] - b[0] * a[1] for a, b in zip(outline, list(outline[1:]) + [outline[0]]))
    return [tuple(p) for p in (outline if area > 0 else outline[::-1])]


def _inset(outline, distance):
    result = []
    corners = [Vector(p) for p in outline]
    for i, corner in enumerate(corners):
        into, out = (corner - corners[i - 1]).normalized(), (corners[(i + 1) % len(corners)] - corner).normalized()
        across = Vector((-into.y - out.y, into.x + out.x))
        length = max(across.length, .6)
        result.append(tuple(corner + across.normalized() * distance * 2 / length))
    return result


def plate(outline, depth, paint, bevel=.01, back=True):
    """An outline in the xy plane made thick along z, about its middle, with soft edges."""
    outline = _anticlockwise(outline)
    inner = _inset(outline, bevel)
    half = depth / 2
    levels = [(inner, -half), (outline, -half + bevel), (outline, half - bevel), (inner, half)]
    rim = sheet([[(x, y, z) for x, y in line] for line, z in (levels if back else levels[1:])], paint, bottom=False,
                top=False, smooth=50)
    face = cutout(inner, paint)
    whole = rim + face.copy().at(0, 0, half)
    return whole + face.scale(1, 1, -1).at(0, 0, -half) if back else whole


def star(radius, inner=.54, points=5):
    """The outline of a star with fat points."""
    return [((radius if i % 2 == 0 else radius * inner) * sin(pi * i / points),
             (radius if i % 2 == 0 else radius * inner) * cos(pi * i / points)) for i in range(2 * points)]


def circle(radius, sides=12, start=0):
    return [(radius * cos(radians(start) + 2 * pi * i / sides), radius * sin(radians(start) + 2 * pi * i / sides))
            for i in range(sides)]


def arch_outline(width, height, steps=12):
    """A round arch that stands on the x axis."""
    r = width / 2
    bow = [(r * cos(pi * i / steps), height - r + r * sin(pi * i / steps)) for i in range(steps + 1)]
    return [(r, 0), *bow, (-r, 0)]


def rounded_outline(width, depth, radius, steps=3):
    """A rectangle with round corners, anticlockwise."""
    corners = ((1, 1), (-1, 1), (-1, -1), (1, -1))
    return [(sx * (width / 2 - radius) + radius * cos(t), sy * (depth / 2 - radius) + radius * sin(t))
            for q, (sx, sy) in enumerate(corners) for t in (pi / 2 * (q + i / steps) for i in range(steps + 1))]


def rounded_body(width, depth, radius, levels, paint, steps=3, **options):
    """An upright body over a rectangle with round corners; levels are (height, inset) from the lowest up."""
    rows = []
    for height, inset in levels:
        outline = rounded_outline(width - 2 * inset, depth - 2 * inset, max(radius - inset, .005), steps)
        rows.append([(x, y, height) for x, y in outline])
    return sheet(rows, paint, **options)


def strap(width, depth, radius, height, paint, thickness=.012, steps=2):
    """A band round a box with round corners, about its middle."""
    half = height / 2
    return rounded_body(width, depth, radius, [(-half, .008), (-half + .004, -thickness), (half - .004, -thickness),
                                               (half, .008)], paint, steps, bottom=False, top=False)


def lettering(text, size, paint):
    """Flat text that stands upright and reads from the front, about its middle."""
    # Not kept: drawing a picture empties Blender's memory.
    font = bpy.data.fonts.load('/usr/share/fonts/truetype/comfortaa/Comfortaa-Bold.ttf', check_existing=True)
    curve = bpy.data.curves.new('text', 'FONT')
    curve.body, curve.size, curve.font, curve.offset = text, size, font, size * .022
    curve.align_x, curve.align_y, curve.resolution_u = 'CENTER', 'CENTER', 2
    holder = bpy.data.objects.new('text', curve)
    mesh = holder.to_mesh()
    shape = Shape([v.co for v in mesh.vertices], [Face(list(p.vertices), paint, 180) for p in mesh.polygons])
    holder.to_mesh_clear()
    bpy.data.objects.remove(holder)
    for face in shape.faces:
        a, b, c = (shape.points[i] for i in face.corners[:3])
        if (b - a).cross(c - a).z < 0:
            face.corners.reverse()
    return shape.turn(x=90)


def facing_the_player(make):
    """For a table of models: the thing looks towards the camera without being turned in its scene."""
    return lambda: turned_round(make())
