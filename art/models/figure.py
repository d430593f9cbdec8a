"""The figure that all characters share: rigid parts on joints, and the face put on the head by angle."""
from math import cos, radians, sin

from mathutils import Matrix, Vector

from glb import Glb, rotation
from paint import CHEEK, CORAL, INK, MOUTH, WHITE
from shape import Face, Shape, bulge, dome, fan, lump, ring_point, rings, sheet, tube

# name: (parent, position in the resting figure)
JOINTS = {
    'Root': (None, (0, 0, 0)),
    'Hips': ('Root', (0, 0, .50)),
    'Torso': ('Hips', (0, 0, .50)),
    'Head': ('Torso', (0, 0, .90)),
    'Eyes': ('Head', (0, 0, 1.155)),    # squeezed along the height to blink
    'UpperArm.L': ('Torso', (.165, 0, .835)),
    'LowerArm.L': ('UpperArm.L', (.165, 0, .68)),
    'Hand.L': ('LowerArm.L', (.165, 0, .495)),
    'Held.L': ('Hand.L', (.165, 0, .495)),     # what is in the hand: no clip moves it, so it can be scaled away
    'UpperArm.R': ('Torso', (-.165, 0, .835)),
    'LowerArm.R': ('UpperArm.R', (-.165, 0, .68)),
    'Hand.R': ('LowerArm.R', (-.165, 0, .495)),
    'Held.R': ('Hand.R', (-.165, 0, .495)),
    'Leg.L': ('Hips', (.098, 0, .50)),
    'Leg.R': ('Hips', (-.098, 0, .50)),
    'Skirt': ('Hips', (0, 0, .50)),     # squeezed along the height when its wearer sits
}

TORSO = [(-.052, .203, .160), (0, .206, .166), (.08, .212, .170), (.17, .205, .163), (.27, .182, .143),
         (.35, .152, .120), (.405, .100, .085)]     # rings above the hips


# ---- The head. Its middle is the origin; places on it are given by degrees from the front and upwards.

def head_point(turn, rise, out=0.):
    t, p = radians(turn - 90), radians(rise)
    x, y = bulge(cos(p), 2.35) * bulge(cos(t), 2.25), bulge(cos(p), 2.35) * bulge(sin(t), 2.25)
    z = bulge(sin(p), 2.35)
    wide = 1 - .07 * z      # cheeks wider than the crown
    point = Vector((.285 * x * wide, .255 * y * wide, .262 * z))
    return point + point.normalized() * out


def on_head(shape, turn, rise, roll=0., out=0.):
    """Puts a shape on the head, its z axis pointing away from it."""
    normal = (head_point(turn + 2, rise) - head_point(turn - 2, rise)).cross(
        head_point(turn, rise + 2) - head_point(turn, rise - 2)).normalized()
    up = (Vector((0, 0, 1)) - normal * normal.z).normalized()
    axes = Matrix((up.cross(normal), up, normal)).transposed() @ Matrix.Rotation(radians(roll), 3, 'Z')
    return shape.by(Matrix.Translation(head_point(turn, rise) + normal * out) @ axes.to_4x4())


def line_on_head(places, radius, paint, out=.004, sides=4):
    return tube([head_point(turn, rise, out) for turn, rise in places], radius, paint, sides)


def shell(edge, paint, thickness=.03, sides=18, levels=4, peak=0., tuck=.02, crown=90):
    """What follows the head: hair, hoods, helmets. edge(turn) gives the rise of its lower edge."""
    turns = [-180 + 360 * j / sides for j in range(sides)]
    rows = [[head_point(u, edge(u), -tuck) for u in turns],
            [head_point(u, edge(u) - 2, thickness * .65) for u in turns]]
    for i in range(levels):
        part = (i + .45) / levels * .96 if crown == 90 else (i + 1) / levels
        rows.append([head_point(u, edge(u) + max(crown - edge(u), 4) * part, thickness + peak * part * part)
                     for u in turns])
    return sheet(rows, paint, bottom=False, top=crown == 90, smooth=70)


def hairline(front, side, back, parting=0):
    """An edge for hair: rises at the forehead, over the ears and at the neck; a parting tilts the front."""
    def edge(turn):
        a = abs(turn)
        if a < 38:
            rise = front
        elif a < 68:
            rise = front + (side - front) * (a - 38) / 30
        else:
            rise = side + (back - side) * min(max(a - 95, 0) / 40, 1)
        return rise + parting * sin(radians(turn * 2.2)) * (a < 82)
    return edge


def face_opening(brow, cheek, neck, corner, ear):
    """An edge for helmets and hoods: the rise is brow up to the turn corner, cheek at the turn ear, and neck behind."""
    def edge(turn):
        a = abs(turn)
        if a < ear:
            return brow + (cheek - brow) * max((a - corner) / (ear - corner), 0)
        return cheek + (neck - cheek) * min((a - ear) / 20, 1)
    return edge


class Figure:
    """One character: shapes on joints, and the pose in which it is seen when nothing moves it."""

    keeps_slots = False     # else all of it is drawn at once, and nothing can be recoloured

    def __init__(self, skin, height=1., wide=1., belly=1., head=1.):
        self.skin = skin
        self.height, self.head_scale = height, head
        self.wide = wide
        self.body = [(z, w * wide * (belly if z < .2 else 1), d * (belly if z < .2 else 1)) for z, w, d in TORSO]
        self.shapes = {}
        self.pose = {'UpperArm.L': (0, -20, 0), 'UpperArm.R': (0, 20, 0)}

    def joint(self, name):
        x, y, z = JOINTS[name][1]
        return Vector((x * self.wide, y, z))

    def put(self, joint, shape):
        """Fixes a shape to a joint; its origin lies on the joint, on the head in the head's middle."""
        middle = Vector((0, 0, .262)) if joint == 'Head' else Vector()
        shape.at(*(self.joint(joint) + middle))
        self.shapes[joint] = self.shapes.get(joint, Shape()) + shape

    def torso(self, paint, pattern=None, seams=()):
        """pattern(height above the hips, degrees from the front) gives other paints; seams are heights of its edges."""
        heights = sorted({ring[0] for ring in self.body if not seams or min(abs(ring[0] - s) for s in seams) > .018}
                         | set(seams))
        shape = rings([self.body_ring(z) for z in heights], paint, 16, start=.5, bottom=False, top=False, smooth=180)
        if pattern:
            for i, face in enumerate(shape.faces):
                middle = (heights[i // 16] + heights[i // 16 + 1]) / 2
                face.paint = pattern(middle, (360 * (i % 16 + 1) / 16 + 270) % 360 - 180) or paint
        self.put('Torso', shape + self.neck(shape.points[-16:]))

    def neck(self, collar):
        """Closes the torso's topmost points with skin that runs up into the head, for when the head is raised."""
        count = len(collar)
        return Shape(collar + [(0, 0, .68)], [Face([i, (i + 1) % count, count], self.skin, 180) for i in range(count)])

    def body_ring(self, height):
        for low, high in zip(self.body, self.body[1:]):
            if height <= high[0]:
                t = (height - low[0]) / (high[0] - low[0])
                return tuple(a + (b - a) * t for a, b in zip(low, high))
        return self.body[-1]

    def badge(self, outline, turn, height, paint, out=.005):
        """A mark that lies on the torso; all of its outline must be visible from its middle."""
        middle = ring_point(self.body_ring(height), turn - 90)
        along = Vector((-middle.y, middle.x, 0)).normalized()
        mark = fan(outline, paint)
        for point in mark.points:
            _, width, depth = self.body_ring(height + point.y)
            place = middle + along * point.x
            share = (abs(place.x / width) ** 2.3 + abs(place.y / depth) ** 2.3) ** (1 / 2.3)
            place = Vector((place.x / share, place.y / share, height + point.y))
            point.xyz = place + Vector((place.x, place.y, 0)).normalized() * out
        self.put('Torso', mark)

    def arms(self, upper, lower=None, hand=None):
        """Paints of the sleeves and gloves; bare arms take the skin's."""
        for side, s in (('L', 1), ('R', -1)):
            self.put('UpperArm.' + side, rings([(-.18, .058, .058), (-.09, .069, .069), (0, .072, .072),
                                                (.045, .052, .052)], upper or self.skin, 9, bottom=False, smooth=180))
            self.put('LowerArm.' + side, rings([(-.143, .058, .058), (-.06, .062, .062), (.02, .058, .058),
                                                (.05, .03, .03)], lower or self.skin, 9, top=False, smooth=70))
            thumb = lump(.022, .026, .038, hand or self.skin, 6, 4).turn(x=25).at(-s * .02, -.052, .012)
            self.put('Hand.' + side, lump(.060, .064, .068, hand or self.skin, 8, 5) + thumb)

    def legs(self, trousers, shoes, soles=WHITE, short=False):
        leg = rings([(-.398, .094, .100), (-.2, .094, .100), (0, .102, .115), (.05, .07, .08)], trousers, 10,
                    bottom=False, top=False, smooth=60)
        if short:
            leg = rings([(-.21, .108, .112), (0, .106, .114), (.05, .07, .08)], trousers, 10, top=False, smooth=60) \
                + rings([(-.42, .058, .058), (-.2, .066, .066)], self.skin, 8, bottom=False, top=False, smooth=180)
        sole = rings([(-.5, .089, .145, -.032, 2.4), (-.462, .083, .136, -.032, 2.35)], soles, 11, top=False,
                     smooth=75)
        shoe = rings([(-.468, .086, .140, -.032), (-.435, .084, .134, -.030), (-.405, .072, .095, -.010, 2.2),
                      (-.37, .05, .05, .005, 2)], shoes, 11, bottom=False, smooth=180)
        for side in 'LR':
            self.put('Leg.' + side, leg + sole + shoe)

    def head(self, brows, mouth='open', eyes='LR', ears=True, cheeks=True):
        """The bare head with its face. mouth: open, smile, flat or None."""
        rows = [[head_point(-180 + 20 * j, rise) for j in range(18)] for rise in (-80, -60, -40, -20, 0, 20, 42, 66)]
        self.put('Head', sheet(rows, self.skin, smooth=180))
        self.put('Head', on_head(dome(.031, .027, .034, self.skin), 0, -11, out=.004))
        for side, s in (('L', 1), ('R', -1)):
            if side in eyes:
                eye = on_head(dome(.033, .051, .016, INK.glossy(), 10, 3), s * 25, -2, out=.001)
                glint = on_head(dome(.0115, .015, .004, WHITE.glowing(.4), 6, 1), s * 25 - 1.9, 1.6, out=.0125)
                self.put('Eyes', (eye + glint).at(0, 0, .007))
                self.put('Head', line_on_head([(s * 15, 20), (s * 25, 22), (s * 36, 17.5)], .0125, brows))
            if cheeks:
                self.put('Head', on_head(dome(.042, .028, .006, CHEEK), s * 42, -21, out=.002))
            if ears:
                self.put('Head', on_head(dome(.045, .055, .040, self.skin, levels=3), s * 90, -5, out=.004))
        if mouth == 'open':
            self.put('Head', _open_mouth())
        elif mouth == 'smile':
            self.put('Head', line_on_head([(-14, -27), (-7, -31), (0, -32.3), (7, -31), (14, -27)], .0095, MOUTH))
        elif mouth == 'flat':
            self.put('Head', line_on_head([(-9, -30), (0, -31), (9, -30)], .0095, MOUTH))

    @staticmethod
    def holder(joint, point):
        """The number of the joint that a point follows. A skirt stays on the hips, however wide its lower part swings."""
        is_waist = joint == 'Skirt' and point.z > JOINTS['Skirt'][1][2] - .01
        return list(JOINTS).index('Torso' if is_waist else joint)

    def save(self, path):
        glb = Glb()
        nodes = {}
        for name, (parent, _) in JOINTS.items():
            turn = self.pose.get(name)
            scale = {'Root': self.height, 'Head': self.head_scale}.get(name, 1)
            offset = self.joint(name) - (self.joint(parent) if parent else Vector())
            nodes[name] = glb.node(name, offset, rotation(*turn) if turn else None, scale)
            if parent:
                glb.adopt(nodes[parent], nodes[name])
        whole, joints = Shape(), []
        for name in JOINTS:
            if name in self.shapes:
                whole = whole + self.shapes[name]
                joints += [self.holder(name, point) for point in self.shapes[name].points]
        if not self.keeps_slots:
            for face in whole.faces:
                face.paint = face.paint._replace(slot='Colors')
        binds = [(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, -j.x, -j.z, j.y, 1) for j in map(self.joint, JOINTS)]
        skin = glb.node('Skin', mesh=glb.mesh(whole, joints), skin=0)
        glb.document['scenes'] = [{'nodes': [nodes['Root'], skin]}]
        glb.document['skins'] = [{'joints': list(nodes.values()), 'skeleton': nodes['Root'],
                                  'inverseBindMatrices': glb.accessor(binds, 'MAT4')}]
        glb.save(path)


def _open_mouth():
    """A flat-topped smile with teeth and tongue that follows the head's surface."""
    def strip(half_width, top, bottom, paint, out):
        """Between two heights, which may depend on the place -1 to 1 from corner to corner; degrees."""
        places = [sin(radians(a)) for a in (-90, -58, -28, 0, 28, 58, 90)]
        rows = [[head_point(half_width * u, edge(u), out) for u in places] for edge in (bottom, top)]
        return sheet(rows, paint, closed=False, smooth=180)

    def lower_lip(u):
        return -27.5 - 16 * max(1 - u * u, .004) ** .5
    return strip(14.5, lambda u: -27, lower_lip, MOUTH, .005) \
        + strip(12.5, lambda u: -27.4, lambda u: -27.5 - 4 * (1 - u ** 6), WHITE.glowing(.1), .008) \
        + strip(7, lambda u: -38 + 2.4 * (1 - u * u), lambda u: -38 - 4.2 * (1 - u * u) ** .5, CORAL, .008)
