"""The luggage as it rides the belt: every piece at the size that the belt takes, and the film that may be round it."""
import bmesh
from paint import *
from shape import *

from .belongings import BELONGINGS
from .landmarks import LANDMARKS
from .trunks import TRUNKS

LARGEST = Vector((.88, .62, .92))


def fitted(shape):
    """As large as it may be, standing on the origin, in one material."""
    low, high = (Vector([pick(p[i] for p in shape.points) for i in range(3)]) for pick in (min, max))
    for face in shape.faces:
        face.paint = face.paint._replace(slot='Colors')
    shape.at(-(low.x + high.x) / 2, -(low.y + high.y) / 2, -low.z)
    return shape.scale(min(LARGEST[i] / (high[i] - low[i]) for i in range(3)))


def film(shape):
    """Stretched over the thing's outermost points, in slanting windings as high as the print."""
    directions = [p.normalized() for p in lump(1, 1, 1, WHITE, 12, 7).points]
    mesh = bmesh.new()
    for direction in directions:
        mesh.verts.new(max(shape.points, key=direction.dot) + direction * .03)
    bmesh.ops.remove_doubles(mesh, verts=mesh.verts[:], dist=.02)
    hull = bmesh.ops.convex_hull(mesh, input=mesh.verts[:])
    bmesh.ops.delete(mesh, geom=list({*hull['geom_interior'], *hull['geom_unused']}), context='VERTS')
    bmesh.ops.recalc_face_normals(mesh, faces=mesh.faces[:])
    slant, winding = Vector((.2, 0, 1)).normalized(), .44
    for i in range(1, 3):
        bmesh.ops.bisect_plane(mesh, geom=mesh.verts[:] + mesh.edges[:] + mesh.faces[:], plane_co=slant * winding * i,
                               plane_no=slant)
    mesh.verts.index_update()

    def places(face):
        below = face.calc_center_median().dot(slant) // winding
        return [((v.co.x - v.co.y) / winding / 2, v.co.dot(slant) / winding - below) for v in face.verts]
    wrap = Shape([v.co for v in mesh.verts],
                 [Face([v.index for v in f.verts], WHITE, 50, places(f)) for f in mesh.faces])
    mesh.free()
    return wrap


ITEMS = {**TRUNKS, **LANDMARKS, **BELONGINGS}
MODELS = {
    **{'Items/' + name: lambda make=make: fitted(make()) for name, make in ITEMS.items()},
    **{'Films/' + name: lambda make=make: film(fitted(make())) for name, make in ITEMS.items()},
}
