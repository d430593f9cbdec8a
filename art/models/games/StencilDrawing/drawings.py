"""The four pictures. Their masks, cards and tiles are all made from these outlines, so that they fit.

Lengths are units of the game; x runs to the right on the lid and y upwards. Nothing here needs Blender, since the
sprites read it too. After a change, StencilCoverage tells whether the layers' targets still hold.
"""
from math import atan2, cos, degrees, radians, sin
from typing import NamedTuple

# The square round a picture's place that its masks cover, and their texels along a side.
SPAN, TEXELS = 1, 512


class Layer(NamedTuple):
    name: str
    color: str      # for the tile; the picture's template has the same for the paint
    steps: list     # (outline, whether it is added or taken away), in order

    def covers(self, point):
        return next((is_added for outline, is_added in reversed(self.steps) if _encloses(outline, point)), False)

    def bounds(self):
        """Left, bottom, right, top."""
        xs, ys = zip(*(p for outline, is_added in self.steps if is_added for p in outline))
        return min(xs), min(ys), max(xs), max(ys)


class Picture(NamedTuple):
    place: tuple    # from the lid's middle
    layers: list

    def bounds(self, margin=0):
        left, bottom, right, top = zip(*(layer.bounds() for layer in self.layers))
        return min(left) - margin, min(bottom) - margin, max(right) + margin, max(top) + margin


def _encloses(outline, point):
    x, y = point
    return sum((1 if by > ay else -1) for (ax, ay), (bx, by) in zip(outline, outline[1:] + outline[:1])
               if (ay > y) != (by > y) and x < ax + (y - ay) * (bx - ax) / (by - ay)) != 0


def add(*outlines):
    return [(outline, True) for outline in outlines]


def cut(*outlines):
    return [(outline, False) for outline in outlines]


def moved(points, x=0, y=0, turn=0, scale=1):
    c, s = scale * cos(radians(turn)), scale * sin(radians(turn))
    return [(x + c * u - s * v, y + s * u + c * v) for u, v in points]


def mirrored(points):
    return [(-x, y) for x, y in points]


def arc(x, y, width, height, start, end, steps=8):
    angles = (radians(start + (end - start) * i / steps) for i in range(steps + 1))
    return [(x + width * cos(t), y + height * sin(t)) for t in angles]


def oval(x, y, width, height=None, sides=32):
    return arc(x, y, width, height or width, 0, 360, sides)[:-1]


def rectangle(x, y, width, height, radius=.004, steps=4):
    corners = (1, 1), (-1, 1), (-1, -1), (1, -1)
    return [p for i, (u, v) in enumerate(corners)
            for p in arc(x + u * (width / 2 - radius), y + v * (height / 2 - radius), radius, radius, 90 * i,
                         90 * i + 90, steps if radius > .005 else 1)]


def curve(*points, steps=8):
    """From the first point to the last, drawn towards those between."""
    def at(points, t):
        between = [(ax + (bx - ax) * t, ay + (by - ay) * t) for (ax, ay), (bx, by) in zip(points, points[1:])]
        return at(between, t) if between else points[0]
    return [at(points, i / steps) for i in range(steps + 1)]


def stroke(points, width):
    """The outline of a smooth line with round ends."""
    def side(points):
        headings = [degrees(atan2(b[1] - a[1], b[0] - a[0]))
                    for a, b in zip(points[:1] + points, points[1:] + points[-1:])]
        edge = [moved([(0, -width / 2)], *p, heading)[0] for p, heading in zip(points[:-1], headings)]
        return edge + arc(*points[-1], width / 2, width / 2, headings[-1] - 90, headings[-1] + 90, 3)[:-1]
    return side(points) + side(points[::-1])


def star(x, y, radius):
    return [moved([(0, radius * (.48 if i % 2 else 1))], x, y, 36 * i)[0] for i in range(10)]


# Lines of letters that are 1 high, about their middle.
_STEM, _BOWL = [(-.25, -.5), (-.25, .5)], [(-.25, .5)] + arc(0, .22, .26, .28, 90, -90, 5) + [(-.25, -.06)]
LETTERS = {
    'P': [_STEM, _BOWL],
    'A': [[(-.31, -.5), (0, .5)], [(0, .5), (.31, -.5)], [(-.18, -.2), (.18, -.2)]],
    'S': [arc(0, .25, .27, .25, 35, 270, 9) + arc(0, -.25, .27, .25, 90, -145, 9)[1:]],
}


def lettering(text, x, y, height, width):
    return [stroke(moved(line, x + .95 * height * (i - (len(text) - 1) / 2), y, 0, height), width)
            for i, letter in enumerate(text) for line in LETTERS[letter]]


def picture(place, turn, *layers):
    return Picture(place, [Layer(name, color, [(moved(outline, turn=turn), is_added) for outline, is_added in steps])
                           for name, color, steps in layers])


def dollar():
    note = add(rectangle(0, 0, .62, .40, .035))
    note += cut(rectangle(0, 0, .565, .345, .02)) + add(rectangle(0, 0, .54, .32, .012))
    medallion = add(oval(0, 0, .135, .142, 36))
    medallion += cut(*lettering('S', 0, 0, .15, .032), stroke([(0, -.105), (0, .105)], .02))
    medallion += add(*(star(x, y, .04) for x in (-.21, .21) for y in (-.098, .092)))
    medallion += add(*(stroke([(side * .18, 0), (side * .235, 0)], .028) for side in (-1, 1)))
    return picture((.35, -.42), 6, ('Note', '#3AD648', note), ('Medallion', '#FFFBE6', medallion))


def flag():
    def waving(points):
        return [(x, y + .022 * sin(10 * x + 4.2)) for x, y in points]

    def band(left, right, bottom, top):
        xs = [left + (right - left) * i / 14 for i in range(15)]
        return waving([(x, bottom) for x in xs] + [(x, top) for x in xs[::-1]])

    side, top, high, corner = .345, .21, .06, -.045
    stripes = [band(-side, side, top - high * (i + 1), top - high * i) for i in (0, 2, 4, 6)]
    # The stripes fill their rectangle, so the stars that lie on them are spared there too.
    stars = [star(*waving([(-.195 + .07 * (i - (count - 1) / 2), .175 - .056 * row)])[0], .026)
             for row, count in enumerate((4, 3, 4, 3)) for i in range(count)]
    return picture((-.31, .45), 3, ('Cloth', '#FFFFFF', add(band(-side - .02, side + .02, -top - .02, top + .02))),
                   ('Stripes', '#F5303A', add(*stripes) + cut(*stars[:4], *stars[7:11])),
                   ('Corner', '#1F5FE8', add(band(-side, corner, top - 4 * high, top)) + cut(*stars)))


def passport():
    cover = add(rectangle(0, -.06, .48, .63, .045)) + cut(stroke([(-.19, -.345), (-.19, .225)], .012))
    x, y, radius = .022, -.165, .155
    meridians = [stroke(arc(x, y, side * .075, radius + .008, -90, 90, 12), .016) for side in (-1, 1)]
    parallels = [stroke([(x - .17, y + up), (x + .17, y + up)], .016) for up in (-.055, .055)]
    globe = add(oval(x, y, radius)) + cut(*meridians, *parallels)
    ticket = add(rectangle(x, .32, .35, .12, .014)) + cut(*(oval(x + .09, .283 + .037 * i, .01, sides=6) for i in range(3)))
    wing = [(.07, 0), (.055, .012), (.018, .012), (-.012, .048), (-.028, .048), (-.014, .012), (-.045, .01),
            (-.06, .026), (-.07, .026), (-.062, 0)]
    ticket += cut(moved(wing + [(u, -v) for u, v in wing[-2:0:-1]], x - .05, .32))
    return picture((.41, .29), -5, ('Cover', '#FF5A45', cover), ('Globe', '#FFC81F', globe),
                   ('Lettering', '#FFFBE6', ticket + add(*lettering('PASS', x, .125, .095, .023))))


def brassiere():
    def pair(outline):
        return outline, mirrored(outline)

    cup = (curve((.012, -.15), (.05, -.05), (.13, .03), (.17, .08)) + curve((.2, .08), (.29, .02), (.35, -.08), (.335, -.17))
           + curve((.335, -.17), (.31, -.3), (.06, -.3), (.012, -.2))[1:])
    top = add(*pair(cup), rectangle(0, -.175, .72, .045, .02))
    loop = curve((0, .255), (.1, .37), (.27, .31), (.19, .19), (0, .255), steps=14)[:-1]
    straps = add(*pair(stroke(curve((.185, .075), (.18, .15), (.1, .21), (0, .25)), .036)), *pair(loop))
    straps += cut(*pair(moved(oval(0, 0, .038, .014, 10), .112, .277, 10)))
    straps += add(*pair(stroke(curve((0, .25), (.015, .17), (.055, .11), steps=4), .028)), oval(0, .255, .034, sides=14))
    spots = (.19, .005), (.118, -.045), (.262, -.062), (.068, -.145), (.182, -.122), (.275, -.17), (.17, -.212)
    dots = add(*(dot for x, y in spots for dot in pair(oval(x, y, .024, sides=14))))
    return picture((-.34, -.25), -4, ('Top', '#FF5FA8', top), ('Straps', '#2FE0E0', straps), ('Dots', '#FFFFFF', dots))


DRAWINGS = {'Dollar': dollar(), 'AmericanFlag': flag(), 'Passport': passport(), 'Brassiere': brassiere()}
