"""Writes glTF 2.0 binaries, as small as the game's loader allows.

Colours are sRGB bytes in COLOR_0; COLOR_1 holds roughness and emission. One primitive for each paint slot. Normals are
bytes too, and positions lie on a grid of a power of two, which lets the repository pack them tightly.
"""
import json
import math
import struct

from mathutils import Euler, Vector

FLOAT, USHORT, UBYTE, BYTE = 5126, 5123, 5121, 5120
FORMATS = {FLOAT: 'f', USHORT: 'H', UBYTE: 'B', BYTE: 'b'}
SIZES = {'SCALAR': 1, 'VEC2': 2, 'VEC3': 3, 'VEC4': 4, 'MAT4': 16}
GRID = 4096     # steps in a unit
SAMPLES = 24    # of a clip, in a second


def rotation(x, y, z):
    return Euler((math.radians(x), math.radians(y), math.radians(z))).to_quaternion()


def moments(seconds):
    """The shares of its length at which a clip is sampled."""
    count = max(round(seconds * SAMPLES), 1)
    return [i / count for i in range(count + 1)]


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
        padded = component == BYTE and kind == 'VEC3'   # each vertex begins on a multiple of four bytes
        packer = struct.Struct('<%d%s%s' % (SIZES[kind], FORMATS[component], 'x' * padded))
        for row in rows:
            self.data += packer.pack(*row)
        view = {'buffer': 0, 'byteOffset': start, 'byteLength': len(self.data) - start}
        if padded:
            view['byteStride'] = packer.size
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
            for paint, position, normal, joint, uv in slots[slot]:
                key = (position, normal, (255, 255, 255) if slot != 'Colors' else paint.rgb(),
                       (round(paint.roughness * 255), round(paint.emission * 255)), joint, uv)
                indices.append(vertices.setdefault(key, len(vertices)))
            if len(vertices) > 65535:
                raise ValueError('more than 65535 vertices')
            keys = list(vertices)
            attributes = {
                'POSITION': self.accessor([k[0] for k in keys], 'VEC3', bounds=True, target=34962),
                'NORMAL': self.accessor([k[1] for k in keys], 'VEC3', BYTE, True, target=34962),
                'COLOR_0': self.accessor([k[2] + (255,) for k in keys], 'VEC4', UBYTE, True, target=34962),
                'COLOR_1': self.accessor([k[3] + (0, 255) for k in keys], 'VEC4', UBYTE, True, target=34962)}
            if any(k[5] for k in keys):
                attributes['TEXCOORD_0'] = self.accessor([k[5] or (0, 1) for k in keys], 'VEC2', target=34962)
            if joints:
                attributes['JOINTS_0'] = self.accessor([(k[4], 0, 0, 0) for k in keys], 'VEC4', UBYTE, target=34962)
                attributes['WEIGHTS_0'] = self.accessor([(255, 0, 0, 0)] * len(keys), 'VEC4', UBYTE, True, target=34962)
            primitives.append({'attributes': attributes, 'material': self._material(slots[slot][0][0]),
                               'indices': self.accessor([(i,) for i in indices], 'SCALAR', USHORT, target=34963)})
        self.document['extensionsUsed'] = self.document['extensionsRequired'] = ['KHR_mesh_quantization']
        self._list('meshes').append({'primitives': primitives})
        return len(self.document['meshes']) - 1

    def clip(self, name, seconds, tracks):
        """Adds a clip. Each track is (node, 'translation', 'rotation' or 'scale', its values at even moments)."""
        stored = [(node, path, _track(path, values)) for node, path, values in tracks]
        times, channels, samplers = {}, [], []
        # The game finds the moment once for tracks in a row that have the same times.
        for node, path, rows in sorted(stored, key=lambda track: -len(track[2])):
            if len(rows) not in times:
                times[len(rows)] = self.accessor([(seconds * i / (len(rows) - 1),) for i in range(len(rows))], 'SCALAR',
                                                 bounds=True)
            samplers.append({'input': times[len(rows)], 'output': self.accessor(rows, 'VEC%d' % len(rows[0]))})
            channels.append({'sampler': len(samplers) - 1, 'target': {'node': node, 'path': path}})
        self._list('animations').append({'name': name, 'channels': channels, 'samplers': samplers})

    def save(self, path):
        self.data += b'\0' * (-len(self.data) % 4)
        self.document['buffers'] = [{'byteLength': len(self.data)}]
        text = json.dumps(self.document, separators=(',', ':')).encode()
        text += b' ' * (-len(text) % 4)
        with open(path, 'wb') as file:
            file.write(struct.pack('<4sII', b'glTF', 2, 28 + len(text) + len(self.data)))
            file.write(struct.pack('<I4s', len(text), b'JSON') + text)
            file.write(struct.pack('<I4s', len(self.data), b'BIN\0') + self.data)


def _track(path, values):
    """The values in glTF's axes; only two of them if they are all alike."""
    if path == 'rotation':
        for before, after in zip(values, values[1:]):
            if before.dot(after) < 0:
                after.negate()
    convert = {'translation': to_gltf, 'rotation': rotation_to_gltf, 'scale': lambda s: (s[0], s[2], s[1])}[path]
    rows = [tuple(round(c, 5) + 0. for c in convert(value)) for value in values]
    return rows if len(set(rows)) > 1 else rows[:2]


def _corners(shape, joints):
    """The corners of all triangles as (paint, position, normal, joint, place in a picture).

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
        for index, uv in zip(face.corners, face.uvs or [None] * len(face.corners)):
            near = [n for n in around[index] if n.length > 1e-9 and n.normalized().dot(direction) >= limit - 1e-4]
            normal = sum(near, Vector()).normalized()
            if normal.length < .5:
                normal = direction
            corners.append((face.paint, tuple(round(c * GRID) / GRID for c in to_gltf(shape.points[index])),
                            tuple(round(c * 127) for c in to_gltf(normal)), joints[index] if joints else 0,
                            uv and (round(uv[0] * GRID) / GRID, 1 - round(uv[1] * GRID) / GRID)))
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
