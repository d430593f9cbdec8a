"""Run by art/build --look inside Blender: draws built models with the light of the game.

It reads the finished files, so that what it shows is what the game gets.
"""
import itertools
import json
import math
import struct
import sys

import bpy
from mathutils import Matrix, Quaternion, Vector

FOLDER = 'assets/models/'
COMPONENTS = {5126: ('f', 4), 5123: ('H', 2), 5121: ('B', 1), 5120: ('b', 1)}
WIDTHS = {'SCALAR': 1, 'VEC3': 3, 'VEC4': 4, 'MAT4': 16}
TO_BLENDER = Matrix(((1, 0, 0, 0), (0, 0, -1, 0), (0, 1, 0, 0), (0, 0, 0, 1)))
# As in the game: Daylight in engine/graphics/Painter.h.
AMBIENT_ABOVE, AMBIENT_BELOW = (.44, .49, .62), (.72, .62, .62)
SUN = (.64, .60, .52)
STILLS = 6      # moments shown of a clip
RISE = .33      # how far one looks down, as a sine


class Model:
    def __init__(self, name):
        with open(FOLDER + name + '.glb', 'rb') as file:
            data = file.read()
        length = struct.unpack_from('<I', data, 12)[0]
        self.document = json.loads(data[20:20 + length])
        self.data = data[28 + length:]

    def rows(self, index):
        accessor = self.document['accessors'][index]
        letter, size = COMPONENTS[accessor['componentType']]
        width = WIDTHS[accessor['type']]
        view = self.document['bufferViews'][accessor['bufferView']]
        stride = view.get('byteStride', width * size)
        return [struct.unpack_from('<%d%s' % (width, letter), self.data, view['byteOffset'] + i * stride)
                for i in range(accessor['count'])]

    def node_matrices(self, changes):
        """World matrices of all nodes; changes maps (node name, path) to values that replace the node's own."""
        nodes, result = self.document['nodes'], {}

        def visit(index, parent):
            node = nodes[index]

            def value(path, default):
                return changes.get((node['name'], path), node.get(path, default))
            x, y, z, w = value('rotation', (0, 0, 0, 1))
            result[index] = parent @ Matrix.LocRotScale(Vector(value('translation', (0, 0, 0))),
                                                        Quaternion((w, x, y, z)), Vector(value('scale', (1, 1, 1))))
            for child in node.get('children', ()):
                visit(child, result[index])
        for root in self.document['scenes'][0]['nodes']:
            visit(root, Matrix())
        return result

    def moment(self, clip, share):
        """The values that a clip gives to the nodes at a share of its length: one of the model's own, one that all
        figures share, or the one in a file such as Runner/Clips/Crouch."""
        animation = next((a for a in self.document.get('animations', ()) if a['name'] == clip), None)
        if not animation:
            return Model(clip if '/' in clip else 'FigureClips/' + clip).moment(clip.split('/')[-1], share)
        values = {}
        for channel in animation['channels']:
            outputs = self.rows(animation['samplers'][channel['sampler']]['output'])
            node = self.document['nodes'][channel['target']['node']]['name']
            values[node, channel['target']['path']] = outputs[round(share * (len(outputs) - 1))]
        return values

    def place(self, where, changes=None):
        """Adds the model to the picture."""
        matrices = self.node_matrices(changes or {})
        for index, node in enumerate(self.document['nodes']):
            if 'mesh' not in node:
                continue
            joints = None
            if 'skin' in node:
                skin = self.document['skins'][node['skin']]
                binds = [Matrix((m[0:4], m[4:8], m[8:12], m[12:16])).transposed()
                         for m in self.rows(skin['inverseBindMatrices'])]
                joints = [matrices[j] @ b for j, b in zip(skin['joints'], binds)]
            for primitive in self.document['meshes'][node['mesh']]['primitives']:
                self._draw(primitive, joints, matrices[index], where)

    def _draw(self, primitive, joints, matrix, where):
        attributes = primitive['attributes']
        points, normals = self.rows(attributes['POSITION']), self.rows(attributes['NORMAL'])
        if joints:
            moves = [joints[row[0]] for row in self.rows(attributes['JOINTS_0'])]
        else:
            moves = [matrix] * len(points)
        indices = [row[0] for row in self.rows(primitive['indices'])]
        mesh = bpy.data.meshes.new('m')
        mesh.from_pydata([TO_BLENDER @ (m @ Vector(p)) for m, p in zip(moves, points)], [],
                         [indices[i:i + 3] for i in range(0, len(indices), 3)])
        mesh.use_auto_smooth = True
        turned = [(TO_BLENDER @ m).to_3x3().inverted_safe().transposed() @ Vector(n) for m, n in zip(moves, normals)]
        mesh.normals_split_custom_set_from_vertices([n.normalized() for n in turned])
        for name, attribute in (('paint', 'COLOR_0'), ('finish', 'COLOR_1')):
            layer = mesh.attributes.new(name, 'FLOAT_COLOR', 'POINT')
            for item, row in zip(layer.data, self.rows(attributes[attribute])):
                item.color = [linear(c / 255) if name == 'paint' else c / 255 for c in row[:3]] + [1]
        material = self.document['materials'][primitive['material']]
        factor = material['pbrMetallicRoughness'].get('baseColorFactor', (1, 1, 1, 1))
        mesh.materials.append(lit_material([linear(c) for c in factor[:3]]))
        item = bpy.data.objects.new('m', mesh)
        item.matrix_world = where
        bpy.context.scene.collection.objects.link(item)

    def size(self):
        """The box round the resting model as (low, high), z up."""
        low, high = Vector((1e9,) * 3), Vector((-1e9,) * 3)
        for index, matrix in self.node_matrices({}).items():
            node = self.document['nodes'][index]
            for primitive in self.document['meshes'][node['mesh']]['primitives'] if 'mesh' in node else ():
                bounds = self.document['accessors'][primitive['attributes']['POSITION']]
                for corner in itertools.product(*zip(bounds['min'], bounds['max'])):
                    point = TO_BLENDER @ matrix @ Vector(corner)
                    low, high = Vector(map(min, low, point)), Vector(map(max, high, point))
        return low, high

    def triangles(self):
        return sum(self.document['accessors'][p['indices']]['count'] // 3
                   for m in self.document.get('meshes', ()) for p in m['primitives'])


def linear(c):
    return c / 12.92 if c <= .04045 else ((c + .055) / 1.055) ** 2.4


def lit_material(color):
    """The game's shading: sun and highlight by the renderer, the ambient light from above and below as emission."""
    material = bpy.data.materials.new('lit')
    material.use_nodes = True
    material.cycles.sample_as_light = False
    nodes, link = material.node_tree.nodes, material.node_tree.links.new
    surface = nodes['Principled BSDF']
    surface.inputs['Specular'].default_value = .25

    def mix(kind, a, b, share=1.):
        node = nodes.new('ShaderNodeMixRGB')
        node.blend_type = kind
        for socket, value in zip(node.inputs, (share, a, b)):
            if isinstance(value, bpy.types.NodeSocket):
                link(value, socket)
            else:
                socket.default_value = value
        return node.outputs[0]

    paint, finish = nodes.new('ShaderNodeAttribute'), nodes.new('ShaderNodeAttribute')
    paint.attribute_name, finish.attribute_name = 'paint', 'finish'
    parts = nodes.new('ShaderNodeSeparateXYZ')
    link(finish.outputs['Color'], parts.inputs[0])
    base = mix('MULTIPLY', paint.outputs['Color'], (*color, 1))
    normal, up, share = (nodes.new('ShaderNode' + kind) for kind in ('NewGeometry', 'SeparateXYZ', 'MapRange'))
    link(normal.outputs['Normal'], up.inputs[0])
    link(up.outputs[2], share.inputs[0])
    share.inputs[1].default_value = -1
    ambient = mix('MIX', (*AMBIENT_BELOW, 1), (*AMBIENT_ABOVE, 1), share.outputs[0])
    glow = mix('MULTIPLY', base, parts.outputs[1])
    link(mix('ADD', mix('MULTIPLY', base, ambient), glow), surface.inputs['Emission'])
    link(base, surface.inputs['Base Color'])
    link(parts.outputs[0], surface.inputs['Roughness'])
    return material


def floor():
    mesh = bpy.data.meshes.new('floor')
    mesh.from_pydata([(-60, -60, 0), (60, -60, 0), (60, 60, 0), (-60, 60, 0)], [], [(0, 1, 2, 3)])
    layer = mesh.attributes.new('paint', 'FLOAT_COLOR', 'POINT')
    finish = mesh.attributes.new('finish', 'FLOAT_COLOR', 'POINT')
    for a, b in zip(layer.data, finish.data):
        a.color, b.color = (1, 1, 1, 1), (.55, 0, 0, 1)
    mesh.materials.append(lit_material([linear(c / 255) for c in (0x9F, 0xDC, 0xE0)]))
    bpy.context.scene.collection.objects.link(bpy.data.objects.new('floor', mesh))


def draw(path, width, height, eye, target, lens, to_sun=(-.5, -.6, 1), clear=False, samples=64):
    """Draws the picture; lens is the vertical angle of view. A clear one has no sky, sharp shadows and fine edges."""
    scene = bpy.context.scene
    scene.view_settings.view_transform = 'Standard'
    scene.render.engine = 'CYCLES'
    scene.cycles.samples, scene.cycles.max_bounces, scene.cycles.use_denoising = samples if clear else 4, 0, False
    scene.render.resolution_x, scene.render.resolution_y = width, height
    scene.render.threads_mode, scene.render.threads = 'FIXED', 3
    camera = bpy.data.cameras.new('camera')
    camera.sensor_fit, camera.angle, camera.clip_end = 'VERTICAL', math.radians(lens), 300
    holder = bpy.data.objects.new('camera', camera)
    holder.location = eye
    turn = (Vector(target) - Vector(eye)).to_track_quat('-Z', 'Y')
    holder.rotation_euler = turn.to_euler()
    scene.collection.objects.link(holder)
    scene.camera = holder
    sun = bpy.data.lights.new('sun', 'SUN')
    sun.energy, sun.color, sun.angle = math.pi, SUN, 0 if clear else math.radians(3)
    light = bpy.data.objects.new('sun', sun)
    light.rotation_euler = Vector(to_sun).to_track_quat('Z', 'Y').to_euler()
    scene.collection.objects.link(light)
    scene.world = bpy.data.worlds.new('sky')
    scene.world.use_nodes = True
    sky = scene.world.node_tree
    seen = sky.nodes.new('ShaderNodeLightPath')
    sky.links.new(seen.outputs[0], sky.nodes['Background'].inputs[1])
    sky.nodes['Background'].inputs[0].default_value = (.5, .8, .87, 1)
    scene.render.filepath = path
    scene.render.image_settings.color_mode = 'RGBA' if clear else 'RGB'
    scene.render.film_transparent = clear
    bpy.ops.render.render(write_still=True)


def sheet(names, path, turn):
    """One model from several sides, a clip (MODEL:CLIP) in several moments, or several models side by side."""
    shown = []
    for name in names:
        name, _, clip = name.partition(':')
        model = Model(name)
        print('TRIANGLES', name, model.triangles())
        if clip:
            shown += [(model, 25 if turn is None else turn, model.moment(clip, i / STILLS)) for i in range(STILLS)]
        elif len(names) == 1 and turn is None:
            shown += [(model, side, None) for side in (0, 40, 90, 180, 230)]
        else:
            shown.append((model, 20 if turn is None else turn, None))
    columns = min(len(shown), 8 if len(shown) > 12 else 6)
    boxes = [model.size() for model, _, _ in shown]
    sizes = [max(high - low) for low, high in boxes]
    if max(sizes) < 2 * min(sizes):     # things of very different sizes are drawn equally large
        sizes = [max(sizes)] * len(sizes)
    tall = max((high.z - low.z) / size for (low, high), size in zip(boxes, sizes))
    wide = max(max(high.x - low.x, high.y - low.y) / size for (low, high), size in zip(boxes, sizes))
    cell, row = wide * 1.2, tall * 1.02 + wide * .5
    rows = math.ceil(len(shown) / columns)
    for i, ((model, side, changes), (low, _), size) in enumerate(zip(shown, boxes, sizes)):
        place = Matrix.Translation(((i % columns - (columns - 1) / 2) * cell, (rows - 1 - i // columns) * row / RISE,
                                    0))
        model.place(place @ Matrix.Rotation(math.radians(side), 4, 'Z') @ Matrix.Scale(1 / size, 4)
                    @ Matrix.Translation((0, 0, -min(low.z, 0))), changes)
    floor()
    lens = 8
    height = rows * row
    distance = max(height, columns * cell * .2) / 2 / math.tan(math.radians(lens / 2)) * 1.08
    share = max(height / (columns * cell), .2)
    target = Vector((0, (rows - 1) * row / RISE / 2, tall * .42))
    draw(path, 1400, int(1400 * share), target + Vector((0, -math.sqrt(1 - RISE * RISE), RISE)) * distance, target,
         lens)


def main(path, turn, *names):
    bpy.ops.wm.read_factory_settings(use_empty=True)
    sheet(names, path, float(turn) if turn else None)
    print('PICTURE', path)


if __name__ == '__main__':
    main(*sys.argv[sys.argv.index('--') + 1:])
