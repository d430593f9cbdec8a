"""Writes glTF 2.0 binaries, as small as the game's loader allows.

Colours are sRGB bytes in COLOR_0; COLOR_1 holds roughness and emission. One primitive for each paint slot.
"""
import json
import math
import struct

from mathutils import Vector

FLOAT, USHORT, UBYTE = 5126, 5123, 5121
FORMATS = {FLOAT: 'f', USHORT: 'H', UBYTE: 'B'}
SIZES = {'SCALAR': 1, 'VEC2': 2, 'VEC3': 3, 'VEC4': 4, 'MAT4': 16}


def to_gltf(v):
    """From z up, front -y to y up, front +z."""
    return (v[0], v[2], -v[1])


def rotation_to_gltf(q):
    """A quaternion's x, y, z, w in glTF's axes."""
    return (q.x, q.z, -q.y, q.w)


class Glb:
    def __init__(self):
        self.data = bytearray()
        self.document = {'asset': {'version': '2.0', 'generator': 'art/build'}, 'scene': 0, 'scenes': [{'nodes': [0]}],
                         'nodes': []}

    def _list(self, name):
        return self.document.setdefault(name, [])

    def accessor(self, rows, kind, component=FLOAT, normalized=False, bounds=False, target=None):
        self.data += b'\0' * (-len(self.data) % 4)
        start = len(self.data)
        packer = struct.Struct('<%d%s' % (SIZES[kind], FORMATS[component]))
        for row in rows:
            self.data += packer.pack(*row)
        view = {'buffer': 0, 'byteOffset': start, 'byteLength': len(self.data) - start}
        if target:
            view['target'] = target
        self._list('bufferViews').append(view)
        entry = {'bufferView': len(self.document['bufferViews']) - 1, 'componentType': component, 'count': len(rows),
                 'type': kind}
        if normalized:
            entry['normalized'] = True
        if bounds:  # of the values as they are stored, in single precision
            stored = [struct.unpack('<%df' % len(r), struct.pack('<%df' % len(r), *r)) for r in rows]
            entry['min'] = [min(r[i] for r in stored) for i in range(len(rows[0]))]
            entry['max'] = [max(r[i] for r in stored) for i in range(len(rows[0]))]
        self._list('accessors').append(entry)
        return len(self.document['accessors']) - 1

    def node(self, name, translation=(0, 0, 0), rotation=None, scale=1, **links):
        """Adds a node and returns its index; the first one is the scene's root."""
        entry = {'name': name, **links}
        if any(translation):
            entry['translation'] = [round(c, 5) for c in to_gltf(translation)]
        if rotation:
            entry['rotation'] = [round(c, 6) for c in rotation_to_gltf(rotation)]
        if scale != 1:
            entry['scale'] = [scale] * 3
        self.document['nodes'].append(entry)
        return len(self.document['nodes']) - 1

    def adopt(self, parent, child):
        self.document['nodes'][parent].setdefault('children', []).append(child)

    def _material(self, paint):
        names = [m['name'] for m in self._list('materials')]
        if paint.slot not in names:
            material = {'name': paint.slot}
            if paint.slot != 'Colors':
                color = [round(c / 255, 5) for c in paint.rgb()] + [1]
                material['pbrMetallicRoughness'] = {'baseColorFactor': color, 'metallicFactor': 0}
            else:
                material['pbrMetallicRoughness'] = {'metallicFactor': 0}
            self.document['materials'].append(material)
            names.append(paint.slot)
        return names.index(paint.slot)

    def mesh(self, shape, joints=None):
        """Adds a shape as a mesh; joints names the joint of each point when it is a figure's skin."""
        slots = {}
        for corner in _corners(shape, joints):
            slots.setdefault(corner[0].slot, []).append(corner)
        primitives = []
        for slot in sorted(slots, key=lambda s: (s != 'Colors', s)):
            vertices, indices = {}, []
            for paint, position, normal, joint in slots[slot]:
                key = (position, normal, (255, 255, 255) if slot != 'Colors' else paint.rgb(),
                       (round(paint.roughness * 255), round(paint.emission * 255)), joint)
                indices.append(vertices.setdefault(key, len(vertices)))
            if len(vertices) > 65535:
                raise ValueError('more than 65535 vertices')
            keys = list(vertices)
            attributes = {
                'POSITION': self.accessor([k[0] for k in keys], 'VEC3', bounds=True, target=34962),
                'NORMAL': self.accessor([k[1] for k in keys], 'VEC3', target=34962),
                'COLOR_0': self.accessor([k[2] + (255,) for k in keys], 'VEC4', UBYTE, True, target=34962),
                'COLOR_1': self.accessor([k[3] + (0, 255) for k in keys], 'VEC4', UBYTE, True, target=34962)}
            if joints:
                attributes['JOINTS_0'] = self.accessor([(k[4], 0, 0, 0) for k in keys], 'VEC4', UBYTE, target=34962)
                attributes['WEIGHTS_0'] = self.accessor([(255, 0, 0, 0)] * len(keys), 'VEC4', UBYTE, True, target=34962)
            primitives.append({'attributes': attributes, 'material': self._material(slots[slot][0][0]),
                               'indices': self.accessor([(i,) for i in indices], 'SCALAR', USHORT, target=34963)})
        self._list('meshes').append({'primitives': primitives})
        return len(self.document['meshes']) - 1

    def save(self, path):
        self.data += b'\0' * (-len(self.data) % 4)
        self.document['buffers'] = [{'byteLength': len(self.data)}]
        text = json.dumps(self.document, separators=(',', ':')).encode()
        text += b' ' * (-len(text) % 4)
        with open(path, 'wb') as file:
            file.write(struct.pack('<4sII', b'glTF', 2, 28 + len(text) + len(self.data)))
            file.write(struct.pack('<I4s', len(text), b'JSON') + text)
            file.write(struct.pack('<I4s', len(self.data), b'BIN\0') + self.data)


def _corners(shape, joints):
    """The corners of all triangles as (paint, position, normal, joint).

    A corner's normal is the mean of the faces around it that turn by less than the face's own limit, larger faces
    counting for more: so flat sides stay flat beside their round edges.
    """
    normals = [_normal([shape.points[c] for c in f.corners]) for f in shape.faces]
    around = {}
    for face, normal in zip(shape.faces, normals):
        for corner in face.corners:
            around.setdefault(corner, []).append(normal)
    for face, own in zip(shape.faces, normals):
        if own.length < 1e-9:
            continue
        limit = math.cos(math.radians(face.smooth))
        direction = own.normalized()
        corners = []
        for index in face.corners:
            near = [n for n in around[index] if n.length > 1e-9 and n.normalized().dot(direction) >= limit - 1e-4]
            normal = sum(near, Vector()).normalized()
            if normal.length < .5:
                normal = direction
            corners.append((face.paint, tuple(round(c, 4) + 0. for c in to_gltf(shape.points[index])),
                            tuple(round(c, 3) + 0. for c in to_gltf(normal)), joints[index] if joints else 0))
        for i in range(1, len(corners) - 1):
            triangle = (corners[0], corners[i], corners[i + 1])
            if len({c[1] for c in triangle}) == 3:
                yield from triangle


def _normal(points):
    """Newell's normal; its length is twice the area."""
    total = Vector()
    for a, b in zip(points, points[1:] + points[:1]):
        total += a.cross(b)
    return total
